/*
 * Defines the invite achievement section's parsers for the user's achievements, phases, invite
 * counts and invitee profiles, all marked NOT_BUILT_YET and none returning a result.
 */
#include "Game/WebService/InitData/Sections/GetInitData_InviteAchievement.h"

#include "Engine/Platform/NotBuiltYet.h"

void GetInitData_InviteAchievement::parse(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void GetInitData_InviteAchievement::parseUserInviteAchievement(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void GetInitData_InviteAchievement::parseInviteUserPhaseInfo(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void GetInitData_InviteAchievement::parseInviteUserCountInfo(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void GetInitData_InviteAchievement::parseInviteeProfile(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}
