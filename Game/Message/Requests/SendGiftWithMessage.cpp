#include "Game/Message/Requests/SendGift.h"

#include "Engine/Platform/Clock.h"

SendGift::SendGift(const char* receivers, const char* giftId, const char* wishIds, const char* giftType,
                   const char* message, bool notify)
{
    initWithMobile();
    setRequestType("sendGift");
    setWebMethod(Zentik::WebMethodPost);
    addGiftActionParams("sendgift");
    addEntry("gift_requestid", getRequestId().c_str());
    addEntry("localtime", std::to_string(engine::Clock::seconds()).c_str());
    addEntry("needNotification", notify ? "1" : "0");
    const std::pair<const char*, const char*> texts[] = {{"wishids[]", wishIds},
                                                         {"giftid", giftId},
                                                         {"ids[]", receivers},
                                                         {"gift_type", giftType},
                                                         {"message", message}};
    for (const auto& [name, text] : texts)
        addEntry(name, text ? text : "");
}
