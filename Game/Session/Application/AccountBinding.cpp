/*
 * Registers the account and A/B test controllers with the script engine under "Game". The
 * constants exist for their initialisers, which run during static initialisation, so no call is
 * needed. For tests, scripts can send the request but can't reach the C++ parser or questions
 * through this binding.
 */
#include "Engine/Script/ScriptClass.h"
#include "Game/Session/Application/ABTestController.h"
#include "Game/Session/Application/CAccountManager.h"

using engine::ScriptClass;

namespace
{
const auto accounts = ScriptClass<CAccountManager>("Game", "CAccountManager")
                          .method("getEnabled", &CAccountManager::getEnabled)
                          .method("loadFarm", &CAccountManager::loadFarm)
                          .method("startTrial", &CAccountManager::startTrial)
                          .method("getChannelAlias", &CAccountManager::getChannelAlias)
                          .method("isFacebookSupported", &CAccountManager::isFacebookSupported)
                          .method("getSupportedAccountCount", &CAccountManager::getSupportedAccountCount)
                          .method("guideFacebookLogin", &CAccountManager::guideFacebookLogin);

const auto tests = ScriptClass<ABTestController>("Game", "ABTestController")
                       .method("sendABTestRequest", &ABTestController::sendABTestRequest);
}
