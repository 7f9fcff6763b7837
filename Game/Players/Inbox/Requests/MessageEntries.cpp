/*
 * Turns gift and wish entries of the server's answers into message rows, giving absent fields a
 * default.
 */
#include "Game/Players/Inbox/Requests/MessageEntries.h"

#include "Framework/Serialize/IDataObject.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Players/Inbox/MessageData.h"
#include "Game/Players/SendGifts/GiftData.h"

GiftData* readGift(Zentik::IDataObject* entry)
{
    GiftData* const gift = engine::autoreleased(new GiftData);
    // Ids are kept as text, so a missing itemid becomes "0".
    gift->setGiftId(std::to_string(entry->tryGetInt32("itemid", 0)).c_str());
    return gift;
}

MessageData* readSingleGift(Zentik::IDataObject* entry, TypeMessage type)
{
    MessageData* const message =
        engine::autoreleased(new MessageData(type, entry->getString("uid", ""), nullptr, nullptr, readGift(entry)));
    message->setRequestId(entry->getString("request_id", ""));
    describeSender(entry, *message);
    return message;
}

void describeSender(Zentik::IDataObject* entry, MessageData& message)
{
    PlayerData* const sender = message.getFriendData(0);
    // The pointers are compared: if the lookup by uid yields this very record, it is shared player
    // data and must not be overwritten.
    if (!sender || sender == GlobalData::instance()->getUserDataByUid(sender->getUid().c_str()))
        return;
    sender->setName(entry->getString("username", ""));
    sender->setPic(entry->getString("pic", ""));
    // Set only when sent, so a missing field leaves the sender's present avatar alone.
    if (entry->hasKey("avatar_selected"))
        sender->setCurrentAvatar(entry->tryGetInt32("avatar_selected", 0));
    if (entry->hasKey("avatar_frame_selected"))
        sender->setCurrentAvatarFrame(entry->tryGetInt32("avatar_frame_selected", 0));
}
