/*
 * Answers each limit lookup with null after NOT_BUILT_YET, so callers must test the pointer.
 */
#include "Game/Store/CLimitedShopItemContext.h"

#include "Engine/Platform/NotBuiltYet.h"

LimitConfig* CLimitedShopItemContext::getLimitConfig(int) const
{
    NOT_BUILT_YET;
    return nullptr;
}
