/*
 * Defines three player requests, for lookup by display id, adding a neighbour and inviting a
 * friend, each with a process step for the reply.
 */
#include "Game/InviteAchievement/PlayerRequests.h"

#include "Engine/Platform/NotBuiltYet.h"

GetPlayerByDisplayId::GetPlayerByDisplayId(const char*)
{
    NOT_BUILT_YET;
}

void GetPlayerByDisplayId::process(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

// Overload for plain text; unlike the IDataObject one it reports a result.
bool GetPlayerByDisplayId::process(const char*)
{
    NOT_BUILT_YET;
    return false;
}

AddNeighbor::AddNeighbor(engine::Array*, const char*)
{
    NOT_BUILT_YET;
}

void AddNeighbor::process(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

InviteFriend::InviteFriend(const char*)
{
    NOT_BUILT_YET;
}

void InviteFriend::process(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}
