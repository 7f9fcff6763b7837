/*
 * Checks how the account manager keeps the kind of account, builds the channel's parameters, goes
 * on after an alert's answer and reads which accounts are supported. Alias and login time are
 * stored in the user defaults, which outlast a manager, so the tests put back what they change
 * there. Tests that start a load install a web recorder and a stage first and end the load
 * themselves.
 */
#include "Game/Session/Application/CAccountManager.h"

#include "Engine/Files/Files.h"
#include "Engine/Files/UserDefaults.h"
#include "Engine/Scene/Scene.h"
#include "Framework/Serialize/CJSONReader.h"
#include "Game/Session/GameState/Loader/CGameLoadStep.h"
#include "Game/Session/GameState/Loader/QMGameLoader.h"
#include "Game/UI/Alert/QMAlertWindow.h"
#include "Tests/Support/Archive.h"
#include "Tests/Support/GameServices.h"
#include "Tests/Support/Stage.h"
#include "Tests/Support/WebRecorder.h"

#include <gtest/gtest.h>

namespace
{
constexpr const char* aliasKey = "account_cache_key_alias";
}

TEST(CAccountManager, KeepsTheKindOfAccount)
{
    const GameServices services;
    engine::UserDefaults* const defaults = engine::UserDefaults::instance();
    defaults->setString(aliasKey, "facebook");
    // The alias is stored before the manager is built, which then reports it without a call of
    // setChannelAlias.
    CAccountManager accounts;
    EXPECT_EQ(accounts.getChannelAlias(), "facebook");
    // A marker in the store shows whether the setter writes: the manager already holds "facebook",
    // so setting it again leaves the marker alone.
    defaults->setString(aliasKey, "untouched");
    accounts.setChannelAlias("facebook");
    EXPECT_EQ(defaults->getString(aliasKey), "untouched");
    // An alias that is not kept, such as "tango", clears both the manager's value and the stored
    // one.
    accounts.setChannelAlias("tango");
    EXPECT_EQ(accounts.getChannelAlias(), "");
    EXPECT_EQ(defaults->getString(aliasKey), "");

    accounts.setLastLoginTime(77);
    // A second manager reads the time back, so it comes from the store and not from the first
    // object.
    EXPECT_EQ(CAccountManager().getLastLoginTime(), 77);
    defaults->setInt("account_last_login", 0);
}

TEST(CAccountManager, ProvesWhoThePlayerIs)
{
    const GameServices services;
    CAccountManager accounts;
    Zentik::SNSUser user;
    // The quote in the id must come out escaped, or the parameters would no longer be valid JSON.
    // The one id serves as both token and scope_id.
    user.id = "7\"";
    accounts.setGooglePlayUser(user);
    accounts.setupChannelParams("googleplay");
    EXPECT_EQ(accounts.getChannelParams(), R"({"token":"7\"","scope_id":"7\""})");
    accounts.resetChannelParams();
    EXPECT_EQ(accounts.getChannelParams(), "{}");
}

TEST(CAccountManager, AnAnswerToAnAlertDecidesHowTheLoadGoesOn)
{
    // The first two are the tags by which the alerts are found on the scene, the others are button
    // indexes.
    constexpr int authorizeFailed = 4, newFarm = 5;
    constexpr int ok = 0, close = 1, left = 2, right = 3;
    const GameServices services;
    WebRecorder::install(*getApp());
    const Stage stage;
    services->startNormalLoad();
    QMGameLoader& loader = *services->getGameLoader();
    // The path "nowhere" is the address set before each alert, so it stands for an answer that
    // changes nothing yet. The left button after a failed authorization leaves it until
    // sigUserAuth reports success, which then leads to the third party login.
    const struct
    {
        int alert;
        int button;
        bool signsIn;
        const char* path;
    } cases[] = {{authorizeFailed, right, false, "v1/trial"},
                 {authorizeFailed, left, false, "nowhere"},
                 {authorizeFailed, left, true, "v1/third_party_login"},
                 {newFarm, ok, false, "v1/third_party_login"},
                 {newFarm, close, false, "v1/trial"}};
    for (const auto& [tag, button, signsIn, path] : cases)
    {
        CAccountManager accounts;
        accounts.setChannelAlias("facebook");
        accounts.setAccountAPI("nowhere");
        tag == newFarm ? accounts.onProcessMultiBind() : accounts.showAuthorizeFailed("facebook");
        // The reference keeps the window alive after it leaves its parent, since
        // clickedButtonAtIndex still receives it.
        const engine::Ref<QMAlertWindow> alert = dynamic_cast<QMAlertWindow*>(stage.scene()->childByTag(tag));
        ASSERT_TRUE(alert) << tag;
        alert->removeFromParent();
        // Puts the loader back, so that the step read below comes from this answer and not from
        // the case before.
        loader.reset();
        accounts.clickedButtonAtIndex(button, alert);
        if (signsIn)
            services->getEventCenter()->sigUserAuth(true);
        EXPECT_TRUE(accounts.getAccountServerUrl().ends_with(path)) << tag << ' ' << button;
        // The loader stands at the account step in just those cases where the manager forces a
        // reload.
        const bool asksAccountServer = loader.getStepIndex() == loader.getStepIndex(LOADSTEP_GetAccountData);
        EXPECT_EQ(asksAccountServer, accounts.isForceReload()) << tag << ' ' << button;
        accounts.setChannelAlias("");
    }
    services->forceEndLoad();
}

TEST(CAccountManager, AnotherFarmTakesThePlaceOfTheOneThatLoads)
{
    const GameServices services;
    WebRecorder::install(*getApp());
    const Stage stage;
    engine::Files::addSearchPath("images");
    engine::Files::addSearchPath("layouts");
    // A fishing load is under way when loadFarm is called; afterwards the loader must be of the
    // normal type.
    services->startFishingLoad();
    CAccountManager accounts;
    accounts.loadFarm("facebook");
    ASSERT_TRUE(services->getGameLoader());
    EXPECT_EQ(services->getGameLoader()->getType(), GameLoadTypeNormal);
    services->forceEndLoad();
    accounts.setChannelAlias("");
}

TEST(CAccountManager, OffersWhatTheEditionHas)
{
    const GameServices services;
    const std::string folder = testing::TempDir() + "accounts";
    // The position in the array is the account's index: weixin is 0 and googleplay is 1. So
    // isGooglePlay holds for 1, and the indexes -1 and 2 just outside the list must give false.
    writeFile(folder + "/account_config.plist",
              "<plist><dict><key>qms.cn.android</key><array><string>weixin</string><string>googleplay</string>"
              "</array></dict></plist>");
    engine::Files::addSearchPath(folder, true);
    CAccountManager accounts;
    EXPECT_EQ(accounts.getSupportedAccountCount(), 2);
    EXPECT_TRUE(accounts.isGooglePlay(1));
    for (const int index : {-1, 0, 2})
        EXPECT_FALSE(accounts.isGooglePlay(index)) << index;
    EXPECT_FALSE(accounts.isFacebookSupported());

    // The file has a list under one key only, and a manager built under another category counts no
    // accounts.
    services->getAppContext()->setAppCategory("other");
    EXPECT_EQ(CAccountManager().getSupportedAccountCount(), 0);
    std::filesystem::remove_all(folder);

    Zentik::CJSONReader config;
    const std::string off = R"({"enable": {"android": 0}})";
    ASSERT_TRUE(config.parse(off.data(), off.size()));
    accounts.parseConfig(config.getRootDataObject());
    EXPECT_FALSE(accounts.getEnabled());
}
