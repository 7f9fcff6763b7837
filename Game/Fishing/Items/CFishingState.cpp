/*
 * Holds the chosen gear, the fish and the outcome of a cast. The gear can serve many casts, so
 * clearState() leaves it alone, while fish, outcome flags and activity id are dropped. Call
 * generateActivityId() after clearState(), since clearing also empties the id.
 */
#include "Game/Fishing/Items/CFishingState.h"

#include "Engine/Platform/Clock.h"
#include "Game/Fishing/Items/CFish.h"
#include "Game/Fishing/Items/CFishFloat.h"
#include "Game/Fishing/Items/CFishNet.h"
#include "Game/Fishing/Items/CFishhook.h"
#include "Game/Fishing/Items/CFishingRod.h"
#include "Library/Util/Md5.h"

CFishingState::CFishingState() = default;
CFishingState::~CFishingState() = default;

CFishingRod* CFishingState::getFishingRod() const
{
    return m_fishingRod;
}

void CFishingState::setFishingRod(CFishingRod* value)
{
    m_fishingRod = value;
}

CFishhook* CFishingState::getFishhook() const
{
    return m_fishhook;
}

void CFishingState::setFishhook(CFishhook* value)
{
    m_fishhook = value;
}

CFishNet* CFishingState::getFishNet() const
{
    return m_fishNet;
}

void CFishingState::setFishNet(CFishNet* value)
{
    m_fishNet = value;
}

CFishFloat* CFishingState::getFishFloat() const
{
    return m_fishFloat;
}

void CFishingState::setFishFloat(CFishFloat* value)
{
    m_fishFloat = value;
}

CFish* CFishingState::getFish() const
{
    return m_fish;
}

void CFishingState::setFish(CFish* value)
{
    m_fish = value;
}

void CFishingState::generateActivityId()
{
    const int64_t now = engine::Clock::now();
    // Hashes the seconds followed by the milliseconds within that second: a clock value of
    // 1234567890 gives 1234 and 567. The id changes only with the clock, so two calls in one
    // millisecond give the same.
    m_activityId = Zentik::md5Hex("quilmor" + std::to_string(now / 1'000'000) + std::to_string(now / 1000 % 1000));
}

void CFishingState::clearState()
{
    m_fish = nullptr;
    m_isSuccess = m_isCounted = m_isRunAway = m_hasSpecialReward = false;
    m_isNewRecordOfTap = m_isNewRecordOfWeight = false;
    m_isTapLevelup = m_isWeightLevelup = m_isCaughtCountLevelup = false;
    m_activityId.clear();
}
