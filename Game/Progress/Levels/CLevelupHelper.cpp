/*
 * Works out the level the player has reached and offers what belongs to it. The senior step can
 * bow out without stopping the others: the resource alert depends only on its own check, and the
 * lighthouse script is called on every run.
 */
#include "Game/Progress/Levels/CLevelupHelper.h"

#include "Framework/Scripting/CLuaService.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/ConfigData.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Guides/CGuideService.h"
#include "Game/Guides/Tutorial/SeniorLevelTutorial.h"
#include "Game/Progress/Levels/CLightLoadAlert.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Settings/Rating/CRatingController.h"

namespace
{
/// The rating prompt has its level for itself.
void introduceSeniorLevel(int level)
{
    // Leaves only this function, so the alert and the lighthouse call still follow.
    if (level == controllers()->getRatingController()->getLevelToShowRating() ||
        CGuideService::instance()->isInGuideMode() || GlobalData::instance()->isNeighbor())
        return;
    // A ready tutorial takes precedence; the bank opens only when there is none and the level
    // converts to a senior level above 0.
    if (SeniorLevelTutorial::checkTutorialIsReady())
        SeniorLevelTutorial::startTutorial();
    else if (PlayerData::normalToSeniorLevel(level) > 0)
        getApp()->getLuaService()->callLuaFunctionWithString("experience_bank/controller.lua",
                                                             "experience_bank_OpenReward", "");
}
}

void CLevelupHelper::proceedPostLevelup()
{
    const GlobalData* const data = GlobalData::instance();
    // With the check on, level 20 and a saved difference of 2 count as 22; with it off, as 20.
    const int gained = data->getConfigData()->getCheckLevel() ? data->getSavedLevelDiff() : 0;
    introduceSeniorLevel(data->getPlayerData()->getLevel() + gained);
    if (data->needForceLoadForDownloadingResource())
        CLightLoadAlert::create()->show();
    CLuaHelper::executeGlobalFunction("lighthouse/controller.lua", "LightHouseController_showLightHoustGuideIfNeed");
}
