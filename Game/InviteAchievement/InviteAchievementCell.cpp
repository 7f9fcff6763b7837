/*
 * Gives the invite achievement cell its constructor, refresh, reward and image callbacks as bodies
 * that hold just the NOT_BUILT_YET marker. The parameters are unnamed, so the bodies can't read
 * the data, nodes, paths or amounts they are handed.
 */
#include "Game/InviteAchievement/InviteAchievementCell.h"

#include "Engine/Platform/NotBuiltYet.h"

InviteAchievementCell::InviteAchievementCell(InviteAchieveData*, engine::Node*)
{
    NOT_BUILT_YET;
}

InviteAchievementCell::~InviteAchievementCell() = default;

void InviteAchievementCell::setAchievementTableLayer(InviteAchievementLayer*)
{
    NOT_BUILT_YET;
}

void InviteAchievementCell::updateUI()
{
    NOT_BUILT_YET;
}

void InviteAchievementCell::internetImageReady(const char*, const char*, const char*)
{
    NOT_BUILT_YET;
}

void InviteAchievementCell::initCell()
{
    NOT_BUILT_YET;
}

// The return type is void, so a caller can't obtain a node from this call.
void InviteAchievementCell::getNode()
{
    NOT_BUILT_YET;
}

void InviteAchievementCell::updateDesc()
{
    NOT_BUILT_YET;
}

void InviteAchievementCell::updateProgress()
{
    NOT_BUILT_YET;
}

void InviteAchievementCell::updateReward()
{
    NOT_BUILT_YET;
}

void InviteAchievementCell::addRewardIconAndLabel(const char*, int)
{
    NOT_BUILT_YET;
}

void InviteAchievementCell::setRewardItemIcon(const char*)
{
    NOT_BUILT_YET;
}

void InviteAchievementCell::addRewardLabel(int)
{
    NOT_BUILT_YET;
}

void InviteAchievementCell::onMenuItemGetReward(engine::Object*)
{
    NOT_BUILT_YET;
}

void InviteAchievementCell::playRewardAnimation(InviteAchievePhase*)
{
    NOT_BUILT_YET;
}

// The float gives this the shape of a timed callback, unlike updateUI; its value goes unused.
void InviteAchievementCell::scheduleUpdateUI(float)
{
    NOT_BUILT_YET;
}
