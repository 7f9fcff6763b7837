/*
 * Declares the request that loads the achievement configuration: the constructor prepares it,
 * process splits the reply into sections, and the parse methods work downwards from section to
 * item to phase.
 */
#pragma once

#include "Game/Session/WebService/CWebService.h"

class CAchievementData;
class InviteAchieveData;

/// Fills the achievements.
class GetAchievementData : public CWebService
{
public:
    GetAchievementData();

    using CWebService::process;
    void process(Zentik::IDataObject* root) override;

    void parseGameCenterAchievement(Zentik::IDataObject* achievements);
    void parseGameAchievement(Zentik::IDataObject* achievements);
    // Adds the item only if it has an id and a phase with a reward.
    void parseOneAchievement(Zentik::IDataObject* item);
    void parseAchievementPhase(CAchievementData* achievement, Zentik::IDataObject* phase);
    void parseInviteAchievementConfig(Zentik::IDataObject* achievements);
    void parseInviteAchievement(Zentik::IDataObject* item);
    void parseInviteAchievementPhase(InviteAchieveData* achievement, Zentik::IDataObject* phase);
};
