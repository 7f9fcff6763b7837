/*
 * Apart from the defaulted destructor, each method runs the NOT_BUILT_YET marker and changes no
 * state of its own. Those with a result give a neutral one: create() and getHornButton() return
 * null, init() and ccTouchBegan() false.
 */
#include "Game/Neighbor/Visit/NeighbourRewardBanner.h"

#include "Engine/Platform/NotBuiltYet.h"

NeighbourRewardBanner* NeighbourRewardBanner::create(HUDLayer*)
{
    NOT_BUILT_YET;
    return nullptr;
}

// The HUD pointer isn't kept: the parameter has no name and the class declares no field for it.
NeighbourRewardBanner::NeighbourRewardBanner(HUDLayer*)
{
    NOT_BUILT_YET;
}

NeighbourRewardBanner::~NeighbourRewardBanner() = default;

bool NeighbourRewardBanner::init()
{
    NOT_BUILT_YET;
    return false;
}

void NeighbourRewardBanner::onEnter()
{
    NOT_BUILT_YET;
}

void NeighbourRewardBanner::onExit()
{
    NOT_BUILT_YET;
}

bool NeighbourRewardBanner::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void NeighbourRewardBanner::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void NeighbourRewardBanner::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void NeighbourRewardBanner::ccTouchCancelled(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void NeighbourRewardBanner::clickedButtonAtIndex(int, QMAlertWindow*)
{
    NOT_BUILT_YET;
}

// Null is a regular answer by the header, so a caller has to test the result before it uses the
// button.
MenuItemLabelImage* NeighbourRewardBanner::getHornButton() const
{
    NOT_BUILT_YET;
    return nullptr;
}

void NeighbourRewardBanner::addThisNeighborAsBuddy()
{
    NOT_BUILT_YET;
}

void NeighbourRewardBanner::removeNeighbor()
{
    NOT_BUILT_YET;
}

void NeighbourRewardBanner::addThisTempAdNeighbor()
{
    NOT_BUILT_YET;
}

void NeighbourRewardBanner::showTextAnimation(const std::string&, bool)
{
    NOT_BUILT_YET;
}

void NeighbourRewardBanner::showNextRewardBanner()
{
    NOT_BUILT_YET;
}

void NeighbourRewardBanner::showAllBoardMessage(bool)
{
    NOT_BUILT_YET;
}
