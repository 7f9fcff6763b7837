/*
 * Registers the controller's calls with the script engine while static objects are set up, before
 * anything here is called by name. Scripts get the singleton through "instance" and call the
 * methods on it.
 */
#include "Engine/Base/Dictionary.h"
#include "Engine/Script/ScriptClass.h"
#include "Game/Objects/AreaData.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Game/Session/WebService/CWebService.h"

// The static members are registered with function, the others with method. syncWebService has two
// overloads, so the one for a single request must be picked by type.
static const auto binding =
    engine::ScriptClass<QMGameStateController, engine::Object>("Game", "QMGameStateController")
        .function("instance", &QMGameStateController::instance)
        .method("saveAction", &QMGameStateController::saveAction)
        .method("saveDummyAction", &QMGameStateController::saveDummyAction)
        .method("postActions", &QMGameStateController::postActions)
        .method("syncWebService", engine::overload<CWebService*>(&QMGameStateController::syncWebService))
        .method("sendNeighborGameStateCall", &QMGameStateController::sendNeighborGameStateCall)
        .method("getUid", &QMGameStateController::getUid)
        .method("addBIEvent", &QMGameStateController::addBIEvent)
        .function("getServerTime", &QMGameStateController::getServerTime)
        .function("getLoginServerTime", &QMGameStateController::getLoginServerTime);
