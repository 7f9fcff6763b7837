/*
 * Holds the editor's members for dragged roads and the nail; they return nothing, and the
 * NOT_BUILT_YET marker is their whole body. The rest of the class is in GameMapRoadsEditor.cpp.
 */
#include "Game/Map/Roads/GameMapRoadsEditor.h"

#include "Engine/Platform/NotBuiltYet.h"

void GameMapRoadsEditor::tickBuyRoads()
{
    NOT_BUILT_YET;
}

void GameMapRoadsEditor::tickBuyRoadsCancel()
{
    NOT_BUILT_YET;
}

void GameMapRoadsEditor::addNewDragRoads(const MapPosition&)
{
    NOT_BUILT_YET;
}

void GameMapRoadsEditor::addToGameMapTemp(int, int, int)
{
    NOT_BUILT_YET;
}

void GameMapRoadsEditor::addNail(const MapPosition&)
{
    NOT_BUILT_YET;
}

void GameMapRoadsEditor::setNailPosition(const MapPosition&)
{
    NOT_BUILT_YET;
}

void GameMapRoadsEditor::removeNail()
{
    NOT_BUILT_YET;
}

void GameMapRoadsEditor::clearDrag()
{
    NOT_BUILT_YET;
}
