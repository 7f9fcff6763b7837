/*
 * Exercises the controller through which the game saves its actions and sends its requests.
 * Actions go into the queue of QMGameStateManager, and the tests play the server by answering what
 * lands in web.requests, then run frames so that callbacks, events and following batches come
 * through. Several results only show a frame later, so the order of answer and runFrame matters.
 * The last test uses a local server instead, to see that pausing sends what is queued.
 */
#include "Game/Session/GameState/QMGameStateController.h"

#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Signal.h"
#include "Engine/Base/Values.h"
#include "Engine/Files/Files.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/Event/QMEvent.h"
#include "Game/Session/Application/IForcePostCallback.h"
#include "Game/Session/GameState/ProofServerTime.h"
#include "Game/Session/WebService/CWebContext.h"
#include "Game/Session/WebService/CWebService.h"
#include "Host/GameServer.h"
#include "Tests/Support/ActionQueue.h"
#include "Tests/Support/Frames.h"
#include "Tests/Support/Stage.h"

class GameStateController : public ActionQueue
{
protected:
    QMGameStateController& game = *QMGameStateController::instance();
};

namespace
{
struct Waiter : IForcePostCallback
{
    explicit Waiter(std::string& log) : m_log(log) {}
    void onForcePostFinished(int code, bool isSaved) override
    {
        m_log += (isSaved ? "" : "unsaved ") + std::to_string(code) + " ";
    }

private:
    std::string& m_log;
};

/// Answers the first event with an action of its own.
struct Tasks : engine::has_slots
{
    Tasks() { getApp()->getEventCenter()->sigGameEvent.connect(this, &Tasks::onEvent); }
    void onEvent(const QMEvent& event)
    {
        // Only the first event finds the log empty, so the handler saves one action and doesn't
        // set itself off again. That action is saved while events are being told, and must come a
        // frame later.
        if (log.empty())
            QMGameStateController::instance()->saveDummyAction(nullptr, "", "reward", nullptr, 5, 1, true);
        log += event.action + "/" + event.item + "/" + std::to_string(event.count) + "/" + event.properties + " ";
    }

    std::string log;
};
}

TEST_F(GameStateController, TellsAllWhoWaitForASaveWhenItIsAnsweredOrTheTimeIsOver)
{
    std::string log;
    Waiter first(log);
    Waiter second(log);
    game.forcePostAndWaitResponse(&first, 10, 1);
    EXPECT_EQ(log, "1 ") << "nothing waits";

    act("a");
    // All three waits share one request and one time limit: at 2 nothing is told, and at 4 both
    // waiters are told together. The second waiter is registered twice and cancelled once, which
    // takes away code 3 and leaves code 4.
    game.forcePostAndWaitResponse(&first, 2, 2);
    game.forcePostAndWaitResponse(&second, 4, 3);
    game.forcePostAndWaitResponse(&second, 4, 4);
    game.cancelCallback(&second);
    EXPECT_EQ(web.requests.size(), 1u);
    for (int i = 0; i < 3; ++i)
        runFrame(1);
    EXPECT_EQ(log, "1 ");
    runFrame(1);
    EXPECT_EQ(log, "1 unsaved 2 unsaved 4 ");
    log.clear();

    act("b", SceneTypeSecondFarm);
    game.forcePostAndWaitResponse(&first, 100, 5);
    // This answers the batch with a, which is still open after the waits ran out. The action b of
    // the second farm needs a batch of its own, and code 5 is told only after that one is
    // answered.
    answer("{}");
    engine::Director::instance()->updateScene(1);
    EXPECT_EQ(log, "") << "the other farm's actions follow";
    runFrame(1);
    answer("{}");
    runFrame(1);
    EXPECT_EQ(log, "5 ");
}

TEST_F(GameStateController, TellsTheTasksInTheNextFrame)
{
    engine::Dictionary* const parameters = engine::Dictionary::create();
    parameters->setObject(engine::String::create("31"), "last_product");
    parameters->setObject(engine::String::create("boost"), "fish_type");
    runFrame(); // tells what earlier tests did
    Tasks tasks;
    // Three of these five tell nothing: this one has no method, sell has the item 0, and quiet
    // passes false at the end. The extra product is told as collect_product with last_product, 31,
    // as its item instead of 9.
    game.saveAction(nullptr, "genericAction", "", parameters, 9, 1, true);
    EXPECT_TRUE(queue.isCacheEmpty()) << "no method";
    game.saveDummyAction(nullptr, "", "sell", parameters, 0, 1, true);
    game.saveAction(nullptr, "genericAction", "collect_extra_product", parameters, 9, 2, true);
    game.saveAction(nullptr, "genericAction", "fish", parameters, 8, 1, true);
    game.saveAction(nullptr, "genericAction", "quiet", parameters, 7, 1, false);
    EXPECT_EQ(tasks.log, "");
    runFrame();
    EXPECT_EQ(tasks.log, "collect_product/31/2/ fish/8/1/fishBoostNum ");
    runFrame();
    EXPECT_EQ(tasks.log, "collect_product/31/2/ fish/8/1/fishBoostNum reward/5/1/ ");
}

TEST_F(GameStateController, ARequestWithADocumentOfItsOwnGoesAlone)
{
    auto* const request = new CWebService;
    request->initWithMobileGateway("MobileDataHandler.getConfig", "get_config", "get");
    game.syncWebService({request, new CWebService});
    ASSERT_EQ(web.requests.size(), 2u);
    EXPECT_EQ(web.requests.front().get(), request);
    EXPECT_EQ(queue.getActionCount(), 0);

    // Without merging, even a plain request doesn't ride in the queue but is sent at once.
    config.setPostMergeEnabled(false);
    game.syncWebService(new CWebService);
    EXPECT_EQ(web.requests.size(), 3u);
    config.setPostMergeEnabled(true);
    web.requests.clear();
}

TEST_F(GameStateController, ARequestThatNeedsTheFarmAsItIsGoesWhenThatIsSaved)
{
    for (const bool isMerged : {true, false})
    {
        config.setPostMergeEnabled(isMerged);
        act("harvest");
        auto* const order = new CWebService;
        order->addEntry("action", "order");
        // Merged, the order joins the batch right behind the harvest. Otherwise it is held back
        // until the harvest is answered and then goes as a request of its own, which is the one
        // left at the end.
        game.sendAfterSave(order, 60);
        EXPECT_EQ(sent(), isMerged ? "MobileDataHandler.handle: harvest order" : "MobileDataHandler.handle: harvest");
        ASSERT_EQ(web.requests.size(), 1u);
        answer("{}");
        runFrame(1);
        EXPECT_EQ(web.requests.size(), isMerged ? 0u : 1u);
    }
    web.requests.clear();
    config.setPostMergeEnabled(true);
}

TEST_F(GameStateController, AsksAgainForAnUnlikelyTime)
{
    const auto now = static_cast<int64_t>(QMGameStateController::getServerTime());
    QMGameStateController::syncServerTime(static_cast<double>(now));
    config.setServerTimeMaxDiff(600);
    act("a");
    queue.postActions(false);
    // 9000 seconds is past the limit of 600, so the time isn't taken and /servertime.php is asked.
    // When that repeats it, the answer ends in error 1030009.
    EXPECT_EQ(answer("{\"servertime\": " + std::to_string(now + 9000) + "}"), 0);
    ASSERT_EQ(web.requests.size(), 1u);
    EXPECT_TRUE(web.requests[0]->getServiceURL().ends_with("/servertime.php"));
    EXPECT_EQ(answer("{\"ts\": " + std::to_string(now + 9000) + "}"), 1030009);

    ProofServerTime::startProofServerTime();
    EXPECT_EQ(answer("{\"ts\": " + std::to_string(now + 100) + "}"), 0);
    EXPECT_EQ(QMGameStateController::getLoginServerTime(), static_cast<double>(now + 100));
    config.setServerTimeMaxDiff(0);
}

TEST(PausedGame, SavesWhatThePlayerDid)
{
    const GameServices services;
    const Stage stage;
    GameServer server({engine::Files::getResourcePath() + "../server"});
    services->getWebContext()->setServiceURL(server.getUrl().c_str());
    services.connect();
    QMGameStateManager& queue = *QMGameStateManager::sharedManager();
    queue.setFarmKnown(true);

    QMGameStateController::instance()->saveAction(nullptr, "genericAction", "plow", nullptr, 0, 1, false);
    // Nothing asks for a post here, so the request must come from the pause itself.
    services->pause();
    std::vector<GameServer::Request> requests;
    ASSERT_TRUE(runUntil([&] { return !(requests = server.takeRequests()).empty(); }));
    ASSERT_EQ(requests.size(), 1u);
    EXPECT_EQ(requests[0].url, "/mobilegateway.php");
    EXPECT_NE(requests[0].body.find("\"method\":\"plow\""), std::string::npos) << requests[0].body;

    services->resume();
    EXPECT_TRUE(runUntil([&] { return queue.isIdle(); }));
}
