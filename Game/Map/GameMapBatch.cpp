/*
 * Takes the batch editing commands. setBatchActionChecked and batchSellSelectSeeds answer false,
 * and the others return nothing.
 */
#include "Game/Map/GameMap.h"

#include "Engine/Platform/NotBuiltYet.h"

void GameMap::setBatchActionEnabled(bool)
{
    NOT_BUILT_YET;
}

bool GameMap::setBatchActionChecked(bool)
{
    NOT_BUILT_YET;
    return false;
}

void GameMap::batchMoveObjs(engine::Touch*)
{
    NOT_BUILT_YET;
}

void GameMap::batchActionTicketPressed()
{
    NOT_BUILT_YET;
}

void GameMap::batchActionCrossPressed()
{
    NOT_BUILT_YET;
}

bool GameMap::batchSellSelectSeeds()
{
    NOT_BUILT_YET;
    return false;
}

void GameMap::sellBatchObjs()
{
    NOT_BUILT_YET;
}

// Shares its name with the overload that takes a QMAlertWindow. The window type tells them apart,
// and this one has an extra bool.
void GameMap::clickedButtonAtIndex(int, QMCheckWindow*, bool)
{
    NOT_BUILT_YET;
}
