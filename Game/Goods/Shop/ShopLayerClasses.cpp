/*
 * Shows the shop's classes in a scrolling column, keeps one of them selected and opens its tabs
 * and goods. Two numberings run side by side: the class index that ShopConfigImp uses, and the
 * row, which counts only listed classes; getRowOfClass and getClassesIndexByIndex translate
 * between them. Taps, the end of a scroll and refreshView all lead to switchClasses, which stores
 * m_classIndex, m_tab and m_tabCount before it touches the buttons, the cells and the goods.
 * initClassesNames has to run before initTypeView, because the cells are made from m_classNames.
 */
#include "Game/Goods/Shop/ShopLayer.h"

#include "Engine/Base/Array.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Text/Label.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/StoreData.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Goods/Shop/CShopController.h"
#include "Game/Goods/Shop/ItemInfoTip.h"
#include "Game/Goods/Shop/ShopListLayer.h"
#include "Game/Goods/Shop/ShopTypeCell.h"
#include "Game/Offers/Promotion/LimitPromotionController.h"
#include "Game/UI/Text/Captions.h"
#include "Game/UI/Widget/Pieces.h"

#include <algorithm>
#include <cmath>

using engine::Label;
using engine::MenuItemSprite;
using engine::Node;
using engine::Point;
using engine::Ref;
using engine::Size;

namespace
{
constexpr int gapRows = 2; ///< before the first class and behind the last one
// Equals 2 * gapRows + 1, which puts the selected class in the third row. getClassOffsetParam
// counts on a list of this height, so both constants have to change together.
constexpr int rowsInSight = 5;
constexpr float snapSeconds = 0.05f;

CShopController* shop()
{
    return controllers()->getShopController();
}
}

// The classes

void ShopLayer::initClassesNames()
{
    ShopConfigImp* const config = ShopConfigImp::sharedConfigImp();
    // The gaps let the first and the last class reach the middle of the view: 10 classes make 14
    // entries. A hidden class gets no row, so rows and config indexes drift apart. If index 1 is
    // hidden, index 2 stands in row 1.
    m_classNames.assign(gapRows, "empty");
    for (int i = 0; i < config->getCount(getShopType()); ++i)
    {
        const std::string name = config->getClassName(i, getShopType());
        // "store_limit" is held back only in the normal shop, the other two whatever the shop
        // type.
        const bool isHidden = (name == "store_limit" && !m_hasLimitedOffer && getShopType() == ShopTypeNormal) ||
                              (name == "Special" && !shop()->checkIfSpecialClassShow()) ||
                              (name == "stove_store_recipe" && !shop()->canShowStoveBookTab());
        if (!isHidden)
            m_classNames.push_back(name);
    }
    // Counted before the rear gap is added, so only the front one has to be subtracted.
    m_classCount = static_cast<int>(m_classNames.size()) - gapRows;
    m_classNames.insert(m_classNames.end(), gapRows, "empty");
}

// Goes from row to config index by way of the name. Rows outside the list are clamped, so -2 gives
// the first class. Without any class, row 0 still falls on a rear gap entry and the access stays
// within m_classNames.
int ShopLayer::getClassesIndexByIndex(int row)
{
    const int last = std::max(0, m_classCount - 1);
    return ShopConfigImp::sharedConfigImp()->getIndexOfClassName(
        m_classNames[static_cast<size_t>(std::clamp(row, 0, last) + gapRows)], getShopType());
}

std::string ShopLayer::getShownClass()
{
    return ShopConfigImp::sharedConfigImp()->getClassName(m_classIndex, getShopType());
}

// Rebuilds the class only while it is on show, and keeps its tab. Another class needs nothing
// here, because switchClasses gathers the goods anew when it is chosen.
void ShopLayer::updateClass(const char* name)
{
    if (getShownClass() == name)
        switchClasses(m_classIndex, m_tab);
}

// The way back from getClassesIndexByIndex. A class that initClassesNames left out yields row 0,
// so a request for a hidden class ends at the first listed one.
int ShopLayer::getRowOfClass(int classIndex)
{
    const std::string name = ShopConfigImp::sharedConfigImp()->getClassName(classIndex, getShopType());
    const auto found = std::ranges::find(m_classNames, name);
    return found == m_classNames.end() ? 0 : static_cast<int>(found - m_classNames.begin()) - gapRows;
}

/// The offset that has the row in the middle.
float ShopLayer::getClassOffsetParam(int row)
{
    // Offsets rise from a negative value at the top to 0 at the end. With 10 classes there are 14
    // rows: row 0 gives 0 + 5 - 14 = -9 cell heights, and row 9 gives 0.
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
    // Loading asks this layer for its cells, so the delegate, the direction and the fill order are
    // set first.
    list->reloadData();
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
    return static_cast<unsigned>(m_classNames.size());
}

engine::TableViewCell* ShopLayer::tableCellAtIndex(engine::TableView*, unsigned index)
{
    // One cell is kept for each table index, gaps included, and handed out again on later
    // requests. The lookup itself adds a null entry where there is no cell yet, which is why loops
    // over m_typeCells test the pointer. Name and lock state are read only when the cell is made.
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
    // Cells carry table indexes, so the front gap is taken off. A tap on a gap counts for the
    // nearest class: index 0 becomes -2 and is clamped to 0.
    const int row = std::clamp(type->getIndex() - gapRows, 0, std::max(0, m_classCount - 1));
    m_isTypeListScrolling = true;
    m_typeView->setContentOffset({0, getClassOffsetParam(row)}, true);
    // A tap on the class already on show only centres it and leaves its tab alone. Another class
    // opens at its first tab.
    if (const int classIndex = getClassesIndexByIndex(row); classIndex != m_classIndex)
        switchClasses(classIndex, 0);
}

/// The list comes to rest with a class in its middle, and that one is shown.
void ShopLayer::tableViewDidEndMoving(engine::TableView* table)
{
    const float offset = table->getContentOffset().y;
    const float least = table->getMinContainerOffset().y;
    // Rounds to the nearest row. With 10 classes the least offset is -9 cell heights; at -6.6 the
    // difference is 2.4, so row 2 is taken and the list moves on to 2 + 5 - 14 = -7.
    const int row = std::clamp(static_cast<int>(std::lround((offset - least) / m_typeCellSize.height)), 0,
                               std::max(0, m_classCount - 1));
    // At either end a class already lies in the middle, so only positions in between are
    // corrected.
    if (offset > least && offset < table->getMaxContainerOffset().y)
        table->setContentOffsetInDuration({0, getClassOffsetParam(row)}, snapSeconds);
    m_isTypeListScrolling = false;
    const int classIndex = getClassesIndexByIndex(row);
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
    // The list is held still during a purchase. tableViewTouchEnd releases it whether or not it
    // was locked.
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

void ShopLayer::showNewItems(ShopTypeCell& cell, const std::string& className)
{
    // The position in this array is the type number used in m_newItems, so types must lie between
    // 0 and 11. Type 4, for example, belongs to "Trees".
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
    ShopConfigImp* const config = ShopConfigImp::sharedConfigImp();
    // With no item to look for, the current class and tab are kept and simply built again, as
    // toggleFilter needs.
    StoreData* const item = m_showId > 0 ? GlobalData::instance()->getStoreData(m_showId) : nullptr;
    if (item)
    {
        int classIndex = -1;
        int tab = -1;
        config->getTypeIdxAndKindNum(m_showId, classIndex, tab);
        // The config's lookup by id comes first, then a search through the shelves, and only then
        // the item's type and kind.
        if (classIndex < 0 && !findShelf(m_showId, classIndex, tab))
        {
            std::string kind = item->getKind();
            if (kind.empty())
                kind = shop()->getKindForID(m_showId);
            if (item->getType() == "decorations" && kind == "loop" && item->getBoolValue("base"))
            {
                kind = "base";
                // Some are sold as another item, which has two more zeros.
                if (const StoreData* const sold = GlobalData::instance()->getStoreData(std::to_string(m_showId) + "00");
                    sold && sold->getRealId() == m_showId)
                    m_showId = sold->getId();
            }
            config->getTypeIdxAndKindNum(item->getType().c_str(), kind.c_str(), classIndex, tab, getShopType());
        }
        // A tab still at -1 means that no place was found, and the player stays at the current
        // class and tab.
        if (tab >= 0)
        {
            m_classIndex = classIndex;
            m_tab = tab;
        }
    }
    switchClassesAndScrollClassList(getRowOfClass(m_classIndex), m_tab);
}

// Goes through the classes in config order and their tabs in turn; the first shelf with the item
// wins. The outputs are written only on success, so refreshView can still see that its search
// failed.
bool ShopLayer::findShelf(int itemId, int& classIndex, int& tab)
{
    constexpr int mostTabs = 4;
    ShopConfigImp* const config = ShopConfigImp::sharedConfigImp();
    for (int i = 0; i < config->getCount(getShopType()); ++i)
        for (int j = 0; j < mostTabs; ++j)
        {
            // Null again for each tab. getShopDataByType answers null for it, which ends the test
            // before getShopDataForType is asked.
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
    // Lowered after the jump, so that a scroll reported by the jump does not leave the flag up.
    m_isTypeListScrolling = false;
    switchClasses(getClassesIndexByIndex(row), tab);
}

void ShopLayer::switchClasses(int classIndex, int tab)
{
    const char* keys[3] = {};
    m_tabCount = 0;
    getTabNumAndKeyAtIndex(classIndex, keys[0], keys[1], keys[2], m_tabCount);
    // Stored before anything is drawn: getShownClass, markNews and getListViewSize read these
    // members.
    m_classIndex = std::max(0, classIndex);
    // The tab is fitted to the class: tab 2 in a class with two tabs becomes 1, and a class
    // without tabs gets 0.
    m_tab = m_tabCount ? std::clamp(tab, 0, m_tabCount - 1) : 0;
    const std::string name = getShownClass();
    if (name == "store_limit")
        LimitPromotionController::getInstance()->releaseRedPoint();
    // The arrow is a child of a shop cell, so it goes before the cells are let go.
    removeArrow();
    removeItemInfoTip(this);
    m_shopCells->removeAll();
    switchTab(m_classIndex, m_tab);
    switchType(m_classIndex);
    for (const int tag : {int{TagEmptyTip}, 51, 52})
        showPart({tag}, false);

    const bool isLocked = isTypeCellLocked(m_classIndex);
    setNodeVisible(m_itemView, !isLocked);
    // A locked class loads no goods. Zero taken places leave the empty shelf with nothing but the
    // stall.
    if (isLocked)
        showPlaces(0, getItemListContainer()->getContentSize());
    else
    {
        retrieveData(m_classIndex, m_tab);
        setItemViewList();
        const bool isEmpty = !m_items->count();
        const bool isDeals = name == "special_deal" && getShopType() == ShopTypeNormal;
        showSpecialDealEmptyTips(isEmpty && isDeals);
        showPart({TagEmptyTip}, isEmpty && !isDeals);
        if (isEmpty)
            setEmptyTip(Zentik::localized(name == "Trees" ? "store_tree_background" : "avatar_no_item"));
    }
    // What the player was led to holds for a single switch. Clearing it before retrieveData would
    // show the whole shelf instead of the one item.
    m_showId = 0;
    m_showKind.clear();
    addUnlockItemsTip();
    shop()->getSpecialDealContext()->resetSnapShot();
}

void ShopLayer::switchType(int classIndex)
{
    // m_typeCells is keyed by table index, hence the front gap is added.
    m_selectedRow = getRowOfClass(classIndex) + gapRows;
    for (const auto& [row, cell] : m_typeCells)
        if (cell)
            cell->setIsSelected(static_cast<int>(row) == m_selectedRow);
}

// Tabs

void ShopLayer::initTabBtnArr()
{
    constexpr int firstTag = 5;
    // A button that is not found stays null, and resetTab and setTabButton pass over it.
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
    constexpr int firstOfTwo = 3;
    const char* keys[3] = {};
    int count = 0;
    getTabNumAndKeyAtIndex(classIndex, keys[0], keys[1], keys[2], count);
    // Two tabs have their own pair of buttons from index 3 on; other counts start at 0. Tab 1 of
    // two is therefore button 4, while tab 1 of three is button 1.
    const int first = count == 2 ? firstOfTwo : 0;
    // Hides all the buttons, so it has to come before setTabButton shows those in use.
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
    // Without a key the button stays hidden, as resetTab left it.
    if (!button || !key)
        return;
    button->setVisible(visible);
    // The button outlives the class, so the old caption has to go or the new one would lie over
    // it.
    button->removeChildByTag(captionTag);
    const Size& size = button->getContentSize();
    const CFontManager::fontConfig body = CFontManager::shareFontManager()->getBodyTextFont(false);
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
    // Removed before the test, so a point disappears once its reason is gone and repeated calls do
    // not pile up points.
    button->removeChildByTag(pointTag);
    if (!(name == "upgrader_animal" && shop()->isThereNotOwnedAnimalUpgraderBase()) &&
        !(name == "upgrader_machine" && shop()->isThereNotOwnedMachineUpgraderBase()))
        return;
    engine::Sprite* const point = makeSprite("red_small.png");
    point->setPosition(button->getContentSize().width * 0.93f, button->getContentSize().height * 0.8f);
    button->addChild(point, 1, pointTag);
}
