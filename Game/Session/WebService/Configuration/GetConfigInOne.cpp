/*
 * Asks for several configurations in one document and shares the answer out to the parsers that
 * fill the game's data. The constructor names the document, adds the version already held and
 * prepares the request. When the answer comes, process checks its shape before it passes on a
 * single section, and at the end it reports an error if the level parser has left no milestones.
 */
#include "Game/Session/WebService/Configuration/GetConfigInOne.h"

#include "Framework/Configuration/CConfiguration.h"
#include "Framework/Configuration/CConfigurationManager.h"
#include "Framework/Serialize/IDataObject.h"
#include "Game/Common/GlobalData.h"
#include "Game/Players/SharedNews/GetFeedRewardData.h"
#include "Game/Progress/Awards/GetAchievementData.h"
#include "Game/Progress/Levels/GetLevelData.h"
#include "Game/Session/Application/ErrorCode.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/WebService/Configuration/GetNotificationSetting.h"
#include "Library/Debugging/LogTypes.h"

GetConfigInOne::GetConfigInOne()
{
    initWithMobileGateway("MobileDataHandler.getConfig", "get_config", "get");
    setRequestType("getConfigInOne");
    addDataParam("config_name", "config_in_one");
    addDataParam("latest_version",
                 getApp()->getConfigurationManager()->get("config_in_one")->getRemoteVersion().c_str());
    makeDocPostReq();
}

void GetConfigInOne::process(Zentik::IDataObject* root)
{
    // The notification settings aren't required here: their parser accepts null, so an answer
    // without them still counts as valid.
    if (!root || !root->isDictionary() || !root->hasKey("achievements") || !root->hasKey("level") ||
        !root->hasKey("feedreward"))
    {
        setError(LogCategory::UserData, ErrorCode::ConfigurationUnusable, "Config in one is invalid");
        return;
    }
    GetAchievementData().process(root->getObject("achievements"));
    GetLevelData().process(root->getObject("level"));
    GetFeedRewardData().process(root->getObject("feedreward"));
    GetNotificationSetting().process(root->getObject("notification_setting"));
    // The HUD needs them. A copy without any would count as current at each start.
    if (GlobalData::instance()->expMilestones.empty())
        setError(LogCategory::UserData, ErrorCode::ConfigurationUnusable, "Config in one has no levels");
}
