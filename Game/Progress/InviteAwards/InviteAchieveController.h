#pragma once

#include "Engine/Base/Signal.h"
#include "Game/Progress/InviteAwards/InviteAchieveContext.h"

class RewardsData;

/// Holds the invite achievements and claims their rewards.
class InviteAchieveController : public engine::has_slots
{
public:
    InviteAchieveController();
    ~InviteAchieveController() override;

    InviteAchieveContext* getContext() { return &m_context; }
    /// Null changes nothing.
    void getReward(int id, RewardsData* reward);
    void levelChanged(int) {}
    /// The server knows the friend whom the player has named: that pays once.
    void onInviterConfirmed(bool found);

private:
    InviteAchieveContext m_context;
};
