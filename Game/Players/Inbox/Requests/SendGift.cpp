/*
 * Builds the post that sends a gift in one of three forms: for several wishes, for one wish, or
 * with a gift type and a message. Each constructor runs initGift() before it adds its own entries.
 * The answer is then judged by its rs field.
 */
#include "Game/Players/Inbox/Requests/SendGift.h"

#include "Engine/Platform/Clock.h"
#include "Engine/Platform/Log.h"
#include "Framework/Serialize/IDataObject.h"
#include "Game/Session/Application/ErrorCode.h"
#include "Library/Debugging/LogTypes.h"

#include <string_view>

SendGift::SendGift(const std::map<std::string, std::string>& receivers, const char* giftId, bool notify)
{
    if (receivers.empty())
        engine::reportAssertion("SendGift", __func__, __LINE__, "nobody gets the gift");
    initGift(giftId, notify);
    // The two arrays run in parallel, the nth wish beside the nth receiver. The wish is the key,
    // so a friend with two wishes appears twice.
    for (const auto& [wish, receiver] : receivers)
    {
        addArrayEntry("wishids[]", wish.c_str());
        addArrayEntry("ids[]", receiver.c_str());
    }
}

SendGift::SendGift(const char* receiver, const char* giftId, const char* wishId, bool notify)
{
    initGift(giftId, notify);
    addArrayEntry("wishids[]", wishId);
    addArrayEntry("ids[]", receiver);
}

SendGift::SendGift(const char* receivers, const char* giftId, const char* wishIds, const char* giftType,
                   const char* message, bool notify)
{
    initGift(giftId, notify);
    const std::pair<const char*, const char*> texts[] = {
        {"wishids[]", wishIds}, {"ids[]", receivers}, {"gift_type", giftType}, {"message", message}};
    // Here the ids go out as single texts, and a null text is sent as an empty one.
    for (const auto& [name, text] : texts)
        addEntry(name, text ? text : "");
}

void SendGift::initGift(const char* giftId, bool notify)
{
    initWithMobile();
    setRequestType("sendGift");
    setWebMethod(Zentik::WebMethodPost);
    addGiftActionParams("sendgift");
    addEntry("gift_requestid", getRequestId().c_str());
    addEntry("localtime", std::to_string(engine::Clock::seconds()).c_str());
    addEntry("needNotification", notify ? "1" : "0");
    addEntry("giftid", giftId ? giftId : "");
}

void SendGift::process(Zentik::IDataObject* root)
{
    // Only a non-empty dictionary whose rs is absent or differs from "success" counts as a
    // refusal; an empty answer passes.
    if (!root->isDictionary() || !root->dictSize() || std::string_view(root->getString("rs", "")) == "success")
        return;
    setError(LogCategory::Network, ErrorCode::Refused, "Send gift failed");
}
