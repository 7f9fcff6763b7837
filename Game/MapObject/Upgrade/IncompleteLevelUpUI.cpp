/*
 * Holds the method bodies of the upgrade panel. Apart from the defaulted destructor, each one
 * consists of the NOT_BUILT_YET marker, and those with a result follow it with a fixed neutral
 * value, false or 0. No member is read or changed here and no method calls another, so there is no
 * order of calls to keep.
 */
#include "Game/MapObject/Upgrade/IncompleteLevelUpUI.h"

#include "Engine/Platform/NotBuiltYet.h"

IncompleteLevelUpUI::IncompleteLevelUpUI(AreaBase*, bool)
{
    NOT_BUILT_YET;
}

IncompleteLevelUpUI::IncompleteLevelUpUI()
{
    NOT_BUILT_YET;
}

// Members and bases clean up after themselves; nothing is released by hand.
IncompleteLevelUpUI::~IncompleteLevelUpUI() = default;

// The parameters are unnamed because the body reads neither the index nor the window.
void IncompleteLevelUpUI::clickedButtonAtIndex(int, QMAlertWindow*)
{
    NOT_BUILT_YET;
}

bool IncompleteLevelUpUI::checkForCompleteBuilding(int, int, bool)
{
    NOT_BUILT_YET;
    // A function with a result must not run off its end, so a fixed value follows the marker. It
    // doesn't depend on the three arguments.
    return false;
}

bool IncompleteLevelUpUI::isLevelupFeature() const
{
    NOT_BUILT_YET;
    return false;
}

bool IncompleteLevelUpUI::checkIsCompleted()
{
    NOT_BUILT_YET;
    return false;
}

// The result is a plain int, while the cell's getPriceType() hands out a USER_PROPERTY_TYPE. A
// caller that compares the two needs a conversion.
int IncompleteLevelUpUI::checkPriceType()
{
    NOT_BUILT_YET;
    return 0;
}

bool IncompleteLevelUpUI::checkCanSkipByRc()
{
    NOT_BUILT_YET;
    return false;
}

int IncompleteLevelUpUI::getTotalRemainingPrice()
{
    NOT_BUILT_YET;
    // This 0 is a constant and not a sum over the cells, so it can't be told apart from a price
    // that is fully paid.
    return 0;
}

void IncompleteLevelUpUI::updateMenuItem()
{
    NOT_BUILT_YET;
}

void IncompleteLevelUpUI::spendRCToComplete()
{
    NOT_BUILT_YET;
}

void IncompleteLevelUpUI::buildingCompletedAction()
{
    NOT_BUILT_YET;
}

void IncompleteLevelUpUI::completeWarehouse()
{
    NOT_BUILT_YET;
}

void IncompleteLevelUpUI::askFriend(int, int)
{
    NOT_BUILT_YET;
}

void IncompleteLevelUpUI::showMachineGuideLayer(int)
{
    NOT_BUILT_YET;
}

bool IncompleteLevelUpUI::checkIsNeedShowCollectMachine(int)
{
    NOT_BUILT_YET;
    return false;
}

void IncompleteLevelUpUI::onEnter()
{
    NOT_BUILT_YET;
}

void IncompleteLevelUpUI::onExit()
{
    NOT_BUILT_YET;
}

void IncompleteLevelUpUI::close()
{
    NOT_BUILT_YET;
}

bool IncompleteLevelUpUI::respondToBackBtn()
{
    NOT_BUILT_YET;
    // Fixed as well: the result tells the caller nothing about the state of the panel.
    return false;
}

void IncompleteLevelUpUI::initRcBar()
{
    NOT_BUILT_YET;
}

void IncompleteLevelUpUI::initTitle()
{
    NOT_BUILT_YET;
}

void IncompleteLevelUpUI::initTipsBtn()
{
    NOT_BUILT_YET;
}

void IncompleteLevelUpUI::addTipLabelForCollectMachine()
{
    NOT_BUILT_YET;
}

void IncompleteLevelUpUI::menuCallBack(engine::Object*)
{
    NOT_BUILT_YET;
}

void IncompleteLevelUpUI::rcBarMenuCallback(engine::Object*)
{
    NOT_BUILT_YET;
}

void IncompleteLevelUpUI::recordAreaCurrentLevelState()
{
    NOT_BUILT_YET;
}
