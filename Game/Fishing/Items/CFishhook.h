#pragma once

#include "Engine/Base/Object.h"
#include "Game/Common/StoreData.h"

#include <map>

namespace engine
{
class Array;
}

/// A hook: the fish it can catch and what a cast costs.
class CFishhook : public StoreData
{
public:
    using StoreData::StoreData;
    ~CFishhook() override;

    virtual int getBoostBaitCost() const { return m_boostBaitCost; }
    virtual void setBoostBaitCost(int value) { m_boostBaitCost = value; }
    virtual int getBoostChanceCost() const { return m_boostChanceCost; }
    virtual void setBoostChanceCost(int value) { m_boostChanceCost = value; }

    int getCostTC() const;
    int getCostBait() const;
    bool canBoost();
    /// Costs more than the other one, or there is no other.
    bool isBetter(CFishhook* other) const;

    /// The pool: weights by fish id.
    std::map<int, int>& getFishAppearChanceMap() { return m_fishAppearChances; }
    /// CFishConfig of all fish that this hook catches, in the order of the fishing book. Kept until it is cleared.
    engine::Array* getFishSchool();
    void clearFishSchool();

private:
    int m_boostBaitCost = 0;
    int m_boostChanceCost = 0;
    std::map<int, int> m_fishAppearChances;
    engine::Ref<engine::Array> m_fishSchool;
};
