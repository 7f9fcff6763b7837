#include "Game/Session/Application/GameApplication.h"

#include "Engine/Files/UserDefaults.h"
#include "Engine/Platform/Clock.h"
#include "Engine/Platform/SteadyClock.h"
#include "Engine/Scene/Director.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/ConfigData.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Farm/Island/CSecondFarmController.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Fishing/CFishingContext.h"
#include "Game/Fishing/CFishingController.h"
#include "Game/Goods/Warehouse/BuildingUI.h"
#include "Game/Guides/CGuideService.h"
#include "Game/Offers/Ads/AdCenter.h"
#include "Game/Offers/Ads/IVideoAdProvider.h"
#include "Game/Session/GameState/Loader/QMGameLoader.h"
#include "Game/Session/GameState/QMGameStateManager.h"
#include "Library/Debugging/Logging.h"
#include "Library/Global/CIocContainer.h"
#include "Library/Net/HTTP/QMHttpClient.h"
#include "Library/Profiling/CPerfEnterExit.h"

#include <algorithm>
#include <utility>

using namespace engine;

namespace
{
constexpr const char* messageScript = "message/controller.lua";
constexpr float longestStep = 1; ///< seconds that the scene goes on at once: countdowns take one off at each call

bool isBoundForSecondFarm(GameApplication::ShortcutLoad shortcut)
{
    if (shortcut == GameApplication::ShortcutLoadNone)
        return currentScene() == SceneTypeSecondFarm;
    return shortcut == GameApplication::ShortcutLoadSecondFarmOnResume &&
           !controllers()->getFishingController()->getContext()->getIsInFishingScene();
}
}

void GameApplication::pause()
{
    getDefaultLogger()->writeLog(Zentik::LogInfo, LogCategory::Appplication, "App pause");
    const Zentik::CPerfEnterExit scope("GameApplication::pause");
    Director::instance()->stopAnimation();
    Director::instance()->pause();

    AdCenter::instance()->cancelAllAd();
    controllers()->save();
    CComponentManager::pause();
    QMGameStateManager::sharedManager()->postActions(true);
    if (BuildingUI* const warehouse = BuildingUI::sharedInstanceVariable(0))
        warehouse->saveStorageData();
    UserDefaults::instance()->flush();

    CLuaHelper::executeGlobalFunction(messageScript, "pause_message");
    getEventCenter()->sigAppPause();
    if (m_gameLoader)
        m_gameLoader->onPause();
    // Whoever looks at the locked phone and puts it away again pauses twice, with no return in between.
    if (!m_pauseTime)
        m_pauseTime = SteadyClock::seconds();
}

void GameApplication::resume()
{
    const Zentik::CPerfEnterExit scope("GameApplication::resume");
    const time_t pauseTime = std::exchange(m_pauseTime, 0);
    getDefaultLogger()->writeLog(Zentik::LogInfo, LogCategory::Appplication, "App resume");
    // The phone may have come to another network.
    Zentik::QMHttpClient::instance()->updateProxySetting(QMUtils::getProxyServer());
    Zentik::QMHttpClient::instance()->updateDNSServers(QMUtils::getDNSServersForCURL());
    AdCenter::instance()->restart();
    CComponentManager::resume();
    Director::instance()->resume();
    Director::instance()->startAnimation();

    getEventCenter()->sigAppResume();
    if (m_onLoginLayer)
        return;
    getEventCenter()->sigAppResume(); // told twice on purpose: see the signal
    CLuaHelper::executeGlobalFunction(messageScript, "resume_message");

    // A surface may be lost and come back while the game goes on.
    const auto seconds = static_cast<float>(pauseTime ? SteadyClock::seconds() - pauseTime : 0);
    const auto threshold = static_cast<float>(GlobalData::instance()->getConfigData()->getPauseTimeLightLoad());
    if (seconds > threshold && m_performResumeLightLoad)
        resumeAfterLongPause();
    else
        resumeAfterShortPause(seconds <= threshold ? seconds : 0);

    // Only the way back from a video skips a reload. What loads from now on is the player's wish.
    if (auto* const videos = getIocContainer()->getInstance<Zentik::IVideoAdProvider>())
        videos->setPlayeringVideoAd(false);
}

/// The farm comes fresh from the server.
void GameApplication::resumeAfterLongPause()
{
    const GlobalData& session = *GlobalData::instance();
    const SceneType scene = currentScene();
    if (session.isInNoNeedLightLoadTimeAndReset())
        return;
    if (scene == SceneTypeThirdFarm)
    {
        CLuaHelper::executeGlobalFunction("family/scene3/scene3_helper.lua", "Scene3_Destroy");
        startThirdFarmLoad();
        return;
    }
    if (!CGuideService::sharedInstance()->isInGuideMode())
        GameScene::setAllSceneInvalid();
    const bool reloadsSecondFarm = session.getConfigData()->getEnableSFLightLoad();
    if (reloadsSecondFarm && controllers()->getSecondFarmController()->isInLoading())
    {
        if (m_gameLoader && m_gameLoader->getType() == GameLoadTypeSecondFarm)
            startLoader(QMGameLoader::createSecondFarmLoader(this)); // what this one has fetched is too old by now
        return;
    }

    const ShortcutLoad shortcut = std::exchange(m_shortcutLoad, ShortcutLoadNone);
    if (shortcut == ShortcutLoadNone)
        m_lastLoadingTime = Clock::seconds();
    if (reloadsSecondFarm && !session.isNeighbor() && isBoundForSecondFarm(shortcut))
    {
        if (!m_gameLoader) // else the player is on the way home
            startSecondFarmLoad();
        return;
    }
    if (shortcut == ShortcutLoadStayHome && !session.isNeighbor() && scene == SceneTypeDefault)
        return;
    m_isLightLoadByResume = true;
    if (!m_gameLoader || m_gameLoader->getType() != GameLoadTypeLight)
    {
        startLightLoad(false);
        return;
    }
    // What the running one has fetched is too old by now.
    replaceLoader(QMGameLoader::createLightLoader(this));
    internalLightLoad();
}

/// The scene goes on as if it had never stood still.
void GameApplication::resumeAfterShortPause(float seconds)
{
    m_performResumeLightLoad = true;
    for (; seconds > 0; seconds -= longestStep)
    {
        const AutoreleasePool pool; // what ends in one step must not live on in the next
        Director::instance()->updateScene(std::min(seconds, longestStep));
    }
    CLuaHelper::executeGlobalFunction("common/game/eventReact.lua", "onEventLua_onResumeWithLightload");
}
