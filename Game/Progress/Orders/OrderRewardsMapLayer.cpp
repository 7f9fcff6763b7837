/*
 * Shows the order rewards as a winding path of cells in a scroll view, with the reached ones
 * marked. init() loads the layout, writes the texts and fills the path from the table in
 * COrderController. Between onEnter() and onExit() the panel hears of downloaded pictures and,
 * after a short wait, of touches. A tap must begin and end on the same cell without a drag to
 * reach its onTouched(). The buttons and the back key only start the closing animation, whose end
 * removes the panel.
 */
#include "Game/Progress/Orders/OrderRewardsMapLayer.h"

#include "Engine/Input/Touch.h"
#include "Engine/Input/Touches.h"
#include "Engine/Menu/Menu.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Script/ScriptClass.h"
#include "Engine/Scroll/ScrollView.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/FilledText.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/CUIContext.h"
#include "Framework/UI/MaskLayer.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Progress/Orders/COrderController.h"
#include "Game/Progress/Orders/OrderRewardsMapCell.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Panel/ContainsTouch.h"
#include "Game/UI/Panel/PanelLayout.h"
#include "Game/UI/Text/ButtonCaptions.h"
#include "Game/UI/Text/CFontManager.h"
#include "Game/UI/Text/Captions.h"
#include "Game/UI/Widget/Pieces.h"

#include <algorithm>
#include <cmath>
#include <cstdlib>
#include <string_view>
#include <utility>

using engine::Label;
using engine::Node;
using engine::Point;
using engine::Size;

namespace
{
enum Button
{
    Close = 0,
    Return = 2
};
constexpr engine::Color3B brown{153, 51, 0};

constexpr int cellsInRow = 4;
// Has to match the constant of the same name in COrderController.cpp, or willBigReward() announces
// other steps than those drawn big here.
constexpr int stepsToBigReward = 8;
constexpr float gap = 10;
constexpr float rowHeight = 75;
constexpr float border = 43;
constexpr float lineLength = 25;

/// Adds a piece of text and answers where it ends.
float addText(Node& node, const std::string& text, const char* font, int size, const engine::Color3B& color,
              const Point& place, const Point& anchor)
{
    Label* const label = Label::create(text, font, static_cast<float>(size));
    setLetterColor(*label, color);
    label->setAnchorPoint(anchor);
    label->setPosition(place);
    node.addChild(label);
    // This is the right end only while the anchor's x is 0, as in each call here. A label at 10
    // that is 52.7 wide ends at 62.
    return place.x + std::floor(label->getContentSize().width);
}
}

OrderRewardsMapLayer* OrderRewardsMapLayer::create(int reachedCount, engine::Layer* host)
{
    auto* const panel = new OrderRewardsMapLayer(reachedCount, host);
    return engine::autoreleased(panel, panel->init());
}

OrderRewardsMapLayer::OrderRewardsMapLayer(int reachedCount, engine::Layer*)
    : CBaseLayer("OrderRewardsMapLayer"), m_reachedCount(reachedCount)
{
}

OrderRewardsMapLayer::~OrderRewardsMapLayer() = default;

bool OrderRewardsMapLayer::init()
{
    constexpr int buttonSize = 13;
    constexpr int titleSize = 25;
    if (!CBaseLayer::init())
        return false;
    setMask(MaskLayer::node(engine::Color4B(0, 0, 0, 0)));
    addChild(getMask(), -1);
    // The layout's nodes reach m_nodes through onAssignCCBMemberVariable(), so the look-ups below
    // must come after this.
    if (!addPanelLayout(*this, "dailyorder1.ccbi", m_animations))
        return false;
    // completedAnimationSequenceNamed() depends on this, and with it the removal of the panel
    // after closing.
    m_animations->setDelegate(this);

    CFontManager& fonts = *CFontManager::shareFontManager();
    if (auto* const menu = m_nodes.get<engine::Menu>("layerMenu"))
    {
        const CFontManager::fontConfig font = fonts.getButtonFont(buttonSize);
        menuItemAddFontAndSelected("order_button_return", font.fontFile, font.size,
                                   dynamic_cast<engine::MenuItemSprite*>(menu->childByTag(Return)), true, true);
    }
    if (Node* const title = m_nodes.get("rewardMapLayerTitle"))
    {
        const CFontManager::fontConfig font = fonts.getPanelTitleFont(titleSize, false);
        const Size& size = title->getContentSize();
        addCaption(title, Zentik::localized("order_button_rewards"), {font.fontFile, font.size, brown},
                   {size.width / 2, size.height / 2}, size.width);
    }
    addTipLabels();
    // The menu, the title and the tips may be missing from the layout, but without the map's node
    // the panel is not made.
    return fillUpRewardMap();
}

/// The second line has the big reward's name in white, wherever the language puts it.
void OrderRewardsMapLayer::addTipLabels()
{
    constexpr int fontSize = 15;
    Node* const area = m_nodes.get("rewardMapDescNode");
    if (!area)
        return;
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getTabTitleFont(fontSize);
    const Size& room = area->getContentSize();
    const std::string first = Zentik::localized("order_panel_instruction1");
    const std::string bigReward = Zentik::localized("order_panel_bigReward");
    const std::string filled = Zentik::getFilledText("order_panel_instruction2", {bigReward});
    Zentik::CUIContext& fitting = *getApp()->getUIContext();
    // One size for both lines: the smaller of those that fit each into 70 percent of the width.
    // The brown text is then set one smaller than the white name.
    const int size = std::min(fitting.autofitString(first.c_str(), 0.7f * room.width, font.fontFile, font.size),
                              fitting.autofitString(filled.c_str(), 0.7f * room.width, font.fontFile, font.size));
    addText(*area, first, font.fontFile, size - 1, brown, {0.05f * room.width, 0.8f * room.height}, {0, 0.5f});

    std::string before = Zentik::localized("order_panel_instruction2");
    std::string after;
    // Cuts out the two characters of the placeholder: "Win a %@ soon!" gives "Win a" and "soon!".
    // Spaces at the cut are dropped because exactly one is added back when drawing. Without a
    // placeholder only the name is drawn.
    if (const size_t place = before.find("%@"); place != std::string::npos)
    {
        after = before.substr(place + 2);
        before.erase(place);
        // Text of spaces alone becomes empty here, as npos + 1 is 0, and is then not drawn.
        before.erase(before.find_last_not_of(' ') + 1);
        after.erase(0, after.find_first_not_of(' '));
    }
    else
        before.clear();
    Point place(0.05f * room.width, 0.2f * room.height);
    if (!before.empty())
        place.x = addText(*area, before + " ", font.fontFile, size - 1, brown, place, {});
    place.x = addText(*area, bigReward, font.fontFile, size, {255, 255, 255}, place, {});
    if (!after.empty())
        addText(*area, " " + after, font.fontFile, size - 1, brown, place, {});
}

// The way

bool OrderRewardsMapLayer::fillUpRewardMap()
{
    Node* const area = m_nodes.get("rewardMapViewNode");
    if (!area)
        return false;
    // Kept for ccTouchBegan(), since cells scrolled out of view still have a place on the panel
    // and could be hit there.
    m_mapRect = getNodeRect(area);
    const Size view = area->getContentSize();
    engine::ScrollView* const map = engine::ScrollView::create(view);
    m_map = map;
    const COrderConfig::PointsMap& rewards = controllers()->getOrderController()->getOrderConfig()->getOrderPointsMap();
    const int count = static_cast<int>(rewards.size());
    // Rounded up: 9 rewards need (9 + 3) / 4 = 3 rows.
    const int rows = (count + cellsInRow - 1) / cellsInRow;
    // Up to two rows get just the height of the view. Three rows, before adjusted() scales them,
    // take 2 * 10 + 3 * 75 = 245.
    const float height = rows > 2 ? 2 * adjusted(gap) + adjusted(rowHeight) * static_cast<float>(rows) : view.height;
    map->setContentSize({view.width, height});

    int index = 0;
    for (const auto& [points, items] : rewards)
    {
        if (items.empty())
            continue;
        const bool isLast = index == count - 1;
        const bool isBig = index % stepsToBigReward == stepsToBigReward - 1 || isLast;
        // The items are sorted by id, so of several only the one with the lowest id is drawn, with
        // its count.
        auto* const cell = OrderRewardsMapCell::create(points, items.begin()->first, items.begin()->second, isBig,
                                                       index < m_reachedCount);
        const Size& size = cell->getContentSize();
        const int row = index / cellsInRow;
        const float along =
            adjusted(border) + static_cast<float>(index % cellsInRow) * (size.width + adjusted(lineLength));
        // Odd rows are mirrored, so that the path winds. In a view 421 wide with cells of 65, an
        // even row has its cells at 43, 133, 223 and 313. Cell 4 then opens the next row at 421 -
        // 65 - 43 = 313, right below cell 3.
        const Point place(row % 2 == 0 ? along : view.width - size.width - along,
                          height - (adjusted(gap) + size.height) * static_cast<float>(row + 1));
        cell->setPosition(place);
        map->addChild(cell, -1, points);
        m_cells.push_back(cell);
        if (!isLast)
            addLine(place, size, index);
        ++index;
    }

    // Counts the full rows already reached, held back so that the last two rows are not scrolled
    // past. With 9 rewards in 3 rows and 5 of them reached, this is min(5, 4) / 4 = 1.
    const int shown = std::min(m_reachedCount, cellsInRow * rows - stepsToBigReward) / cellsInRow;
    // Puts the first row not fully reached at the top, with the next one below. For a height of
    // 245 and one full row the offset is 10 + 75 * 3 - 245 = -10; with nothing reached it is -85.
    map->setContentOffset({0, adjusted(gap) + adjusted(rowHeight) * static_cast<float>(shown + 2) - height});
    map->setTouchEnabled(true);
    map->setDirection(engine::ScrollDirection::Vertical);
    area->addChild(map);
    return true;
}

/// From a cell to the next one: rows run to the right and back in turn, and at their ends the way goes down.
void OrderRewardsMapLayer::addLine(const Point& place, const Size& cell, int index)
{
    constexpr unsigned char opacity = 102;
    constexpr float thickness = 2.5f; ///< of the picture's own
    constexpr int intoCell = 9;       ///< as far as the disc below the reward
    constexpr int rowEndHeight = 5;
    engine::Sprite* const line = getApp()->getTextureManager()->spriteWithFrameNameSafe("do_panel_line1.png");
    const bool isRowEnd = index % cellsInRow == cellsInRow - 1;
    const bool goesRight = index / cellsInRow % 2 == 0;
    // The line reaches 9 into each of its two cells: 25 + 18 = 43 within a row, 10 + 18 = 28 at a
    // row's end.
    const float length = adjusted((isRowEnd ? gap : lineLength) + 2 * intoCell);
    const float scale = length / line->getContentSize().width;
    // The anchor is the point that is pinned to the cell. Within a row it lies 9 of 43 along, at
    // the cell's edge. At a row's end it lies 4 of 28 along, because the line is pinned 5 above
    // the cell's bottom, and 4 + 5 makes the same 9.
    line->setAnchorPoint({adjusted(isRowEnd ? intoCell - rowEndHeight : intoCell) / length, 0.5f});
    line->setOpacity(opacity);
    // A negative scale mirrors the line about its anchor, so it runs left from the cell's left
    // edge.
    line->setScaleX(isRowEnd || goesRight ? scale : -scale);
    line->setScaleY(thickness);
    if (isRowEnd)
    {
        line->setRotation(90);
        line->setPosition(place + Point(0.3f * cell.width, adjusted(rowEndHeight)));
    }
    else
        line->setPosition(place + Point(goesRight ? cell.width : 0, 0.3f * cell.height));
    m_map->addChild(line, 2);
}

void OrderRewardsMapLayer::internetImageReady(const char* path, const char* id, const char*)
{
    const int item = std::atoi(id);
    if (item < 1)
        return;
    // The search goes on after a hit, as several steps can bring the same item. Parcels and cells
    // that have their picture are passed over.
    for (OrderRewardsMapCell* const cell : m_cells)
        if (cell->getRewardId() == item && !cell->getIcon())
            cell->addIcon(path);
}

// Coming and going

void OrderRewardsMapLayer::onEnter()
{
    constexpr float untilTouches = 0.5f;
    willShow();
    CBaseLayer::onEnter();
    getApp()->getEventCenter()->imageResourceDownloaded.connect(this, &OrderRewardsMapLayer::internetImageReady);
    scheduleOnce({this, &OrderRewardsMapLayer::takeTouches}, untilTouches);
}

void OrderRewardsMapLayer::takeTouches(float)
{
    startTouches(this, true);
}

void OrderRewardsMapLayer::onExit()
{
    getApp()->getEventCenter()->imageResourceDownloaded.disconnect(this);
    stopTouches(this);
    // No animation end should reach the panel once it has left the scene.
    m_animations->setDelegate(nullptr);
    CBaseLayer::onExit();
}

void OrderRewardsMapLayer::menuCallback(engine::Object* sender)
{
    const auto* const button = dynamic_cast<Node*>(sender);
    playClick();
    if (button && (button->getTag() == Close || button->getTag() == Return))
        onMenuItemClose(sender);
}

void OrderRewardsMapLayer::onMenuItemClose(engine::Object*)
{
    // Only the first call gets through, so a second tap or the back key does not restart the
    // animation.
    if (!std::exchange(m_isClosing, true))
        m_animations->runAnimationsForSequenceNamed("close");
}

bool OrderRewardsMapLayer::respondToBackBtn()
{
    onMenuItemClose(nullptr);
    return true;
}

void OrderRewardsMapLayer::completedAnimationSequenceNamed(const char* name)
{
    // Nothing touches the panel after its removal, which may delete it.
    if (std::string_view(name) == "close")
        removeFromParent();
    else if (std::string_view(name) == "open")
        m_animations->runAnimationsForSequenceNamed("idle");
}

engine::MenuHandler OrderRewardsMapLayer::onResolveCCBCCMenuItemSelector(engine::Object*, const char* name)
{
    if (std::string_view(name) != "menuCallback")
        return {};
    return {this, &OrderRewardsMapLayer::menuCallback};
}

engine::ControlHandler OrderRewardsMapLayer::onResolveCCBCCControlSelector(engine::Object*, const char*)
{
    return {};
}

bool OrderRewardsMapLayer::onAssignCCBMemberVariable(engine::Object*, const char* name, Node* node)
{
    return m_nodes.assign(name, node);
}

// Taps on rewards

bool OrderRewardsMapLayer::ccTouchBegan(engine::Touch* touch, engine::Event*)
{
    m_touchStart = convertToNodeSpace(touch->getLocation());
    m_isDragged = false;
    m_touchedCell = m_mapRect.contains(m_touchStart) ? getTouchedCell(touch) : nullptr;
    return m_touchedCell;
}

void OrderRewardsMapLayer::ccTouchMoved(engine::Touch* touch, engine::Event*)
{
    constexpr float tolerance = 2;
    // Only up and down count, as the map scrolls that way. Once set, the mark stays until the next
    // touch, even if the finger comes back.
    if (std::abs(convertToNodeSpace(touch->getLocation()).y - m_touchStart.y) > tolerance)
        m_isDragged = true;
}

void OrderRewardsMapLayer::ccTouchEnded(engine::Touch* touch, engine::Event*)
{
    if (m_touchedCell && !m_isDragged && getTouchedCell(touch) == m_touchedCell.get())
        m_touchedCell->onTouched();
}

OrderRewardsMapCell* OrderRewardsMapLayer::getTouchedCell(engine::Touch* touch)
{
    const auto found = std::find_if(m_cells.begin(), m_cells.end(),
                                    [&](OrderRewardsMapCell* cell) { return containsTouchLocation(touch, cell); });
    return found == m_cells.end() ? nullptr : *found;
}

static const auto binding = engine::ScriptClass<OrderRewardsMapLayer, Zentik::CPanel>("Game", "OrderRewardsMapLayer")
                                .function("create", &OrderRewardsMapLayer::create);
