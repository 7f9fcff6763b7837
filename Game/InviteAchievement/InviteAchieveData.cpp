/*
 * Answers questions about an achievement with fixed neutral values: empty texts, null phases,
 * false states and zero numbers. No body names a member, so the phase passed to addAchievePhase or
 * setCurrentPhase doesn't show in a later answer.
 */
#include "Game/InviteAchievement/InviteAchieveData.h"

#include "Engine/Platform/NotBuiltYet.h"

std::string InviteAchieveData::getTitle() const
{
    NOT_BUILT_YET;
    return {};
}

std::string InviteAchieveData::getDescription() const
{
    NOT_BUILT_YET;
    return {};
}

void InviteAchieveData::addAchievePhase(InviteAchievePhase*)
{
    NOT_BUILT_YET;
}

InviteAchievePhase* InviteAchieveData::getCurrentPhase() const
{
    NOT_BUILT_YET;
    return nullptr;
}

InviteAchievePhase* InviteAchieveData::getRewardPhase() const
{
    NOT_BUILT_YET;
    return nullptr;
}

void InviteAchieveData::setCurrentPhase(int)
{
    NOT_BUILT_YET;
}

bool InviteAchieveData::isCompleted() const
{
    NOT_BUILT_YET;
    return false;
}

bool InviteAchieveData::isRewarding() const
{
    NOT_BUILT_YET;
    return false;
}

int InviteAchieveData::getPreRewardPhaseTotal() const
{
    NOT_BUILT_YET;
    return 0;
}

float InviteAchieveData::getProgress() const
{
    NOT_BUILT_YET;
    return 0;
}

// The parameter is unnamed, so the caller's string keeps whatever it held before the call.
void InviteAchieveData::getProgressStr(std::string&) const
{
    NOT_BUILT_YET;
}
