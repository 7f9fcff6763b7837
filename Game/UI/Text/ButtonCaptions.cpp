/*
 * Puts captions on menu buttons, gives the buttons their pressed, grey and enabled states, builds
 * toggles, and fits the fonts of labels to the boxes around them. Button captions share one tag,
 * so a new caption takes the place of the old one. A button that shrinks when pressed carries
 * itself as user argument, and the selected and unselected callbacks use that to scale its labels.
 * Fitting goes in a fixed order: the label's string is looked up as a key, the translated text is
 * measured against the box, and only then are text and font size set.
 */
#include "Game/UI/Text/ButtonCaptions.h"

#include "Engine/Base/Array.h"
#include "Engine/Menu/Menu.h"
#include "Engine/Menu/MenuItemImage.h"
#include "Engine/Menu/MenuItemToggle.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/CUIContext.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Text/CFontManager.h"
#include "Game/UI/Text/Captions.h"
#include "Game/UI/Widget/Pieces.h"

#include <algorithm>

using engine::Array;
using engine::Color3B;
using engine::Label;
using engine::MenuItemSprite;
using engine::Node;
using engine::Point;
using engine::Size;
using engine::Sprite;
using Zentik::localized;

namespace
{
constexpr int captionTag = 0;
constexpr Color3B pressedGrey{100, 100, 100};

// The pointer is cast back without a check, so it must have been a MenuItemSprite pointer when it
// became void. Only direct children that are labels are scaled.
void scaleLabels(void* item, float scale)
{
    if (!item)
        return;
    for (engine::Object* const child : *static_cast<MenuItemSprite*>(item)->getChildren())
        if (auto* const label = dynamic_cast<Label*>(child))
            label->setScale(scale);
}

Label* add(Label* label, Node* node, const Point& position, const Color3B& color)
{
    setLetterColor(*label, color);
    label->setPosition(position);
    node->addChild(label);
    return label;
}

// The item is its own user argument because scaleLabels needs the button to find the labels on it.
// This takes over the item's user argument and both of its callbacks.
void shrinkLabelsWhenPressed(MenuItemSprite& item)
{
    item.setUserArg(&item);
    item.setSelectedMethod(&GameUtil::menuItemSelectedCallback);
    item.setUnselectedMethod(&GameUtil::menuItemUnselectedCallback);
}

/// Null when the picture isn't a sprite.
Sprite* copyOfNormalImage(const MenuItemSprite& item)
{
    // The cast also gives null for a missing picture. The copy is a sprite of its own with the
    // same frame, so it can be tinted or greyed apart from the normal image.
    const auto normal = dynamic_cast<const Sprite*>(item.getNormalImage());
    return normal ? Sprite::create(normal->getDisplayFrame()) : nullptr;
}

// Children of the menu that are not menu items are passed over, and the menu's own state stays as
// it is.
void setItemsEnabled(engine::Menu* menu, bool enabled)
{
    if (!menu)
        return;
    for (engine::Object* const child : *menu->getChildren())
        if (const auto item = dynamic_cast<engine::MenuItem*>(child))
            item->setEnabled(enabled);
}

Zentik::CUIContext& uiContext()
{
    return *getApp()->getUIContext();
}

/// For this device; 0 is the label's own.
int baseSize(const Label& label, int size)
{
    // A size of 0 starts from the label's present font size. The device adjustment comes after
    // that choice, and the cast drops any fraction, so 23.7 becomes 23.
    const float wanted = size ? static_cast<float>(size) : label.getFontSize();
    return static_cast<int>(getApp()->getGraphicsContext()->adjustedFontSize(wanted));
}

// Passing the whole content size limits the height as well as the width. The text is measured as
// given, so it has to be translated before.
int sizeThatFits(const std::string& text, const Node& box, const Label& label, int size)
{
    return uiContext().autofitString(text.c_str(), box.getContentSize(), label.getFontName().c_str(), size);
}

// The box has to be the one the size was measured for, since the label takes on its dimensions.
void fill(Label& label, const std::string& text, const Node& box, int size)
{
    label.setDimensions(box.getContentSize());
    label.setString(text);
    label.setFontSize(static_cast<float>(size));
}
}

Label* menuItemAddFontAndSelected(const char* text, const char* font, int size, MenuItemSprite* item, bool pressedLook,
                                  bool shrinksWhenPressed)
{
    // This comes before the null check of the text, so a button without a caption still gets its
    // pressed look.
    if (pressedLook)
        menuItemSelected(item);
    if (!text || !item)
        return nullptr;

    // An empty text is not looked up as a key; the button then gets an empty caption.
    const std::string caption = *text ? localized(text) : "";
    const Size& button = item->getContentSize();
    // The text may take three quarters of the width, which leaves a margin: a button 200 wide
    // gives it 150. Only the width is limited here, not the height.
    const int fitting = uiContext().autofitString(caption.c_str(), 0.75f * button.width, font, size);
    Label* const label = Label::create(caption, font, static_cast<float>(fitting));
    label->setPosition(0.5f * button.width, 0.53f * button.height);
    setLetterColor(*label, {255, 255, 255});
    // The old caption has to go first. After the new one is added both would carry the same tag,
    // and the removal could no longer tell them apart.
    item->removeChildByTag(captionTag);
    item->addChild(label, 1, captionTag);

    if (shrinksWhenPressed)
        shrinkLabelsWhenPressed(*item);
    return label;
}

// A selected image that can be coloured is tinted in place. The cast fails for a missing image and
// for one that takes no colour, and then a copy of the normal image is set instead.
void menuItemSelected(MenuItemSprite* item)
{
    if (!item)
        return;
    if (auto* const selected = dynamic_cast<engine::ColorNode*>(item->getSelectedImage()))
        return selected->setColor(pressedGrey);
    if (Sprite* const copy = copyOfNormalImage(*item))
        item->setSelectedImage(copy);
}

// The scale is absolute, so repeated presses do not add up. Releasing sets it to 1, so a label
// that had another scale before the press does not get it back.
void GameUtil::menuItemSelectedCallback(void* item)
{
    scaleLabels(item, 0.9f);
}

void GameUtil::menuItemUnselectedCallback(void* item)
{
    scaleLabels(item, 1);
}

// The text is shown as it is, neither translated nor fitted, unlike in menuItemAddFontAndSelected.
// The position is given in fractions of the button: 0.5 and 0.25 on a button of 200 by 80 give
// 100, 20. The unnamed int has no effect.
Label* GameUtil::addLabelToMenuItemImage(engine::MenuItemImage* item, const char* text, const char* font, float size,
                                         float x, float y, int, bool shrinksWhenPressed, bool darkensWhenPressed,
                                         const Color3B& color, engine::HorizontalAlignment horizontal,
                                         engine::VerticalAlignment vertical)
{
    if (!item)
        return nullptr;
    const Size& button = item->getContentSize();
    Label* const label = Label::create(text ? text : "", font ? font : "", size, button, horizontal, vertical);
    setLetterColor(*label, color);
    label->setPosition(button.width * x, button.height * y);
    item->removeChildByTag(captionTag);
    // The label's own z order is passed on unchanged, only because the tag is given after it.
    item->addChild(label, label->getZOrder(), captionTag);

    if (darkensWhenPressed)
    {
        // The copy is made first so that the tint falls on it and leaves the normal image alone.
        // If the normal image is no sprite there is no copy, and the tint is skipped.
        if (!item->getSelectedImage())
            item->setSelectedImage(copyOfNormalImage(*item));
        if (const auto selected = dynamic_cast<engine::ColorNode*>(item->getSelectedImage()))
            selected->setColor(pressedGrey);
    }
    if (shrinksWhenPressed)
        shrinkLabelsWhenPressed(*item);
    return label;
}

// The missing images are filled in before the loop, so that those the item holds among its
// children change together with the rest. Other sprites placed on the button change too, but only
// direct children are reached.
void GameUtil::menuItemSetGray(MenuItemSprite* item, bool gray)
{
    if (!item || !item->getNormalImage())
        return;
    if (!item->getSelectedImage())
        item->setSelectedImage(copyOfNormalImage(*item));
    if (!item->getDisabledImage())
        item->setDisabledImage(copyOfNormalImage(*item));
    for (engine::Object* const child : *item->getChildren())
        if (const auto sprite = dynamic_cast<Sprite*>(child))
            sprite->setGrayMode(gray);
}

void GameUtil::enabledMenu(engine::Menu* menu)
{
    setItemsEnabled(menu, true);
}

void GameUtil::disabledMenu(engine::Menu* menu)
{
    setItemsEnabled(menu, false);
}

// The order of the frames matters: the "on" item is at index 0 and the "off" item at index 1,
// which is what the selected index relies on.
engine::MenuItemToggle* GameUtil::addMenuToggleButton(engine::Menu* menu, const engine::MenuHandler& handler, bool on,
                                                      const char* onFrame, const char* offFrame, int tag,
                                                      const Point& position)
{
    if (!menu)
        return nullptr;
    Array* const items = Array::create();
    // Each item gets two sprites of the same frame, one as normal and one as selected image,
    // because a single node can't stand in both places.
    for (const char* const frame : {onFrame, offFrame})
        items->addObject(MenuItemSprite::create(makeSprite(frame), makeSprite(frame)));
    auto* const toggle = engine::MenuItemToggle::create(items, handler);
    toggle->setTag(tag);
    toggle->setPosition(position);
    toggle->setSelectedIndex(on ? 0 : 1);
    menu->addChild(toggle, 0);
    return toggle;
}

// The first two children of the menu become the states 0 and 1 of the toggle; further children
// stay in the menu. With fewer than two nothing is changed.
engine::MenuItemToggle* GameUtil::convertToToggle(engine::Menu* menu, const engine::MenuHandler& handler)
{
    if (!menu || menu->getChildCount() < 2)
        return nullptr;
    Array* const items = Array::create();
    // Both items are collected before either is removed, since removing the first would move the
    // second to index 0.
    for (const int index : {0, 1})
        items->addObject(menu->getChildren()->objectAtIndex(index));
    for (engine::Object* const item : *items)
        menu->removeChild(static_cast<Node*>(item));
    auto* const toggle = engine::MenuItemToggle::create(items, handler);
    menu->addChild(toggle);
    return toggle;
}

// The labels stand side by side at half the node's height. In a node 40 high, a first label 60
// wide puts them at 0, 20 and 60, 20. For a null node both references keep their old values.
bool GameUtil::nodeAddTwoLabel(Node* node, Label*& first, const Label_Config& firstConfig, Label*& second,
                               const Label_Config& secondConfig)
{
    if (!node)
        return false;
    const auto addLabel = [&](const Label_Config& config, const Point& position)
    {
        Label* const label = Label::create(config.text, config.font, config.size);
        // With the anchor at the left edge, x is where a label starts, so the second can be placed
        // by the width of the first.
        label->setAnchorPoint({0, 0.5f});
        return add(label, node, position, config.color);
    };
    first = addLabel(firstConfig, {0, node->getContentSize().height * 0.5f});
    second = addLabel(secondConfig, first->getPosition() + Point(first->getContentSize().width, 0));
    return true;
}

// Below 1 point there is no icon at all, and callers have to expect null. Without a parent the
// icon is returned unattached, and the caller has to add it.
Sprite* GameUtil::createCharmPointIcon(int points, Node* parent, int zOrder)
{
    if (points < 1)
        return nullptr;
    Sprite* const icon = makeSprite("icon_charm_1.png");
    const Size& size = icon->getContentSize();
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getBodyTextFont(false);
    addCaption(icon, std::to_string(points), {font.fontFile, font.size, {255, 255, 255}},
               {size.width / 2, size.height / 2}, size.width * 0.9f);
    if (parent)
        parent->addChild(icon, zOrder);
    return icon;
}

// Only the width limits the font, and the label's dimensions are left alone; adjustLabelToNodeRect
// limits the height too and gives the label the size of the box. Both return the font size they
// set, or 0 for a null argument.
int GameUtil::adjustLabelToNodeWidth(Node* node, Label* label, int size)
{
    if (!node || !label)
        return 0;
    const std::string text = localized(label->getString().c_str());
    const int fitting = uiContext().autofitString(text.c_str(), node->getContentSize().width,
                                                  label->getFontName().c_str(), baseSize(*label, size));
    label->setString(text);
    label->setFontSize(static_cast<float>(fitting));
    return fitting;
}

int GameUtil::adjustLabelToNodeRect(Node* node, Label* label, int size)
{
    if (!node || !label)
        return 0;
    const std::string text = localized(label->getString().c_str());
    const int fitting = sizeThatFits(text, *node, *label, baseSize(*label, size));
    fill(*label, text, *node, fitting);
    return fitting;
}

// Gives all labels one font size, the smallest that any of them needs: fitting sizes of 24, 18 and
// 21 make all three 18. Nodes and labels are paired by index and the surplus of the longer list is
// ignored. Empty lists give 0.
int GameUtil::batchAdjustLabelToNodeRect(Array* nodes, Array* labels)
{
    if (!nodes || !labels)
        return 0;
    const int count = std::min(nodes->count(), labels->count());
    const auto nodeAt = [&](int index) { return static_cast<Node*>(nodes->objectAtIndex(index)); };
    const auto labelAt = [&](int index) { return static_cast<Label*>(labels->objectAtIndex(index)); };

    // Every label is measured from the largest font size among them, so that differing sizes at
    // the start do not decide the result.
    float largest = 0;
    for (int i = 0; i < count; ++i)
        largest = std::max(largest, labelAt(i)->getFontSize());
    int common = 0;
    for (int i = 0; i < count; ++i)
    {
        const Label& label = *labelAt(i);
        const int fitting = sizeThatFits(localized(label.getString().c_str()), *nodeAt(i), label,
                                         baseSize(label, static_cast<int>(largest)));
        // The first size is taken as it is, because a minimum with the initial 0 would stay 0.
        common = i == 0 ? fitting : std::min(common, fitting);
    }
    // Filling needs a loop of its own, as the common size is known only after the last label has
    // been measured.
    for (int i = 0; i < count; ++i)
        fill(*labelAt(i), localized(labelAt(i)->getString().c_str()), *nodeAt(i), common);
    return common;
}

// Walks the whole tree below the node, the node included, and treats the string of each label as a
// key. Empty labels are skipped, but their children are still visited.
void GameUtil::setStringKeyRecursive(Node* node, bool force)
{
    if (!node)
        return;
    if (const auto label = dynamic_cast<Label*>(node); label && !label->getString().empty())
    {
        const std::string text = localized(label->getString().c_str());
        // A text that the lookup leaves unchanged is not fitted again unless forced.
        if (force || text != label->getString())
        {
            const Node* const box = label->getParent();
            // The parent serves as the box only if it has both a width and a height; otherwise the
            // text changes and the font size stays. Fitting starts from the present font size,
            // without the device adjustment of baseSize.
            if (box && box->getContentSize().width > 0 && box->getContentSize().height > 0)
                fill(*label, text, *box, sizeThatFits(text, *box, *label, static_cast<int>(label->getFontSize())));
            else
                label->setString(text);
        }
    }
    for (engine::Object* const child : *node->getChildren())
        setStringKeyRecursive(static_cast<Node*>(child), force);
}

// Searches depth first and starts with the node itself, so a match deep in an early child wins
// over one in a later child. A node with the right tag that is no label is not returned, but its
// children are searched.
Label* GameUtil::getRecursiveLabelByTag(Node* node, int tag)
{
    if (!node)
        return nullptr;
    if (const auto label = dynamic_cast<Label*>(node); label && label->getTag() == tag)
        return label;
    for (engine::Object* const child : *node->getChildren())
        if (Label* const found = getRecursiveLabelByTag(static_cast<Node*>(child), tag))
            return found;
    return nullptr;
}
