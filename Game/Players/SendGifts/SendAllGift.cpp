/*
 * Puts the whole POST request together in the constructor, so the object can be handed over for
 * sending at once. The answer goes to ParseHelper::parseOpenGraph().
 */
#include "Game/Players/SendGifts/SendAllGift.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Values.h"
#include "Engine/Platform/Clock.h"
#include "Game/Session/WebService/InitData/ParseHelper.h"
#include "Library/Util/CStringHelper.h"

SendAllGift::SendAllGift(engine::Array* receivers, const char* giftId, const char* giftType, bool notify)
{
    initWithMobile();
    setRequestType("sendGift");
    setWebMethod(Zentik::WebMethodPost);
    addGiftActionParams("sendgift");
    // A null list adds no ids, and an object that isn't an engine::String is skipped.
    if (receivers)
        for (engine::Object* const uid : *receivers)
            if (const auto* const text = dynamic_cast<engine::String*>(uid))
                addArrayEntry("ids[]", text->c_str());
    addEntry("giftid", giftId ? giftId : "");
    addEntry("gift_requestid", getRequestId().c_str());
    // For a null or empty type the entry is left out altogether instead of being sent empty.
    if (!Zentik::CStringHelper::isNullOrEmpty(giftType))
        addEntry("gift_type", giftType);
    addEntry("localtime", std::to_string(engine::Clock::seconds()).c_str());
    addEntry("needNotification", notify ? "1" : "0");
}

void SendAllGift::process(Zentik::IDataObject* root)
{
    ParseHelper::parseOpenGraph(root);
}
