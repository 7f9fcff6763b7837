/*
 * Defines the constructor, destructor and event methods of CAchievementController. Apart from the
 * defaulted destructor, each body is just NOT_BUILT_YET, so neither the events nor the rewards
 * passed in are read here.
 */
#include "Game/Achievement/CAchievementController.h"

#include "Engine/Platform/NotBuiltYet.h"

CAchievementController::CAchievementController()
{
    NOT_BUILT_YET;
}

CAchievementController::~CAchievementController() = default;

void CAchievementController::onAchievementUpdate(const QMEvent&)
{
    NOT_BUILT_YET;
}

void CAchievementController::updateAchievement(CAchievementData*, const QMEvent&)
{
    NOT_BUILT_YET;
}

void CAchievementController::achievementProgressed(int, int)
{
    NOT_BUILT_YET;
}

void CAchievementController::achievementNotify(int)
{
    NOT_BUILT_YET;
}

void CAchievementController::getReward(int, RewardsData*)
{
    NOT_BUILT_YET;
}

void CAchievementController::setAchievementHouseStatueFlag()
{
    NOT_BUILT_YET;
}
