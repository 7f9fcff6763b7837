/*
 * All three setters leave their parameters unnamed, so the value passed in cannot be read by the
 * body; each runs only NOT_BUILT_YET.
 */
#include "Game/Store/TokenStore/CMysteryStoreConfig.h"

#include "Engine/Platform/NotBuiltYet.h"

void CMysteryStoreConfig::setItemToBuy(int)
{
    NOT_BUILT_YET;
}

// A literal 0 selects the int overload by exact match, while nullptr and string literals select
// this one.
void CMysteryStoreConfig::setItemToBuy(const char*)
{
    NOT_BUILT_YET;
}

void CMysteryStoreConfig::setTokenId(const char*)
{
    NOT_BUILT_YET;
}
