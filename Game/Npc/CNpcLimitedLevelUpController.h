#pragma once

#include "Game/Npc/CNpcLevelUpController.h"

/// Levels up the guest centre of the time-limited event.
class CNpcLimitedLevelUpController : public CNpcLevelUpController
{
public:
    static CNpcLimitedLevelUpController* sharedInstance();

    bool skipEventByRc(const char* event, int count) override;
    void onLevelup() override;
    CLevelupDummyAreaBase* getDummyAreaBase() override;
    void sendUpgrade(int itemId, int count, const char* type) override;
    void tryLevelUp() override;

    /// The event that runs now, or 0.
    static int getCurrentTimeLimitedId();
};
