/*
 * Accepts rewards to animate, singly or as a list, along with text messages and a resource
 * request. Each call runs NOT_BUILT_YET and returns at once.
 */
#include "Game/Animation/CRewardAnimator.h"

#include "Engine/Platform/NotBuiltYet.h"

void CRewardAnimator::addReward(const CollectRewardData&, bool)
{
    NOT_BUILT_YET;
}

void CRewardAnimator::startAnimation(engine::Node*, const CollectRewardData&, bool, engine::Node*)
{
    NOT_BUILT_YET;
}

// The list overload doesn't loop over the single one, so a change to either does not reach the
// other. An empty list is handled like a full one.
void CRewardAnimator::startAnimation(engine::Node*, const std::vector<CollectRewardData>&, bool, engine::Node*)
{
    NOT_BUILT_YET;
}

void CRewardAnimator::addFloatMessage(engine::Node*, const char*, int)
{
    NOT_BUILT_YET;
}

void CRewardAnimator::downloadResources(const std::vector<CollectRewardData>&)
{
    NOT_BUILT_YET;
}
