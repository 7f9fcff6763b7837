/*
 * Both cache methods ignore their arguments: loading answers null, and saving answers false.
 */
#include "Game/FarmContest/CFarmContestController.h"

#include "Engine/Platform/NotBuiltYet.h"

CFarmContestEntry* CFarmContestController::loadEntryFromCache(const char*, int)
{
    NOT_BUILT_YET;
    return nullptr;
}

bool CFarmContestController::saveEntryToCache(CFarmContestEntry*)
{
    NOT_BUILT_YET;
    return false;
}
