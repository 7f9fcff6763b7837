#pragma once

#include "Engine/Base/Callback.h"
#include "Engine/Base/Object.h"

#include <string>

class IconNode;
class MenuItemLabelImage;

namespace engine
{
class Menu;
class Node;
class Sprite;
}

/// The look of a card for one material or other condition: name, icon, count and up to three buttons.
class MaterialCard
{
public:
    enum class Place
    {
        Left,
        Middle,
        Right,
        BesideIcon
    };

    /// Adds the card to the middle of a node. A picture file may stand for the usual background.
    void create(engine::Node* parent, const std::string& picture = "");

    engine::Sprite* getBackground() const { return m_background; }
    IconNode* getIcon() const { return m_icon; }

    void writeName(const char* text);
    /// Never more than required. When all is there, the card is marked as done.
    void writeCount(int obtained, int required);
    /// A green mark in the place of the buttons.
    void markDone();
    /// In the place of the count.
    void writeNote(const std::string& text);

    /// The caption as it stands.
    MenuItemLabelImage* addButton(const char* frame, const char* caption, Place place, int tag,
                                  const engine::MenuHandler& handler);
    /// Null when there is none.
    MenuItemLabelImage* getButton(int tag) const;
    void move(MenuItemLabelImage* button, Place place) const;
    static void changePicture(MenuItemLabelImage* button, const char* frame);
    /// Takes all buttons away.
    void hideMenu();

private:
    engine::Weak<engine::Sprite> m_background;
    engine::Weak<IconNode> m_icon;
    engine::Weak<engine::Menu> m_menu;
};

/// What was paid, "-2 RC", floats up from the button.
void floatFromButton(engine::Node* button, const std::string& text, engine::Node* over);
