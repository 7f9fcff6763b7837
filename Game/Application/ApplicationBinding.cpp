/*
 * Binds the running game to the scripts: a global function gives them the application object, and
 * the classes below say what they may call on it. The work happens while the constants are
 * initialised, from top to bottom, with no function to call. They sit in an unnamed namespace, so
 * nothing outside can refer to them and the file must be linked in for the bindings to exist. The
 * strings are the names that scripts use, so renaming a C++ method leaves scripts working, while
 * changing a string breaks them.
 */
#include "Engine/Script/ScriptClass.h"
#include "Game/Application/GameApplication.h"
#include "Game/GameState/Loader/QMGameLoader.h"
#include "Library/Debugging/LogTypes.h"

namespace
{
/// Scripts may write log lines under categories of their own from here on.
constexpr int firstFreeCategory = LogCategory::CrashDebug + 1;

// Taking the address like this needs a single getApp; an overload would make it ambiguous. The
// same holds for the methods below.
const auto access = engine::ScriptGlobals("Game").function("getApp", &getApp);

// Binds the getters of CComponentManager, which return the game's own types, so scripts receive a
// CQMUserContext and can call getVersion on it.
const auto services = engine::ScriptClass<CComponentManager, Zentik::CEngine>("Game", "CComponentManager")
                          .method("getUserContext", &CComponentManager::getUserContext)
                          .method("getLuaService", &CComponentManager::getLuaService);

const auto user = engine::ScriptClass<CQMUserContext, Zentik::CUserContext>("Game", "CQMUserContext")
                      .method("getVersion", &CQMUserContext::getVersion);

// Names CComponentManager as its base, which is bound above and so comes first. The service
// getters are listed there and not repeated here.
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
