/*
 * These questions about gifts run the NOT_BUILT_YET macro and give the same answer for any item:
 * false, or a value-initialised GIFT_TYPE.
 */
#include "Game/GiftBoxLayers/GiftUtils.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Game/GiftBoxLayers/CGiftService.h"

namespace GiftUtils
{
bool isBarnStoredGift(StoreData*)
{
    NOT_BUILT_YET;
    return false;
}

bool isUsableGift(StoreData*)
{
    NOT_BUILT_YET;
    return false;
}

bool isMapObjectGift(StoreData*)
{
    NOT_BUILT_YET;
    return false;
}

GIFT_TYPE getGiftType(StoreData*)
{
    NOT_BUILT_YET;
    return {};
}

bool isLuckybox(const std::string&)
{
    NOT_BUILT_YET;
    return false;
}

bool isInGiftUseScene(const std::string&)
{
    NOT_BUILT_YET;
    return false;
}

// False for both orders of a pair means that neither comes first, so a sort that uses this treats
// all gifts as equal.
bool GiftCompare(const std::string&, const std::string&)
{
    NOT_BUILT_YET;
    return false;
}
}
