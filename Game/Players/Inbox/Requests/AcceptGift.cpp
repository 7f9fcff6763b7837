/*
 * Accepts a batch of gifts in one POST and passes the answer to the message controller. The ids
 * are kept in m_sentIds, so that process can say which gifts the answer is about. Building a
 * request also drains the controller's gift log into it.
 */
#include "Game/Players/Inbox/Requests/AcceptGift.h"

#include "Engine/Platform/Log.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Players/Inbox/CMessageController.h"
#include "Game/Session/Application/GameApplication.h"

#include <rapidjson/stringbuffer.h>
#include <rapidjson/writer.h>

AcceptGift::AcceptGift(const std::map<std::string, int>& gifts)
{
    if (gifts.empty())
        engine::reportAssertion("AcceptGift", __func__, __LINE__, "there is no gift to accept");
    initWithMobile();
    setRequestType("acceptGift");
    setWebMethod(Zentik::WebMethodPost);
    addGiftActionParams("receivegifts");
    for (const auto& [id, item] : gifts)
    {
        // Only the ids are sent; the item of each gift stays here.
        addArrayEntry("gift_requestids[]", id.c_str());
        m_sentIds.push_back(id);
    }
    addEntry("gift_num", writeGiftLog().c_str());
}

void AcceptGift::process(Zentik::IDataObject* root)
{
    CMessageController* const controller = controllers()->getMessageController();
    // Lowered before the answer is read, so the flag drops whether or not the gifts turn out to be
    // accepted.
    controller->setIsSendingBatchRequest(false);
    end(controller->onAcceptsGifts(root, m_sentIds));
}

void AcceptGift::onEnd(bool success)
{
    getApp()->getEventCenter()->sigAcceptGiftFinished(false, success);
}

// Gives a JSON object with texts on both sides: item 12 counted 3 times becomes {"12":"3"}, and an
// empty log becomes {}. The log is cleared only after the loop has read it.
std::string AcceptGift::writeGiftLog()
{
    CMessageController* const controller = controllers()->getMessageController();
    rapidjson::StringBuffer text;
    rapidjson::Writer<rapidjson::StringBuffer> writer(text);
    writer.StartObject();
    for (const auto& [item, count] : controller->getGiftLogMap())
    {
        writer.Key(std::to_string(item).c_str());
        writer.String(std::to_string(count).c_str());
    }
    writer.EndObject();
    controller->clearGiftLogMap();
    return text.GetString();
}
