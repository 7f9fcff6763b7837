/*
 * Wraps the key-value storage of DataBase in named accessors for one gift and offers them to
 * scripts. The object has no fields of its own, so each getter and its setter must use the same
 * key.
 */
#include "Game/Players/SendGifts/GiftData.h"

#include "Engine/Script/ScriptClass.h"

const char* GiftData::getGiftId() const
{
    return getStringValue("giftId");
}

void GiftData::setGiftId(const char* id)
{
    setStringValue("giftId", id);
}

const char* GiftData::getGiftName() const
{
    return getStringValue("giftName");
}

void GiftData::setGiftName(const char* name)
{
    setStringValue("giftName", name);
}

const char* GiftData::getPicUrl() const
{
    return getStringValue("giftPicUrl");
}

void GiftData::setPicUrl(const char* url)
{
    setStringValue("giftPicUrl", url);
}

int GiftData::getLevel() const
{
    return getIntValue("giftLevel");
}

void GiftData::setLevel(int level)
{
    setIntValue("giftLevel", level);
}

bool GiftData::getIsGiftInvisible() const
{
    return getBoolValue("giftinvisible");
}

void GiftData::setIsGiftInvisible(bool invisible)
{
    // Stored as an integer, 1 for hidden and 0 for shown, while the getter reads the same key as a
    // boolean.
    setIntValue("giftinvisible", invisible);
}

// Registers the class when the static objects are initialized. Scripts find the methods by these
// strings, so renaming one breaks the scripts that call it; a new accessor must be added here to
// be visible to them.
static const auto binding = engine::ScriptClass<GiftData, DataBase>("Game", "GiftData")
                                .constructor()
                                .method("getGiftId", &GiftData::getGiftId)
                                .method("setGiftId", &GiftData::setGiftId)
                                .method("getGiftName", &GiftData::getGiftName)
                                .method("setGiftName", &GiftData::setGiftName)
                                .method("getPicUrl", &GiftData::getPicUrl)
                                .method("setPicUrl", &GiftData::setPicUrl)
                                .method("getLevel", &GiftData::getLevel)
                                .method("setLevel", &GiftData::setLevel)
                                .method("getIsGiftInvisible", &GiftData::getIsGiftInvisible)
                                .method("setIsGiftInvisible", &GiftData::setIsGiftInvisible);
