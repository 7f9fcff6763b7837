/*
 * Holds the entry points for the various loads and the callbacks that loaders and forced posts
 * use. Their bodies are the NOT_BUILT_YET marker, so they leave m_gameLoader, the shortcut and the
 * noted ids as they were. Only isOnLoading() and startLightLoad() give a result.
 */
#include "Game/Application/GameApplication.h"

#include "Engine/Platform/NotBuiltYet.h"

bool GameApplication::isOnLoading()
{
    NOT_BUILT_YET;
    // The same answer at any time, so it doesn't reflect m_gameLoader.
    return false;
}

void GameApplication::startNormalLoad()
{
    NOT_BUILT_YET;
}

void GameApplication::startNormalLoadWithNewAccount()
{
    NOT_BUILT_YET;
}

bool GameApplication::startLightLoad(bool)
{
    NOT_BUILT_YET;
    // False means that the farm wasn't fetched; callers should not wait for endProcess() after it.
    return false;
}

void GameApplication::internalLightLoad()
{
    NOT_BUILT_YET;
}

void GameApplication::startFishingLoad()
{
    NOT_BUILT_YET;
}

void GameApplication::startNeighborLoad(const std::string&)
{
    NOT_BUILT_YET;
}

void GameApplication::startFCVisitLoad(const std::string&, int, bool)
{
    NOT_BUILT_YET;
}

void GameApplication::startEMartStrangerLoad(const std::string&, bool)
{
    NOT_BUILT_YET;
}

void GameApplication::startSecondFarmLoad()
{
    NOT_BUILT_YET;
}

void GameApplication::startThirdFarmLoad()
{
    NOT_BUILT_YET;
}

void GameApplication::forceEndLoad()
{
    NOT_BUILT_YET;
}

void GameApplication::endStep(Zentik::GameLoader*)
{
    NOT_BUILT_YET;
}

void GameApplication::endProcess(Zentik::GameLoader*)
{
    NOT_BUILT_YET;
}

void GameApplication::onForcePostFinished(int)
{
    NOT_BUILT_YET;
}
