#pragma once

#include "Game/MapObject/Upgrade/CLevelupContext.h"

#include <string>

/// The guest centre's level, its requirements and what was delivered.
class CNpcSystemLevelupContext : public CLevelupContext
{
public:
    CNpcSystemLevelupContext();

    /// Doesn't change the level: the script sets the new one.
    void levelup() override;
    int itemConsumedInLevelUp(int itemId) override;
    engine::Dictionary* getObtainedMaterial() override;
    void updateAreaBaseForLevelup() override;

    using CLevelupContext::parseLevelupConfig;
    using CLevelupContext::parseLevelupData;
    /// These two read a document; the length is in bytes. The first one tells what was delivered.
    virtual void parseLevelupData(const char* text, int length);
    virtual void parseLevelupConfig(const char* text, int length);

    using CLevelupContext::updateObtainedInfo;
    /// Takes the achievements from the game as it is, or from the time-limited event.
    void updateObtainedInfo(bool limited);
    /// Shows the panel what the next level asks for.
    void updateRequiredInfo();
    void addLevelupData(const char* itemId, int count);
    void updateAreaBase();

private:
    /// Null at the highest level.
    engine::Dictionary* getNextRequirements() const;
};
