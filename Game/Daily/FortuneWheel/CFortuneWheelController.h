#pragma once

#include "Engine/Base/Object.h"
#include "Engine/Base/Signal.h"
#include "Game/Daily/FortuneWheel/WheelData.h"

#include <cstdint>
#include <map>
#include <vector>

class FortuneWheel;

/// Spins, prices, rewards and sharing of the fortune wheel. The feature's script fills it.
class CFortuneWheelController : public engine::Object, public engine::has_slots
{
public:
    /// How the purchase of a spin ended. Scripts know the numbers.
    enum SpinPurchase : int
    {
        SpinBought = 0,
        SpinTooExpensive = 1, ///< the player has too little premium currency
        SpinNotForSale = 2    ///< there is no further stage, or it is paid for
    };

    CFortuneWheelController();
    ~CFortuneWheelController() override;

    void clearFortuneWheelData();
    void addWheelData(int stage, const WheelData& data);
    /// Stages count from 1. Null for none.
    WheelData* getWheelData(int stage);
    /// Server time, in seconds: when there is a new wheel.
    int64_t getDeadline() const { return m_deadline; }
    void setDeadline(int64_t time) { m_deadline = time; }
    int getSpinTimes() const { return m_spinTimes; }
    void setSpinTimes(int times) { m_spinTimes = times; }
    /// The reward of the last spin was claimed.
    bool GetHaveGotReward() const { return m_haveGotReward; }
    void setHaveGotReward(bool got) { m_haveGotReward = got; }
    bool getHaveBoughtSpin() const { return m_haveBoughtSpin; }
    void setHaveBoughtSpin(bool bought) { m_haveBoughtSpin = bought; }
    /// The last claimed reward was premium currency.
    bool getIsRcReward() const { return m_isRcReward; }
    void IsRcReward(bool isRc) { m_isRcReward = isRc; }
    /// What a close friend needs to open the player's wheel.
    int getUnlockShareLevel() const { return m_unlockShareLevel; }
    void setUnlockShareLevel(int level) { m_unlockShareLevel = level; }
    /// Adds one that can appear on the wheel.
    void setAllItems(int itemId);
    const std::vector<int>& getAllItems() const { return m_allItems; }
    int getRewardedTimes() const;
    bool getHaveShowClickGuide();
    void setHaveShowClickGuide(bool shown);

    // Spinning

    /// A SpinPurchase. The cost is left alone where there is no next stage.
    int buySpinTime(int& cost);
    void wheelEndMoving();
    void fortuneWheelGotReward();
    void buySpinTimeSaveAction(int);
    void fortuneWheelEndMovingSaveAction(int spinTimes);
    void fortuneWheelGotRewardSaveAction();
    /// Fetches a new wheel at the deadline.
    void scheduleUpdate();
    void updateWheel(float);

    // The building on the map

    FortuneWheel* getWheelInstance() const;
    void setWheelInstance(FortuneWheel* building);
    void BlinkIfNeed();
    void updateShareBubble(bool shown);

    // Rewards for close friends

    void shareLuckyWheelReward(const char* cost, const char* rewardKey, const char* shareIndex);
    void removeLuckyWheelShare(const char* shareIndex);
    /// At a neighbour's.
    void buyLuckyWheelShare(const char* shareIndex);
    void getLuckyWheelShareReward(const char* shareIndex);
    void requestLuckyWheelShareData();

private:
    std::map<int, WheelData> m_stages;
    int64_t m_deadline = 0;
    int m_spinTimes = 0;
    bool m_haveGotReward = false;
    bool m_haveBoughtSpin = true;
    bool m_isRcReward = false;
    std::vector<int> m_allItems;
    int m_unlockShareLevel = 0;
    engine::Ref<FortuneWheel> m_wheel;
};
