/*
 * Keeps the inbox's state between server requests. For system messages, the request methods mark
 * what was done, send or save the action, and let a refused special gift be taken back later.
 * Gifts from players are collected by request id, sent in batches, and credited once the server's
 * reply names them. The settings from parse decide how large a batch grows. The remaining methods
 * hold the announcement list and a log of gift counts.
 */
#include "Game/Players/Inbox/CMessageController.h"

#include "Engine/Base/Array.h"
#include "Engine/Script/ScriptClass.h"
#include "Framework/Localization/Localized.h"
#include "Framework/Serialize/DataRange.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/Event/QMEvent.h"
#include "Game/Common/GlobalData.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Goods/GiftBox/CGiftService.h"
#include "Game/Players/Inbox/AnnoucementData.h"
#include "Game/Players/Inbox/MessageData.h"
#include "Game/Players/Inbox/Requests/AcceptGift.h"
#include "Game/Players/Inbox/Requests/AcceptSysGift.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/ActionParameters.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Game/UI/Widget/IconNodeUtil.h"

#include <string_view>

using Zentik::IDataObject;

namespace
{
QMGameStateController* server()
{
    return QMGameStateController::instance();
}

void saveAction(const char* method, const std::string& messageId)
{
    saveFarmAction(method, {{"id", messageId}});
}

/// A neighbour's like is read and removed as the game's own messages are.
bool isAnsweredAsGift(const SysMsgData& message)
{
    // True sends the action as an AcceptSysGift request of its own; false saves it as a farm
    // action.
    return message.specialFlag && message.type != "sys_neighbor_like";
}

// The member's name is the item id and its value the count. From {"1201": 2, "1305": 0} two of
// 1201 are added and 1305 is skipped, as is an empty name.
void addGifts(IDataObject* gifts, const char* reason)
{
    for (const auto [itemId, value] : Zentik::DataMembers(gifts))
        if (const int count = value->tryGetInt32(); *itemId && count > 0)
            CGiftService::instance()->addGift(std::string(itemId), count, false, reason);
}
}

CMessageController::CMessageController() : m_annoucementDataList(engine::Array::create()) {}

CMessageController::~CMessageController() = default;

// Settings

void CMessageController::reset()
{
    // The same defaults as in the class. Message states, claimed gifts, the gift log and the
    // announcements are left as they are.
    m_willBatchAndSyncOnAcceptGift = true;
    m_batchAcceptCount = 5;
    m_totalAcceptCountLimit = 100;
    m_enableAcceptAll = true;
    m_isSendingBatchRequest = false;
    clearCache();
}

void CMessageController::clearCache()
{
    // Both go together: a call count left over from dropped gifts would make the next batch due
    // too early.
    m_pendingAcceptGifts.clear();
    m_acceptCallCount = 0;
}

void CMessageController::parse(IDataObject* section)
{
    // Keys that are absent fall back to the defaults rather than to earlier settings. This also
    // drops accepted gifts that still wait.
    reset();
    if (!section || !section->isDictionary())
        return;
    if (section->hasKey("WillBatchAndSyncOnAcceptGift"))
        m_willBatchAndSyncOnAcceptGift = section->tryGetBool("WillBatchAndSyncOnAcceptGift");
    m_batchAcceptCount = section->tryGetInt32("BatchAcceptCount", m_batchAcceptCount);
    if (section->hasKey("EnableAcceptAll"))
        m_enableAcceptAll = section->tryGetBool("EnableAcceptAll");
}

// System messages

const CMessageController::sysMsgStatus* CMessageController::findStatus(const std::string& id) const
{
    // A lookup with find adds no entry for messages that nothing was done with.
    const auto status = m_sysMsgStatusMap.find(id);
    return status == m_sysMsgStatusMap.end() ? nullptr : &status->second;
}

bool CMessageController::isSystemMessageReaded(const std::string& id) const
{
    const sysMsgStatus* const status = findStatus(id);
    return status && status->isReaded;
}

bool CMessageController::isSystemMessageGet(const std::string& id) const
{
    const sysMsgStatus* const status = findStatus(id);
    return status && status->isGet;
}

bool CMessageController::isSystemMessageRemoved(const std::string& id) const
{
    const sysMsgStatus* const status = findStatus(id);
    return status && status->isRemoved;
}

void CMessageController::requestReadSystemMessage(SysMsgData* message)
{
    // Both the message and the map are asked, because the map still knows the id when the message
    // object has been made anew.
    if (!message || message->isRead || isSystemMessageReaded(message->id))
        return;
    message->isRead = true;
    if (isAnsweredAsGift(*message))
        server()->syncWebService(new AcceptSysGift(message->id.c_str(), "readSpecialGifts"));
    else
    {
        saveAction("readSystemMessage", message->id);
        // Reading posts the saved actions here, while claiming and removing just save theirs.
        server()->postActions(false);
    }
    m_sysMsgStatusMap[message->id].isReaded = true;
}

bool CMessageController::requestGetSystemGift(SysMsgData* message)
{
    if (!message || message->isGet || isSystemMessageGet(message->id))
        return false;
    // Marked before the request goes out, so a second call returns false and the caller can't
    // credit the gift twice.
    message->isGet = true;
    m_sysMsgStatusMap[message->id].isGet = true;
    if (message->specialFlag)
    {
        // Kept before sending, so that the answer finds what to take back. Ordinary messages store
        // no claim, and onSystemGiftAnswered does nothing for them.
        m_claimedGifts[message->id] = message->items;
        server()->syncWebService(new AcceptSysGift(message->id.c_str(), AcceptSysGift::receive));
    }
    else
        saveAction("addSystemMesageGift", message->id);
    return true;
}

void CMessageController::creditSystemGift(const std::string& key, int count)
{
    // Rewards other than items take the signed count as it is. Items need separate calls: a count
    // of -3 becomes a deduction of 3.
    const IconType type = IconNodeUtil::getIconType(key.c_str());
    if (type != IconType_Item)
        IconNodeUtil::addReward(type, count, nullptr);
    else if (count < 0)
        CGiftService::instance()->deductGift(key, -count, "accept_sysmsg_gift_failed");
    else
        CGiftService::instance()->addGift(key, count, false, "accept_sysmsg_gift");
}

void CMessageController::onSystemGiftAnswered(const std::string& id, bool isRefused)
{
    // The claim is removed whatever the answer, so a repeated refusal finds nothing and takes
    // nothing back twice.
    const auto claimed = m_claimedGifts.extract(id);
    if (!isRefused || claimed.empty())
        return;
    for (const auto& [key, count] : claimed.mapped())
        creditSystemGift(key, -count);
    // The map and the listed message must both be cleared, since requestGetSystemGift refuses if
    // either says the gift was taken.
    m_sysMsgStatusMap[id].isGet = false;
    for (engine::Object* const record : *GlobalData::instance()->messageSystemList)
        if (SysMsgData* const message = static_cast<MessageData*>(record)->getSystemData();
            message && message->id == id)
            message->isGet = false;
}

void CMessageController::requestRemoveSystemGift(SysMsgData* message)
{
    if (!message || isSystemMessageRemoved(message->id))
        return;
    if (isAnsweredAsGift(*message))
        server()->syncWebService(new AcceptSysGift(message->id.c_str(), "delSpecialGifts"));
    else
        saveAction("removeSystemMessage", message->id);
    m_sysMsgStatusMap[message->id].isRemoved = true;
}

void CMessageController::forgetSystemMessages()
{
    // Claims go too: a late refusal meant for the previous player then finds none and deducts
    // nothing from the next one.
    m_sysMsgStatusMap.clear();
    m_claimedGifts.clear();
}

bool CMessageController::isShownOnThisFarm(const SysMsgData& message)
{
    // The portrait message is recognised by its localized text, not by a type.
    return currentScene() == SceneTypeThirdFarm || message.content != Zentik::localized("system_message_avatar_txt");
}

int CMessageController::hasUnReadMessage()
{
    int unread = 0;
    for (engine::Object* const record : *GlobalData::instance()->messageSystemList)
    {
        const SysMsgData* const message = static_cast<MessageData*>(record)->getSystemData();
        // The condition adds 1 or 0.
        unread += message && !message->isRead && isShownOnThisFarm(*message);
    }
    return unread;
}

void CMessageController::onFinishSurvey(const char* surveyId)
{
    const std::string id = surveyId ? surveyId : "";
    for (engine::Object* const record : *GlobalData::instance()->messageSystemList)
    {
        SysMsgData* const message = static_cast<MessageData*>(record)->getSystemData();
        if (!message || message->id != id)
            continue;
        // Does nothing for a message already read, but the signal below is still sent.
        requestReadSystemMessage(message);
        getApp()->getEventCenter()->sigSurveyFinished(id);
    }
}

// Gifts from players

void CMessageController::wait(const std::vector<std::string>& requestIds, int itemId)
{
    // Keyed by request, so an id that is given twice waits once, with the later item.
    for (const std::string& id : requestIds)
        m_pendingAcceptGifts[id] = itemId;
}

bool CMessageController::checkToSendAcceptGiftRequests(const std::vector<std::string>& requestIds, int itemId)
{
    wait(requestIds, itemId);
    ++m_acceptCallCount;
    // The first limit counts calls, not ids. With the defaults a batch is due at the fifth call,
    // or as soon as 100 ids wait. The call count falls back only with a successful answer, so
    // further calls before it send again.
    const bool isDue = m_acceptCallCount >= m_batchAcceptCount ||
                       static_cast<int>(m_pendingAcceptGifts.size()) >= m_totalAcceptCountLimit;
    return isDue && sendAcceptGiftRequests();
}

void CMessageController::sendAcceptGiftRequests(const std::vector<std::string>& requestIds, int itemId)
{
    wait(requestIds, itemId);
    sendAcceptGiftRequests();
}

bool CMessageController::sendAcceptGiftRequests()
{
    if (m_pendingAcceptGifts.empty())
        return false;
    // The gifts stay in the map until an answer settles them, so a refused batch can be sent
    // again.
    server()->syncWebService(new AcceptGift(m_pendingAcceptGifts));
    m_isSendingBatchRequest = true;
    return true;
}

bool CMessageController::onAcceptsGifts(IDataObject* reply, const std::vector<std::string>& sentIds)
{
    if (!reply || std::string_view(reply->getString("rs", "")) != "success")
        return false;
    // Gifts are grouped by item before crediting: two accepted requests for item 7 and one for
    // item 9 give {7: 2, 9: 1}. Ids that no longer wait, or that wait with item 0, credit nothing.
    std::map<int, int> counts;
    for (IDataObject* const id : Zentik::DataElements(reply->getObject("ids")))
        // Each is counted once, whichever of several answers names it first.
        if (const auto gift = m_pendingAcceptGifts.extract(id->getString()); !gift.empty() && gift.mapped())
            ++counts[gift.mapped()];
    // What was accepted since belongs to the next request.
    for (const std::string& id : sentIds)
        m_pendingAcceptGifts.erase(id);
    // Gifts accepted since the request may still wait; they now count towards the size limit,
    // while the calls start again from zero.
    m_acceptCallCount = 0;

    CGiftService* const gifts = CGiftService::instance();
    for (const auto& [itemId, count] : counts)
    {
        gifts->addGift(itemId, count, false, "accept_msg_gift");
        getApp()->getEventCenter()->sigGameEvent(QMEvent("accept_gift", std::to_string(itemId), count));
        addGiftLog(itemId, gifts->getGiftItemCountById(itemId, false));
    }
    return true;
}

void CMessageController::parseForAcceptAll(IDataObject* reply)
{
    // The server has accepted those that still waited, too.
    if (m_willBatchAndSyncOnAcceptGift)
        clearCache();
    // Both members hold counts by item id and differ in the reason they are booked under.
    addGifts(Zentik::getMember(reply, "gifts"), "msg_accept_all_gift");
    addGifts(Zentik::getMember(reply, "mine"), "msg_accept_all_gift_from_mine");
}

void CMessageController::addGiftLog(int itemId, int count)
{
    m_giftLogMap[itemId] += count;
}

// Announcements

void CMessageController::addAnnoucementData(AnnoucementData* data)
{
    m_annoucementDataList->addObject(data);
}

void CMessageController::clearAnnoucementData()
{
    m_annoucementDataList->removeAll();
}

int CMessageController::getAnnouceDataCount() const
{
    return m_annoucementDataList->count();
}

AnnoucementData* CMessageController::getAnnouceDataAtIdx(int index) const
{
    // The cast holds because addAnnoucementData is the one place that fills the list, and it takes
    // nothing else.
    return static_cast<AnnoucementData*>(m_annoucementDataList->objectAtIndex(index));
}

// Registered during static initialisation. Scripts get hasUnReadMessage as a yes or no, while C++
// gets the number.
static const auto binding =
    engine::ScriptClass<CMessageController>("Game", "CMessageController")
        .method("onFinishSurvey", &CMessageController::onFinishSurvey)
        .method("hasUnReadMessage", [](CMessageController& messages) { return messages.hasUnReadMessage() != 0; });
