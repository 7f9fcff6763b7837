/*
 * Answers for one decoration's record: the cleaner is an empty string, not null.
 */
#include "Game/CollectableDecoration/CollectableDecorationData.h"

#include "Engine/Platform/NotBuiltYet.h"

const char* CollectableDecorationData::getCleanPlayerSnsid() const
{
    NOT_BUILT_YET;
    return "";
}

// Read as a DecorationState, 0 means DecorationStateCanClean.
int CollectableDecorationData::getDecorationState()
{
    NOT_BUILT_YET;
    return 0;
}
