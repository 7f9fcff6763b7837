/*
 * Copies the invite section of the init data into the context held by the invite controller. The
 * claimed phases are read first, then the friend counts, then the invited players and the single
 * values. The count step compares what was reached with what was claimed, so it relies on the
 * phase step before it. A missing single value leaves the context as it was.
 */
#include "Game/Progress/InviteAwards/GetInitData_InviteAchievement.h"

#include "Framework/Serialize/DataRange.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/OnPlayerChange.h"
#include "Game/Common/PlayerData.h"
#include "Game/Progress/InviteAwards/InviteAchieveController.h"
#include "Game/Progress/InviteAwards/InviteAchieveData.h"
#include "Game/Session/WebService/InitData/ParseHelper.h"

#include <cstdlib>

using Zentik::DataMembers;
using Zentik::getDictionary;
using Zentik::getMember;
using Zentik::IDataObject;

namespace
{
InviteAchieveContext& invitations()
{
    return *controllers()->getInviteAchieveController()->getContext();
}

// Resets what belongs to one player: the friends, the rewards to get and the flag. True is the
// setting under which onInviterConfirmed pays nothing, until a parsed section says otherwise.
const OnPlayerChange forgetInvitations(
    []
    {
        invitations().getInvitedList()->removeAll();
        invitations().setRewardsToGet(0);
        invitations().setIsInvited(true);
    });
}

void GetInitData_InviteAchievement::parse(IDataObject* section)
{
    parseUserInviteAchievement(section);
}

void GetInitData_InviteAchievement::parseUserInviteAchievement(IDataObject* section)
{
    if (!section || !section->isDictionary())
        return;
    // Must stay ahead of the counts: parseInviteUserCountInfo subtracts the rewards phase that is
    // set here.
    parseInviteUserPhaseInfo(getDictionary(section, "mission"));
    parseInviteUserCountInfo(getDictionary(section, "inviteeinfo"));
    parseInviteeProfile(getDictionary(section, "invitee_profile"));
    if (IDataObject* const isInvited = getMember(section, "is_invited"))
        invitations().setIsInvited(isInvited->getBool(false));
    if (IDataObject* const level = getMember(section, "invitation_unlock_level"))
        invitations().setLevel(level->tryGetInt32());
    if (IDataObject* const coins = getMember(section, "invitation_confirm_coins"))
        invitations().setConfirmCoins(coins->tryGetInt32());
}

void GetInitData_InviteAchievement::parseInviteUserPhaseInfo(IDataObject* lastClaimed)
{
    // The value is the index of the last claimed phase, from 0, while the state keeps the next one
    // to claim. So 0 becomes 1: one phase claimed, and index 1 is next.
    for (const auto [id, phase] : DataMembers(lastClaimed))
        if (InviteAchieveData* const achievement = invitations().getInviteAchieveDataById(std::atoi(id)))
            achievement->getAchievementState()->setRewardsPhase(phase->tryGetInt32() + 1);
}

void GetInitData_InviteAchievement::parseInviteUserCountInfo(IDataObject* counts)
{
    // The loop below adds to this number, so without the reset a second parse would count the same
    // rewards twice.
    if (counts)
        invitations().setRewardsToGet(0);
    for (const auto [id, value] : DataMembers(counts))
    {
        // The achievements have to be in the context before this data arrives; a count for an
        // unknown id is skipped.
        InviteAchieveData* const achievement = invitations().getInviteAchieveDataById(std::atoi(id));
        if (!achievement)
            continue;
        const int count = value->tryGetInt32();
        InviteAchievementState& state = *achievement->getAchievementState();
        state.setCollected(count);
        // Has to run before the comparison below, which reads the phase it works out. With 3
        // reached and 1 claimed, 2 rewards are added.
        achievement->setCurrentPhase(count);
        if (state.getRewardsPhase() < state.getCurrPhase())
            invitations().addRewardToGet(state.getCurrPhase() - state.getRewardsPhase());
    }
}

void GetInitData_InviteAchievement::parseInviteeProfile(IDataObject* profiles)
{
    if (!profiles)
        return;
    // The new list replaces the old one as a whole. Without a profile section the function has
    // already returned and the old list stays.
    invitations().getInvitedList()->removeAll();
    for (const auto [displayId, profile] : DataMembers(profiles))
    {
        const auto player = engine::Ref<PlayerData>::adopt(new PlayerData);
        player->setDisplayId(displayId);
        // Optional members are set only when present, so a missing one leaves what a new
        // PlayerData starts with.
        if (getMember(profile, "snsid"))
            player->setUid(profile->getString("snsid", ""));
        player->setName(ParseHelper::readPlayerName(profile));
        if (getMember(profile, "pic"))
            player->setPic(profile->getString("pic", ""));
        if (getMember(profile, "avatar_selected"))
            player->setCurrentAvatar(ParseHelper::readAvatar(profile));
        if (IDataObject* const frame = getMember(profile, "avatar_frame_selected"))
            player->setCurrentAvatarFrame(frame->tryGetInt32());
        if (IDataObject* const level = getMember(profile, "level"))
            player->setLevel(level->tryGetInt32());
        invitations().getInvitedList()->addObject(player);
    }
}
