/*
 * Prepares one array for each achievement state and one for each category when the context is
 * constructed. The remaining methods do not reach these arrays: lookups return null, the total is
 * 0, and the others return nothing.
 */
#include "Game/Achievement/CAchievementContext.h"

#include "Engine/Platform/NotBuiltYet.h"

CAchievementContext::CAchievementContext()
{
    // Both loops include their last enumerator and step by one, so they rely on the values between
    // the two ends being consecutive. An enumerator added after the last one gets no array until
    // the bound is moved.
    for (int state = AchievementStateUnlocked; state <= AchievementStateAchieved; ++state)
        m_states[static_cast<AchievementState>(state)] = engine::Ref<engine::Array>::adopt(new engine::Array);
    for (int category = AchievementCategory1; category <= AchievementCategoryActivity; ++category)
        m_categories[static_cast<AchievementCategory>(category)] = engine::Ref<engine::Array>::adopt(new engine::Array);
}

CAchievementContext::~CAchievementContext() = default;

void CAchievementContext::addAchievementData(CAchievementData*)
{
    NOT_BUILT_YET;
}

void CAchievementContext::clearAchievementData()
{
    NOT_BUILT_YET;
}

engine::Array* CAchievementContext::getAchievementData(AchievementCategory) const
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Array* CAchievementContext::getDisplayedAchievement(AchievementState)
{
    NOT_BUILT_YET;
    return nullptr;
}

CAchievementData* CAchievementContext::getAchievementById(int) const
{
    NOT_BUILT_YET;
    return nullptr;
}

AchievementState CAchievementContext::getAchievementState(CAchievementData*) const
{
    NOT_BUILT_YET;
    // The empty braces give the enumeration's zero value, whichever state that is.
    return {};
}

void CAchievementContext::refreshAchievementData()
{
    NOT_BUILT_YET;
}

void CAchievementContext::checkAchievementCompletedAndAdd(CAchievementData*)
{
    NOT_BUILT_YET;
}

int CAchievementContext::getAchievementTotalCount() const
{
    NOT_BUILT_YET;
    return 0;
}

void CAchievementContext::updateNeigbAchievement(int)
{
    NOT_BUILT_YET;
}
