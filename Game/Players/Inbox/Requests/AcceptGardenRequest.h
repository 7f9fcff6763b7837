#pragma once

#include "Game/Players/Inbox/Requests/RewardedAnswer.h"

/// Answers a neighbour's garden message.
class AcceptGardenRequest : public RewardedAnswer
{
public:
    AcceptGardenRequest(const char* messageId, bool reject);
};
