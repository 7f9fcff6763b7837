/*
 * Gives access to one shared manager and defines its landscape and panel members, which return
 * nothing and pass the NOT_BUILT_YET marker.
 */
#include "Game/Map/Roads/LandscapeDispManager.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Library/Util/Lasting.h"

LandscapeDispManager* LandscapeDispManager::sharedInstance()
{
    // A local static is built once, even if several threads arrive here together: the others wait
    // until it is ready.
    static Zentik::Lasting<LandscapeDispManager> one;
    return one.get();
}

LandscapeDispManager::LandscapeDispManager()
{
    NOT_BUILT_YET;
}

LandscapeDispManager::~LandscapeDispManager() = default;

void LandscapeDispManager::showAddedLandscape(AreaBase*, int)
{
    NOT_BUILT_YET;
}

void LandscapeDispManager::removeAddedLandscape(AreaBase*, int)
{
    NOT_BUILT_YET;
}

void LandscapeDispManager::showRoadStaticsPanel(AreaBase*, int)
{
    NOT_BUILT_YET;
}

void LandscapeDispManager::removeRoadStaticsPanel()
{
    NOT_BUILT_YET;
}

void LandscapeDispManager::clear()
{
    NOT_BUILT_YET;
}

void LandscapeDispManager::updateLandscapeDisp(float)
{
    NOT_BUILT_YET;
}

void LandscapeDispManager::updateRoadStaticsPanel(float)
{
    NOT_BUILT_YET;
}

void LandscapeDispManager::onMenuPressed(engine::Object*)
{
    NOT_BUILT_YET;
}
