/*
 * Accepts filter requests and their results without reading the text or the data object passed in.
 */
#include "Game/Chat/ProfanityFilterHelper.h"

#include "Engine/Platform/NotBuiltYet.h"

void ProfanityFilterHelper::requestFilter(const char*, int)
{
    NOT_BUILT_YET;
}

void ProfanityFilterHelper::onProfanity(const char*, const char*, PofanityData*)
{
    NOT_BUILT_YET;
}
