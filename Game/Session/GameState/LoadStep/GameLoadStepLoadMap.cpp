/*
 * Starts the building of the map by a signal and completes when another signal says that the map
 * is there.
 */
#include "Game/Session/GameState/LoadStep/GameLoadStepLoadMap.h"

#include "Engine/Files/Files.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/Downloads/CQMResourceManager.h"

void GameLoadStepLoadMap::execute()
{
    engine::Files::addSearchPath(getApp()->getResourceManager()->getBuiltInResPath());
    CQMEventCenter* const events = getApp()->getEventCenter();
    // Drops all listeners, so a repeated execute() can't complete the step twice for one map.
    events->sigGameMapLoaded.disconnectAll();
    events->sigGameMapLoaded.connect(this, &GameLoadStepLoadMap::loadingComplete);
    events->sigStartLoadGameMap();
}

void GameLoadStepLoadMap::loadingComplete()
{
    complete();
}
