/*
 * Gives access to one shared controller for online gifts, and defines its queries and commands.
 * getInstance() keeps the controller in a static wrapper, while the other bodies go through
 * NOT_BUILT_YET. The queries then answer false or 0.
 */
#include "Game/OnlineGiftPackage/COnlineGiftPackageController.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Library/Util/Lasting.h"

COnlineGiftPackageController* COnlineGiftPackageController::getInstance()
{
    // Initialised when control first gets here, and just once. Since C++11, threads that arrive
    // together wait for that to finish.
    static Zentik::Lasting<COnlineGiftPackageController> one;
    return one.get();
}

// The wrapper is local to getInstance(), so it can't be reached by name from here.
void COnlineGiftPackageController::purgeInstance()
{
    NOT_BUILT_YET;
}

bool COnlineGiftPackageController::hasGiftToGet() const
{
    NOT_BUILT_YET;
    return false;
}

bool COnlineGiftPackageController::isPrepared()
{
    NOT_BUILT_YET;
    return false;
}

void COnlineGiftPackageController::scheduleUpdate()
{
    NOT_BUILT_YET;
}

void COnlineGiftPackageController::getReward()
{
    NOT_BUILT_YET;
}

void COnlineGiftPackageController::saveStatus()
{
    NOT_BUILT_YET;
}

void COnlineGiftPackageController::setCloseReturnHandler(int)
{
    NOT_BUILT_YET;
}

int COnlineGiftPackageController::getCloseReturnHandler() const
{
    NOT_BUILT_YET;
    return 0;
}

void COnlineGiftPackageController::doCloseReturn()
{
    NOT_BUILT_YET;
}

void COnlineGiftPackageController::updateOnlineTime(float)
{
    NOT_BUILT_YET;
}
