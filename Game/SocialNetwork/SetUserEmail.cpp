/*
 * Runs NOT_BUILT_YET on construction and in process(), without reading either argument.
 */
#include "Game/SocialNetwork/SetUserEmail.h"

#include "Engine/Platform/NotBuiltYet.h"

SetUserEmail::SetUserEmail(const std::string&)
{
    NOT_BUILT_YET;
}

void SetUserEmail::process(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}
