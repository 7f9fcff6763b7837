/*
 * Holds the factories for the kinds of load and the functions that run a loader's steps. The
 * constructor passes the delegate to the base class and keeps the type of load. The factories
 * return null, so a caller must test the result before it calls start(). The functions from
 * start() to restartCurrentStep() are NOT_BUILT_YET alone.
 */
#include "Game/GameState/Loader/QMGameLoader.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Game/GameState/Loader/QMPerfSpeedBI.h"

QMGameLoader::QMGameLoader(GameLoadType type, Zentik::GameLoaderDelegate* delegate) : GameLoader(delegate), m_type(type)
{
}

QMGameLoader* QMGameLoader::createNormalLoader(Zentik::GameLoaderDelegate*)
{
    NOT_BUILT_YET;
    return nullptr;
}

QMGameLoader* QMGameLoader::createLightLoader(Zentik::GameLoaderDelegate*)
{
    NOT_BUILT_YET;
    return nullptr;
}

QMGameLoader* QMGameLoader::createFishingLoader(Zentik::GameLoaderDelegate*)
{
    NOT_BUILT_YET;
    return nullptr;
}

QMGameLoader* QMGameLoader::createNeighborLoader(const char*, Zentik::GameLoaderDelegate*)
{
    NOT_BUILT_YET;
    return nullptr;
}

QMGameLoader* QMGameLoader::createFCVisitLoader(const char*, int, bool, Zentik::GameLoaderDelegate*)
{
    NOT_BUILT_YET;
    return nullptr;
}

QMGameLoader* QMGameLoader::createEMartStrangerVisitLoader(const char*, Zentik::GameLoaderDelegate*)
{
    NOT_BUILT_YET;
    return nullptr;
}

QMGameLoader* QMGameLoader::createSecondFarmLoader(Zentik::GameLoaderDelegate*)
{
    NOT_BUILT_YET;
    return nullptr;
}

QMGameLoader* QMGameLoader::createThirdFarmLoader(Zentik::GameLoaderDelegate*)
{
    NOT_BUILT_YET;
    return nullptr;
}

QMGameLoader* QMGameLoader::createGameLoader(Zentik::GameLoaderDelegate*)
{
    NOT_BUILT_YET;
    return nullptr;
}

// Defaulted here and not in the class, so the types of the members need to be complete in this
// file when they are destroyed.
QMGameLoader::~QMGameLoader() = default;

void QMGameLoader::start()
{
    NOT_BUILT_YET;
}

void QMGameLoader::onPause()
{
    NOT_BUILT_YET;
}

void QMGameLoader::addLoadStep(Zentik::IGameLoadStep*)
{
    NOT_BUILT_YET;
}

void QMGameLoader::insertStep(Zentik::IGameLoadStep*, int)
{
    NOT_BUILT_YET;
}

void QMGameLoader::update()
{
    NOT_BUILT_YET;
}

void QMGameLoader::onStepCompleted(Zentik::CError*, Zentik::IGameLoadStep*)
{
    NOT_BUILT_YET;
}

void QMGameLoader::restartCurrentStep()
{
    NOT_BUILT_YET;
}
