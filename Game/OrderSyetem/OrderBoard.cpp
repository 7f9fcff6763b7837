/*
 * Defines the order board as a map area with its own shaking, hit tests and touch methods. The
 * constructor passes its record on to AreaBase, and the hit tests come in pairs, one for a touch
 * and one for a point.
 */
#include "Game/OrderSyetem/OrderBoard.h"

#include "Engine/Platform/NotBuiltYet.h"

OrderBoard::OrderBoard(AreaData* record) : AreaBase(record)
{
    NOT_BUILT_YET;
}

OrderBoard::~OrderBoard() = default;

void OrderBoard::startAutoShake()
{
    NOT_BUILT_YET;
}

void OrderBoard::stopAutoShake()
{
    NOT_BUILT_YET;
}

void OrderBoard::shake()
{
    NOT_BUILT_YET;
}

void OrderBoard::openUI()
{
    NOT_BUILT_YET;
}

bool OrderBoard::isInBoardBoundingBox(engine::Touch*)
{
    NOT_BUILT_YET;
    return false;
}

// Separate from the touch overload: neither forwards to the other, so a change to the hit test has
// to be made in both.
bool OrderBoard::isInBoardBoundingBox(const engine::Point&)
{
    NOT_BUILT_YET;
    return false;
}

bool OrderBoard::isAreaBaseTouched(engine::Touch*)
{
    NOT_BUILT_YET;
    return false;
}

bool OrderBoard::isAreaBaseTouched(const engine::Point&)
{
    NOT_BUILT_YET;
    return false;
}

// False declines the touch under the cocos2d-x convention, so the moved and ended methods below
// don't follow for it.
bool OrderBoard::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void OrderBoard::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void OrderBoard::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}
