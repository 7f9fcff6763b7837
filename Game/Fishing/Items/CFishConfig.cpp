/*
 * Reads a species' figures from its catalogue entry, rates a player's records in stars and works
 * out the chance of the special reward. Tap and catch thresholds are set from outside, while
 * weight levels come straight from the catalogue. For each record one method gives the stars
 * reached and another the value that earns the next, and the two must compare in the same way.
 * Misses are counted in UserDefaults and raise the chance until they are cleared.
 */
#include "Game/Fishing/Items/CFishConfig.h"

#include "Engine/Files/UserDefaults.h"
#include "Engine/Platform/Log.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Fishing/Items/CFishHistory.h"

#include <algorithm>
#include <cstdlib>
#include <iterator>

namespace
{
// Upper bound of the level loops below; going past it would make levelKey() report an assertion.
constexpr int weightLevels = 3;

/// The catalogue writes whole numbers without a point, and records keep them as such.
float readNumber(const CFishConfig& fish, const std::string& key)
{
    return static_cast<float>(std::atof(fish.getStringValue(key.c_str())));
}

/// A weight level's key, such as "fish_lv2_weight_min".
std::string levelKey(int level, const char* ending)
{
    if (level < 1 || level > weightLevels)
        engine::reportAssertion("FishingData", "CFishConfig", __LINE__, "weight levels go from 1 to 3");
    return "fish_lv" + std::to_string(level) + ending;
}
}

// What the catalogue says

std::string CFishConfig::getFishType() const
{
    return getStringValue("fish_type");
}

int CFishConfig::getFishhookId() const
{
    return getIntValue("producer");
}

int CFishConfig::getFishBookPos() const
{
    return getIntValue("pos");
}

int CFishConfig::getJumpIntervalMinMS() const
{
    return getIntValue("fish_jump_interval_min");
}

int CFishConfig::getJumpIntervalMaxMS() const
{
    return getIntValue("fish_jump_interval_max");
}

int CFishConfig::getJumpPower() const
{
    return getIntValue("fish_jump_power");
}

int CFishConfig::getStamina() const
{
    return getIntValue("fish_stamina");
}

int CFishConfig::getStaminaIncrementPerSecond() const
{
    return getIntValue("fish_stamina_growth");
}

int CFishConfig::getJumpDistanceIntervalMin() const
{
    return getIntValue("fish_jump_distance_min");
}

int CFishConfig::getJumpDistanceIntervalMax() const
{
    return getIntValue("fish_jump_distance_max");
}

float CFishConfig::getWeightMinByLevel(int level) const
{
    return readNumber(*this, levelKey(level, "_weight_min"));
}

float CFishConfig::getWeightMaxByLevel(int level) const
{
    return readNumber(*this, levelKey(level, "_weight_max"));
}

int CFishConfig::getWeightChanceByLevel(int level) const
{
    return getIntValue(levelKey(level, "_proportion").c_str());
}

float CFishConfig::getSpecialRewardBasicChance() const
{
    return readNumber(*this, "fish_special_reward_basic_chance");
}

float CFishConfig::getSpecialRewardFailureIncreaseChance() const
{
    return readNumber(*this, "fish_special_reward_failure_increase_chance");
}

std::string CFishConfig::getSpecialRewardType() const
{
    return getStringValue("fish_special_reward_type");
}

std::string CFishConfig::getSpecialRewardContent() const
{
    return getStringValue("fish_special_reward_content");
}

// Stars of the fishing book

int CFishConfig::getBestCatchLevel(int taps) const
{
    // Below 1 there is no catch yet, which would otherwise pass as the best catch of all.
    if (taps < 1)
        return 0;
    // The index of the first threshold that was missed is the number of stars, so thresholds must
    // fall from star to star. With 30, 20 and 10, 15 taps miss only the 10 at index 2 and earn two
    // stars; a count equal to a threshold earns it.
    const int* const missed = std::find_if(std::begin(m_bestCatch), std::end(m_bestCatch),
                                           [taps](int threshold) { return threshold < taps; });
    return static_cast<int>(missed - m_bestCatch);
}

int CFishConfig::getCaughtLevel(int count) const
{
    // Here thresholds must rise: with 1, 10 and 50, a count of 10 first fails at 50, index 2, and
    // earns two stars.
    const int* const missed =
        std::find_if(std::begin(m_caught), std::end(m_caught), [count](int threshold) { return threshold > count; });
    return static_cast<int>(missed - m_caught);
}

int CFishConfig::getWeightLevel(float weight) const
{
    int level = 0;
    // The bound is tested first, so no level above 3 is asked for. With minimums 1, 2 and 5, a
    // weight of 2 reaches level 2.
    while (level < weightLevels && getWeightMinByLevel(level + 1) <= weight)
        ++level;
    return level;
}

int CFishConfig::getNextBestCatchLevelVal(int taps) const
{
    if (taps < 1)
        return m_bestCatch[0];
    for (const int threshold : m_bestCatch)
        if (threshold < taps)
            return threshold;
    return -1;
}

int CFishConfig::getNextCaughtLevelVal(int count) const
{
    for (const int threshold : m_caught)
        if (threshold > count)
            return threshold;
    return -1;
}

float CFishConfig::getNextWeightLevelVal(float weight) const
{
    // Looks for a strictly heavier minimum, to match getWeightLevel(): a weight equal to a minimum
    // has already earned that star.
    for (int level = 1; level <= weightLevels; ++level)
        if (getWeightMinByLevel(level) > weight)
            return getWeightMinByLevel(level);
    return -1;
}

bool CFishConfig::isCaughtTimeLevelUp(int count) const
{
    // With 1, 10 and 50 this holds at 10 but not at 11, so a level-up shows just once, at the
    // catch that reaches it.
    return std::find(std::begin(m_caught), std::end(m_caught), count) != std::end(m_caught);
}

bool CFishConfig::hasFinishedAllLevel(CFishHistory* history) const
{
    // Tests only the third star of each record, as it implies the two before it.
    return history && history->getTotalCaughtCount() >= m_caught[2] && history->getMinTappedCount() <= m_bestCatch[2] &&
           history->getMaxWeight() >= getWeightMinByLevel(weightLevels);
}

// The special reward

float CFishConfig::getSpecialRewardChance() const
{
    // A basic chance of 5 that grows by 2 per miss stands at 11 after three misses. No upper limit
    // is applied here.
    return getSpecialRewardBasicChance() +
           getSpecialRewardFailureIncreaseChance() * static_cast<float>(getCatchFailureTime());
}

int CFishConfig::getCatchFailureTime() const
{
    return engine::UserDefaults::instance()->getInt(getCatchFailureTimeKey().c_str());
}

std::string CFishConfig::getCatchFailureTimeKey() const
{
    std::string key = "FAITIM_" + std::to_string(getId());
    // Players who share a device have counts of their own.
    const std::string& player = GlobalData::instance()->getPlayerData()->getDisplayId();
    // For species 700012 and display id 12345 the key is FAITIM_700012145: first, second last and
    // last character. Shorter ids add nothing.
    if (player.size() >= 3)
        key += {player.front(), player[player.size() - 2], player.back()};
    return key;
}

void CFishConfig::increaseCatchFailureTime()
{
    auto* const defaults = engine::UserDefaults::instance();
    // Reads and writes under the same key, so the miss counts for the player who is loaded at this
    // moment.
    defaults->setInt(getCatchFailureTimeKey().c_str(), getCatchFailureTime() + 1);
    defaults->flush();
}

void CFishConfig::clearCatchFailureTime()
{
    auto* const defaults = engine::UserDefaults::instance();
    defaults->setInt(getCatchFailureTimeKey().c_str(), 0);
    defaults->flush();
}
