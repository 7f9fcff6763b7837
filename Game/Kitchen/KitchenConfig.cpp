/*
 * Answers cookbook lookups, paging and favourites with neutral results. The four finders by id,
 * product, position and index return null, the checks return false and the numbers are 0.
 */
#include "Game/Kitchen/KitchenConfig.h"

#include "Engine/Platform/NotBuiltYet.h"

int KitchenConfig::getPowerIncInterval() const
{
    NOT_BUILT_YET;
    return 0;
}

// Hands out a mutable pointer, null for each id, so test it before reading a field.
Cookbook* KitchenConfig::getCookbookById(int)
{
    NOT_BUILT_YET;
    return nullptr;
}

Cookbook* KitchenConfig::getCookbookByProductId(int)
{
    NOT_BUILT_YET;
    return nullptr;
}

Cookbook* KitchenConfig::getCookbookByPos(float)
{
    NOT_BUILT_YET;
    return nullptr;
}

Cookbook* KitchenConfig::getCookbookByIndex(int)
{
    NOT_BUILT_YET;
    return nullptr;
}

bool KitchenConfig::isDuplicateCookbook(const Cookbook&) const
{
    NOT_BUILT_YET;
    return false;
}

void KitchenConfig::addCookbook(const Cookbook&, bool)
{
    NOT_BUILT_YET;
}

void KitchenConfig::sortCookbookByPos()
{
    NOT_BUILT_YET;
}

void KitchenConfig::eraseCookbookById(int)
{
    NOT_BUILT_YET;
}

void KitchenConfig::removeExpiredTLCookbooks()
{
    NOT_BUILT_YET;
}

// The result 0 doesn't tell a first page from a product that wasn't found.
int KitchenConfig::getCookbookPageNOByProductId(int) const
{
    NOT_BUILT_YET;
    return 0;
}

void KitchenConfig::addFavoriteCookbook(int)
{
    NOT_BUILT_YET;
}

void KitchenConfig::removeFavoriteCookbook(int)
{
    NOT_BUILT_YET;
}

bool KitchenConfig::isFavoriteCookbook(int) const
{
    NOT_BUILT_YET;
    return false;
}

void KitchenConfig::clear()
{
    NOT_BUILT_YET;
}
