#pragma once

#include "Engine/Base/Object.h"
#include "Game/Objects/Upgrade/IFeatureLevelupCallback.h"

namespace Zentik
{
class IDataObject;
}
class CLevelupDummyAreaBase;
class MarketLevelupContext;

/// Levels up both sides of the market. It works on the one that was asked for last: "normal", or any other text.
class MarketLevelupController : public IFeatureLevelupCallback
{
public:
    static MarketLevelupController* sharedInstance();
    MarketLevelupController();
    ~MarketLevelupController() override;

    void parseLevelUp(Zentik::IDataObject* market);
    void forget();
    bool checkWillLevelUp(const char* type);
    /// Opens the upgrade panel, unless the highest level is reached.
    void tryLevelUp(const char* type);

    bool getIsNormal() const;
    MarketLevelupContext* getLevelupContext(bool normal) const;
    int getMaxLevel() const;
    CLevelupDummyAreaBase* getDummyAreaBase();

    void onLevelup() override;
    std::string getIconName() const override;
    std::string getName(bool asKey) const override;
    std::string getLevelupTitle() const override;
    bool isFeatureUnlocked() const override { return true; }

protected:
    CLevelupContext* getPaidContext() const override;
    void savePayment(const LevelupPayment& payment) override;
    bool savesBeforeLevelup() const override { return true; }

private:
    std::string m_marketType;
    engine::Ref<MarketLevelupContext> m_normalContext;
    engine::Ref<MarketLevelupContext> m_rareContext;
};
