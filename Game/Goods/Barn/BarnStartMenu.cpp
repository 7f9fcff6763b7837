/*
 * Shows a small list of four sort methods over the barn window and applies the one that is tapped.
 * The layer handles raw touches itself: a touch darkens the option under it, and lifting the
 * finger without a move picks that option or, outside the box, closes the list. A choice goes to
 * the barn controller first and then to the window set as delegate. The position in the options
 * table ties everything together: it is the sort method's value, and one more than it is the tag
 * of the node.
 */
#include "Game/Goods/Barn/BarnStartMenu.h"

#include "Engine/Input/Touch.h"
#include "Engine/Input/Touches.h"
#include "Engine/Render/NineSliceSprite.h"
#include "Engine/Text/Label.h"
#include "Framework/Engine/CEngine.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/CLayoutManager.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Goods/Barn/BarnController.h"
#include "Game/Goods/Barn/StoreLayer.h"
#include "Game/UI/Panel/ContainsTouch.h"
#include "Game/UI/Text/CFontManager.h"

#include <iterator>

namespace
{
constexpr int boxTag = 1;

/// By sort method. In the box, the tag of the first one is 1.
constexpr const char* options[] = {"barn_sort_bytime", "GAME_NORMAL_CURRENCY", "barn_sort_amount", "barn_sort_farm"};

// An option that is missing from the layout, or is no nine-slice picture, is left as it is.
void tint(engine::Node* option, const engine::Color3B& color)
{
    if (auto* const picture = dynamic_cast<engine::NineSliceSprite*>(option))
        picture->setColor(color);
}
}

BarnStartMenu* BarnStartMenu::create()
{
    return engine::make<BarnStartMenu>();
}

bool BarnStartMenu::init()
{
    if (!Layer::init())
        return false;
    engine::AnimationManager* animations = nullptr;
    engine::Node* const panel =
        Zentik::getEngine()->getLayoutManager()->loadCCBILayout("storeUI_1.ccbi", this, &animations, true);
    engine::Node* const box = panel && animations ? panel->childByTag(boxTag) : nullptr;
    // Without the box there is nothing to pick from, so the whole menu fails instead of showing up
    // empty.
    if (!box)
        return false;
    panel->setPosition(0, 0);
    setAnchorPoint({0, 0});
    addChild(panel);
    m_box = box;

    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getButtonFont(13);
    for (int i = 0; i < static_cast<int>(std::size(options)); ++i)
    {
        // A missing option only goes without its caption; the others keep their tags and meaning.
        engine::Node* const option = box->childByTag(i + 1);
        if (!option)
            continue;
        const engine::Size& size = option->getContentSize();
        engine::Label* const label =
            engine::Label::create(Zentik::localized(options[i]), font.fontFile, static_cast<float>(font.size));
        label->setColor({0, 102, 0});
        // The anchor is the middle of the left edge, so all captions begin at the same place
        // whatever their length. In an option of 100 by 40 the text starts at 25 and is centred at
        // height 20.
        label->setAnchorPoint({0, 0.5f});
        label->setPosition(0.25f * size.width, 0.5f * size.height);
        option->addChild(label);
    }
    return true;
}

void BarnStartMenu::onEnter()
{
    Layer::onEnter();
    startTouches(this, true);
}

void BarnStartMenu::onExit()
{
    // Undoes onEnter in reverse: touches end before the base class leaves the scene.
    stopTouches(this);
    Layer::onExit();
}

void BarnStartMenu::setDelegate(StoreLayer* window)
{
    m_delegate = window;
}

void BarnStartMenu::close()
{
    // May drop the last reference to the menu, so a caller that still runs in one of its methods
    // has to hold one.
    removeFromParent();
}

/// The sort method under the finger, -1 for none.
int BarnStartMenu::optionAt(engine::Touch* touch) const
{
    for (int i = 0; m_box && i < static_cast<int>(std::size(options)); ++i)
        if (containsTouchLocation(touch, m_box->childByTag(i + 1)))
            return i;
    return -1;
}

bool BarnStartMenu::ccTouchBegan(engine::Touch* touch, engine::Event*)
{
    // Starts each touch afresh, also when the one before was cancelled and never reached
    // ccTouchEnded.
    m_hasMoved = false;
    if (const int option = optionAt(touch); option >= 0)
        tint(m_box->childByTag(option + 1), {100, 100, 100});
    // Claims touches outside the box as well, since ccTouchEnded needs them to close the menu.
    return true;
}

void BarnStartMenu::ccTouchMoved(engine::Touch*, engine::Event*)
{
    // Any move counts, however short. Such a touch neither picks nor closes, and the menu stays
    // open.
    m_hasMoved = true;
}

void BarnStartMenu::ccTouchCancelled(engine::Touch*, engine::Event*)
{
    // Clears all options, not just the one touched first, because the finger may have left it.
    // White is the neutral tint, which gives the picture its own colours back.
    for (int i = 0; m_box && i < static_cast<int>(std::size(options)); ++i)
        tint(m_box->childByTag(i + 1), {255, 255, 255});
}

void BarnStartMenu::ccTouchEnded(engine::Touch* touch, engine::Event* event)
{
    ccTouchCancelled(touch, event); // no option stays pressed
    if (m_hasMoved)
        return;
    // close() below takes the menu off its parent, and this reference keeps it alive until the
    // method returns.
    const engine::Ref<BarnStartMenu> self(this);
    if (const int option = optionAt(touch); option >= 0)
    {
        // The cast holds only while the options table and BarnViewSort have the same order: option
        // 2 is "barn_sort_amount" and BarnSortByAmount is 2.
        controllers()->getBarnController()->setBarnViewSortMethod(static_cast<BarnViewSort>(option));
        if (m_delegate)
            m_delegate->setSortMethod(option);
        close();
    }
    else if (!containsTouchLocation(touch, m_box))
        close();
}
