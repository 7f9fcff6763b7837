/*
 * Checks how the account manager keeps, sends and offers accounts. The tests set up GameServices
 * first, then seed the user defaults, a property list or a JSON config, and ask the manager for
 * the outcome. What should outlast an object is read back through a second manager or straight
 * from the defaults.
 */
#include "Game/Application/CAccountManager.h"

#include "Engine/Files/Files.h"
#include "Engine/Files/UserDefaults.h"
#include "Framework/Serialize/CJSONReader.h"
#include "Game/Common/GlobalData.h"
#include "Tests/Support/Archive.h"
#include "Tests/Support/GameServices.h"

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
    CAccountManager accounts;
    EXPECT_EQ(accounts.getChannelAlias(), "facebook");
    // Changing the stored value behind the manager's back makes a write visible: setting the alias
    // it already holds must leave this text alone.
    defaults->setString(aliasKey, "untouched");
    accounts.setChannelAlias("facebook");
    EXPECT_EQ(defaults->getString(aliasKey), "untouched");
    // This alias is not taken over. Both the manager and the defaults end up with an empty one.
    accounts.setChannelAlias("tango");
    EXPECT_EQ(accounts.getChannelAlias(), "");
    EXPECT_EQ(defaults->getString(aliasKey), "");

    accounts.setLastLoginTime(77);
    // A new manager sees the time, so it went through the defaults; the next line puts 0 back for
    // later tests.
    EXPECT_EQ(CAccountManager().getLastLoginTime(), 77);
    defaults->setInt("account_last_login", 0);
}

TEST(CAccountManager, ProvesWhoThePlayerIs)
{
    const GameServices services;
    CAccountManager accounts;
    Zentik::SNSUser user;
    // The quote in the id must come out escaped, or the parameters would not be valid JSON.
    user.id = "7\"";
    accounts.setGooglePlayUser(user);
    accounts.setupChannelParams("googleplay");
    EXPECT_EQ(accounts.getChannelParams(), R"({"token":"7\"","scope_id":"7\""})");
    accounts.resetChannelParams();
    EXPECT_EQ(accounts.getChannelParams(), "{}");
}

TEST(CAccountManager, OffersWhatTheEditionHas)
{
    const GameServices services;
    const std::string folder = testing::TempDir() + "accounts";
    writeFile(folder + "/account_config.plist",
              "<plist><dict><key>qms.cn.android</key><array><string>weixin</string><string>googleplay</string>"
              "</array></dict></plist>");
    engine::Files::addSearchPath(folder, true);
    CAccountManager accounts;
    EXPECT_EQ(accounts.getSupportedAccountCount(), 2);
    EXPECT_TRUE(accounts.isGooglePlay(1));
    // Index 0 is a valid entry of another kind, while -1 and 2 lie just outside the list of two.
    for (const int index : {-1, 0, 2})
        EXPECT_FALSE(accounts.isGooglePlay(index)) << index;
    EXPECT_FALSE(accounts.isFacebookSupported());

    // The list has no key for this category, so a manager created now finds no accounts.
    services->getAppContext()->setAppCategory("other");
    EXPECT_EQ(CAccountManager().getSupportedAccountCount(), 0);
    std::filesystem::remove_all(folder);

    Zentik::CJSONReader config;
    const std::string off = R"({"enable": {"android": 0}})";
    ASSERT_TRUE(config.parse(off.data(), off.size()));
    accounts.parseConfig(config.getRootDataObject());
    EXPECT_FALSE(accounts.getEnabled());
}
