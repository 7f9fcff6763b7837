/*
 * The reward side of CollectableDecoration, apart from its stage and touch handling: choosing a
 * reward, animating it, collecting it and sending requests. The bodies carry NOT_BUILT_YET, and
 * the queries answer false or null.
 */
#include "Game/CollectableDecoration/CollectableDecoration.h"

#include "Engine/Platform/NotBuiltYet.h"

// The reward would come back through the reference. On false it is left as the caller passed it,
// so read it only after true.
bool CollectableDecoration::getUpgradableDecoReward(int, bool, CollectRewardData&)
{
    NOT_BUILT_YET;
    return false;
}

// Null when there is nothing to display.
CollectRewardData* CollectableDecoration::getDisplayedCollectedReward()
{
    NOT_BUILT_YET;
    return nullptr;
}

void CollectableDecoration::getRewardIsCollectedNotHelp(bool)
{
    NOT_BUILT_YET;
}

void CollectableDecoration::startRewardAnimationIsCollectNotHelp(bool)
{
    NOT_BUILT_YET;
}

void CollectableDecoration::startFlyToBarnGiftAction(bool)
{
    NOT_BUILT_YET;
}

bool CollectableDecoration::checkIsCanCollect()
{
    NOT_BUILT_YET;
    return false;
}

void CollectableDecoration::setCollecting(bool)
{
    NOT_BUILT_YET;
}

void CollectableDecoration::collectReward()
{
    NOT_BUILT_YET;
}

void CollectableDecoration::collectRewardWithoutChild()
{
    NOT_BUILT_YET;
}

void CollectableDecoration::onHornClicked()
{
    NOT_BUILT_YET;
}

bool CollectableDecoration::getAward()
{
    NOT_BUILT_YET;
    return false;
}

void CollectableDecoration::sendNotifyRequest(const char*)
{
    NOT_BUILT_YET;
}

void CollectableDecoration::sendRemoveRedHeartRequest()
{
    NOT_BUILT_YET;
}
