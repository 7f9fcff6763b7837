/*
 * Asks for an opened feed's reward with itself as delegate, and completes at once when there is
 * none.
 */
#include "Game/Players/SharedNews/GameLoadStepGetReceiverFeedReward.h"

#include "Game/Common/CControllerManager.h"
#include "Game/Players/SharedNews/CFeedRewardController.h"

void GameLoadStepGetReceiverFeedReward::execute()
{
    if (!controllers()->getFeedRewardController()->sendGetReceiverRewardRequest(this))
        complete();
}
