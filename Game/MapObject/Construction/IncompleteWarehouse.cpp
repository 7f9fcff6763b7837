/*
 * Defines the warehouse's construction panel, which is constructed without a map object, unlike
 * IncompleteBuilding. Its functions go through NOT_BUILT_YET, and the back button and the start of
 * a touch are then answered with false.
 */
#include "Game/MapObject/Construction/IncompleteWarehouse.h"

#include "Engine/Platform/NotBuiltYet.h"

IncompleteWarehouse::IncompleteWarehouse()
{
    NOT_BUILT_YET;
}

IncompleteWarehouse::~IncompleteWarehouse() = default;

void IncompleteWarehouse::completeWarehouse()
{
    NOT_BUILT_YET;
}

void IncompleteWarehouse::onEnter()
{
    NOT_BUILT_YET;
}

void IncompleteWarehouse::onExit()
{
    NOT_BUILT_YET;
}

void IncompleteWarehouse::close()
{
    NOT_BUILT_YET;
}

bool IncompleteWarehouse::respondToBackBtn()
{
    NOT_BUILT_YET;
    // False here doesn't depend on whether close has been called before.
    return false;
}

bool IncompleteWarehouse::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void IncompleteWarehouse::initLabel()
{
    NOT_BUILT_YET;
}

void IncompleteWarehouse::menuCallBack(engine::Object*)
{
    NOT_BUILT_YET;
}

void IncompleteWarehouse::rcBarMenuCallback(engine::Object*)
{
    NOT_BUILT_YET;
}
