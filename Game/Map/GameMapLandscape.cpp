#include "Game/Map/GameMap.h"

#include "Engine/Platform/NotBuiltYet.h"

void GameMap::onLandscapeChanged()
{
    NOT_BUILT_YET;
}

void GameMap::delayPostLspChanged()
{
    NOT_BUILT_YET;
}

void GameMap::confirmTempRoadsPonds(const std::vector<AreaBase*>&, bool)
{
    NOT_BUILT_YET;
}
