/*
 * Checks how one reply to GetVersionData is spread over the configuration manager, ConfigData, the
 * web context, the resource and feature managers, the logger and the list of languages. The
 * request is a temporary inside read(), so whatever survives from one reading to the next lives in
 * those shared objects. Several tests therefore read twice: the second reply leaves keys out and
 * shows which values fall back to a default, which are cleared and which stay.
 */
#include "Game/Session/WebService/Configuration/GetVersionData.h"

#include "Engine/Scene/Director.h"
#include "Framework/Configuration/CConfiguration.h"
#include "Framework/Configuration/CConfigurationManager.h"
#include "Framework/Scripting/CFeatureManager.h"
#include "Framework/Serialize/CJSONReader.h"
#include "Game/Common/ConfigData.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Util/FamilyUtil.h"
#include "Game/Session/Downloads/CQMResourceManager.h"
#include "Game/Session/WebService/CWebContext.h"
#include "Library/Debugging/Logging.h"
#include "Tests/Support/GameServices.h"
#include "Tests/Support/JavaMachine.h"

#include <gmock/gmock.h>

using testing::ElementsAre;

namespace
{
// Members are built in the order they are declared and destroyed in reverse, so the services exist
// before config and store are fetched from them.
class VersionData : public testing::Test
{
protected:
    // Runs while the services still stand. An empty reply brings the switches back to their
    // defaults for the next test, for instance the pause time to 0. It doesn't undo values that
    // stay when left out, such as the retry count.
    ~VersionData() override { read("{}"); }

    static void read(const std::string& text, bool isFull = true)
    {
        Zentik::CJSONReader reader;
        ASSERT_TRUE(reader.parse(text.data(), text.size())) << text;
        GetVersionData(isFull).process(reader.getRootDataObject());
    }

    const JavaMachine java;
    const GameServices services;
    const ConfigData& config = *GlobalData::instance()->getConfigData();
    // The same object is looked at after each reading, so a reply has to change the configuration
    // in place.
    Zentik::CConfiguration* const store = services->getConfigurationManager()->get("store");
};
}

TEST_F(VersionData, SaysWhereTheConfigurationsAre)
{
    // The part of a key before _version, _url_full or _url_diff is the name of the configuration:
    // store_version belongs to "store", config_in_one_version to "config_in_one".
    read(R"({"config_version": {"download_from_cdn": "true", "store_version": "7", "store_url_full": "full",
                                "store_url_diff": "diff", "config_in_one_version": "8"}})");
    EXPECT_TRUE(services->getConfigurationManager()->getDownloadFromCDN());
    EXPECT_EQ(store->getRemoteVersion(), "7");
    EXPECT_EQ(store->getFullDataURL(), "full");
    EXPECT_EQ(store->getDeltaDataURL(), "diff");
    EXPECT_EQ(services->getConfigurationManager()->get("config_in_one")->getRemoteVersion(), "8");

    read(R"({"config_version": {"store_version": "9"}})");
    EXPECT_EQ(store->getRemoteVersion(), "9");
    EXPECT_EQ(store->getDeltaDataURL(), "") << "what is left out is gone";
    // Without the config_version section the configurations aren't touched. Only when the section
    // is there does a missing address become empty.
    read("{}");
    EXPECT_EQ(store->getRemoteVersion(), "9");
}

TEST_F(VersionData, SetsTheSwitches)
{
    // Numbers are taken as text or as numbers, like "60" and 5. Of the two page links,
    // app_page_link is the one kept.
    read(R"({"pause_time_lightload": "60", "inactive_time_lightload": 5, "fast_scene_switch": false, "enable_rum": true,
             "google_play_app_page_link": "old", "app_version": "2.0", "app_page_link": "page",
             "retry_count_for_config": 1})");
    EXPECT_EQ(config.getPauseTimeLightLoad(), 60);
    // Goes along with the pause time: on with 60, off again when the second reply leaves the time
    // at 0.
    EXPECT_TRUE(engine::Director::instance()->isUpdateInBackground());
    EXPECT_EQ(config.getInactionTimeLightLoad(), 5);
    EXPECT_FALSE(GlobalData::instance()->getFastSwitch());
    EXPECT_TRUE(config.getIsEnableRUM());
    EXPECT_EQ(config.getAppPageLink(), "page");
    EXPECT_EQ(services->getWebContext()->getRetryCountForConfig(), 1);

    // The switch wants a JSON true, and the number 1 leaves it off. The other keys are missing,
    // which shows their defaults: a pause time of 0, an inactive time of 900 and fast switching
    // on.
    read(R"({"enable_rum": 1})");
    EXPECT_EQ(config.getPauseTimeLightLoad(), 0);
    EXPECT_FALSE(engine::Director::instance()->isUpdateInBackground());
    EXPECT_EQ(config.getInactionTimeLightLoad(), 900);
    EXPECT_TRUE(GlobalData::instance()->getFastSwitch());
    EXPECT_FALSE(config.getIsEnableRUM());
    EXPECT_FALSE(config.getAppPageLink().empty());
    EXPECT_EQ(services->getWebContext()->getRetryCountForConfig(), 1) << "it stays";

    // Once the first loading is over, a reply can't turn fast switching off any more. The flag is
    // taken back before the check, so that a failure there can't leave it set.
    services->setIsFirstLoadingFinished(true);
    read(R"({"fast_scene_switch": false})");
    services->setIsFirstLoadingFinished(false);
    EXPECT_TRUE(GlobalData::instance()->getFastSwitch()) << "a farm that hides would never show again";
}

TEST_F(VersionData, OnlyTheFirstOneNamesServersAndFeatures)
{
    const std::string document = R"({"user_level": 9, "feature_list": {"gallery": {"enabled": true}},
        "log": {"debug_platform": ["qms.cn.android"], "debug_switch": {"3": 7, "99": 1}},
        "resource_server_cfg": {"res_url": [{"url": "https://a.localhost", "weight": 2}, 5],
                                "res_fallback_url": ["https://b.localhost"]}})";
    Zentik::Logger* const log = services->getDefaultLogger();
    CQMResourceManager* const resources = services->getResourceManager();
    // Read as a later reply first, so that the servers and features found below can only come from
    // the full one.
    read(document, false);
    EXPECT_EQ(resources->getResourceServerCount(), 0);
    EXPECT_FALSE(services->getFeatureManager()->getFeature("gallery"));

    // The 5 is no server, so res_url leaves one entry to prefer, whatever the weights. Fallback
    // servers are counted in their own list from 0, and "/static/" is appended to both kinds.
    read(document);
    EXPECT_STREQ(resources->getPreferResourceServer(), "https://a.localhost/static/");
    EXPECT_STREQ(resources->getResourceServer(0), "https://b.localhost/static/");
    EXPECT_TRUE(services->getFeatureManager()->getFeature("gallery"));
    EXPECT_EQ(services->getFeatureManager()->getLevel(), 9);
    // The value 7 has its three lowest bits set, and the limit lies right here: 66 is let through,
    // 67 is not.
    EXPECT_TRUE(log->isCategoryAllowed(66));
    EXPECT_FALSE(log->isCategoryAllowed(67));
}

TEST_F(VersionData, NamesTheLanguages)
{
    // Entries without front_lang, or that are no objects, are skipped. One without backend_lang is
    // still a supported language. getLang() goes from the backend's name to the front one.
    read(R"({"language_selects": [{"front_lang": "de", "backend_lang": "german"}, {}, 5, {"front_lang": "zh-Hans"}]})");
    EXPECT_THAT(services->getLocalizationManager()->getSupportLanguageList(), ElementsAre("de", "zh-Hans"));
    EXPECT_EQ(FamilyUtil::getLang("german"), "de");
}
