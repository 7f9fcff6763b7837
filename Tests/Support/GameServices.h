#pragma once

#include "Game/Common/ConfigData.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Session/Application/CQMObjectFactory.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/QMGameStateManager.h"
#include "Game/Session/WebService/CWebService.h"
#include "Library/Net/HTTP/QMHttpClient.h"
#include "Library/Threading/QMThreadPool.h"
#include "Tests/Support/WebRecorder.h"
#include "engine-additions/EngineAdditions.h"

#include <memory>

/// Fresh services of the game's application object, for tests of what uses them. While this stands, getEngine() and
/// getApp() are one. What a test registers before it asks for a service wins. Requests go nowhere, unless it connects.
class GameServices
{
public:
    GameServices()
    {
        renewFactory();
        renew(GlobalData::instance()->getPlayerData());
        renew(GlobalData::instance()->getConfigData());
        GlobalData::instance()->setIsOnlineAlertShow(false);
        getApp()->install();
        installEngineAdditions();
        getApp()->Zentik::CEngine::init();
        getApp()->setIsFirstLoadingFinished(false);
        // With a session left by an earlier test, the first touch after a long pause would reload the farm instead.
        CWebService::setQMSToken("");
    }
    ~GameServices()
    {
        Zentik::QMThreadPool::Stop();
        forgetActions();
        QMGameStateManager::sharedManager()->setFarmKnown(false);
        getApp()->CComponentManager::cleanup();
        renewFactory();
    }
    GameServices(const GameServices&) = delete;
    GameServices& operator=(const GameServices&) = delete;

    GameApplication* operator->() const { return getApp(); }

    /// Lets requests reach the test's servers, unless a proxy of its own stands between. Before anything is sent.
    void connect() const
    {
        Zentik::CIocContainer* const container = getApp()->getIocContainer();
        if (!container->getInstance<Zentik::CWebServiceProxy>())
            container->registerInstance(new Zentik::CWebServiceProxy);
        getApp()->getWebServiceProxy(); // takes it over
        Zentik::QMThreadPool::Start();
        Zentik::QMHttpClient::instance()->init();
    }

    /// Drops what the player did and the game hasn't saved.
    static void forgetActions()
    {
        QMGameStateManager* const queue = QMGameStateManager::sharedManager();
        queue->clearCacheQueue();
        queue->clearSendQueue();
        queue->postNow();
        queue->cleanDestroyList();
    }

private:
    /// At the same address, since others know it.
    template <class T> static void renew(T* data)
    {
        std::destroy_at(data);
        std::construct_at(data);
    }
    struct Factory : CQMObjectFactory
    {
        Zentik::CWebServiceProxy* createWebServiceProxy() override { return new WebRecorder; }
    };
    static void renewFactory() { getApp()->setObjectFactory(engine::Ref<Factory>::adopt(new Factory)); }
};
