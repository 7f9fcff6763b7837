/*
 * Lays its icons in rows of four that stack upward from the barn button, whose position and size
 * give the first cell and the cell size.
 */
#include "Game/HUD/CHUDLBBtnManager.h"

#include "Game/HUD/HUDLayer.h"
#include "Game/HUD/HUDTag.h"

CHUDLBBtnManager::CHUDLBBtnManager(HUDLayer* layer) : CHUDLayoutManager(layer)
{
    rowsUpward = true;
    stopActions = true;
}

bool CHUDLBBtnManager::updateLayerInfo()
{
    if (layoutReady)
        return true;
    const engine::Node* const barn = hud ? hud->getBtnOnHud(HUDTag::barn) : nullptr;
    if (!barn)
        return false;
    origin = barn->getPosition();
    cellSize = barn->getContentSize();
    columns = 4;
    layoutReady = true;
    return true;
}
