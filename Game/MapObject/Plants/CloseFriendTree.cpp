/*
 * Holds the methods of CloseFriendTree, a ContructableAreaBase made from an AreaData record. The
 * bodies consist of the NOT_BUILT_YET marker, followed by zero, false or null where a result is
 * due. Only onEnter and onExit go on to the base, so that the tree joins and leaves the scene as
 * its base does. Level, time and material answers are fixed and independent of one another.
 */
#include "Game/MapObject/Plants/CloseFriendTree.h"

#include "Engine/Platform/NotBuiltYet.h"

// Returns null without running the constructor, so a caller must check before adding the tree to
// the map.
CloseFriendTree* CloseFriendTree::create(AreaData*)
{
    NOT_BUILT_YET;
    return nullptr;
}

CloseFriendTree::CloseFriendTree(AreaData* record) : ContructableAreaBase(record)
{
    NOT_BUILT_YET;
}

CloseFriendTree::~CloseFriendTree() = default;

void CloseFriendTree::updateTree()
{
    NOT_BUILT_YET;
}

void CloseFriendTree::updateTreeLevel()
{
    NOT_BUILT_YET;
}

// Zero is a possible level; code that uses it as an index counted from one has to allow for that.
int CloseFriendTree::getTreeLevel()
{
    NOT_BUILT_YET;
    return 0;
}

void CloseFriendTree::onTreeLevelUp(int)
{
    NOT_BUILT_YET;
}

void CloseFriendTree::refreshTreeState()
{
    NOT_BUILT_YET;
}

void CloseFriendTree::playAnimation(const char*)
{
    NOT_BUILT_YET;
}

void CloseFriendTree::openUI()
{
    NOT_BUILT_YET;
}

void CloseFriendTree::openIncompleteUI()
{
    NOT_BUILT_YET;
}

// Separate from canUseMaterial further down: neither calls the other, so a rule for one doesn't
// hold for the other by itself.
int CloseFriendTree::canUseMaterialAddExp(int)
{
    NOT_BUILT_YET;
    return 0;
}

// The base call must stay, or the base's part of entering the scene is skipped.
void CloseFriendTree::onEnter()
{
    NOT_BUILT_YET;
    ContructableAreaBase::onEnter();
}

// Counterpart of onEnter: what the base set up on entering is given back by its onExit, so the two
// calls belong together.
void CloseFriendTree::onExit()
{
    NOT_BUILT_YET;
    ContructableAreaBase::onExit();
}

int CloseFriendTree::remainingProcessingTime()
{
    NOT_BUILT_YET;
    return 0;
}

// A whole number, so fractions of a percent can't be expressed. It isn't computed from
// remainingProcessingTime.
int CloseFriendTree::remainingProcessingTimeInPercentage()
{
    NOT_BUILT_YET;
    return 0;
}

void CloseFriendTree::rotateObject()
{
    NOT_BUILT_YET;
}

bool CloseFriendTree::isAreaBaseTouched(engine::Touch*)
{
    NOT_BUILT_YET;
    return false;
}

bool CloseFriendTree::isAreaBaseTouched(const engine::Point&)
{
    NOT_BUILT_YET;
    return false;
}

bool CloseFriendTree::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void CloseFriendTree::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void CloseFriendTree::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

int CloseFriendTree::canUseMaterial(int)
{
    NOT_BUILT_YET;
    return 0;
}

void CloseFriendTree::useMaterial(int, int)
{
    NOT_BUILT_YET;
}

// False keeps the tree counted as incomplete, whatever materials have been used.
bool CloseFriendTree::checkIfComplete()
{
    NOT_BUILT_YET;
    return false;
}

void CloseFriendTree::assembleIncompleteUI()
{
    NOT_BUILT_YET;
}

void CloseFriendTree::completedAnimationSequenceNamed(const char*)
{
    NOT_BUILT_YET;
}

// Null is a possible result, so check it before adding the node as a child.
engine::Node* CloseFriendTree::loadCCBI()
{
    NOT_BUILT_YET;
    return nullptr;
}
