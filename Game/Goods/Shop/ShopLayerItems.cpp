/*
 * Gathers the goods of the chosen tab, orders them and lays them out in a list with a draggable
 * handle. retrieveData fills m_items, through filterData except for "store_limit"; setItemViewList
 * then hands them to the data source, and showList fits the cells, loads the list and draws the
 * empty places. The list and the handle follow each other: onScrollViewDidScroll moves the handle,
 * updateListOffset moves the list, and m_isDragging keeps the two from answering one another. The
 * filter's state is kept as text in ServerStoredData, under one key for trees and one for
 * collectables.
 */
#include "Game/Goods/Shop/ShopLayer.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Dictionary.h"
#include "Engine/Input/Touch.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Render/NineSliceSprite.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/Columns.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/ServerStoredData.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Farm/Map/MapData.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Goods/Barn/ShopData.h"
#include "Game/Goods/GiftBox/CGiftService.h"
#include "Game/Goods/Shop/CShopController.h"
#include "Game/Goods/Shop/CellParts.h"
#include "Game/Goods/Shop/LimitConfig.h"
#include "Game/Goods/Shop/ShopCell.h"
#include "Game/Goods/Shop/ShopListLayer.h"
#include "Game/Offers/Promotion/LimitPromotionController.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Text/Captions.h"
#include "Game/UI/Widget/Pieces.h"

#include <algorithm>
#include <tuple>

using engine::MenuItemSprite;
using engine::Node;
using engine::Ref;
using engine::Size;

namespace
{
constexpr int arrowTag = 999;
constexpr float tabBarHeight = 27;

/// Their lists show everything, in the catalogue's order.
bool isPlainKind(const std::string& kind)
{
    return kind == "fertilizer" || kind == "rc" || kind == "automation";
}

// Any class but "Collectable" shares the key for trees, so another class with a filter would need
// a key of its own here.
std::string filterKey(const std::string& className)
{
    return std::string("store_filter_check_") + (className == "Collectable" ? "collectable" : "trees");
}
}

// The filter for what the player can use now

void ShopLayer::initCheckBox()
{
    if (MenuItemSprite* const box = getFilterBox())
        box->setTarget({this, &ShopLayer::menuCallback});
}

void ShopLayer::showFilter(const std::string& className)
{
    setFilterText(className == "Trees" ? "store_tree_select" : "mystery_store_selected");
    tickFilter(isFilterOn(className));
}

MenuItemSprite* ShopLayer::getFilterBox() const
{
    return dynamic_cast<MenuItemSprite*>(findPart({TagFilter, 1, 35}));
}

void ShopLayer::setFilterText(const char* key)
{
    Node* const holder = findPart({TagFilter, 2});
    if (holder)
        holder->removeAllChildren();
    addCaption(holder, Zentik::localized(key), CFontManager::shareFontManager()->getBodyTextFont(false),
               engine::HorizontalAlignment::Left);
}

void ShopLayer::tickFilter(bool on)
{
    MenuItemSprite* const box = getFilterBox();
    if (!box)
        return;
    if (on)
        box->selected();
    else
        box->unselected();
}

bool ShopLayer::isFilterOn(const std::string& className)
{
    // Only the exact text "true" counts as on. A key that was never stored gives the empty
    // default, so the filter starts switched off.
    return ServerStoredData::instance()->getStringForKey(filterKey(className).c_str(), "") == std::string("true");
}

void ShopLayer::toggleFilter()
{
    const std::string name = getShownClass();
    // The new state is stored before refreshView, because rebuilding the class reads it again for
    // both the tick and the goods.
    ServerStoredData::instance()->setStringForKey(filterKey(name).c_str(), isFilterOn(name) ? "false" : "true");
    refreshView();
}

// The items

void ShopLayer::retrieveData(int classIndex, int tab)
{
    const std::string name = ShopConfigImp::sharedConfigImp()->getClassName(classIndex, getShopType());
    if (name == "store_limit")
    {
        // Here m_items becomes another array instead of being refilled, and neither filterData nor
        // the player's filter is applied.
        m_items = engine::Array::create(LimitPromotionController::getInstance()->getPromtotion());
        return;
    }
    const char* kind = nullptr;
    ShopConfigImp::sharedConfigImp()->getKindAtIndex(classIndex, tab, kind, getShopType());
    filterData(kind);
    if (kind && std::string_view(kind) == "flags")
        resortFlagsByLanguages();
    // What the player was led to shows in any case.
    if (m_showId == 0 && (name == "Trees" || name == "Collectable") && isFilterOn(name))
        for (engine::Object* const object : *m_items)
        {
            auto* const item = static_cast<ShopData*>(object);
            if (!isUnlocked(item) || (name == "Collectable" && hasBought(item)))
                m_items->removeObject(item);
        }
}

engine::Array* ShopLayer::getShopDataByType(const char* kind)
{
    // This is the dictionary's own array, not a copy, so what is removed below is gone for later
    // callers too. A null kind gives null.
    auto* const items =
        kind ? static_cast<engine::Array*>(controllers()->getShopController()->getShopDict()->objectForKey(kind))
             : nullptr;
    if (items && std::string_view(kind) == "daily special deals")
        for (int i = items->count() - 1; i >= 0; --i)
            if (CShopController::isForOwnedAvatar(static_cast<ShopData*>(items->objectAtIndex(i))->getId()))
                items->removeAt(i);
    return items;
}

void ShopLayer::filterData(const char* kind)
{
    // Emptied before the records are looked up, so an unknown kind leaves an empty shelf and not
    // the goods of the last tab.
    m_items->removeAll();
    engine::Array* const records = getShopDataByType(kind);
    if (!records)
        return;
    CSceneManager* const scenes = controllers()->getSceneManager();
    // kind cannot be null here: getShopDataByType would have answered null, and the method would
    // have returned already.
    const bool isPlain = isPlainKind(kind);
    std::vector<Ref<ShopData>> shown;
    std::vector<Ref<ShopData>> owned;
    std::vector<Ref<ShopData>> soldOut;
    for (engine::Object* const object : *records)
    {
        auto* const item = static_cast<ShopData*>(object);
        // An item has to pass every test. Plain kinds skip only the one for the second farm's
        // current map. With m_showId set, a single id remains, yet it must still be on show and
        // available in this scene.
        if (!item->getIsShowInShop() || !scenes->isAvailableForCurrentScene(item->getSceneMask()) ||
            (!m_showKind.empty() && item->getKind() != m_showKind) ||
            (!isPlain && isOnSecondFarm() && !item->canUseInCurrentMap(scenes->getCurrentMap() == WaterMap)) ||
            (m_showId > 0 && item->getId() != m_showId))
            continue;
        if (m_showId > 0 || isPlain)
            shown.emplace_back(item);
        else
            (!canBuyContinue(item) ? soldOut : hasBought(item) ? owned : shown).emplace_back(item);
    }
    shown.insert(shown.end(), owned.begin(), owned.end());
    shown.insert(shown.end(), soldOut.begin(), soldOut.end());
    // The sort overrides the three groups and, being stable, keeps their order only between items
    // of equal rank: of two such items the sold-out one stays behind. The daily deals are not
    // sorted, so there the groups alone decide.
    if (m_showId == 0 && !isPlain && std::string_view(kind) != "daily special deals")
        std::ranges::stable_sort(shown, sortShopData);
    for (const Ref<ShopData>& item : shown)
        m_items->addObject(item);
}

bool ShopLayer::canBuyContinue(ShopData* item)
{
    return !offerOf(*item).isSoldOut();
}

bool ShopLayer::hasBought(ShopData* item)
{
    // A missing item counts as bought here and as locked in isUnlocked, so neither would offer it.
    if (!item)
        return true;
    const int id = item->getId();
    // A discount decoration never counts as bought. For the rest, one piece on the default scene's
    // map or in the gift box is enough.
    return !ShopConfigImp::sharedConfigImp()->isDiscountDeco(id) &&
           (GlobalData::instance()->getMapData(SceneTypeDefault)->getAreaDataCountByID(id) > 0 ||
            CGiftService::instance()->getGiftItemCountById(id, false) > 0);
}

bool ShopLayer::isUnlocked(ShopData* item)
{
    return item && findLock(*item) == Refusal::None;
}

bool ShopLayer::sortShopData(ShopData* item, ShopData* other)
{
    // Tuples compare from left to right and false comes before true: unlocked goods lead, then
    // those with a time limit, then those not yet bought, then by position and unlock level. An
    // unlocked item at position 9 thus stands before a locked one at position 1. A limitDuration
    // below 1 counts as no limit.
    const auto rank = [](ShopData* one)
    {
        const LimitConfig* const limit = one->getLimitConfig();
        return std::tuple(!isUnlocked(one), !limit || limit->limitDuration < 1, hasBought(one), one->getPos(),
                          one->getUnlockLevel());
    };
    return rank(item) < rank(other);
}

/// Flags of the player's language come first.
void ShopLayer::resortFlagsByLanguages()
{
    const std::string language = getApp()->getLocalizationManager()->getCurrentLanguage();
    // Counts the matching flags already moved and so marks the next free place. With X and Y
    // matching, A B X C Y becomes X B A C Y and then X Y A C B: matches keep their order, the
    // others may not.
    int front = 0;
    for (int i = 0; i < m_items->count(); ++i)
    {
        const auto* const flag = static_cast<ShopData*>(m_items->objectAtIndex(i));
        if (GameUtil::getLowerCase(flag->getStringValue("lang")) != GameUtil::getLowerCase(language))
            continue;
        if (i != front)
            m_items->exchange(i, front);
        ++front;
    }
}

// Their list

bool ShopLayer::initItemListView()
{
    Node* const container = getItemListContainer();
    if (!container)
        return false;
    const Size size = container->getContentSize();
    // The number of columns is settled once, from the container's width; showPlaces relies on it
    // later. The source gets its cell size before the list is created on it.
    m_columns = Zentik::countColumns(size.width, m_cellSize.width);
    m_dataSource->setCellSize(m_cellSize);
    ShopListLayer* const list = ShopListLayer::create(m_dataSource.get(), size, m_columns);
    if (!list)
        return false;
    m_itemView = list;
    list->setShopLayer(this);
    list->setDirection(engine::ScrollDirection::Vertical);
    list->setFillOrder(engine::FillOrder::TopDown);
    list->setupIndicators(true, {0, 0, 0, 0});
    list->setPosition(0, 0);
    container->addChild(list);
    addIndicator();
    return true;
}

Size ShopLayer::getListViewSize()
{
    // Needs m_tabCount and m_classIndex from switchClasses. Without tabs the list takes over the
    // bar's height, 27 before scaling; at home the special deals give up 0.7 of it, which is 18.9.
    Size size = getItemListContainer()->getContentSize();
    const float tabs = getApp()->getGraphicsContext()->adjustedScale(tabBarHeight);
    const std::string name = getShownClass();
    constexpr float countdownPart = 0.7f;
    if (m_tabCount <= 0)
        size.height += tabs;
    else if (name == "special_deal" && !isOnSecondFarm())
        size.height -= countdownPart * tabs;
    return size;
}

void ShopLayer::calculateStartPosHeightOfItemView()
{
    m_contentHeight = m_itemView->getContentSize().height;
}

void ShopLayer::setItemViewList()
{
    if (!m_itemView)
        return;
    m_dataSource->clear();
    setShopListTouchEnabled(true);
    // Handed over each time, because retrieveData may have put another array into m_items.
    m_dataSource->setShopData(m_items);
    showList(*m_dataSource, getListViewSize());
}

void ShopLayer::showList(QMTableViewDataSource& source, const Size& area)
{
    // The steps build on each other: the cell size must be known before loading, the content
    // height is read after it, and resetIndicator compares that height with the view. The least
    // offset is the top of the list.
    fitCells(area.height);
    source.setCellSize(m_cellSize);
    m_itemView->setDataSource(&source);
    m_itemView->setViewSize(area);
    m_itemView->reloadData();
    m_itemView->setContentOffset({0, m_itemView->getMinContainerOffset().y});
    calculateStartPosHeightOfItemView();
    resetIndicator();
    showPlaces(source.numberOfCellsInTableView(m_itemView.get()), area);
}

/// Two rows fill the view, so that no price is cut off: below tabs cards are lower.
void ShopLayer::fitCells(float viewHeight)
{
    constexpr float margin = 3; ///< cards reach a little below their places
    // With a view of 303 and a margin of 3 after scaling, each cell is 150 high. Coming from 165,
    // part is about 0.91.
    const float height = (viewHeight - adjusted(margin)) / 2;
    // Relative to the last height, not to the first one: the template keeps its changed pieces, so
    // both must be updated together. A second call with the same view gives 1 and changes nothing.
    const float part = height / m_cellSize.height;
    m_cellSize.height = height;
    m_cellTemplate->setContentSize(m_cellSize);
    for (engine::Object* const object : *m_cellTemplate->getChildren())
    {
        auto* const piece = static_cast<Node*>(object);
        const Size& size = piece->getContentSize();
        piece->setPositionY(piece->getPosition().y * part);
        // The frame gets a new size and a tall sprite is stretched; smaller sprites and other
        // pieces only move, so they keep their proportions.
        if (piece->getTag() == CellIconFrame)
            piece->setContentSize({size.width, size.height * part});
        else if (dynamic_cast<engine::Sprite*>(piece) && size.height > height / 2) // a card itself
            piece->setScaleY(piece->getScaleY() * part);
    }
}

/// Beside few goods are empty places for more, and in the rows below stands the shop's stall.
void ShopLayer::showPlaces(unsigned taken, const Size& area)
{
    constexpr uint8_t faint = 90;
    constexpr float leastHeight = 0.7f; ///< of a cell, where the stall still has room
    constexpr float belowText = 0.35f;  ///< of the shelf, when a text says why it is empty
    // The places are built anew for each class, so the old node has to go or the layers would pile
    // up.
    if (m_places)
        m_places->removeFromParent();
    Node* const places = Node::create();
    m_places = places;
    getItemListContainer()->addChild(places, -1);
    const auto columns = static_cast<unsigned>(m_columns);
    if (columns == 0)
        return;
    // Rounded up: 4 goods in 3 columns take 2 rows, and numbers 4 and 5 become places in columns 1
    // and 2. Nothing taken means no rows and no places.
    const unsigned rows = (taken + columns - 1) / columns;
    const float rest = area.height - m_cellSize.height * static_cast<float>(rows); // below zero where the last is cut
    // A last row that is cut off gets places only as high as its visible part. With cells of 150
    // in a view of 400, three rows leave -50, so the places are 100 high. A row wholly below the
    // view gives no positive height and is skipped.
    const float height = m_cellSize.height + std::min(0.f, rest);
    for (unsigned number = taken; number < rows * columns && height > 0; ++number)
    {
        const unsigned column = number % columns;
        engine::NineSliceSprite* const place = makeNineSlice("shop_place.png");
        place->setContentSize({m_cellSize.width - adjusted(2), height - adjusted(1)});
        place->setPosition(m_cellSize.width * (static_cast<float>(column) + 0.5f) - adjusted(1),
                           std::max(0.f, rest) + height / 2 - adjusted(2)); // as cards lie in their cells
        place->setOpacity(faint);
        places->addChild(place);
    }
    // The stall is left out when the free space is too low, for cells of 150 below 105.
    if (rest < leastHeight * m_cellSize.height)
        return;
    engine::Sprite* const stall = makeSprite("shop_yard.png");
    const Size& size = stall->getContentSize();
    const float width = m_cellSize.width * static_cast<float>(columns);
    const float room = taken ? rest : belowText * area.height;
    // The smaller ratio is used, so the picture fits both ways without being distorted.
    stall->setScale(std::min(width / size.width, room / size.height));
    stall->setPosition(width / 2, room / 2);
    places->addChild(stall);
}

void ShopLayer::checkToTurnCell(engine::Touch* touch)
{
    // The first cell that is both running and touched takes the touch, and the search ends there.
    for (engine::Object* const object : *m_shopCells)
        if (auto* const cell = static_cast<ShopCell*>(object); cell->isRunning() && cell->isTouched(touch))
            return cell->startTurn(touch);
}

void ShopLayer::showArrow(ShopCell* cell)
{
    constexpr float slant = 45;
    if (!m_showsArrow || !cell)
        return;
    // At most one arrow stands at a time. Removing an old one also sets m_desiredId back to 0.
    removeArrow();
    engine::Sprite* const arrow = makeSprite("image_arrows.png");
    arrow->setAnchorPoint({0.5f, 0});
    arrow->setRotation(slant);
    arrow->setPosition(m_cellSize.width * 0.8f, m_cellSize.height * -0.25f);
    cell->addChild(arrow, aboveCells, arrowTag);
    arrow->runAction(GameUtil::getArrowAction(0.5f, 0.8f, 0.5f, {-20, -20}));
    m_arrow = arrow;
}

void ShopLayer::removeArrow()
{
    // Without an arrow m_desiredId is left as it is, so a wish not yet pointed at survives the
    // call.
    if (!m_arrow)
        return;
    m_arrow->removeFromParent();
    m_arrow = nullptr;
    m_desiredId = 0;
}

void ShopLayer::setEmptyTip(const std::string& text)
{
    Node* const holder = findPart({TagEmptyTip, 1});
    if (!holder)
        return;
    // Cleared first, so that texts of successive classes do not lie on top of each other.
    holder->removeAllChildren();
    addCaption(holder, text, CFontManager::shareFontManager()->getBodyTextFont(false));
}

// The handle beside the list

void ShopLayer::addIndicator()
{
    loadTextureSheet("sellSeed.plist");
    m_indicator = makeSprite("planting_button.png");
    // Only the place across is final; resetIndicator sets the height once the list has been
    // loaded.
    m_indicator->setPosition(getItemListContainer()->getContentSize().width, 0);
    getItemListContainer()->addChild(m_indicator, aboveCells);
}

void ShopLayer::resetIndicator()
{
    if (!m_indicator || !m_itemView)
        return;
    // The handle is placed by its middle, so half its height is kept free at both ends. A view of
    // 300 and a handle of 40 give 280 as top and 20 as bottom.
    const float half = m_indicator->getContentSize().height / 2;
    m_indicatorTop = m_itemView->getViewSize().height - half;
    m_indicatorBottom = half;
    m_indicator->setPositionY(m_indicatorTop);
    // Relies on m_contentHeight from the latest load. Where everything fits there is nothing to
    // drag, and ccTouchBegan refuses a hidden handle.
    m_indicator->setVisible(m_itemView->getViewSize().height < m_contentHeight);
}

void ShopLayer::onScrollViewDidScroll()
{
    // During a drag the handle leads and the list follows; answering here would move the handle
    // under the finger.
    if (m_isDragging || !m_indicator || !m_itemView)
        return;
    const float highest = m_itemView->getMaxContainerOffset().y;
    const float range = highest - m_itemView->getMinContainerOffset().y;
    // 1 is the top of the list and 0 its end. With offsets from -200 to 0, an offset of -50 gives
    // 0.25, so the handle stands at 20 + 0.25 * 260 = 85. A list without range counts as being at
    // the top.
    const float ratio = range > 0 ? std::clamp((highest - m_itemView->getContentOffset().y) / range, 0.f, 1.f) : 1;
    m_indicator->setPositionY(m_indicatorBottom + ratio * (m_indicatorTop - m_indicatorBottom));
}

void ShopLayer::updateListOffset()
{
    const float lowest = m_itemView->getMinContainerOffset().y;
    // The reverse of onScrollViewDidScroll: a handle at 85 gives (280 - 85) / 260 = 0.75, and -200
    // + 0.75 * 200 leads back to -50. It divides by the handle's way, so top and bottom must
    // differ.
    const float part = (m_indicatorTop - m_indicator->getPosition().y) / (m_indicatorTop - m_indicatorBottom);
    m_itemView->setContentOffset({0, lowest + part * (m_itemView->getMaxContainerOffset().y - lowest)});
}

bool ShopLayer::ccTouchBegan(engine::Touch* touch, engine::Event*)
{
    if (!m_indicator || !m_indicator->isVisible())
        return false;
    const Size& size = m_indicator->getContentSize();
    // The area is twice as wide as the handle, half a width more on either side, which makes it
    // easier to catch. A handle 30 wide reacts from -15 to 45 in its own coordinates.
    m_isDragging = engine::Rect(-size.width / 2, 0, size.width * 2, size.height)
                       .contains(m_indicator->convertTouchToNodeSpace(touch));
    return m_isDragging;
}

void ShopLayer::ccTouchMoved(engine::Touch* touch, engine::Event*)
{
    if (!m_isDragging || !m_itemView)
        return;
    // Measured in the container, the handle's parent, since its position is given in those
    // coordinates. The limits keep the handle on its way even if the finger leaves the list.
    m_indicator->setPositionY(
        std::clamp(getItemListContainer()->convertTouchToNodeSpace(touch).y, m_indicatorBottom, m_indicatorTop));
    updateListOffset();
}

void ShopLayer::ccTouchEnded(engine::Touch* touch, engine::Event* event)
{
    // Only a drag of the handle halts the list, so this has to be asked before ccTouchCancelled
    // lowers the flag.
    if (m_isDragging && m_itemView)
        m_itemView->stopScrolling();
    ccTouchCancelled(touch, event);
}

void ShopLayer::ccTouchCancelled(engine::Touch*, engine::Event*)
{
    m_isDragging = false;
}
