#pragma once

#include "Game/Players/Inbox/Requests/RewardedAnswer.h"

/// Answers a neighbour's help in the mine.
class AcceptMineRequest : public RewardedAnswer
{
public:
    AcceptMineRequest(const char* neighborUid, int inviteTime, bool reject);
};
