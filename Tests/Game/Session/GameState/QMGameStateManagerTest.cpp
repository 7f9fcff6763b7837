/*
 * Takes the queue of actions through its life: actions gather, are posted as one batch, and the
 * next batch goes out a frame after the answer. The helpers act, sent, readBody and answer play
 * the player and the server, so each test decides when a reply comes and what it says. A failed
 * batch is kept and sent again, while a refused one takes the waiting actions with it. Settings
 * and session values live in shared objects, so several tests put back what they changed.
 */
#include "Game/Session/GameState/QMGameStateManager.h"

#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Signal.h"
#include "Engine/Base/Values.h"
#include "Framework/Serialize/IDataObject.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/PlayerData.h"
#include "Game/Session/WebService/CWebService.h"
#include "Tests/Support/ActionQueue.h"

#include <rapidjson/stringbuffer.h>
#include <rapidjson/writer.h>

#include <utility>

namespace
{
// A reply without errorinfo or error_code counts as saved.
constexpr const char* saved = "{}";

struct Listener : engine::has_slots
{
    Listener()
    {
        getApp()->getEventCenter()->sigPostCompleted.connect(this, &Listener::onEmpty);
        getApp()->getEventCenter()->sigSaveStateProcessed.connect(this, &Listener::onSaved);
    }
    void onEmpty() { ++timesEmpty; }
    void onSaved(bool success) { results += success ? "+" : "-"; }

    int timesEmpty = 0;
    std::string results;
};

std::string toText(const rapidjson::Value& value)
{
    rapidjson::StringBuffer buffer;
    rapidjson::Writer<rapidjson::StringBuffer> writer(buffer);
    value.Accept(writer);
    return buffer.GetString();
}

/// Travels with the actions.
class Question : public CWebService
{
public:
    // The action entry becomes the method name in the batch. The udid is left out of the entry's
    // data, as the test of the written batch shows.
    explicit Question(std::string& answer) : m_answer(answer)
    {
        addEntry("controller", "mobileuser");
        addEntry("action", "ask");
        addEntry("udid", "device");
    }
    using CWebService::process;
    void process(Zentik::IDataObject* root) override { m_answer += root->getString("text", ""); }
    void processError() override { m_answer += ", no more"; }

private:
    std::string& m_answer;
};
}

TEST_F(ActionQueue, SavesOneFarmAtATimeAndOneBatchAfterTheOther)
{
    Listener listener;
    act("a");
    // The third farm shares a handler with the first, so b joins a. The action c needs another
    // handler and ends the batch, and d isn't pulled forward past it: the actions keep their order
    // even if that costs a third batch.
    act("b", SceneTypeThirdFarm);
    act("c", SceneTypeSecondFarm);
    act("d");
    EXPECT_TRUE(queue.postActions(false));
    EXPECT_EQ(sent(), "MobileDataHandler.handle: a b");
    EXPECT_FALSE(queue.postActions(false)) << "a batch is on its way";
    EXPECT_EQ(web.requests.size(), 1u);

    answer(saved);
    EXPECT_EQ(sent(), "");
    runFrame();
    EXPECT_EQ(sent(), "SecondFarmDataHandler.handle: c");
    answer(saved);
    runFrame();
    EXPECT_EQ(sent(), "MobileDataHandler.handle: d");
    EXPECT_EQ(listener.timesEmpty, 0);
    answer(saved);
    EXPECT_EQ(listener.timesEmpty, 1);
    EXPECT_EQ(listener.results, "+++");
    EXPECT_TRUE(queue.isIdle());
}

TEST_F(ActionQueue, PostsByItsTimerAndWhenItIsTooLong)
{
    config.setSaveDataInterval(30);
    act("a");
    runFrame(29);
    EXPECT_EQ(sent(), "");
    act("b");
    // 29 and 1.5 make 30.5, past the interval of 30, so b hasn't started the timer afresh.
    runFrame(1.5f);
    EXPECT_EQ(sent(), "MobileDataHandler.handle: a b");
    answer(saved);

    config.setWebQueueLimitEnabled(true);
    config.setWebQueueLimitLength(2);
    act("c");
    EXPECT_EQ(sent(), "");
    // This reaches the limit of 2, yet the batch leaves only in the next frame. The gold can still
    // change before that, and the batch carries the coins as they are then.
    act("d");
    GlobalData::instance()->getPlayerData()->setGold(7);
    runFrame();
    EXPECT_EQ(sent(), "MobileDataHandler.handle: c d");
    EXPECT_STREQ(readBody()["data"][1]["user_info"]["coins"].GetString(), "7") << "d was paid after it was saved";
    config.setWebQueueLimitEnabled(false);
    config.setSaveDataInterval(0);
}

TEST_F(ActionQueue, WritesEachActionAndBringsBackWhatARequestAmongThemIsAnswered)
{
    std::string answered;
    engine::Dictionary* const parameters = engine::Dictionary::create();
    parameters->setObject(engine::String::create("7"), "id");
    QMGameStateController* const game = QMGameStateController::instance();
    game->saveAction(nullptr, "genericAction", "fish", parameters, 0, 1, false);
    game->saveAction(nullptr, "items", "use", parameters, 0, 1, false);
    game->syncWebService({new Question(answered), new Question(answered), new Question(answered)});

    const rapidjson::Document body = readBody();
    ASSERT_TRUE(body.IsObject());
    const rapidjson::Value& entries = body["data"][1]["queue"];
    ASSERT_EQ(entries.Size(), 5u);
    EXPECT_EQ(toText(entries[0]["data"]), R"({"id":"7"})");
    EXPECT_EQ(toText(entries[1]["data"]), R"({"items":[{"id":"7"}]})");
    EXPECT_EQ(toText(entries[2]["data"]), R"({"action":"ask","controller":"mobileuser"})");
    EXPECT_STREQ(entries[2]["method"].GetString(), "ask");
    EXPECT_STREQ(entries[2]["queue_id"].GetString(), "3");
    EXPECT_STRNE(entries[1]["method_id"].GetString(), entries[2]["method_id"].GetString());

    // The reply finds its requests by method_id. Here the second result stands before the first,
    // the unknown id is skipped, and the third question gets processError because no result names
    // it.
    const std::string ids[] = {entries[2]["method_id"].GetString(), entries[3]["method_id"].GetString()};
    answer(R"({"result_map": {"unknown": {}, ")" + ids[1] + R"(": {"text": "one "}, ")" + ids[0] +
           R"(": {"text": "two"}}})");
    EXPECT_EQ(answered, "one two, no more") << "in the order of the answer, and then those without one";
}

TEST_F(ActionQueue, AFailedBatchIsSentAgainAndThePlayerWaitsForIt)
{
    PlayerData& player = *GlobalData::instance()->getPlayerData();
    const auto savedCoins = [this] { return std::string(readBody()["data"][1]["user_info"]["coins"].GetString()); };
    player.setGold(50);
    act("a");
    queue.postActions(false);
    // The batch is kept with the coins it was sent with. Gold drops to 20 before the second try,
    // which must still say 50, or the server would see the price of b without b.
    web.end(false);
    player.setGold(20);
    act("b");
    queue.setCanPlay(false);
    EXPECT_TRUE(queue.postActions(false)) << "no alert asks the player";
    EXPECT_EQ(sent(), "MobileDataHandler.handle: a");
    EXPECT_STREQ(readBody()["data"][1]["is_delayed"].GetString(), "1");
    EXPECT_EQ(savedCoins(), "50") << "what was paid for b is saved with b";
    EXPECT_FALSE(queue.getCanPlay());
    answer(saved);
    EXPECT_TRUE(queue.getCanPlay());
    runFrame();
    EXPECT_EQ(sent(), "MobileDataHandler.handle: b");
    EXPECT_STREQ(readBody()["data"][1]["is_delayed"].GetString(), "0");
    EXPECT_EQ(savedCoins(), "20");
}

TEST_F(ActionQueue, ABatchThatHasFailedIsSavedBeforeALoadReadsTheFarm)
{
    act("a");
    queue.postActions(false);
    web.end(false);
    act("b");

    services->startFishingLoad();
    for (const char* const time : {"first", "second"})
    {
        // Both calls ask for a post, yet there is one request, and b isn't added to it: a batch
        // that is sent again keeps its contents.
        queue.postActions(false);
        queue.postNow();
        EXPECT_EQ(web.requests.size(), 1u) << "the player tries again what is on its way";
        EXPECT_EQ(sent(), "MobileDataHandler.handle: a") << time;
        EXPECT_STREQ(readBody()["data"][1]["is_delayed"].GetString(), "1");
        web.end(false);
    }
    queue.postActions(false);
    answer(saved);
    runFrame();
    EXPECT_EQ(sent(), "MobileDataHandler.handle: b");
    // During a load, a batch answered with this error code is dropped rather than kept for another
    // try.
    EXPECT_EQ(answer(R"({"error_code": 2037})"), 2037);
    EXPECT_TRUE(queue.isIdle()) << "the game would never load";
    services->forceEndLoad();
}

TEST_F(ActionQueue, WhatFollowsARefusedActionIsDroppedAndThePlayerGoesOn)
{
    // An empty errorinfo and a lone duplicate request count as saved, and b goes on waiting.
    // Another message, or two entries at once, is a refusal, and b is dropped.
    const struct
    {
        const char* reply;
        const char* result;
        int waiting;
    } cases[] = {
        {R"({"errorinfo": []})", "+", 1},
        {R"({"errorinfo": [{"method": "a", "message": "duplicate request"}]})", "+", 1},
        {R"({"errorinfo": [{"method": "a", "message": "no coins"}]})", "-", 0},
        {R"({"errorinfo": [{"message": "duplicate request"}, {"message": "duplicate request"}]})", "-", 0},
    };
    for (const auto& test : cases)
    {
        clear();
        Listener listener;
        act("a");
        queue.postActions(false);
        act("b");
        answer(test.reply);
        EXPECT_EQ(listener.results, test.result) << test.reply;
        EXPECT_EQ(queue.getActionCount(), test.waiting) << test.reply;
    }

    // The alert's button tries again, though nothing is left to send.
    queue.setIsDelayPost(true);
    queue.setCanPlay(false);
    queue.postNow();
    EXPECT_TRUE(queue.getCanPlay());
    EXPECT_FALSE(queue.getIsDelayPost());
    EXPECT_TRUE(web.requests.empty());
}

TEST_F(ActionQueue, ARequestThatWaitedBehindARefusedBatchEnds)
{
    std::string answered;
    act("a");
    queue.postActions(false);
    QMGameStateController::instance()->syncWebService(new Question(answered));
    // The question never left the queue, so no result can reach it and processError has to end it.
    answer(R"({"errorinfo": [{"method": "a", "message": "no coins"}]})");
    EXPECT_EQ(answered, ", no more");
}

TEST_F(ActionQueue, ALateAnswerToADroppedBatchChangesNothing)
{
    act("a");
    queue.postActions(false);
    queue.reset();
    EXPECT_TRUE(queue.isIdle());
    act("b");
    queue.postActions(false);
    // The first open request is still that of the dropped batch. Taking its answer for that of b
    // would free the queue before b is saved, so posting stays closed until the second answer.
    answer(saved);
    EXPECT_FALSE(queue.getIsPostEnabled());
    answer(saved);
    EXPECT_TRUE(queue.isIdle());
}

TEST_F(ActionQueue, ComparesTheLevelWithTheServers)
{
    GlobalData* const session = GlobalData::instance();
    const std::vector<int> milestones = std::exchange(session->expMilestones, {100, 300, 900});
    config.setCheckLevel(true);
    // The level compared depends on the experience too: 120 is past the milestone 100 and gives
    // level 2, although the reply says 1. With 5000, past the whole table, saved levels 3 and 9
    // pass against replies of 0 and 9. The experience, when checked, may differ by 50 (170 against
    // 120) but not by 51. A reply without userinfo isn't compared.
    const struct
    {
        const char* reply;
        int savedLevel;
        int savedExperience;
        bool checksExperience;
        int error;
    } cases[] = {
        {R"({"userinfo": {"level": 1, "experience": 120}})", 2, 170, true, 0},
        {R"({"userinfo": {"level": 1, "experience": 120}})", 2, 171, true, 1030002},
        {R"({"userinfo": {"level": 1, "experience": 120}})", 2, 171, false, 0},
        {R"({"userinfo": {"level": 1, "experience": 120}})", 1, 120, false, 1030002},
        {R"({"userinfo": {"level": 0, "experience": 5000}})", 3, 5000, true, 0},
        {R"({"userinfo": {"level": 9, "experience": 5000}})", 9, 5000, true, 0},
        {"{}", 7, 0, true, 0},
    };
    for (const auto& test : cases)
    {
        // Only a batch that is posted while this is set has its answer compared. The answer then
        // clears it, unless a further level was reached in the meantime.
        session->setIsWaittingForServerLevelInfo(true);
        session->setSavedLevel(test.savedLevel);
        session->getPlayerData()->setLevel(test.savedLevel);
        session->getPlayerData()->setExperience(test.savedExperience);
        config.setCheckExp(test.checksExperience);
        act("level");
        queue.postActions(false);
        EXPECT_EQ(answer(test.reply), test.error) << test.reply;
        EXPECT_FALSE(session->getIsWaittingForServerLevelInfo());
    }

    act("before");
    queue.postActions(false);
    session->setIsWaittingForServerLevelInfo(true);
    EXPECT_EQ(answer(cases[0].reply), 0) << "the server hasn't heard of the new level yet";
    EXPECT_TRUE(session->getIsWaittingForServerLevelInfo());

    // The next level comes while the answer is on its way.
    config.setCheckExp(true);
    session->setSavedLevel(2);
    session->getPlayerData()->setExperience(120);
    act("level");
    queue.postActions(false);
    // Compared with the values of now, level 3 and 310, the answer with 120 would fail. It is
    // compared with level 2 and 120, as they were when the batch was posted.
    session->setSavedLevel(3);
    session->getPlayerData()->setExperience(310);
    EXPECT_EQ(answer(cases[0].reply), 0);
    EXPECT_TRUE(session->getIsWaittingForServerLevelInfo()) << "the next batch tells of it";
    session->setIsWaittingForServerLevelInfo(false);
    config.setCheckLevel(false);
    config.setCheckExp(false);
    session->expMilestones = milestones;
}

TEST_F(ActionQueue, TheOwnFarmWaitsWhileThePlayerVisitsOthers)
{
    GlobalData* const session = GlobalData::instance();
    MapData* const own = session->getMapData(SceneTypeDefault);
    session->setCurrentMapSize({40, 40});
    session->setStashedMapSize({80, 80});
    queue.getNeighborGameState("first");
    EXPECT_EQ(session->getMapData(SceneTypeDefault), own) << "nothing has loaded yet";
    EXPECT_TRUE(session->isNeighbor());

    // The load does this when it has the neighbour's farm.
    queue.swapData();
    EXPECT_EQ(session->getNeighborMapData(), own);
    // The swap also exchanges the map sizes: 80 gives 20 blocks, and 40 gives 10 once the own farm
    // is back.
    EXPECT_EQ(session->getMapBlockCount(), 20);
    services->forceEndLoad();
    // This visit begins from a visited farm, so the own map has to be put back in its place first;
    // otherwise the next swap would stash the neighbour's farm as the own one.
    queue.getNeighborGameState("zedavav");
    EXPECT_EQ(session->getMapData(SceneTypeDefault), own);
    EXPECT_EQ(session->getMapBlockCount(), 10);
    EXPECT_TRUE(queue.isInNPC());
    services->forceEndLoad();

    queue.getNeighborGameState(nullptr);
    EXPECT_TRUE(session->returningFromVisit);
    EXPECT_FALSE(queue.isInNPC());
    session->setIsNeighbor(false);
}
