#pragma once

#include "Game/Objects/Upgrade/CLevelupContext.h"

/// The guest centre's level, its requirements and what was delivered.
class CNpcSystemLevelupContext : public CLevelupContext
{
public:
    CNpcSystemLevelupContext();

    /// Doesn't change the level: the script sets the new one.
    void levelup() override;
    using CLevelupContext::updateObtainedInfo;
    /// Takes the achievements from the guest centre, or from its time-limited event.
    void updateObtainedInfo(bool limited);
    void updateAreaBase() { updateAreaBaseForLevelup(); }

protected:
    bool isOtherSide() const override { return m_isLimited; }

private:
    bool m_isLimited = false;
};
