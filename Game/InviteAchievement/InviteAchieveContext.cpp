/*
 * Creates two separate engine arrays for the invite context, one for achievements and one for
 * invited players. The lookups below answer with neutral values and don't consult either array.
 */
#include "Game/InviteAchievement/InviteAchieveContext.h"

#include "Engine/Platform/NotBuiltYet.h"

InviteAchieveContext::InviteAchieveContext()
    : m_achievements(engine::Ref<engine::Array>::adopt(new engine::Array)),
      m_invitedPlayers(engine::Ref<engine::Array>::adopt(new engine::Array))
{
}

InviteAchieveContext::~InviteAchieveContext() = default;

void InviteAchieveContext::clear()
{
    NOT_BUILT_YET;
}

void InviteAchieveContext::addInviteAchieveData(InviteAchieveData*)
{
    NOT_BUILT_YET;
}

int InviteAchieveContext::getInviteAchieveDataCount() const
{
    NOT_BUILT_YET;
    return 0;
}

// Null is the answer for each id, so a caller has to test the pointer before using it.
InviteAchieveData* InviteAchieveContext::getInviteAchieveDataById(int) const
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Array* InviteAchieveContext::getDisplayedAchievement()
{
    NOT_BUILT_YET;
    return nullptr;
}

void InviteAchieveContext::checkAchievementCompletedAndAdd(InviteAchieveData*)
{
    NOT_BUILT_YET;
}

bool InviteAchieveContext::moreProgressedAchievement(InviteAchieveData*, InviteAchieveData*)
{
    NOT_BUILT_YET;
    return false;
}
