/*
 * Gives an empty string for any kitchen error code and arguments.
 */
#include "Game/Kitchen/KitchenErrorCode.h"

#include "Engine/Platform/NotBuiltYet.h"

std::string getKitchenErrorString(KitchenErrorCode, const char*, int)
{
    NOT_BUILT_YET;
    return {};
}
