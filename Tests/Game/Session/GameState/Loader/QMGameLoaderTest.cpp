/*
 * Checks how the loader and the services that own it treat failures, competing loads and repeated
 * attempts. The fixture serves a folder over HTTP and moves the current loader on frame by frame,
 * as nothing else does so here. FetchStep adds a step whose request can be made to fail, and
 * Progress listens for the number of steps. The loads run on shared services, so the fixture ends
 * whatever a test leaves behind.
 */
#include "Game/Session/GameState/Loader/QMGameLoader.h"
#include "Engine/Base/Array.h"
#include "Engine/Files/Files.h"
#include "Engine/Scene/Scene.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Game/Common/GlobalData.h"
#include "Game/Session/GameState/Loader/GameLoadStepForWebRequest.h"
#include "Game/UI/Alert/QMAlertWindow.h"
#include "Host/GameServer.h"
#include "Library/Net/HTTP/CWebRequestBase.h"
#include "Library/Net/HTTP/CWebServiceProxy.h"
#include "Library/Threading/QMThreadPool.h"
#include "Tests/Support/AlertButton.h"
#include "Tests/Support/Archive.h"
#include "Tests/Support/Frames.h"
#include "Tests/Support/GameServices.h"
#include "Tests/Support/Stage.h"

#include <gtest/gtest.h>

namespace
{
constexpr int firstOwnStep = 100000;

/// Asks the server for one document.
class FetchStep : public GameLoadStepForWebRequest
{
public:
    explicit FetchStep(const std::string& url) : GameLoadStepForWebRequest(firstOwnStep), m_url(url) {}

    void execute() override
    {
        auto* const request = new Zentik::CWebRequestBase;
        request->setServiceURL(m_url.c_str());
        // One failure has to reach the delegate at once, and the test counts one request for each
        // attempt.
        request->setRetryCount(0);
        request->setDelegate(this);
        getApp()->getWebServiceProxy()->send(request);
    }

private:
    std::string m_url;
};

/// Hears how many steps the load has.
struct Progress : engine::has_slots
{
    // Connects through the app's event center, so it can only be made once the services exist.
    Progress() { getApp()->getEventCenter()->sigLoaderProgress.connect(this, &Progress::onProgress); }
    // Keeps the latest count, which grows when a step adds others during the load.
    void onProgress(int, int count) { steps = count; }
    int steps = 0;
};
}

class LoadTest : public testing::Test
{
protected:
    LoadTest()
    {
        engine::Files::addSearchPath("images");
        engine::Files::addSearchPath("layouts");
        services->getGraphicsContext()->init();
        GlobalData::instance()->setIsOnlineAlertShow(false);
        writeFile(folder + "farm", "{}");
        services.connect();
    }
    ~LoadTest() override
    {
        // The load ends first, while services and server still exist; then pooled objects and
        // threads go, and the served folder last.
        if (services->getGameLoader())
            services->forceEndLoad();
        engine::AutoreleasePool::drain();
        Zentik::QMThreadPool::Stop();
        std::filesystem::remove_all(folder);
    }

    int countAlerts() const
    {
        int count = 0;
        for (const engine::Object* const child : *stage.scene()->getChildren())
            count += dynamic_cast<const QMAlertWindow*>(child) != nullptr;
        return count;
    }
    /// As the loading scene does.
    template <class Condition> bool loadUntil(Condition isOver) const
    {
        return runUntil(
            [&]
            {
                // Asked ahead of the update, so the loader doesn't move past the state that the
                // test waits for.
                if (isOver())
                    return true;
                // Null once a load has ended; the wait then goes on without updates.
                if (QMGameLoader* const loader = services->getGameLoader())
                    loader->onUpdateLoader(0.01f);
                return false;
            });
    }

    const std::string folder = testing::TempDir() + "load/";
    const GameServices services;
    Stage stage{{1138, 640}};
    GameServer server{{folder}};
};

TEST_F(LoadTest, AServerThatFailsGivesOneAlertWhoseRetryWorks)
{
    // Fails only the first request; the next one gets the file that the fixture wrote.
    server.answer("/farm", {.status = 500, .times = 1});
    services->startNormalLoad();
    const engine::Ref<QMGameLoader> loader = services->getGameLoader();
    ASSERT_TRUE(loader);
    loader->insertStep(new FetchStep(server.getUrl() + "farm"), 0);
    // startNormalLoad() has already started the loader with its own steps, so it has to go back
    // for the inserted step to be the first.
    loader->reset();
    loader->start();

    ASSERT_TRUE(loadUntil([&] { return countAlerts() > 0; }));
    EXPECT_EQ(countAlerts(), 1);
    EXPECT_EQ(loader->getStepIndex(), 0);
    EXPECT_EQ(server.takeRequests().size(), 1u);

    pressAlert(stage);
    EXPECT_TRUE(loadUntil([&] { return loader->getStepIndex() == 1; }));
    EXPECT_EQ(countAlerts(), 0);
    // One again and not two, since takeRequests() above emptied the list: this is the request of
    // the retry.
    EXPECT_EQ(server.takeRequests().size(), 1u);
}

TEST_F(LoadTest, OneAtATime)
{
    services->setEMartStrangerUid("");
    services->startFishingLoad();
    // Keeps the old loader alive after it is replaced, so a new one can't get the same address and
    // pass for it.
    const engine::Ref<QMGameLoader> fishing = services->getGameLoader();
    // None of the next four may replace the running load, and the refused visit may not leave its
    // player's id behind either.
    services->startNormalLoad();
    services->startFCVisitLoad("7", 1, false);
    services->startEMartStrangerLoad("9", false);
    EXPECT_FALSE(services->startLightLoad(false));
    EXPECT_EQ(services->getGameLoader(), fishing);
    EXPECT_EQ(services->getEMartStrangerUid(), "");

    // Unlike the other kinds, a second fishing load does replace the first.
    services->startFishingLoad();
    EXPECT_NE(services->getGameLoader(), fishing);
    services->endProcess(fishing);
    EXPECT_TRUE(services->getGameLoader()) << "an old loader can't end the new one";
    services->forceEndLoad();

    services->startEMartStrangerLoad("9", false);
    ASSERT_TRUE(services->getGameLoader());
    EXPECT_EQ(services->getGameLoader()->getType(), GameLoadTypeEMartStrangerVisit);
    services->endProcess(services->getGameLoader());
    EXPECT_FALSE(services->isOnLoading());
}

TEST_F(LoadTest, BeginsAgainWithoutWhatTheFirstAttemptLeft)
{
    const Progress progress;
    for (const auto create : {&QMGameLoader::createLightLoader, &QMGameLoader::createSecondFarmLoader})
    {
        // adopt() takes over the reference that create() returns, without adding another.
        const auto loader = engine::Ref<QMGameLoader>::adopt(create(nullptr));
        // This start only tells how many steps there are before any data has come.
        loader->start();
        // The last of them brings the data, and the steps that follow from it.
        const int firstSteps = progress.steps;
        int allSteps = 0;
        for (const bool isAgain : {false, true})
        {
            loader->reset();
            loader->start();
            for (int i = 0; i < firstSteps; ++i)
            {
                Zentik::IGameLoadStep* const step = loader->getCurrentStep();
                loader->onStepCompleted(nullptr, step);
                // The same step answers twice, but the index may rise by one only; otherwise a
                // late answer would skip a step.
                loader->onStepCompleted(nullptr, step);
                EXPECT_EQ(loader->getStepIndex(), i + 1) << "a late second answer moves nothing";
            }
            // If 5 steps grow to 8 in the first round, the second must end at 8 too. Steps that
            // reset() left in place would make it 11.
            if (isAgain)
                EXPECT_EQ(progress.steps, allSteps);
            allSteps = progress.steps;
            EXPECT_GT(allSteps, firstSteps);
        }
    }
}
