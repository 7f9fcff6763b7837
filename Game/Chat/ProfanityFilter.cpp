/*
 * Names its service to the shared base class and answers filter calls with constants.
 */
#include "Game/Chat/ProfanityFilter.h"
#include "Engine/Platform/NotBuiltYet.h"

ProfanityFilter::ProfanityFilter() : MessageHandleCommon("profanity_filter") {}

PofanityData* PofanityData::create(const char*, int, const char*, int)
{
    NOT_BUILT_YET;
    return nullptr;
}

// False for each argument, null and the object itself included.
bool PofanityData::equals(const PofanityData*) const
{
    NOT_BUILT_YET;
    return false;
}

// Starts no request, so neither web callback follows from this call.
void ProfanityFilter::requestProfanityFilt(const char*, const char*, bool, int, PofanityData*)
{
    NOT_BUILT_YET;
}

void ProfanityFilter::onWebRequestSuccessed(Zentik::CWebRequestBase*)
{
    NOT_BUILT_YET;
}

void ProfanityFilter::onWebRequestFailed(Zentik::CWebRequestBase*)
{
    NOT_BUILT_YET;
}
