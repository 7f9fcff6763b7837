/*
 * Declares a cookbook tile that extends the common cell with a countdown for limited products and
 * refreshes its favourite sign on entering the stage and when its cookbook is liked.
 */
#pragma once

#include "Game/Houses/Kitchen/KitchenCookbookCell.h"

class Cookbook;

/// Full-size cookbook tile in the list of all cookbooks.
class KitchenCookbookNormalCell : public KitchenCookbookCell
{
public:
    static KitchenCookbookNormalCell* create(const Cookbook& cookbook, const engine::MenuHandler& tapped);

    using KitchenCookbookCell::KitchenCookbookCell;

    void initCell() override;
    void setTimeSpritePosition(bool finalProduct) override;
    void showFavoriteSign() override;
    void likeCookbook(int cookbookId, bool liked) override;
    void onEnter() override;
    void onExit() override;

    void updateFavortieSign();
    void hideFavoriteSign();
    void updateLeftTime(float = 0);

private:
    void addLeftTime();

    // Null on a tile without a countdown, which the timer methods test.
    engine::Weak<engine::Label> m_leftTimeLabel;
};
