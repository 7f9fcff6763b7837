/*
 * Returns an empty string, whatever text it is given.
 */
#include "Game/WebService/RequestToken.h"

#include "Engine/Platform/NotBuiltYet.h"

std::string requestToken(const std::string&)
{
    NOT_BUILT_YET;
    return {};
}
