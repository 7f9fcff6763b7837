/*
 * Puts the whole POST request for a wish together in the constructor, with one ids[] entry per
 * friend. It doesn't override process(), so the answer is left to CWebService.
 */
#include "Game/Players/SendGifts/SendAllWishes.h"

#include "Engine/Platform/Clock.h"
#include "Library/Util/CStringHelper.h"

SendAllWishes::SendAllWishes(const std::vector<std::string>& ids, const char* giftId, const char* giftType, bool notify)
{
    initWithMobile();
    setRequestType("sendWishes");
    setWebMethod(Zentik::WebMethodPost);
    addGiftActionParams("sendwish");
    for (const std::string& id : ids)
        addArrayEntry("ids[]", id.c_str());
    addEntry("giftid", giftId ? giftId : "");
    addEntry("gift_requestid", getRequestId().c_str());
    // An ordinary wish comes with a null type and then has no gift_type entry.
    if (!Zentik::CStringHelper::isNullOrEmpty(giftType))
        addEntry("gift_type", giftType);
    addInt64("localtime", engine::Clock::seconds());
    addBooleanInt("needNotification", notify);
}
