/*
 * Fills the shop window with a vertical list of classes, a row of tabs and a grid of goods, and
 * keeps the three in step. A touch or a scroll in the class list is turned from a list row into a
 * class index of ShopConfigImp and ends in switchClasses, which sets up the tabs, collects the
 * records into m_items and lays out the grid. refreshView takes the same way, after first finding
 * the class and tab of an item asked for through m_showId. The steps share m_classIndex, m_tab,
 * m_tabCount and m_items, so their order inside switchClasses matters. The handle beside the grid
 * mirrors its scroll offset and, while dragged, drives it.
 */
#include "Game/Goods/Shop/ShopLayer.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Dictionary.h"
#include "Engine/Input/Touch.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/Columns.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/ServerStoredData.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Farm/Map/MapData.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Goods/Barn/ShopData.h"
#include "Game/Goods/GiftBox/CGiftService.h"
#include "Game/Goods/Shop/CShopController.h"
#include "Game/Goods/Shop/ItemInfoTip.h"
#include "Game/Goods/Shop/LimitConfig.h"
#include "Game/Goods/Shop/ShopCell.h"
#include "Game/Goods/Shop/ShopListLayer.h"
#include "Game/Goods/Shop/ShopTypeCell.h"
#include "Game/Offers/Promotion/LimitPromotionController.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Text/Captions.h"

#include <algorithm>
#include <cmath>
#include <tuple>

using engine::Label;
using engine::MenuItemSprite;
using engine::Node;
using engine::Point;
using engine::Ref;
using engine::Size;

namespace
{
constexpr int gapRows = 2; ///< before the first class and behind the last one
// Equals 2 * gapRows + 1, so that the gaps let the first and the last class reach the middle row.
// A change to one of the two constants needs the other changed too.
constexpr int rowsInSight = 5;
constexpr int arrowTag = 999;
constexpr float tabBarHeight = 27;
constexpr float snapSeconds = 0.05f;

CShopController* shop()
{
    return controllers()->getShopController();
}

/// Their lists show everything, in the catalogue's order.
bool isPlainKind(const std::string& kind)
{
    return kind == "fertilizer" || kind == "rc" || kind == "automation";
}

// Gives one stored key to Collectable and another to every other class name, so callers should ask
// only for classes that have a filter.
std::string filterKey(const std::string& className)
{
    return std::string("store_filter_check_") + (className == "Collectable" ? "collectable" : "trees");
}
}

// The classes

void ShopLayer::initClassesNames()
{
    // Builds the padded list of rows: three visible classes give seven entries, with the classes
    // at 2 to 4. Hidden classes are left out altogether, so a row and a class index of the config
    // can differ and must be converted by getClassesIndexByIndex and getRowOfClass.
    ShopConfigImp* const config = ShopConfigImp::sharedConfigImp();
    m_classNames.assign(gapRows, "empty");
    for (int i = 0; i < config->getCount(getShopType()); ++i)
    {
        const std::string name = config->getClassName(i, getShopType());
        // The limited offer class is hidden for want of an offer in the normal shop only; other
        // shop types keep it.
        const bool isHidden = (name == "store_limit" && !m_hasLimitedOffer && getShopType() == ShopTypeNormal) ||
                              (name == "Special" && !shop()->checkIfSpecialClassShow()) ||
                              (name == "stove_store_recipe" && !shop()->canShowStoveBookTab());
        if (!isHidden)
            m_classNames.push_back(name);
    }
    m_classCount = static_cast<int>(m_classNames.size()) - gapRows;
    m_classNames.insert(m_classNames.end(), gapRows, "empty");
}

// Turns a row, counted from the first real class, into the config's class index by way of the
// name. Rows outside the range are clamped to the nearest class. With no visible class the lookup
// still lands on an "empty" entry inside the vector, provided initClassesNames has run.
int ShopLayer::getClassesIndexByIndex(int row)
{
    const int last = std::max(0, m_classCount - 1);
    return ShopConfigImp::sharedConfigImp()->getIndexOfClassName(
        m_classNames[static_cast<size_t>(std::clamp(row, 0, last) + gapRows)], getShopType());
}

// The reverse of getClassesIndexByIndex. A class that is hidden gives row 0, so asking for it
// leads to the first visible class.
int ShopLayer::getRowOfClass(int classIndex)
{
    const std::string name = ShopConfigImp::sharedConfigImp()->getClassName(classIndex, getShopType());
    const auto found = std::ranges::find(m_classNames, name);
    return found == m_classNames.end() ? 0 : static_cast<int>(found - m_classNames.begin()) - gapRows;
}

/// The offset that has the row in the middle.
float ShopLayer::getClassOffsetParam(int row)
{
    // With 8 classes there are 12 rows: row 0 gives 0 + 5 - 12 = -7 cell heights, the top of the
    // list, and row 7 gives 0, its bottom.
    const int rows = static_cast<int>(m_classNames.size());
    return m_typeCellSize.height * static_cast<float>(row + rowsInSight - rows);
}

bool ShopLayer::initTypeView()
{
    Node* const container = findPart({TagClasses, TagClassList});
    if (!container)
        return false;
    engine::TableView* const list = engine::TableView::create(this, container->getContentSize());
    m_typeView = list;
    list->setTableDelegate(this);
    list->setDirection(engine::ScrollDirection::Vertical);
    list->setFillOrder(engine::FillOrder::TopDown);
    list->setupIndicators(true, {0, 0, 0, 0});
    list->setPreTouchOrder(1);
    container->addChild(list);
    list->reloadData();
    // Cleared after reloadData, so that a scroll reported while the list is being filled does not
    // leave the flag set.
    m_isTypeListScrolling = false;
    return true;
}

Size ShopLayer::cellSizeForTable(engine::TableView*)
{
    return m_typeCellSize;
}

Size ShopLayer::tableCellSizeForIndex(engine::TableView*, unsigned)
{
    return m_typeCellSize;
}

unsigned ShopLayer::numberOfCellsInTableView(engine::TableView*)
{
    // Counts the gap rows too, so table indices run gapRows ahead of class rows.
    return static_cast<unsigned>(m_classNames.size());
}

engine::TableViewCell* ShopLayer::tableCellAtIndex(engine::TableView*, unsigned index)
{
    // Cells are kept per table index and handed out again, not reused for other rows. The lookup
    // itself inserts a null entry, which stays when the index is out of range or creation fails;
    // loops over m_typeCells therefore test each cell.
    Ref<ShopTypeCell>& cell = m_typeCells[index];
    if (!cell && index < m_classNames.size())
    {
        const int row = static_cast<int>(index) - gapRows;
        cell = ShopTypeCell::create(m_classNames[index], isTypeCellLocked(row), m_normalTypeTemplate,
                                    m_selectedTypeTemplate);
        if (cell)
        {
            cell->setIndex(static_cast<int>(index));
            showNewItems(*cell, m_classNames[index]);
        }
    }
    return cell;
}

void ShopLayer::tableCellTouched(engine::TableView*, engine::TableViewCell* cell)
{
    auto* const type = dynamic_cast<ShopTypeCell*>(cell);
    playClick();
    if (!type || m_isBuyingItem)
        return;
    // A touch on a gap row counts as the nearest class: index 1 gives row -1, which becomes 0.
    const int row = std::clamp(type->getIndex() - gapRows, 0, std::max(0, m_classCount - 1));
    // The list glides to the chosen row while the class is switched at once;
    // scrollViewAnimatedScrollEnd clears the flag when the glide is over. Touching the class
    // already shown just centres it again.
    m_isTypeListScrolling = true;
    m_typeView->setContentOffset({0, getClassOffsetParam(row)}, true);
    if (const int classIndex = getClassesIndexByIndex(row); classIndex != m_classIndex)
        switchClasses(classIndex, 0);
}

/// The list comes to rest with a class in its middle, and that one is shown.
void ShopLayer::tableViewDidEndMoving(engine::TableView* table)
{
    const float offset = table->getContentOffset().y;
    const float least = table->getMinContainerOffset().y;
    // The least offset belongs to row 0 and each cell height above it is one row further. With
    // cells 40 high, a least offset of -280 and an offset of -170, 110 / 40 = 2.75 rounds to row
    // 3.
    const int row = std::clamp(static_cast<int>(std::lround((offset - least) / m_typeCellSize.height)), 0,
                               std::max(0, m_classCount - 1));
    // Snaps only when strictly between the limits; at or beyond an end the offset is left as it
    // is.
    if (offset > least && offset < table->getMaxContainerOffset().y)
        table->setContentOffsetInDuration({0, getClassOffsetParam(row)}, snapSeconds);
    m_isTypeListScrolling = false;
    const int classIndex = getClassesIndexByIndex(row);
    // Coming to rest on the class already shown must not reload the goods or play the click again.
    if (classIndex == m_classIndex)
        return;
    playClick();
    switchClasses(classIndex, 0);
}

void ShopLayer::scrollViewDidScroll(engine::ScrollView*)
{
    m_isTypeListScrolling = true;
}

void ShopLayer::scrollViewAnimatedScrollEnd(engine::ScrollView*)
{
    m_isTypeListScrolling = false;
}

void ShopLayer::tableViewTouchBegan(const Point&)
{
    // While a purchase is under way the class list is locked from the start of the touch, in line
    // with tableCellTouched, which ignores choices then. The end of the touch unlocks it whether
    // or not the purchase is still going on.
    if (m_isBuyingItem && m_typeView)
        m_typeView->setIsLocked(true);
}

void ShopLayer::tableViewTouchEnd(const Point&)
{
    if (m_typeView)
        m_typeView->setIsLocked(false);
}

/// Each class tells how many of its items the last level has brought, until it is chosen.
void ShopLayer::addUnlockItemsTip()
{
    for (const auto& [row, cell] : m_typeCells)
        if (cell)
            showNewItems(*cell, m_classNames[row]);
}

// Adds the count to the cell if one of the entries in m_newItems belongs to this class. The type
// serves as an index into the table below, so it must lie between 0 and 11, and the order of the
// names must match the type numbers.
void ShopLayer::showNewItems(ShopTypeCell& cell, const std::string& className)
{
    constexpr std::string_view classOfType[] = {"Currency",  "Farm aides",  "Consumables", "Farming",
                                                "Trees",     "Animals",     "Gears",       "Collectable",
                                                "Buildings", "Decorations", "farm_theme",  "Special"};
    for (const auto& [type, count] : m_newItems)
        if (classOfType[type] == className)
            cell.addUnlockItemsTip(count);
}

// Switching

void ShopLayer::refreshView()
{
    // Opens the class and tab of the item in m_showId, or the current ones if no item is asked
    // for. The place is looked up by id, then by searching the shelves, then by the item's type
    // and kind. If none of these yields a tab, m_classIndex and m_tab stay as they were.
    ShopConfigImp* const config = ShopConfigImp::sharedConfigImp();
    StoreData* const item = m_showId > 0 ? GlobalData::instance()->getStoreData(m_showId) : nullptr;
    if (item)
    {
        int classIndex = -1;
        int tab = -1;
        config->getTypeIdxAndKindNum(m_showId, classIndex, tab);
        if (classIndex < 0 && !findShelf(m_showId, classIndex, tab))
        {
            std::string kind = item->getKind();
            if (kind.empty())
                kind = shop()->getKindForID(m_showId);
            if (item->getType() == "decorations" && kind == "loop" && item->getBoolValue("base"))
            {
                // The base of a looped decoration is listed under its own kind. m_showId moves on
                // to the sold record because filterData compares it with the ids of the listed
                // items; an item 123 is looked for as "12300", and the real id must lead back to
                // 123.
                kind = "base";
                // Some are sold as another item, which has two more zeros.
                if (const StoreData* const sold = GlobalData::instance()->getStoreData(std::to_string(m_showId) + "00");
                    sold && sold->getRealId() == m_showId)
                    m_showId = sold->getId();
            }
            config->getTypeIdxAndKindNum(item->getType().c_str(), kind.c_str(), classIndex, tab, getShopType());
        }
        if (tab >= 0)
        {
            m_classIndex = classIndex;
            m_tab = tab;
        }
    }
    switchClassesAndScrollClassList(getRowOfClass(m_classIndex), m_tab);
}

// Searches the classes and tabs in config order and stops at the first kind that holds the item.
// classIndex and tab are written only on success, so the caller's -1 survives a failed search.
bool ShopLayer::findShelf(int itemId, int& classIndex, int& tab)
{
    constexpr int mostTabs = 4;
    ShopConfigImp* const config = ShopConfigImp::sharedConfigImp();
    for (int i = 0; i < config->getCount(getShopType()); ++i)
        for (int j = 0; j < mostTabs; ++j)
        {
            // Starts as null in each round, so a slot for which getKindAtIndex sets nothing is
            // skipped: getShopDataByType answers null for a null kind.
            const char* kind = nullptr;
            config->getKindAtIndex(i, j, kind, getShopType());
            if (!getShopDataByType(kind) || !shop()->getShopDataForType(itemId, kind))
                continue;
            classIndex = i;
            tab = j;
            return true;
        }
    return false;
}

void ShopLayer::switchClassesAndScrollClassList(int row, int tab)
{
    if (m_typeView)
        m_typeView->setContentOffset({0, getClassOffsetParam(row)});
    // Comes after the jump, which may itself report a scroll and set the flag.
    m_isTypeListScrolling = false;
    switchClasses(getClassesIndexByIndex(row), tab);
}

// Shows a class and one of its tabs from scratch. A negative class index becomes 0 and the tab is
// held within the tabs the class has, so a tab remembered from another class can be passed on.
// m_classIndex and m_tabCount must be set before the steps below, since markNews and
// getListViewSize read them.
void ShopLayer::switchClasses(int classIndex, int tab)
{
    const char* keys[3] = {};
    m_tabCount = 0;
    getTabNumAndKeyAtIndex(classIndex, keys[0], keys[1], keys[2], m_tabCount);
    m_classIndex = std::max(0, classIndex);
    m_tab = m_tabCount ? std::clamp(tab, 0, m_tabCount - 1) : 0;
    const std::string name = ShopConfigImp::sharedConfigImp()->getClassName(m_classIndex, getShopType());
    if (name == "store_limit")
        LimitPromotionController::getInstance()->releaseRedPoint();
    // The arrow is a child of a shop cell, so it is taken off before the cells are dropped.
    removeArrow();
    removeItemInfoTip(this);
    m_shopCells->removeAll();
    switchTab(m_classIndex, m_tab);
    switchType(m_classIndex);
    for (const int tag : {int{TagEmptyTip}, 51, 52})
        showPart({tag}, false);

    const bool isLocked = isTypeCellLocked(m_classIndex);
    setNodeVisible(m_itemView, !isLocked);
    // For a locked class the goods are not collected, and m_items keeps what the previous class
    // left in it.
    if (!isLocked)
    {
        retrieveData(m_classIndex, m_tab);
        setItemViewList();
        const bool isEmpty = !m_items->count();
        const bool isDeals = name == "special_deal" && getShopType() == ShopTypeNormal;
        // Special deals in the normal shop have their own empty tips, so the general one stays
        // hidden for them and just one of the two kinds appears.
        showSpecialDealEmptyTips(isEmpty && isDeals);
        showPart({TagEmptyTip}, isEmpty && !isDeals);
        if (isEmpty)
            setEmptyTip(Zentik::localized(name == "Trees" ? "store_tree_background" : "avatar_no_item"));
    }
    // The request is cleared only now because retrieveData and filterData read it. It thus holds
    // for a single switch, and the next one shows the full list again.
    m_showId = 0;
    m_showKind.clear();
    addUnlockItemsTip();
    shop()->getSpecialDealContext()->resetSnapShot();
}

// m_selectedRow is a table index that includes the gap: the first class is row 0 and is marked at
// index 2. Cells not created yet are passed over.
void ShopLayer::switchType(int classIndex)
{
    m_selectedRow = getRowOfClass(classIndex) + gapRows;
    for (const auto& [row, cell] : m_typeCells)
        if (cell)
            cell->setIsSelected(static_cast<int>(row) == m_selectedRow);
}

// Tabs

void ShopLayer::initTabBtnArr()
{
    constexpr int firstTag = 5;
    // Buttons carry consecutive tags from 5, so entry 3 has tag 8. A part that is absent or of
    // another type leaves null, which resetTab and setTabButton skip.
    for (size_t i = 0; i < m_tabButtons.size(); ++i)
        m_tabButtons[i] = dynamic_cast<MenuItemSprite*>(findPart({TagMenu, firstTag + static_cast<int>(i)}));
}

void ShopLayer::initTabLabelArr() {}

void ShopLayer::getTabNumAndKeyAtIndex(int classIndex, const char*& key1, const char*& key2, const char*& key3,
                                       int& count)
{
    ShopConfigImp::sharedConfigImp()->getTabNumAndKeyAtIndex(classIndex, key1, key2, key3, count, getShopType());
}

void ShopLayer::switchTab(int classIndex, int tab)
{
    // Two tabs have buttons of their own, 3 and 4; other counts start from button 0. The second of
    // two tabs is therefore button 3 + 1 = 4.
    constexpr int firstOfTwo = 3;
    const char* keys[3] = {};
    int count = 0;
    getTabNumAndKeyAtIndex(classIndex, keys[0], keys[1], keys[2], count);
    const int first = count == 2 ? firstOfTwo : 0;
    // Hides all the buttons before those of this class are shown, so none is left over from a
    // class with more tabs or another layout. With no tabs, button 0 is marked as selected but
    // stays hidden.
    resetTab(first + tab);
    for (int i = 0; i < count; ++i)
        setTabButton(first + i, keys[i], true);

    const std::string name = ShopConfigImp::sharedConfigImp()->getClassName(classIndex, getShopType());
    const bool isAtHome = !isOnSecondFarm();
    showPart({TagRenewDeals, TagRenewDeals}, isAtHome && name == "special_deal" && tab == 0 &&
                                                 !shop()->getSpecialDealContext()->isDailyRefreshLimitReached());
    showPart({TagRoof, TagCollectableHelp, 1, 41}, isAtHome && name == "Collectable");
    showPart({TagOfferTime}, isAtHome && name == "store_limit");
    const bool hasFilter = name == "Trees" || name == "Collectable";
    showPart({TagFilter}, hasFilter);
    if (hasFilter)
        showFilter(name);
}

void ShopLayer::resetTab(int tab)
{
    for (size_t i = 0; i < m_tabButtons.size(); ++i)
    {
        MenuItemSprite* const button = m_tabButtons[i].get();
        if (!button)
            continue;
        button->setVisible(false);
        if (static_cast<int>(i) == tab)
            button->selected();
        else
            button->unselected();
    }
}

void ShopLayer::setTabButton(int index, const char* key, bool visible)
{
    constexpr int captionTag = 21;
    constexpr int fontSize = 15;
    constexpr float margin = 0.9f;
    MenuItemSprite* const button = m_tabButtons[static_cast<size_t>(index)].get();
    // A tab without a key keeps its button hidden, as resetTab left it.
    if (!button || !key)
        return;
    button->setVisible(visible);
    // Buttons outlive the switch of class, so the old caption has to go or the new one would be
    // drawn over it.
    button->removeChildByTag(captionTag);
    const Size& size = button->getContentSize();
    const CFontManager::fontConfig body = CFontManager::shareFontManager()->getBodyTextFont(false);
    // The caption gets nine tenths of the button in both directions: 90 by 27 on a button of 100
    // by 30.
    Label* const label = makeCaption(Zentik::localized(key),
                                     CFontManager::shareFontManager()->getFont(body.fontFile, fontSize, body.color),
                                     {size.width * margin, size.height * margin});
    label->setPosition(size.width / 2, size.height / 2);
    button->addChild(label, 10, captionTag);
    markNews(button, index);
}

/// A red point where a free base waits.
void ShopLayer::markNews(Node* button, int index)
{
    constexpr int pointTag = 22;
    const char* kind = nullptr;
    ShopConfigImp::sharedConfigImp()->getKindAtIndex(m_classIndex, index == 4 ? 1 : index, kind, getShopType());
    const std::string name = kind ? kind : "";
    // Removed before the test, so that the point disappears once the base is owned and repeated
    // calls do not stack points.
    button->removeChildByTag(pointTag);
    if (!(name == "upgrader_animal" && shop()->isThereNotOwnedAnimalUpgraderBase()) &&
        !(name == "upgrader_machine" && shop()->isThereNotOwnedMachineUpgraderBase()))
        return;
    engine::Sprite* const point = getApp()->getTextureManager()->spriteWithFrameNameSafe("red_small.png");
    point->setPosition(button->getContentSize().width * 0.93f, button->getContentSize().height * 0.8f);
    button->addChild(point, 1, pointTag);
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
    // The holder serves both filtered classes, so the text of the other one is cleared first.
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
    // Only the stored text "true" ticks the filter; any other text counts as off.
    return ServerStoredData::instance()->getStringForKey(filterKey(className).c_str(), "") == std::string("true");
}

void ShopLayer::toggleFilter()
{
    const std::string name = ShopConfigImp::sharedConfigImp()->getClassName(m_classIndex, getShopType());
    // The choice is stored first, because refreshView reads it back both for the tick and for the
    // list it collects again.
    ServerStoredData::instance()->setStringForKey(filterKey(name).c_str(), isFilterOn(name) ? "false" : "true");
    refreshView();
}

// The items

void ShopLayer::retrieveData(int classIndex, int tab)
{
    const std::string name = ShopConfigImp::sharedConfigImp()->getClassName(classIndex, getShopType());
    if (name == "store_limit")
    {
        // m_items gets a new array here instead of the controller's own, since filterData later
        // empties m_items in place. The offers bypass filterData and so keep the order in which
        // the controller gives them.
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

// Looks up the records of a kind and returns null for a null kind. The result is the array held in
// the shop's dictionary, not one made for the caller: avatars already owned are taken out of the
// daily deals for all later readers too.
engine::Array* ShopLayer::getShopDataByType(const char* kind)
{
    auto* const items = kind ? static_cast<engine::Array*>(shop()->getShopDict()->objectForKey(kind)) : nullptr;
    // Runs backwards, so that removing an entry does not shift those still to be visited.
    if (items && std::string_view(kind) == "daily special deals")
        for (int i = items->count() - 1; i >= 0; --i)
            if (CShopController::isForOwnedAvatar(static_cast<ShopData*>(items->objectAtIndex(i))->getId()))
                items->removeAt(i);
    return items;
}

// Collects what the current scene and request allow into m_items. A request for one item drops the
// grouping and the sorting, since at most its own id is let through. Unknown kinds leave the list
// empty because it is cleared first.
void ShopLayer::filterData(const char* kind)
{
    m_items->removeAll();
    engine::Array* const records = getShopDataByType(kind);
    // Must stand before isPlainKind, which would build a string from a null kind.
    if (!records)
        return;
    CSceneManager* const scenes = controllers()->getSceneManager();
    const bool isPlain = isPlainKind(kind);
    // Held by reference while they are regrouped, outside m_items.
    std::vector<Ref<ShopData>> shown;
    std::vector<Ref<ShopData>> owned;
    std::vector<Ref<ShopData>> soldOut;
    for (engine::Object* const object : *records)
    {
        auto* const item = static_cast<ShopData*>(object);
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
    // For daily deals the grouping above is the final order. Elsewhere the sort decides, and being
    // stable it lets the grouping settle only the ties.
    if (m_showId == 0 && !isPlain && std::string_view(kind) != "daily special deals")
        std::ranges::stable_sort(shown, sortShopData);
    for (const Ref<ShopData>& item : shown)
        m_items->addObject(item);
}

bool ShopLayer::canBuyContinue(ShopData* item)
{
    return !offerOf(*item).isSoldOut();
}

// Counts copies on the default scene's map and in the gift box, also when another scene is shown.
// Discount decorations never count as bought, and a null item does.
bool ShopLayer::hasBought(ShopData* item)
{
    if (!item)
        return true;
    const int id = item->getId();
    return !ShopConfigImp::sharedConfigImp()->isDiscountDeco(id) &&
           (GlobalData::instance()->getMapData(SceneTypeDefault)->getAreaDataCountByID(id) > 0 ||
            CGiftService::instance()->getGiftItemCountById(id, false) > 0);
}

bool ShopLayer::isUnlocked(ShopData* item)
{
    // A null item counts as locked; otherwise findLock must name no reason for refusal.
    return item && findLock(*item) == Refusal::None;
}

// Compares field by field, with false before true: unlocked goods first, then those with a limit
// duration of at least 1, then those not bought, then by position and level. An unlocked item at
// position 9 thus precedes a locked one at position 1. Both items must be non-null.
bool ShopLayer::sortShopData(ShopData* item, ShopData* other)
{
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
    // Everything before front is already a match, so each further match is swapped to that place.
    // The matches keep their order, but the others may not: a, b, X becomes X, b, a.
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

// Fits the grid to the space the tabs leave. Without tabs it grows by the height of their bar; for
// special deals at home it shrinks by 0.7 of it, which is 18.9 of 27 before scaling.
Size ShopLayer::getListViewSize()
{
    Size size = getItemListContainer()->getContentSize();
    const float tabs = getApp()->getGraphicsContext()->adjustedScale(tabBarHeight);
    const std::string name = ShopConfigImp::sharedConfigImp()->getClassName(m_classIndex, getShopType());
    constexpr float countdownPart = 0.7f;
    if (m_tabCount <= 0)
        size.height += tabs;
    else if (name == "special_deal" && !isOnSecondFarm())
        size.height -= countdownPart * tabs;
    return size;
}

void ShopLayer::calculateStartPosHeightOfItemView()
{
    // Rounds up to whole rows: 7 items in 3 columns give (7 + 2) / 3 = 3. An empty list gives 0.
    const int rows = (m_items->count() + m_columns - 1) / m_columns;
    m_contentHeight = static_cast<float>(rows) * m_cellSize.height;
    setShopListTouchEnabled(true);
}

void ShopLayer::setItemViewList()
{
    if (!m_itemView)
        return;
    m_dataSource->clear();
    calculateStartPosHeightOfItemView();
    const Size size = getListViewSize();
    // The content is never lower than the view, so the offset below cannot be above 0 and a short
    // list stays at the top.
    m_contentHeight = std::max(m_contentHeight, size.height);
    m_dataSource->setCellSize(m_cellSize);
    m_dataSource->setShopData(m_items);
    m_itemView->setViewSize(size);
    m_itemView->setContentSize({size.width, m_contentHeight});
    m_itemView->reloadData();
    // Shows the first row: a view of 300 over a content of 500 needs -200.
    m_itemView->setContentOffset({0, size.height - m_contentHeight});
    // Comes last because the handle's range and visibility depend on the new view size and content
    // height.
    resetIndicator();
}

void ShopLayer::checkToTurnCell(engine::Touch* touch)
{
    // Only the first cell that is on stage and under the touch turns.
    for (engine::Object* const object : *m_shopCells)
        if (auto* const cell = static_cast<ShopCell*>(object); cell->isRunning() && cell->isTouched(touch))
            return cell->startTurn(touch);
}

void ShopLayer::showArrow(ShopCell* cell)
{
    constexpr float slant = 45;
    if (!m_showsArrow || !cell)
        return;
    // There is one arrow at a time. If an older one was up, this also sets m_desiredId to 0.
    removeArrow();
    engine::Sprite* const arrow = getApp()->getTextureManager()->spriteWithFrameNameSafe("image_arrows.png");
    arrow->setAnchorPoint({0.5f, 0});
    arrow->setRotation(slant);
    arrow->setPosition(m_cellSize.width * 0.8f, m_cellSize.height * -0.25f);
    cell->addChild(arrow, aboveCells, arrowTag);
    arrow->runAction(GameUtil::getArrowAction(0.5f, 0.8f, 0.5f, {-20, -20}));
    m_arrow = arrow;
}

void ShopLayer::removeArrow()
{
    // m_desiredId is cleared only together with an arrow; without one it keeps its value for a
    // cell still to come.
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
    holder->removeAllChildren();
    addCaption(holder, text, CFontManager::shareFontManager()->getBodyTextFont(false));
}

// The handle beside the list

void ShopLayer::addIndicator()
{
    // The sheet has to be loaded before the frame is asked for by name.
    loadTextureSheet("sellSeed.plist");
    m_indicator = getApp()->getTextureManager()->spriteWithFrameNameSafe("planting_button.png");
    m_indicator->setPosition(getItemListContainer()->getContentSize().width, 0);
    getItemListContainer()->addChild(m_indicator, aboveCells);
}

void ShopLayer::resetIndicator()
{
    if (!m_indicator || !m_itemView)
        return;
    // The handle's position runs between half its height from either end: a view of 300 and a
    // handle of 40 give 280 and 20. It is shown only when the content is higher than the view.
    const float half = m_indicator->getContentSize().height / 2;
    m_indicatorTop = m_itemView->getViewSize().height - half;
    m_indicatorBottom = half;
    m_indicator->setPositionY(m_indicatorTop);
    m_indicator->setVisible(m_itemView->getViewSize().height < m_contentHeight);
}

void ShopLayer::onScrollViewDidScroll()
{
    // During a drag the handle leads and the list follows; answering that scroll here would move
    // the handle under the finger.
    if (m_isDragging || !m_indicator || !m_itemView)
        return;
    const float highest = m_itemView->getMaxContainerOffset().y;
    const float range = highest - m_itemView->getMinContainerOffset().y;
    // The least offset is the top of the list and gives 1. With offsets from -200 to 0, an offset
    // of -50 gives 0.25, so a range of 20 to 280 puts the handle at 85. A list that cannot scroll
    // keeps it at the top.
    const float ratio = range > 0 ? std::clamp((highest - m_itemView->getContentOffset().y) / range, 0.f, 1.f) : 1;
    m_indicator->setPositionY(m_indicatorBottom + ratio * (m_indicatorTop - m_indicatorBottom));
}

// The reverse of onScrollViewDidScroll: a handle at 85 between 20 and 280 gives 195 / 260 = 0.75,
// and so the offset -200 + 0.75 * 200 = -50. Needs the handle and the list to exist, and the two
// ends of its range to differ.
void ShopLayer::updateListOffset()
{
    const float lowest = m_itemView->getMinContainerOffset().y;
    const float part = (m_indicatorTop - m_indicator->getPosition().y) / (m_indicatorTop - m_indicatorBottom);
    m_itemView->setContentOffset({0, lowest + part * (m_itemView->getMaxContainerOffset().y - lowest)});
}

bool ShopLayer::ccTouchBegan(engine::Touch* touch, engine::Event*)
{
    if (!m_indicator || !m_indicator->isVisible())
        return false;
    const Size& size = m_indicator->getContentSize();
    // The area that can be gripped is twice as wide as the handle, with half a width added on
    // either side: 40 wide reaches from -20 to 60.
    m_isDragging = engine::Rect(-size.width / 2, 0, size.width * 2, size.height)
                       .contains(m_indicator->convertTouchToNodeSpace(touch));
    return m_isDragging;
}

void ShopLayer::ccTouchMoved(engine::Touch* touch, engine::Event*)
{
    if (!m_isDragging || !m_itemView)
        return;
    // The handle's middle jumps to the finger's height and stops at the ends of its range, which
    // keeps the list within its offsets as well.
    m_indicator->setPositionY(
        std::clamp(getItemListContainer()->convertTouchToNodeSpace(touch).y, m_indicatorBottom, m_indicatorTop));
    updateListOffset();
}

void ShopLayer::ccTouchEnded(engine::Touch* touch, engine::Event* event)
{
    // Stops the list where the handle left it before the drag flag is cleared, so that it does not
    // run on.
    if (m_isDragging && m_itemView)
        m_itemView->stopScrolling();
    ccTouchCancelled(touch, event);
}

void ShopLayer::ccTouchCancelled(engine::Touch*, engine::Event*)
{
    m_isDragging = false;
}
