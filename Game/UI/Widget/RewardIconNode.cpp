#include "Game/UI/Widget/RewardIconNode.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Game/UI/Widget/IconData.h"

RewardIconNode* RewardIconNode::create(const engine::Size&)
{
    NOT_BUILT_YET;
    return nullptr;
}

void RewardIconNode::setIcon(const char*, int, int)
{
    NOT_BUILT_YET;
}

void RewardIconNode::setIcon(IconType, int, int)
{
    NOT_BUILT_YET;
}

void RewardIconNode::setIcon(const IconData*)
{
    NOT_BUILT_YET;
}

void RewardIconNode::playRewardAnimation()
{
    NOT_BUILT_YET;
}

void RewardIconNode::playRewardAnimation(const engine::Point&)
{
    NOT_BUILT_YET;
}

bool RewardIconNode::addReward()
{
    NOT_BUILT_YET;
    return false;
}
