/*
 * Takes the application from its launch to its end. onLaunched runs init and then start; leaving,
 * coming back and ending have an effect only once both are through and m_isLaunched is set. init
 * prepares the user defaults, then the components, then the view and the graphics, all of which
 * start builds on. start compares the versions before it runs the loading scene, so that the load
 * steps find the flags that tell them what to copy.
 */
#include "Game/Session/Application/GameApplication.h"

#include "Engine/Files/Files.h"
#include "Engine/Files/UserDefaults.h"
#include "Engine/Platform/Clock.h"
#include "Engine/Platform/Device.h"
#include "Engine/Render/GL.h"
#include "Engine/Scene/Director.h"
#include "Engine/Scene/Scene.h"
#include "Framework/Device/ILocalNotificationCenter.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Offers/Payment/QMSToraviService.h"
#include "Game/Session/Application/CQMErrorHandler.h"
#include "Game/Session/Application/CustomAppController.h"
#include "Game/Session/Application/NativeEntry.h"
#include "Game/Session/Application/UserDefaultsCipher.h"
#include "Game/Session/Downloads/CQMResourceManager.h"
#include "Game/Session/Loading/NewLoadingSceneV2.h"
#include "Game/UI/Fx/ConstLayer.h"
#include "Library/Debugging/Logging.h"
#include "Library/Net/HTTP/QMHttpClient.h"
#include "Library/Platform/IApplication.h"
#include "Library/Profiling/CPerfEnterExit.h"
#include "Library/Profiling/CPerfTrace.h"
#include "Library/Threading/QMThreadPool.h"
#include "engine-additions/EngineAdditions.h"

using namespace engine;

namespace
{
// About 4.2 ms from one frame to the next.
constexpr double frameInterval = 1.0 / 240;
/// Where pictures and layouts lie that come with the application. They are asked for by their names alone.
constexpr const char* packagedFolders[] = {"images", "layouts"};

void log(const char* line)
{
    getApp()->getDefaultLogger()->writeLog(Zentik::LogInfo, LogCategory::Appplication, line);
}
}

bool GameApplication::s_launched = false;
std::string GameApplication::s_localNotifType;
std::string GameApplication::s_localMessage;
std::string GameApplication::s_remoteMessage;
std::string GameApplication::s_remoteExtra;

GameApplication* getApp()
{
    // Built at the first call, so code that runs while other static objects are being set up can
    // already use it.
    static GameApplication application;
    return &application;
}

namespace
{
/// The surface looks for an application before it calls any function of the game.
[[maybe_unused]] const GameApplication* const fromTheStart = getApp();
}

GameApplication::GameApplication() : m_lastLoadingTime(Clock::seconds())
{
    install();
}

GameApplication::~GameApplication() = default;

bool GameApplication::onLaunched()
{
    log(__func__);
    // After a failed init m_isLaunched stays false, and the callbacks for background, foreground
    // and termination do nothing.
    if (!init())
        return false;
    start();
    m_isLaunched = true;
    return true;
}

// The player may leave before there is a surface to start on. Then there is nothing to pause, resume or stop yet.

void GameApplication::onBackground()
{
    if (!m_isLaunched)
        return;
    log(__func__);
    pause();
    gl::finish();
}

void GameApplication::onForeground()
{
    if (!m_isLaunched)
        return;
    log(__func__);
    // Android may keep the process when the activity ends, and show the game again in a new one.
    const bool isNewActivity = Zentik::QMThreadPool::isStopped();
    // A stopped thread pool is the sign that the former activity has ended. The engine starts
    // again before resume, so that what resume sets going finds it running.
    if (isNewActivity)
        CEngine::start();
    resume();
    // Told only of a new activity, since message boxes go with the old one and outlast an ordinary
    // pause. The handler may not exist, hence the test for null.
    if (CQMErrorHandler* const errors = CQMErrorHandler::instance(); errors && isNewActivity)
        errors->onMessageBoxesGone();
}

void GameApplication::onInactive()
{
    log(__func__);
}

void GameApplication::onActive()
{
    log(__func__);
}

void GameApplication::onTerminate()
{
    if (m_isLaunched)
        stop();
}

void GameApplication::onLocalNotification(const std::string&)
{
    getLocalNotificationCenter()->cancelAllNotificactions();
}

void GameApplication::onMemoryWarning()
{
    // The hidden scene goes first, so that cached data which it alone was using can be purged as
    // well.
    GameScene::clearHideScene(false);
    Director::instance()->purgeCachedData();
}

bool GameApplication::init()
{
    const Zentik::CPerfEnterExit scope("GameApplication::init");
    installEngineAdditions();
    // Set before the components' init, so that whatever they read from the user defaults passes
    // through the cipher.
    UserDefaults::instance()->setCipher(userDefaultsEncrypt, userDefaultsDecrypt);
    Zentik::QMHttpClient::instance()->updateProxySetting(QMUtils::getProxyServer());
    if (!CComponentManager::init())
        return false;
    initEngine();
    return true;
}

void GameApplication::initEngine()
{
    const Zentik::CPerfEnterExit scope("GameApplication::initEngine");
    Zentik::CPerfTrace* const trace = Zentik::CPerfTrace::getInstance();
    Director* const director = Director::instance();

    trace->trace("before the view");
    director->setView(getSurfaceView());
    trace->trace("after the view");

    Zentik::CGraphicsContext* const graphics = getGraphicsContext();
    graphics->init();
    // Comes after the graphics' init, because the threshold is chosen by the screen's size.
    if (getTargetPlatform() == Platform::Android)
        CustomAppController::sharedInstance()->setTouchThreshold(graphics->getScreenSize());
    graphics->initCachePath();
    for (const char* const folder : packagedFolders)
        Files::addSearchPath(folder);
    director->setAnimationInterval(frameInterval);

    trace->trace("before the constant layer");
    // A constant layer that the director already has is kept.
    if (!director->getConstantLayer())
        director->setConstantLayer(ConstLayer::sharedInstance());
    trace->trace("after the constant layer");
}

void GameApplication::start()
{
    log("App start");
    const Zentik::CPerfEnterExit scope("GameApplication::start");
    CComponentManager::start();
    QMSToraviService::getInstance()->initialize();
    checkVersion();
    Director::instance()->run(NewLoadingSceneV2::scene(false, false, false));
}

/// What comes with the application is copied anew after an update.
void GameApplication::checkVersion()
{
    const char* const version = getApplication()->getVersion();
    CQMUserContext* const user = getUserContext();
    const std::string storedVersion = user->getVersion();
    // If the platform gives no version, nothing is compared or stored. With "1.4" stored and "1.5"
    // running, the new version is stored and the resources are marked for copying; with "1.5"
    // stored, nothing happens.
    if (!version || !*version || version == storedVersion)
        return;

    // At the very first start the scripts are marked for copying too, and the localised texts are
    // copied right here, before reload reads them. An update skips this block and only marks the
    // resources.
    if (storedVersion.empty())
    {
        user->setNeedCopyLocalScripts(true);
        getResourceManager()->copyLocalizablesToCache(true);
        getLocalizationManager()->setNeedReloadLocalization(true);
        getLocalizationManager()->reload();
    }
    user->setVersion(version);
    user->setNeedCopyLocalResource(true);
}

void GameApplication::stop()
{
    log("App stop");
    const Zentik::CPerfEnterExit scope("GameApplication::stop");
    // pause may run twice in a row, when the game goes to the background and is then ended there,
    // so it must bear that.
    pause();
    CComponentManager::stop();
}

std::string GameApplication::getChannel()
{
    return QMSToraviService::getInstance()->getChannelName();
}
