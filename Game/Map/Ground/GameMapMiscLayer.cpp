/*
 * The factory answers null and init() answers false, after the NOT_BUILT_YET marker.
 */
#include "Game/Map/Ground/GameMapMiscLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

// Callers must test the pointer before they use it.
GameMapMiscLayer* GameMapMiscLayer::createInstance(GameMap*)
{
    NOT_BUILT_YET;
    return nullptr;
}

bool GameMapMiscLayer::init(GameMap*)
{
    NOT_BUILT_YET;
    return false;
}

void GameMapMiscLayer::update(GameMap*)
{
    NOT_BUILT_YET;
}

void GameMapMiscLayer::check(engine::Node*, GameMap*)
{
    NOT_BUILT_YET;
}
