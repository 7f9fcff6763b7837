/*
 * Turns a press on a button of an inbox row into an answer to its message. onMenuPressed filters
 * the press and passes it to answer, which picks a handler by message type. The handlers send a
 * web request or call a Lua controller, update the player's local data and then call finish, which
 * swaps the text, removes the buttons and schedules removeCell to drop the row. A close friend's
 * invitation is the exception: it waits for a signal first, so m_isAnsweringCloseFriend stays set
 * until onAcceptCloseFriend or onExit clears it.
 */
#include "Engine/Base/Array.h"
#include "Engine/Platform/Log.h"
#include "Engine/Text/Label.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/StoreData.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Goods/GiftBox/CGiftService.h"
#include "Game/Offers/Vip/VipManager.h"
#include "Game/Players/Inbox/MessageCell.h"
#include "Game/Players/Inbox/MessageData.h"
#include "Game/Players/Inbox/MessageLayer.h"
#include "Game/Players/Inbox/MessageWindowParts.h"
#include "Game/Players/Inbox/Requests/AcceptCloseFriendWish.h"
#include "Game/Players/Inbox/Requests/AcceptGardenRequest.h"
#include "Game/Players/Inbox/Requests/AcceptMineRequest.h"
#include "Game/Players/Inbox/Requests/AcceptNeighborWish.h"
#include "Game/Players/Inbox/Requests/DealSpecialInvite.h"
#include "Game/Players/Inbox/Requests/RejectAcceptGift.h"
#include "Game/Players/Inbox/Requests/RejectSendGift.h"
#include "Game/Players/Inbox/Requests/SendGift.h"
#include "Game/Players/Inbox/SysMessageLayer.h"
#include "Game/Players/Neighbours/CNeighborController.h"
#include "Game/Players/Neighbours/CNeighborList.h"
#include "Game/Players/SendGifts/GiftData.h"
#include "Game/Progress/Awards/CAchievementController.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Game/UI/Alert/QMAlertWindow.h"
#include "Game/UI/Panel/CLoadingScreen.h"
#include "Game/UI/Tip/TipUiUtils.h"
#include "Library/Debugging/CCrashHandler.h"
#include "Library/Debugging/Logging.h"

#include <cstdlib>
#include <iterator>

using namespace inbox;
using Zentik::localized;

namespace
{
constexpr int vipAlertTag = 20160929;

void send(CWebService* request)
{
    QMGameStateController::instance()->syncWebService(request);
}

const char* getResult(bool reject)
{
    return reject ? "message_reject_done" : "message_accepte_done";
}

// Looks at the first sender alone and gives null when there is none; acceptMineReq and
// acceptCloseFriendRequest use that to skip their request.
const char* getSenderUid(const MessageData& message)
{
    const PlayerData* const sender = message.getFriendData(0);
    return sender ? sender->getUid().c_str() : nullptr;
}

// An empty text stands for no gift. std::atoi turns it into 0, which the reward checks in
// acceptMineReq and acceptGardenReq take as nothing to give.
std::string getGiftId(const MessageData& message)
{
    return message.getGiftData() ? message.getGiftData()->getGiftId() : "";
}

int getItemId(const MessageData& message)
{
    return message.getStoreData() ? message.getStoreData()->getId() : 0;
}

// Works on the current neighbour list, so a new neighbour has to be added before this call to be
// counted. A negative count is raised to 0.
void countNeighborsForAchievement()
{
    const int count = CNeighborList::sharedNeighborList()->getPermanentNeighborsCount();
    controllers()->getAchievementController()->getAchievementContext()->updateNeigbAchievement(std::max(0, count));
}

void addNeighbor(PlayerData* player)
{
    CNeighborList::sharedNeighborList()->addNeighbor(player);
    // MessageLayer::onExit reads this flag and refreshes the neighbour data once, however many
    // neighbours were added while the inbox was open.
    controllers()->getNeighborController()->setNeedUpdate(true);
}
}

// Buttons

void MessageCell::onMenuPressed(engine::Object* sender)
{
    auto* const button = dynamic_cast<engine::Node*>(sender);
    // A press is dropped when it ended a scroll, when the row has no message, or while the window
    // is closing or waiting for the server. Without the last check an answer could change rows
    // that a running batch still concerns.
    if (!button || !m_pMessageData || QMUtils::isParentScrollLayerMoved(this) ||
        (m_window && (m_window->willBeClosed() || m_window->isWaiting())))
        return;
    // The answer may take the row off the stage.
    const engine::Ref<MessageCell> keep(this);
    playClick();
    // The tag of the accept-all button is tested first because it concerns the whole list,
    // whatever message this row holds. A "see more" row has nothing to answer and loads more
    // wishes or gifts instead.
    if (button->getTag() == acceptAllTag)
        acceptAll();
    else if (!m_pMessageData->getIsSeeMore())
        answer(button->getTag());
    else if (m_window)
        m_pMessageData->getMessageType() == kMessageWish ? m_window->getMoreWishes() : m_window->getMoreGifts();
}

void MessageCell::acceptAll()
{
    if (VipManager::instance()->isAcceptAllUnlock())
    {
        if (m_window)
            m_window->tryAcceptAll();
        return;
    }
    GameScene* const farm = GameScene::sharedInstance();
    // The tag marks an alert that is already up, so pressing again doesn't stack a second one.
    if (farm->childByTag(vipAlertTag))
        return;
    constexpr int overPanels = 20;
    QMAlertWindow* const alert =
        QMAlertWindow::create(localized("vip_accept_all_locked"), this, localized("yes_button"), localized("cancel"));
    farm->addChild(alert, overPanels, vipAlertTag);
}

// Called back by the alert from acceptAll. The tag check leaves out other alerts that use this
// cell as their delegate, and any button but OK just leaves things as they are.
void MessageCell::clickedButtonAtIndex(int index, QMAlertWindow* window)
{
    if (window && window->getTag() == vipAlertTag && index == AlertButtonOk)
        VipManager::instance()->showVipPanel("unlock_accept_all");
}

void MessageCell::answer(int buttonTag)
{
    // Only the second button rejects; every other tag counts as acceptance in the handlers.
    const bool reject = buttonTag == RowSecondButton;
    // Once rows have shifted, the finger may meet the reject button of a different message. A
    // rejection is therefore ignored for that moment, while an acceptance still goes through.
    if (reject && m_window && m_window->haveRowsJustMoved())
        return;
    const auto type = static_cast<TypeMessage>(m_pMessageData->getMessageType());
    switch (type)
    {
    case kMessageGift:
        // A gift that is itself a return gift is just accepted. Any other gift is accepted and
        // answered with a return gift, so two players don't keep answering each other's returns.
        return getGiftId(*m_pMessageData) == returnGift ? acceptGift(reject, false) : acceptAndSendBackGift(reject);
    case kMessageSendBack:
        return sendBackGift(reject);
    case kMessageWish:
        return acceptWish(reject);
    case kMessageNeighborInvite:
        return acceptNeighborRequest(reject);
    case kMessageCloseFriendInvite:
        return acceptCloseFriendRequest(reject);
    case kMessageSpecialInvite:
        return acceptSpecialInvite(reject);
    case kMessageFamilyInvite:
        return acceptFamilyInvite(reject);
    case kMessageEmptySendGift:
    case kMessageEmptyAddNeighbor:
    case kMessageEmptyGiftBox:
        // With a window, the panel to open next is passed as the reason for closing, and
        // internalClose opens it. Without one, the panel can be opened directly.
        if (m_window)
            m_window->tryClose(type);
        else
            openSuggestedPanel(type);
        return;
    case kMessageMineRequest:
        return acceptMineReq(reject);
    case kMessageGardenMessage:
        return acceptGardenReq(reject);
    case kMessageSystem:
        // System rows are kept by their own panel, so the removal goes there and not through
        // finish. Tags other than the delete button do nothing here.
        if (SysMessageLayer* const panel = m_window ? m_window->getSystemMessageLayer() : nullptr;
            panel && buttonTag == SystemRowDelete)
            panel->removeMsgCell(this);
        return;
    default:
        // Types without a handler have no request to send: a rejection only takes the row out of
        // the list, and an acceptance has no effect.
        if (reject && m_window)
            m_window->removeCell(m_pMessageData);
    }
}

// The row afterwards

void MessageCell::_setMsgLabelString(const char* text)
{
    const engine::Node* const area = getPart(RowText);
    if (auto* const label = area ? dynamic_cast<engine::Label*>(area->childByTag(RowTextLabel)) : nullptr)
        label->setString(text ? text : "");
}

// With the menu gone, the row can't be answered a second time in the time between finish and
// removeCell.
void MessageCell::_removeButtons()
{
    if (m_row)
        m_row->removeChildByTag(RowMenu);
}

void MessageCell::finish(const char* resultKey)
{
    _setMsgLabelString(localized(resultKey));
    _removeButtons();
    // Another finger may have the rows built anew before this one goes.
    if (m_window)
        m_window->forget(m_pMessageData);
    // The removal is scheduled and not done here, because finish still runs inside the press or
    // signal that led to it.
    schedule({this, &MessageCell::removeCell});
}

void MessageCell::removeCell(float)
{
    // The schedule would repeat, so the first run ends it, even when the message turns out to be
    // missing.
    unschedule({this, &MessageCell::removeCell});
    if (!m_pMessageData)
    {
        constexpr const char* fault = "m_pMessageData is null";
        getApp()->getDefaultLogger()->writeFormatLog(Zentik::LogError, LogCategory::Feature, "%s", fault);
        getApp()->getCrashHandler()->reportCrashDebugMessage(LogCategory::CrashDebug, "%s", fault);
        return;
    }
    // Removing the row from the window can drop the last reference to this cell while its own
    // method is still running.
    const engine::Ref<MessageCell> keep(this);
    if (m_window)
        m_window->removeCell(m_pMessageData);
}

void MessageCell::onExit()
{
    // Whoever closes the inbox before the answer sees the new friend all the same.
    if (std::exchange(m_isAnsweringCloseFriend, false))
    {
        getApp()->getEventCenter()->sigAcceptCloseFriend.disconnect(this);
        CLoadingScreen::dismiss();
        controllers()->getNeighborController()->setNeedUpdate(true);
    }
    TableViewCell::onExit();
}

// Gifts

void MessageCell::acceptAndSendBackGift(bool reject)
{
    // Exactly one of the two calls ends the row. acceptGift leaves finish to sendBackGift when a
    // return gift follows, and calls it itself for a gift of the system. This relies on answer not
    // coming here with a returnGift id, which acceptGift would finish at once.
    acceptGift(reject, true);
    if (!reject && !m_pMessageData->getReturnCollisionObj())
        sendBackGift(false);
}

void MessageCell::acceptGift(bool reject, bool sendBack)
{
    if (reject)
        return _rejectAcceptGift();
    const std::string giftId = getGiftId(*m_pMessageData);
    // From here on the message only awaits a return gift. If the row is pressed again, answer
    // leads to sendBackGift and the same gift isn't accepted twice.
    m_pMessageData->setMessageType(kMessageSendBack);
    if (m_window)
    {
        m_window->setHasAcceptedGift(true);
        // The window gets all request ids of the row together with the gift id as a number, for
        // example "1203" as 1203. No web request is sent from here; the accepted gifts can go out
        // as a batch when the window closes.
        m_window->acceptGift(m_pMessageData->getRequestId(), std::atoi(giftId.c_str()));
    }
    // Finishes unless a return gift comes next. Ordinary gift with sendBack true: no finish here.
    // Gift of the system, a return gift, or sendBack false: finish now. The condition must stay in
    // step with acceptAndSendBackGift.
    if (giftId == returnGift || m_pMessageData->getReturnCollisionObj() || !sendBack)
        finish(getResult(reject));
}

void MessageCell::sendBackGift(bool reject)
{
    // The gift has already been accepted at this point, so declining to send one back needs no
    // request and merely ends the row.
    if (reject)
        return finish(getResult(reject));
    // One row can bundle several gifts. The two lists are walked with one index, so request i must
    // belong to sender i.
    const std::vector<std::string>& requests = m_pMessageData->getRequestId();
    const engine::Array* const senders = m_pMessageData->getFriendData();
    if (static_cast<int>(requests.size()) != (senders ? senders->count() : 0))
        engine::reportAssertion("MessageCell", __func__, __LINE__, "each request needs one sender");
    std::map<std::string, std::string> receivers;
    for (size_t i = 0; i < requests.size(); ++i)
    {
        const PlayerData* const sender = m_pMessageData->getFriendData(static_cast<int>(i));
        // Keyed by request id: requests "a" and "b" from players 7 and 9 become a→7 and b→9. A
        // repeated id would keep only its last sender.
        receivers[requests[i]] = sender ? sender->getUid() : "";
    }
    send(new SendGift(receivers, returnGift, true));
    finish("message_accept_sended");
}

void MessageCell::_rejectAcceptGift()
{
    send(new RejectAcceptGift(m_pMessageData->getRequestId()));
    finish("message_reject_done");
}

// Granting a wish sends the wished gift to the first sender and quotes the request it answers. A
// rejection quotes the request alone.
void MessageCell::acceptWish(bool reject)
{
    const char* const request = m_pMessageData->getRequestId(0);
    if (reject)
    {
        send(new RejectSendGift(request));
        return finish(getResult(reject));
    }
    send(new SendGift(getSenderUid(*m_pMessageData), getGiftId(*m_pMessageData).c_str(), request, true));
    // The local record is marked at once, without waiting for the server's reply.
    if (PlayerData* const sender = m_pMessageData->getFriendData(0))
        sender->setIsSendGift(true);
    finish("message_backdone_content");
}

void MessageCell::acceptMineReq(bool reject)
{
    std::string gift = reject ? "" : getGiftId(*m_pMessageData);
    // An id must start with a number of at least 1 to be given out. "0", an empty id and "abc" all
    // come out below 1 and are cleared, so neither addGift nor the request names a gift. A
    // rejection starts out empty and takes the same path.
    if (std::atoi(gift.c_str()) < 1)
        gift.clear();
    if (!gift.empty())
        CGiftService::instance()->addGift(gift, 1, false, "accept_mine_req_reward");
    // The request names the sender, so without a uid none is built. The row is finished either
    // way.
    if (const char* const uid = getSenderUid(*m_pMessageData))
    {
        auto* const request = new AcceptMineRequest(uid, m_pMessageData->getInviteTime(), reject);
        request->setGivenGift(gift);
        send(request);
    }
    finish(getResult(reject));
}

void MessageCell::acceptGardenReq(bool reject)
{
    std::string gift;
    // A cross reward carries its gift id directly; otherwise the reward is the store item of the
    // message. Without an item the id is 0, so the text "0" is cleared below and nothing is given.
    if (!reject)
        gift = m_pMessageData->getIsCrossReward() ? getGiftId(*m_pMessageData)
                                                  : std::to_string(getItemId(*m_pMessageData));
    if (std::atoi(gift.c_str()) < 1)
        gift.clear();
    if (!gift.empty())
        CGiftService::instance()->addGift(gift, 1, false, "accept_garden_req_reward");
    auto* const request = new AcceptGardenRequest(m_pMessageData->getRequestId(0), reject);
    // Set before sending, so that the request reports the very gift that was credited above, or an
    // empty text if none was.
    request->setGivenGift(gift);
    send(request);
    if (!reject)
        acceptGardenRewardSignal(m_pMessageData);
    finish(getResult(reject));
}

// Tells the garden's Lua controller about an accepted cross reward; other garden messages end at
// the first check. The script gets "0" in place of an empty gift id, and empty texts when there is
// no sender.
void MessageCell::acceptGardenRewardSignal(MessageData* message)
{
    if (!message || !message->getIsCrossReward())
        return;
    PlayerData* const sender = message->getFriendData(0);
    const std::string gift = getGiftId(*message);
    CLuaHelper::executeGlobalFunction("garden/controller.lua", "garden_acceptGardenRewardFromMessage",
                                      {getItemId(*message), gift.empty() ? "0" : gift, sender ? sender->getUid() : "",
                                       sender ? sender->getFilteredName() : ""});
}

// Invitations

void MessageCell::acceptNeighborRequest(bool reject)
{
    // The request takes "accepted", the opposite of reject. It goes out for both answers, while
    // the neighbour list changes only on acceptance and without waiting for the reply.
    send(new AcceptNeighborWish(getSenderUid(*m_pMessageData), !reject));
    if (!reject)
    {
        if (PlayerData* const sender = m_pMessageData->getFriendData(0))
            addNeighbor(sender);
        countNeighborsForAchievement();
    }
    finish(getResult(reject));
}

// The server can refuse a close friend, so the row keeps its text and buttons until
// onAcceptCloseFriend knows the outcome. The flag stops a second press from connecting and sending
// again.
void MessageCell::acceptCloseFriendRequest(bool reject)
{
    const char* const uid = getSenderUid(*m_pMessageData);
    if (!uid || m_isAnsweringCloseFriend)
        return;
    CLoadingScreen::show(true);
    m_isAnsweringCloseFriend = true;
    // The signal brings back just a result code, so the player's choice has to be remembered here.
    m_isCloseFriendAccepted = !reject;
    // Connected before the request is sent, so that even an immediate reply finds its listener.
    getApp()->getEventCenter()->sigAcceptCloseFriend.connect(this, &MessageCell::onAcceptCloseFriend);
    send(new AcceptCloseFriendWish(uid, GlobalData::instance()->getPlayerData()->getUid().c_str(), !reject));
}

void MessageCell::onAcceptCloseFriend(int result)
{
    const engine::Ref<MessageCell> keep(this);
    // The wait is undone before the result is looked at, so each way out below leaves no listener,
    // loading screen or flag behind.
    getApp()->getEventCenter()->sigAcceptCloseFriend.disconnect(this);
    CLoadingScreen::dismiss();
    m_isAnsweringCloseFriend = false;
    // The player may press again.
    if (result == AcceptCloseFriendWish::noAnswer)
        return;

    // Ordered by result code, starting at 1: code 3 shows refusals[2],
    // "error_already_added_close_friend". A new code has to be appended in its place.
    constexpr const char* refusals[] = {"neighbor_community_farm_id_add_wrong_id", "error_not_neighbor_close_friend",
                                        "error_already_added_close_friend", "tips_accept_request_overmax_close_friend",
                                        "error_overmax_close_friend"};
    // Code 0 is success, and the friend is added only if the player had accepted. Codes 1 to 5
    // show a tip; any other code shows none. In all these cases the row is finished, also after a
    // refusal.
    if (result == 0)
    {
        if (PlayerData* const sender = m_isCloseFriendAccepted ? m_pMessageData->getFriendData(0) : nullptr)
        {
            sender->setRelationExp(1, true);
            addNeighbor(sender);
        }
    }
    else if (result > 0 && result <= static_cast<int>(std::size(refusals)))
        GameScene::sharedInstance()->addChild(TipUiUtils::getTip(localized(refusals[result - 1])), BIGGER_ZORDER);
    finish(getResult(!m_isCloseFriendAccepted));
}

// The item id goes along to tell the server what the invitation concerns; it is 0 when the message
// has no store item.
void MessageCell::acceptSpecialInvite(bool reject)
{
    send(new DealSpecialInvite(getSenderUid(*m_pMessageData), getItemId(*m_pMessageData), !reject));
    finish(getResult(reject));
}

void MessageCell::acceptFamilyInvite(bool reject)
{
    // The Lua controller settles the invitation and expects 1 for accepted, 0 for rejected. A
    // message without family data skips the script, yet its row is finished like the rest.
    if (const FamilyData* const family = m_pMessageData->getFamilyData())
        CLuaHelper::executeGlobalFunction("family/controller.lua", "FamilyController_processFamilyInvite",
                                          {family->familyId, family->reqUid, reject ? 0 : 1});
    if (!reject)
        countNeighborsForAchievement();
    finish(getResult(reject));
}
