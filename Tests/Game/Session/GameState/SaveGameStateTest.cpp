/*
 * Saves a game over the network to local servers that fail in different ways, and checks that each
 * action arrives, and in order. SavedGame brings up the services, the stage and two servers; act
 * queues an action, postActions starts the save, and frames run until the queue is idle. Then
 * getSaved reads the method names back out of the bodies the servers received. Replies may be late
 * or lost here, so the tests wait on conditions rather than count frames.
 */
#include "Game/Session/GameState/SaveGameState.h"

#include "Engine/Files/Files.h"
#include "Engine/Input/TouchDispatcher.h"
#include "Engine/Scene/Scene.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Game/Session/GameState/QMGameStateManager.h"
#include "Game/Session/WebService/CWebContext.h"
#include "Host/GameServer.h"
#include "Library/Net/HTTP/QMHttpClient.h"
#include "Library/Threading/QMThreadPool.h"
#include "Tests/Support/Frames.h"
#include "Tests/Support/GameServices.h"
#include "Tests/Support/Stage.h"

#include <gtest/gtest.h>
#include <rapidjson/document.h>

#include <utility>

namespace
{
/// The methods that the servers were asked to save. A request that was sent again counts once.
std::string getSaved(std::initializer_list<GameServer*> servers)
{
    std::string methods;
    uint64_t last = ~uint64_t{0}; // the first request of a process has number 0
    for (GameServer* const server : servers)
        for (const GameServer::Request& request : server->takeRequests())
        {
            rapidjson::Document document;
            document.Parse(request.body.c_str());
            const auto& batch = document["data"][1];
            if (std::exchange(last, batch["requestid"].GetUint64()) == last)
                continue;
            for (const auto& entry : batch["queue"].GetArray())
                methods += std::string(entry["method"].GetString()) + " ";
        }
    return methods;
}

/// A farm whose actions go over the network, to the usual server or to another one.
class SavedGame : public testing::Test
{
protected:
    SavedGame()
    {
        services->getWebContext()->setServiceURL(usual.getUrl().c_str());
        services.connect();
        engine::Files::addSearchPath("images"); // of the loading screen
        queue.setFarmKnown(true);
    }
    ~SavedGame() override
    {
        // The client outlives the test, so its timeout is put back. The pool is stopped here
        // because the servers and services, as members, are destroyed after this body, and no
        // worker may still be using them.
        client.setReadTimeout(patience);
        Zentik::QMThreadPool::Stop();
    }

    static void act(const char* method, SceneType scene = SceneTypeDefault)
    {
        // The action has no object, so its farm is that of the current scene, which must be set
        // first.
        controllers()->getSceneManager()->setCurrentScene(scene);
        QMGameStateController::instance()->saveAction(nullptr, "genericAction", method, nullptr, 0, 1, false);
    }

    const GameServices services;
    const Stage stage;
    // Members are made in this order: the replies must exist before both servers, and the client
    // before patience, which keeps the timeout it had before the test.
    const std::string replies = engine::Files::getResourcePath() + "../server";
    GameServer usual{{replies}};
    GameServer other{{replies}};
    Zentik::QMHttpClient& client = *Zentik::QMHttpClient::instance();
    const int patience = client.getReadTimeout();
    QMGameStateManager& queue = *QMGameStateManager::sharedManager();
};
}

TEST_F(SavedGame, HasEachActionOnceAndInOrderHoweverTheServerAnswers)
{
    services->getWebContext()->addFallbackUrl(other.getUrl().c_str());
    const GameServer::Answer cases[] = {
        {.status = 500, .times = 2},
        {.status = 401, .times = 3},
        {.ending = GameServer::Ending::Cut, .times = 2},
        {.ending = GameServer::Ending::None, .times = 1},
        {.body = "<html>", .times = 2},
        {.body = "", .times = 1},
        {.body = "null", .times = 2},
        {.body = "false", .times = 1},
        {.delay = 200, .times = 1},
        {.status = 500},
    };
    for (const GameServer::Answer& answer : cases)
    {
        usual.answer("/mobilegateway.php", answer);
        // A server that doesn't end its answer would hold the client for its whole timeout, so
        // that is cut to 2 for this case only.
        client.setReadTimeout(answer.ending == GameServer::Ending::None ? 2 : patience);
        act("a");
        act("b", SceneTypeSecondFarm);
        queue.postActions(true);
        // This is queued while the first batch is under way, so it must neither slip in ahead of a
        // and b nor be lost.
        act("c", SceneTypeSecondFarm);
        EXPECT_TRUE(runUntil([&] { return queue.isIdle(); }));
        EXPECT_EQ(getSaved({&usual, &other}), "a b c ") << "case " << &answer - cases;
    }
}

TEST_F(SavedGame, IsSavedAlsoWhenTheAlertOfAFailureWentWithItsScene)
{
    usual.answer("/mobilegateway.php", {.status = 500, .times = 4});
    act("a");
    queue.postActions(true);
    EXPECT_TRUE(runUntil([] { return GlobalData::instance()->getIsOnlineAlertShow(); }));
    EXPECT_FALSE(queue.postActions(true)) << "the player decides";
    // Takes away the failed tries, so that only what is sent afterwards is counted.
    usual.takeRequests();

    engine::Director::instance()->replaceScene(engine::Scene::create());
    // Posting is tried again and again until it is accepted, since the alert that would have asked
    // the player is gone.
    runUntil([&] { return queue.postActions(true); });
    EXPECT_TRUE(runUntil([&] { return queue.isIdle(); }));
    EXPECT_EQ(getSaved({&usual}), "a ");
    GlobalData::instance()->setIsOnlineAlertShow(false);
}

TEST_F(SavedGame, IsSavedBeforeAReloadThatFollowsAFailure)
{
    const GameServer::Answer cases[] = {{.status = 500, .times = 4}, {.body = "<html>", .times = 4}};
    CWebService::setQMSToken("session");
    for (const GameServer::Answer& answer : cases)
    {
        usual.answer("/mobilegateway.php", answer);
        act("a");
        queue.postActions(true);
        EXPECT_TRUE(runUntil([] { return GlobalData::instance()->getIsOnlineAlertShow(); }));
        act("b");
        usual.takeRequests();

        EXPECT_TRUE(services->startLightLoad(false));
        // No post is asked for here: the load itself must send the failed a and then b, which was
        // queued behind it.
        EXPECT_TRUE(runUntil([&] { return queue.isIdle(); }));
        EXPECT_EQ(getSaved({&usual}), "a b ") << "case " << &answer - cases;
        EXPECT_TRUE(engine::Director::instance()->getTouchDispatcher()->isDispatchEvents());
        services->forceEndLoad();
        engine::Director::instance()->replaceScene(engine::Scene::create());
        GlobalData::instance()->setIsOnlineAlertShow(false);
    }
    CWebService::setQMSToken("");
}
