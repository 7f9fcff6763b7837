/*
 * Builds a gift request that carries a message: initGift takes the gift id and the notify flag,
 * then four texts are added as named entries.
 */
#include "Game/Message/Requests/SendGift.h"

SendGift::SendGift(const char* receivers, const char* giftId, const char* wishIds, const char* giftType,
                   const char* message, bool notify)
{
    initGift(giftId, notify);
    const std::pair<const char*, const char*> texts[] = {
        {"wishids[]", wishIds}, {"ids[]", receivers}, {"gift_type", giftType}, {"message", message}};
    // A null text is sent as an empty one, so all four names are present: a null message still
    // gives the entry "message" with no text.
    for (const auto& [name, text] : texts)
        addEntry(name, text ? text : "");
}
