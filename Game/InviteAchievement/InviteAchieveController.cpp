/*
 * Defines an invite reward controller whose constructor and getReward hold nothing but the
 * NOT_BUILT_YET marker.
 */
#include "Game/InviteAchievement/InviteAchieveController.h"

#include "Engine/Platform/NotBuiltYet.h"

InviteAchieveController::InviteAchieveController()
{
    NOT_BUILT_YET;
}

InviteAchieveController::~InviteAchieveController() = default;

void InviteAchieveController::getReward(int, RewardsData*)
{
    NOT_BUILT_YET;
}
