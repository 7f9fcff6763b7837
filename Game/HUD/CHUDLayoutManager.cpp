#include "Game/HUD/CHUDLayoutManager.h"

#include "Engine/Platform/NotBuiltYet.h"

CHUDLayoutManager::CHUDLayoutManager(HUDLayer* layer) : hud(layer) {}

CHUDLayoutManager::~CHUDLayoutManager() = default;

bool CHUDLayoutManager::updateLayerInfo()
{
    NOT_BUILT_YET;
    return false;
}

bool CHUDLayoutManager::addHUDItem(engine::Node*, int)
{
    NOT_BUILT_YET;
    return false;
}

bool CHUDLayoutManager::removeHUDItem(engine::Node*)
{
    NOT_BUILT_YET;
    return false;
}

void CHUDLayoutManager::layout()
{
    NOT_BUILT_YET;
}

void CHUDLayoutManager::clear()
{
    NOT_BUILT_YET;
}
