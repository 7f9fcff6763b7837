/*
 * Defines the node's factory, stage, touch and back button methods, each as the NOT_BUILT_YET
 * marker, followed by null from the factory and false from the methods that return a bool.
 */
#include "Game/UI/Menu/PriorityNode.h"

#include "Engine/Platform/NotBuiltYet.h"

PriorityNode* PriorityNode::node()
{
    NOT_BUILT_YET;
    return nullptr;
}

void PriorityNode::onEnter()
{
    NOT_BUILT_YET;
}

void PriorityNode::onExit()
{
    NOT_BUILT_YET;
}

bool PriorityNode::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void PriorityNode::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void PriorityNode::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

bool PriorityNode::respondToBackBtn()
{
    NOT_BUILT_YET;
    return false;
}
