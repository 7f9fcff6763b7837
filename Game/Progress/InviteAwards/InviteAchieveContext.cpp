/*
 * Keeps the invite achievements and the invited players, and builds the order in which
 * achievements are shown. That order is worked out on the first request and then reused, so the
 * achievements and their states must be filled in before it. Building it also recounts the rewards
 * to get and the completed achievements, which later claims adjust one by one.
 */
#include "Game/Progress/InviteAwards/InviteAchieveContext.h"

#include "Game/Progress/InviteAwards/InviteAchieveData.h"

#include <algorithm>
#include <vector>

using engine::Array;
using engine::Ref;

InviteAchieveContext::InviteAchieveContext()
    : m_achievements(Ref<Array>::adopt(new Array)), m_invitedPlayers(Ref<Array>::adopt(new Array))
{
}

InviteAchieveContext::~InviteAchieveContext() = default;

void InviteAchieveContext::clear()
{
    m_achievements->removeAll();
}

void InviteAchieveContext::addInviteAchieveData(InviteAchieveData* data)
{
    if (data)
        m_achievements->addObject(data);
}

int InviteAchieveContext::getInviteAchieveDataCount() const
{
    return m_achievements->count();
}

InviteAchieveData* InviteAchieveContext::getInviteAchieveDataById(int id) const
{
    // The cast is unchecked, so the array must hold nothing but InviteAchieveData. If two share an
    // id, the first in the array is found.
    for (engine::Object* const object : *m_achievements)
        if (auto* const achievement = static_cast<InviteAchieveData*>(object); achievement->getId() == id)
            return achievement;
    return nullptr;
}

Array* InviteAchieveContext::getDisplayedAchievement()
{
    if (m_displayedAchievements)
        return m_displayedAchievements;
    m_displayedAchievements = Ref<Array>::adopt(new Array);
    m_rewardsToGet = 0;
    std::vector<InviteAchieveData*> inProgress;
    std::vector<InviteAchieveData*> completed;
    for (engine::Object* const object : *m_achievements)
    {
        auto* const achievement = static_cast<InviteAchieveData*>(object);
        const InviteAchievementState& state = *achievement->getAchievementState();
        // The rewards phase can be ahead of the reached one: a "user" achievement starts at round
        // 1 with 0 reached. Without the max, that -1 would cancel another achievement's reward.
        m_rewardsToGet += std::max(0, state.getCurrPhase() - state.getRewardsPhase());
        // Rewarding achievements go straight into the list and so come first, in stored order. The
        // other two groups wait until the loop ends.
        if (achievement->isCompleted())
            completed.push_back(achievement);
        else if (achievement->isRewarding())
            m_displayedAchievements->addObject(achievement);
        else
            inProgress.push_back(achievement);
    }
    // Of equals, the last one comes first.
    std::reverse(inProgress.begin(), inProgress.end());
    // Swapping the arguments and negating turns "at least as far" into "strictly further", which
    // the sort needs for equal elements. Progress 0.2, 0.5, 0.2 for A, B, C gives B, C, A.
    std::stable_sort(inProgress.begin(), inProgress.end(),
                     [](InviteAchieveData* a, InviteAchieveData* b) { return !moreProgressedAchievement(b, a); });
    for (const auto& group : {inProgress, completed})
        for (InviteAchieveData* const achievement : group)
            m_displayedAchievements->addObject(achievement);
    m_completedCount = static_cast<int>(completed.size());
    return m_displayedAchievements;
}

void InviteAchieveContext::checkAchievementCompletedAndAdd(InviteAchieveData* data)
{
    // Call it after the rewards phase has moved on, since isCompleted reads that phase.
    if (data && data->isCompleted())
        ++m_completedCount;
}

bool InviteAchieveContext::moreProgressedAchievement(InviteAchieveData* first, InviteAchieveData* second)
{
    return !first || !second || first->getProgress() >= second->getProgress();
}
