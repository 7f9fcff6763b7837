/*
 * Shows the goods of one warehouse at a time as a scrolling grid, with top tabs to choose the
 * warehouse and side tabs to narrow the goods. The chosen warehouse and side tab live in the
 * WarehouseController, not in the window, so a change is written there first and then read back to
 * draw the tabs, the capacity and the list. The list itself is a copy, m_entries, which
 * resetTableView rebuilds and the table reads row by row. Loading the layout must come first,
 * since it binds the nodes that the later steps of init use.
 */
#include "Game/Goods/Warehouse/WarehousePanelLayer.h"

#include "Engine/Base/Array.h"
#include "Engine/Menu/MenuItem.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Render/SpriteFrameCache.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/MaskLayer.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/ServerStoredData.h"
#include "Game/Common/StoreData.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Goods/Warehouse/BuildingUI.h"
#include "Game/Goods/Warehouse/WarehouseCell.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Panel/PanelLayout.h"
#include "Game/UI/Panel/SlideWindow.h"
#include "Game/UI/Text/CFontManager.h"
#include "Game/UI/Text/Captions.h"
#include "Game/UI/Widget/EmptyCard.h"
#include "Game/UI/Widget/Pieces.h"

#include <algorithm>
#include <string>
#include <utility>

using engine::Label;
using engine::MenuItem;
using engine::Node;
using engine::Size;
using engine::Sprite;
using Zentik::localized;

namespace
{
// Tags by which menuCallback tells the buttons apart. Two of them open a range: 4 to 7 are the top
// tabs and 11 to 16 the side tabs, so a seventh side tab would still fit below 20.
enum Button
{
    ButtonClose = 1,
    ButtonGuide = 2,
    ButtonUpgrade = 3,
    ButtonFirstWarehouse = 4,
    ButtonFirstTab = 11,
    ButtonAllDecorations = 20,
    ButtonUpgraders = 21
};
constexpr int signTag = 1;

struct TopTab
{
    const char* button;
    const char* caption;
};
// The position in this table is the warehouse type: warehouseChanged compares the index with the
// type, and menuCallback turns a tag into a type by the same order.
constexpr TopTab topTabs[] = {{"warehousetab", "warehouseLabel"},
                              {"decwarehousetab", "decwarehouseLabel"},
                              {"plugInTab", "plugInLabel"},
                              {"buildTab", "buildLabel"}};

struct SideTab
{
    const char* node;
    const char* button;
    const char* chosenSign;
    const char* sign;
    const char* itemType;
    // Bit n stands for warehouse type n. 0b1001 puts a tab in types 0 and 3, while 0b0011 puts it
    // in 0 and 1. No entry sets bit 2, so the plug-in warehouse shows no side tabs.
    unsigned warehouses; ///< a bit for each that has the tab
};
// The order must match the WarehouseTab constants and the length must match m_tabs, because both
// are indexed with the same number.
constexpr SideTab sideTabs[] = {
    {"allNode", "allBtn", nullptr, nullptr, "", 0b1011},
    {"animalsNode", "animalsBtn", "store_Animals.png", "store_Animals0.png", "animals", 0b0011},
    {"gearsNode", "gearsBtn", "store_Gears.png", "store_Gears0.png", "gear", 0b1011},
    {"collectsNode", "collectsBtn", "store_Collectable.png", "store_collect0.png", "collectable", 0b0001},
    {"buildingsNode", "buildingsBtn", "store_Buildings.png", "store_Buildings0.png", "buildings", 0b0001},
    {"decorationsNode", "decorationsBtn", "store_Decorations.png", "store_Decorations0.png", "decorations", 0b1001},
};
/// The decoration warehouse sorts by use.
constexpr SideTab decorationTabs[] = {
    {nullptr, nullptr, nullptr, nullptr, "", 0},
    {nullptr, nullptr, "store_Decorations.png", "store_Decorations0.png", "", 0},
    {nullptr, nullptr, "store_upgrader.png", "store_upgrader0.png", "", 0},
};

WarehouseController* getController()
{
    return controllers()->getWarehouseController();
}

BuildingUI* getBuilding()
{
    return BuildingUI::sharedInstanceVariable(0);
}

bool isUpgrader(const StoreData& item)
{
    const std::string kind = item.getKind();
    return kind == "upgrader_animal" || kind == "upgrader_machine";
}

// Accepts null, so the result of a failed lookup or cast can be passed straight in.
void choose(MenuItem* button, bool isChosen)
{
    if (!button)
        return;
    if (isChosen)
        button->selected();
    else
        button->unselected();
}
}

// A side tab

void WarehousePanelLayer::mainWarehouseTabNode::initTabSign()
{
    // The sign is found by its tag among the children of the tab, so the node has to be set before
    // this is called.
    sign = node ? node->childByTag(signTag) : nullptr;
}

bool WarehousePanelLayer::mainWarehouseTabNode::validCheck() const
{
    // A missing sign is tolerated here. Only the tab for everything needs one, and initCaptions
    // checks that.
    return node && button;
}

void WarehousePanelLayer::mainWarehouseTabNode::setDisplaySign(const std::string& frame)
{
    // The sign is held as a plain node and may not be a sprite. If it isn't, or if the frame is
    // not in the cache, the tab keeps its present picture.
    auto* const picture = dynamic_cast<Sprite*>(sign.get());
    if (engine::SpriteFrame* const shown = picture ? engine::SpriteFrameCache::instance()->frame(frame) : nullptr)
        picture->setDisplayFrame(shown);
}

// The window

WarehousePanelLayer* WarehousePanelLayer::create(int itemId)
{
    WarehousePanelLayer* const window = new WarehousePanelLayer;
    return engine::autoreleased(window, window->init(itemId));
}

WarehousePanelLayer* WarehousePanelLayer::getSavedWarehouseLayer()
{
    return GameScene::sharedInstance()->findPanel<WarehousePanelLayer>("WarehousePanelLayer");
}

bool WarehousePanelLayer::isPuttingThingsToGround()
{
    const GameMap* const map = mapOnScreen();
    // Without a map on screen nothing can be placed, so the answer is false.
    return map && map->isWareHouseItem();
}

void WarehousePanelLayer::setPuttingThingsToGround(bool placing)
{
    // The mode is kept by the map as the source of payment. Passing false puts it back to the
    // purse; without a map the call has no effect.
    if (GameMap* const map = mapOnScreen())
        map->setPaidBy(placing ? PaidBy::Warehouse : PaidBy::Purse);
}

WarehousePanelLayer::WarehousePanelLayer()
    : m_nodes{"warehousetab",    "decwarehousetab",
              "plugInTab",       "buildTab",
              "warehouseLabel",  "decwarehouseLabel",
              "plugInLabel",     "buildLabel",
              "plugInIcon",      "descstorage_main",
              "descstorage_dec", "descstorage_build",
              "capaNode",        "capacitybar",
              "capacityDesc",    "allNode",
              "animalsNode",     "gearsNode",
              "collectsNode",    "buildingsNode",
              "decorationsNode", "allBtn",
              "animalsBtn",      "gearsBtn",
              "collectsBtn",     "buildingsBtn",
              "decorationsBtn",  "machineUpgraderBtns",
              "machineSel",      "upgraderSel",
              "warehouseview",   "tipsbtn",
              "addcapacitybtn",  "closebtn"}
{
    // The sheets are loaded in the constructor, before init builds the layout and asks for sprites
    // by name.
    for (const char* const sheet : {"shopUI.plist", "Kitchen.plist", "warehouse_panel.plist"})
        loadTextureSheet(sheet);
}

bool WarehousePanelLayer::init(int itemId)
{
    getController()->sortStoredBuildData();
    // Must be set before initTab, which uses it to pick the warehouse and the tab.
    m_focusId = itemId;
    if (!CPanel::init())
        return false;
    addMask();
    getMask()->setIsCloseButtonEnabled(false);
    // Loading the layout calls onAssignCCBMemberVariable for its named nodes. Lookups in m_nodes
    // are of use only after this line.
    if (!addPanelLayout(*this, "warehouse_panel.ccbi", m_animations))
        return false;
    for (size_t i = 0; i < m_tabs.size(); ++i)
    {
        m_tabs[i].node = m_nodes.get(sideTabs[i].node);
        m_tabs[i].button = m_nodes.get<MenuItem>(sideTabs[i].button);
        m_tabs[i].initTabSign();
        // A tab without its node or button stops the window from opening, because warehouseChanged
        // uses the nodes without checking them.
        if (!m_tabs[i].validCheck())
            return false;
    }
    if (!initCaptions())
        return false;
    // The tabs are set up before the list, since initList asks the controller for the current tab
    // and warehouse to size its area. The last step, initTab, may switch to the warehouse that
    // holds the requested item, and it fills the list.
    initWarhouseTabs(getController()->getCurrentWarehouseType());
    initList();
    initTab();
    return true;
}

bool WarehousePanelLayer::initCaptions()
{
    // The two arrays run in parallel: the caption at an index is fitted to the parent at the same
    // index. The fitting waits until all four are collected.
    engine::Array* const captions = engine::Array::create();
    engine::Array* const boxes = engine::Array::create();
    for (const TopTab& tab : topTabs)
    {
        auto* const caption = m_nodes.get<Label>(tab.caption);
        if (!caption)
            return false;
        caption->enableShadeColor({255, 91, 34}, {153, 51, 0});
        caption->enableStroke({255, 209, 153}, 1);
        captions->addObject(caption);
        boxes->addObject(caption->getParent());
    }
    GameUtil::batchAdjustLabelToNodeRect(boxes, captions);

    auto* const main = m_nodes.get<Label>("descstorage_main");
    auto* const decorations = m_nodes.get<Label>("descstorage_dec");
    auto* const builds = m_nodes.get<Label>("descstorage_build");
    Node* const capacity = m_nodes.get("capacityDesc");
    Node* const allSign = m_tabs[WarehouseTabAll].sign;
    if (!main || !decorations || !builds || !capacity || !allSign)
        return false;
    GameUtil::adjustLabelToNodeRect(main->getParent(), main, 0);
    for (Label* const line : {decorations, builds})
        GameUtil::adjustLabelToNodeWidth(line->getParent(), line, 0);
    // The second farm has no plug-in warehouse to choose, so its tab, icon and label are hidden
    // together. warehouseChanged refuses that type as well.
    for (const char* const part : {"plugInTab", "plugInIcon", "plugInLabel"})
        if (Node* const node = m_nodes.get(part))
            node->setVisible(!isOnSecondFarm());

    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getTabTitleFont(13);
    addCaption(allSign, localized("warehouse_all_tab"), font);
    m_capacity = Label::create("", font.fontFile, getApp()->getGraphicsContext()->adjustedFontSize(13));
    m_capacity->setPosition(0.5f * capacity->getContentSize().width, 0.4f * capacity->getContentSize().height);
    // Cancels the scale of the parent, so the text is drawn at its own size. With a parent at 0.5
    // the label gets 2, which makes 1 in total.
    m_capacity->setScale(1 / capacity->getScale());
    capacity->addChild(m_capacity);
    return true;
}

void WarehousePanelLayer::initList()
{
    constexpr float spacing = 1.1f;
    Node* const area = m_nodes.get("warehouseview");
    if (!area)
        return;
    Size cell = makeSprite("panel_Whitebackplane7.png")->getContentSize();
    cell.height *= 0.8f;
    const float extra = 0.3f * makeSprite("button_blue3.png")->getContentSize().height;
    // Has to run before the area is measured, because it sets the size of the area according to
    // the current tab.
    updateMachineUpgraderMenus(getController()->getWarehouseTab());
    const Size& room = area->getContentSize();
    // As many whole cells as fit, but at least one and at most what a row cell can hold. A width
    // of 380 with cells of 120 gives 3. The inner max prevents a division by zero.
    m_columnCount = std::clamp(static_cast<int>(room.width) / std::max(1, static_cast<int>(cell.width)), 1,
                               WarehouseCell::columnNum);
    m_rowArea = {0, 0, room.width, cell.height + extra};
    // A row is a tenth taller than the area its cards use, which leaves the gap between rows: 100
    // becomes 110. Both sizes are set before the table is created, since the table asks this
    // window for them.
    m_rowSize = {room.width, m_rowArea.size.height * spacing};
    if (getController()->getIsUseTableView())
    {
        engine::TableView* const table = engine::TableView::create(this, room);
        table->setDirection(engine::ScrollDirection::Vertical);
        table->setFillOrder(engine::FillOrder::TopDown);
        area->addChild(table);
        m_table = table;
    }
}

void WarehousePanelLayer::onEnter()
{
    CPanel::onEnter();
    getController()->setIsWarehouseStateSaved(false);
    getController()->setWarehousePurchasedNum(0);
    getController()->setWarehouseInvitedNum(0);
}

void WarehousePanelLayer::onExit()
{
    // The window is the delegate of the animations, so it withdraws before it leaves the screen.
    if (m_animations)
        m_animations->setDelegate(nullptr);
    CPanel::onExit();
}

bool WarehousePanelLayer::respondToBackBtn()
{
    GameScene::sharedInstance()->closeWarehouseLayer();
    return true;
}

// Which warehouse, which tab

/// Where the item is that the window was opened for.
void WarehousePanelLayer::initTab()
{
    // Zero means that no item was asked for. An unknown id is treated the same way, and the window
    // stays on the current warehouse and tab.
    StoreData* const item = m_focusId != 0 ? GlobalData::instance()->getStoreData(m_focusId) : nullptr;
    if (!item)
        return resetTableView();
    WarehouseController* const controller = getController();
    // The first warehouse that holds the item wins, in the order main, decoration, plug-in. If
    // none of them does, the current one stays.
    if (getBuilding() && getBuilding()->isWareHouseContain(m_focusId))
        initWarhouseTabs(WarehouseTypeMain);
    else if (controller->getStorageNum(item, WarehouseTypeDecoration) > 0)
        initWarhouseTabs(WarehouseTypeDecoration);
    else if (controller->getStorageNum(item, WarehouseTypePlugIn) > 0 && !isOnSecondFarm())
        initWarhouseTabs(WarehouseTypePlugIn);

    const std::string type = item->getType();
    const WarehouseType warehouse = controller->getCurrentWarehouseType();
    int tab = WarehouseTabAll;
    // Only the main warehouse is searched for a tab by type, and only tabs 1 to 4. Decorations,
    // and items in other warehouses, are shown on the tab for everything.
    for (int i = WarehouseTabAnimals; i < WarehouseTabDecorations && warehouse == WarehouseTypeMain; ++i)
        if (type == sideTabs[i].itemType)
            tab = i;
    // Set after the warehouse, because warehouseChanged can reset the tab. The signs were drawn
    // for the earlier tab and so are drawn again.
    controller->setWarehouseTab(tab);
    showTabs();
    resetTableView();
}

// Changes the tabs and the capacity but not the list. A caller that needs the new contents must
// call resetTableView afterwards.
void WarehousePanelLayer::initWarhouseTabs(WarehouseType type)
{
    warehouseChanged(type);
    showTabs();
}

void WarehousePanelLayer::warehouseChanged(WarehouseType type)
{
    // The second farm falls back to the main warehouse, so the type in the controller can differ
    // from the one passed in. Callers read it back.
    if (type == WarehouseTypePlugIn && isOnSecondFarm())
        type = WarehouseTypeMain;
    getController()->setCurrentWarehouseType(type);
    for (int i = 0; i < static_cast<int>(std::size(topTabs)); ++i)
        choose(m_nodes.get<MenuItem>(topTabs[i].button), i == type);

    constexpr float overlap = 5;
    // Stacks the visible tabs without gaps, each 5 over the one above. With a height of 45 the
    // step is 40, so the tabs for types 0, 2 and 5 stand at y, y - 40 and y - 80. The tab for
    // everything keeps its own y, which makes the stacking repeatable.
    float y = m_tabs[WarehouseTabAll].node->getPositionY();
    const float step = m_tabs[WarehouseTabAll].node->getContentSize().height - overlap;
    for (size_t i = 0; i < m_tabs.size(); ++i)
    {
        const bool isShown = hasTab(static_cast<int>(i), type);
        m_tabs[i].node->setVisible(isShown);
        if (!isShown)
            continue;
        m_tabs[i].node->setPositionY(y);
        y -= step;
    }
    // A tab that the new warehouse lacks can't stay chosen, or the list would be filtered by a tab
    // nobody sees.
    if (!hasTab(getController()->getWarehouseTab(), type))
        getController()->setWarehouseTab(WarehouseTabAll);
    updateCapacity();
}

bool WarehousePanelLayer::hasTab(int tab, WarehouseType type)
{
    // The number comes from the controller or a loop and is used as an index, so it is checked
    // first. The shift then brings the bit of the warehouse to the lowest place: 0b1001 >> 3 is 1,
    // so type 3 has the tab.
    if (tab < 0 || tab >= static_cast<int>(std::size(sideTabs)))
        return false;
    return (sideTabs[tab].warehouses >> type & 1U) != 0;
}

void WarehousePanelLayer::showTabs()
{
    const bool isDecoration = getController()->getIsDecorationWarehouse();
    for (size_t i = 0; i < m_tabs.size(); ++i)
    {
        const bool isChosen = static_cast<int>(i) == getController()->getWarehouseTab();
        choose(m_tabs[i].button, isChosen);
        // Past the third tab the decoration warehouse falls back to the common table. Those tabs
        // are hidden there.
        const SideTab& look = isDecoration && i < std::size(decorationTabs) ? decorationTabs[i] : sideTabs[i];
        if (look.sign)
            m_tabs[i].setDisplaySign(isChosen ? look.chosenSign : look.sign);
    }
}

void WarehousePanelLayer::updateCapacity()
{
    const WarehouseType type = getController()->getCurrentWarehouseType();
    BuildingUI* const building = getBuilding();
    DecorationWarehouseContext* const decorations = getController()->getDecorationWarehouseContext();
    const bool isMain = type == WarehouseTypeMain;
    const bool isDecoration = type == WarehouseTypeDecoration;
    // The decoration warehouse has its own count and capacity; the other types read the main
    // building. If there is no building both numbers are 0.
    const int used = isDecoration ? decorations->getCurrentStorageNum() : building ? building->getCurStorageNum() : 0;
    const int places = isDecoration ? decorations->getCurrentCapacity() : building ? building->getMaxStorageNum() : 0;
    const auto show = [this](const char* name, bool shown)
    {
        if (Node* const node = m_nodes.get(name))
            node->setVisible(shown);
    };
    show("capaNode", isMain || isDecoration);
    show("descstorage_main", isMain);
    show("descstorage_dec", isDecoration);
    show("descstorage_build", type == WarehouseTypeConstruction);
    // The button disappears at the highest level. In the plug-in and construction warehouses both
    // conditions fail, so it is hidden there too.
    show("addcapacitybtn", isMain ? building && building->getLevel() < building->getMaxLevel()
                                  : isDecoration && !decorations->isMaxLevel());
    if (m_capacity)
        m_capacity->setString(std::to_string(used) + "/" + std::to_string(std::max(0, places)));
    // The bar is clamped at full: 30 of 40 gives 0.75, and 50 of 40 gives 1. With no places it is
    // drawn full, which also avoids dividing by zero.
    if (Node* const bar = m_nodes.get("capacitybar"))
        bar->setScaleX(places < 1 ? 1 : std::min(1.0f, static_cast<float>(used) / static_cast<float>(places)));
}

// The list

void WarehousePanelLayer::reloadWarehouseData()
{
    resetTableView();
}

void WarehousePanelLayer::resortLayer()
{
    resetTableView();
}

void WarehousePanelLayer::resumeLayer()
{
    // Only the numbers are refreshed. The list keeps its contents and its scroll position.
    updateCapacity();
}

void WarehousePanelLayer::resetTableView()
{
    const int tab = getController()->getWarehouseTab();
    // The order matters: the area is resized first, then the entries are rebuilt, and only then
    // does the table reload, because it asks for the row count and rows at once.
    updateMachineUpgraderMenus(tab);
    resetData(tab, getController()->getCurrentWarehouseType());
    if (m_table)
    {
        m_table->reloadData();
        m_table->stopScrolling();
        // With rows filled from the top, the smallest offset shows the first row. It depends on
        // the content height, so it is set after the reload.
        m_table->setContentOffset(m_table->getMinContainerOffset());
    }
    else
        m_focusId = 0;
    showEmptyState(m_entries.empty());
}

void WarehousePanelLayer::resetData(int tab, WarehouseType type)
{
    std::list<int> source;
    m_entries.clear();
    if (type == WarehouseTypeConstruction)
    {
        // Stored buildings are listed one by one with their object ids, so two of the same kind
        // give two entries. Entries from the other warehouses stand for an item and carry 0.
        for (const int objectId : getController()->getStoredBuilds())
            m_entries.push_back({GlobalData::instance()->getObjectItemIdByOid(objectId), objectId});
    }
    else if (type == WarehouseTypeDecoration)
        getController()->getDecorationWarehouseData(source);
    else if (type == WarehouseTypePlugIn)
        getController()->getAllPlugInList(source);
    else if (getBuilding())
        getBuilding()->getSortedItemsArray(source);
    for (const int itemId : source)
        m_entries.push_back({itemId, 0});

    if (tab != WarehouseTabAll)
        std::erase_if(m_entries, [&](const WarehouseEntry& entry) { return !isOnTab(entry.itemId, tab, type); });
    // The focused item goes to the front so that it is visible without scrolling. This comes after
    // the filter, which could otherwise remove it again.
    if (m_focusId <= 0)
        return;
    const auto focus = std::find_if(m_entries.begin(), m_entries.end(),
                                    [this](const WarehouseEntry& entry) { return entry.itemId == m_focusId; });
    // An item that is not in the list is added all the same, so the list can hold an entry with
    // nothing in stock behind it. If it is there, rotating moves it and keeps the order of the
    // rest: a, b, F, c becomes F, a, b, c.
    if (focus == m_entries.end())
        m_entries.insert(m_entries.begin(), {m_focusId, 0});
    else
        std::rotate(m_entries.begin(), focus, focus + 1);
}

bool WarehousePanelLayer::isOnTab(int itemId, int tab, WarehouseType type) const
{
    const StoreData* const item = GlobalData::instance()->getStoreData(itemId);
    if (!item)
        return false;
    // Here the gears tab stands for upgraders and the animals tab for the remaining decorations.
    // An item is kept when both sides agree, whether both are true or both false.
    if (type == WarehouseTypeDecoration)
        return isUpgrader(*item) == (tab == WarehouseTabGears);
    // The type decides. On the decorations tab the upgrader switch narrows the list further; with
    // the switch off, upgraders remain among the decorations.
    return item->getType() == sideTabs[tab].itemType &&
           (tab != WarehouseTabDecorations || !m_showsUpgraders || isUpgrader(*item));
}

void WarehousePanelLayer::showEmptyState(bool isEmpty)
{
    Node* const area = m_nodes.get("warehouseview");
    if (!area)
        return;
    // The old picture is removed in either case, so repeated calls never stack two of them, and a
    // list that has filled up loses it.
    if (m_emptyState)
        m_emptyState->removeFromParent();
    if (!isEmpty)
        return;
    const Size& size = area->getContentSize();
    Sprite* const picture = makeSprite("image_panel_sheep.png");
    picture->setPosition(size.width / 2, size.height / 2);
    Label* const text =
        makeCaption(localized(getController()->getIsDecorationWarehouse() ? "decoration_tab_empty" : "warehouse_empty"),
                    CFontManager::shareFontManager()->getItemNameFont(18), {0.8f * size.width, 0.2f * size.height});
    text->setPosition(0.5f * size.width, 0.3f * size.height);
    m_emptyState = Node::create();
    m_emptyState->setContentSize(size);
    addEmptyCard(*m_emptyState, {0.12f, 0.16f, 0.76f, 0.56f});
    m_emptyState->addChild(picture);
    m_emptyState->addChild(text);
    area->addChild(m_emptyState);
}

void WarehousePanelLayer::updateMachineUpgraderMenus(int tab)
{
    Node* const area = m_nodes.get("warehouseview");
    Node* const menu = m_nodes.get("machineUpgraderBtns");
    if (!area || !menu)
        return;
    // The two buttons belong to the decorations tab of the main warehouse and are not offered on
    // the second farm.
    const bool isShown = tab == WarehouseTabDecorations && !isOnSecondFarm() &&
                         getController()->getCurrentWarehouseType() == WarehouseTypeMain;
    const Zentik::CGraphicsContext& graphics = *getApp()->getGraphicsContext();
    // The list gives up 36 units of height to the buttons and moves down by 18. For an area
    // anchored at its middle the lower edge stays put: -34 - 105.5 and -52 - 87.5 are both -139.5.
    area->setContentSize({graphics.adjustedScale(380), graphics.adjustedScale(isShown ? 175 : 211)});
    area->setPosition(graphics.adjustedScale(20), graphics.adjustedScale(isShown ? -52 : -34));
    // The table has its own view size and must follow the area. During initList it doesn't exist
    // yet.
    if (m_table)
        m_table->setViewSize(area->getContentSize());
    menu->setVisible(isShown);
    if (!isShown)
        return;
    for (const auto& [name, text, isChosen] :
         {std::tuple("machineSel", "decor_subtab", !m_showsUpgraders),
          std::tuple("upgraderSel", "machine_upgrade_tab_upgrader", m_showsUpgraders)})
    {
        auto* const button = m_nodes.get<MenuItem>(name);
        if (!button)
            continue;
        const Size& size = button->getContentSize();
        // This runs at each reload, so the previous caption is taken off first. Otherwise captions
        // would pile up on the button.
        button->removeChildByTag(signTag, true);
        Label* const caption =
            makeCaption(localized(text), CFontManager::shareFontManager()->getTabTitleFont(13), size);
        caption->setPosition(0.5f * size.width, 0.6f * size.height);
        button->addChild(caption, 1, signTag);
        choose(button, isChosen);
    }
}

Size WarehousePanelLayer::cellSizeForTable(engine::TableView*)
{
    return m_rowSize;
}

unsigned WarehousePanelLayer::numberOfCellsInTableView(engine::TableView*)
{
    const auto columns = static_cast<size_t>(m_columnCount);
    // Rounds up, so a row that is only partly filled counts: 7 entries in 3 columns give (7 + 2) /
    // 3 = 3 rows.
    return static_cast<unsigned>((m_entries.size() + columns - 1) / columns);
}

engine::TableViewCell* WarehousePanelLayer::tableCellAtIndex(engine::TableView* table, unsigned index)
{
    // Row 2 with 3 columns starts at entry 6. Of 7 entries one is left, so the count is min(1, 3)
    // = 1. A row beyond the end gives null.
    const auto first = static_cast<size_t>(index) * static_cast<size_t>(m_columnCount);
    if (first >= m_entries.size())
        return nullptr;
    const auto begin = m_entries.begin() + static_cast<ptrdiff_t>(first);
    const size_t count = std::min(m_entries.size() - first, static_cast<size_t>(m_columnCount));
    // A row that has scrolled out of view is used again when there is one. It still carries its
    // old goods, so initWithData has to run for reused and new rows alike.
    auto* cell = dynamic_cast<WarehouseCell*>(table->dequeueCell());
    if (!cell)
        cell = engine::autoreleased(new WarehouseCell(*this, m_rowArea));
    cell->initWithData({begin, begin + static_cast<ptrdiff_t>(count)});
    // The item is highlighted once. Clearing the focus keeps it from glowing again when its row is
    // reused, and from being moved to the front at the next reload.
    if (m_focusId > 0 && cell->outglowCell(m_focusId, true))
        m_focusId = 0;
    return cell;
}

bool WarehousePanelLayer::isScrollMoved()
{
    return false;
}

void WarehousePanelLayer::scrollViewDidScroll(engine::ScrollView* view)
{
    ScrollViewDelegateEx::scrollViewDidScroll(view);
}

// Sales

void WarehousePanelLayer::sellStorage(StoreData* item, int count, std::vector<int>& objectIds, int coins)
{
    if (!item)
        return;
    // Holds on to the item during the sale, because it is read again after the controller has
    // removed the goods.
    const engine::Ref<StoreData> keep(item);
    WarehouseController* const controller = getController();
    const WarehouseType type = controller->getCurrentWarehouseType();
    GlobalData::instance()->addGold(coins);
    controller->sellStorage(type, item->getRealId(), count, objectIds);
    // Read after the sale. When the last one is gone the item's stored number is cleared as well;
    // either way the list is rebuilt once, and the capacity follows.
    if (controller->getStorageNum(item, type) < 1)
        deleteData(item);
    else
        resetTableView();
    updateCapacity();
}

void WarehousePanelLayer::deleteData(StoreData* item)
{
    if (!item)
        return;
    item->setStorageNum("");
    resetTableView();
}

// Buttons

engine::MenuHandler WarehousePanelLayer::onResolveCCBCCMenuItemSelector(engine::Object*, const char* name)
{
    // Compares the text rather than the pointers. A name that is not known gets an empty handler.
    return std::string_view(name) == "menuCallback" ? engine::MenuHandler(this, &WarehousePanelLayer::menuCallback)
                                                    : engine::MenuHandler();
}

bool WarehousePanelLayer::onAssignCCBMemberVariable(engine::Object*, const char* name, Node* node)
{
    return m_nodes.assign(name, node);
}

void WarehousePanelLayer::menuCallback(engine::Object* sender)
{
    playClick();
    const int tag = static_cast<Node*>(sender)->getTag();
    WarehouseController* const controller = getController();
    if (tag >= ButtonFirstWarehouse && tag < ButtonFirstWarehouse + static_cast<int>(std::size(topTabs)))
    {
        const WarehouseType before = controller->getCurrentWarehouseType();
        initWarhouseTabs(static_cast<WarehouseType>(tag - ButtonFirstWarehouse));
        // The list is rebuilt only if the warehouse really changed, so pressing the current tab
        // keeps the scroll position. The type is read back because the plug-in tab may have led to
        // the main warehouse.
        if (controller->getCurrentWarehouseType() != before)
            resetTableView();
        return;
    }
    if (tag >= ButtonFirstTab && tag < ButtonFirstTab + static_cast<int>(m_tabs.size()))
    {
        const int before = controller->getWarehouseTab();
        // The side tabs start at 11, so tag 13 is tab 2. The new tab is stored before showTabs,
        // which reads it from the controller.
        controller->setWarehouseTab(tag - ButtonFirstTab);
        showTabs();
        if (controller->getWarehouseTab() != before)
            resetTableView();
        return;
    }
    switch (tag)
    {
    case ButtonClose:
        return GameScene::sharedInstance()->closeWarehouseLayer();
    case ButtonGuide:
        return showGuideLayer();
    case ButtonUpgrade:
        return controller->getIsDecorationWarehouse() ? controller->decorationWarehouseLevelUp()
                                                      : controller->mainWarehouseLevelUp(this);
    case ButtonAllDecorations:
    case ButtonUpgraders:
        // Pressing the button that is already chosen only redraws both buttons. Pressing the other
        // one flips the switch and filters the list anew.
        if (m_showsUpgraders == (tag == ButtonUpgraders))
            return updateMachineUpgraderMenus(controller->getWarehouseTab());
        m_showsUpgraders = !m_showsUpgraders;
        resetTableView();
    }
}

void WarehousePanelLayer::showGuideLayer()
{
    const char* const title = localized("warehouse_tutorial");
    switch (getController()->getCurrentWarehouseType())
    {
    case WarehouseTypePlugIn:
        showSlides("Guide_WareHouse02.ccbi", std::vector<const char*>(3, localized("warehouse_plug_title")));
        break;
    case WarehouseTypeConstruction:
        showSlides("Guide_WareHouse03.ccbi", std::vector<const char*>(3, title));
        break;
    default:
        showSlides("Guide_WareHouse.ccbi", std::vector<const char*>(4, title));
    }
    // The exchange returns the old value, so the flag is written at the first showing in this
    // window and not at later ones.
    if (!std::exchange(m_isGuideShown, true))
        ServerStoredData::instance()->setBoolForKey("warehouelayer_guide_has_showed", true);
}
