/*
 * Makes the loader, the map step and the numbers of the loader types known to scripts under
 * "Game". The registrations are static objects, so they happen during static initialisation and
 * nobody has to call them. A script can then create an empty loader, add steps to it, start it and
 * compare its type with the constants.
 */
#include "Engine/Script/ScriptClass.h"
#include "Game/Session/GameState/LoadStep/GameLoadStepLoadMap.h"
#include "Game/Session/GameState/Loader/QMGameLoader.h"

// The texts are the names that scripts use, so changing one breaks the scripts that call it.
// update() needs overload<> because the header also brings in the base class's update by a using
// declaration, and the bare name would be ambiguous.
static const auto binding = engine::ScriptClass<QMGameLoader, Zentik::GameLoader>("Game", "QMGameLoader")
                                .method("start", &QMGameLoader::start)
                                .method("update", engine::overload<>(&QMGameLoader::update))
                                .method("restartCurrentStep", &QMGameLoader::restartCurrentStep)
                                .method("addLoadStep", &QMGameLoader::addLoadStep)
                                .method("getType", &QMGameLoader::getType)
                                .function("createNormalLoader", &QMGameLoader::createNormalLoader)
                                .function("createLightLoader", &QMGameLoader::createLightLoader)
                                .function("createFishingLoader", &QMGameLoader::createFishingLoader)
                                .function("createNeighborLoader", &QMGameLoader::createNeighborLoader)
                                .function("createSecondFarmLoader", &QMGameLoader::createSecondFarmLoader)
                                .function("createThirdFarmLoader", &QMGameLoader::createThirdFarmLoader)
                                .function("createFCVisitLoader", &QMGameLoader::createFCVisitLoader)
                                .function("createGameLoader", &QMGameLoader::createGameLoader);

// With the constructor registered, a script can make a map step itself and hand it to
// addLoadStep().
static const auto mapStep =
    engine::ScriptClass<GameLoadStepLoadMap, Zentik::IGameLoadStep>("Game", "GameLoadStepLoadMap").constructor();

// Taken from the enum, so they agree with what getType() returns: GameLoadTypeLua is 7 on both
// sides.
static const auto types = engine::ScriptGlobals("Game")
                              .constant("GameLoadTypeNormal", GameLoadTypeNormal)
                              .constant("GameLoadTypeLight", GameLoadTypeLight)
                              .constant("GameLoadTypeFishing", GameLoadTypeFishing)
                              .constant("GameLoadTypeNeighbor", GameLoadTypeNeighbor)
                              .constant("GameLoadTypeSecondFarm", GameLoadTypeSecondFarm)
                              .constant("GameLoadTypeFCVisit", GameLoadTypeFCVisit)
                              .constant("GameLoadTypeThirdFarm", GameLoadTypeThirdFarm)
                              .constant("GameLoadTypeLua", GameLoadTypeLua);
