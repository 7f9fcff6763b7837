/*
 * Lets scripts read and write a state text and an object id on one shared object; they start as an
 * empty text and 0, and the setters take whatever they are given.
 */
#include "Game/Houses/CoffeeHouse/VavuzuStateController.h"

#include "Engine/Script/ScriptClass.h"

static const auto binding = engine::ScriptClass<VavuzuStateController>("Game", "VavuzuStateController")
                                .function("instance", &VavuzuStateController::instance)
                                .method("getVavuzuState", &VavuzuStateController::getVavuzuState)
                                .method("setVavuzuState", &VavuzuStateController::setVavuzuState)
                                .method("getFurniturelOid", &VavuzuStateController::getFurniturelOid)
                                .method("setFurniturelOid", &VavuzuStateController::setFurniturelOid);
