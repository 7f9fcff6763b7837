/*
 * Makes the controller manager known to scripts, with the way to get it and three of its getters.
 */
#include "Engine/Script/ScriptClass.h"
#include "Game/Application/ABTestController.h"
#include "Game/Application/CAccountManager.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Notification/CNotificationContext.h"

// Registration is the side effect of setting up this constant, so nothing has to call it. A getter
// without a line here isn't bound by this chain.
static const auto binding = engine::ScriptClass<CControllerManager>("Game", "CControllerManager")
                                .function("instance", &Zentik::CSingleton<CControllerManager>::instance)
                                .method("getABTestController", &CControllerManager::getABTestController)
                                .method("getAccountManager", &CControllerManager::getAccountManager)
                                .method("getNotificationContext", &CControllerManager::getNotificationContext);
