/*
 * Both functions return false and leave the output string untouched, so callers must test the
 * result before they use it.
 */
#include "Game/Application/UserDefaultsCipher.h"

#include "Engine/Platform/NotBuiltYet.h"

bool userDefaultsEncrypt(std::string_view, std::string&)
{
    NOT_BUILT_YET;
    return false;
}

bool userDefaultsDecrypt(std::string_view, std::string&)
{
    NOT_BUILT_YET;
    return false;
}
