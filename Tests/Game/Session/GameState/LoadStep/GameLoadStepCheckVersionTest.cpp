/*
 * Drives the version check of a starting game with answers that each test writes itself. The
 * fixture brings up services and a stage, puts a recorder in place of the web service and executes
 * the step, so a request already waits when a test body begins. A test then answers or fails that
 * request and reads the outcome from the receiver's counters, the web context's addresses or the
 * panel on the stage. Answering needs exactly one pending request, so requests that only carry
 * statistics are dropped before counting.
 */
#include "Game/Session/GameState/LoadStep/GameLoadStepCheckVersion.h"

#include "Engine/Files/Files.h"
#include "Engine/Files/UserDefaults.h"
#include "Engine/Scene/Scene.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Game/Session/Application/CQMLocalizationManager.h"
#include "Game/Session/WebService/CWebContext.h"
#include "Library/Debugging/CError.h"
#include "Library/Debugging/LogTypes.h"
#include "Tests/Support/Frames.h"
#include "Tests/Support/GameServices.h"
#include "Tests/Support/JavaMachine.h"
#include "Tests/Support/Stage.h"
#include "Tests/Support/WebRecorder.h"

#include <gtest/gtest.h>

namespace
{
// A second completion shows in ends, while code keeps only the last result, with 0 for no error.
struct Receiver : Zentik::IGameLoadStepDeleagate
{
    void onStepCompleted(Zentik::CError* error, Zentik::IGameLoadStep*) override
    {
        ++ends;
        code = error ? error->getErrorCode() : 0;
    }

    int ends = 0;
    int code = 0;
};

class CheckVersionStep : public testing::Test
{
protected:
    CheckVersionStep()
    {
        engine::Files::addSearchPath("images");
        engine::Files::addSearchPath("layouts");
        services->getGraphicsContext()->init();
        services->getLocalizationManager()->init();
        // A count of 7 from another day, above the 2 a day that a test below allows. The notice
        // must still come there, so an old day's count may not use up today's.
        engine::UserDefaults::instance()->setString("new_version_notice_count", "2016-05-31,7");
        step.setDelegate(&receiver);
        // Runs after setDelegate(), so that a completion during execute() would be counted too.
        step.execute();
    }

    /// Without those that only tell the statistics.
    size_t countRequests()
    {
        // Erased rather than skipped, because answer() and fail() take the front request next.
        std::erase_if(web->requests,
                      [](const auto& request) { return request->getRequestType() == "clientEventTrack"; });
        return web->requests.size();
    }
    void answer(const std::string& text)
    {
        // Guards front() against an empty list. A failed assertion leaves only this helper; the
        // test body goes on.
        ASSERT_EQ(countRequests(), 1u);
        // The length includes the terminating zero: "no document" has 11 characters and is passed
        // as 12.
        web->requests.front()->receive(text.c_str(), text.size() + 1);
        web->end(true);
    }
    void fail(int category)
    {
        ASSERT_EQ(countRequests(), 1u);
        web->requests.front()->setError(category, 500, "no answer");
        web->end(false);
    }

    // Null when no panel is up, which the tests use as their check.
    engine::Node* getPanel() const { return stage.scene()->childByTag(20170106); }
    void pressClose()
    {
        stage.run();
        // A fixed point on the 1138 by 640 stage below, so a change of the stage's size or of the
        // layout needs a new point here.
        stage.tap({893, 544});
    }

    // The order of these members matters: the recorder is installed once the services exist and
    // before the step can send, and the step is destroyed before the receiver it points to.
    const JavaMachine java;
    const GameServices services;
    Stage stage{{1138, 640}};
    WebRecorder* const web = WebRecorder::install(*getApp());
    Receiver receiver;
    GameLoadStepCheckVersion step;
};
}

TEST_F(CheckVersionStep, TakesTheServerThatTheDocumentNames)
{
    answer(R"({"product": "qms.cn.android", "servers": [{"version_min": "1", "url": "https://own.localhost/"}],
               "versions": {"new": {"version": "1.0"}}})");
    // No frame has run since the answer: with a single address there is nothing to measure, and
    // the step completes inside answer().
    EXPECT_EQ(receiver.ends, 1);
    EXPECT_EQ(receiver.code, 0);
    EXPECT_EQ(services->getWebContext()->getServiceURL(), "https://own.localhost/");
    EXPECT_EQ(services->getWebContext()->getDefaultServiceURL(), "https://own.localhost/");
}

TEST_F(CheckVersionStep, MeasuresTwoServersBeforeItGoesOn)
{
    answer(R"({"product": "qms.cn.android", "versions": {"new": {"version": "1.0"}},
               "servers": [{"version_min": "1", "url": "http://127.0.0.1/",
                            "netanalysis": {"open": true, "url53": "http://localhost/", "threshold_ms": 2000}}]})");
    // With netanalysis open the answer alone doesn't complete the step; it takes the frames that
    // runUntil() lets pass.
    EXPECT_EQ(receiver.ends, 0);
    EXPECT_TRUE(runUntil([this] { return receiver.ends > 0; }));
    EXPECT_EQ(receiver.ends, 1);
    EXPECT_EQ(services->getWebContext()->getServiceURL(), "http://127.0.0.1/") << "it is fast enough";
}

TEST_F(CheckVersionStep, AVersionWithoutServerGoesNoFurther)
{
    const std::string before = services->getWebContext()->getServiceURL();
    // The only server wants version 2 at least, so the running game has no server to go to, and no
    // address may be taken over.
    answer(R"({"product": "qms.cn.android", "servers": [{"version_min": "2", "url": "https://new.localhost/"}],
               "versions": {"new": {"version": "2.0", "title_desc": "A new farm"}}})");
    ASSERT_TRUE(getPanel());
    pressClose();
    stage.save("forced-update");
    // Gives a closing panel time to leave, so that one still there afterwards really stays.
    stage.run(60);
    EXPECT_TRUE(getPanel());
    EXPECT_EQ(receiver.ends, 0);
    EXPECT_EQ(countRequests(), 0u);
    EXPECT_EQ(services->getWebContext()->getServiceURL(), before);
}

TEST_F(CheckVersionStep, OffersANewVersionAFewTimesADay)
{
    const std::string document = R"({"product": "qms.cn.android", "servers": [{"version_min": "1"}],
        "versions": {"new": {"version": "2.0", "title_desc": "A new farm", "url_package": "x", "display_per_day": 2}}})";
    // Each round uses up one of the two notices: ends goes from 0 to 1, then from 1 to 2, each
    // time only after the panel is closed.
    for (int i = 1; i <= 2; ++i)
    {
        answer(document);
        ASSERT_TRUE(getPanel());
        EXPECT_EQ(receiver.ends, i - 1) << "it waits for the player";
        pressClose();
        EXPECT_EQ(receiver.ends, i);
        stage.run(60);
        EXPECT_FALSE(getPanel());
        // Sends the request that the next answer() needs, also for the one after the loop.
        step.execute();
    }
    // The third answer finds the day's two notices used up, so the step completes at once and ends
    // becomes 3 without a press.
    answer(document);
    EXPECT_FALSE(getPanel());
    EXPECT_EQ(receiver.ends, 3);
}

// Three requests follow each other: the first fails, the second brings something unreadable and
// the third fails. Only then does the step end, once, with the failure's code.
TEST_F(CheckVersionStep, AsksTwoPlacesBeforeItFails)
{
    EXPECT_EQ(web->requests.front()->getRetryCount(), 4);
    fail(LogCategory::Network);
    EXPECT_EQ(receiver.ends, 0);
    // The other place is asked again only for what can't be read.
    answer("no document");
    EXPECT_EQ(receiver.ends, 0);
    fail(LogCategory::Network);
    EXPECT_EQ(receiver.ends, 1);
    EXPECT_EQ(receiver.code, 500);
    EXPECT_EQ(countRequests(), 0u);
}
