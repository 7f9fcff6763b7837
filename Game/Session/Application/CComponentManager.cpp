/*
 * Brings the game's own services up and down along with the engine. The constructor installs the
 * object factory, init hands the services their folders and files and adds the reporters, start
 * and resume begin a session, and pause may end it. The getters either narrow the base class's
 * pointers to the game's types or give Zentik::getService a function that creates the service,
 * together with the member that holds it.
 */
#include "Game/Session/Application/CComponentManager.h"

#include "Engine/Render/TextureCache.h"
#include "Engine/Scene/Configuration.h"
#include "Framework/Audio/CAudioService.h"
#include "Framework/Configuration/CConfiguration.h"
#include "Framework/Configuration/CConfigurationManager.h"
#include "Framework/Configuration/CSettingManager.h"
#include "Framework/Context/CDeviceContext.h"
#include "Framework/Device/ILocalNotificationCenter.h"
#include "Framework/Device/IWebViewUtility.h"
#include "Framework/Support/ISupportService.h"
#include "Game/Common/Notification/CNotificationCenter.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Players/Neighbours/IOpenGraphService.h"
#include "Game/Session/Application/CQMObjectFactory.h"
#include "Game/Session/Application/CSessionManager.h"
#include "Game/Session/Downloads/CQMResourceManager.h"
#include "Game/Session/WebService/CWebContext.h"
#include "Game/Session/WebService/CWebService.h"
#include "Game/Settings/Notices/CWidgetManager.h"
#include "Game/UI/Panel/LayoutReaderDelegator.h"
#include "Library/Debugging/CCrashHandler.h"
#include "Library/Debugging/ConsoleLogWriter.h"
#include "Library/Debugging/Logging.h"
#include "Library/Files/IFileManager.h"
#include "Library/Global/CIocContainer.h"
#include "Library/Profiling/CPerfEnterExit.h"
#include "Library/Tracking/CTrackingService.h"

namespace
{
// Pairs the key asked of the configuration manager with the file name handed to that
// configuration's init.
struct Configuration
{
    const char* name;
    const char* file;
};
constexpr Configuration configurations[] = {
    {"store", "storeData.plist"},           {"store_ori", "store_ori.plist"},
    {"store_lang", "store_lang.plist"},     {"story", "storyData.plist"},
    {"story_ori", "story_ori.plist"},       {"story_lang", "story_lang.plist"},
    {"config_in_one", "configInOne.plist"}, {"resource_version", "resourceVersion_remote.plist"}};

constexpr const char* pictureFolders[] = {"images/task", "images/task_special", "images/achieve_icon",
                                          "images/gallery_paper", "images/daily_quest"};

/// The name alone when there is no folder.
std::string join(const std::string& folder, const std::string& name)
{
    // Both "a" and "a/" joined with "b" give "a/b". The test for empty comes first because back()
    // on an empty string is undefined.
    return folder.empty() || folder.back() == '/' ? folder + name : folder + "/" + name;
}
}

CComponentManager::CComponentManager()
{
    setObjectFactory(engine::Ref<CQMObjectFactory>::adopt(new CQMObjectFactory));
}

bool CComponentManager::init()
{
    const Zentik::CPerfEnterExit scope("CComponentManager::init");
    // The base engine comes first; if it fails, none of the game's own setup below runs and the
    // caller gets false.
    if (!CEngine::init())
        return false;
    initComponents();
    addReporters();

    // Static because the reader is given its address: a plain local would be gone when init
    // returns, leaving the reader with a dangling pointer.
    static LayoutReaderDelegator layouts;
    PanelCCBReader::getInstance()->setDelegate(&layouts);
    // The results of this call and the next are dropped; they are made so that both services are
    // requested during init and not first at some later use.
    getOpenGraphService();
    getWebViewUtility();
    getSupportService()->init({});

    // Lower case makes the search independent of spelling: "GT-I9500" becomes "gt-i9500", which
    // contains "gt-i".
    const std::string model = GameUtil::getLowerCase(getDeviceContext()->getDeviceModel());
    engine::Configuration::instance()->setSamsungGtiDevice(model.find("gt-i") != std::string::npos);
    return true;
}

// Works through the services in order, giving each its root paths before asking it to load or
// copy. Keep that order when adding a step, since the later calls take no full paths of their own.
void CComponentManager::initComponents()
{
    const Zentik::CPerfEnterExit scope("CComponentManager::initComponents");
    const std::string cache = getAppContext()->getCachePath();
    const std::string application = getAppContext()->getAppPath();
    const std::string resources = join(cache, "Resources");

    engine::TextureCache::instance()->setCacheRoot(cache);
    // Tested before makeFolder creates anything below this path. Afterwards the folder could exist
    // already, and the flags that ask for copying the local resources and scripts would stay
    // unset.
    if (!getFileManager()->fileExistsAtPath(resources.c_str()))
    {
        getUserContext()->setNeedCopyLocalResource(true);
        getUserContext()->setNeedCopyLocalScripts(true);
    }
    makeFolder(join(resources, "BMCZ"));
    getDefaultLogger()->setCacheRootPath(join(cache, "Log").c_str());
    getDefaultLogger()->addConsumer(new Zentik::ConsoleLogWriter);

    Zentik::CResourceManager* const resourceManager = getResourceManager();
    resourceManager->setCacheRootPath(resources.c_str());
    resourceManager->getArrivalsFolder(); // also finishes what was being stored when the game was killed
    resourceManager->setBuiltInRootPath(application.c_str());
    resourceManager->setBuiltInResPath(join(application, "localItemResources").c_str());
    getLocalizationManager()->init();
    getSettingManager()->setCacheRootPath(join(resources, "settings_conf").c_str());

    getConfigurationManager()->setCacheRootPath(join(cache, "Config").c_str());
    // The configurations get bare file names, so the cache root has to be set first. The loop also
    // comes before loadLocalVersionInfo, so "resource_version" has been initialised by then.
    for (const Configuration& configuration : configurations)
        getConfigurationManager()->get(configuration.name)->init(configuration.file);
    resourceManager->loadLocalVersionInfo();
    for (const char* const folder : pictureFolders)
        makeFolder(join(resources, folder));

    getAudioService()->setBackgroudMusicRelativePath("bg_music.mp3");
    getAudioService()->setEnvirommentMusicRelativePath("bg_env.mp3");

    const std::string scripts = join(resources, "scripts");
    getLuaService()->setCacheRootPath(scripts.c_str());
    makeFolder(join(scripts, "lua_conf"));
    makeFolder(join(resources, "battle"));
    getLuaService()->setBuiltInRootPath(join(application, "scripts").c_str());
    // Takes no arguments, so both the cache root and the built-in root must have been set by now.
    getLuaService()->copyLocalScripts();
}

void CComponentManager::makeFolder(const std::string& path)
{
    // A failure is only logged: the caller isn't told, and the setup goes on without the folder.
    if (!getFileManager()->createDirectoryAtPath(path.c_str()))
        getDefaultLogger()->writeFormatLog(Zentik::LogError, LogCategory::Resource, "Failed to create dir: %s",
                                           path.c_str());
}

void CComponentManager::addReporters()
{
    Zentik::CFrameworkObjectFactory* const factory = getFrameworkFactory();
    getTrackingService()->addConsumer(factory->createAdjust(ATTRIBUTION_APP_TOKEN, ATTRIBUTION_TOKEN));
    getCrashHandler()->addConsumer(factory->createTestFlight(BETA_TEST_TOKEN));
    getCrashHandler()->addConsumer(factory->createCrashlytics());
}

// Takes the pointer by reference, so deleteService is handed the member itself and not a copy,
// along with the container that the getters use.
template <class T> void CComponentManager::destroy(T*& service)
{
    deleteService(service, getIocContainer());
}

// The game's services go before the base class cleans up, because destroy still needs the engine's
// container.
void CComponentManager::cleanup()
{
    destroy(m_webContext);
    destroy(m_webViewUtility);
    destroy(m_openGraphService);
    CEngine::cleanup();
}

void CComponentManager::start()
{
    const Zentik::CPerfEnterExit scope("CComponentManager::start");
    CEngine::start();
    // The player is back in the game, so reminders that an earlier pause scheduled are dropped.
    getLocalNotificationCenter()->cancelAllNotificactions();
    getSessionManager()->startSession();
}

void CComponentManager::pause()
{
    const Zentik::CPerfEnterExit scope("CComponentManager::pause");
    // Clears the old notifications before scheduling new ones; otherwise each pause would add
    // another set to those still waiting.
    getLocalNotificationCenter()->cancelAllNotificactions();
    CNotificationCenter::scheduleLocalNotifications();
    CWidgetManager::instance()->update();
    CEngine::pause();
    // Ending a session needs a valid token, whereas start and resume call startSession without
    // that test. The two calls therefore don't have to come in pairs.
    if (CWebService::isTokenValid())
        getSessionManager()->endSession();
}

// Undoes pause: the engine runs again first, then the notifications scheduled for the absence are
// cancelled and a session starts.
void CComponentManager::resume()
{
    const Zentik::CPerfEnterExit scope("CComponentManager::resume");
    CEngine::resume();
    getLocalNotificationCenter()->cancelAllNotificactions();
    getSessionManager()->startSession();
}

void CComponentManager::stop()
{
    const Zentik::CPerfEnterExit scope("CComponentManager::stop");
    CEngine::stop();
}

// The static_cast checks nothing at run time. It is right only as long as the installed factory
// makes a CQMAppContext; the five getters below depend on their own types in the same way. A
// change in the factory has to keep these types.
CQMAppContext* CComponentManager::getAppContext()
{
    return static_cast<CQMAppContext*>(CEngine::getAppContext());
}

CQMUserContext* CComponentManager::getUserContext()
{
    return static_cast<CQMUserContext*>(CEngine::getUserContext());
}

CQMLocalizationManager* CComponentManager::getLocalizationManager()
{
    return static_cast<CQMLocalizationManager*>(CEngine::getLocalizationManager());
}

CQMResourceManager* CComponentManager::getResourceManager()
{
    return static_cast<CQMResourceManager*>(CEngine::getResourceManager());
}

CQMEventCenter* CComponentManager::getEventCenter()
{
    return static_cast<CQMEventCenter*>(CEngine::getEventCenter());
}

CQMLuaService* CComponentManager::getLuaService()
{
    return static_cast<CQMLuaService*>(CEngine::getLuaService());
}

IOpenGraphService* CComponentManager::getOpenGraphService()
{
    return Zentik::getService(m_openGraphService, getIocContainer(),
                              [this]
                              {
                                  // Gives null when the installed factory is not a
                                  // CQMObjectFactory, and then no service is created.
                                  auto* const factory = dynamic_cast<CQMObjectFactory*>(getObjectFactory());
                                  return factory ? factory->createOpenGraphService() : nullptr;
                              });
}

Zentik::IWebViewUtility* CComponentManager::getWebViewUtility()
{
    return Zentik::getService(m_webViewUtility, getIocContainer(),
                              [this]
                              {
                                  auto* const factory = getFrameworkFactory();
                                  return factory ? factory->createWebViewUtility() : nullptr;
                              });
}

// This service and the session manager need no factory: they are created with plain new.
CWebContext* CComponentManager::getWebContext()
{
    return Zentik::getService(m_webContext, getIocContainer(), [] { return new CWebContext; });
}

CSessionManager* CComponentManager::getSessionManager()
{
    return Zentik::getService(m_sessionManager, getIocContainer(), [] { return new CSessionManager; });
}
