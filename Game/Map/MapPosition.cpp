/*
 * The four limits are not read; x and y keep their values.
 */
#include "Game/Map/MapPosition.h"

#include "Engine/Platform/NotBuiltYet.h"

void MapPosition::standardNumber(int, int, int, int)
{
    NOT_BUILT_YET;
}
