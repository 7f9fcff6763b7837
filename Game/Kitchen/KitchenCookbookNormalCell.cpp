/*
 * Defines the normal variant of the cookbook tile. Besides the four methods that
 * KitchenCookbookCell demands, it has its own enter and exit, favourite sign updates and a timed
 * refresh of the remaining time.
 */
#include "Game/Kitchen/KitchenCookbookNormalCell.h"

#include "Engine/Platform/NotBuiltYet.h"

KitchenCookbookNormalCell* KitchenCookbookNormalCell::create(const Cookbook&, const engine::MenuHandler&)
{
    NOT_BUILT_YET;
    return nullptr;
}

void KitchenCookbookNormalCell::initCell()
{
    NOT_BUILT_YET;
}

void KitchenCookbookNormalCell::setTimeSpritePosition(bool)
{
    NOT_BUILT_YET;
}

void KitchenCookbookNormalCell::showFavoriteSign()
{
    NOT_BUILT_YET;
}

void KitchenCookbookNormalCell::likeCookbook(int, bool)
{
    NOT_BUILT_YET;
}

// Replaces the shared tile's version, which isn't called from here.
void KitchenCookbookNormalCell::onEnter()
{
    NOT_BUILT_YET;
}

void KitchenCookbookNormalCell::onExit()
{
    NOT_BUILT_YET;
}

void KitchenCookbookNormalCell::updateFavortieSign()
{
    NOT_BUILT_YET;
}

void KitchenCookbookNormalCell::hideFavoriteSign()
{
    NOT_BUILT_YET;
}

void KitchenCookbookNormalCell::updateLeftTime(float)
{
    NOT_BUILT_YET;
}
