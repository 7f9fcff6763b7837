/*
 * Gives the class bodies that run NOT_BUILT_YET and do nothing else with their arguments. No
 * delegate or script handler is kept, and create() returns null, so its result has to be tested
 * before use.
 */
#include "Game/Common/Util/CSwitchToBuilding.h"

#include "Engine/Platform/NotBuiltYet.h"

CSwitchToBuilding* CSwitchToBuilding::create(int, int, const MapPosition&, CSwitchToBuildingDel*)
{
    NOT_BUILT_YET;
    return nullptr;
}

void CSwitchToBuilding::purge()
{
    NOT_BUILT_YET;
}

CSwitchToBuilding::~CSwitchToBuilding() = default;

void CSwitchToBuilding::switchTo()
{
    NOT_BUILT_YET;
}

void CSwitchToBuilding::handPointTo()
{
    NOT_BUILT_YET;
}

void CSwitchToBuilding::clickedButtonAtIndex(int, QMAlertWindow*)
{
    NOT_BUILT_YET;
}

void CSwitchToBuilding::setDelegate(CSwitchToBuildingDel*)
{
    NOT_BUILT_YET;
}

void CSwitchToBuilding::registerScriptHandler(int)
{
    NOT_BUILT_YET;
}

void CSwitchToBuilding::unregisterScriptHandler()
{
    NOT_BUILT_YET;
}

CSwitchToBuilding::CSwitchToBuilding()
{
    NOT_BUILT_YET;
}
