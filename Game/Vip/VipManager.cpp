/*
 * Receives VipManager's callbacks, queries and panel requests. The callbacks for web requests,
 * alert buttons and forced posts end in their own bodies and do not pass on to onRequestFinished
 * or onRequestDone. The queries return 0 or false and share no state with the methods that claim
 * or add.
 */
#include "Game/Vip/VipManager.h"

#include "Engine/Platform/NotBuiltYet.h"

void VipManager::onWebRequestSuccessed(Zentik::CWebRequestBase*)
{
    NOT_BUILT_YET;
}

void VipManager::clickedButtonAtIndex(int, QMAlertWindow*)
{
    NOT_BUILT_YET;
}

void VipManager::onForcePostFinished(int)
{
    NOT_BUILT_YET;
}

int VipManager::getCurrLevel()
{
    NOT_BUILT_YET;
    return 0;
}

int VipManager::getCurrVipPoints()
{
    NOT_BUILT_YET;
    return 0;
}

int VipManager::getLevelPoints(int)
{
    NOT_BUILT_YET;
    return 0;
}

// Answers false on each call, so a caller that loops until the top level is reached needs a bound
// of its own.
bool VipManager::reachMaxVipLevel()
{
    NOT_BUILT_YET;
    return false;
}

// Both parameters are ints, so swapped arguments still compile. The same goes for
// updatePowerLimit.
void VipManager::vipLevelUp(int, int)
{
    NOT_BUILT_YET;
}

void VipManager::updatePowerLimit(int, int)
{
    NOT_BUILT_YET;
}

bool VipManager::isLoginPointsClaimed()
{
    NOT_BUILT_YET;
    return false;
}

void VipManager::claimLoginPoints()
{
    NOT_BUILT_YET;
}

int VipManager::getCurrPackNum()
{
    NOT_BUILT_YET;
    return 0;
}

int VipManager::getAwailablePackNum()
{
    NOT_BUILT_YET;
    return 0;
}

void VipManager::addPackClaimedNum(int)
{
    NOT_BUILT_YET;
}

bool VipManager::isDailyVipClaimed()
{
    NOT_BUILT_YET;
    return false;
}

void VipManager::requestPackItems(int)
{
    NOT_BUILT_YET;
}

// Neither keeps nor deletes the object it is given, so the call does not end that object's life.
void VipManager::onRequestFinished(GetVipPackData*)
{
    NOT_BUILT_YET;
}

// Has the same parameter list as VipPackPanel::onVipPackRequestDone, so a change of types here
// must be matched there.
void VipManager::onRequestDone(VipManager::VipRequestStatus, const std::string&)
{
    NOT_BUILT_YET;
}

void VipManager::showVipPanel(const char*)
{
    NOT_BUILT_YET;
}

void VipManager::showMoreVipLevelPanel()
{
    NOT_BUILT_YET;
}

void VipManager::playPointsAddedAnim(int)
{
    NOT_BUILT_YET;
}
