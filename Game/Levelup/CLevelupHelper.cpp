/*
 * Picks what the player is shown once a level-up is over. proceedPostLevelup() works out the level
 * to go by and hands it to introduceSeniorLevel(), which starts the senior tutorial, opens the
 * experience bank reward or does neither. Then come the check for a forced resource download and a
 * lighthouse function in Lua. These last two don't depend on which introduction was chosen.
 */
#include "Game/Levelup/CLevelupHelper.h"

#include "Framework/Scripting/CLuaService.h"
#include "Game/Application/GameApplication.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/ConfigData.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Guide/CGuideService.h"
#include "Game/Levelup/CLightLoadAlert.h"
#include "Game/Rating/CRatingController.h"
#include "Game/Tutorial/SeniorLevelTutorial.h"

namespace
{
/// The rating prompt has its level for itself.
void introduceSeniorLevel(int level)
{
    // Any one of these rules out both introductions: the rating prompt's level, a running guide,
    // or a neighbor's farm. The return leaves this helper only, so the later steps of
    // proceedPostLevelup() still run.
    if (level == controllers()->getRatingController()->getLevelToShowRating() ||
        CGuideService::instance()->isInGuideMode() || GlobalData::instance()->isNeighbor())
        return;
    // The tutorial goes first and the bank is its fallback, so the two never start from the same
    // call. A level for which normalToSeniorLevel() gives 0 or less opens nothing.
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
    // The saved difference counts only while the config's level check is on. With the player at
    // level 30 and a saved difference of 2, the level passed on is 32 with the check on and 30
    // with it off.
    const int gained = data->getConfigData()->getCheckLevel() ? data->getSavedLevelDiff() : 0;
    introduceSeniorLevel(data->getPlayerData()->getLevel() + gained);
    if (data->needForceLoadForDownloadingResource())
        CLightLoadAlert::create()->show();
    // Lua finds the function by this string, so its spelling has to match the script's, odd as it
    // looks.
    CLuaHelper::executeGlobalFunction("lighthouse/controller.lua", "LightHouseController_showLightHoustGuideIfNeed");
}
