/*
 * Checks the rules by which advertisements are shown and what their providers report back.
 * Settings are written straight into the contexts and the clock is set by hand, so limits by
 * level, count, time and kind of player can be tried one at a time. The Java side is played by
 * JavaMachine, whose callbacks wait until runWaiting is called. AdCenter and the clock are shared
 * with other tests, so the tests that change them put them back at the end.
 */
#include "Game/Offers/Ads/AdCenter.h"

#include "Engine/Files/UserDefaults.h"
#include "Engine/Platform/Clock.h"
#include "Engine/Platform/Java.h"
#include "Game/Common/PlayerData.h"
#include "Game/Offers/Ads/AdContext.h"
#include "Game/Offers/Ads/CFyberAndroidImpl.h"
#include "Game/Offers/Ads/CVungleAndroidImpl.h"
#include "Game/Offers/Ads/ImageAdContext.h"
#include "Game/Offers/Ads/TrackAdView.h"
#include "Game/Offers/Promotion/CPromotionController.h"
#include "Tests/Support/ActionQueue.h"
#include "Tests/Support/JavaMachine.h"

#include <gmock/gmock.h>

namespace
{
/// Hears what a network tells.
struct Viewer : Zentik::IVideoAdProviderDelegate
{
    // Writes what it hears into one string, so that a single comparison covers the order and
    // number of the calls too. The map sorts by name, hence the amount stands before the type.
    void onAdFinished(const std::map<std::string, std::string>& info) override
    {
        heard += "finished";
        for (const auto& [name, value] : info)
            heard += " " + name + "=" + value;
        heard += ";";
    }
    void onAdReady() override { heard += "ready;"; }
    void onError(int) override {}
    std::string heard;
};

using Ads = ActionQueue;
}

TEST_F(Ads, OfferABalloonFilmByTheirSettings)
{
    const struct
    {
        const char* what;
        int level, watched, reminded, userType;
        int64_t start;
        // The cases differ from the first one in a single value, so a refusal can be traced to
        // that value.
        bool isOffered;
    } cases[] = {{"all is well", 5, 0, 0, 0, 0, true},           {"level too low", 4, 0, 0, 0, 0, false},
                 {"watched often enough", 5, 2, 0, 0, 0, false}, {"reminded often enough", 5, 0, 3, 0, 0, false},
                 {"for payers", 5, 0, 0, 1, 0, false},           {"for others", 5, 0, 0, 2, 0, true},
                 {"for nobody", 5, 0, 0, 3, 0, false},           {"not yet", 5, 0, 0, 0, int64_t{1} << 40, false}};
    AdContext& ads = *AdCenter::instance()->getAdContext();
    // Without a purchase the player counts as one who doesn't pay. That is why user type 1 gets no
    // film here and type 2 does.
    controllers()->getPromotionController()->setPurchasedTimes(0);
    for (const auto& each : cases)
    {
        // Clears what the case before has left, since they share one context.
        ads.reset();
        ads.setStartLevel(5);
        ads.setMaxWatchCount(2);
        ads.setRemindsPerDay(3);
        ads.setStartTime(each.start);
        // Lies beyond the latest start in the table, 1 << 40, so that "not yet" is refused for its
        // start and not for its end.
        ads.setEndTime(int64_t{1} << 41);
        GlobalData::instance()->getPlayerData()->setLevel(each.level);
        ads.setCurrentWatchCount(each.watched);
        ads.setCurrentRemindTimes(each.reminded);
        ads.setAdUserType(each.userType);
        EXPECT_EQ(AdCenter::instance()->isAdAvailable(AdEnterBalloon), each.isOffered) << each.what;
    }

    // No reward has been added since the last reset, so this is the built-in count. Afterwards
    // "US" finds its own entry, while "DE" has none and takes the 10 of "default".
    EXPECT_EQ(ads.getRewardCount("US"), 15);
    ads.addAdReward("default", 1001, 10);
    ads.addAdReward("US", 1002, 5);
    EXPECT_EQ(ads.getRewardTicketId("US"), 1002);
    EXPECT_EQ(ads.getRewardCount("DE"), 10);
    ads.reset();
    ads.setAdUserType(0);
    ads.setCurrentWatchCount(0);
    ads.setCurrentRemindTimes(0);
}

TEST_F(Ads, ShowAPictureWithinItsDailyLimits)
{
    // Midnight UTC of a day, as a multiple of 86400 seconds, so that second 86400 below falls
    // exactly on the next day.
    constexpr int64_t morning = 20'000 * int64_t{86400};
    ImageAdContext ad;
    ad.setMaxShowTimesPerDay(2);
    const auto showAt = [&](int64_t second)
    {
        // The clock counts in microseconds.
        engine::Clock::set((morning + second) * 1'000'000);
        return ad.takeTurn();
    };
    EXPECT_TRUE(showAt(0));
    // Ten minutes must lie between two pictures: 599 seconds are too few and 600 are enough. At
    // 7200 the pause is long enough, but both turns of the day are used; the next day counts anew.
    EXPECT_FALSE(showAt(599));
    EXPECT_TRUE(showAt(600));
    EXPECT_FALSE(showAt(7200));
    EXPECT_TRUE(showAt(86400));
    engine::Clock::set(0);
}

TEST_F(Ads, CantSendTheGameToAnotherServer)
{
    TrackAdView report;
    const std::string reply = R"({"needReload": 1, "defaultServerUrl": "https://other.localhost/"})";
    // The extra byte takes the closing zero of the string along into the response.
    report.getResponseData().assign(reply.c_str(), reply.c_str() + reply.size() + 1);
    report.onWebRequestSuccessed(&report);
    EXPECT_EQ(engine::UserDefaults::instance()->getString("reload_default_url"), "");
}

TEST_F(Ads, HearWhatTheirNetworksTell)
{
    const JavaMachine java;
    Viewer viewer;
    Zentik::CFyberAndroidImpl fyber("app", nullptr, "token");
    fyber.setDelegate(&viewer);
    // The container holds the address of a local object, so it has to be removed again before the
    // test ends.
    getApp()->getIocContainer()->registerInstance<Zentik::IVideoAdProvider>(&fyber);
    java.takeNotes();
    fyber.refreshStatus();
    fyber.refreshStatus();
    // The second refresh comes while the first request is still waiting for its answer, and so
    // must not ask the network again.
    EXPECT_THAT(java.takeNotes(), testing::ElementsAre("FyberPublisher.requestVideo()"));
    java.runWaiting();
    EXPECT_TRUE(fyber.isReady());
    fyber.play();
    java.runWaiting();
    EXPECT_EQ(viewer.heard, "ready;finished;");
    getApp()->getIocContainer()->removeInstance<Zentik::IVideoAdProvider>(&fyber);

    viewer.heard.clear();
    const auto reward = [](int64_t provider)
    { engine::java::run("com/zentik/meadowrun/VungleController", "nativeRewardCallback", provider, "gold", 5); };
    // Java keeps the provider as a number and hands it back with the callback, so a late callback
    // can carry the number of an object that no longer exists.
    int64_t handle = 0;
    {
        Zentik::CVungleAndroidImpl vungle("app");
        vungle.setDelegate(&viewer);
        handle = reinterpret_cast<intptr_t>(&vungle);
        reward(handle);
    }
    // The provider was destroyed at the end of the block. Its number must be recognised as gone
    // and not be used as a pointer.
    reward(handle);
    EXPECT_EQ(viewer.heard, "finished ad_reward_amount=5 ad_reward_type=gold;") << "nothing for one that has gone";
}
