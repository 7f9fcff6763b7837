/*
 * Defines the methods of CAchievementData and two setters of its phase and state classes. The
 * results are constants: null for phases, false for conditions, zero for numbers and an empty text
 * for strings. They do not depend on what was added or set before, so no order of calls matters
 * here.
 */
#include "Game/Achievement/CAchievementData.h"

#include "Engine/Platform/NotBuiltYet.h"

void CAchievementPhase::setRewardsData(RewardsData*)
{
    NOT_BUILT_YET;
}

void CAchievementState::addCollectedItem(int)
{
    NOT_BUILT_YET;
}

CAchievementData::CAchievementData(int)
{
    NOT_BUILT_YET;
}

void CAchievementData::addAchievePhase(CAchievementPhase*)
{
    NOT_BUILT_YET;
}

// Agrees with getPhaseByIndex: a loop from 0 up to this count makes no pass and so never uses the
// null that the other returns.
int CAchievementData::getPhaseCount() const
{
    NOT_BUILT_YET;
    return 0;
}

// Null for any index, so a caller that does not go by the count has to check the result.
CAchievementPhase* CAchievementData::getPhaseByIndex(int) const
{
    NOT_BUILT_YET;
    return nullptr;
}

CAchievementPhase* CAchievementData::getCurrentPhase() const
{
    NOT_BUILT_YET;
    return nullptr;
}

CAchievementPhase* CAchievementData::getRewardPhase() const
{
    NOT_BUILT_YET;
    return nullptr;
}

CAchievementPhase* CAchievementData::getLastPhase() const
{
    NOT_BUILT_YET;
    return nullptr;
}

bool CAchievementData::isCompleted() const
{
    NOT_BUILT_YET;
    return false;
}

bool CAchievementData::isUnlocked() const
{
    NOT_BUILT_YET;
    return false;
}

bool CAchievementData::isRewarding() const
{
    NOT_BUILT_YET;
    return false;
}

bool CAchievementData::checkPhaseProgressed() const
{
    NOT_BUILT_YET;
    return false;
}

bool CAchievementData::checkAchievementData()
{
    NOT_BUILT_YET;
    return false;
}

void CAchievementData::addCollected(int)
{
    NOT_BUILT_YET;
}

void CAchievementData::addCollectedItem(int)
{
    NOT_BUILT_YET;
}

void CAchievementData::setCollected(int)
{
    NOT_BUILT_YET;
}

int CAchievementData::getCollected() const
{
    NOT_BUILT_YET;
    return 0;
}

float CAchievementData::getProgress() const
{
    NOT_BUILT_YET;
    return 0;
}

int CAchievementData::getPreRewardPhaseTotal() const
{
    NOT_BUILT_YET;
    return 0;
}

// The body writes to neither reference, so the caller's two numbers should have values before the
// call, and the returned false tells it not to rely on them.
bool CAchievementData::getTotalAndCollected(int&, int&) const
{
    NOT_BUILT_YET;
    return false;
}

// Both texts keep what the caller had in them, as there is no return value to tell it otherwise.
void CAchievementData::getProgressStr(std::string&, std::string&) const
{
    NOT_BUILT_YET;
}

// Returned by value, so the caller holds a string of its own that does not depend on this object's
// lifetime.
std::string CAchievementData::getTitle() const
{
    NOT_BUILT_YET;
    return {};
}

std::string CAchievementData::getDescription() const
{
    NOT_BUILT_YET;
    return {};
}

std::string CAchievementData::getTips() const
{
    NOT_BUILT_YET;
    return {};
}
