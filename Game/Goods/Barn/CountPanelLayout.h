#pragma once

#include "Engine/Menu/MenuItem.h"

#include <string>

namespace engine
{
class MenuItemSprite;
class Sprite;
}
class CGiftSlider;

/// The small panel in which the player chooses how many: title, picture, slider and a button.
class CountPanelLayout
{
public:
    enum Button : int
    {
        ButtonClose = 1,
        ButtonMinus = 2,
        ButtonPlus = 3,
        ButtonOk = 4
    };

    CountPanelLayout();
    ~CountPanelLayout();

    /// Puts the panel into the middle of its owner. The handler hears the buttons. False when it can't be loaded.
    bool load(engine::Node* owner, const engine::MenuHandler& pressed);
    CGiftSlider& getSlider() const { return *m_slider; }
    /// Null from takeRoot() on. Then the texts and pictures no longer change.
    engine::Node* getRoot() const { return m_root; }
    engine::Node* takeRoot();

    void setTitle(const std::string& text);
    /// Puts the picture and the card below it at this part of the panel's width.
    void addIcon(engine::Sprite* icon, float x, int z = 0);
    engine::MenuItemSprite* getOkButton() const;
    void writeOnButton(const std::string& text);

private:
    engine::Weak<engine::Node> m_root;
    engine::Ref<CGiftSlider> m_slider;
};
