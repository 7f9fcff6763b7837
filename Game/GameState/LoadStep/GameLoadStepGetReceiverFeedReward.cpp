/*
 * Has the feed reward controller send the receiver's reward request for this step.
 */
#include "Game/GameState/LoadStep/GameLoadStepGetReceiverFeedReward.h"

#include "Game/Common/CControllerManager.h"
#include "Game/FeedReward/CFeedRewardController.h"

void GameLoadStepGetReceiverFeedReward::execute()
{
    // On false the step doesn't wait for an answer but finishes at once.
    if (!controllers()->getFeedRewardController()->sendGetReceiverRewardRequest(this))
        complete();
}
