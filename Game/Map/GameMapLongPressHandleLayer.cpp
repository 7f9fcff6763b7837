/*
 * Handles long presses on map objects through touch callbacks, edit mode timing and a waiting
 * animation. Both static accessors give null, so a caller must test the pointer before using the
 * layer. ccTouchBegan and setTouchedMenuAndAreaBase answer false, and only init passes control on
 * to the Layer base.
 */
#include "Game/Map/GameMapLongPressHandleLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

// Null here means the caller has no layer to add as a child or to hand a map to.
GameMapLongPressHandleLayer* GameMapLongPressHandleLayer::createInstance()
{
    NOT_BUILT_YET;
    return nullptr;
}

GameMapLongPressHandleLayer* GameMapLongPressHandleLayer::getInstance()
{
    NOT_BUILT_YET;
    return nullptr;
}

GameMapLongPressHandleLayer::GameMapLongPressHandleLayer()
{
    NOT_BUILT_YET;
}

GameMapLongPressHandleLayer::~GameMapLongPressHandleLayer() = default;

// The result is whatever Layer::init() reports, so a failure in the base reaches the caller. The
// qualifier keeps init from calling itself.
bool GameMapLongPressHandleLayer::init()
{
    NOT_BUILT_YET;
    return Layer::init();
}

void GameMapLongPressHandleLayer::setGameMap(GameMap*)
{
    NOT_BUILT_YET;
}

void GameMapLongPressHandleLayer::setPressedAreaBase(engine::Touch*, AreaBase*)
{
    NOT_BUILT_YET;
}

// False tells the caller that no waiting has begun, so the button press is still the caller's to
// handle.
bool GameMapLongPressHandleLayer::setTouchedMenuAndAreaBase(engine::MenuItem*, AreaBase*)
{
    NOT_BUILT_YET;
    return false;
}

void GameMapLongPressHandleLayer::setPressedLuaAreaBase(AreaBase*, const engine::Point&)
{
    NOT_BUILT_YET;
}

void GameMapLongPressHandleLayer::cancelPressedAreaBase(engine::Touch*, AreaBase*)
{
    NOT_BUILT_YET;
}

// Static, so it has no object of its own and can be called when no layer exists.
// onMoveAreaBaseEnded is the member with a similar name and does need one.
void GameMapLongPressHandleLayer::moveAreaBaseEnded()
{
    NOT_BUILT_YET;
}

void GameMapLongPressHandleLayer::registerWithTouchDispatcher()
{
    NOT_BUILT_YET;
}

bool GameMapLongPressHandleLayer::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void GameMapLongPressHandleLayer::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void GameMapLongPressHandleLayer::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void GameMapLongPressHandleLayer::ccTouchCancelled(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

// The default of 0 is given in the class and can't be repeated here. A call without an argument
// arrives as 0, which is unnamed and not read.
void GameMapLongPressHandleLayer::scheduleEnterEditMode(float)
{
    NOT_BUILT_YET;
}

void GameMapLongPressHandleLayer::unscheduleEnterEditMode()
{
    NOT_BUILT_YET;
}

// Has the same default of 0 as scheduleEnterEditMode, so it can be called directly as well as from
// a timer that passes a float.
void GameMapLongPressHandleLayer::enterEditMode(float)
{
    NOT_BUILT_YET;
}

void GameMapLongPressHandleLayer::onMoveAreaBaseEnded()
{
    NOT_BUILT_YET;
}

void GameMapLongPressHandleLayer::playWaitingAnimation()
{
    NOT_BUILT_YET;
}

void GameMapLongPressHandleLayer::stopWaitingAnimation()
{
    NOT_BUILT_YET;
}
