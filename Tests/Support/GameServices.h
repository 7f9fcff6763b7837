#pragma once

#include "Game/Session/Application/CQMObjectFactory.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/WebService/CWebService.h"

/// Fresh services of the game's application object, for tests of what uses them. While this stands, getEngine() and
/// getApp() are one. What a test registers before it asks for a service wins.
class GameServices
{
public:
    GameServices()
    {
        renewFactory();
        getApp()->install();
        getApp()->Zentik::CEngine::init();
        getApp()->setIsFirstLoadingFinished(false);
        // With a session left by an earlier test, the first touch after a long pause would reload the farm instead.
        CWebService::setQMSToken("");
    }
    ~GameServices()
    {
        getApp()->CComponentManager::cleanup();
        renewFactory();
    }
    GameServices(const GameServices&) = delete;
    GameServices& operator=(const GameServices&) = delete;

    GameApplication* operator->() const { return getApp(); }

private:
    static void renewFactory()
    {
        getApp()->setObjectFactory(engine::Ref<CQMObjectFactory>::adopt(new CQMObjectFactory));
    }
};
