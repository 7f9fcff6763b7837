/*
 * Lays out the lower kind of cookbook tile and keeps its favourite sign up to date. initCell puts
 * the tile together from the base class's helpers when it is first filled, and likeCookbook reacts
 * to later changes.
 */
#include "Game/Houses/Kitchen/KitchenCookbookFavorCell.h"

#include "Engine/Render/Sprite.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Game/Houses/Kitchen/Cookbook.h"
#include "Game/Session/Application/GameApplication.h"

KitchenCookbookFavorCell* KitchenCookbookFavorCell::create(const Cookbook& cookbook, const engine::MenuHandler& tapped)
{
    auto* const cell = new KitchenCookbookFavorCell(cookbook);
    return engine::autoreleased(cell, cell->init(tapped));
}

void KitchenCookbookFavorCell::initCell()
{
    constexpr float lowHeight = 0.66f;
    constexpr float nameWidth = 120 - 15;
    engine::Size size = getBgPanelSize();
    size.height *= lowHeight;
    const bool isFinal = m_cookbook->isFinalProduct();
    // Sets the tile's size, by which the helpers below place their parts. The icons come last, as
    // they need the background and the tool's frame.
    addBackground(isFinal ? "kitchenpanel_7_1.png" : "kitchenpanel_7_2.png", size);
    addName(getApp()->getGraphicsContext()->adjustedScale(nameWidth));
    addUtensilFrame();
    addBarnCount({0.46f * size.width, 0.15f * size.height}, {0.65f * size.width, 0.15f * size.height});
    addOrRemoveMask();
    addTimeLabelForTimeLimitedCookbook(isFinal);
    showFavoriteSign();
    loadIcon();
}

void KitchenCookbookFavorCell::setTimeSpritePosition(bool)
{
    m_timeSprite->setScale(0.8f);
    // The clock has the same place for final and other products, so the argument is ignored.
    m_timeSprite->setPosition(0.23f * getContentSize().width, 0.63f * getContentSize().height);
}

void KitchenCookbookFavorCell::showFavoriteSign()
{
    showFavoriteSignAt({0.85f, 0.65f});
}

void KitchenCookbookFavorCell::hideFavoriteSign()
{
    hideSign();
}

void KitchenCookbookFavorCell::likeCookbook(int cookbookId, bool liked)
{
    // The signal isn't meant for one tile alone, so the id is compared. An unfilled tile can skip
    // it, because initCell reads the favourite state itself.
    if (cookbookId != m_cookbookId || !isInited())
        return;
    // showFavoriteSign asks the config again, so the config must hold the new state before the
    // signal is sent.
    if (liked)
        showFavoriteSign();
    else
        hideFavoriteSign();
}
