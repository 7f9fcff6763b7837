#pragma once

#include "Game/Objects/Upgrade/CLevelupContext.h"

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

    using CLevelupContext::parseLevelupConfig;
    using CLevelupContext::parseLevelupData;
    /// These two read a document; the length is in bytes. The first one tells what was delivered.
    virtual void parseLevelupData(const char* text, int length);
    virtual void parseLevelupConfig(const char* text, int length);

    using CLevelupContext::updateObtainedInfo;
    /// Takes the achievements from the game as it is, or from the time-limited event.
    void updateObtainedInfo(bool limited);
    void addLevelupData(const char* itemId, int count);
    /// The player has paid for what is missing.
    void skip(const char* requirement, int missing);
    void updateAreaBase();

protected:
    UpgradeCond makeCondition(const std::string& key, const engine::Object* value) const override;

private:
    /// Null at the highest level.
    engine::Dictionary* getNextRequirements() const;
};
