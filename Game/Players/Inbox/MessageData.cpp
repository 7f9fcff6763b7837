/*
 * Builds and holds what one inbox row shows and needs for its answer: type, gift, senders, request
 * ids, store item, and the details of a system message or family invitation. The constructors set
 * the type and sources, and later setters complete the record. Senders and request ids are lists,
 * and a row that bundles several gifts relies on both being filled in the same order.
 */
#include "Game/Players/Inbox/MessageData.h"

#include "Engine/Base/Array.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/StoreData.h"
#include "Game/Players/SendGifts/GiftData.h"

#include <cstdlib>

MessageData::MessageData() = default;

MessageData::MessageData(TypeMessage type) : m_messageType(type) {}

// Takes over the system message and deletes it with this record, so the caller must not keep
// ownership.
MessageData::MessageData(SysMsgData* message) : m_messageType(kMessageSystem), m_systemData(message) {}

MessageData::MessageData(TypeMessage type, const char* uid, const char* message, const char* itemId, GiftData* gift)
    : m_giftData(gift), m_messageType(type)
{
    addSender(uid);
    setMessage(message ? message : "");
    // The item id comes as text and is looked up by its number, so "305" asks for item 305. A null
    // id leaves the item unset.
    if (itemId)
        m_storeData = GlobalData::instance()->getStoreData(std::atoi(itemId));
}

// Leaves the type at kMessageNone; the caller has to call setMessageType before the row can be
// answered as a gift.
MessageData::MessageData(GiftData* gift, const char* uid, bool) : m_giftData(gift)
{
    addSender(uid);
}

MessageData::~MessageData() = default;

/// A known player, or a record that holds no more than the uid.
void MessageData::addSender(const char* uid)
{
    if (!uid)
        return;
    engine::Ref<PlayerData> sender = GlobalData::instance()->getUserDataByUid(uid);
    if (!sender)
    {
        // The new record is known only to this message. It isn't entered in the global data here.
        sender = engine::Ref<PlayerData>::adopt(new PlayerData);
        sender->setUid(uid);
    }
    setFriendData(sender.get());
}

void MessageData::setGiftData(GiftData* gift)
{
    m_giftData = gift;
}

void MessageData::setFriendData(engine::Array* friends)
{
    m_friendData = friends;
}

void MessageData::setStoreData(StoreData* item)
{
    m_storeData = item;
}

// Appends one sender, whereas the overload for an array replaces the whole list.
void MessageData::setFriendData(PlayerData* sender)
{
    if (!m_friendData)
        m_friendData = engine::Array::create();
    m_friendData->addObject(sender);
}

PlayerData* MessageData::getFriendData(int index) const
{
    // The cast is unchecked, so an array passed to setFriendData must hold nothing but PlayerData.
    return m_friendData ? static_cast<PlayerData*>(m_friendData->objectAtIndex(index)) : nullptr;
}

// Appends, and ignores null; the overload for a vector replaces the list.
void MessageData::setRequestId(const char* id)
{
    if (id)
        m_requestId.emplace_back(id);
}

const char* MessageData::getRequestId(int index) const
{
    // The pointer leads into the stored text and holds only until the list of ids changes.
    return index >= 0 && index < static_cast<int>(m_requestId.size()) ? m_requestId[static_cast<size_t>(index)].c_str()
                                                                      : nullptr;
}

void MessageData::setMessage(const char* text)
{
    setStringValue("message", text);
}

const char* MessageData::getMessage() const
{
    return getStringValue("message");
}

void MessageData::setFamilyData(FamilyData* family)
{
    m_familyData.reset(family);
}

bool MessageData::getIsEmpty() const
{
    return m_messageType == kMessageEmptySendGift || m_messageType == kMessageEmptyAddNeighbor ||
           m_messageType == kMessageEmptyGiftBox;
}

// Gifts, mine and garden requests and system messages fall to the default and can't be removed
// this way.
bool MessageData::canRemove() const
{
    switch (m_messageType)
    {
    case kMessageNone:
    case kMessageWish:
    case kMessageNeighborInvite:
    case kMessageCloseFriendInvite:
    case kMessageSpecialInvite:
    case kMessageFamilyInvite:
        return true;
    default:
        return false;
    }
}
