/*
 * Runs NOT_BUILT_YET on construction and again when process() gets the reply; neither argument is
 * read.
 */
#include "Game/SocialNetwork/SetAccessToken.h"

#include "Engine/Platform/NotBuiltYet.h"

SetAccessToken::SetAccessToken(const std::string&)
{
    NOT_BUILT_YET;
}

void SetAccessToken::process(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}
