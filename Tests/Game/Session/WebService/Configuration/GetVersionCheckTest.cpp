/*
 * Feeds written-out JSON replies to GetVersionCheck and GetServerUriConfig and checks what they
 * keep. Both go through read(), which parses the text and hands its root object to process(), so a
 * case needs no server. Results are then looked up in two places: the request's own fields or
 * error, and the shared services, such as the web context, the resource manager and ConfigData.
 * JavaMachine and GameServices must stand before a request is made, because process() writes into
 * them.
 */
#include "Game/Session/WebService/Configuration/GetVersionCheck.h"

#include "Framework/Serialize/CJSONReader.h"
#include "Game/Common/ConfigData.h"
#include "Game/Common/GlobalData.h"
#include "Game/Session/Downloads/CQMResourceManager.h"
#include "Game/Session/WebService/CWebContext.h"
#include "Game/Session/WebService/Configuration/GetServerUriConfig.h"
#include "Library/Debugging/CError.h"
#include "Tests/Support/GameServices.h"
#include "Tests/Support/JavaMachine.h"

#include <gmock/gmock.h>

using testing::ElementsAre;

namespace
{
// ASSERT_TRUE leaves the function at once, which GoogleTest allows only where nothing is returned.
// After text that can't be parsed the request stays unprocessed, and the caller goes on to its own
// checks.
void read(CWebService& request, const std::string& text)
{
    Zentik::CJSONReader reader;
    ASSERT_TRUE(reader.parse(text.data(), text.size())) << text;
    request.process(reader.getRootDataObject());
}
}

/// The application's version is 1.0.
TEST(GetVersionCheck, FindsTheServerOfThisVersion)
{
    const JavaMachine java;
    const GameServices services;
    // The upper bound is exclusive: 1.0 lies outside 0.9 to 1.0, so "own" wins over "old". An
    // entry that is no object or names no version_min is passed over, "1" counts as 1.0, and the
    // first of two fitting entries is taken.
    const struct
    {
        const char* servers;
        const char* url;
        bool isMatched;
    } cases[] = {
        {R"([{"version_min": "0.9", "version_max": "1.0", "url": "old"}, {"version_min": "1.0", "url": "own"}])", "own",
         true},
        {R"([7, {"url": "any"}, {"version_min": "1", "url": "first"}, {"version_min": "1", "url": "second"}])", "first",
         true},
        {R"([{"version_min": "1.1", "url": "new"}])", "", false},
        {R"("none")", "", false}};
    for (const auto& [servers, url, isMatched] : cases)
    {
        // A new request for each row, so that no address or match is carried over from the row
        // before.
        GetVersionCheck check(false);
        read(check, std::string(R"({"product": "qms.cn.android", "servers": )") + servers + "}");
        EXPECT_EQ(check.m_strServerUrl, url) << servers;
        EXPECT_EQ(check.m_bServerMatched, isMatched) << servers;
        EXPECT_FALSE(check.m_strServersJson.empty()) << servers;
    }

    // The product is compared with regard to case. The server entry would fit version 1.0, but
    // neither it nor the integrity setting is applied.
    GetVersionCheck other(false);
    read(other, R"({"product": "QMS.cn.android", "servers": [{"version_min": "1"}], "check_file_integrity": "0"})");
    EXPECT_FALSE(other.m_bServerMatched) << "another product's";
    EXPECT_TRUE(services->getResourceManager()->getCheckIntegrity());
}

TEST(GetVersionCheck, ReadsWhatTheDocumentSaysBesides)
{
    const JavaMachine java;
    const GameServices services;
    // Added beforehand to show that the fallback list of the matching server replaces the old one
    // instead of extending it.
    services->getWebContext()->addFallbackUrl("https://gone.localhost/");
    GetVersionCheck check(false);
    read(check, R"({"product": "qms.cn.android", "check_file_integrity": "FALSE", "wifi_download_notification": "0",
        "servers": [{"version_min": "1", "fallback": ["https://a.localhost/", 7, "https://b.localhost/"],
                     "netanalysis": {"open": true, "url53": "https://c.localhost/", "threshold_ms": "200"}}],
        "versions": {"1.0.0": {"annocement": "notice"}, "0.9": {"annocement": "old"},
                     "new": {"version": "1.0.1", "url_store": "store"}}})");
    // The 7 between the two addresses is no text and is dropped.
    EXPECT_THAT(services->getWebContext()->getFallbackUrlList(),
                ElementsAre("https://a.localhost/", "https://b.localhost/"));
    EXPECT_TRUE(check.m_bNetAnalysisOpen);
    EXPECT_EQ(check.m_nNetAnalysisThresholdMs, 200);
    // The key "1.0.0" is found for version 1.0, while the notice of 0.9 is ignored. The entry
    // "new" counts as newer because 1.0.1 is above 1.0.
    EXPECT_EQ(check.m_strAnnouncementUrl, "notice");
    EXPECT_TRUE(check.m_bHasNewVersion);
    EXPECT_EQ(check.m_strStoreUrl, "store");
    EXPECT_EQ(check.m_nDisplayPerDay, 0);
    EXPECT_TRUE(services->getResourceManager()->getCheckIntegrity()) << "only small letters switch it off";
    EXPECT_FALSE(GlobalData::instance()->getConfigData()->getWillWifiDownloadNotify());
    // The reply turned this off in ConfigData, which is reached through a singleton, so it is
    // turned on again for later tests.
    GlobalData::instance()->getConfigData()->setWifiDownloadNotify(true);
}

TEST(GetServerUriConfig, MovesTheGameAndTellsOfMaintenance)
{
    const JavaMachine java;
    const GameServices services;
    GetServerUriConfig moved(false);
    // The address is looked up by platform and then by version. With "on" at 0 there is no
    // maintenance and no error.
    read(moved, R"({"android": {"1.0": {"url": "https://moved.localhost/"}}, "maintain": {"on": 0}})");
    EXPECT_EQ(services->getWebContext()->getServiceURL(), "https://moved.localhost/");
    EXPECT_FALSE(moved.hasError());

    // The notice is picked by this language. A notice without a body gives an empty body, and the
    // built-in title and text appear only when there is no notice for the language at all.
    services->getLocalizationManager()->setDefaultLanguage("en");
    const struct
    {
        const char* notices;
        const char* title;
        const char* body;
    } cases[] = {
        {R"(, "en": {"title": "Closed"})", "Closed", ""},
        {"", "Dear user!",
         "The farm is in maintenance right now. Please take a break and it will be back very soon.  Have a good "
         "day"}};
    for (const auto& [notices, title, body] : cases)
    {
        GetServerUriConfig closed(true);
        // The row's text is put inside "maintain", hence its leading comma: the first row becomes
        // {"maintain": {"on": "1", "en": {"title": "Closed"}}}. Here "on" is text, above it was a
        // number.
        read(closed, std::string(R"({"maintain": {"on": "1")") + notices + "}}");
        ASSERT_TRUE(closed.hasError());
        EXPECT_EQ(closed.getError()->getErrorCode(), -999);
        EXPECT_STREQ(closed.getError()->getValue("title"), title);
        EXPECT_STREQ(closed.getError()->getMessage(), body);
    }
}
