/*
 * Puts text on menu buttons and plain nodes. Each helper asks the UI context for a font size that
 * fits the space, creates the label at that size and attaches it as a child. Buttons can also get
 * a pressed look, and callbacks that shrink their labels while they are held down.
 */
#include "Game/Common/Util/GameUtil.h"

#include "Engine/Base/Array.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Platform/NotBuiltYet.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Text/Label.h"
#include "Framework/Engine/CEngine.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/CUIContext.h"

namespace
{
// Marks the caption among a button's children, so that a new caption can replace the old one.
constexpr int captionTag = 0;
constexpr engine::Color3B pressedGrey{100, 100, 100};

// Sets an absolute scale, so repeated presses don't add up. It reaches every Label directly under
// the item, not just the caption, and none nested deeper. The pointer must have started out as a
// MenuItemSprite, because the cast from void* checks nothing.
void scaleLabels(void* item, float scale)
{
    if (!item)
        return;
    for (engine::Object* const child : *static_cast<engine::MenuItemSprite*>(item)->getChildren())
        if (auto* const label = dynamic_cast<engine::Label*>(child))
            label->setScale(scale);
}

engine::Label* add(engine::Label* label, engine::Node* node, const engine::Point& position,
                   const engine::Color3B& color)
{
    label->setColor(color);
    label->setPosition(position);
    node->addChild(label);
    return label;
}
}

engine::Label* menuItemAddFontAndSelected(const char* text, const char* font, int size, engine::MenuItemSprite* item,
                                          bool pressedLook, bool, bool shrinksWhenPressed, MenuBtnStrokeScheme)
{
    // Comes before the null checks: menuItemSelected copes with a null item, and the pressed look
    // is wanted even when there is no text.
    if (pressedLook)
        menuItemSelected(item);
    if (!text || !item)
        return nullptr;

    Zentik::CEngine* const engine = Zentik::getEngine();
    // An empty string skips the lookup but still produces a label, which clears the caption shown
    // before.
    const std::string caption = *text ? Zentik::localized(text) : "";
    const engine::Size& button = item->getContentSize();
    // The caption may take three quarters of the width: on a button 200 wide, the size is chosen
    // to fit 150.
    const int fitting = engine->getUIContext()->autofitString(caption.c_str(), 0.75f * button.width, font, size);
    engine::Label* const label = engine::Label::create(caption, font, static_cast<float>(fitting));
    // Slightly above the middle: on a 200 by 100 button the label sits at (100, 53).
    label->setPosition(0.5f * button.width, 0.53f * button.height);
    // Has to come before addChild, since the new label carries the same tag and could be the one
    // removed.
    item->removeChildByTag(captionTag);
    item->addChild(label, 1, captionTag);

    if (shrinksWhenPressed)
    {
        // The callbacks take a void* and cast it back to MenuItemSprite, so the argument has to be
        // the item itself.
        item->setUserArg(item);
        item->setSelectedMethod(&GameUtil::menuItemSelectedCallback);
        item->setUnselectedMethod(&GameUtil::menuItemUnselectedCallback);
    }
    return label;
}

void menuItemSelected(engine::MenuItemSprite* item)
{
    if (!item)
        return;
    // Tints the existing selected image and stops there. Otherwise the button gets a selected
    // image made from the normal image's current frame, provided that one is a Sprite.
    if (auto* const selected = dynamic_cast<engine::ColorNode*>(item->getSelectedImage()))
        return selected->setColor(pressedGrey);
    if (const auto* const normal = dynamic_cast<engine::Sprite*>(item->getNormalImage()))
        item->setSelectedImage(engine::Sprite::create(normal->getDisplayFrame()));
}

// Fits the text to a width on one line. Unlike the button caption, the text is used as passed,
// without localization.
engine::Label* nodeAddLabel(engine::Node* node, const char* text, const char* font, int size,
                            const engine::Point& position, float maxWidth, const engine::Color3B& color,
                            MenuBtnStrokeScheme)
{
    if (!node || !text || !font)
        return nullptr;
    const int fitting = Zentik::getEngine()->getUIContext()->autofitString(text, maxWidth, font, size);
    return add(engine::Label::create(text, font, static_cast<float>(fitting)), node, position, color);
}

engine::Label* nodeAddLabel(engine::Node* node, const char* text, const char* font, int size,
                            const engine::Point& position, const engine::Size& box, const engine::Color3B& color,
                            MenuBtnStrokeScheme)
{
    if (!node || !text || !font)
        return nullptr;
    // Fits against both sides of the box, whereas the label below gets just the width and a height
    // of 0, so the box height matters only for choosing the size.
    const int fitting = Zentik::getEngine()->getUIContext()->autofitString(text, box, font, size);
    return add(engine::Label::create(text, font, static_cast<float>(fitting), {box.width, 0},
                                     engine::HorizontalAlignment::Center, engine::VerticalAlignment::Center),
               node, position, color);
}

void GameUtil::setLabelStrokeWithColor(engine::Label*, MenuBtnStrokeScheme)
{
    NOT_BUILT_YET;
}

void GameUtil::menuItemSelectedCallback(void* item)
{
    scaleLabels(item, 0.9f);
}

void GameUtil::menuItemUnselectedCallback(void* item)
{
    // Goes back to 1 and not to an earlier scale, so a label that was given its own scale loses it
    // after the first press.
    scaleLabels(item, 1);
}

engine::Label* GameUtil::addLabelToMenuItemImage(engine::MenuItemImage*, const char*, const char*, float, float, float,
                                                 MenuBtnStrokeScheme, bool, bool, const engine::Color3B&,
                                                 engine::HorizontalAlignment, engine::VerticalAlignment)
{
    NOT_BUILT_YET;
    return nullptr;
}

void GameUtil::menuItemSetGray(engine::MenuItemSprite*, bool)
{
    NOT_BUILT_YET;
}

void GameUtil::enabledMenu(engine::Menu*)
{
    NOT_BUILT_YET;
}

void GameUtil::disabledMenu(engine::Menu*)
{
    NOT_BUILT_YET;
}

engine::MenuItemToggle* GameUtil::addMenuToggleButton(engine::Menu*, const engine::MenuHandler&, bool, const char*,
                                                      const char*, int, const engine::Point&)
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::MenuItemToggle* GameUtil::convertToToggle(engine::Menu*, const engine::MenuHandler&)
{
    NOT_BUILT_YET;
    return nullptr;
}

bool GameUtil::nodeAddTwoLabel(engine::Node*, engine::Label*&, const Label_Config&, engine::Label*&,
                               const Label_Config&)
{
    NOT_BUILT_YET;
    return false;
}

engine::Sprite* GameUtil::createCharmPointIcon(int, engine::Node*, int)
{
    NOT_BUILT_YET;
    return nullptr;
}

int GameUtil::adjustLabelToNodeWidth(engine::Node*, engine::Label*, int)
{
    NOT_BUILT_YET;
    return 0;
}

int GameUtil::adjustLabelToNodeRect(engine::Node*, engine::Label*, int)
{
    NOT_BUILT_YET;
    return 0;
}

int GameUtil::batchAdjustLabelToNodeRect(engine::Array*, engine::Array*)
{
    NOT_BUILT_YET;
    return 0;
}

void GameUtil::setStringKeyRecursive(engine::Node*, bool)
{
    NOT_BUILT_YET;
}

engine::Label* GameUtil::getRecursiveLabelByTag(engine::Node*, int)
{
    NOT_BUILT_YET;
    return nullptr;
}
