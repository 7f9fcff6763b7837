#include "Game/Players/Inbox/Requests/RewardedAnswer.h"

#include "Framework/Serialize/IDataObject.h"
#include "Game/Goods/GiftBox/CGiftService.h"
#include "Game/Session/Application/CQMErrorHandler.h"
#include "Game/Session/Application/ErrorCode.h"
#include "Game/Session/Application/GameApplication.h"
#include "Library/Debugging/LogTypes.h"

void RewardedAnswer::process(Zentik::IDataObject* root)
{
    const char* const error = root->getString("error", "");
    if (*error)
    {
        setError(LogCategory::Network, ErrorCode::Refused, error);
        getApp()->getErrorHandler()->onError(getError());
    }
    end(!*error);
}

void RewardedAnswer::onEnd(bool success)
{
    if (!success && !m_givenGift.empty())
        CGiftService::instance()->deductGift(m_givenGift, 1, "accept_req_reward_failed");
}
