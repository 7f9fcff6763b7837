#pragma once

#include "Engine/Base/Object.h"

class CFishConfig;

/// What the player has caught of one species, and its stars.
class CFishHistory : public engine::Object
{
public:
    explicit CFishHistory(CFishConfig* config);
    ~CFishHistory() override;

    virtual bool getHasGotReward() const { return m_hasGotReward; }
    virtual void setHasGotReward(bool value) { m_hasGotReward = value; }
    virtual int getFishId() const { return m_fishId; }
    virtual void setFishId(int value) { m_fishId = value; }

    // Each of the setters tells the scripts once the species has all stars.

    int getTotalCaughtCount() const { return m_totalCaughtCount; }
    void setTotalCaughtCount(int count);
    /// 0 for no catch yet.
    int getMinTappedCount() const { return m_minTappedCount; }
    void setMinTappedCount(int taps);
    float getMaxWeight() const { return m_maxWeight; }
    void setMaxWeight(float weight);

    /// The highest weight level that the next catch can have, 1 to 3.
    int getFishLevel() const;
    /// 0 to 9.
    int getAllStarsNum() const;

private:
    void tellIfAllStars() const;

    engine::Ref<CFishConfig> m_config;
    int m_totalCaughtCount = 0;
    int m_minTappedCount = 0;
    float m_maxWeight = 0;
    bool m_hasGotReward = false;
    int m_fishId = 0;
};
