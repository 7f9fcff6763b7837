/*
 * Defines the favourites variant of the cookbook tile by overriding the four pure virtual methods
 * of KitchenCookbookCell.
 */
#include "Game/Kitchen/KitchenCookbookFavorCell.h"

#include "Engine/Platform/NotBuiltYet.h"

// Null is returned for each cookbook, so test it before adding the tile to a page.
KitchenCookbookFavorCell* KitchenCookbookFavorCell::create(const Cookbook&, const engine::MenuHandler&)
{
    NOT_BUILT_YET;
    return nullptr;
}

void KitchenCookbookFavorCell::initCell()
{
    NOT_BUILT_YET;
}

void KitchenCookbookFavorCell::setTimeSpritePosition(bool)
{
    NOT_BUILT_YET;
}

void KitchenCookbookFavorCell::showFavoriteSign()
{
    NOT_BUILT_YET;
}

void KitchenCookbookFavorCell::likeCookbook(int, bool)
{
    NOT_BUILT_YET;
}

void KitchenCookbookFavorCell::hideFavoriteSign()
{
    NOT_BUILT_YET;
}
