/*
 * Defines the construction panel of a map object: completion checks, prices, buttons and labels.
 * Each function goes through NOT_BUILT_YET; checks then return false, the price type and remaining
 * price 0, and the time text an empty string. The panel is also what an IncompleteBuildingCell is
 * constructed with, so it has to outlive its cells.
 */
#include "Game/MapObject/Construction/IncompleteBuilding.h"

#include "Engine/Platform/NotBuiltYet.h"

IncompleteBuilding::IncompleteBuilding(AreaBase*)
{
    NOT_BUILT_YET;
}

IncompleteBuilding::~IncompleteBuilding() = default;

// The callback comes by reference and has no name here, so nothing of it is held after the call
// returns.
void IncompleteBuilding::setBuildCompleteFunc(const engine::Callback<int>&)
{
    NOT_BUILT_YET;
}

void IncompleteBuilding::askFriend(int, int)
{
    NOT_BUILT_YET;
}

bool IncompleteBuilding::checkForCompleteBuilding(int, int, bool)
{
    NOT_BUILT_YET;
    // The arguments don't affect the answer, which agrees with checkIsCompleted.
    return false;
}

bool IncompleteBuilding::checkIsCompleted()
{
    NOT_BUILT_YET;
    return false;
}

int IncompleteBuilding::checkPriceType()
{
    NOT_BUILT_YET;
    return 0;
}

bool IncompleteBuilding::checkCanSkipByRc()
{
    NOT_BUILT_YET;
    return false;
}

int IncompleteBuilding::getTotalRemainingPrice()
{
    NOT_BUILT_YET;
    // Ask checkCanSkipByRc first: a price of 0 next to its false doesn't mean that skipping is
    // free.
    return 0;
}

void IncompleteBuilding::spendRCToComplete()
{
    NOT_BUILT_YET;
}

void IncompleteBuilding::buildingCompletedAction()
{
    NOT_BUILT_YET;
}

void IncompleteBuilding::completeWarehouse()
{
    NOT_BUILT_YET;
}

void IncompleteBuilding::onEnter()
{
    NOT_BUILT_YET;
}

void IncompleteBuilding::onExit()
{
    NOT_BUILT_YET;
}

void IncompleteBuilding::close()
{
    NOT_BUILT_YET;
}

bool IncompleteBuilding::respondToBackBtn()
{
    NOT_BUILT_YET;
    return false;
}

bool IncompleteBuilding::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void IncompleteBuilding::clickedButtonAtIndex(int, QMAlertWindow*)
{
    NOT_BUILT_YET;
}

void IncompleteBuilding::addCellsBackground()
{
    NOT_BUILT_YET;
}

void IncompleteBuilding::addHead()
{
    NOT_BUILT_YET;
}

void IncompleteBuilding::addQuestionMark()
{
    NOT_BUILT_YET;
}

void IncompleteBuilding::addEventDescription()
{
    NOT_BUILT_YET;
}

std::string IncompleteBuilding::getLeftTimeString()
{
    NOT_BUILT_YET;
    // Returned by value, so the text belongs to the caller and stays valid after the panel is
    // gone.
    return {};
}

void IncompleteBuilding::updateTimeLabel(float)
{
    NOT_BUILT_YET;
}

void IncompleteBuilding::initCompleteBtn()
{
    NOT_BUILT_YET;
}

void IncompleteBuilding::updateCompleteButton(engine::MenuItemSprite*)
{
    NOT_BUILT_YET;
}

void IncompleteBuilding::menuCallBack(engine::Object*)
{
    NOT_BUILT_YET;
}

void IncompleteBuilding::rcBarMenuCallback(engine::Object*)
{
    NOT_BUILT_YET;
}
