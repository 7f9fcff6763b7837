/*
 * Implements the road editor's mode switches, touch handling, window answers and tile checks. Tile
 * checks answer false and the working item is 0, after the NOT_BUILT_YET marker. Entering and
 * leaving the scene go on to the base Node.
 */
#include "Game/Map/Roads/GameMapRoadsEditor.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Game/Map/MapPosition.h"

GameMapRoadsEditor::GameMapRoadsEditor()
{
    NOT_BUILT_YET;
}

GameMapRoadsEditor::~GameMapRoadsEditor() = default;

void GameMapRoadsEditor::setRoadsEditState(RoadsEditState)
{
    NOT_BUILT_YET;
}

void GameMapRoadsEditor::enterToEditMode()
{
    NOT_BUILT_YET;
}

int GameMapRoadsEditor::getWorkingItemId()
{
    NOT_BUILT_YET;
    return 0;
}

void GameMapRoadsEditor::onTouchMap(engine::Touch*)
{
    NOT_BUILT_YET;
}

void GameMapRoadsEditor::onEnter()
{
    NOT_BUILT_YET;
    // Named with its class so that the base version runs instead of this override again.
    Node::onEnter();
}

void GameMapRoadsEditor::onExit()
{
    NOT_BUILT_YET;
    Node::onExit();
}

// By the usual convention of such handlers, false means that the touch is not claimed.
bool GameMapRoadsEditor::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void GameMapRoadsEditor::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void GameMapRoadsEditor::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void GameMapRoadsEditor::clickedButtonAtIndex(int, QMAlertWindow*)
{
    NOT_BUILT_YET;
}

// Differs from the overload above in its window type and the extra bool, so the window passed
// decides which one runs.
void GameMapRoadsEditor::clickedButtonAtIndex(int, QMCheckWindow*, bool)
{
    NOT_BUILT_YET;
}

void GameMapRoadsEditor::onMenuPressed(engine::Object*)
{
    NOT_BUILT_YET;
}

void GameMapRoadsEditor::touchToAddRoads(engine::Touch*)
{
    NOT_BUILT_YET;
}

void GameMapRoadsEditor::touchToRemoveRoads(engine::Touch*)
{
    NOT_BUILT_YET;
}

// The braces give tile (0, 0), by the defaults of MapPosition.
MapPosition GameMapRoadsEditor::getMapPosition(const engine::Point&)
{
    NOT_BUILT_YET;
    return {};
}

bool GameMapRoadsEditor::isNothingHere(int, int)
{
    NOT_BUILT_YET;
    return false;
}

bool GameMapRoadsEditor::canBeAddObj(int, int)
{
    NOT_BUILT_YET;
    return false;
}

// The last three parameters are references for results. They are not written when the answer is
// false, so callers must not read them then.
bool GameMapRoadsEditor::getVaildMapPositon(int, int, int, int&, int&, AreaBase*&)
{
    NOT_BUILT_YET;
    return false;
}

void GameMapRoadsEditor::addObjectToMap(int, int, int)
{
    NOT_BUILT_YET;
}

void GameMapRoadsEditor::doThebuyRoadsWork(int, int, int)
{
    NOT_BUILT_YET;
}

void GameMapRoadsEditor::addBoundsSprite()
{
    NOT_BUILT_YET;
}

void GameMapRoadsEditor::removeBoundsSprite()
{
    NOT_BUILT_YET;
}

void GameMapRoadsEditor::updateBoundsPosition(int, int, bool)
{
    NOT_BUILT_YET;
}

void GameMapRoadsEditor::updateHUDRoadsWareNumber(int)
{
    NOT_BUILT_YET;
}
