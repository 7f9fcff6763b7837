#pragma once

#include "Game/Houses/GuestCentre/CNpcLevelUpController.h"

/// Levels up the guest centre of the time-limited event.
class CNpcLimitedLevelUpController : public CNpcLevelUpController
{
public:
    static CNpcLimitedLevelUpController* sharedInstance();

    void onLevelup() override;

    /// The event that runs now, or 0.
    static int getCurrentTimeLimitedId();

protected:
    bool isLimited() const override { return true; }
};
