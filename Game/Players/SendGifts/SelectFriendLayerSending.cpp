/*
 * Runs the search box, the select-all button and the final sending of the friend picker. Friends
 * pass between three lists: a search shifts them between m_unselected and m_hidden, choosing all
 * moves them into m_selected, and sending marks each chosen friend, starts one request for them
 * together and empties m_selected. Choosing all and sending follow the same order: noteCounts()
 * before a list changes, then the tables are reloaded, m_countMode is set and
 * checkAndSetButtonsStates() comes last.
 */
#include "Engine/Base/Array.h"
#include "Engine/Base/Values.h"
#include "Engine/Files/UserDefaults.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Platform/Clock.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/StoreData.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Goods/GiftBox/CGiftService.h"
#include "Game/Players/Neighbours/CNeighborController.h"
#include "Game/Players/Neighbours/CNeighborList.h"
#include "Game/Players/SendGifts/CGiftHistory.h"
#include "Game/Players/SendGifts/GiftData.h"
#include "Game/Players/SendGifts/InviteFriendToFinishWarehouse.h"
#include "Game/Players/SendGifts/SelectFriendLayer.h"
#include "Game/Players/SendGifts/SelectFriendParts.h"
#include "Game/Players/SendGifts/SendAllGift.h"
#include "Game/Players/SendGifts/SendAllWishes.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Game/UI/Text/CFontManager.h"
#include "Game/UI/Tip/TipUiUtils.h"
#include "Game/UI/Widget/Pieces.h"
#include "Library/Debugging/CCrashHandler.h"
#include "Library/Debugging/LogTypes.h"
#include "Library/Util/NearestInt.h"

#include <algorithm>
#include <cstdlib>
#include <functional>
#include <iterator>

using engine::Node;
using engine::Ref;
using Zentik::localized;

// The uid makes the key differ per friend: uid 42 gives "Warehouse_Last_Invite_Time_42". Changing
// the prefix would lose the times already kept on devices.
std::string getInviteTimeKey(const PlayerData& player)
{
    return "Warehouse_Last_Invite_Time_" + player.getUid();
}

// Searching

void SelectFriendLayer::showSearchBar(float)
{
    Node* const holder = m_content->childByTag(PickerSearch);
    // The box copies its size and place from the frame. If either part is missing, no box is made
    // and m_searchBox stays null, so other methods test it before use.
    const Node* const frame = m_content->childByTag(PickerSearchFrame);
    if (!holder || !frame)
        return;
    holder->setContentSize(frame->getContentSize());
    holder->setPosition(frame->getPosition());

    constexpr int longestName = 60;
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getUserNameFont();
    const engine::Size& size = holder->getContentSize();
    auto* const box = engine::EditBox::create(size, makeNineSlice("blank.png"));
    box->setFont(font.fontFile);
    box->setFontSize(static_cast<float>(font.size));
    box->setFontColor(font.color);
    box->setPlaceHolderFont(font.fontFile);
    box->setPlaceHolderFontSize(static_cast<float>(font.size));
    box->setSingleLine(true);
    box->setMaxLength(longestName);
    box->setReturnKey(engine::ReturnKey::Done);
    box->setPlaceHolder(localized("select_searchbox_content"));
    box->setPosition(size.width / 2, size.height / 2);
    box->setDelegate(this);
    holder->addChild(box);
    m_searchBox = box;
}

/// From now on the edit box stands in its place.
void SelectFriendLayer::hideSearchFrame(float)
{
    // The frame is made almost transparent instead of invisible, because an invisible node would
    // take its children along, and the search hint is one of them.
    if (auto* const frame = dynamic_cast<engine::ColorNode*>(m_content->childByTag(PickerSearchFrame)))
        frame->setOpacity(1);
}

// The hint and the clear button exclude each other: one shows while the other is hidden.
void SelectFriendLayer::showSearchHint(bool visible)
{
    if (engine::MenuItemSprite* const clear = getButton(PickerClearSearch))
        clear->setVisible(!visible);
    const Node* const frame = m_content->childByTag(PickerSearchFrame);
    if (auto* const hint = frame ? dynamic_cast<Node*>(frame->getChildren()->first()) : nullptr)
        hint->setVisible(visible);
}

void SelectFriendLayer::editBoxEditingDidBegin(engine::EditBox* box)
{
    // The hint goes as soon as editing starts, before a letter is typed; editBoxEditingDidEnd()
    // brings it back if the box is left empty.
    showSearchHint(false);
    const Zentik::CGraphicsContext& screen = *getApp()->getGraphicsContext();
    if (!screen.isIphoneX())
        return;
    // The mirror is made at the first editing on such a screen and then reused. On other screens
    // it stays null, hence the tests in the methods below.
    if (!m_searchMirror)
    {
        const Node* const holder = m_content->childByTag(PickerSearch);
        const CFontManager::fontConfig font = CFontManager::shareFontManager()->getUserNameFont();
        engine::Label* const mirror = engine::Label::create("", font.fontFile, screen.adjustedFontSize(14));
        mirror->setColor({6, 85, 0});
        mirror->setAnchorPoint({0, 0.5f});
        // With its anchor at the left edge, the text starts slightly inside the holder, whose
        // position is taken as its middle. For a holder at x 300 that is 200 wide, and an adjusted
        // margin of 4, it starts at 300 + 4 - 100 = 204.
        mirror->setPosition(holder->getPosition() +
                            engine::Point(screen.adjustedX(4) - holder->getContentSize().width / 2, 0));
        m_content->addChild(mirror);
        m_searchMirror = mirror;
    }
    // The mirror follows the text through editBoxTextChanged() and clearSearch(), so editing goes
    // on from what it showed.
    box->setText(m_searchMirror->getString());
    m_searchMirror->setVisible(true);
}

void SelectFriendLayer::editBoxTextChanged(engine::EditBox*, const std::string& text)
{
    filterUnselectedFriends(text);
    // While someone edits, the hint stays away even when the last letter has been deleted.
    showSearchHint(false);
    if (m_searchMirror)
        m_searchMirror->setString(text);
}

void SelectFriendLayer::editBoxEditingDidEnd(engine::EditBox* box)
{
    showSearchHint(box->getText().empty());
    if (m_searchMirror)
        m_searchMirror->setVisible(false);
}

void SelectFriendLayer::clearSearch()
{
    if (m_searchBox)
        m_searchBox->setText("");
    if (m_searchMirror)
        m_searchMirror->setString("");
    showSearchHint(true);
    // Filters directly, so the lists are right even when there is no box to report a change.
    filterUnselectedFriends("");
}

// Exchanges friends between m_unselected and m_hidden; m_selected isn't touched. Suppose
// preprocessing leaves the names as they are, ann and bob are unselected, dan and eve are hidden,
// and the text is "an". Then ann stays, bob is hidden, dan comes back, and m_hidden ends as eve,
// bob.
void SelectFriendLayer::filterUnselectedFriends(const std::string& text)
{
    // Text and names go through the same preprocessing, otherwise they couldn't be compared. A key
    // that comes out empty is found in each name, so it brings back everyone hidden.
    const std::string wanted = GameUtil::preprocessKeyWord(text);
    const auto isFound = [&wanted](const Ref<PlayerData>& player)
    { return GameUtil::preprocessKeyWord(player->getName()).find(wanted) != std::string::npos; };

    // The stable partition keeps the order of those who stay, so the friends who can be chosen
    // still come first, as getUnselectedFriendsNum() needs.
    const auto missed = std::stable_partition(m_unselected.begin(), m_unselected.end(), isFound);
    // Copied aside, as the erase below would drop these entries. They join m_hidden only at the
    // end, because they have just failed the test that the hidden friends still have to take.
    const Friends newlyHidden(missed, m_unselected.end());
    m_unselected.erase(missed, m_unselected.end());
    // The test is negated here, so those still not found stay in front and the friends to bring
    // back form the tail that is cut off.
    const auto found = std::stable_partition(m_hidden.begin(), m_hidden.end(), std::not_fn(isFound));
    // returnFriend() must not change m_hidden, since this loop is walking through it.
    std::for_each(found, m_hidden.end(), [this](const Ref<PlayerData>& player) { returnFriend(player); });
    m_hidden.erase(found, m_hidden.end());
    m_hidden.insert(m_hidden.end(), newlyHidden.begin(), newlyHidden.end());

    reloadFromTop(m_unselectedTable);
    updateUnSelectCell();
}

// Choosing all

void SelectFriendLayer::selectAllUnselectedFriends()
{
    // Has to run before the move, while the lists still have their old sizes.
    noteCounts();
    // The same move serves both directions. Friends in m_hidden take no part, so during a search
    // only those found are chosen.
    Friends& from = m_isSelectedAll ? m_selected : m_unselected;
    Friends& to = m_isSelectedAll ? m_unselected : m_selected;
    if (from.empty() && !m_isSelectedAll)
        return;
    std::ranges::move(from, std::back_inserter(to));
    // Moving the elements out doesn't shorten the list, so the emptied entries have to be dropped.
    from.clear();
    showAllChosen();
}

void SelectFriendLayer::selectAllForSpecialGift()
{
    noteCounts();
    if (m_isSelectedAll)
    {
        m_selected.clear();
        // Taking everyone back builds the lists anew instead of moving entries. The search is then
        // applied again, so that the table keeps matching the text in the box.
        initFriendsData();
        if (m_searchBox)
            filterUnselectedFriends(m_searchBox->getText());
    }
    else
    {
        // Only the leading friends who can be chosen are moved. With 10 on the left and 6 of them
        // allowed, entries 0 to 5 go to m_selected and the other 4 stay. The number must not
        // exceed the size of the list.
        const auto end = m_unselected.begin() + getUnselectedFriendsNum();
        if (end == m_unselected.begin())
            return;
        std::move(m_unselected.begin(), end, std::back_inserter(m_selected));
        m_unselected.erase(m_unselected.begin(), end);
    }
    showAllChosen();
}

// Both ways of choosing all end here. Callers must have run noteCounts() earlier, since the lists
// have already changed by now.
void SelectFriendLayer::showAllChosen()
{
    reloadFromTop(m_unselectedTable);
    updateUnSelectCell();
    reloadFromTop(m_selectedTable);
    m_countMode = CountsAfterSelectAll;
    checkAndSetButtonsStates();
}

// Sending

bool SelectFriendLayer::isGiftKnown()
{
    // An invitation to a warehouse is sent with uids alone, so there is no gift to look up.
    if (m_from == kFromTypeWarehouseInvite)
        return true;
    std::string name;
    // A special gift is looked up only among the store items. Others are tried as a free gift
    // first, and then as a store item, which must be marked sendable.
    if (const GiftData* const gift = isSpecial() ? nullptr : CGiftService::instance()->getFreeGiftData(m_giftId))
        name = gift->getGiftName();
    else if (const StoreData* const item = GlobalData::instance()->getStoreData(std::atoi(m_giftId.c_str()));
             item && (isSpecial() || item->getBoolValue("sendable")))
        name = item->getName();
    // A gift that is found but has no name counts as unknown too; sendOrAsk() then sends nothing.
    if (name.empty())
        getApp()->getCrashHandler()->reportCrashDebugMessage(
            LogCategory::CrashDebug, "SelectedFriendsLayer::sendToAllFriend called, giftData is NULL, giftid is %s",
            m_giftId.c_str());
    return !name.empty();
}

/// Whoever got something today isn't offered again, even if the request should fail.
void SelectFriendLayer::recordSending(PlayerData& player)
{
    CGiftHistory& history = *CGiftHistory::shareInstance();
    const std::string& uid = player.getUid();
    int gained = 0;
    // The two sending cases break and go on to the relation points below; inviting and wishing
    // return at once, as they earn none.
    switch (m_from)
    {
    case kFromTypeSendGift:
        history.setSendFreeGift(uid);
        player.setIsSendGift(true);
        // A free gift adds points only where there is at least 1 already; a special gift has no
        // such condition.
        if (player.getRelationExp() >= 1)
            gained = controllers()->getNeighborController()->getFreeGiftSendExpAdd();
        break;
    case kFromTypeSendSpecialGift:
        history.setSendCustomGift(uid);
        player.setIsSendSpecialGift(true);
        gained = m_relationExpAdd;
        break;
    case kFromTypeWarehouseInvite:
        player.setIsInviteIncompleteWarehouse(true);
        engine::UserDefaults::instance()->setInt(getInviteTimeKey(player).c_str(),
                                                 static_cast<int>(engine::Clock::seconds()));
        return;
    case kFromTypeWarehouseLevelUpInvite:
    case kFromTypeWishGift:
        history.setWishFreeGift(uid);
        player.setIsWishGift(true);
        return;
    case kFromTypeWishSpecialGift:
        history.setWishCustomGift(uid);
        player.setIsWishSpecialGift(true);
        return;
    }
    // The sum is made in 64 bits, because 2147483647 + 10 would overflow an int before
    // nearestInt() could convert it.
    if (gained)
        player.setRelationExp(nearestInt(int64_t{player.getRelationExp()} + gained), true);
    // Raised only after the history, the flag and the points are set, so that listeners find the
    // new state.
    if (CNeighborList::sharedNeighborList()->isCurrentNeighbor(&player))
        getApp()->getEventCenter()->sigGiftHistoryParsed();
}

void SelectFriendLayer::sendOrAsk()
{
    // The empty list is tested first, so pressing without a choice doesn't report an unknown gift.
    if (m_selected.empty() || !isGiftKnown())
        return;
    noteCounts();
    // The uids are gathered in two forms: SendAllGift takes an engine::Array, the other two
    // requests a vector.
    std::vector<std::string> uids;
    const Ref<engine::Array> receivers = engine::Array::create();
    for (const Ref<PlayerData>& player : m_selected)
    {
        uids.push_back(player->getUid());
        receivers->addObject(engine::String::create(player->getUid()));
        recordSending(*player);
    }
    // One flush after the loop covers the invitation times that recordSending() stored for all the
    // friends.
    engine::UserDefaults::instance()->flush();

    // Null makes the gift and wish requests leave out their gift_type entry.
    const char* const type = isSpecial() ? "cf_custom_gift" : nullptr;
    QMGameStateController& sync = *QMGameStateController::instance();
    if (m_from == kFromTypeWarehouseInvite)
        sync.syncWebService(new InviteFriendToFinishWarehouse(uids));
    else if (isSending())
    {
        sync.syncWebService(new SendAllGift(receivers, m_giftId.c_str(), type, true));
        addSendGiftCounts(static_cast<int>(uids.size()));
    }
    else
        sync.syncWebService(new SendAllWishes(uids, m_giftId.c_str(), type, true));

    if (TipUiUtils* const tip = TipUiUtils::getTip(localized("freegift_send_success"), 0, 4))
        addChild(tip, 1);
    // The friends are dropped, not returned to m_unselected, so they can't be chosen again. The
    // uids were copied before, so the requests don't depend on this list.
    m_selected.clear();
    reloadFromTop(m_selectedTable);
    m_countMode = CountsAfterSending;
    checkAndSetButtonsStates();
}

void SelectFriendLayer::addSendGiftCounts(int count)
{
    CLuaHelper::executeGlobalFunction("farmstatus/controller.lua", "addSendGift", {count});
}
