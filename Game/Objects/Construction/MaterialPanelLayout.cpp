/*
 * Loads the shared layout and fills its areas with cards, head, title, currency counter and finish
 * button. load has to succeed first; an area that the layout lacks comes back as null and its step
 * is skipped. Areas are children of the root and are found by tag, while the close and finish
 * buttons go by their position in the menu. addCards may switch to the narrow window and move the
 * parts around it, so the counter, which copies its place, has to be added afterwards. Whether the
 * finish button is shown decides between a high and a low window.
 */
#include "Game/Objects/Construction/MaterialPanelLayout.h"

#include "Engine/Base/Array.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Scene/Director.h"
#include "Engine/Scroll/ScrollView.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/FilledText.h"
#include "Framework/UI/CLayoutManager.h"
#include "Framework/UI/Columns.h"
#include "Game/Common/Scripting/CQMLuaService.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/HUD/InfoBar/CInfoBar.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Panel/CBaseLayer.h"
#include "Game/UI/Text/ButtonCaptions.h"
#include "Game/UI/Text/CFontManager.h"
#include "Game/UI/Text/Captions.h"
#include "Game/UI/Widget/IconNode.h"
#include "Game/UI/Widget/Pieces.h"

#include <algorithm>

using engine::MenuItemSprite;
using engine::Node;
using engine::ScrollView;
using engine::Size;

namespace
{
constexpr int unusedArea = 2;
// Clear of the Area values, as the counter is a child of the root like the areas and getArea
// searches there by tag.
constexpr int counterTag = 100;
constexpr int counterLevel = 100;

/// Each area for a window has two. The lower one has no room for the finish button.
enum Window : int
{
    HighWindow = 1,
    LowWindow = 2
};
}

bool MaterialPanelLayout::load(CBaseLayer* panel, const engine::MenuHandler& handler)
{
    getApp()->getTextureManager()->loadTextureSheet("warehouse.plist");
    m_root = getApp()->getLayoutManager()->loadCCBLayout("warehouseLevelUp.ccb", handler);
    if (!m_root)
        return false;
    // The root's anchor point lies in the middle of the screen from now on; showFinishButton
    // changes the anchor, not the position.
    const Size window = engine::Director::instance()->getWindowSize();
    m_root->setPosition(window.width / 2, window.height / 2);
    panel->addChild(m_root);
    panel->setPanel(m_root);
    // The counter's area stays as a hidden marker: showCounter reads its position.
    for (const int area : {static_cast<int>(AreaCounter), unusedArea})
        if (Node* const node = getArea(area))
            node->setVisible(false);
    return true;
}

Node* MaterialPanelLayout::getArea(int tag) const
{
    return m_root ? m_root->childByTag(tag) : nullptr;
}

// Goes by the order of the menu's children, so 0 and 1 of Button have to match the layout. The
// finish button is still found after showFinishedByFriends has changed its tag.
MenuItemSprite* MaterialPanelLayout::getButton(int index) const
{
    const Node* const menu = getArea(AreaMenu);
    return menu && menu->getChildCount() > index
               ? dynamic_cast<MenuItemSprite*>(menu->getChildren()->objectAtIndex(index))
               : nullptr;
}

MenuItemSprite* MaterialPanelLayout::getTipsButton() const
{
    const Node* const menu = getArea(AreaMenu);
    return menu ? dynamic_cast<MenuItemSprite*>(menu->childByTag(ButtonTips)) : nullptr;
}

Size MaterialPanelLayout::getCellSize()
{
    const Size card =
        getApp()->getTextureManager()->spriteWithFrameNameSafe("panel_Whitebackplane.png")->getContentSize();
    return {card.width, card.height + adjusted(5)};
}

// Takes the narrow window's x as the distance: at 60, head and tips button go 60 to the right, the
// counter's place and the close button 60 to the left. A second run would move them again.
void MaterialPanelLayout::makeNarrow()
{
    Node* const wide = getArea(AreaWindow);
    Node* const narrow = getArea(AreaNarrowWindow);
    if (!wide || !narrow)
        return;
    wide->setVisible(false);
    narrow->setVisible(true);
    const auto move = [](Node* node, float distance)
    {
        if (node)
            node->setPositionX(node->getPositionX() + distance);
    };
    const float inwards = narrow->getPositionX();
    move(getArea(AreaHead), inwards);
    move(getTipsButton(), inwards);
    move(getArea(AreaCounter), -inwards);
    move(getCloseButton(), -inwards);
}

ScrollView* MaterialPanelLayout::addCards(const std::vector<Node*>& cards, engine::ScrollViewDelegate* delegate)
{
    Node* const area = getArea(AreaCards);
    if (!area)
        return nullptr;
    // As large as the room allows, unless there are more than fit anyway.
    const Size card = getCellSize();
    const Size& room = area->getContentSize();
    const int count = static_cast<int>(cards.size());
    // No cards still make one column, which keeps the divisions below from dividing by zero.
    const int columns = std::clamp(count, 1, Zentik::countColumns(room.width, card.width));
    // The view added below counts as a child too, so a later call doesn't narrow the panel again
    // while it is there.
    if (columns < 3 && !area->getChildCount()) // an event has filled the whole width already
        makeNarrow();
    const int rows = (count + columns - 1) / columns;
    const float gap = adjusted(3);
    // A single row grows or shrinks to the room: 2 cards of 90 by 120 with a gap of 3, in 300 by
    // 200, get min(300 / 186, 200 / 120), about 1.61. Several rows keep their size and scroll if
    // they have to.
    const float scale =
        rows > 1 ? 1
                 : std::min(room.width / (static_cast<float>(columns) * (card.width + gap)), room.height / card.height);
    // Where the columns fit only without the whole gap, cells shrink to their share of the room: 3
    // cards of 90 in 270 get 90 each, not 93.
    const Size cell{std::min(room.width / static_cast<float>(columns), scale * (card.width + gap)),
                    scale * card.height};
    const float left = (room.width - static_cast<float>(columns) * cell.width) / 2;
    const float height = std::max(room.height, static_cast<float>(rows) * cell.height);

    ScrollView* const view = ScrollView::create();
    view->setDirection(engine::ScrollDirection::Vertical);
    view->setDelegate(delegate);
    view->setContentSize({room.width, height});
    view->setViewSize(room);
    // Shows the top row first: content 240 high in a room of 200 starts at -40.
    view->setContentOffset({0, room.height - height});
    view->setTouchEnabled(height > room.height);
    area->addChild(view);

    // Centres the rows when they are lower than the room; otherwise this is the content's full
    // height.
    const float top = (height + static_cast<float>(rows) * cell.height) / 2;
    for (int i = 0; i < count; ++i)
    {
        const float column = static_cast<float>(i % columns) + 0.5f;
        const float row = static_cast<float>(i / columns) + 0.5f;
        Node* const node = cards[static_cast<size_t>(i)];
        node->setScale(scale);
        node->setPosition(left + column * cell.width, top - row * cell.height);
        view->addChild(node);
    }
    return view;
}

void MaterialPanelLayout::writeName(const std::string& name)
{
    constexpr engine::Color3B color{153, 51, 0};
    Node* const area = getArea(AreaTitle);
    if (!area)
        return;
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getPanelTitleFont(18, false);
    const Size& size = area->getContentSize();
    addCaption(area, name, {font.fontFile, font.size, color}, {0.5f * size.width, 0.3f * size.height}, size.width);
}

IconNode* MaterialPanelLayout::addHead()
{
    Node* const area = getArea(AreaHead);
    if (!area)
        return nullptr;
    IconNode* const icon = IconNode::create(area->getContentSize());
    icon->setPosition(middleOf(*area));
    area->addChild(icon);
    return icon;
}

void MaterialPanelLayout::showHead(int itemId)
{
    if (IconNode* const icon = addHead())
        icon->setIcon(IconType_Item, itemId);
}

void MaterialPanelLayout::showHead(const std::string& frame)
{
    constexpr const char* nextLevel = "panelui_moveselection7.png";
    if (IconNode* const icon = addHead())
        icon->setIconSpriteFrame(frame.empty() ? nextLevel : frame.c_str());
}

void MaterialPanelLayout::showCounter(bool isTrade, const engine::MenuHandler& handler)
{
    const Node* const place = getArea(AreaCounter);
    CInfoBar* const counter =
        place ? CInfoBar::create(isTrade ? kPropertyTradeCurrency : kPropertyRc, handler, 1) : nullptr;
    if (!counter)
        return;
    counter->setAnchorPoint({0.5f, 0.5f});
    counter->setPosition(place->getPositionX() - adjusted(20), place->getPositionY());
    // On the root, not in the counter's area, which load has hidden and which would hide its
    // children too.
    m_root->addChild(counter, counterLevel, counterTag);
}

void MaterialPanelLayout::openCurrencyShop(engine::Object* counter)
{
    const auto* const bar = dynamic_cast<const CInfoBar*>(counter);
    if (bar && bar->getType() == kPropertyTradeCurrency)
        GameScene::sharedInstance()->showTradeCurrencyLayer(false);
    else if (bar)
        getApp()->getLuaService()->executeScript("rc_coin_purchase/rcLauncher.lua");
}

void MaterialPanelLayout::showFinishButton(bool isShown)
{
    Node* const button = getFinishButton();
    if (!button || button->isVisible() == isShown)
        return;
    button->setVisible(isShown);
    // keepHigh has to come before the button is hidden; it doesn't raise a lowered window by
    // itself.
    if (m_isAlwaysHigh)
        return;
    // Both areas are switched, so it doesn't matter whether makeNarrow comes before or after.
    for (const int tag : {AreaWindow, AreaNarrowWindow})
    {
        const Node* const windows = getArea(tag);
        Node* const high = windows ? windows->childByTag(HighWindow) : nullptr;
        Node* const low = windows ? windows->childByTag(LowWindow) : nullptr;
        if (!high || !low)
            continue;
        high->setVisible(isShown);
        low->setVisible(!isShown);
        // The one that is seen has the middle of the screen.
        const Node& window = isShown ? *high : *low;
        // With a window from y 80, 280 high, in a root of 400, the anchor is (80 + 140) / 400 =
        // 0.55, and that point of the root sits in the middle of the screen.
        m_root->setAnchorPoint(
            {0.5f, (window.getPositionY() + window.getContentSize().height / 2) / m_root->getContentSize().height});
    }
}

void MaterialPanelLayout::writeOnFinishButton(const char* text)
{
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getButtonFont(13);
    menuItemAddFontAndSelected(text, font.fontFile,
                               static_cast<int>(getApp()->getGraphicsContext()->adjustedFontSize(15)),
                               getFinishButton(), true, true);
}

void MaterialPanelLayout::writePriceOnFinishButton(int price, bool isTrade)
{
    m_finishPrice = {isTrade ? kPropertyTradeCurrency : kPropertyRc, price};
    writeOnFinishButton(price < 1 ? "FINISH_BUILDING"
                                  : Zentik::getFilledText(isTrade ? "USE_TO_COMPLETE_STR_TC" : "USE_TO_COMPLETE_STR",
                                                          {std::to_string(price)}));
}

void MaterialPanelLayout::showFinishedByFriends(const char* text)
{
    writeOnFinishButton(text);
    // The new tag sets the button apart from ButtonFinish for a handler that goes by tags.
    if (Node* const button = getFinishButton())
        button->setTag(ButtonFinishByFriends);
}
