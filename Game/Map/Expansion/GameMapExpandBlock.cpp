/*
 * Grid of expansion tiles: looking tiles up, asking whether land is open, showing boards and
 * arrows, and opening the expansion dialog. Apart from the defaulted destructor, the bodies hold
 * only the NOT_BUILT_YET marker, and results are constants. Tile lookups give null, while the lock
 * questions don't share one answer, so each has to be read for itself.
 */
#include "Game/Map/Expansion/GameMapExpandBlock.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Game/Map/MapPosition.h"

GameMapExpandBlock::GameMapExpandBlock()
{
    NOT_BUILT_YET;
}

GameMapExpandBlock::~GameMapExpandBlock() = default;

void GameMapExpandBlock::setTilesCount(int, int)
{
    NOT_BUILT_YET;
}

void GameMapExpandBlock::initTiles()
{
    NOT_BUILT_YET;
}

// One of two overloads: this one takes a pair of numbers, the other a single index. Dropping an
// argument still compiles but picks the other lookup.
GameMapExpandTile* GameMapExpandBlock::getTile(int, int)
{
    NOT_BUILT_YET;
    return nullptr;
}

// MapPosition is returned by value, which is why its header is included above.
MapPosition GameMapExpandBlock::convertToTilePositon(int, int)
{
    NOT_BUILT_YET;
    return {};
}

void GameMapExpandBlock::initExpand(int, int)
{
    NOT_BUILT_YET;
}

void GameMapExpandBlock::onEnter()
{
    NOT_BUILT_YET;
}

void GameMapExpandBlock::onExit()
{
    NOT_BUILT_YET;
}

void GameMapExpandBlock::expand()
{
    NOT_BUILT_YET;
}

void GameMapExpandBlock::blinkTile(bool)
{
    NOT_BUILT_YET;
}

bool GameMapExpandBlock::canExpand()
{
    NOT_BUILT_YET;
    return false;
}

void GameMapExpandBlock::closeExpandDialogCallBack(bool)
{
    NOT_BUILT_YET;
}

// Answers false where isMapPositionUnlocked answers true: for (2, 3) the two give opposite
// results, so one can't stand in for the other.
bool GameMapExpandBlock::isUnlocked(int, int)
{
    NOT_BUILT_YET;
    return false;
}

// True for any id, unknown ones included, so this query never blocks a caller.
bool GameMapExpandBlock::isAreaBaseUnlocked(int)
{
    NOT_BUILT_YET;
    return true;
}

// True for any position, negative coordinates included, as no bounds are tested. It fits with
// isMapPosintonUnlocking, which says that no position is in the middle of being unlocked.
bool GameMapExpandBlock::isMapPositionUnlocked(int, int)
{
    NOT_BUILT_YET;
    return true;
}

bool GameMapExpandBlock::isMapPosintonUnlocking(int, int)
{
    NOT_BUILT_YET;
    return false;
}

// Gives 0, not a negative number, so the result doesn't show whether the position lies on a tile.
int GameMapExpandBlock::getMapPositionTileIdx(int, int)
{
    NOT_BUILT_YET;
    return 0;
}

GameMapExpandTile* GameMapExpandBlock::getTile(int)
{
    NOT_BUILT_YET;
    return nullptr;
}

GameMapExpandTile* GameMapExpandBlock::getTileByMapPos(int, int)
{
    NOT_BUILT_YET;
    return nullptr;
}

// Results go into a std::set, which holds a tile once even if it is inserted twice. The set isn't
// cleared, so entries from an earlier call remain.
void GameMapExpandBlock::getAreaBaseOccupancyTiles(std::set<GameMapExpandTile*>&, AreaBase*)
{
    NOT_BUILT_YET;
}

// Null for any start tile, a null one included; a loop that follows the result must stop there.
GameMapExpandTile* GameMapExpandBlock::getDependTileRecur(GameMapExpandTile*)
{
    NOT_BUILT_YET;
    return nullptr;
}

GameMapExpandTile* GameMapExpandBlock::getCurrentDependTile()
{
    NOT_BUILT_YET;
    return nullptr;
}

void GameMapExpandBlock::initWoodBoards()
{
    NOT_BUILT_YET;
}

void GameMapExpandBlock::refreshWoodBoard()
{
    NOT_BUILT_YET;
}

void GameMapExpandBlock::initTilePlantAnimations()
{
    NOT_BUILT_YET;
}

void GameMapExpandBlock::setAllTilesTransparent(bool)
{
    NOT_BUILT_YET;
}

// The tile pointer isn't followed, so null is accepted. The two arrow methods after it also answer
// false, without calling this one.
bool GameMapExpandBlock::showArrow(GameMapExpandTile*)
{
    NOT_BUILT_YET;
    return false;
}

bool GameMapExpandBlock::showArrowToTile(int)
{
    NOT_BUILT_YET;
    return false;
}

bool GameMapExpandBlock::showArrowToCurrentTile()
{
    NOT_BUILT_YET;
    return false;
}

void GameMapExpandBlock::focusCurrentTile()
{
    NOT_BUILT_YET;
}

// Takes a tile, while showExpandTaskPanel takes a number; neither passes its argument to the
// other.
void GameMapExpandBlock::enterExpandLayer(GameMapExpandTile*)
{
    NOT_BUILT_YET;
}

void GameMapExpandBlock::showExpandTaskPanel(int)
{
    NOT_BUILT_YET;
}
