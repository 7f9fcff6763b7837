/*
 * Lets the player pick friends for gifts, wishes or warehouse invitations by moving them between
 * an unselected and a selected list. init loads the layout and asks for the gift history; when
 * that is told, initFriendsData fills the lists and two tables are made over them. The tables
 * share this object as source and delegate and are told apart by tag. A tap changes the lists
 * first, then reloads the tables, then brings buttons and counts in line.
 */
#include "Game/Players/SendGifts/SelectFriendLayer.h"

#include "Engine/Base/Array.h"
#include "Engine/Files/UserDefaults.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Platform/Clock.h"
#include "Engine/Render/NineSliceSprite.h"
#include "Engine/Scene/Director.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Script/ScriptClass.h"
#include "Engine/Text/Label.h"
#include "Framework/Localization/CLocalizationManager.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/CLayoutManager.h"
#include "Framework/UI/MaskLayer.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/PlayerData.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Goods/Warehouse/WarehousePanelLayer.h"
#include "Game/Players/Neighbours/CNeighborController.h"
#include "Game/Players/Neighbours/CNeighborList.h"
#include "Game/Players/Neighbours/CNeighborListWithSorting.h"
#include "Game/Players/SendGifts/GetHistoryIds.h"
#include "Game/Players/SendGifts/SelectFriendParts.h"
#include "Game/Players/SendGifts/SelectedFriendCell.h"
#include "Game/Players/SendGifts/UnselectedFriendCell.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Game/UI/Animation/QMAnimation.h"
#include "Game/UI/Panel/CLoadingScreen.h"
#include "Game/UI/Text/ButtonCaptions.h"
#include "Game/UI/Text/CFontManager.h"
#include "Game/UI/Tip/TipUiUtils.h"

#include <algorithm>
#include <cstdlib>
#include <utility>

using engine::Node;
using engine::Ref;
using engine::Size;
using engine::TableView;
using Zentik::localized;

namespace
{
// Marks the loading screen, so that onGiftHistoryIdsReceived can find and remove it.
constexpr int loadingTag = 99;

CNeighborList& neighbors()
{
    return *CNeighborList::sharedNeighborList();
}

Node* loadLayout(const char* file, engine::Object* owner)
{
    return getApp()->getLayoutManager()->loadCCBILayout(file, owner, nullptr, true);
}

engine::Label* addCountLabel(Node* holder)
{
    if (!holder)
        return nullptr;
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getTabTitleFont(13);
    engine::Label* const label = engine::Label::create("", font.fontFile, static_cast<float>(font.size));
    label->setColor(font.color);
    // Anchored at the left edge, so a longer number grows to the right.
    label->setAnchorPoint({0, 0.5f});
    label->setPosition(0, 0);
    holder->addChild(label);
    return label;
}
}

void combineArray(engine::Array* target, engine::Array* source, bool reverse)
{
    if (!target || !source)
        return;
    // The count is read once, so the loop ends even if both arrays are the same. In reverse, three
    // entries are added as 2, 1, 0.
    const int count = source->count();
    for (int i = 0; i < count; ++i)
        target->addObject(source->objectAtIndex(reverse ? count - 1 - i : i));
}

// Building

SelectFriendLayer::SelectFriendLayer(fromType from, const char* giftId, int closeFriendLevelRequire, int relationExpAdd,
                                     int closeHandler, PlayerData* player)
    : CBaseLayer("SelectFriendLayer"), m_from(from), m_giftId(giftId ? giftId : ""),
      m_closeFriendLevelRequire(closeFriendLevelRequire), m_relationExpAdd(relationExpAdd),
      m_closeHandler(closeHandler), m_unselectedTemplate(loadLayout("SelectFriendsUnselectedCell.ccbi", this)),
      m_selectedTemplate(loadLayout("SelectFriendsSelectedCell.ccbi", this))
{
    // A player given by the caller starts out chosen; initFriendsData then keeps them out of the
    // other list.
    if (player)
        m_selected.emplace_back(player);
}

SelectFriendLayer* SelectFriendLayer::create(fromType from, const char* giftId, int closeFriendLevelRequire,
                                             int relationExpAdd, int closeHandler, PlayerData* player)
{
    auto* const layer =
        new SelectFriendLayer(from, giftId, closeFriendLevelRequire, relationExpAdd, closeHandler, player);
    // init can fail, for example without a cell template, so callers have to check for null.
    return engine::autoreleased(layer, layer->init());
}

engine::Scene* SelectFriendLayer::scene(fromType from, const char* giftId)
{
    engine::Scene* const scene = engine::Scene::create();
    // No level is required, no handler is called and nobody is chosen beforehand. If the layer
    // can't be made, the scene stays empty.
    if (SelectFriendLayer* const layer = create(from, giftId, 0, 0, 0, nullptr))
        scene->addChild(layer);
    return scene;
}

SelectFriendLayer::~SelectFriendLayer()
{
    // The next success may be told at once.
    TipUiUtils::removeTip(localized("freegift_send_success"));
    // The children go before the sheets whose pictures they may show.
    removeAllChildren();
    unloadTextureSheet("SelectFriendImages");
    unloadTextureSheet("neighbourCommunity");
}

bool SelectFriendLayer::init()
{
    // The constructor can't report that a template failed to load, so it is checked here, before
    // anything is built.
    if (!m_unselectedTemplate || !m_selectedTemplate || !CBaseLayer::init())
        return false;
    addMask();
    getMask()->setIsCloseButtonEnabled(false);
    Node* const root = loadLayout("SelectFriends.ccbi", this);
    // getButton goes through the menu node without a check, so a layout without it is refused
    // here.
    if (!root || !root->childByTag(PickerMenu))
        return false;
    addChild(root);
    setPanel(root);
    // Must be set before labelMenu, since getButton searches in m_content.
    m_content = root;
    labelMenu();

    // Connected before the request is made, so that its answer can't be missed. GetHistoryIds
    // raises the signal after an error as well, and the loading screen goes away then too.
    getApp()->getEventCenter()->sigGiftHistoryIds.connect(this, &SelectFriendLayer::onGiftHistoryIdsReceived);
    addChild(engine::autoreleased(new CLoadingScreen), 1, loadingTag);
    // No panel and no handler: this layer listens to the signal instead.
    QMGameStateController::instance()->syncWebService(new GetHistoryIds("", 0));
    return true;
}

void SelectFriendLayer::labelMenu()
{
    // All four buttons share one handler, which tells them apart by the same tags.
    for (const int tag : {PickerClose, PickerClearSearch, PickerSelectAll, PickerSend})
        if (engine::MenuItemSprite* const button = getButton(tag))
            button->setTarget({this, &SelectFriendLayer::onMenuPressed});
    if (engine::MenuItemSprite* const clear = getButton(PickerClearSearch))
        clear->setVisible(false);
    setButtonText(PickerSelectAll, "select_all_button");
    setButtonText(PickerSend, isSending() ? "freegift_send_button" : "freegift_ask_button");
    // Enabled from the start if the caller passed a player.
    if (engine::MenuItemSprite* const send = getButton(PickerSend))
        send->setEnabled(!m_selected.empty());
}

void SelectFriendLayer::onEnter()
{
    CBaseLayer::onEnter();
    willShow();
    scheduleOnce({this, &SelectFriendLayer::showSearchBar}, 1);
}

void SelectFriendLayer::onExit()
{
    CBaseLayer::onExit();
    // Done after the base class has left the stage. A warehouse panel that was kept under this
    // layer goes on from here.
    if (WarehousePanelLayer* const warehouse = WarehousePanelLayer::getSavedWarehouseLayer())
        warehouse->resumeLayer();
}

void SelectFriendLayer::onGiftHistoryIdsReceived()
{
    // The signal is shared by all history requests; disconnecting at once keeps a later one from
    // building the tables again.
    getApp()->getEventCenter()->sigGiftHistoryIds.disconnect(this);
    removeChildByTag(loadingTag);
    // With nobody to show there are no tables, so m_unselectedTable and m_selectedTable stay null
    // and their users check for that.
    if (initFriendsData() == 0)
        return;
    makeTables();
    scheduleOnce({this, &SelectFriendLayer::hideSearchFrame}, 0.5f);
}

void SelectFriendLayer::makeTables()
{
    m_unselectedTable = makeTable(PickerUnselected);
    m_selectedTable = makeTable(PickerSelected);
}

TableView* SelectFriendLayer::makeTable(int tag)
{
    Node* const holder = m_content->childByTag(tag);
    if (!holder)
        return nullptr;
    TableView* const table = TableView::create(this, holder->getContentSize());
    // Must be set before the reload, because getFriends and cellSizeForTable choose the list and
    // the template by this tag.
    table->setTag(tag);
    table->setDirection(engine::ScrollDirection::Vertical);
    table->setFillOrder(engine::FillOrder::TopDown);
    table->setTableDelegate(this);
    holder->addChild(table, 0, tag);
    table->reloadData();
    return table;
}

bool SelectFriendLayer::respondToBackBtn()
{
    closeLayer();
    return true;
}

void SelectFriendLayer::closeLayer()
{
    // Closing may destroy this layer, so the handler is moved to a local first and called last,
    // without touching a member.
    const engine::ScriptHandler handler = std::move(m_closeHandler);
    GameScene::sharedInstance()->closeSelectFriendLayer();
    handler.call();
}

// Who can be chosen

bool SelectFriendLayer::isSpecial() const
{
    return m_from == kFromTypeWishSpecialGift || m_from == kFromTypeSendSpecialGift;
}

bool SelectFriendLayer::isSending() const
{
    return m_from == kFromTypeSendGift || m_from == kFromTypeSendSpecialGift;
}

bool SelectFriendLayer::hasLevel(const PlayerData& player) const
{
    // The level is worked out from the relation experience; reaching exactly the required level is
    // enough.
    return controllers()->getNeighborController()->getCloseFriendLevel(player.getRelationExp()) >=
           m_closeFriendLevelRequire;
}

void SelectFriendLayer::gatherFriends(engine::Array& friends)
{
    CNeighborList& list = neighbors();
    // Set before the lists are fetched, as it belongs to the shared neighbour list and not to this
    // layer.
    list.setIsShowingMiyou(isSpecial());
    CNeighborListWithSorting* const closeFriends = list.getListWithSorting(true);
    if (isSpecial())
    {
        if (closeFriends)
        {
            // Special gifts go to close friends only. The list is sorted for the required level,
            // because getUnselectedFriendsNum counts on those who reach it standing first.
            closeFriends->resortListInOrder(m_closeFriendLevelRequire);
            combineArray(&friends, closeFriends->getNeighborListSortedByMiYou(), false);
        }
        return;
    }
    // Close friends come before the others, and both lists follow the shared sort direction.
    for (const CNeighborListWithSorting* const each : {closeFriends, list.getListWithSorting(false)})
        if (each)
            combineArray(&friends, each->getNeighborList(), CNeighborList::getIsReverseSort());
}

// Tells whether this player has already had what the layer is about to send or ask for; such
// players aren't listed.
bool SelectFriendLayer::isServed(PlayerData& player)
{
    switch (m_from)
    {
    case kFromTypeSendGift:
        return player.getIsSendGift();
    case kFromTypeWarehouseInvite:
        if (!player.getIsInviteIncompleteWarehouse())
        {
            constexpr int64_t lastingSeconds = 86399;
            const int invited = engine::UserDefaults::instance()->getInt(getInviteTimeKey(player).c_str());
            // An invitation lasts one second less than a day: after 86399 seconds the friend still
            // counts as invited, after 86400 no longer. The result is kept in the player's flag,
            // and a flag already set is taken without looking at the time.
            player.setIsInviteIncompleteWarehouse(engine::Clock::seconds() - invited <= lastingSeconds);
        }
        return player.getIsInviteIncompleteWarehouse();
    // Both share the flag for ordinary wishes, so a wish also rules out the invitation for a
    // level-up, and the other way round.
    case kFromTypeWarehouseLevelUpInvite:
    case kFromTypeWishGift:
        return player.getIsWishGift();
    case kFromTypeWishSpecialGift:
        return player.getIsWishSpecialGift();
    case kFromTypeSendSpecialGift:
        return player.getIsSendSpecialGift();
    }
    return false;
}

// Fills the unselected list anew and returns how many friends both lists hold. Zero tells the
// caller to make no tables.
int SelectFriendLayer::initFriendsData()
{
    m_unselected.clear();
    m_hidden.clear();

    const Ref<engine::Array> friends = engine::Array::create();
    gatherFriends(*friends);
    // Separates having no friends from having only friends who are already served, which need
    // different tips.
    bool hasFriends = !m_selected.empty();
    for (engine::Object* const each : *friends)
    {
        auto* const player = dynamic_cast<PlayerData*>(each);
        // Computer-run neighbours are listed for special gifts only.
        if (!player || (player->getIsNpc() && !isSpecial()))
            continue;
        hasFriends = true;
        // Those already chosen must not show up in both lists.
        if (!isServed(*player) && std::ranges::find(m_selected, player, &Ref<PlayerData>::get) == m_selected.end())
            m_unselected.emplace_back(player);
    }
    const bool isAnyoneLeft = !m_unselected.empty() || !m_selected.empty();
    if (!isAnyoneLeft)
        showNobodyTip(hasFriends);
    if (!hasFriends)
        return 0;

    // Made once and used again if the data is built anew.
    if (!m_availableLabel)
        m_availableLabel = addCountLabel(m_content->childByTag(PickerAvailableCount));
    if (!m_selectedLabel)
        m_selectedLabel = addCountLabel(m_content->childByTag(PickerSelectedCount));
    showCounts();
    return static_cast<int>(m_unselected.size() + m_selected.size());
}

void SelectFriendLayer::showNobodyTip(bool areAllServed)
{
    // For ordinary gifts and wishes the text depends on whether there are friends at all; the
    // special kinds below replace it in either case.
    const char* text = areAllServed ? "wish_gift_no_friend" : "send_gift_wish_invite_more_friends";
    if (m_from == kFromTypeSendGift && areAllServed)
        text = "send_gift_no_friend";
    else if (m_from == kFromTypeWishSpecialGift)
        text = "wish_gift_no_buddy";
    else if (m_from == kFromTypeSendSpecialGift)
        text = "send_gift_no_buddy";
    const char* const button = isSpecial() ? "gift_panel_add_buddy" : "neighbor_add_title";
    if (TipUiUtils* const tip = TipUiUtils::getNPCTip(localized(text), localized(button), true, true))
        addChild(tip, 1);
}

int SelectFriendLayer::getUnselectedFriendsNum()
{
    if (!isSpecial())
        return static_cast<int>(m_unselected.size());
    // Counts up to the first friend below the level, so it is right only while those who can be
    // chosen stand first. With levels 5, 4, 1 and 3 required, the result is 2. returnFriend keeps
    // that order.
    const auto end = std::ranges::find_if(m_unselected, [this](const auto& player) { return !hasLevel(*player); });
    return static_cast<int>(end - m_unselected.begin());
}

// The two lists

SelectFriendLayer::Friends& SelectFriendLayer::getFriends(const TableView* table)
{
    return table->getTag() == PickerSelected ? m_selected : m_unselected;
}

unsigned SelectFriendLayer::numberOfCellsInTableView(TableView* table)
{
    return static_cast<unsigned>(getFriends(table).size());
}

Size SelectFriendLayer::cellSizeForTable(TableView* table)
{
    return (table->getTag() == PickerSelected ? m_selectedTemplate : m_unselectedTemplate)->getContentSize();
}

engine::TableViewCell* SelectFriendLayer::tableCellAtIndex(TableView* table, unsigned index)
{
    const Friends& friends = getFriends(table);
    // A table may still ask for a row that the list no longer has.
    if (index >= friends.size())
        return nullptr;
    PlayerData* const player = friends[index].get();
    // A cell scrolled out of sight is used again with a new player; a new one is made from the
    // template only if none is free.
    auto* cell = dynamic_cast<BaseFriendCell*>(table->dequeueCell());
    if (cell)
        cell->setPlayer(player);
    else if (table->getTag() == PickerSelected)
        cell = SelectedFriendCell::create(player, m_selectedTemplate);
    else
        cell = UnselectedFriendCell::create(player, m_unselectedTemplate);
    // Set for reused cells too, since they may still be gray from their last player. A relation
    // experience of 0 is gray whatever level is required.
    if (auto* const unselected = dynamic_cast<UnselectedFriendCell*>(cell); unselected && isSpecial())
        unselected->setGray(player->getRelationExp() == 0 || !hasLevel(*player));
    return cell;
}

void SelectFriendLayer::updateUnSelectCell()
{
    if (!isSpecial() || !m_unselectedTable)
        return;
    for (unsigned i = 0;; ++i)
    {
        auto* const cell = dynamic_cast<UnselectedFriendCell*>(m_unselectedTable->cellAtIndex(i));
        if (!cell)
            return;
        cell->checkStatusByCloseFriendLevel(m_closeFriendLevelRequire);
    }
}

void SelectFriendLayer::reloadFromTop(TableView* table)
{
    if (!table)
        return;
    table->reloadData();
    // The smallest offset is the one that shows the first row, as the rows run from the top down.
    table->setContentOffset(table->getMinContainerOffset());
}

void SelectFriendLayer::tableCellTouched(TableView* table, engine::TableViewCell* cell)
{
    playClick();
    Friends& from = getFriends(table);
    const size_t index = cell->getIndex();
    if (index >= from.size())
        return;
    const auto* const unselected = dynamic_cast<UnselectedFriendCell*>(cell);
    // A gray friend can't be chosen: a label floats up over the cell and both lists stay as they
    // are.
    if (unselected && unselected->isGray())
    {
        const Size size = cellSizeForTable(table);
        const engine::Point place = unselected->getGround()->convertToWorldSpace({size.width / 2, 0.6f * size.height});
        QMAnimation::showAnimatedLabel(localized("intimacy_not_enough"), place, {255, 255, 255},
                                       GameScene::sharedInstance());
        return;
    }

    // A reference of its own, not one into the list, so the player lives on after the erase.
    const Ref<PlayerData> player = from[index];
    from.erase(from.begin() + static_cast<std::ptrdiff_t>(index));
    // Compares the lists themselves: a player leaving the unselected list was chosen, one leaving
    // the other is given back.
    const bool isChosen = &from == &m_unselected;
    if (isChosen)
        m_selected.push_back(player);
    else
        returnFriend(player);

    // The rows below move up, and those in sight stay where they are.
    const float offset = table->getContentOffset().y + cellSizeForTable(table).height;
    table->reloadData();
    const float top = table->getMinContainerOffset().y;
    // One row less makes the content shorter, so the offset grows by a row: with rows of 50, -120
    // becomes -70. -20 would become 30 and is held at 0. If the rows no longer fill the view, the
    // offset for the top wins.
    table->setContentOffset({0, std::max(top, std::min(offset, 0.f))});
    reloadFromTop(isChosen ? m_selectedTable : m_unselectedTable);
    updateUnSelectCell();
    // A single tap shows the numbers without counting. The sizes noted next are the starting point
    // for a later animation.
    m_countMode = CountsAtOnce;
    noteCounts();
    checkAndSetButtonsStates();
}

/// Close friends stand in the order of their friendship, the closest of those who can be chosen last. Behind them stand
/// those who can't be.
void SelectFriendLayer::returnFriend(const Ref<PlayerData>& player)
{
    // Ordinary friends go to the end. So do close friends below the level, which keeps them behind
    // all who can be chosen.
    if (!isSpecial() || !hasLevel(*player))
        return m_unselected.push_back(player);
    const auto end = m_unselected.begin() + getUnselectedFriendsNum();
    // Goes before the first one with as much experience or more: 40 given back to 10, 30, 50 lands
    // before 50, and 60 lands after it but still before those below the level.
    m_unselected.insert(std::find_if(m_unselected.begin(), end,
                                     [&player](const auto& other)
                                     { return other->getRelationExp() >= player->getRelationExp(); }),
                        player);
}

// Buttons and numbers

engine::MenuItemSprite* SelectFriendLayer::getButton(int tag)
{
    return dynamic_cast<engine::MenuItemSprite*>(m_content->childByTag(PickerMenu)->childByTag(tag));
}

void SelectFriendLayer::setButtonText(int tag, const char* key)
{
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getButtonFont(13);
    if (engine::MenuItemSprite* const button = getButton(tag))
        menuItemAddFontAndSelected(key, font.fontFile, font.size, button, true, true);
}

void SelectFriendLayer::onMenuPressed(engine::Object* sender)
{
    playClick();
    switch (static_cast<Node*>(sender)->getTag())
    {
    case PickerClose:
        return closeLayer();
    case PickerClearSearch:
        return clearSearch();
    case PickerSelectAll:
        // The special kinds have their own way, because not everyone in their list may be chosen.
        return isSpecial() ? selectAllForSpecialGift() : selectAllUnselectedFriends();
    case PickerSend:
        return sendOrAsk();
    default:
        return;
    }
}

// Remembers the sizes as the base for the counting animation, which needs the numbers from before
// a change.
void SelectFriendLayer::noteCounts()
{
    m_lastUnselected = static_cast<int>(m_unselected.size());
    m_lastSelected = static_cast<int>(m_selected.size());
}

void SelectFriendLayer::checkAndSetButtonsStates()
{
    // Friends in m_hidden still count as left, so an empty table alone doesn't turn the button to
    // "select none".
    const bool isNobodyLeft = getUnselectedFriendsNum() == 0 && m_hidden.empty();
    // The caption is set again only when the state flips.
    if (isNobodyLeft != m_isSelectedAll)
    {
        m_isSelectedAll = isNobodyLeft;
        setButtonText(PickerSelectAll, isNobodyLeft ? "select_none_button" : "select_all_button");
        if (!isNobodyLeft && m_countMode != CountsAtOnce)
            m_countMode = CountsAfterSelectNone;
    }
    if (engine::MenuItemSprite* const send = getButton(PickerSend))
        send->setEnabled(!m_selected.empty());

    // An animation still running would go on writing numbers from before this change.
    unschedule({this, &SelectFriendLayer::NumAnimationbyStep});
    const int all = m_lastUnselected + m_lastSelected;
    switch (m_countMode)
    {
    case CountsAtOnce:
        return showCounts();
    case CountsAfterSelectAll:
        // The available number falls from everybody to 0 while the selected one rises.
        return NumAnimationSet(all, 0);
    case CountsAfterSending:
        // Starts at the number of friends who have left the lists: 20 and 10 before, 20 unselected
        // now, gives 10 down to 0.
        return NumAnimationSet(all - static_cast<int>(m_unselected.size()), 0);
    case CountsAfterSelectNone:
        return NumAnimationSet(static_cast<int>(m_selected.size()), all);
    }
}

void SelectFriendLayer::showCounts(int available, int selected)
{
    const Zentik::CLocalizationManager* const texts = getApp()->getLocalizationManager();
    if (m_availableLabel)
        m_availableLabel->setString(texts->getStringWithInt("request_neighbor_available", available));
    if (m_selectedLabel)
        m_selectedLabel->setString(texts->getStringWithInt("request_neighbor_selected", selected));
    // The hint is seen only while nobody is chosen, whatever number the animation shows.
    if (Node* const hint = m_content->childByTag(PickerNobodyChosen))
        hint->setVisible(m_selected.empty());
}

void SelectFriendLayer::showCounts()
{
    showCounts(getUnselectedFriendsNum(), static_cast<int>(m_selected.size()));
}

void SelectFriendLayer::NumAnimationSet(int from, int to)
{
    constexpr int steps = 10;
    m_shownCount = from;
    m_targetCount = to;
    // A difference below ten is taken in one step, since dividing it would give 0 and never
    // arrive. From 0 to 25 the step is 2, so the target is passed at 26 on the 13th call; from 30
    // to 0 it is -3.
    m_countStep = std::abs(to - from) < steps ? to - from : (to - from) / steps;
    schedule({this, &SelectFriendLayer::NumAnimationbyStep});
}

void SelectFriendLayer::NumAnimationbyStep(float)
{
    m_shownCount += m_countStep;
    const bool isRising = m_countStep > 0;
    // Equal start and target give a step of 0, which must end here at once. Passing the target
    // ends it as well, and the last numbers shown are the true ones from the lists.
    if (m_countStep == 0 || (isRising ? m_shownCount >= m_targetCount : m_shownCount <= m_targetCount))
    {
        unschedule({this, &SelectFriendLayer::NumAnimationbyStep});
        return showCounts();
    }
    // Works out the selected number from the available one, so that both move together. After
    // selecting all 32, a shown 29 leaves 3 selected; going back, a rise to 3 leaves 29 of the
    // former 32.
    const int selected = (isRising ? m_lastSelected : static_cast<int>(m_selected.size())) - m_shownCount;
    if (m_countMode == CountsAfterSending)
        showCounts(getUnselectedFriendsNum(), std::abs(selected));
    else
        showCounts(m_shownCount, std::max(0, selected));
}

// Gives scripts the same values that the switch in isServed uses. A new kind has to be added here
// to be known to them.
static const auto binding = engine::ScriptGlobals("Game")
                                .constant("kFromTypeSendGift", kFromTypeSendGift)
                                .constant("kFromTypeWarehouseInvite", kFromTypeWarehouseInvite)
                                .constant("kFromTypeWarehouseLevelUpInvite", kFromTypeWarehouseLevelUpInvite)
                                .constant("kFromTypeWishGift", kFromTypeWishGift)
                                .constant("kFromTypeWishSpecialGift", kFromTypeWishSpecialGift)
                                .constant("kFromTypeSendSpecialGift", kFromTypeSendSpecialGift);
