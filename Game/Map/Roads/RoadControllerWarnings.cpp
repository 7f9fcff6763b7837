/*
 * Defines RoadController's warning refresh and its nearest-road lookup, whose result is 0 for any
 * area.
 */
#include "Game/Map/Roads/RoadController.h"

#include "Engine/Platform/NotBuiltYet.h"

void RoadController::updateRoadEditWarningStatus()
{
    NOT_BUILT_YET;
}

int RoadController::getNearestRoadId(AreaBase*)
{
    NOT_BUILT_YET;
    return 0;
}
