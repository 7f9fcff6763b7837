/*
 * Takes one running application through start, pause, lost surface, reload and log-in, as a device
 * would, with a clock that the tests set by hand. The first fixture object starts the game, later
 * ones attach to it, and the suite's teardown ends it. Controllers, config and the current loader
 * are therefore shared between the tests, so each test puts back what the next could trip over,
 * and the fixture's destructor ends a load that is still running.
 */
#include "Engine/Base/Signal.h"
#include "Engine/Files/Files.h"
#include "Engine/Files/UserDefaults.h"
#include "Engine/Platform/Clock.h"
#include "Engine/Scene/Director.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Scene/Scheduler.h"
#include "Engine/Scene/View.h"
#include "Engine/Script/LuaEngine.h"
#include "Engine/Script/LuaStack.h"
#include "Engine/Script/ScriptClass.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/ConfigData.h"
#include "Game/Common/GlobalData.h"
#include "Game/Farm/Island/CSecondFarmController.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Offers/Payment/QMSToraviService.h"
#include "Game/Session/Application/CAccountManager.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/Application/NativeEntry.h"
#include "Game/Session/GameState/Loader/QMGameLoader.h"
#include "Game/UI/Fx/ConstLayer.h"
#include "Library/Threading/QMThreadPool.h"
#include "Library/Util/CSingleton.h"
#include "Tests/Support/JavaMachine.h"
#include "Tests/Support/Stage.h"
#include "Tests/Support/WebRecorder.h"

#include <gtest/gtest.h>

#include <utility>

using namespace engine;

namespace
{
/// The game on a device that has never seen it. The surface comes with the first test, and the game ends after the
/// last.
class LifeCycle : public testing::Test
{
protected:
    // The members are built before this body runs, so the Java machine and the stage are in place
    // when the surface is created.
    LifeCycle()
    {
        // The first test must begin without a view, because surfaceCreated below is what starts
        // the game. Later tests attach the view that is already there.
        Director::instance()->setView(s_isRunning ? getSurfaceView() : nullptr);
        // The exchange hands back the old value, so this block runs for the first test and is
        // skipped until the teardown clears the flag.
        if (!std::exchange(s_isRunning, true))
        {
            UserDefaults::instance()->setString("QMS_LOCAL_VERSION", "");
            if (!getApp()->isLaunched())
                getApp()->enterBackground(); // before there is anything to pause
            surfaceCreated(1280, 720);
            // So that no answer comes in the midst of a test.
            WebRecorder::install(*getApp());
        }
        // This comes after the start, so every test begins at the same time, however far the one
        // before moved the clock.
        Clock::set(m_time);
    }
    // Puts back the two reload flags that tests change and ends an open load, since the next test
    // expects to begin without a loader.
    ~LifeCycle() override
    {
        getApp()->setPerformResumeLightLoad(true);
        getApp()->setIsLightLoadByResume(false);
        if (getApp()->getGameLoader())
            getApp()->forceEndLoad();
    }

    static void TearDownTestSuite()
    {
        // The fixture objects and their Java machines are gone by now, so the calls below need one
        // of their own.
        const JavaMachine java;
        if (getApp()->getGameLoader())
            getApp()->forceEndLoad();
        getApp()->onTerminate();
        // The director outlives this suite: it is left running and without the constant layer,
        // whatever state the last test ended in.
        Director::instance()->resume();
        Director::instance()->startAnimation();
        Director::instance()->setConstantLayer(nullptr);
        ConstLayer::sharedInstance()->removeAllChildren();
        getApp()->CComponentManager::cleanup();
        // If the suite runs again in the same process, the next fixture object starts the game
        // anew.
        s_isRunning = false;
    }

    /// Puts the game aside for so many seconds.
    void leaveFor(int seconds)
    {
        // The clock has to move between the two calls, since the length of the pause is what the
        // application judges. Negative seconds put the clock back, and the LL keeps the product
        // from overflowing an int at pauses above 2147 seconds.
        getApp()->enterBackground();
        m_time += seconds * 1'000'000LL;
        Clock::set(m_time);
        getApp()->enterForeground();
    }

    static inline bool s_isRunning = false;
    // Declared before the stage, so it is destroyed after it, and both still exist while the
    // destructor's body calls the application.
    JavaMachine m_java;
    Stage m_stage;
    // In microseconds, and carried forward by each pause within a test.
    int64_t m_time = 1'700'000'000'000'000;
};

struct Listener : has_slots
{
    void onResume() { ++resumes; }
    void onTick(float dt) { ticks.push_back(dt); }

    int resumes = 0;
    std::vector<float> ticks;
};
}

TEST_F(LifeCycle, StartsOnAnEmptyDevice)
{
    ASSERT_TRUE(getApp()->isLaunched());
    const Size design = getSurfaceView()->getDesignResolution();
    // The height is fixed at 640 and the width follows the surface: 1280 * 640 / 720 = 1137.8.
    EXPECT_NEAR(design.width, 1137.8f, 0.1f);
    EXPECT_FLOAT_EQ(design.height, 640);
    EXPECT_TRUE(Director::instance()->getConstantLayer());
    EXPECT_FALSE(Director::instance()->isPaused());

    CQMUserContext* const user = getApp()->getUserContext();
    EXPECT_TRUE(user->getNeedCopyLocalResource());
    EXPECT_TRUE(user->getNeedCopyLocalScripts());
    EXPECT_EQ(UserDefaults::instance()->getString("QMS_LOCAL_VERSION"), "1.0.0");
    std::string stored;
    // The file is read directly, because getString hands back the plain text and would not show
    // how the value is stored.
    ASSERT_TRUE(Files::read(Files::getWritablePath() + "UserDefaults.xml", stored));
    EXPECT_NE(stored.find("\"QMS_LOCAL_VERSION\">UU1TQ"), std::string::npos) << "not enciphered: " << stored;
    for (const char* const folder : {"Log", "Config", "Resources/images/task", "Resources/scripts/lua_conf"})
        EXPECT_TRUE(Files::isFolder(Files::getWritablePath() + folder)) << folder;
}

TEST_F(LifeCycle, ComesBackWhenTheContextWasLost)
{
    Listener listener;
    getApp()->getEventCenter()->sigAppResume.connect(&listener, &Listener::onResume);
    getApp()->enterBackground();
    EXPECT_FALSE(Director::instance()->isAnimating());
    m_stage.loseContext();
    surfaceCreated(1280, 720);
    EXPECT_TRUE(Director::instance()->isAnimating());
    // This one return is heard twice.
    EXPECT_EQ(listener.resumes, 2);

    // A surface that is lost in the midst of the game ends no pause.
    GlobalData::instance()->getConfigData()->setPauseTimeLightLoad(60);
    // These are 1000 seconds, far above the limit of 60, yet nothing may reload because
    // enterBackground was not called before the surface was lost.
    m_time += 1'000'000'000LL;
    Clock::set(m_time);
    m_stage.loseContext();
    surfaceCreated(1280, 720);
    EXPECT_FALSE(getApp()->getIsLightLoadByResume());
    // Two more signals make 4. The exchange sets the count back to 2, so the single one expected
    // below makes 3.
    EXPECT_EQ(std::exchange(listener.resumes, 2), 4);

    getApp()->setOnLoginLayer(true);
    leaveFor(1);
    getApp()->setOnLoginLayer(false);
    EXPECT_EQ(listener.resumes, 3) << "the log-in panel hears it once";
}

// The process and its singletons can outlive an activity. After onTerminate a new surface has to
// bring the thread pool back to work, or later requests would find it stopped.
TEST_F(LifeCycle, ReachesItsServerInANewActivity)
{
    getApp()->enterBackground();
    getApp()->onTerminate();
    m_stage.loseContext();
    surfaceCreated(1280, 720);
    EXPECT_FALSE(Zentik::QMThreadPool::isStopped());
}

TEST_F(LifeCycle, TheSceneGoesOnOverAShortPause)
{
    GlobalData::instance()->getConfigData()->setPauseTimeLightLoad(60);
    const struct
    {
        int seconds;
        bool mayReload;
        // The time away is made up in steps of one second: 5 seconds give five ticks of 1. No time
        // away, or a clock that was put back by 9 seconds, gives none, and neither does a pause
        // above the limit of 60, even where a reload is not allowed.
        std::vector<float> ticks;
    } cases[] = {{0, true, {}}, {5, true, {1, 1, 1, 1, 1}}, {-9, true, {}}, {61, false, {}}};
    for (const auto& test : cases)
    {
        Listener listener;
        Director::instance()->getScheduler()->schedule({&listener, &Listener::onTick}, 0);
        // Whatever a first update delivers is thrown away, so that the list holds the ticks of the
        // pause alone.
        Director::instance()->updateScene(0);
        listener.ticks.clear();
        getApp()->setPerformResumeLightLoad(test.mayReload);
        leaveFor(test.seconds);
        // The scheduler holds a pointer to the listener, which ends with this round of the loop.
        Director::instance()->getScheduler()->unscheduleAll(&listener);
        EXPECT_EQ(listener.ticks, test.ticks) << test.seconds;
        EXPECT_FALSE(getApp()->getIsLightLoadByResume()) << test.seconds;
    }
}

TEST_F(LifeCycle, APauseLastsUntilThePlayerIsBack)
{
    GlobalData::instance()->getConfigData()->setPauseTimeLightLoad(60);
    Listener listener;
    Director::instance()->getScheduler()->schedule({&listener, &Listener::onTick}, 0);
    Director::instance()->updateScene(0);
    listener.ticks.clear();
    getApp()->enterBackground();
    m_time += 2'000'000;
    Clock::set(m_time);
    leaveFor(3); // a second pause, with no way back from the first
    Director::instance()->getScheduler()->unscheduleAll(&listener);
    // The 2 seconds before the second enterBackground and the 3 after it add up to five ticks. Had
    // the second call started the count anew, there would be three.
    EXPECT_EQ(listener.ticks, std::vector<float>(5, 1));
}

TEST_F(LifeCycle, ALongPauseReloadsTheFarm)
{
    using App = GameApplication;
    GlobalData::instance()->getConfigData()->setPauseTimeLightLoad(60);
    CSceneManager* const scenes = controllers()->getSceneManager();
    // The limit is exclusive: 60 seconds reload nothing, 61 do. Beyond it the shortcut decides
    // first and the current scene second, so staying home reloads from the second farm but does
    // nothing at home.
    const struct
    {
        int seconds;
        App::ShortcutLoad shortcut;
        SceneType scene;
        bool reloads;
    } cases[] = {{60, App::ShortcutLoadNone, SceneTypeDefault, false},
                 {61, App::ShortcutLoadNone, SceneTypeDefault, true},
                 {61, App::ShortcutLoadNone, SceneTypeSecondFarm, false},
                 {61, App::ShortcutLoadStayHome, SceneTypeDefault, false},
                 {61, App::ShortcutLoadStayHome, SceneTypeSecondFarm, true},
                 {61, App::ShortcutLoadSecondFarmOnResume, SceneTypeDefault, false},
                 {61, App::ShortcutLoadFishing, SceneTypeDefault, true}};
    for (const auto& test : cases)
    {
        // A load left by the case before would keep this one from beginning.
        if (getApp()->getGameLoader())
            getApp()->forceEndLoad();
        Director::instance()->replaceScene(engine::Scene::create());
        scenes->setCurrentScene(test.scene);
        getApp()->setShortcutLoad(test.shortcut);
        getApp()->setIsLightLoadByResume(false);
        leaveFor(test.seconds);
        // The difference of the pointers is the index of the failing case.
        EXPECT_EQ(getApp()->getIsLightLoadByResume(), test.reloads) << &test - cases;
        // A shortcut holds for one return and must not steer the next.
        EXPECT_EQ(getApp()->getShortcutLoad(), App::ShortcutLoadNone) << &test - cases;
        // The second farm loads by itself.
        CSecondFarmController* const secondFarm = controllers()->getSecondFarmController();
        // True for the third and the sixth case: the pause was long, no light load began, and the
        // player was not told to stay home.
        const bool goesToSecondFarm = test.seconds > 60 && !test.reloads && test.shortcut != App::ShortcutLoadStayHome;
        EXPECT_EQ(secondFarm->isInLoading(), goesToSecondFarm) << &test - cases;
        if (!secondFarm->isInLoading())
            continue;
        getApp()->forceEndLoad();
        EXPECT_FALSE(getApp()->isOnLoading()) << "no other load could begin";
    }
    // The scene manager is shared, so later tests would otherwise start on the second farm.
    scenes->setCurrentScene(SceneTypeDefault);
}

TEST_F(LifeCycle, WhoHearsThatALoadHasEndedMayBeginTheNext)
{
    struct Traveller : has_slots
    {
        void goOn() { getApp()->startFishingLoad(); }
    } traveller;
    getApp()->getEventCenter()->sigGameStateParseFinished.connect(&traveller, &Traveller::goOn);
    getApp()->startEMartStrangerLoad("9", false);
    // The slot runs inside this call and begins the fishing load there. endProcess must not clear
    // the new loader after the signal returns.
    getApp()->endProcess(getApp()->getGameLoader());
    ASSERT_TRUE(getApp()->getGameLoader());
    EXPECT_EQ(getApp()->getGameLoader()->getType(), GameLoadTypeFishing);
    getApp()->forceEndLoad();
}

TEST_F(LifeCycle, APlayerWhoseLogInHasExpiredGoesOn)
{
    // The tag under which the running scene holds the dialog.
    constexpr int authorizeFailed = 4;
    CAccountManager* const accounts = controllers()->getAccountManager();
    const struct
    {
        const char* alias;
        const char* path;
    } cases[] = {{"", "v1/trial"}, {"android", "v1/trial"}, {"facebook", "v1/third_party_login"}};
    for (const auto& [alias, path] : cases)
    {
        accounts->setChannelAlias(alias);
        // Cleared in each round, so that finding it set below proves that this expiry set it.
        accounts->setForceReload(false);
        accounts->onTokenExpired(false);
        EXPECT_TRUE(getApp()->getGameLoader()) << alias;
        EXPECT_TRUE(accounts->getAccountServerUrl().ends_with(path)) << alias;
        EXPECT_TRUE(accounts->isForceReload()) << alias;
        getApp()->endProcess(getApp()->getGameLoader());
    }

    // Else the load would begin for ever.
    accounts->onTokenExpired(false);
    m_stage.run();
    // Here the flag is not cleared between two expiries, so the second must end in the dialog and
    // not in another load.
    accounts->onTokenExpired(false);
    EXPECT_FALSE(getApp()->getGameLoader());
    EXPECT_TRUE(Director::instance()->getRunningScene()->childByTag(authorizeFailed));

    // The publisher's players get the log-in panel instead.
    accounts->setChannelAlias(CAccountManager::publisherAlias);
    accounts->onTokenExpired(false);
    EXPECT_FALSE(getApp()->getGameLoader());
    // A new scene takes the panel away before the next test.
    Director::instance()->replaceScene(engine::Scene::create());
    m_stage.run();
    accounts->setChannelAlias("");
}

TEST_F(LifeCycle, WhoLogsInDuringALoadGetsOneOfTheirOwn)
{
    getApp()->startNormalLoad();
    ASSERT_TRUE(getApp()->getGameLoader());
    // The reference keeps the first loader alive. Without it the new loader could get the same
    // address, and the comparison below would prove nothing.
    const Ref<QMGameLoader> waiting(getApp()->getGameLoader());
    QMSToraviService::getInstance()->enterGame(true);
    ASSERT_TRUE(getApp()->getGameLoader());
    EXPECT_NE(getApp()->getGameLoader(), waiting.get());
    getApp()->forceEndLoad();

    CAccountManager* const accounts = controllers()->getAccountManager();
    // The log-in has changed the shared account manager, so its fields are put back by hand.
    accounts->setChannelAlias("");
    accounts->setUsing3rdPartyAccount(false);
    accounts->setForceReload(false);
    accounts->setAccountAPI("v1/trial");
}

TEST_F(LifeCycle, ScriptsReachTheApplication)
{
    LuaEngine* const lua = LuaEngine::instance();
    // The modules are opened on a fresh state, so nothing that earlier scripts defined can help
    // this one.
    lua->getStack()->reset();
    openScriptModule(lua->getStack()->getState(), "Engine");
    openScriptModule(lua->getStack()->getState(), "Game");
    // A failing assert ends the script with a result other than 0. CategoryAppLast is one past the
    // last name, so it must give nil.
    EXPECT_EQ(lua->executeString(R"(
        assert(getApp():getCategoryString(GameApplication.CategoryAppLast - 1) == 'CrashDebug')
        assert(getApp():getCategoryString(GameApplication.CategoryAppLast) == nil)
        assert(getApp():getUserContext():getVersion() == '1.0.0')
        getApp():setPerformResumeLightLoad(true)
        getApp():pause()
        getApp():resume()
    )"),
              0);
    lua->getStack()->reset();
}
