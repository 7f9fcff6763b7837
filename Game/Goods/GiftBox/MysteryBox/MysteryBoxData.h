#pragma once

#include "Engine/Base/Object.h"

#include <cstdint>
#include <vector>

namespace engine
{
class Array;
class Dictionary;
class String;
}

/// What a mystery box may hold.
class MysteryBoxData : public engine::Object
{
public:
    MysteryBoxData();
    ~MysteryBoxData() override;

    int getId() const { return m_id; }
    void setId(int id) { m_id = id; }
    /// All values are texts.
    void addRandomItem(engine::Dictionary* entry);
    void setItemRate();
    const std::vector<int32_t>& getItemRate() const { return m_itemRates; }
    /// Null outside the list.
    engine::String* getRandomType(int position);
    /// The count of the reward asked for last.
    int getRewardNum() const { return m_rewardNum; }
    void resetMBoxData();

private:
    engine::Ref<engine::Array> m_entries;
    std::vector<int32_t> m_itemRates;
    int m_id = 0;
    int m_rewardNum = 0;
};
