/*
 * Two event trackers, told apart by an extra string before the two flags.
 */
#include "Game/Guide/CGuideStatistics.h"

#include "Engine/Platform/NotBuiltYet.h"

void CGuideStatistics::trackEvent(const char*, bool, bool)
{
    NOT_BUILT_YET;
}

void CGuideStatistics::trackEvent(const char*, const char*, bool, bool)
{
    NOT_BUILT_YET;
}
