/*
 * Checks the two forms of a log line: plain text after a bracketed head, and an error record whose
 * last field is a JSON object. Both take the player and the device from the app's contexts, so the
 * test fills these first and clears them at the end.
 */
#include "Game/Session/Application/CQMRLSLogFormatter.h"

#include "Engine/Platform/Clock.h"
#include "Framework/Context/CDeviceContext.h"
#include "Game/Session/Application/GameApplication.h"

#include <gtest/gtest.h>

TEST(CQMRLSLogFormatter, TellsWhoWritesAndOnWhat)
{
    // The getter hands out a reference, so this changes the context itself. The quotes stay bare
    // in the plain line but must be escaped in the record.
    getApp()->getUserContext()->getSNSID() = "player \"1\"";
    // The clock counts microseconds; the record shows whole seconds, 1600000000.
    engine::Clock::set(1'600'000'000'000'000);
    const std::string model = getApp()->getDeviceContext()->getDeviceModel();
    const std::string platform = getApp()->getDeviceContext()->getPlatformName();

    CQMRLSLogFormatter formatter;
    std::string line = "old";
    formatter.formatLogMessage(Zentik::LogInfo, LogCategory::Map, "text", line);
    EXPECT_TRUE(
        line.starts_with("[ player \"1\" " + getApp()->getUserContext()->getUUID() + " " + platform + " " + model))
        << line;
    EXPECT_TRUE(line.ends_with(" ] text")) << line;

    std::string record;
    formatter.formatErrorLogMessage(Zentik::LogError, LogCategory::Network, "no answer", record);
    EXPECT_TRUE(record.starts_with("qms.cn.android,1600000000,{\"category\":\"Network\",\"snsid\":\"player \\\"1\\\"\","
                                   "\"farm_uuid\":"))
        << record;
    EXPECT_TRUE(record.ends_with(",\"msg\":\"no answer\"}")) << record;
    formatter.formatErrorLogMessage(Zentik::LogError, 99, "", record);
    EXPECT_NE(record.find("{\"category\":\"\","), std::string::npos) << "a category without a name";

    engine::Clock::set(0);
    getApp()->getUserContext()->getSNSID().clear();
}
