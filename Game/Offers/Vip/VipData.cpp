/*
 * Turns charges and consumption into VIP points, keeps the level in step with them, and answers
 * what that level grants. Both ways of earning end in addVipPoints, which goes through
 * setVipPoints and reports a rise in level to VipManager. The grant getters look up the stored
 * level in VipConfig at each call, so they follow a new level at once.
 */
#include "Game/Offers/Vip/VipData.h"

#include "Game/Common/Scripting/CQMLuaService.h"
#include "Game/Offers/Vip/VipConfig.h"
#include "Game/Offers/Vip/VipManager.h"
#include "Game/Session/Application/GameApplication.h"
#include "Library/Util/NearestInt.h"

#include <algorithm>
#include <cmath>

void VipData::setVipPoints(int points)
{
    m_vipPoints = std::max(0, points);
    m_vipLevel = VipConfig::inst()->calVipLevel(m_vipPoints);
}

void VipData::addVipPoints(int points)
{
    // A jump over several levels is reported once: from level 2 to 4, vipLevelUp gets 4 and 2.
    const int before = m_vipLevel;
    // Summed in 64 bits, so two large ints can't overflow before nearestInt.
    setVipPoints(nearestInt(int64_t{m_vipPoints} + points));
    if (m_vipLevel > before)
        VipManager::instance()->vipLevelUp(m_vipLevel, before);
    getApp()->getLuaService()->executeVipPointsChangedCallBack();
}

void VipData::addVPByCharge(float dollars)
{
    const int points = caculateVipPointForCharging(dollars);
    VipManager::instance()->playPointsAddedAnim(points);
    addVipPoints(points);
}

void VipData::addVPByConsumption(int rc)
{
    addVipPoints(nearestInt(int64_t{rc} * VipConfig::inst()->getCostRcPoint()));
}

int VipData::caculateVipPointForCharging(float dollars) const
{
    const float cents = dollars * 100;
    // Part of a point counts as a whole one: at a pay point of 1, 0.125 dollars are 12.5 cents and
    // give 13 points.
    return nearestInt(std::ceil(cents * static_cast<float>(VipConfig::inst()->getPayPoint())));
}

int VipData::getNumOfPacks() const
{
    return VipConfig::inst()->getNumOfPacksOnlevel(m_vipLevel) - m_packClaimedNum;
}

int VipData::getNumOfQuickTransfer() const
{
    return VipConfig::inst()->getQuickTransferNums(m_vipLevel) - m_quickUsedNum;
}

int VipData::getIncreasedPowerLimit() const
{
    return VipConfig::inst()->getTotalIncreasedPowerBylevel(m_vipLevel);
}

int VipData::getNumOfDishes() const
{
    return VipConfig::inst()->getIncreasedDishOnlevel(m_vipLevel);
}

int VipData::getFarmSign() const
{
    return VipConfig::inst()->getFarmSignOnlevel(m_vipLevel);
}

bool VipData::isVipRodUnlocked() const
{
    return VipConfig::inst()->isVipRodUnlocked(m_vipLevel);
}

bool VipData::isAcceptAllUnlocked() const
{
    return VipConfig::inst()->isAcceptAllUnlocked(m_vipLevel);
}

bool VipData::isSendAllUnlocked() const
{
    return VipConfig::inst()->isSendAllUnlocked(m_vipLevel);
}
