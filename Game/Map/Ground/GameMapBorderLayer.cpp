/*
 * Defines the members of the border layer, each of which goes through the NOT_BUILT_YET marker
 * except the defaulted destructor. The two tests then answer false.
 */
#include "Game/Map/Ground/GameMapBorderLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

GameMapBorderLayer::GameMapBorderLayer(GameMap*, GameMapBorderLayer::ShowOption, bool)
{
    NOT_BUILT_YET;
}

GameMapBorderLayer::~GameMapBorderLayer() = default;

// False is the header's answer for no pictures, so a caller must check it.
bool GameMapBorderLayer::init(const engine::Point&, const engine::Point&, const engine::Point&, const engine::Point&,
                              int, int)
{
    NOT_BUILT_YET;
    return false;
}

void GameMapBorderLayer::addStoneRoad()
{
    NOT_BUILT_YET;
}

void GameMapBorderLayer::applyTheme(int)
{
    NOT_BUILT_YET;
}

void GameMapBorderLayer::applyThemeOnMap(engine::Sprite*, engine::Sprite*)
{
    NOT_BUILT_YET;
}

bool GameMapBorderLayer::isTileUnlocked(int, int, int)
{
    NOT_BUILT_YET;
    return false;
}

void GameMapBorderLayer::drawTile(const engine::Point&, int, int, int)
{
    NOT_BUILT_YET;
}
