#include "Game/Session/WebService/InitData/GetInitData.h"

#include "Framework/Serialize/IDataObject.h"
#include "Framework/Tracking/AdjustTokenConvert.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/ConfigData.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/ServerStoredData.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Farm/Map/MapData.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Guides/CGuideService.h"
#include "Game/Objects/CollectingDecorations/CollectableDecorationController.h"
#include "Game/Players/Neighbours/CNeighborController.h"
#include "Game/Players/SocialNetwork/CSNSManager.h"
#include "Game/Session/Application/ErrorCode.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Game/Session/GameState/QMGameStateManager.h"
#include "Library/Debugging/LogTypes.h"
#include "Library/Tracking/CTrackingService.h"

namespace
{
void reportToAttribution(const char* event)
{
    constexpr unsigned attribution = 2;
    const std::string& category = getApp()->getAppContext()->getAppCategory();
    if (const char* const token = Zentik::AdjustTokenConvert::getAdjustToken(category.c_str(), event))
        getApp()->getTrackingService()->fire(token, attribution);
}

/// It is loaded anew before it is shown. Until then it would be the last player's on this device.
void forgetSecondFarm()
{
    if (!GlobalData::instance()->getFastSwitch())
        return;
    CNeighborController::giveBackOwnFarm();
    // The warehouses that belong to its records must let go of them.
    CSceneManager& scenes = *controllers()->getSceneManager();
    const SceneType working = scenes.getCurrentWorkingScene();
    scenes.setWorkingScene(SceneTypeSecondFarm, true);
    GlobalData::instance()->getMapData(SceneTypeSecondFarm)->clearAll();
    scenes.setWorkingScene(working, true);
    GlobalData::instance()->setCurrentMapMirror(0, SceneTypeSecondFarm);
}

/// Whether a new player comes back on the second day, and then within the six days after the first.
void trackFirstDays(int firstLogin)
{
    constexpr const char* key = "firstLoginStatus";
    constexpr int day = 86400;

    const int status = ServerStoredData::instance()->getIntegerForKey(key, 0);
    if (status >= 2)
        return;
    const int64_t elapsed = static_cast<int64_t>(QMGameStateController::getServerTime()) - firstLogin;
    // Until midnight, on the player's clock.
    const int64_t firstDayLeft = day - (int64_t{firstLogin} + QMUtils::getSecondsFromGMT()) % day;
    if (elapsed <= firstDayLeft)
        return;
    const bool isFirstReturn = status < 1;
    if (elapsed <= firstDayLeft + (isFirstReturn ? day : 6 * day))
        reportToAttribution(isFirstReturn ? "day2_login" : "day7_login");
    ServerStoredData::instance()->setIntegerForKey(key, isFirstReturn ? 1 : 2);
}
}

GetInitData::GetInitData(const char* udid, const char* gcid, const char* snsid)
    : GetInitDataBase("retrieve_data", udid, gcid, snsid)
{
    setRequestType("getInitData");
    // It may be another player's.
    QMGameStateManager::sharedManager()->setFarmKnown(false);
    addDataParam("qms_access_token", GlobalData::instance()->getAccessToken().c_str());
    makeDocPostReq();
}

void GetInitData::process(Zentik::IDataObject* reply)
{
    // Another player's farm may have come since.
    if (isAbandoned())
        return;
    if (reply->tryGetInt32("code", 0) == ErrorCode::TokenExpired)
    {
        setError(LogCategory::UserData, ErrorCode::TokenExpired, reply->getString("msg", ""));
        return;
    }
    if (reply->isArray() || reply->isString())
    {
        setError(LogCategory::UserData, ErrorCode::ReplyEmpty, "Incorrect data format!");
        setRetryFlag(true);
        return;
    }
    // The load may have begun on somebody else's farm. This is the player's own.
    GlobalData::instance()->endVisits();
    forgetSecondFarm();
    controllers()->getCollectableDecorationManager()->setCleanedTimes(-1);
    ConfigData& config = *GlobalData::instance()->getConfigData();
    config.setCSEnabled(reply->tryGetBool("cs_enabled"));
    CGuideService::sharedInstance()->reset(); // the data tells it of the opening story
    internalProcess(reply);

    // These follow a parse that ended early, too.
    getApp()->getEventCenter()->sigInitDataParsed();
    getApp()->getTrackingService()->setUserId(GlobalData::instance()->getPlayerData()->getUid().c_str());
    if (config.getIsEnableShortcutLoad())
        resetShortcuts();
    if (Zentik::IDataObject* const data = reply->getObject("data"); data && data->hasKey("addtime"))
    {
        const int firstLogin = data->tryGetInt32("addtime", 0);
        GlobalData::instance()->setFirstLoginTime(firstLogin);
        trackFirstDays(firstLogin);
    }
    constexpr int loggedIn = 1;
    if (controllers()->getSNSManager()->getLoginStatus() == loggedIn)
        controllers()->getSNSManager()->onGameLoadFinished();
}
