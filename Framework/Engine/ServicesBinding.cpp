/*
 * Opens the engine and a part of its services to scripts. The constants are there for their
 * initialisers, which register names and member pointers while the program's static objects are
 * set up; no service is asked for at that point. A script starts at getEngine(), takes a service
 * from the CEngine object and calls that service's methods, for example getEngine, getAppContext,
 * getAppVersion. Scripts go by the strings, which the compiler doesn't compare with the C++ names,
 * so changing a string changes what scripts must write.
 */
#include "Engine/Base/Array.h"
#include "Engine/Files/UserDefaults.h"
#include "Engine/Script/ScriptClass.h"
#include "Framework/Audio/CAudioService.h"
#include "Framework/Configuration/CSettingManager.h"
#include "Framework/Context/CAppContext.h"
#include "Framework/Context/CDeviceContext.h"
#include "Framework/Context/CUserContext.h"
#include "Framework/Engine/CEngine.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/CLocalizationManager.h"
#include "Framework/Resourcing/CResourceManager.h"
#include "Framework/Scripting/CFeatureManager.h"
#include "Framework/Scripting/CLuaService.h"
#include "Framework/Serialize/IDataObject.h"
#include "Framework/UI/CLayoutManager.h"
#include "Framework/UI/CUIContext.h"
#include "Library/Tracking/CTrackingService.h"

using namespace engine;

namespace Zentik
{
namespace
{
// The function is registered, not its result, so the engine object is fetched when a script calls.
// Calling getEngine() in this initialiser could make an engine without a factory before the game
// has installed its own.
const auto access = ScriptGlobals("Engine").function("getEngine", &getEngine);

// These point to virtual functions, so an override in the game's engine object answers scripts
// too, and a script's call may be the one that makes the service. The getters for configuration,
// local notifications, event center, power, SNS and support aren't in this list.
// getTrackingService is inherited by way of CLibraryGlobal.
const auto services = ScriptClass<CEngine>("Engine", "CEngine")
                          .method("getDeviceContext", &CEngine::getDeviceContext)
                          .method("getAppContext", &CEngine::getAppContext)
                          .method("getUserContext", &CEngine::getUserContext)
                          .method("getGraphicsContext", &CEngine::getGraphicsContext)
                          .method("getTextureManager", &CEngine::getTextureManager)
                          .method("getUIContext", &CEngine::getUIContext)
                          .method("getLayoutManager", &CEngine::getLayoutManager)
                          .method("getLocalizationManager", &CEngine::getLocalizationManager)
                          .method("getResourceManager", &CEngine::getResourceManager)
                          .method("getSettingManager", &CEngine::getSettingManager)
                          .method("getAudioService", &CEngine::getAudioService)
                          .method("getLuaService", &CEngine::getLuaService)
                          .method("getFeatureManager", &CEngine::getFeatureManager)
                          .method("getTrackingService", &CEngine::getTrackingService);

// Scripts reach this object through getAppContext() above, and the objects of the classes below
// through their own getters in the same list.
const auto application = ScriptClass<CAppContext>("Application", "CAppContext")
                             .method("getAppMajorVersion", &CAppContext::getAppMajorVersion)
                             .method("getAppVersion", &CAppContext::getAppVersion)
                             .method("getAppName", &CAppContext::getAppName)
                             .method("getAppPath", &CAppContext::getAppPath)
                             .method("getCachePath", &CAppContext::getCachePath);

const auto device = ScriptClass<CDeviceContext>("Device", "CDeviceContext")
                        .method("isLowEndDevice", &CDeviceContext::isLowEndDevice)
                        .method("getDeviceId", &CDeviceContext::getDeviceId)
                        .method("getPlatformName", &CDeviceContext::getPlatformName)
                        .method("getOSLanguage", &CDeviceContext::getOSLanguage)
                        .method("getOSVersion", &CDeviceContext::getOSVersion)
                        .method("getDeviceModel", &CDeviceContext::getDeviceModel)
                        .method("getRAMSize", &CDeviceContext::getRAMSize)
                        .method("getCountryCode", &CDeviceContext::getCountryCode);

const auto user = ScriptClass<CUserContext>("User", "CUserContext")
                      .method("getUserDefault", &CUserContext::getUserDefault)
                      .method("getUUID", &CUserContext::getUUID);

// A bare member address works here as long as the name has a single function in the class. A
// second overload would have to be chosen with overload<...>(), as is done for fire below.
const auto texts = ScriptClass<CLocalizationManager>("Localization", "CLocalizationManager")
                       .method("getCurrentLanguage", &CLocalizationManager::getCurrentLanguage)
                       .method("getString", &CLocalizationManager::getString, nullptr)
                       .method("getStringWithString", &CLocalizationManager::getStringWithString)
                       .method("getStringWithInt", &CLocalizationManager::getStringWithInt)
                       .method("getStringWithLongLong", &CLocalizationManager::getStringWithLongLong)
                       .method("getStringWithFloat", &CLocalizationManager::getStringWithFloat)
                       .method("getStringWithList", &CLocalizationManager::getStringWithList);

const auto sounds = ScriptClass<CAudioService>("Audio", "CAudioService")
                        .method("playBackgroundMusic", &CAudioService::playBackgroundMusic)
                        .method("playEffect", &CAudioService::playEffect, false)
                        .method("playEffectByPath", &CAudioService::playEffectByPath, false)
                        .method("stopEffect", &CAudioService::stopEffect)
                        .method("stopAllEffect", &CAudioService::stopAllEffect)
                        .method("setBackgroudMusicRelativePath", &CAudioService::setBackgroudMusicRelativePath)
                        .method("getBackgroudMusicRelativePath", &CAudioService::getBackgroudMusicRelativePath);

// The group is called "Configuration", but the class is the one behind getSettingManager().
// CConfigurationManager is a separate service and isn't registered here.
const auto settings = ScriptClass<CSettingManager>("Configuration", "CSettingManager")
                          .method("getRoot", &CSettingManager::getRoot)
                          .method("get", &CSettingManager::get);

// Picks the fire that takes a const char* and an unsigned. Any other overload stays out of reach
// of scripts until it is registered too.
const auto tracking = ScriptClass<CTrackingService>("Tracking", "CTrackingService")
                          .method("fire", overload<const char*, unsigned>(&CTrackingService::fire));
}
}
