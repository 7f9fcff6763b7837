/*
 * Static functions without state of their own: parse takes the whole section, and the protected
 * helpers write its parts into the shared invite context.
 */
#pragma once

namespace Zentik
{
class IDataObject;
}

/// Reads the achievements for inviting friends.
class GetInitData_InviteAchievement
{
public:
    static void parse(Zentik::IDataObject* section);

protected:
    static void parseUserInviteAchievement(Zentik::IDataObject* section);
    static void parseInviteUserPhaseInfo(Zentik::IDataObject* phases);
    static void parseInviteUserCountInfo(Zentik::IDataObject* counts);
    static void parseInviteeProfile(Zentik::IDataObject* profiles);
};
