/*
 * Accepts an int in each of two calls that return nothing. The parameter is unnamed in both, so
 * its value has no effect here.
 */
#include "Game/Map/Expansion/GameMapExpandFeatureBinding.h"

#include "Engine/Platform/NotBuiltYet.h"

void GameMapExpandFeatureBinding::setDelegateExpandTile(int)
{
    NOT_BUILT_YET;
}

void GameMapExpandFeatureBinding::guideUnlockTile(int)
{
    NOT_BUILT_YET;
}
