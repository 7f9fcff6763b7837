/*
 * Fetches neighbour, special and family invitations and puts them into the shared lists of
 * GlobalData. Each reader empties its list before filling it, so a new answer replaces the
 * previous one. process then takes the counts from the finished lists, adds them to the message
 * total and ends the request; onEnd tells the listeners.
 */
#include "Game/Players/Inbox/Requests/GetAllMessageData.h"

#include "Engine/Base/Array.h"
#include "Framework/Serialize/DataRange.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Players/Inbox/MessageData.h"
#include "Game/Players/Inbox/Requests/MessageEntries.h"
#include "Game/Session/Application/GameApplication.h"

#include <cstdlib>
#include <memory>
#include <string_view>

using engine::Ref;
using Zentik::DataElements;
using Zentik::IDataObject;

namespace
{
/// Someone whom the player may not know yet.
void addSender(IDataObject* entry, MessageData& message)
{
    const auto sender = Ref<PlayerData>::adopt(new PlayerData);
    sender->setUid(entry->getString("snsid", ""));
    sender->setIntUserId(entry->tryGetInt64("uid"));
    sender->setDisplayId(entry->getString("displayid", ""));
    // A missing level is read as an empty text, which atoi turns into 0.
    sender->setLevel(std::atoi(entry->getString("level", "")));
    message.setFriendData(sender.get());
    describeSender(entry, message);
}

// Neighbour and close-friend requests share one list and differ only in the type of their message.
void readNeighborInvites(IDataObject* entries, engine::Array& messages)
{
    messages.removeAll();
    for (IDataObject* const entry : DataElements(entries))
    {
        IDataObject* const uid = entry->getObject("snsid");
        // Entries without a textual uid are skipped. The counts in process come from the list, so
        // they leave these out too.
        if (!uid || !uid->isString())
            continue;
        // A missing "from" makes it an ordinary neighbour request.
        const bool isForCloseFriend = std::string_view(entry->getString("from", "")) == "close_friend";
        MessageData* const message = engine::autoreleased(
            new MessageData(isForCloseFriend ? kMessageCloseFriendInvite : kMessageNeighborInvite));
        addSender(entry, *message);
        message->setMessage(entry->getString("message", ""));
        messages.addObject(message);
    }
}

void readSpecialInvites(IDataObject* entries, engine::Array& messages)
{
    messages.removeAll();
    for (IDataObject* const entry : DataElements(entries))
    {
        // The message takes the item as text: 42 becomes "42", and a missing item becomes "0".
        const std::string item = std::to_string(entry->tryGetInt32("item_id", 0));
        MessageData* const message =
            engine::autoreleased(new MessageData(kMessageSpecialInvite, entry->getString("snsid", ""),
                                                 entry->getString("message", ""), item.c_str(), nullptr));
        describeSender(entry, *message);
        messages.addObject(message);
    }
}

void readFamilyInvites(IDataObject* entries, engine::Array& messages)
{
    messages.removeAll();
    for (IDataObject* const entry : DataElements(entries))
    {
        // Held by a unique_ptr while it is filled, so that it is freed if something throws before
        // the message takes it.
        auto family = std::make_unique<FamilyData>();
        family->familyId = entry->getString("familyId", "");
        family->familyName = entry->getString("familyName", "");
        family->familyIcon = entry->getInt32("familyIcon", 0);
        family->toUid = entry->getInt32("toUid", 0);
        family->reqUid = entry->getInt32("reqUid", 0);
        family->sendTime = entry->getUInt32("sendTime", 0);
        family->reqUserName = entry->getString("reqUserName", "");
        MessageData* const message = engine::autoreleased(new MessageData(kMessageFamilyInvite));
        // release gives up ownership here; from now on the data belongs with the message.
        message->setFamilyData(family.release());
        messages.addObject(message);
    }
}
}

GetAllMessageData::GetAllMessageData()
{
    initWithMobile();
    setRequestType("getAllMessage");
    addActionParams("getAllRequests", true);
}

void GetAllMessageData::process(IDataObject* root)
{
    GlobalData& data = *GlobalData::instance();
    readNeighborInvites(root->getObject("neighborsInvites"), *data.messageNeighbourList);
    readSpecialInvites(root->getObject("specialInvites"), *data.messageSpecialList);
    readFamilyInvites(root->getObject("familyInvites"), *data.messageFamilyList);

    // Counted only after all three readers have run, since they empty and refill the lists.
    const int neighbors = data.messageNeighbourList->count();
    const int special = data.messageSpecialList->count();
    const int families = data.messageFamilyList->count();
    data.setNeighbourInviteNum(neighbors);
    data.setSpecialNum(special);
    data.setFamilyInviteNum(families);
    // Adds to the total instead of replacing it: 2, 1 and 0 invitations on top of 5 messages give
    // 8.
    data.setMessageCount(neighbors + special + families + data.getMessageCount());
    end(true);
}

void GetAllMessageData::onEnd(bool)
{
    // Sent after a failure as well, and the event carries nothing to tell the two apart.
    getApp()->getEventCenter()->sigAllMessageDataDone();
}
