/*
 * Alpha and step are both ints; init() takes alpha first.
 */
#include "Game/Fx/Weather/DarkeningOverlay.h"

#include "Engine/Platform/NotBuiltYet.h"

void DarkeningOverlay::init(int, int)
{
    NOT_BUILT_YET;
}

void DarkeningOverlay::setAlpha(int)
{
    NOT_BUILT_YET;
}

void DarkeningOverlay::draw()
{
    NOT_BUILT_YET;
}
