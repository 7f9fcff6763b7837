/*
 * Answers cookbook queries with fixed values that agree: the count is 0, so a loop over the
 * indexes never reaches the null cookbook.
 */
#include "Game/Kitchen/KitchenUtil.h"

#include "Engine/Platform/NotBuiltYet.h"

int KitchenUtil::getCookbookCount(bool)
{
    NOT_BUILT_YET;
    return 0;
}

Cookbook* KitchenUtil::getcookbookByIndex(int, bool)
{
    NOT_BUILT_YET;
    return nullptr;
}

bool KitchenUtil::isMatchedCookBook(const Cookbook*, const std::string&)
{
    NOT_BUILT_YET;
    return false;
}
