#pragma once

#include "Game/Objects/Upgrade/CLuaLevelupContext.h"

#include <string>

/// What each level of the pet house or the pet slots requires. A requirement has a count, and a price in premium
/// currency.
class CPetLevelupConfig : public CLuaConfig
{
};

/// The level of the pet house or the pet slots, and what the next one requires: items, coins, a level of the farm.
class CPetSystemLevelupContext : public CLevelupContext
{
public:
    CPetSystemLevelupContext();

    using CLevelupContext::parseLevelupConfig;
    using CLevelupContext::parseLevelupData;
    virtual void parseLevelupData(const char* text, int length);
    /// A JSON text from the pet scripts.
    virtual void parseLevelupConfig(const char* text, int length);

    void addLevelupData(const char* key, int value);
    std::string getLevelupRewardDesc() const;

    void updateObtainedInfo() override;

protected:
    UpgradeCond makeCondition(const std::string& key, const engine::Object* value) const override;
};
