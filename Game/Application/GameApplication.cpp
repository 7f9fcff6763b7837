/*
 * Creates the single application object and gives access to it through getApp(). A constant at
 * namespace scope calls getApp() while the library's static data is set up, so the constructor
 * runs before the game's own functions are called. The life-cycle, load and notification methods
 * run the NOT_BUILT_YET marker, and those with a result return false or an empty string.
 */
#pragma clang diagnostic ignored "-Wunused-private-field" // until it is built
#include "Game/Application/GameApplication.h"

#include "Engine/Platform/NotBuiltYet.h"

// Shared by the whole class and separate from m_isLaunched, which is what isLaunched() reads.
bool GameApplication::s_launched = false;
// These strings stand above the constant that calls getApp(). Static data in one source file is
// initialised from top to bottom, so they are ready when the constructor runs; moved below it,
// they would not be.
std::string GameApplication::s_localNotifType;
std::string GameApplication::s_localMessage;
std::string GameApplication::s_remoteMessage;
std::string GameApplication::s_remoteExtra;

GameApplication* getApp()
{
    // A local static is built on the first call, whichever source file makes it, so there is no
    // dependence on the order in which files are initialised. Later calls return the same address,
    // and callers must not delete it.
    static GameApplication application;
    return &application;
}

namespace
{
/// The surface looks for an application before it calls any function of the game.
[[maybe_unused]] const GameApplication* const fromTheStart = getApp();
}

// m_lastLoadingTime has no default in the class, so it must be set here. It starts at the current
// time in seconds, not at 0, so a time span measured from it begins near zero instead of reaching
// back to 1970.
GameApplication::GameApplication() : m_lastLoadingTime(time(nullptr))
{
    // Runs after the member initialisers, so the fields already hold their starting values.
    install();
}

GameApplication::~GameApplication() = default;

bool GameApplication::onLaunched()
{
    NOT_BUILT_YET;
    return false;
}

void GameApplication::onBackground()
{
    NOT_BUILT_YET;
}

void GameApplication::onForeground()
{
    NOT_BUILT_YET;
}

void GameApplication::onInactive()
{
    NOT_BUILT_YET;
}

void GameApplication::onActive()
{
    NOT_BUILT_YET;
}

void GameApplication::onTerminate()
{
    NOT_BUILT_YET;
}

void GameApplication::onLocalNotification(const std::string&)
{
    NOT_BUILT_YET;
}

void GameApplication::onMemoryWarning()
{
    NOT_BUILT_YET;
}

bool GameApplication::init()
{
    NOT_BUILT_YET;
    return false;
}

void GameApplication::start()
{
    NOT_BUILT_YET;
}

void GameApplication::pause()
{
    NOT_BUILT_YET;
}

void GameApplication::resume()
{
    NOT_BUILT_YET;
}

void GameApplication::stop()
{
    NOT_BUILT_YET;
}

bool GameApplication::isOnLoading()
{
    NOT_BUILT_YET;
    // Reads as no load under way; m_gameLoader isn't consulted.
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
    // Tells the caller that no load was begun, whatever the flag was.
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

std::string GameApplication::getChannel()
{
    NOT_BUILT_YET;
    return {};
}

std::string GameApplication::getOpenUrlQueryValue(const std::string&) const
{
    NOT_BUILT_YET;
    // An empty result also stands for a key that isn't in the link, so callers can't tell a
    // missing key from an empty value.
    return {};
}

void GameApplication::recordLocalNotification()
{
    NOT_BUILT_YET;
}

void GameApplication::recordRemoteNotification()
{
    NOT_BUILT_YET;
}

void GameApplication::initEngine()
{
    NOT_BUILT_YET;
}

void GameApplication::checkVersion()
{
    NOT_BUILT_YET;
}

void GameApplication::resumeAfterLongPause()
{
    NOT_BUILT_YET;
}

void GameApplication::resumeAfterShortPause(double)
{
    NOT_BUILT_YET;
}
