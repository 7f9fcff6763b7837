/*
 * Supplies the tile that KitchenCookbookLayer builds for favourites and search hits, reusing the
 * base cell's constructors but overriding its setup, time sprite position and favourite sign.
 */
#pragma once

#include "Game/Houses/Kitchen/KitchenCookbookCell.h"

class Cookbook;

/// Low cookbook tile for favourites and search results.
class KitchenCookbookFavorCell : public KitchenCookbookCell
{
public:
    static KitchenCookbookFavorCell* create(const Cookbook& cookbook, const engine::MenuHandler& tapped);

    using KitchenCookbookCell::KitchenCookbookCell;

    void initCell() override;
    void setTimeSpritePosition(bool finalProduct) override;
    void showFavoriteSign() override;
    void likeCookbook(int cookbookId, bool liked) override;

    void hideFavoriteSign();
};
