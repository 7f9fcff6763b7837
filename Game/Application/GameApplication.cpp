#include "Game/Application/GameApplication.h"

#include "Engine/Platform/NotBuiltYet.h"

std::string GameApplication::s_localNotifType;
std::string GameApplication::s_localMessage;
std::string GameApplication::s_remoteMessage;
std::string GameApplication::s_remoteExtra;

GameApplication* getApp()
{
    static GameApplication application;
    return &application;
}

namespace
{
/// The surface looks for an application before it calls any function of the game.
[[maybe_unused]] const GameApplication* const fromTheStart = getApp();
}

GameApplication::GameApplication()
{
    install();
}

void GameApplication::endStep(Zentik::GameLoader*)
{
    NOT_BUILT_YET;
}

void GameApplication::endProcess(Zentik::GameLoader*)
{
    NOT_BUILT_YET;
}
