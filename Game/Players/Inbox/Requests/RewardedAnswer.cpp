/*
 * Ends as a success only on an accepted answer, and after a refusal deducts one piece of the given
 * gift.
 */
#include "Game/Players/Inbox/Requests/RewardedAnswer.h"

#include "Game/Goods/GiftBox/CGiftService.h"

void RewardedAnswer::process(Zentik::IDataObject* root)
{
    if (isAccepted(root))
        end(true);
}

void RewardedAnswer::onEnd(bool)
{
    if (isRefused() && !m_givenGift.empty())
        CGiftService::instance()->deductGift(m_givenGift, 1, "accept_req_reward_failed");
}
