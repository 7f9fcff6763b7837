#pragma once

#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Tests/Play/Player.h"

/// Where a tile's far corner is on the surface.
inline engine::Point getTilePlace(Player& player, int x, int y)
{
    return player.ask(
        [](int tileX, int tileY)
        {
            GameMap* const map = mapOnScreen();
            return *Hands::toSurface(map->convertToWorldSpace(map->convertToScreen(MapPosition(tileX, tileY))));
        },
        x, y);
}
