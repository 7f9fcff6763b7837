#include "Game/HUD/CHUDLBBtnManager.h"

#include "Engine/Platform/NotBuiltYet.h"

CHUDLBBtnManager::CHUDLBBtnManager(HUDLayer* layer) : CHUDLayoutManager(layer)
{
    rowsUpward = true;
    stopActions = true;
}

bool CHUDLBBtnManager::updateLayerInfo()
{
    NOT_BUILT_YET;
    return false;
}
