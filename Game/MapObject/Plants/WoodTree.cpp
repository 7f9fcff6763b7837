/*
 * Builds the tree that is cut for wood on top of Tree. The record, init() and the enter and exit
 * calls go down to Tree and from there to Plant. The other methods cover growth state, cutting and
 * removal animations and two wood counts, and they do not call Tree's versions.
 */
#include "Game/MapObject/Plants/WoodTree.h"

#include "Engine/Platform/NotBuiltYet.h"

// Hides Tree::create() for calls written as WoodTree::create(), and like it can return null.
WoodTree* WoodTree::create(AreaData*)
{
    NOT_BUILT_YET;
    return nullptr;
}

WoodTree::WoodTree(AreaData* record) : Tree(record)
{
    NOT_BUILT_YET;
}

WoodTree::~WoodTree() = default;

bool WoodTree::init()
{
    NOT_BUILT_YET;
    // A false from Plant::init() comes up through Tree::init() and out of here, so the caller sees
    // one result for three levels.
    return Tree::init();
}

bool WoodTree::initBaseSprite()
{
    NOT_BUILT_YET;
    return false;
}

void WoodTree::changeState(float)
{
    NOT_BUILT_YET;
}

void WoodTree::preHarvestTree(float)
{
    NOT_BUILT_YET;
}

void WoodTree::scheduleChangeState()
{
    NOT_BUILT_YET;
}

void WoodTree::harvest()
{
    NOT_BUILT_YET;
}

void WoodTree::onEnter()
{
    NOT_BUILT_YET;
    // Goes to Tree and not straight to Plant. Skipping a level would leave out whatever Tree does
    // on entry.
    Tree::onEnter();
}

void WoodTree::onExit()
{
    NOT_BUILT_YET;
    Tree::onExit();
}

void WoodTree::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

bool WoodTree::getIsNeedBobbing()
{
    NOT_BUILT_YET;
    return false;
}

// The value ranges from 0 to 255. A larger int wraps round in the conversion: 300 arrives as 300 -
// 256 = 44.
void WoodTree::setOpacity(unsigned char)
{
    NOT_BUILT_YET;
}

void WoodTree::completedAnimationSequenceNamed(const char*)
{
    NOT_BUILT_YET;
}

void WoodTree::cutTree(int)
{
    NOT_BUILT_YET;
}

void WoodTree::playCutingAnimation()
{
    NOT_BUILT_YET;
}

void WoodTree::playRemoveAnimation()
{
    NOT_BUILT_YET;
}

bool WoodTree::loadCutTreeCCB()
{
    NOT_BUILT_YET;
    return false;
}

// The result points to a string literal, so it stays valid for the whole run and must not be
// freed. The timelines array in the header has five names by state of growth, "1" at index 0 up to
// "5" at index 4, so a name is one above its index.
const char* WoodTree::getCurrentStateTimeLine()
{
    NOT_BUILT_YET;
    return "";
}

int WoodTree::getWoodNum() const
{
    NOT_BUILT_YET;
    return 0;
}

void WoodTree::setWoodNum(int)
{
    NOT_BUILT_YET;
}

// A second count beside getWoodNum(), with its own setter. Setting one does not change the other.
int WoodTree::getCurWoodNum() const
{
    NOT_BUILT_YET;
    return 0;
}

void WoodTree::setCurWoodNum(int)
{
    NOT_BUILT_YET;
}

void WoodTree::destroy()
{
    NOT_BUILT_YET;
}
