/*
 * Runs NOT_BUILT_YET on construction and in both process() overloads, of which the one taking text
 * answers false.
 */
#include "Game/SocialNetwork/SetPlatformId.h"

#include "Engine/Platform/NotBuiltYet.h"

SetPlatformId::SetPlatformId(const std::string&)
{
    NOT_BUILT_YET;
}

void SetPlatformId::process(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

bool SetPlatformId::process(const char*)
{
    NOT_BUILT_YET;
    return false;
}
