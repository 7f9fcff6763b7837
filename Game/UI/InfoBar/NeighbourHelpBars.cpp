/*
 * Groups the bars that go with helping a neighbour: dishes, the friend tree, fertilizing, cleaning
 * and rare seeds. They share one pattern of enter, exit, menu callback, icon and first value, and
 * most add a number update and a count change. The methods run the NOT_BUILT_YET marker and return
 * nothing, and no state passes between the classes.
 */
#include "Game/UI/InfoBar/NeighbourHelpBars.h"

#include "Engine/Platform/NotBuiltYet.h"

void CKitchenVisitBar::onEnter()
{
    NOT_BUILT_YET;
}

void CKitchenVisitBar::onExit()
{
    NOT_BUILT_YET;
}

void CKitchenVisitBar::menuCallback(engine::Object*)
{
    NOT_BUILT_YET;
}

void CKitchenVisitBar::addIcon()
{
    NOT_BUILT_YET;
}

// Unlike the other bars here, this one defines no updateNum or countChanged of its own after its
// first value.
void CKitchenVisitBar::initVal()
{
    NOT_BUILT_YET;
}

void CFriendTreeVisitBar::onEnter()
{
    NOT_BUILT_YET;
}

void CFriendTreeVisitBar::onExit()
{
    NOT_BUILT_YET;
}

void CFriendTreeVisitBar::menuCallback(engine::Object*)
{
    NOT_BUILT_YET;
}

void CFriendTreeVisitBar::addIcon()
{
    NOT_BUILT_YET;
}

void CFriendTreeVisitBar::initVal()
{
    NOT_BUILT_YET;
}

void CFriendTreeVisitBar::updateNum()
{
    NOT_BUILT_YET;
}

// The same pair of integers reaches the fertilizing, cleaning and fluid bars, so a change to this
// signature concerns their versions too.
void CFriendTreeVisitBar::countChanged(int, int)
{
    NOT_BUILT_YET;
}

void CBuddyFertilizeBar::onEnter()
{
    NOT_BUILT_YET;
}

void CBuddyFertilizeBar::onExit()
{
    NOT_BUILT_YET;
}

void CBuddyFertilizeBar::menuCallback(engine::Object*)
{
    NOT_BUILT_YET;
}

void CBuddyFertilizeBar::addIcon()
{
    NOT_BUILT_YET;
}

void CBuddyFertilizeBar::initVal()
{
    NOT_BUILT_YET;
}

void CBuddyFertilizeBar::updateNum()
{
    NOT_BUILT_YET;
}

void CBuddyFertilizeBar::countChanged(int, int)
{
    NOT_BUILT_YET;
}

void CBuddyCleanDecoBar::onEnter()
{
    NOT_BUILT_YET;
}

void CBuddyCleanDecoBar::onExit()
{
    NOT_BUILT_YET;
}

void CBuddyCleanDecoBar::menuCallback(engine::Object*)
{
    NOT_BUILT_YET;
}

void CBuddyCleanDecoBar::addIcon()
{
    NOT_BUILT_YET;
}

void CBuddyCleanDecoBar::initVal()
{
    NOT_BUILT_YET;
}

void CBuddyCleanDecoBar::updateNum()
{
    NOT_BUILT_YET;
}

void CBuddyCleanDecoBar::countChanged(int, int)
{
    NOT_BUILT_YET;
}

void CBuddyFluidBar::onEnter()
{
    NOT_BUILT_YET;
}

void CBuddyFluidBar::onExit()
{
    NOT_BUILT_YET;
}

void CBuddyFluidBar::menuCallback(engine::Object*)
{
    NOT_BUILT_YET;
}

void CBuddyFluidBar::addIcon()
{
    NOT_BUILT_YET;
}

void CBuddyFluidBar::initVal()
{
    NOT_BUILT_YET;
}

void CBuddyFluidBar::updateNum()
{
    NOT_BUILT_YET;
}

void CBuddyFluidBar::countChanged(int, int)
{
    NOT_BUILT_YET;
}

// Only the fluid bar has this second way in for changes, beside countChanged.
void CBuddyFluidBar::relationExpChanged(int)
{
    NOT_BUILT_YET;
}
