/*
 * Touch and move handling of the editor layer. The bodies run the NOT_BUILT_YET marker and call
 * nothing else in the class: the touch callbacks don't lead to startMove() or moveObjects(), and
 * the batch buttons don't lead to the methods that end or rotate a move.
 */
#include "Game/Map/Editor/GameMapEditLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

void GameMapEditLayer::onTouchBegin(engine::Touch*)
{
    NOT_BUILT_YET;
}

void GameMapEditLayer::onTouchMove(engine::Touch*)
{
    NOT_BUILT_YET;
}

void GameMapEditLayer::onTouchEnd(engine::Touch*)
{
    NOT_BUILT_YET;
}

void GameMapEditLayer::abandonSelectMove()
{
    NOT_BUILT_YET;
}

void GameMapEditLayer::successSelectMove()
{
    NOT_BUILT_YET;
}

void GameMapEditLayer::rotateSelects()
{
    NOT_BUILT_YET;
}

void GameMapEditLayer::batchActionTicketPressed(engine::Object*)
{
    NOT_BUILT_YET;
}

void GameMapEditLayer::batchActionCrossPressed(engine::Object*)
{
    NOT_BUILT_YET;
}

void GameMapEditLayer::batchActionRotatePressed(engine::Object*)
{
    NOT_BUILT_YET;
}

// False says that no move has begun, whatever was touched.
bool GameMapEditLayer::startMove(engine::Touch*)
{
    NOT_BUILT_YET;
    return false;
}

void GameMapEditLayer::moveObjects(engine::Touch*)
{
    NOT_BUILT_YET;
}

void GameMapEditLayer::clickMoveSelectObject(engine::Touch*)
{
    NOT_BUILT_YET;
}

// Both positions are taken by reference and not read, so a declaration of MapPosition is enough in
// this file.
void GameMapEditLayer::moveSelectAreaBase(const MapPosition&, const MapPosition&, bool)
{
    NOT_BUILT_YET;
}

void GameMapEditLayer::removeFromHashMap()
{
    NOT_BUILT_YET;
}

void GameMapEditLayer::removeAreaBaseFromHashMap(AreaBase*)
{
    NOT_BUILT_YET;
}
