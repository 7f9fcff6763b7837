/*
 * Drives the manager of social networks through its callbacks. A platform under the test's control
 * takes the place of the service, and calls such as onAuth() and onGotUserData() play its answers.
 * The results are read from the signal of the event center, the notes of a script and the web
 * requests that wait to be sent. The last test also follows how the controller of news reports a
 * share.
 */
#include "Game/Players/SocialNetwork/CSNSManager.h"

#include "Engine/Base/Array.h"
#include "Framework/SocialNetwork/CDummySNSService.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/ConfigData.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Players/SharedNews/CFeedRewardController.h"
#include "Game/Players/SocialNetwork/SNSLoginManager.h"
#include "Game/Players/SocialNetwork/SetPlatformId.h"
#include "Tests/Support/GameServices.h"
#include "Tests/Support/Scripts.h"
#include "Tests/Support/WebRecorder.h"

#include <gmock/gmock.h>

using testing::HasSubstr;
using testing::Not;

namespace
{
/// A platform where the test decides what happens.
class Platform : public Zentik::CDummySNSService
{
public:
    // A request to log in is only counted; the test sets isIn itself and calls onAuth(), so it can
    // look at the time before the answer.
    void login() override { ++logins; }
    void logout() override { isIn = false; }
    bool getIsLoggedIn() override { return isIn; }
    bool isSNSSDKAvailable() override { return true; }
    bool isIn = false;
    int logins = 0;
};

// Hands the test's platform to the code of the base class. It keeps just a reference, so the
// platform must outlive it.
class Manager : public CSNSManager
{
public:
    explicit Manager(Platform& platform) : m_platform(platform) {}
    Zentik::ISNSService* getSNSService() const override { return &m_platform; }

private:
    Platform& m_platform;
};

class CSNSManagerTest : public testing::Test, public engine::has_slots
{
protected:
    CSNSManagerTest()
    {
        services->getEventCenter()->sigUserAuth.connect(this, &CSNSManagerTest::onAuth);
        player().setUid("anna");
        GlobalData::instance()->getConfigData()->setPostMergeEnabled(false); // each request goes alone
    }
    // Runs before the members go, so the services still exist while the login manager is purged
    // and the player's ids are cleared.
    ~CSNSManagerTest() override
    {
        SNSLoginManager::purgeInstance();
        player().setUid("");
        player().setPlatformId("");
    }
    static PlayerData& player() { return *GlobalData::instance()->getPlayerData(); }
    // Words pile up in order, so a test sees both how often the signal came and with what result.
    void onAuth(bool success) { logins += success ? "yes " : "no "; }

    /// All that waits to be sent, alone or together.
    std::string getRequests() const
    {
        std::string all;
        for (const auto& request : recorder.requests)
        {
            std::stringstream query;
            request->writeParameters(query);
            all += query.str() + WebRecorder::getBody(*request) + "\n";
        }
        return all;
    }

    // The order matters, as members are built from top to bottom and destroyed in reverse: the
    // pool outlasts the rest, the services come before the scripts that use them, and the platform
    // before the manager that refers to it.
    engine::AutoreleasePool pool;
    GameServices services;
    WebRecorder& recorder = *WebRecorder::install(*getApp());
    Platform platform;
    Manager manager{platform};
    const Scripts scripts{*services->getLuaService()};
    std::string logins;
};
}

TEST_F(CSNSManagerTest, LogsIn)
{
    Scripts::run("SNSLoginManager:instance():addScriptCallback(function(success) note(tostring(success)) end)");
    EXPECT_EQ(manager.getLoginStatus(), CSNSManager::LoginStatusUnknown);
    // With true the login is a trial: the user's data arrive, but the player gets no platform id
    // until loginFromPreloginState(). The two calls made before any answer ask the platform only
    // once.
    manager.login(true);
    manager.login(false);
    EXPECT_EQ(platform.logins, 1);
    platform.isIn = true;
    manager.onAuth(true);
    manager.onGotUserData({"17", "Anna", "anna@example.com", "", false});
    EXPECT_EQ(player().getPlatformId(), "") << "it was only tried";
    manager.loginFromPreloginState();
    EXPECT_EQ(player().getPlatformId(), "17");
    EXPECT_EQ(logins, "yes yes ");
    EXPECT_EQ(scripts.takeNotes(), "true;true;");
    platform.isIn = false;
    EXPECT_EQ(manager.getLoginStatus(), CSNSManager::LoginStatusLoggedOut);
    manager.login(false);
    manager.onAuth(false);
    EXPECT_EQ(logins, "yes yes no ");
}

TEST_F(CSNSManagerTest, MakesNeighboursOfFriends)
{
    manager.onGotGameFriends({{"8", "Ben", "", "", false}, {"9", "Cleo", "", "", false}});
    EXPECT_EQ(GlobalData::instance()->gameFriends->count(), 2);
    EXPECT_THAT(getRequests(), HasSubstr("8"));
}

TEST_F(CSNSManagerTest, KnowsBoundPlatforms)
{
    // Neither of these two entries counts as bound; weixin does once it has the id 17.
    manager.setPlatFormBindInfo("null", "1");
    manager.setPlatFormBindInfo("weixin", "");
    EXPECT_FALSE(manager.isPlatformBound(kSNSPlatformTango));
    EXPECT_FALSE(manager.isBoundAnyPlatform());
    manager.setPlatFormBindInfo("weixin", "17");
    EXPECT_TRUE(manager.isPlatformBound("weixin"));
    EXPECT_EQ(manager.getBoundPlatformID(kSNSPlatformWeixin), "17");
    EXPECT_EQ(CSNSManager::getPlatformEnum("zentik"), kSNSPlatformZentik);
    EXPECT_EQ(CSNSManager::getPlatformEnum("unknown"), kSNSPlatformNull);
}

TEST_F(CSNSManagerTest, OnlyTheSharedFeedPays)
{
    CFeedRewardController& feeds = *controllers()->getFeedRewardController();
    feeds.share(); // There is nothing to share yet.
    manager.onShared(true);
    EXPECT_THAT(getRequests(), Not(HasSubstr("setFeedRewardKey")));

    CFeedRewardConfig config;
    config.setId(7);
    config.addTrigger("level_up", {}, {});
    feeds.setCurrentFeed(config, "12");
    EXPECT_FALSE(feeds.share()) << "nobody is logged in to a network";
    // The key joins the player's uid, the id given to setCurrentFeed(), the trigger's type and the
    // config's id: anna, 12, level_up, 7.
    EXPECT_THAT(feeds.generateFeedLink(), HasSubstr("feedreward_uniq_id=anna:12:level_up:7&lang="));
    manager.onShared(true); // what another feature shared
    EXPECT_THAT(getRequests(), Not(HasSubstr("setFeedRewardKey")));
    // The key is sent only when the controller itself hears of the share.
    feeds.onShared(true);
    EXPECT_THAT(getRequests(), HasSubstr("setFeedRewardKey"));
}
