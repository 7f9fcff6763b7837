#pragma once

#include "Engine/Scene/Application.h"
#include "Framework/GameLoad/GameLoader.h"
#include "Game/Application/CComponentManager.h"

#include <string>

/// The one application object: starts, pauses, resumes and loads the game. It stands as soon as the library is loaded.
class GameApplication : public engine::Application, public CComponentManager, public Zentik::GameLoaderDelegate
{
public:
    GameApplication();

    void endStep(Zentik::GameLoader* loader) override;
    void endProcess(Zentik::GameLoader* loader) override;

    /// What the notification said from which the player has opened the game.
    static std::string s_localNotifType;
    static std::string s_localMessage;
    static std::string s_remoteMessage;
    static std::string s_remoteExtra;
};

/// The application object, from anywhere in the game.
GameApplication* getApp();
