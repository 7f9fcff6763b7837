/*
 * Defines the landscape part of RoadController, where the two value getters return 0 without
 * consulting each other.
 */
#include "Game/Map/Roads/RoadController.h"

#include "Engine/Platform/NotBuiltYet.h"

int RoadController::getExtralLanscape()
{
    NOT_BUILT_YET;
    return 0;
}

int RoadController::getlandscapeValue()
{
    NOT_BUILT_YET;
    return 0;
}

// Writes to neither reference. Give both variables a value before the call, or they are read
// uninitialised afterwards.
void RoadController::getRoadCountAndLandscape(int&, int&)
{
    NOT_BUILT_YET;
}

void RoadController::publishLandscapeChanged(bool)
{
    NOT_BUILT_YET;
}
