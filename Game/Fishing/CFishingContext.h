#pragma once

#include "Engine/Base/Object.h"

#include <cstdint>
#include <map>
#include <vector>

namespace engine
{
class Array;
class Dictionary;
}
class CFishConfig;
class CFishFloat;
class CFishHistory;
class CFishNet;
class CFishhook;
class CFishingRod;
class CFishingState;

/// Each day's seasons of net fishing: the first throws bring most, and after enough fish the sea is closed.
enum NetFishingPeriod : int
{
    PeriodAbundant = 0,
    PeriodNormal = 1,
    PeriodClosed = 2
};

/// All fishing state of the player: gear, bait, chances, histories, nets. Times are server seconds.
class CFishingContext
{
public:
    /// Net fishing counts by the server's days.
    static constexpr int secondsInDay = 86400;

    CFishingContext();
    virtual ~CFishingContext();

    virtual int getNetPeriodRefreshTime() const { return m_netPeriodRefreshTime; }
    virtual void setNetPeriodRefreshTime(int value) { m_netPeriodRefreshTime = value; }
    virtual int getNetPlayTimes() const { return m_netPlayTimes; }
    virtual void setNetPlayTimes(int value) { m_netPlayTimes = value; }
    virtual int getNetTodayAlreadyGetFishCount() const { return m_netTodayAlreadyGetFishCount; }
    virtual void setNetTodayAlreadyGetFishCount(int value) { m_netTodayAlreadyGetFishCount = value; }
    virtual int getAllNetFishTimes() const { return m_allNetFishTimes; }
    virtual void setAllNetFishTimes(int value) { m_allNetFishTimes = value; }
    virtual int getNetDataDayNumber() const { return m_netDataDayNumber; }
    virtual void setNetDataDayNumber(int value) { m_netDataDayNumber = value; }
    virtual bool getIsFishBoosting() const { return m_isFishBoosting; }
    /// The next cast is still boosted.
    virtual void setIsFishBoosting(bool boosting);
    virtual int getBoostFishId() const { return m_boostFishId; }
    virtual void setBoostFishId(int value) { m_boostFishId = value; }
    virtual int getCurrBaitCount() const { return m_currBaitCount; }
    virtual void setCurrBaitCount(int value) { m_currBaitCount = value; }
    virtual int getFishingChanceIncreaseInterval() const { return m_fishingChanceIncreaseInterval; }
    virtual void setFishingChanceIncreaseInterval(int value) { m_fishingChanceIncreaseInterval = value; }
    virtual int getFishingChanceIncrement() const { return m_fishingChanceIncrement; }
    virtual void setFishingChanceIncrement(int value) { m_fishingChanceIncrement = value; }
    virtual int64_t getFishingChanceLastRecoverTime() const { return m_fishingChanceLastRecoverTime; }
    virtual void setFishingChanceLastRecoverTime(int64_t value) { m_fishingChanceLastRecoverTime = value; }
    virtual int getCurrFishingRodId() const { return m_currFishingRodId; }
    virtual void setCurrFishingRodId(int value) { m_currFishingRodId = value; }
    virtual int getCurrFishhookId() const { return m_currFishhookId; }
    virtual void setCurrFishhookId(int value) { m_currFishhookId = value; }
    virtual int getCurrFishNetId() const { return m_currFishNetId; }
    virtual void setCurrFishNetId(int value) { m_currFishNetId = value; }
    virtual int getCurrFishFloatId() const { return m_currFishFloatId; }
    virtual void setCurrFishFloatId(int value) { m_currFishFloatId = value; }
    virtual int getFishingChanceBuyCount() const { return m_fishingChanceBuyCount; }
    virtual void setFishingChanceBuyCount(int value) { m_fishingChanceBuyCount = value; }
    virtual int getFishingChanceBuyTC() const;
    virtual void setFishingChanceBuyTC(int value) { m_fishingChanceBuyTC = value; }
    virtual int getUnlockLevel() const { return m_unlockLevel; }
    virtual void setUnlockLevel(int value) { m_unlockLevel = value; }
    virtual bool getIsUnlocked() const { return m_isUnlocked; }
    virtual void setIsUnlocked(bool value) { m_isUnlocked = value; }
    virtual bool getIsInFishingScene() const { return m_isInFishingScene; }
    virtual void setIsInFishingScene(bool value) { m_isInFishingScene = value; }
    virtual bool getIsFeatureEnabled() const { return m_isFeatureEnabled; }
    virtual void setIsFeatureEnabled(bool value) { m_isFeatureEnabled = value; }
    virtual int getFishCatchToleranceTime() const { return m_fishCatchToleranceTime; }
    virtual void setFishCatchToleranceTime(int value) { m_fishCatchToleranceTime = value; }
    virtual int getFishStaminaGrowthInRage() const { return m_fishStaminaGrowthInRage; }
    virtual void setFishStaminaGrowthInRage(int value) { m_fishStaminaGrowthInRage = value; }
    virtual CFishingState* getFishingState() const;
    virtual void setFishingState(CFishingState* value);

    /// Forgets what the player has for the rod. Catalogue, nets and switches stay.
    void clear();
    /// Forgets the nets, and the one that is out.
    void clearNetFishing();

    // The catalogue's fishing items

    void addFishConfig(CFishConfig* config);
    void addFishHook(CFishhook* hook);
    void addFishRod(CFishingRod* rod);
    void addFishNet(CFishNet* net);
    void addFishFloat(CFishFloat* fishFloat);
    void clearConfigData();
    engine::Array* getFishingNetList() const;
    engine::Array* getFishingFloatList() const;
    engine::Array* getFishingRodList() const;
    engine::Array* getFishhookList() const;
    /// Null when there is none.
    CFishhook* getFishHookById(int id);
    /// CFishConfig in the order of the fishing book.
    engine::Array* getFishArrayByType(const char* type);
    engine::Array* getFishArrayByHook(int hookId);
    /// The cheaper ones first.
    void reorderFishingHookList();
    void reorderFishingRodList();

    // Histories: CFishHistory by fish id

    engine::Dictionary* getFishHistoryDict() const;
    /// CFishConfig by the id of the species.
    engine::Dictionary* getFishConfig() const;
    CFishHistory* getFishHistory(int fishId);
    /// An empty one for a species that the player hasn't caught yet.
    CFishHistory* getOrAddFishHistory(CFishConfig* fish);

    // What the player owns and uses. While the scene shows nets, the ids are those of nets and floats.

    std::vector<int>& getOwnedRodIdList() { return m_ownedRods; }
    std::vector<int>& getOwnedNetIdList() { return m_ownedNets; }
    bool isRodOwned(int id);
    /// Each net comes with its rod, and each rod with its net. These two answer whatever the scene shows.
    bool isLineRodOwned(int id);
    bool isNetOwned(int id);
    bool isUsingRod(int id);
    bool isUsingHook(int id);
    /// The cheapest rod that is better than all the player has, or null.
    CFishingRod* getPromoteRod();
    int getRelatFishNet(int rodId);
    int getRelatFishRod(int netId);

    // Chances to cast. They come back with time.

    int getMaxFishingChance() const;
    void setMaxFishingChance(int chances) { m_maxFishingChance = chances; }
    int getCurrFishingChance() const { return m_currentChance; }
    void setCurrFishingChance(int chance);
    void updateFishChance();
    void decreaseCurrFishingChance();

    // Bait

    int getMaxBaitCount();
    void setMaxBaitCount(int count) { m_maxBaitCount = count; }
    /// Changes nothing when it doesn't fit.
    void updateCurrBaitCount(int delta);
    int getCurrFishingBaitCost();
    /// Bait for one unit of the product.
    int getBaitTradeFor(int productId);
    void setBaitTradeFor(int productId, int bait);

    // Boosts and events

    /// Each throw begins with this: only the first one after a boost was chosen is boosted.
    void resetBoostingByCounter();
    void clearHookBoostInfo();
    /// How many fish one catch yields.
    int getCustActFishFactor() const { return m_activityFishFactor; }
    void updateCustActFishFactor();

    // Net fishing

    /// A net is out.
    bool isNetFishing() const;
    void setNetFishing(bool fishing) { m_isNetFishing = fishing; }
    void setNetFishStartTime(int netId, int64_t start);
    /// The rest of the time was paid for.
    void endNetFishingNow();
    int64_t getNetFishStartTime() const { return m_netFishStartTime; }
    int64_t getNetFishEndTime() const { return m_netFishEndTime; }
    /// Seconds.
    int getNetFishTime(int netId);
    int getNetFishingLeftTime();
    int getNetFishingTimeCost();
    bool checkIfNetFishingFinished();
    bool isCurrentNetFishToday();
    void checkNetFishDayIncrease();
    /// A NetFishingPeriod.
    int getNetFishingPeriod();
    bool isNetFengyuPeriod();
    int getNetFishingAbundantTimes();
    int getNetFishingProportion();
    int getNetCurrentMaxFishGetNum();
    int getNetFishingCanGetNumber();
    int getNetFishingBaitNeed();
    /// Seconds that one OP skips.
    int getNetFishOPTime();
    bool isNetBoostSkillEnabled();
    bool isNetSkillReachMax(const char* name);
    void increaseNetFishCount(int count);
    void increaseNetFishTimes();
    void addNetFishReward(int fishId, int count);
    void clearNetFishReward();
    int getRewardFishCount() const { return static_cast<int>(m_netFishRewards.size()); }
    /// Shows the catch, puts it into the barn and ends the run.
    void finishNetFishing();

    bool isNeedShowWharfGuide();

private:
    void showNetFishResultLayer();
    void addNetResultToStore();

    int m_netPeriodRefreshTime = 0;
    int m_netPlayTimes = 0;
    int m_netTodayAlreadyGetFishCount = 0;
    int m_allNetFishTimes = 0;
    int m_netDataDayNumber = 0;
    int m_boostFishId = 0;
    int m_currBaitCount = 0;
    int m_fishingChanceIncreaseInterval = 0; ///< seconds until some come back
    int m_fishingChanceIncrement = 0;
    int64_t m_fishingChanceLastRecoverTime = 0;
    int m_currFishingRodId = 0;
    int m_currFishhookId = 0;
    int m_currFishNetId = 0;
    int m_currFishFloatId = 0;
    int m_fishingChanceBuyCount = 0;
    int m_fishingChanceBuyTC = 0;
    int m_unlockLevel = 11;
    bool m_isUnlocked = false;
    bool m_isInFishingScene = false;
    bool m_isFeatureEnabled = true;
    int m_fishCatchToleranceTime = 0;  ///< seconds until the fish rages, 0 for never
    int m_fishStaminaGrowthInRage = 0; ///< a second
    engine::Ref<CFishingState> m_fishingState;
    engine::Ref<engine::Array> m_netList;
    engine::Ref<engine::Array> m_floatList;
    engine::Ref<engine::Array> m_rodList;
    engine::Ref<engine::Array> m_hookList;
    engine::Ref<engine::Dictionary> m_fishConfigs;
    engine::Ref<engine::Dictionary> m_fishHistories;
    std::map<int, int> m_baitTradeRates; ///< by product id
    std::vector<int> m_ownedRods;
    std::vector<int> m_ownedNets;
    bool m_isFishBoosting = false;
    int m_boostCounter = 0; ///< casts that the boost outlasts
    int m_currentChance = 0;
    int m_maxFishingChance = 0;
    int m_maxBaitCount = 0;
    int m_activityFishFactor = 1;
    bool m_isNetFishing = false;
    int64_t m_netFishStartTime = 0;
    int64_t m_netFishEndTime = 0;
    std::vector<int> m_netFishRewardOrder;
    std::map<int, int> m_netFishRewards; ///< counts by fish id
};
