/*
 * Yields no node: create() gives null and init() gives false. playFirework() takes a flag and a
 * number, playFireworkNow() only a float.
 */
#include "Game/Fx/CFireworkNode.h"

#include "Engine/Platform/NotBuiltYet.h"

CFireworkNode* CFireworkNode::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

CFireworkNode::CFireworkNode()
{
    NOT_BUILT_YET;
}

CFireworkNode::~CFireworkNode() = default;

bool CFireworkNode::init()
{
    NOT_BUILT_YET;
    return false;
}

void CFireworkNode::playFirework(bool, int)
{
    NOT_BUILT_YET;
}

void CFireworkNode::playFireworkNow(float)
{
    NOT_BUILT_YET;
}

void CFireworkNode::onEnter()
{
    NOT_BUILT_YET;
}

void CFireworkNode::onExit()
{
    NOT_BUILT_YET;
}

// Has the name and form of the CocosBuilder delegate callback, which receives the name of the
// sequence that has ended.
void CFireworkNode::completedAnimationSequenceNamed(const char*)
{
    NOT_BUILT_YET;
}
