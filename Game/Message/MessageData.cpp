/*
 * Builds and reads the record behind a message row. The constructors settle the message's type
 * first, and setters attach the gift, friend, store or family data that the type calls for.
 */
#include "Game/Message/MessageData.h"

#include "Engine/Base/Array.h"
#include "Engine/Platform/NotBuiltYet.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/StoreData.h"
#include "Game/sendGiftLayers/GiftData.h"

MessageData::MessageData() = default;

MessageData::MessageData(TypeMessage type) : m_messageType(type) {}

// Ties the system type to its data, so the two cannot disagree after construction.
MessageData::MessageData(SysMsgData* message) : m_messageType(kMessageSystem), m_systemData(message) {}

MessageData::MessageData(TypeMessage type, const char*, const char*, const char*, GiftData*) : m_messageType(type)
{
    NOT_BUILT_YET;
}

MessageData::MessageData(GiftData*, const char*, bool)
{
    NOT_BUILT_YET;
}

MessageData::~MessageData() = default;

void MessageData::setGiftData(GiftData*)
{
    NOT_BUILT_YET;
}

// Overloaded with the version for a single PlayerData, so a bare nullptr argument would be
// ambiguous and needs a cast.
void MessageData::setFriendData(engine::Array*)
{
    NOT_BUILT_YET;
}

void MessageData::setStoreData(StoreData*)
{
    NOT_BUILT_YET;
}

void MessageData::setFriendData(PlayerData*)
{
    NOT_BUILT_YET;
}

PlayerData* MessageData::getFriendData(int) const
{
    NOT_BUILT_YET;
    return nullptr;
}

void MessageData::setRequestId(const char*)
{
    NOT_BUILT_YET;
}

// The empty string is a literal: it needs no null test and must not be freed.
const char* MessageData::getRequestId(int) const
{
    NOT_BUILT_YET;
    return "";
}

void MessageData::setMessage(const char*)
{
    NOT_BUILT_YET;
}

const char* MessageData::getMessage() const
{
    NOT_BUILT_YET;
    return "";
}

void MessageData::setFamilyData(FamilyData*)
{
    NOT_BUILT_YET;
}

bool MessageData::getIsEmpty() const
{
    NOT_BUILT_YET;
    return false;
}

bool MessageData::canRemove() const
{
    NOT_BUILT_YET;
    return false;
}
