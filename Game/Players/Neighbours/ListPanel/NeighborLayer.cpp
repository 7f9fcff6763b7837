/*
 * Runs the neighbour panel: it lists neighbours or close friends in a table of several columns,
 * and offers sorting, search, sweeping, removal and a mode for choosing who gets a gift. The
 * shared neighbour list says which of the two lists is showing, and cell size, cell count and
 * captions follow from it, so it must be switched before they are asked for. Entering the stage
 * fills the table from the lists at hand or asks the server, whose answer comes back through
 * fetchedNeighborList. Leaving the stage undoes what entering set up. Closing plays an animation
 * first, and its end removes the layer.
 */
#include "Game/Players/Neighbours/ListPanel/NeighborLayer.h"

#include "Engine/Base/Set.h"
#include "Engine/Base/Values.h"
#include "Engine/Files/UserDefaults.h"
#include "Engine/Input/Touch.h"
#include "Engine/Input/TouchDispatcher.h"
#include "Engine/Input/Touches.h"
#include "Engine/Menu/Menu.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Render/SpriteFrameCache.h"
#include "Engine/Scene/Director.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/FilledText.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/Columns.h"
#include "Framework/UI/MaskLayer.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/ConfigData.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/ServerStoredData.h"
#include "Game/Common/Util/AvatarUtil.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Guides/Pointers/CLightSpotNodeLayer.h"
#include "Game/Guides/ShowMe/CTaskGuideLayer.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/Players/Neighbours/CNeighborController.h"
#include "Game/Players/Neighbours/CNeighborList.h"
#include "Game/Players/Neighbours/CNeighborListWithSorting.h"
#include "Game/Players/Neighbours/Guide/NeighborGuide.h"
#include "Game/Players/Neighbours/ListPanel/CNeighborsTableDataSource.h"
#include "Game/Players/Neighbours/ListPanel/CloseFriendCell.h"
#include "Game/Players/Neighbours/ListPanel/NeighborCellNormal.h"
#include "Game/Players/Neighbours/ListPanel/NeighborLayerParts.h"
#include "Game/Players/Neighbours/NeighborData.h"
#include "Game/Players/SocialNetwork/CSNSManager.h"
#include "Game/Players/Visit/VisitLayer.h"
#include "Game/Session/Application/CAccountManager.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Game/UI/Alert/QMAlertWindow.h"
#include "Game/UI/Panel/CLoadingScreen.h"
#include "Game/UI/Panel/PanelLayout.h"
#include "Game/UI/Text/ButtonCaptions.h"
#include "Game/UI/Text/Captions.h"
#include "Game/UI/Text/CursorTextField.h"
#include "Game/UI/Tip/HudTip.h"
#include "Game/UI/Widget/Pieces.h"
#include "engine-additions/CustomColumnTableView.h"

#include <algorithm>
#include <cmath>
#include <string_view>

using engine::MenuItemSprite;
using engine::Node;
using engine::Point;
using engine::Size;
using namespace NeighborLayerParts;

namespace
{
/// Children of the tab bar.
enum TabPart : int
{
    // These tags belong to the layout and are looked up inside the tab bar, not in the whole
    // content.
    TabMenu = 21,
    TabNeighborsIcon = 23,
    TabCloseFriendsIcon = 25,
    TabLock = 26
};

constexpr int limitLabelTag = 7;
constexpr int redPointTag = 9999;
constexpr int guideSpotTag = 98;
constexpr int removedNeighborAlert = 1024;
constexpr const char* sweepScript = "neighbor_module/controller.lua";
constexpr const char* tabTouchedKey = "buddy_touched";
constexpr const char* firstTimeKey = "first_time_open_neighbour_layer";

CNeighborController* controller()
{
    return controllers()->getNeighborController();
}

CNeighborList& neighbors()
{
    return *CNeighborList::sharedNeighborList();
}

/// Every offset of the list has it.
float leftMargin()
{
    return adjusted(25);
}

// Does nothing when the node isn't a sprite or the frame isn't loaded, so the picture from the
// layout stays.
void showFrame(Node* node, const char* name)
{
    auto* const sprite = dynamic_cast<engine::Sprite*>(node);
    engine::SpriteFrame* const frame = engine::SpriteFrameCache::instance()->frame(name);
    if (sprite && frame)
        sprite->setDisplayFrame(frame);
}

// Changes only the look of the button and accepts null, so callers can pass the result of a lookup
// directly.
void showSelected(MenuItemSprite* item, bool selected)
{
    if (!item)
        return;
    if (selected)
        item->selected();
    else
        item->unselected();
}
}

// Building

NeighborLayer* NeighborLayer::create()
{
    auto* const layer = new NeighborLayer;
    return engine::autoreleased(layer, layer->init());
}

engine::Scene* NeighborLayer::scene()
{
    // The scene comes back empty when the layer can't be built.
    engine::Scene* const scene = engine::Scene::create();
    if (NeighborLayer* const layer = create())
        scene->addChild(layer);
    return scene;
}

NeighborLayer* NeighborLayer::createForSpecialGift(int familiarity, int sendGiftHandler, int closeHandler)
{
    // The mode and the familiarity are set before the layer is initialised, because initTabs reads
    // the mode to choose the list and to disable the tabs. The two handlers are ids of script
    // functions.
    auto* const layer = new NeighborLayer;
    layer->m_isSelectFriendLayer = true;
    layer->m_familiarity = familiarity;
    layer->m_closeHandler.reset(closeHandler);
    layer->m_sendGiftHandler.reset(sendGiftHandler);
    return engine::autoreleased(layer, layer->initForSpecialGift());
}

NeighborLayer::NeighborLayer() : CBaseLayer("NeighborLayer"), m_savedSortingRule(neighbors().getSortingRule())
{
    // The sheets are loaded here so that their frames are there before the init methods build the
    // layout and its sprites.
    for (const char* const sheet : {"neighbour.plist", "soilstatusui.plist", "allpanel.plist", "setting.plist"})
        loadTextureSheet(sheet);
}

NeighborLayer::~NeighborLayer()
{
    // The children go first, so that no sprite of the panel still uses a texture when it is
    // unloaded below.
    removeAllChildren();
    unloadTexture("panel_black3");
    unloadTexture("panel_black2");
    unloadTextureSheet("setting");
    if (m_isSelectFriendLayer)
    {
        unloadTextureSheet("storeUI");
        unloadTextureSheet("shopUI");
    }
    AvatarUtil::clearNeighborAvatarTable();
}

bool NeighborLayer::init()
{
    // The order matters: the layout supplies m_content, the tabs decide which list is showing, and
    // the table takes its cell size from that list. The first step that fails ends the whole
    // creation.
    if (!loadLayout() || !initTabs() || !initTable())
        return false;
    loadSortingRuleDesc();
    return initSortingBtnPanel() && initMainMenu() && initTextField();
}

bool NeighborLayer::initForSpecialGift()
{
    loadTextureSheet("storeUI.plist");
    loadTextureSheet("shopUI.plist");
    // Shares the first three steps with init but builds no sorting panel, main menu or search
    // field. That is why m_searchField is checked for null elsewhere.
    if (!loadLayout() || !initTabs() || !initTable())
        return false;
    hideToolsUnuseful();
    return true;
}

bool NeighborLayer::loadLayout()
{
    if (!CBaseLayer::init())
        return false;
    addMask();
    // The mask offers no close button, which leaves closing to the layer's own button and the back
    // button.
    getMask()->setIsCloseButtonEnabled(false);
    // The layout also brings the animations that onEnter starts and close ends with.
    Node* const root = addPanelLayout(*this, "FriendSort_1.ccbi", m_animations);
    if (!root)
        return false;
    setPanel(root);
    // The content is required, since nearly every lookup starts from it without a check. The
    // search bar is looked up here but its absence doesn't stop the layer.
    m_content = root->childByTag(0);
    m_searchBar = root->childByTag(1);
    if (!m_content)
        return false;
    initSweep();
    return true;
}

MenuItemSprite* NeighborLayer::getMainButton(int tag) const
{
    // Null covers both a menu that is absent and a child that isn't a sprite button.
    const Node* const menu = m_content->childByTag(PartMainMenu);
    return menu ? dynamic_cast<MenuItemSprite*>(menu->childByTag(tag)) : nullptr;
}

MenuItemSprite* NeighborLayer::getTab(int tag) const
{
    const Node* const bar = m_content->childByTag(PartTabBar);
    const Node* const menu = bar ? bar->childByTag(TabMenu) : nullptr;
    return menu ? dynamic_cast<MenuItemSprite*>(menu->childByTag(tag)) : nullptr;
}

bool NeighborLayer::initTabs()
{
    Node* const bar = m_content->childByTag(PartTabBar);
    Node* const lock = bar ? bar->childByTag(TabLock) : nullptr;
    // Checking both tabs here lets the loop below use getTab without testing for null.
    if (!lock || !getTab(ButtonNeighborsTab) || !getTab(ButtonCloseFriendsTab))
        return false;
    // The level that unlocks close friends is enough: with an unlock level of 10, a player of
    // level 9 is locked out and one of level 10 isn't.
    const bool isLocked =
        GlobalData::instance()->getPlayerData()->getLevel() < controller()->getCloseFriendUnlockLevel();
    lock->setVisible(isLocked);
    if (isLocked)
    {
        // A locked player gets the ordinary list even if the layer was opened for a gift. This has
        // to come before the gift mode is tested below, or that test would switch to close friends
        // again.
        m_isSelectFriendLayer = false;
        neighbors().setIsShowingMiyou(false);
    }
    else if (Node* const icon = bar->childByTag(TabCloseFriendsIcon);
             icon && !ServerStoredData::instance()->getBoolForKey(tabTouchedKey, false))
    {
        // Marks the tab until it has been opened once. onChangeMiyouTab stores that it was and
        // takes the point away by its tag.
        engine::Sprite* const point = getApp()->getTextureManager()->spriteWithFrameNameSafe("red_small.png");
        point->setPosition(icon->getContentSize().width, icon->getContentSize().height);
        icon->addChild(point, 0, redPointTag);
    }
    // Gifts go to close friends, so this mode forces their list, and the tabs are disabled below
    // to keep the player in it.
    if (m_isSelectFriendLayer)
        neighbors().setIsShowingMiyou(true);
    for (const int tag : {ButtonNeighborsTab, ButtonCloseFriendsTab})
    {
        getTab(tag)->setEnabled(!m_isSelectFriendLayer);
        getTab(tag)->setTarget({this, &NeighborLayer::onMenuPressed});
    }
    // The list may still be the one of close friends from before, so the tabs are drawn after what
    // it says and not after a fixed start value.
    setNeighborViewTab(neighbors().getIsShowingMiyou());
    return true;
}

Size NeighborLayer::cellSizeForTable() const
{
    // The two kinds of cell have different layouts. The answer depends on the list showing at this
    // moment, so it has to be asked again after each switch.
    return neighbors().getIsShowingMiyou() ? CloseFriendCell::getCellSize() : NeighborCellNormal::getCellSize();
}

bool NeighborLayer::initTable()
{
    AvatarUtil::clearNeighborAvatarTable();
    m_isShowAddNeighborDock = false;
    Node* const area = m_content->childByTag(PartTable);
    if (!area)
        return false;
    // The old table goes before its data source is replaced, because it was created with a pointer
    // to that source.
    if (m_table)
        m_table->removeFromParent();
    m_source = std::make_unique<CNeighborsTableDataSource>();
    m_source->init(cellSizeForTable(), 0, this);
    constexpr float iPadColumn = 170;
    const bool isIPad = getApp()->getGraphicsContext()->getResolutionType() == Zentik::ResolutionTypeiPad;
    const Size size = area->getContentSize();
    // The cast drops the fraction, so a column that fits only in part isn't counted. On an iPad an
    // area 1000 wide gives 1000 / 170 = 5 columns. reloadNeighborList later counts them again from
    // the real cell width.
    const int columns = static_cast<int>(size.width / (isIPad ? iPadColumn : adjusted(85)));
    m_table = CustomColumnTableView::create(m_source.get(), size, columns);
    if (!m_table)
        return false;
    m_table->setDirection(engine::ScrollDirection::Vertical);
    m_table->setPosition(0, 0);
    // Through this delegate the table reports touches and cells that come into view, which the
    // removal mode relies on.
    m_table->setTableDelegate(this);
    m_table->setFillOrder(engine::FillOrder::TopDown);
    m_table->setupIndicators(true, {255, 251, 229, 200});
    area->addChild(m_table);
    return true;
}

bool NeighborLayer::initMainMenu()
{
    auto* const menu = dynamic_cast<engine::Menu*>(m_content->childByTag(PartMainMenu));
    if (!menu)
        return false;
    // All buttons share one handler, and onMenuPressed tells them apart by tag. Children that
    // aren't sprite buttons are left alone.
    for (engine::Object* const child : *menu->getChildren())
        if (auto* const item = dynamic_cast<MenuItemSprite*>(child))
            item->setTarget({this, &NeighborLayer::onMenuPressed});
    // Any single button may be absent from the layout, so each use below copes with null.
    const auto item = [menu](int tag) { return dynamic_cast<MenuItemSprite*>(menu->childByTag(tag)); };
    showSelected(item(ButtonIslandFirst), controller()->getIslandFarmFirst());
    for (const int tag : {ButtonCloseSearch, ButtonRefresh})
        if (item(tag))
            menuItemSelected(item(tag));
    initSweepButtons();
    if (item(ButtonConnect))
        item(ButtonConnect)->setVisible(false);
    constexpr int aboveTable = 3;
    // Lifts the menu over the table.
    menu->setZOrder(aboveTable);
    updateArrowMenu();
    const MenuItemSprite* const guide = item(ButtonGuide);
    // Pressing the guide's button darkens it by tinting its selected picture.
    if (auto* const pressed = guide ? dynamic_cast<engine::Sprite*>(guide->getSelectedImage()) : nullptr)
        pressed->setColor({180, 180, 180});
    return true;
}

// On stage

void NeighborLayer::onEnter()
{
    // Cleared again because m_isClosing blocks every button.
    m_isClosing = false;
    setPreTouchOrder(1);
    CBaseLayer::onEnter();
    startTouches(this, true);

    // While the panel is open, it and not the HUD hears that a farm has come.
    CQMEventCenter* const events = getApp()->getEventCenter();
    events->sigGameStateParseFinished.disconnectAll();
    events->sigGameStateParseFinished.connect(this, &NeighborLayer::gameStateParseFinished);
    events->sigNeighborListFetched.connect(this, &NeighborLayer::fetchedNeighborList);
    events->sigUserAuth.connect(this, &NeighborLayer::onLoginedFacebook);

    // During a visit the list at hand is shown even if it is old. At home an expired one is
    // fetched anew, and the table is filled when the answer arrives.
    const double now = QMGameStateController::getServerTime();
    if (GlobalData::instance()->isNeighbor() || !controller()->isNeighborListCacheExpired(now))
        fillUp();
    else
        refreshNeighborList(now);
    // The layer is the delegate of the field and the animations only while on stage. onExit clears
    // both.
    if (m_searchField)
        m_searchField->setDelegate(this);
    if (m_animations)
    {
        m_animations->setDelegate(this);
        m_animations->runAnimationsForSequenceNamed("open");
    }
    // Brings the buttons in line with the sweeping mode that the controller holds.
    setSweepMode(controller()->getSweepingMode());
}

void NeighborLayer::onExit()
{
    // Cleared first, so that no late call from the animations or the keyboard reaches a layer that
    // is leaving.
    if (m_animations)
        m_animations->setDelegate(nullptr);
    if (m_searchField)
        m_searchField->setDelegate(nullptr);
    stopTouches(this);
    engine::UserDefaults::instance()->flush();
    CQMEventCenter* const events = getApp()->getEventCenter();
    events->sigNeighborListFetched.disconnect(this);
    CBaseLayer::onExit();
    // Clears the signal completely before the HUD connects to it again, the reverse of what
    // onEnter did. Without a farm scene there is no HUD to hand it back to.
    events->sigGameStateParseFinished.disconnectAll();
    if (GameScene::hasInstance())
        if (HUDLayer* const hud = hudOnScreen())
            hud->connectParseGameStateFinishedSignal();
    controller()->clearSweeping();
    // Neighbours chosen but not yet sent to the server are sent now, as before a refresh.
    neighbors().sendTemporaryNeighborAddRequest();
    // The shared list outlives this layer, so the rule kept in m_savedSortingRule, first read in
    // the constructor, is put back into it.
    neighbors().setSortingRule(m_savedSortingRule);
    controller()->setSweepingMode(false);
    CLuaHelper::executeGlobalFunction("family/familyListLayer.lua", "FamilyListLayer_close");
    events->sigUserAuth.disconnect(this);
    controller()->doCloseReturn();
}

void NeighborLayer::completedAnimationSequenceNamed(const char* name)
{
    const std::string_view sequence = name;
    // The end of the opening leads into the idle animation. Sweeping mode is applied a second time
    // here, after the call in onEnter, once the opening sequence has run.
    if (sequence == "open")
    {
        m_animations->runAnimationsForSequenceNamed("idle_1");
        setSweepMode(controller()->getSweepingMode());
    }
    else if (sequence == "close_1")
        removeFromParent(); // scripts show it under names of their own
    else if (sequence == "anim1" && m_searchField)
        m_searchField->openIME();
}

// The list

void NeighborLayer::refreshNeighborList(double serverTime)
{
    // The new list won't know whom the player has chosen to add.
    neighbors().sendTemporaryNeighborAddRequest();
    // The time is noted when asking, not when the answer comes, so the age of the list counts from
    // the request.
    controller()->setNeighborListRefreshTime(serverTime);
    controller()->refreshNeighborData();
    // Stays until fillUp dismisses it.
    CLoadingScreen::showFor(*this);
}

void NeighborLayer::fetchedNeighborList()
{
    // The HUD is on view during a visit, and its close rate may have changed with the new list.
    if (GlobalData::instance()->isNeighbor())
        if (HUDLayer* const hud = hudOnScreen())
            hud->resetCloseRateVisible();
    fillUp();
}

void NeighborLayer::fillUp()
{
    // A search that was open is run again with the same keyword, so that new data doesn't throw
    // the player back to the whole list.
    CLoadingScreen::dismiss();
    if (m_source->getIsSearched())
        doSearchAndLoadResults(controller()->getCurrentKeyword(), true);
    else
        reloadNeighborList(false, false);
}

/// Of the whole list, with the cell that adds neighbours where there is one.
unsigned NeighborLayer::countCells() const
{
    // Sweeping and choosing for a gift show only neighbours. Otherwise one cell is added for
    // inviting: 20 neighbours for the layer make 21 cells, and a list that isn't there still
    // leaves 1.
    const CNeighborListWithSorting* const shown = neighbors().getShowingNeighborList();
    if (controller()->getSweepingMode() || m_isSelectFriendLayer)
        return shown ? shown->getNeighborsCount() : 0;
    return 1 + (shown ? shown->getNeighborsCountForLayer() : 0);
}

void NeighborLayer::reloadNeighborList(bool keepOffset, bool scrollToTop)
{
    if (!m_table)
        return;
    // Reloads the sheet once after a login answer set the flag. The exchange clears it in the same
    // step, so later reloads skip this.
    if (std::exchange(m_reloadsSettingsSheet, false))
        loadTextureSheet("setting.plist");
    // A list that has just come from the server isn't in the order for gifts.
    CNeighborListWithSorting* const closeFriends = neighbors().getListWithSorting(true);
    if (m_isSelectFriendLayer && closeFriends)
        closeFriends->resortListInOrder(m_familiarity);
    // Read before the table is reloaded, since reloading may move it.
    float offset = m_table->getContentOffset().y;
    // While sweeping the whole list is counted, even if a search is still set.
    const bool isSearched = m_source->getIsSearched() && !controller()->getSweepingMode();
    const auto count = static_cast<int>(isSearched ? neighbors().getSearchedNeighborsCount() : countCells());

    const int columns = m_table->getColumns();
    const Size cell = m_source->getCellSize();
    // The old number of cells and columns is needed to see whether the number of rows changes, so
    // both are read before they are replaced.
    const int before = static_cast<int>(m_source->getNumberOfCells());
    // Offsets are negative above the bottom of the list. With 4 columns, going from 9 cells to 8
    // changes (9 - 1) / 4 = 2 into (8 - 1) / 4 = 1. One row is gone, and with cells 100 high an
    // offset of -300 becomes -200, which keeps the same rows in sight.
    if (keepOffset && (count - 1) / columns != (before - 1) / columns)
        offset += cell.height;
    m_source->setNumberOfCells(static_cast<unsigned>(count));
    // A width of zero would make the division for the columns meaningless, so the old number stays
    // then.
    if (cell.width > 0)
        m_table->setColumns(Zentik::countColumns(m_table->getViewSize().width, cell.width));
    reloadTable();

    if (keepOffset)
        m_table->setContentOffset(
            {leftMargin(), std::clamp(offset, std::min(0.0F, m_table->getMinContainerOffset().y), 0.0F)});
    else if (scrollToTop)
        scrollNeighborListToTop(false);
    else
        showCurrentNeighbor();
    updateLimitLabel();
}

void NeighborLayer::reloadTable()
{
    m_table->reloadData();
    // The hint shows only for a search without results, not for an empty list.
    if (Node* const hint = m_content->childByTag(PartNobodyFound))
        hint->setVisible(m_source->getIsSearched() && !m_source->getNumberOfCells());
}

void NeighborLayer::scrollNeighborListToTop(bool animated)
{
    // The lowest offset shows the top, because the content is measured from its bottom edge.
    if (m_table)
        m_table->setContentOffset({leftMargin(), m_table->getMinContainerOffset().y}, animated);
}

int NeighborLayer::getCurrentNeighborCellIdx() const
{
    constexpr int cellOfGuide = 2;
    // The guide points at a fixed cell and goes before the neighbour being visited.
    if (CTaskGuideLayer::isNeighBorCellNeedShowGuide())
        return cellOfGuide;
    if (!GlobalData::instance()->isNeighbor())
        return -1;
    const int index = neighbors().getCurrentNeighborSortedIdx();
    // Cell 0 is the one that adds neighbours, so the fifth neighbour, index 4, is in cell 5. At
    // home, or if the neighbour isn't found, the result is -1.
    return index < 0 ? -1 : index + 1;
}

/// Its row is the last one in sight.
void NeighborLayer::showCurrentNeighbor()
{
    const int index = getCurrentNeighborCellIdx();
    // The neighbour may belong to the other list, where its index says nothing about the cells
    // shown. The list then starts at the top.
    const bool isHere = neighbors().neighbor()->isBuddy() == neighbors().getIsShowingMiyou();
    if (index < 0 || !isHere)
        return scrollNeighborListToTop(false);
    const float content = m_table->getContentSize().height;
    // Whole-number division counts from row 1: with 4 columns, cell 17 is in row 17 / 4 + 1 = 5.
    const float row = static_cast<float>(index / m_table->getColumns() + 1);
    const float lowest = std::min(0.0F, m_table->getViewSize().height - content);
    // With content 1000 high, cells of 100 and no extra offset, row 5 gives 500 - 1000 = -500,
    // which puts its lower edge at the bottom of the view. Row 2 gives -800, and in a view of 300
    // the limit of -700 holds it at the top.
    const float y = m_table->getCellsOffset().y + m_source->getCellSize().height * row - content;
    m_table->setContentOffset({leftMargin(), std::max(y, lowest)});
}

Point NeighborLayer::getAddNeighborCellPos() const
{
    // Returns the zero point when the first cell isn't in the table now or isn't the one that adds
    // neighbours, as in sweeping mode. Callers can't tell this from a real position at the origin.
    const auto* const cell = m_table ? dynamic_cast<NeighborCellBase*>(m_table->cellAtIndex(0)) : nullptr;
    if (!cell || cell->getCellType() != CellTypeAdd)
        return {};
    const Size size = m_source->getCellSize();
    return cell->convertToWorldSpace({size.width / 2, -size.height / 2});
}

void NeighborLayer::updateLimitLabel()
{
    Node* const area = m_content->childByTag(PartLimit);
    if (!area)
        return;
    std::string text;
    // Close friends are counted without NPCs against their own limit. Ordinary neighbours get
    // permanent, temporary and total numbers, for example 12, 3 and 15/100.
    if (neighbors().getIsShowingMiyou())
    {
        const CNeighborListWithSorting* const shown = neighbors().getShowingNeighborList();
        text = Zentik::getFilledText("buddy_title_negihbor_panel",
                                     {std::to_string(shown ? shown->getNeighborsCountWithoutNPC() : 0),
                                      std::to_string(controller()->getCloseFriendLimit())});
    }
    else
    {
        const unsigned all = neighbors().getNeighborsCount();
        const unsigned temporary = neighbors().getTemporaryNeighborNum();
        text = std::string(Zentik::localized("neighbour")) + " " +
               std::to_string(neighbors().getPermanentNeighborsCount()) + "   " +
               Zentik::localized("letter_temporaryNeighbor") + " " + std::to_string(temporary) + "     " +
               std::to_string(all) + "/" +
               std::to_string(GlobalData::instance()->getConfigData()->getMaxNeighborLimit());
    }
    // The label is made anew each time, and the old one is found by its tag. Without this the
    // captions would pile up.
    area->removeChildByTag(limitLabelTag);
    if (engine::Label* const label = addCaption(area, text, CFontManager::shareFontManager()->getBodyTextFont(false)))
        label->setTag(limitLabelTag);
}

// Tabs

void NeighborLayer::setNeighborViewTab(bool closeFriends)
{
    // Changes only the look of the tabs and their icons. Which list is showing is decided by
    // onChangeMiyouTab, or by initTabs at the start.
    showSelected(getTab(ButtonCloseFriendsTab), closeFriends);
    showSelected(getTab(ButtonNeighborsTab), !closeFriends);
    Node* const bar = m_content->childByTag(PartTabBar);
    showFrame(bar->childByTag(TabNeighborsIcon), closeFriends ? "neighbours_linju.png" : "neighbours_npc.png");
    showFrame(bar->childByTag(TabCloseFriendsIcon),
              closeFriends ? "neighbours_qinmidu.png" : "neighbours_qinmidu_0.png");
}

void NeighborLayer::onChangeMiyouTab(bool closeFriends)
{
    const int unlockLevel = controller()->getCloseFriendUnlockLevel();
    // The tab can be pressed while locked. The player then gets a tip with the level needed and
    // the list stays.
    if (closeFriends && GlobalData::instance()->getPlayerData()->getLevel() < unlockLevel)
        return showFarmTip(
            getApp()->getLocalizationManager()->getStringWithInt("unlock_level_close_friend", unlockLevel));
    // The first visit to the tab is stored for good, so the red point doesn't come back when the
    // panel is opened again.
    if (closeFriends && !ServerStoredData::instance()->getBoolForKey(tabTouchedKey, false))
    {
        ServerStoredData::instance()->setBoolForKey(tabTouchedKey, true);
        if (Node* const icon = m_content->childByTag(PartTabBar)->childByTag(TabCloseFriendsIcon))
            icon->removeChildByTag(redPointTag);
    }
    // Comes before the test for an unchanged list, so that pressing the tab already open still
    // leaves it drawn as selected.
    setNeighborViewTab(closeFriends);
    if (neighbors().getIsShowingMiyou() == closeFriends)
        return;
    // The list is switched first, because cellSizeForTable and the label read which one is
    // showing.
    neighbors().switchToMiyou(closeFriends);
    m_source->setCellSize(cellSizeForTable());
    if (m_source->getIsSearched())
    {
        updateLimitLabel();
        // The search path doesn't go through reloadNeighborList, which otherwise sets the columns
        // and the label, so both are done here.
        m_table->setColumns(Zentik::countColumns(m_table->getViewSize().width, m_source->getCellSize().width));
        doSearchAndLoadResults(controller()->getCurrentKeyword(), true);
    }
    else
        reloadNeighborList(false, false);
}

// Buttons

void NeighborLayer::onMenuPressed(engine::Object* sender)
{
    const auto* const item = dynamic_cast<Node*>(sender);
    // Presses during the closing animation are dropped, before any sound is played.
    if (!item || m_isClosing)
        return;
    playClick();
    switch (item->getTag())
    {
    case ButtonClose:
        return onMenuItemClose(sender);
    case ButtonGuide:
        // While sweeping the same button explains sweeping. Otherwise it opens the guide, after
        // which the light spot that points to it is no longer needed.
        if (controller()->getSweepingMode())
            return showSweepTips();
        showNeighborGuideLayer(0);
        if (isFirstTimeOpenTheLayer())
            ServerStoredData::instance()->setBoolForKey(firstTimeKey, false);
        return;
    case ButtonIslandFirst:
        // The controller holds the setting, and the button is redrawn from it after the change.
        controller()->setIslandFarmFirst(!controller()->getIslandFarmFirst());
        showSelected(dynamic_cast<MenuItemSprite*>(sender), controller()->getIslandFarmFirst());
        return showGuideTips();
    case ButtonRefresh:
        return refreshByHand();
    case ButtonSearch:
    case ButtonCloseSearch:
        return toggleSearchBar();
    case ButtonSearchHistory:
        return onMenuItemTrianggle();
    case ButtonClearSearch:
        return clearSearch();
    case ButtonSweepMode:
        return toggleSweepMode();
    case ButtonCleanOrder:
        CLuaHelper::executeGlobalFunction(sweepScript, "Neighbor_showCleanOrder");
        return;
    case ButtonSweep:
        // Each list has its own script function for sweeping.
        CLuaHelper::executeGlobalFunction(sweepScript, neighbors().getIsShowingMiyou() ? "Neighbor_startCleanMiyou"
                                                                                       : "Neighbor_startClean");
        return;
    case ButtonChooseForMe:
        return chooseForSweeping();
    case ButtonNeighborsTab:
    case ButtonCloseFriendsTab:
        // What was chosen for sweeping belongs to the list being left, so it is cleared before the
        // tab changes. The mode itself is kept and applied again to the new list.
        controller()->clearSweeping();
        refreshSweep(controller()->getSweepingMode());
        onChangeMiyouTab(item->getTag() == ButtonCloseFriendsTab);
        return setSweepMode(controller()->getSweepingMode());
    default:
        return;
    }
}

void NeighborLayer::refreshByHand()
{
    const double now = QMGameStateController::getServerTime();
    const int coolDown = GlobalData::instance()->getConfigData()->getNeighborListManuallyCoolDown();
    // With the last refresh at 1000 and a cool-down of 60, a press at 1045 leaves 15 and is
    // refused. At 1060 the remainder is 0 and still refused, and at 1061 it goes through. The tip
    // drops fractions of a second.
    const double remaining = m_lastManualRefresh + coolDown - now;
    if (remaining >= 0)
        return showFarmTip(getApp()->getLocalizationManager()->getStringWithInt("tips_refresh_not_cool_down_neighbor",
                                                                                static_cast<int>(remaining)));
    // Set only when the refresh goes ahead, so presses that were refused don't make the wait
    // longer.
    m_lastManualRefresh = now;
    refreshNeighborList(now);
}

bool NeighborLayer::isFirstTimeOpenTheLayer()
{
    // A player without a stored value counts as new, so the default is true.
    return ServerStoredData::instance()->getBoolForKey(firstTimeKey, true);
}

void NeighborLayer::showGuideTips()
{
    Node* const guide = m_content->childByTag(PartMainMenu)->childByTag(ButtonGuide);
    if (!isFirstTimeOpenTheLayer() || !guide)
        return;
    // The spot is found later by its tag, and ccTouchBegan treats touches differently while it is
    // there.
    if (CLightSpotNodeLayer* const spot = CLightSpotNodeLayer::create(guide, true, false))
        addChild(spot, 0, guideSpotTag);
    // Stored right away, so the spot is shown once even if the player never opens the guide.
    ServerStoredData::instance()->setBoolForKey(firstTimeKey, false);
}

// Removing neighbours after a long press

void NeighborLayer::tableViewTouchBegan(const Point&)
{
    constexpr float longPress = 1;
    m_isTouchEnded = false;
    // Drops the timer of an earlier touch, so that two quick taps can't add up to a long press.
    unschedule({this, &NeighborLayer::checkLongPress});
    scheduleOnce({this, &NeighborLayer::checkLongPress}, longPress);
}

void NeighborLayer::tableViewTouchEnd(const Point&)
{
    // The timer keeps running, and checkLongPress looks at this flag when it fires.
    m_isTouchEnded = true;
}

void NeighborLayer::checkLongPress(float)
{
    // The table tells only of fingers that lift, not of those that the phone takes away.
    if (m_table->isScrollYMoved() || controller()->getSweepingMode() || m_isTouchEnded || !m_table->isTouched())
        return;
    // The mode is remembered as well as shown, because the table holds only some of the cells.
    // Those that come into view later get their button from tableCellShown.
    m_isRemoveMode = true;
    for (NeighborCellBase* const cell : getCells())
        cell->setRemoveButtonVisible(true);
}

std::vector<NeighborCellBase*> NeighborLayer::getCells() const
{
    std::vector<NeighborCellBase*> cells;
    // Covers only the cells that are in the table's container now, not every neighbour in the
    // list.
    for (engine::Object* const child : *m_table->getContainer()->getChildren())
        if (auto* const cell = dynamic_cast<NeighborCellBase*>(child))
            cells.push_back(cell);
    return cells;
}

void NeighborLayer::tableCellShown(engine::TableViewCell* shown)
{
    if (auto* const cell = m_isRemoveMode ? dynamic_cast<NeighborCellBase*>(shown) : nullptr)
        cell->setRemoveButtonVisible(true);
}

bool NeighborLayer::ccTouchBegan(engine::Touch* touch, engine::Event* event)
{
    // An open search takes no touch here.
    if (m_isSearchOpen)
        return false;
    // The list is asked before a panel that lies on it.
    for (engine::Object* const child : *getChildren())
        if (dynamic_cast<CBaseLayer*>(child))
            return false;
    if (m_isSelectFriendLayer)
    {
        Node* const gift = getGiftPanel();
        // The bounding box is in the coordinates of the panel's parent, so the touch is converted
        // to those. Only a touch on the visible panel is claimed, and ccTouchEnded then calls the
        // script.
        return gift && gift->isVisible() && gift->getParent() &&
               gift->getBoundingBox().contains(gift->getParent()->convertToNodeSpace(touch->getLocation()));
    }
    const Node* const area = m_table ? m_table->getParent() : nullptr;
    const Size size = area ? area->getContentSize() : Size();
    // A touch outside the table ends the removal mode. Reloading without a change of offset takes
    // the buttons away while the player stays where they were in the list.
    if (m_isRemoveMode && area &&
        !engine::Rect(0, 0, size.width, size.height).contains(area->convertToNodeSpace(touch->getLocation())))
    {
        m_isRemoveMode = false;
        reloadNeighborList(true, false);
    }
    const bool isTaken = touchSorting(touch->getLocation());
    // The spot on the guide's button goes with this touch, and takes it from all others itself.
    if (m_isSortingFolded || childByTag(guideSpotTag))
        return isTaken;
    // The neighbours behind the unfolded rules would be pressed, too.
    engine::Set* const touches = engine::Set::create();
    touches->add(touch);
    engine::Director::instance()->getTouchDispatcher()->touchesCancelled(touches, event, this);
    return true;
}

void NeighborLayer::ccTouchMoved(engine::Touch* touch, engine::Event*)
{
    // A finger that slides off a sorting button gives it back its normal look.
    if (m_touchedNode && !isTouchInNode(m_touchedNode.get(), touch->getLocation()))
        restoreTouchedSortingBtn();
}

void NeighborLayer::ccTouchEnded(engine::Touch*, engine::Event*)
{
    if (m_isSelectFriendLayer)
        m_giftClickHandler.call();
    else
        releaseSorting();
}

void NeighborLayer::ccTouchCancelled(engine::Touch*, engine::Event*)
{
    cancelSelectSortingBtn();
}

// Closing

void NeighborLayer::onMenuItemClose(engine::Object*)
{
    if (m_isClosing)
        return;
    // The farm being visited belongs to a neighbour who has been removed. The player is told
    // first, and the answer to the alert leads on through leaveRemovedNeighbor.
    if (m_removedVisitingNeighbor)
    {
        QMAlertWindow::Show(removedNeighborAlert, Zentik::localized("neighbor_delete_visiting_neighbor"), this, "OK");
        return;
    }
    // The script called below may remove the layer, and this reference keeps it alive until the
    // method is done.
    const engine::Ref<NeighborLayer> self(this);
    // Set before the script runs, so that a close request from inside it returns at once.
    m_isClosing = true;
    GlobalData::instance()->bIsStopVisitNeighbour = true;
    m_closeHandler.call();
    if (isOnStage()) // else the script has closed it
        close();
}

void NeighborLayer::close()
{
    m_isClosing = true;
    // Without animations there would be no end of a sequence to wait for, so the layer goes
    // immediately. Otherwise completedAnimationSequenceNamed removes it after "close_1".
    if (!m_animations)
        return removeFromParent();
    m_animations->runAnimationsForSequenceNamed("close_1");
    if (getMask())
        getMask()->willClose();
}

bool NeighborLayer::respondToBackBtn()
{
    // The first press folds the sorting rules and the next one closes the panel. Both count as
    // handled.
    if (!m_isSortingFolded)
    {
        onButtonTriangleClicked();
        return true;
    }
    onMenuItemClose(nullptr);
    return true;
}

void NeighborLayer::clickedButtonAtIndex(int, QMAlertWindow* window)
{
    // The tag singles out the alert about the removed neighbour, so other alerts that report here
    // change nothing.
    if (window && window->getTag() == removedNeighborAlert)
        leaveRemovedNeighbor();
}

/// Goes on to the next neighbour, or home.
void NeighborLayer::leaveRemovedNeighbor()
{
    // Cleared first, or onMenuItemClose would show the same alert again instead of closing.
    m_removedVisitingNeighbor = false;
    onMenuItemClose(nullptr);
    HUDLayer* const hud = hudOnScreen();
    // Going home is the fallback for when there is no next neighbour to visit.
    if (!controller()->visitNextNeighbor() && hud)
        hud->backHomeFromNeighborOrFishing();
}

// A visit begins here

void NeighborLayer::showLoadingAnimation()
{
    MaskLayer* const mask = MaskLayer::node();
    // The player can't dismiss the mask while the visit is loading.
    mask->setIsCloseButtonEnabled(false);
    addChild(mask, 0, 1);
    if (VisitLayer* const bee = VisitLayer::create())
        addChild(bee);
}

void NeighborLayer::removeMaskLayer()
{
    constexpr int maskTag = 99;
    removeChildByTag(maskTag);
}

void NeighborLayer::gameStateParseFinished()
{
    // Removing the layer may drop its last reference, so this one lasts to the end of the method.
    const engine::Ref<NeighborLayer> self(this);
    // Goes without the closing animation, since the new farm is already there.
    removeFromParent();
    controller()->setClickingVistNextNeighbor(false);
}

void NeighborLayer::updateFacebookConnect()
{
    if (Node* const connect = m_content->childByTag(PartMainMenu)->childByTag(ButtonConnect))
        connect->setVisible(false);
    // Gives the table the full area and puts it back in the corner, where initTable placed it.
    m_table->setViewSize(m_table->getParent()->getContentSize());
    m_table->setPosition(0, 0);
}

void NeighborLayer::onLoginedFacebook(bool success)
{
    // Only noted here. The next reloadNeighborList loads the sheet again, whether or not the login
    // succeeded.
    m_reloadsSettingsSheet = true;
    updateFacebookConnect();
    if (!success)
        return;
    // A successful login loads the farm of that account, so the panel closes. After a failed one
    // it stays open.
    controllers()->getAccountManager()->loadFarm(snsPlatformNames[CSNSManager::CURRENT_SNS_PLATFORM]);
    onMenuItemClose(nullptr);
}

// Choosing a close friend for a gift

void NeighborLayer::hideToolsUnuseful()
{
    // These are tags of parts directly in the content, and those a layout doesn't have are
    // skipped.
    for (const int tag : {12, 13, 14, 11, 42, 43, 41})
        if (Node* const part = m_content->childByTag(tag))
            part->setVisible(false);
    Node* const menu = m_content->childByTag(PartMainMenu);
    if (!menu)
        return;
    for (engine::Object* const child : *menu->getChildren())
        if (auto* const item = dynamic_cast<MenuItemSprite*>(child))
        {
            // Only the close button stays. It gets its target here because initMainMenu, which
            // connects the buttons otherwise, isn't run in this mode.
            const bool closes = item->getTag() == ButtonClose;
            item->setVisible(closes);
            item->setEnabled(closes);
            if (closes)
                item->setTarget({this, &NeighborLayer::onMenuItemClose});
        }
}

Node* NeighborLayer::getGiftPanel() const
{
    // The gift panel sits in the layout under the tag of the sorting rule, so both uses share one
    // place. The result is null if the layout has none.
    return m_content->childByTag(PartSortingRule);
}

void NeighborLayer::registerGiftClickCmd(int handler)
{
    // The handler is called from ccTouchEnded after a touch that began on the gift panel.
    m_giftClickHandler.reset(handler);
}

void NeighborLayer::registerScrpitHandlerForSendGift(int handler)
{
    // Takes the place of the handler given to createForSpecialGift.
    m_sendGiftHandler.reset(handler);
}

bool NeighborLayer::excuteScriptHandler(const char* uid)
{
    // Ids of zero or less mean that no script is registered, and false tells the caller so.
    if (m_sendGiftHandler.getId() <= 0)
        return false;
    // A null uid reaches the script as an empty string.
    m_sendGiftHandler.call({engine::String::create(uid ? uid : "")});
    return true;
}
