/*
 * Checks what tracking sends out and which tokens it picks. CTSDBEventWriter turns each event into
 * one web request, which WebRecorder keeps, so the tests can compare its address and settings. An
 * event may go to the writer directly or through the tracking service, which adds facts about the
 * device. AdjustTokenConvert looks up a token by channel and event and remembers the channel.
 */
#include "Framework/Context/CDeviceContext.h"
#include "Framework/Tracking/AdjustTokenConvert.h"
#include "Framework/Tracking/CEventWriterDelegate.h"
#include "Framework/Tracking/CTSDBEventWriter.h"
#include "Library/Debugging/CError.h"
#include "Library/Debugging/LogTypes.h"
#include "Library/Tracking/CTrackingService.h"
#include "Tests/Support/Services.h"
#include "Tests/Support/WebRecorder.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include <utility>

using namespace Zentik;

TEST(CTSDBEventWriter, SendsEachEventAsAMetric)
{
    Services services;
    WebRecorder& web = *WebRecorder::install(services);
    CTSDBEventWriter writer;
    // There is no server address yet, so this event leaves no request.
    writer.onEvent("nowhere", 1);
    writer.setServerUri("http://game/");
    writer.setEnabled(false);
    writer.onEvent("disabled", 1);
    writer.setEnabled(true);
    writer.onEvent(static_cast<const char*>(nullptr), 1);
    writer.onEvent(static_cast<IEvent*>(nullptr), 1);
    EXPECT_TRUE(web.requests.empty());

    writer.onEvent("level2", 3);
    CError error(LogCategory::Network, 7);
    // Holds characters that would break the query or the quoted tags: % becomes %25, the quote
    // %22, & %26, + %2B, # %23 and the line break %0A, while spaces stay as they are.
    error.setMessage("100% \"A&B\" +#1\n");
    writer.onEvent(&error, 1);
    ASSERT_EQ(web.requests.size(), 2u);
    const std::string start = "http://game/mobile.php?controller=eventtrack&action=index&metricName=";
    EXPECT_EQ(web.requests[0]->getServiceURL(), start + "level2&increment=3&tags={}");
    EXPECT_EQ(web.requests[1]->getServiceURL(),
              start + "Error&increment=1&tags={\"category\":\"Network\",\"error_code\":\"7\","
                      "\"message\":\"100%25 %22A%26B%22 %2B%231%0A\",}");
    EXPECT_EQ(web.requests[0]->getWebMethod(), WebMethodGet);
    EXPECT_EQ(web.requests[0]->getRetryCount(), 0);
    EXPECT_EQ(web.requests[0]->getPriority(), 2);
    EXPECT_EQ(web.requests[0]->getRequestType(), "logging_request");
}

TEST(CTSDBEventWriter, DescribesTheDeviceToo)
{
    Services services;
    WebRecorder& web = *WebRecorder::install(services);
    services.initTSDBEventWriter("http://game/", true);
    services.getTrackingService()->fire("x", 1);
    ASSERT_EQ(web.requests.size(), 1u);
    // The event x arrives as the metric .x; the device's values may be empty, so the test doesn't
    // depend on the machine.
    EXPECT_THAT(
        web.requests[0]->getServiceURL(),
        testing::MatchesRegex(".*&metricName=\\.x&increment=1&tags=\\{\"app_language\":\"[^\"]*\","
                              "\"app_version\":\"[^\"]*\",\"device_model\":\"[^\"]*\",\"os_language\":\"[^\"]*\","
                              "\"os_version\":\"[^\"]*\",\"platform\":\"[^\"]*\",\"uuid\":\"[^\"]*\",\\}"));
}

TEST(AdjustTokenConvert, TheFirstKnownChannelHolds)
{
    // The channel can't be forgotten again, so the first two expectations hold only before one is
    // known. exchange returns false the first time and true when the test is repeated in the same
    // process, which skips them.
    static bool isHeld = false; // for as long as the process lives
    if (!std::exchange(isHeld, true))
    {
        EXPECT_EQ(AdjustTokenConvert::getAdjustToken("qms.unknown", "level8"), nullptr);
        EXPECT_EQ(AdjustTokenConvert::getAdjustToken(nullptr, "level8"), nullptr);
    }
    EXPECT_THAT(AdjustTokenConvert::getAdjustToken("qms.cn.iOS", "level8"), testing::MatchesRegex("[a-z0-9]{6}"));
    EXPECT_EQ(AdjustTokenConvert::getAdjustToken("qms.global.android", "level2"), nullptr);
    EXPECT_EQ(AdjustTokenConvert::getAdjustToken("qms.cn.iOS", nullptr), nullptr);
}
