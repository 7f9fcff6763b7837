/*
 * Defines getter and setter pairs for five values of a gift. The setters store nothing, so the
 * getters return the same fixed values before and after them.
 */
#include "Game/sendGiftLayers/GiftData.h"

#include "Engine/Platform/NotBuiltYet.h"

// The literal lives as long as the program, so the pointer stays valid and mustn't be freed.
const char* GiftData::getGiftId() const
{
    NOT_BUILT_YET;
    return "";
}

void GiftData::setGiftId(const char*)
{
    NOT_BUILT_YET;
}

const char* GiftData::getGiftName() const
{
    NOT_BUILT_YET;
    return "";
}

void GiftData::setGiftName(const char*)
{
    NOT_BUILT_YET;
}

const char* GiftData::getPicUrl() const
{
    NOT_BUILT_YET;
    return "";
}

void GiftData::setPicUrl(const char*)
{
    NOT_BUILT_YET;
}

int GiftData::getLevel() const
{
    NOT_BUILT_YET;
    return 0;
}

void GiftData::setLevel(int)
{
    NOT_BUILT_YET;
}

bool GiftData::getIsGiftInvisible() const
{
    NOT_BUILT_YET;
    return false;
}

void GiftData::setIsGiftInvisible(bool)
{
    NOT_BUILT_YET;
}
