/*
 * Defines the tree on top of CollectableDecoration. RcTree declares no fields of its own, so any
 * state must live in the base or the record. The bubble calls return false, which by their
 * contract means that nothing changed.
 */
#include "Game/RcTree/RcTree.h"

#include "Engine/Platform/NotBuiltYet.h"

// The record goes to the base constructor before this body runs, and the tree keeps no second
// pointer to it.
RcTree::RcTree(AreaData* record) : CollectableDecoration(record)
{
    NOT_BUILT_YET;
}

RcTree::~RcTree() = default;

void RcTree::onEnter()
{
    NOT_BUILT_YET;
}

void RcTree::onExit()
{
    NOT_BUILT_YET;
}

void RcTree::completedAnimationSequenceNamed(const char*)
{
    NOT_BUILT_YET;
}

bool RcTree::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    // With the touch unclaimed, the move and end handlers below are not called for it under
    // cocos2d rules.
    return false;
}

void RcTree::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void RcTree::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void RcTree::restartWorking()
{
    NOT_BUILT_YET;
}

void RcTree::touchDecoraiton()
{
    NOT_BUILT_YET;
}

bool RcTree::showBubble()
{
    NOT_BUILT_YET;
    return false;
}

bool RcTree::hideBubble()
{
    NOT_BUILT_YET;
    return false;
}

void RcTree::initRcTreeCCB()
{
    NOT_BUILT_YET;
}

void RcTree::initDecorationState()
{
    NOT_BUILT_YET;
}

void RcTree::startRcTreeCollectCountDown()
{
    NOT_BUILT_YET;
}

void RcTree::setDecorationState(int)
{
    NOT_BUILT_YET;
}

void RcTree::addBubbleContent()
{
    NOT_BUILT_YET;
}

void RcTree::updateCountTimeLabelState()
{
    NOT_BUILT_YET;
}

std::string RcTree::getCollectRemainTime()
{
    NOT_BUILT_YET;
    // The text is returned by value, so the caller owns it.
    return {};
}

void RcTree::updateRcTreeCollectCountTime(float)
{
    NOT_BUILT_YET;
}

void RcTree::collectRcAction()
{
    NOT_BUILT_YET;
}
