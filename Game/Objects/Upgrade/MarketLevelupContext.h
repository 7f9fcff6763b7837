#pragma once

#include "Game/Objects/Upgrade/CLevelupConfig.h"
#include "Game/Objects/Upgrade/CLevelupContext.h"

/// What each level of the market requires. Its keys are texts: items, coins, and events such as "sell_qty".
class MarketLevelUpConfig : public CLevelupConfig
{
public:
    MarketLevelUpConfig();
    engine::Dictionary* createOneLevelConfigDict(Zentik::IDataObject* data) override;
};

/// Level and progress of one side of the market.
class MarketLevelupContext : public CLevelupContext
{
public:
    explicit MarketLevelupContext(bool normal);

    bool isNormal() const { return m_isNormal; }
    int getInitCapacity() const { return m_initCapacity; }
    void setInitCapacity(int capacity) { m_initCapacity = capacity; }

    void parseLevelupData(Zentik::IDataObject* data) override;
    int itemConsumedInLevelUp(int itemId) override;
    void updateObtainedInfo() override;

protected:
    UpgradeCond makeCondition(const std::string& key, const engine::Object* value) const override;

private:
    int m_initCapacity = 0;
    bool m_isNormal;
};
