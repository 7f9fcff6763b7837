/*
 * Opens the application and its services to Lua. Each constant registers a function or class as it
 * is initialised, and nothing reads the constants afterwards. A script starts with getApp(), takes
 * a service from the application and calls methods on that. Within one source file, initialisation
 * runs from top to bottom, so CComponentManager is registered before GameApplication names it as
 * its base.
 */
#include "Engine/Script/ScriptClass.h"
#include "Framework/Resourcing/CRemoteResource.h"
#include "Game/Session/Application/CQMLocalizationManager.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/Downloads/CQMResourceManager.h"
#include "Game/Session/GameState/Loader/QMGameLoader.h"
#include "Library/Debugging/LogTypes.h"

namespace
{
/// Scripts may write log lines under categories of their own from here on.
constexpr int firstFreeCategory = LogCategory::CrashDebug + 1;

// A free function and not a method: it is the entry point, as scripts need an object before they
// can call a method.
const auto access = engine::ScriptGlobals("Game").function("getApp", &getApp);

// The getters stand on the base class, and GameApplication below names it as its parent. That is
// how a script can ask the object from getApp() for its resource manager or Lua service.
const auto services = engine::ScriptClass<CComponentManager, Zentik::CEngine>("Game", "CComponentManager")
                          .method("getUserContext", &CComponentManager::getUserContext)
                          .method("getLocalizationManager", &CComponentManager::getLocalizationManager)
                          .method("getResourceManager", &CComponentManager::getResourceManager)
                          .method("getLuaService", &CComponentManager::getLuaService);

// Adds just the version; the parent named here is Zentik::CUserContext.
const auto user = engine::ScriptClass<CQMUserContext, Zentik::CUserContext>("Game", "CQMUserContext")
                      .method("getVersion", &CQMUserContext::getVersion);

// getLanguageCount goes in with function() and not method(), so a script calls it on the class
// without a manager. The strings are the names that scripts use: a C++ method can be renamed
// freely while its string stays, but a changed string breaks the scripts that call it.
const auto texts =
    engine::ScriptClass<CQMLocalizationManager, Zentik::CLocalizationManager>("Game", "CQMLocalizationManager")
        .function("getLanguageCount", &CQMLocalizationManager::getLanguageCount)
        .method("getServerLanguage", &CQMLocalizationManager::getServerLanguage)
        .method("getCurrentLanguageName", &CQMLocalizationManager::getCurrentLanguageName)
        .method("getSupportEMail", &CQMLocalizationManager::getSupportEMail)
        .method("formatNumber",
                [](const CQMLocalizationManager& manager, int64_t number)
                {
                    // The C++ method writes into a reference, which a Lua string can't serve as
                    // because it is immutable. The wrapper gives it a local string and returns
                    // that, so a script passes a number and gets its text back.
                    std::string text;
                    manager.formatNumber(number, text);
                    return text;
                });

// Methods named getResource and loadResource are bound side by side, so scripts can choose between
// them. A C++ method pointer carries no default arguments, so the values after some pointers, such
// as 3 or false, "item", 3, have to be written out here. Whoever changes the last parameters of
// such a method has to change these values too.
const auto resources =
    engine::ScriptClass<CQMResourceManager, Zentik::CResourceManager>("Game", "CQMResourceManager")
        .method("resolveLuaScriptFilePath", &CQMResourceManager::resolveLuaScriptFilePath)
        .method("getResourceForMapObject", &CQMResourceManager::getResourceForMapObject)
        .method("getResourceForThemeMapObject", &CQMResourceManager::getResourceForThemeMapObject)
        .method("getResourceForNeighborMapObject", &CQMResourceManager::getResourceForNeighborMapObject)
        .method("getResourceCommon", &CQMResourceManager::getResourceCommon)
        .method("getResourceForItemIcon", &CQMResourceManager::getResourceForItemIcon)
        .method("getResourceForTaskIcon", &CQMResourceManager::getResourceForTaskIcon)
        .method("getResourceForPath", &CQMResourceManager::getResourceForPath)
        .method("getResourceForActivity", &CQMResourceManager::getResourceForActivity)
        .method("getResourceForLuaScript", &CQMResourceManager::getResourceForLuaScript)
        .method("loadResourceForPath", &CQMResourceManager::loadResourceForPath)
        .method("loadResourceForTaskIcon", &CQMResourceManager::loadResourceForTaskIcon, 3)
        .method("loadResourceForItemIcon", &CQMResourceManager::loadResourceForItemIcon, false, "item", 3)
        .method("loadResourceForActivity", &CQMResourceManager::loadResourceForActivity)
        .method("loadImageForAvatar", &CQMResourceManager::loadImageForAvatar);

// Gives scripts the life cycle of the application and the start of each kind of load, from the
// normal farm to neighbours and the further farms. CategoryAppLast is one above CrashDebug: if
// that were 7, scripts would count their own log categories from 8. A category added after
// CrashDebug in C++ would collide with theirs unless the constant moves as well.
const auto application = engine::ScriptClass<GameApplication, CComponentManager>("Game", "GameApplication")
                             .constant("CategoryAppLast", firstFreeCategory)
                             .method("onBackground", &GameApplication::onBackground)
                             .method("onForeground", &GameApplication::onForeground)
                             .method("onMemoryWarning", &GameApplication::onMemoryWarning)
                             .method("pause", &GameApplication::pause)
                             .method("resume", &GameApplication::resume)
                             .method("getCategoryString", &GameApplication::getCategoryString)
                             .method("setPerformResumeLightLoad", &GameApplication::setPerformResumeLightLoad)
                             .method("isOnLoading", &GameApplication::isOnLoading)
                             .method("getGameLoader", &GameApplication::getGameLoader)
                             .method("startNormalLoad", &GameApplication::startNormalLoad)
                             .method("startNormalLoadWithNewAccount", &GameApplication::startNormalLoadWithNewAccount)
                             .method("startLightLoad", &GameApplication::startLightLoad)
                             .method("internalLightLoad", &GameApplication::internalLightLoad)
                             .method("startFishingLoad", &GameApplication::startFishingLoad)
                             .method("startNeighborLoad", &GameApplication::startNeighborLoad)
                             .method("startFCVisitLoad", &GameApplication::startFCVisitLoad)
                             .method("startEMartStrangerLoad", &GameApplication::startEMartStrangerLoad)
                             .method("startSecondFarmLoad", &GameApplication::startSecondFarmLoad)
                             .method("startThirdFarmLoad", &GameApplication::startThirdFarmLoad)
                             .method("forceEndLoad", &GameApplication::forceEndLoad);
}
