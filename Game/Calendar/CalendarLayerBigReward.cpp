/*
 * Definitions for the calendar tab's big reward and for its image callback, each consisting of the
 * NOT_BUILT_YET macro.
 */
#include "Game/Calendar/CalendarLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

void CalendarLayer::checkBigReward()
{
    NOT_BUILT_YET;
}

void CalendarLayer::takeBigReward()
{
    NOT_BUILT_YET;
}

void CalendarLayer::internetImageReady(const char*, const char*, const char*)
{
    NOT_BUILT_YET;
}
