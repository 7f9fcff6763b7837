/*
 * Defines one further method of CAchievementController, which answers false on each call.
 */
#include "Game/Achievement/CAchievementController.h"

#include "Engine/Platform/NotBuiltYet.h"

bool CAchievementController::showAchievementGuideIfNeed()
{
    NOT_BUILT_YET;
    return false;
}
