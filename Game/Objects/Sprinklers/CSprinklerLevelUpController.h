#pragma once

#include "Game/Objects/Upgrade/IFeatureLevelupCallback.h"

#include "Engine/Base/Object.h"

class CLevelupContext;
class CLevelupDummyAreaBase;

/// The level of one farm's sprinklers, and how much faster plots grow by it.
class CSprinklerLevelUpController : public IFeatureLevelupCallback
{
public:
    /// One for the home farm, one for all others.
    static CSprinklerLevelUpController* sharedInstance(int farm);
    explicit CSprinklerLevelUpController(int farm);
    ~CSprinklerLevelUpController() override;

    virtual CLevelupDummyAreaBase* getDummyAreaBase();
    virtual void sendUpgrade(int itemId, int count, const char* type);

    void onLevelup() override;
    std::string getIconName() const override;
    std::string getName(bool raw) const override;
    std::string getLevelupTitle() const override;
    std::string getLevelupSubtitle() const override;
    bool isFeatureUnlocked() const override;

    CLevelupContext* getLevelupContext() const { return m_pLevelupContext; }
    void setCurrentLevel(int level);
    /// Opens the panel.
    void tryLevelUp();
    void parseLevelupConfig(const char* json, int length);
    void parseLevelupData(const char* json, int length);
    void addLevelupData(const char* /*json*/, int /*length*/) {}
    int getMaxLevel() const;
    int getSprinklerLevelEffect(int level) const;
    int getSprinklerLevel() const;
    /// By how many percent plots with sprinklers grow faster.
    int getCurrSprinklerEffect() const;
    void setCurrSprinklerEffect(int percent) { m_currSprinklerEffect = percent; }
    /// Off: the scripts are asked each time.
    void setUseEffectCache(bool use) { m_bUseEffectCache = use; }

protected:
    CLevelupContext* getPaidContext() const override;
    void savePayment(const LevelupPayment& payment) override;

    bool m_bUseEffectCache = true;
    int m_currSprinklerEffect = 15;
    engine::Ref<CLevelupContext> m_pLevelupContext;
    int m_farm;
};
