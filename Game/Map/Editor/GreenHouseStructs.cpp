/*
 * Greenhouse operations of the map editor, from registering a house with its plants to moving and
 * rotating it. The bodies hold only the NOT_BUILT_YET marker, so no call depends on an earlier one
 * and no state passes between them.
 */
#include "Game/Map/Editor/GreenHouseStructs.h"

#include "Engine/Platform/NotBuiltYet.h"

void GreenHouseStructs::addToGreenHouseAreasMap(GreenHouse*, bool)
{
    NOT_BUILT_YET;
}

// The plants come back through the caller's vector, which stays as it was passed in. An empty
// vector stays empty.
void GreenHouseStructs::getFromGreenHouseAreaMap(GreenHouse*, std::vector<Plant*>&)
{
    NOT_BUILT_YET;
}

void GreenHouseStructs::removeFromGreenHouseAreasMap(GreenHouse*)
{
    NOT_BUILT_YET;
}

void GreenHouseStructs::bringOut(GreenHouse*)
{
    NOT_BUILT_YET;
}

void GreenHouseStructs::moveGreenHouse(GreenHouse*, const MapPosition&, const MapPosition&, bool)
{
    NOT_BUILT_YET;
}

void GreenHouseStructs::rotateGreenHouse(GreenHouse*)
{
    NOT_BUILT_YET;
}

void GreenHouseStructs::finishMove(GreenHouse*)
{
    NOT_BUILT_YET;
}

// Refuses for any greenhouse, a null pointer included, as the argument is never looked at.
bool GreenHouseStructs::canMoveToBuildingArea(GreenHouse*)
{
    NOT_BUILT_YET;
    return false;
}
