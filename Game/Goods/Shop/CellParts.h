#pragma once

#include "Engine/Base/Geometry.h"
#include "Engine/Menu/MenuItem.h"
#include "Game/UI/Text/CFontManager.h"

#include <array>
#include <string>

class MenuItemLabelImage;

namespace engine
{
class CallFunction;
class Label;
class Node;
class Sprite;
}

// What the cells of the shop and of the token store have in common.

/// Tags in the window's template for cells.
enum CellPartTag
{
    CellBackground = 2,
    CellIconFrame = 5,
    CellCollectableMark = 11,
    CellFirstPlace = 51, ///< of the four places for marks
    CellLock = 300
};

/// Puts a copy of the template into the cell, with nothing to see yet. Null without a template.
engine::Node* addCellBody(engine::Node* cell, engine::Node* cellTemplate, std::array<engine::Point, 4>& places);
/// A text in a box. Place and box are parts of the body's size.
engine::Label* addCellText(engine::Node* body, const std::string& text, const CFontManager::fontConfig& font,
                           const engine::Point& place, const engine::Size& box);
/// On one line or two.
void addItemName(engine::Node* body, const std::string& name);
/// "You have 3", below the icon. Null for none.
engine::Label* addOwnedCount(engine::Node* body, int count);
/// A copy of the icon flies to the HUD's gift box.
void flyToGiftBox(engine::Sprite* icon, engine::CallFunction* arrived = nullptr);
/// Null when the layout has no lock.
engine::Node* showCellLock(engine::Node* body);

/// How a button looks that buys.
struct BuyButtonFace
{
    const char* picture;
    std::string text;
    const char* icon = nullptr; ///< null for none
    float iconScale = 1;
    bool isEnabled = true;
};
MenuItemLabelImage* addBuyButton(engine::Node* body, const BuyButtonFace& face, const engine::MenuHandler& handler);
