/*
 * Placing of floating objects in the editor layer. The methods run the NOT_BUILT_YET marker, so
 * adding, finishing and abandoning leave no floating object behind and need no order among them.
 */
#include "Game/Map/Editor/GameMapEditLayer.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Game/Map/MapPosition.h"

void GameMapEditLayer::addFloatingObject(int)
{
    NOT_BUILT_YET;
}

void GameMapEditLayer::finilazeFloatingObject()
{
    NOT_BUILT_YET;
}

void GameMapEditLayer::finilazeBatchFloatingObjects()
{
    NOT_BUILT_YET;
}

void GameMapEditLayer::abandonSelectFloating()
{
    NOT_BUILT_YET;
}

void GameMapEditLayer::enabledBatchFloating()
{
    NOT_BUILT_YET;
}

void GameMapEditLayer::rectFloating()
{
    NOT_BUILT_YET;
}

// A value-initialised position, the same as from getNextPosition(), whatever area is passed.
// Neither signals that no place was found.
MapPosition GameMapEditLayer::getNearestPosition(AreaBase*)
{
    NOT_BUILT_YET;
    return {};
}

MapPosition GameMapEditLayer::getNextPosition(AreaBase*)
{
    NOT_BUILT_YET;
    return {};
}

void GameMapEditLayer::placeToMapTicketPressed(engine::Object*)
{
    NOT_BUILT_YET;
}

void GameMapEditLayer::placeToMapCrossPressed(engine::Object*)
{
    NOT_BUILT_YET;
}

void GameMapEditLayer::placeToMapRotatePressed(engine::Object*)
{
    NOT_BUILT_YET;
}

// False keeps the batch buttons reported as disabled.
bool GameMapEditLayer::isBatchFloatingControllButtonEnabled()
{
    NOT_BUILT_YET;
    return false;
}
