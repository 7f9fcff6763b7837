/*
 * Answers queries about tiles by int index, with false for yes-or-no questions, 0 for numbers and
 * null for the block and layer pointers. Indexes are unnamed in every method, so two different
 * indexes get the same answer. The setters return nothing, so a caller gets no word on whether a
 * value was accepted.
 */
#include "Game/Map/Expansion/MapTileController.h"

#include "Engine/Platform/NotBuiltYet.h"

MapTileController::MapTileController()
{
    NOT_BUILT_YET;
}

void MapTileController::reset()
{
    NOT_BUILT_YET;
}

int MapTileController::getTileNumber()
{
    NOT_BUILT_YET;
    return 0;
}

// False for every index, so code that goes on only after a passed check stops here for any tile.
bool MapTileController::checkIndex(int)
{
    NOT_BUILT_YET;
    return false;
}

void MapTileController::setUnlocked(int)
{
    NOT_BUILT_YET;
}

bool MapTileController::isUnlocked(int)
{
    NOT_BUILT_YET;
    return false;
}

void MapTileController::setStoryID(int, int)
{
    NOT_BUILT_YET;
}

// 0 for every index, also after setStoryID was called with that index.
int MapTileController::getStoryID(int)
{
    NOT_BUILT_YET;
    return 0;
}

void MapTileController::setUnlockCondition(int, int)
{
    NOT_BUILT_YET;
}

int MapTileController::getUnlockCondition(int)
{
    NOT_BUILT_YET;
    return 0;
}

// Takes three ints in one call, while reading back goes one axis at a time through getMapPositionX
// and getMapPositionY. setSize and its two getters have the same shape.
void MapTileController::setMapPosition(int, int, int)
{
    NOT_BUILT_YET;
}

int MapTileController::getMapPositionX(int)
{
    NOT_BUILT_YET;
    return 0;
}

int MapTileController::getMapPositionY(int)
{
    NOT_BUILT_YET;
    return 0;
}

void MapTileController::setSize(int, int, int)
{
    NOT_BUILT_YET;
}

int MapTileController::getSizeX(int)
{
    NOT_BUILT_YET;
    return 0;
}

int MapTileController::getSizeY(int)
{
    NOT_BUILT_YET;
    return 0;
}

// Gives 0. From that number alone a caller can't tell whether a locked tile was found.
int MapTileController::getFirstLockedTileInOrder()
{
    NOT_BUILT_YET;
    return 0;
}

int MapTileController::getUnlockTileCount()
{
    NOT_BUILT_YET;
    return 0;
}

// Separate from getUnlockTileCount, though both give 0, so a difference or a sum of the two is 0
// as well.
int MapTileController::getUnlockTileCountTotally()
{
    NOT_BUILT_YET;
    return 0;
}

bool MapTileController::isStorySkipped(int, int)
{
    NOT_BUILT_YET;
    return false;
}

void MapTileController::setStorySkipHistory(int, int)
{
    NOT_BUILT_YET;
}

void MapTileController::addWhiteIds(int)
{
    NOT_BUILT_YET;
}

bool MapTileController::isWhiteId(int)
{
    NOT_BUILT_YET;
    return false;
}

void MapTileController::requestExpandTile(int)
{
    NOT_BUILT_YET;
}

void MapTileController::showExpandTaskPanel(int)
{
    NOT_BUILT_YET;
}

// One of two overloads: a single string picks this one and three ints pick the other. Both answer
// false.
bool MapTileController::isTileUnlocked(const std::string&)
{
    NOT_BUILT_YET;
    return false;
}

bool MapTileController::isTileUnlocked(int, int, int)
{
    NOT_BUILT_YET;
    return false;
}

// False for any three ints, as isTileUnlocked is. A false from one of them therefore doesn't imply
// a true from the other.
bool MapTileController::canUnlockTile(int, int, int)
{
    NOT_BUILT_YET;
    return false;
}

int MapTileController::getLoopNum()
{
    NOT_BUILT_YET;
    return 0;
}

int MapTileController::getExpandWidth()
{
    NOT_BUILT_YET;
    return 0;
}

int MapTileController::getExpandHeight()
{
    NOT_BUILT_YET;
    return 0;
}

// Callable on a const controller, yet the block it points to is not const. The pointer is null, so
// test it before use.
GameMapExpandBlock* MapTileController::getGameMapExpandBlock() const
{
    NOT_BUILT_YET;
    return nullptr;
}

void MapTileController::setGameMapExpandBlock(GameMapExpandBlock*)
{
    NOT_BUILT_YET;
}

GameMapExpandLayer* MapTileController::getGameMapExpandLayer() const
{
    NOT_BUILT_YET;
    return nullptr;
}

// The layer is passed as a raw pointer and isn't stored by this body, so getGameMapExpandLayer
// still gives null afterwards.
void MapTileController::setGameMapExpandLayer(GameMapExpandLayer*)
{
    NOT_BUILT_YET;
}
