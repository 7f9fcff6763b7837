/*
 * Defines the members of TipsBoard, whose bodies, apart from the defaulted destructor, are the
 * NOT_BUILT_YET macro, with null, false or an empty string after it where a result is due.
 */
#include "Game/OuterMapObject/TipsBoard.h"

#include "Engine/Platform/NotBuiltYet.h"

TipsBoard* TipsBoard::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

TipsBoard::~TipsBoard() = default;

bool TipsBoard::init()
{
    NOT_BUILT_YET;
    return false;
}

void TipsBoard::openUI()
{
    NOT_BUILT_YET;
}

std::string TipsBoard::getBuildingName()
{
    NOT_BUILT_YET;
    return {};
}

bool TipsBoard::isUnlocked()
{
    NOT_BUILT_YET;
    return false;
}

void TipsBoard::onClickedIfLocked()
{
    NOT_BUILT_YET;
}

void TipsBoard::onClickedIfUnlocked()
{
    NOT_BUILT_YET;
}

void TipsBoard::onEnter()
{
    NOT_BUILT_YET;
}

void TipsBoard::onExit()
{
    NOT_BUILT_YET;
}

void TipsBoard::setHide(bool)
{
    NOT_BUILT_YET;
}
