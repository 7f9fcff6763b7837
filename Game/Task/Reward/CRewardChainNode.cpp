/*
 * Defines the base reward step: each body but the destructor runs NOT_BUILT_YET, and the two that
 * return a pointer then give null. The shared icon size isn't touched here, as it lives inline in
 * the header.
 */
#include "Game/Task/Reward/CRewardChainNode.h"

#include "Engine/Platform/NotBuiltYet.h"

CRewardChainNode::CRewardChainNode()
{
    NOT_BUILT_YET;
}

CRewardChainNode::CRewardChainNode(RewardsData*, RewardUpdateType)
{
    NOT_BUILT_YET;
}

CRewardChainNode::~CRewardChainNode() = default;

void CRewardChainNode::update()
{
    NOT_BUILT_YET;
}

engine::Node* CRewardChainNode::createCountLabel()
{
    NOT_BUILT_YET;
    return nullptr;
}

// Null even when the step was made from a RewardsData or was given one by setRewardData(), so
// check the result before reading from it.
RewardsData* CRewardChainNode::getRewardData() const
{
    NOT_BUILT_YET;
    return nullptr;
}

void CRewardChainNode::setRewardData(RewardsData*)
{
    NOT_BUILT_YET;
}
