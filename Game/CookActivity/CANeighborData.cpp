/*
 * Gives clear() and parse() bodies that consist only of NOT_BUILT_YET.
 */
#include "Game/CookActivity/CANeighborData.h"

#include "Engine/Platform/NotBuiltYet.h"

void CANeighborData::clear()
{
    NOT_BUILT_YET;
}

void CANeighborData::parse(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}
