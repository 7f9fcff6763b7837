#pragma once

#include "Game/MapObject/Upgrade/CLevelupConfig.h"
#include "Game/MapObject/Upgrade/CLevelupContext.h"

#include <string>

/// What each level of the pet house or the pet slots requires. A requirement has a count, and a price in premium
/// currency.
class CPetLevelupConfig : public CLevelupConfig
{
public:
    engine::Dictionary* createOneLevelConfigDict(Zentik::IDataObject* data) override;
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

    int itemConsumedInLevelUp(int itemId) override;
    void updateObtainedInfo() override;
    void updateAreaBaseForLevelup() override;
};
