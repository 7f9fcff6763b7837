/*
 * Answers node and touch callbacks with the NOT_BUILT_YET marker alone; create gives null and
 * ccTouchBegan gives false, with no state shared between them.
 */
#include "Game/Neighbor/Guide/CScroolTipsViewNode.h"

#include "Engine/Platform/NotBuiltYet.h"

CScroolTipsViewNode* CScroolTipsViewNode::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

void CScroolTipsViewNode::onEnter()
{
    NOT_BUILT_YET;
}

void CScroolTipsViewNode::onExit()
{
    NOT_BUILT_YET;
}

// Under the cocos2d convention for targeted touches, false leaves the touch unclaimed, so the
// moved, ended and cancelled callbacks do not follow for it.
bool CScroolTipsViewNode::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void CScroolTipsViewNode::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void CScroolTipsViewNode::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void CScroolTipsViewNode::ccTouchCancelled(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}
