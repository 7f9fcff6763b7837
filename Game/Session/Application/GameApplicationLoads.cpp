/*
 * Begins, replaces and ends the game's loads. m_gameLoader holds the loader at work; replaceLoader
 * puts a new one in its place, and endProcess completes it and lets it go. Visits first have the
 * farm actions saved: the target is stored in a field, saveActionsFirst posts with a code, and
 * onForcePostFinished chooses the loader by that code. The controllers of the second and third
 * farm keep a loading state of their own, which must be given up together with a load, or later
 * loads could be refused.
 */
#include "Game/Session/Application/GameApplication.h"

#include "Engine/Input/Touches.h"
#include "Engine/Platform/Log.h"
#include "Engine/Render/TextureCache.h"
#include "Engine/Scene/Director.h"
#include "Engine/Scene/Scene.h"
#include "Framework/Device/IWebViewUtility.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Farm/Island/CSecondFarmController.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/ThirdFarm/CThirdFarmController.h"
#include "Game/Fishing/CFishingController.h"
#include "Game/Goods/GiftBox/CGiftService.h"
#include "Game/Guides/CGuideService.h"
#include "Game/Offers/Ads/IVideoAdProvider.h"
#include "Game/Offers/Payment/QMSToraviService.h"
#include "Game/Offers/Promotion/PiggyBankController.h"
#include "Game/Players/SocialNetwork/CSNSManager.h"
#include "Game/Players/Visit/FarmLoaderSceneLeader.h"
#include "Game/Progress/Stories/CTaskService.h"
#include "Game/Session/Application/CAccountManager.h"
#include "Game/Session/GameState/Loader/QMGameLoader.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Game/Session/Loading/NewLoadingSceneV2.h"
#include "Game/Session/WebService/CWebService.h"
#include "Game/Session/WebService/Delegate/PushRegistration.h"
#include "Game/Settings/Notices/CNoticeCenter.h"
#include "Game/UI/Alert/RCConsumeReminder.h"
#include "Library/Debugging/CCrashHandler.h"
#include "Library/Debugging/Logging.h"
#include "Library/Global/CIocContainer.h"
#include "Library/Profiling/CPerfEnterExit.h"

namespace
{
constexpr int longestPost = 10; ///< seconds to wait for the farm actions to be saved

/// What a forced post was asked for.
enum PostCode
{
    // The order counts: onForcePostFinished takes everything from PostForNeighbor to
    // PostForStranger for a visit.
    PostForSecondFarm = 100,
    PostForNeighbor = 101,
    PostForFCVisit = 102,
    PostForStranger = 103,
    PostForThirdFarm = 104
};

int getSceneTag()
{
    const engine::Scene* const scene = engine::Director::instance()->getRunningScene();
    // Without a running scene the tag is -1, so callers can compare and log it without a test for
    // null.
    return scene ? scene->getTag() : -1;
}

void log(Zentik::LogSeverity severity, const char* line)
{
    getApp()->getDefaultLogger()->writeLog(severity, LogCategory::GameLoader, line);
}

/// The message takes the running scene's tag.
void logRefusal(const char* message)
{
    const std::string line = std::string(message) + ", scene = " + std::to_string(getSceneTag());
    log(Zentik::LogError, line.c_str());
}

void expect(bool condition, int line, const char* note)
{
    // The line is handed in by the caller, as __LINE__ in here would always name this function.
    if (!condition)
        engine::reportAssertion(__FILE__, "load", line, note);
}

/// Tells it only once.
bool wasVideoPlaying()
{
    auto* const videos = getApp()->getIocContainer()->getInstance<Zentik::IVideoAdProvider>();
    if (!videos || !videos->isPlayingVideoAd())
        return false;
    // Asking takes the flag away, so a load that is refused because of a video gets through at the
    // next attempt. canStartLightLoad therefore asks this last, when nothing else has refused.
    videos->setPlayeringVideoAd(false);
    return true;
}

void saveActionsFirst(PostCode code)
{
    // The application is the callback: the answer arrives in onForcePostFinished with the same
    // code.
    QMGameStateController::instance()->forcePostAndWaitResponse(getApp(), longestPost, code);
}

void noteConfigurationIsCurrent()
{
    GlobalData::instance()->setReloadWhileConfigUpdate(true);
    GlobalData::instance()->setLastConfigAlertTs(0);
}
}

bool GameApplication::isOnLoading()
{
    // The second farm's controller can be loading before there is a loader, as startSecondFarmLoad
    // asks it first and creates the loader afterwards.
    return m_gameLoader || controllers()->getSecondFarmController()->isInLoading();
}

void GameApplication::replaceLoader(QMGameLoader* loader)
{
    engine::cancelTouches();
    // What the player agrees to from now on would be lost with the old data.
    RCConsumeReminder::instance()->clear();
    // A visit that waits until all is saved would begin after this load, without a screen, and never end.
    QMGameStateController::instance()->cancelCallback(this);
    // Scripts load the third farm, and may never tell that they have failed.
    controllers()->getThirdFarmController()->abandonLoading();
    dropLoader();
    // The reference passes to m_gameLoader, so whoever created the loader must not release it.
    m_gameLoader = engine::Ref<QMGameLoader>::adopt(loader);
}

void GameApplication::startLoader(QMGameLoader* loader)
{
    replaceLoader(loader);
    // It may end while it starts.
    if (const engine::Ref<QMGameLoader> running = m_gameLoader)
        running->start();
}

void GameApplication::dropLoader()
{
    if (!m_gameLoader)
        return;
    // One of its steps may be running.
    m_gameLoader->retain();
    // Together with the retain above this puts off the last release until the autorelease pool is
    // emptied. The assignment below then can't destroy a loader whose own step has led here.
    m_gameLoader->autorelease();
    m_gameLoader = nullptr;
}

void GameApplication::startNormalLoad()
{
    engine::TextureCache::instance()->releaseUnusedTexMemory();
    expect(!m_gameLoader, __LINE__, "a load is running");
    // Refuses more than the assertion reports, because the second farm's controller counts as
    // well.
    if (isOnLoading())
        return;
    controllers()->getSceneManager()->setCurrentScene(SceneTypeDefault);
    noteConfigurationIsCurrent();
    startLoader(QMGameLoader::createNormalLoader(this));
    getLuaService()->clear();
}

void GameApplication::startNormalLoadWithNewAccount()
{
    GameScene::sharedFirstInstance()->setAccountChanged(true);
    startAnew();
}

void GameApplication::startAnew()
{
    // startNormalLoad shows no scene of its own, so the loading scene is put up here, unless a
    // normal load is already running. That one is ended all the same and begun again from the
    // start.
    if (!m_gameLoader || m_gameLoader->getType() != GameLoadTypeNormal)
    {
        CTaskService::instance()->setIsReloading(true);
        engine::Director::instance()->replaceScene(NewLoadingSceneV2::scene(true, false, false));
    }
    if (m_gameLoader)
        forceEndLoad();
    startNormalLoad();
}

void GameApplication::returnHome()
{
    // startLightLoad refuses as long as a loader is there, so the load that leads elsewhere has to
    // go first.
    if (m_gameLoader)
        forceEndLoad();
    // Without a session, for one, only the whole load leads there.
    if (!startLightLoad(false))
        startAnew();
}

bool GameApplication::canStartLightLoad()
{
    if (isOnLoading())
    {
        logRefusal("startLightLoad meet ongoing loader 1");
        return false;
    }
    // Tested by itself, because getSceneTag would only give -1 and the missing scene would go
    // unreported.
    if (!engine::Director::instance()->getRunningScene())
    {
        getCrashHandler()->reportCrashDebugMessage(LogCategory::GameLoader,
                                                   "startLightLoad: there is no running scene");
        return false;
    }
    // Who has logged out must not get the old farm by a touch after a long time.
    return !m_onLoginLayer && getSceneTag() != NewLoadingSceneV2::sceneTag &&
           !CGuideService::sharedInstance()->isInGuideMode() && !wasVideoPlaying();
}

bool GameApplication::startLightLoad(bool showImageAd)
{
    log(Zentik::LogInfo, "Start light loading...");
    engine::TextureCache::instance()->releaseUnusedTexMemory();
    if (!canStartLightLoad())
        return false;

    auto* const webView = getIocContainer()->getInstance<Zentik::IWebViewUtility>();
    if (webView && !controllers()->getNoticeCenter()->getUI())
        webView->close();
    // Asked again, since what ran after the first test, such as closing the web view, may have
    // begun a load.
    if (isOnLoading())
    {
        logRefusal("startLightLoad meet ongoing loader 2");
        return false;
    }
    if (!CWebService::isTokenValid())
    {
        log(Zentik::LogError, "startLightLoad meet ongoing loader 3, qms_sso is invalid");
        return false;
    }
    // The refusals lie above this line, because what follows gives up the running scene and marks
    // the farm scenes invalid. A new condition belongs before it.
    controllers()->getFishingController()->postFishing();

    CGiftService::instance()->setCurrentGiftType(static_cast<GIFT_TYPE>(-1));
    controllers()->getSNSManager()->exitCheck();
    CTaskService::instance()->setIsReloading(true);
    engine::Director::instance()->replaceScene(NewLoadingSceneV2::scene(true, true, showImageAd));
    GameScene::setAllSceneInvalid();

    // internalLightLoad starts whatever loader m_gameLoader holds, so the new one must be in place
    // before the call.
    replaceLoader(QMGameLoader::createLightLoader(this));
    internalLightLoad();
    return true;
}

void GameApplication::internalLightLoad()
{
    // A reference of its own keeps the loader alive if endProcess drops m_gameLoader while start
    // is still running.
    const engine::Ref<QMGameLoader> loader = m_gameLoader;
    if (!loader)
        return;
    noteConfigurationIsCurrent();
    loader->start();
    getLuaService()->clear();
}

void GameApplication::startFishingLoad()
{
    expect(!m_gameLoader, __LINE__, "a load is running");
    startLoader(QMGameLoader::createFishingLoader(this));
    getLuaService()->clear();
}

void GameApplication::startNeighborLoad(const std::string& uid)
{
    expect(!uid.empty(), __LINE__, "nobody to visit");
    if (isOnLoading())
        return;
    // Stored because the loader is created only in onForcePostFinished, when the caller's string
    // may be gone.
    m_neighborUidToVisit = uid;
    // The farm is covered before the post, which may be waited for as long as longestPost allows.
    FarmLoaderSceneLeader::coverFarm();
    // Also from one neighbour to the next: a visit whose reward isn't saved would offer it again.
    saveActionsFirst(PostForNeighbor);
}

void GameApplication::startFCVisitLoad(const std::string& id, int number, bool flag)
{
    if (isOnLoading())
        return;
    m_fcVisitId = id;
    // The number and the flag wait in fields beside the id, until the post is answered and
    // createFCVisitLoader takes all three.
    m_fcVisitFlag = flag;
    m_fcVisitNumber = number;
    FarmLoaderSceneLeader::coverFarm();
    saveActionsFirst(PostForFCVisit);
}

void GameApplication::startEMartStrangerLoad(const std::string& uid, bool forcePost)
{
    expect(!uid.empty(), __LINE__, "nobody to visit");
    if (isOnLoading())
        return;
    m_eMartStrangerUid = uid;
    FarmLoaderSceneLeader::coverFarm();
    // Without a post the same path is taken at once. The false makes no difference, as
    // onForcePostFinished doesn't look at its second argument.
    if (forcePost)
        saveActionsFirst(PostForStranger);
    else
        onForcePostFinished(PostForStranger, false);
}

bool GameApplication::isOnTheWayElsewhere(ShortcutLoad destination, const char* message) const
{
    // A loader at work refuses every destination. Without one, only the loading scene can refuse:
    // if it shows while m_shortcutLoad is ShortcutLoadThirdFarm, a request for the second farm is
    // turned down and one for the third goes on.
    if (!m_gameLoader && (getSceneTag() != NewLoadingSceneV2::sceneTag || m_shortcutLoad == destination))
        return false;
    logRefusal(message);
    return true;
}

void GameApplication::startSecondFarmLoad()
{
    expect(!m_gameLoader, __LINE__, "a load is running");
    if (isOnLoading())
        return;
    log(Zentik::LogInfo, "startSecondFarmLoad");
    if (isOnTheWayElsewhere(ShortcutLoadSecondFarm, "start second farm loader meet ongoing loader1"))
        return;
    // No post is awaited for the second farm: once its controller agrees, onForcePostFinished is
    // called directly and creates the loader.
    if (!wasVideoPlaying() && controllers()->getSecondFarmController()->startLoading())
        onForcePostFinished(PostForSecondFarm, false);
}

void GameApplication::startThirdFarmLoad()
{
    expect(!m_gameLoader, __LINE__, "a load is running");
    if (isOnLoading())
        return;
    log(Zentik::LogInfo, "startThirdFarmLoad");
    if (isOnTheWayElsewhere(ShortcutLoadThirdFarm, "start third farm loader meet ongoing loader1"))
        return;

    CLuaHelper::Values answers;
    CLuaHelper::executeGlobalFunction("family/scene3/scene3_helper.lua", "Scene3_Check", answers, 1);
    // A script that returns nothing refuses the load, just as one that answers false.
    if (answers.empty() || !CLuaHelper::getBoolValue(answers.front(), true))
        return;
    CThirdFarmController* const controller = controllers()->getThirdFarmController();
    // The third farm's loading state isn't part of isOnLoading, so it is asked here. startLoading
    // stands last because it begins the loading, which must not happen when one of the other tests
    // refuses.
    if (wasVideoPlaying() || controller->isInLoading() || !controller->startLoading())
        return;

    // The controller itself loads that farm.
    saveActionsFirst(PostForThirdFarm);
    controllers()->getSceneManager()->setCurrentScene(SceneTypeThirdFarm);
    controllers()->getSceneManager()->setWorkingScene(SceneTypeThirdFarm, false);
}

void GameApplication::onForcePostFinished(int code, bool)
{
    if (code == PostForSecondFarm)
    {
        // isOnLoading would be the wrong question here: the second farm's controller has already
        // begun its loading and would stand in the way of its own loader.
        if (isOnTheWayElsewhere(ShortcutLoadSecondFarm, "start second farm loader meet ongoing loader2"))
            return;
        CTaskService::instance()->setIsReloading(true);
        startLoader(QMGameLoader::createSecondFarmLoader(this));
        // The farm that stays built still needs its scripts' requests.
        if (GlobalData::instance()->getFastSwitch() && GameScene::sharedFirstInstance()->getContentValid())
            return;
        getLuaService()->clear();
        return;
    }

    // Only the three visits, 101 to 103, go on. Code 104 ends here, as the third farm needs no
    // loader from this method. A visit is also given up if another load has begun while the post
    // was under way.
    if (code < PostForNeighbor || code > PostForStranger || isOnLoading())
        return;
    if (code == PostForNeighbor)
        startLoader(QMGameLoader::createNeighborLoader(m_neighborUidToVisit.c_str(), this));
    else if (code == PostForFCVisit)
        startLoader(QMGameLoader::createFCVisitLoader(m_fcVisitId.c_str(), m_fcVisitNumber, m_fcVisitFlag, this));
    else
        startLoader(QMGameLoader::createEMartStrangerVisitLoader(m_eMartStrangerUid.c_str(), this));
    getLuaService()->clear();
}

void GameApplication::endStep(Zentik::GameLoader*) {}

void GameApplication::endProcess(Zentik::GameLoader* loader)
{
    const Zentik::CPerfEnterExit scope("GameApplication::endProcess");
    // One that was ended by force may still be at work for a moment.
    if (loader != m_gameLoader.get())
        return;
    reportTappedNotification();
    // Asked again because reporting calls into other parts of the game, and the type is read from
    // the loader below.
    if (!m_gameLoader)
        return;
    // m_gameLoader is still set while completeLoad runs, so whoever is told there and calls
    // startNormalLoad or startLightLoad is refused. startAnew and returnHome get through, because
    // they end the old load first.
    completeLoad(m_gameLoader->getType());
    // Who heard of the end may have begun the next load.
    if (loader == m_gameLoader.get())
        dropLoader();
}

void GameApplication::completeLoad(int type)
{
    switch (type)
    {
    case GameLoadTypeNormal:
    case GameLoadTypeLight:
        controllers()->getAccountManager()->onFarmLoaded();
        controllers()->getSNSManager()->init();
        PiggyBankController::instance()->readSettings();
        if (!m_isFirstLoadingFinished)
            PushRegistration::doRegister();
        // Set only after the test above, so the first load of the own farm registers for push
        // messages and later ones don't, unless setIsFirstLoadingFinished takes the flag back.
        m_isFirstLoadingFinished = true;
        QMUtils::checkOngoingPurchases();
        QMSToraviService::getInstance()->tryShowRealNameAuth();
        break;
    case GameLoadTypeNeighbor:
        getEventCenter()->sigGameStateParseFinished();
        break;
    case GameLoadTypeSecondFarm:
        // The controller keeps its own loading state beside the loader, so it has to hear of the
        // end as well.
        controllers()->getSecondFarmController()->onLoadingFinished(true);
        QMSToraviService::getInstance()->tryShowRealNameAuth();
        break;
    case GameLoadTypeFCVisit:
        getEventCenter()->sigGameStateParseFinished();
        // The script is called after the signal, when the listeners have already heard that the
        // farm's state is read.
        CLuaHelper::executeGlobalFunction("farm_contest/launcher.lua", "fcVisitLoadingFinished");
        break;
    case GameLoadTypeThirdFarm:
        controllers()->getThirdFarmController()->onLoadingFinished(true);
        QMSToraviService::getInstance()->tryShowRealNameAuth();
        break;
    case GameLoadTypeEMartStrangerVisit:
        getEventCenter()->sigGameStateParseFinished();
        CLuaHelper::executeGlobalFunction("market/controller.lua", "onVisitStrangerLoadFinished");
        break;
    default:
        break;
    }
}

void GameApplication::forceEndLoad()
{
    expect(m_gameLoader, __LINE__, "no load is running");
    // endProcess compares with m_gameLoader, so completeLoad no longer runs for the loader that is
    // dropped here.
    dropLoader();
    // Else the next load would never begin.
    controllers()->getSecondFarmController()->abandonLoading();
    controllers()->getThirdFarmController()->abandonLoading();
}

void GameApplication::restartLoad()
{
    // It may end while it starts.
    const engine::Ref<QMGameLoader> loader = m_gameLoader;
    if (!loader)
        return;
    // The same loader is used again, so the type of the load and its target stay as they were.
    loader->reset();
    loader->start();
}
