/*
 * Accepts point changes and answers perk queries with fixed values, 0 or false. The queries do not
 * read anything that the setters and adders leave behind, so their order does not matter here.
 */
#include "Game/Vip/VipData.h"

#include "Engine/Platform/NotBuiltYet.h"

void VipData::setVipPoints(int)
{
    NOT_BUILT_YET;
}

void VipData::addVipPoints(int)
{
    NOT_BUILT_YET;
}

// Takes a float where addVPByConsumption takes an int: 4.99 arrives here with its fraction, but
// would reach the other as 4.
void VipData::addVPByCharge(float)
{
    NOT_BUILT_YET;
}

void VipData::addVPByConsumption(int)
{
    NOT_BUILT_YET;
}

// Const, so asking for the points of a charge leaves the object's ordinary members alone. The
// result is a whole number although the amount may have a fraction.
int VipData::caculateVipPointForCharging(float) const
{
    NOT_BUILT_YET;
    return 0;
}

int VipData::getNumOfPacks() const
{
    NOT_BUILT_YET;
    return 0;
}

int VipData::getNumOfQuickTransfer() const
{
    NOT_BUILT_YET;
    return 0;
}

int VipData::getIncreasedPowerLimit() const
{
    NOT_BUILT_YET;
    return 0;
}

int VipData::getNumOfDishes() const
{
    NOT_BUILT_YET;
    return 0;
}

int VipData::getFarmSign() const
{
    NOT_BUILT_YET;
    return 0;
}

bool VipData::isVipRodUnlocked() const
{
    NOT_BUILT_YET;
    return false;
}

bool VipData::isAcceptAllUnlocked() const
{
    NOT_BUILT_YET;
    return false;
}

bool VipData::isSendAllUnlocked() const
{
    NOT_BUILT_YET;
    return false;
}
