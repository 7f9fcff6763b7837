/*
 * Fires socket signals at a LogService under a clock set by hand and reads the reports it sends
 * from a web recorder. Signals only note what happened; the requests appear when takeReports lets
 * the director's time pass, and it empties the recorder, so each call shows what is new.
 */
#include "Game/Session/Application/LogService.h"

#include "Engine/Platform/Clock.h"
#include "Engine/Scene/Director.h"
#include "Tests/Support/GameServices.h"
#include "Tests/Support/WebRecorder.h"

#include <gtest/gtest.h>
#include <rapidjson/document.h>

namespace
{
class ConnectionProbe : public testing::Test
{
protected:
    ConnectionProbe()
    {
        probe->setLogEnabled(true);
        // In seconds of scene time; takeReports(100) lets exactly one interval go by.
        probe->setLogChatInterval(100);
    }
    ~ConnectionProbe() override { engine::Clock::set(0); }

    // The tests count in milliseconds from the start, the clock in microseconds.
    void goTo(int milliseconds) { engine::Clock::set((start + milliseconds) * 1000); }
    /// What the server has learned after so many seconds.
    std::string takeReports(float seconds = 5)
    {
        engine::Director::instance()->updateScene(0);
        engine::Director::instance()->updateScene(seconds);
        std::string reports;
        for (const auto& request : web.requests)
        {
            rapidjson::Document report;
            report.Parse(WebRecorder::getBody(*request).c_str());
            // Each report carries one fact, so the first member of "info" is enough.
            const auto fact = report["info"].MemberBegin();
            reports += std::string(fact->name.GetString()) + " " + fact->value.GetString() + ";";
        }
        web.requests.clear();
        return reports;
    }

    const GameServices services;
    WebRecorder& web = *WebRecorder::install(*getApp());
    CQMEventCenter& events = *services->getEventCenter();
    const engine::Ref<LogService> probe = engine::Ref<LogService>::adopt(new LogService);
    const int64_t start = 1'700'000'000'000;
};
}

TEST_F(ConnectionProbe, MeasuresWhenThingsHappenNotWhenItLooks)
{
    goTo(0);
    probe->initSocketService();
    goTo(40);
    events.sigSocketConnected();
    goTo(3000);
    // The duration is 40, from the start at 0 to the signal at 40, although the reports are
    // collected at 3000.
    EXPECT_EQ(takeReports(), "tcp_net 1;tcp_duration 40;tcp_connect 0;");

    takeReports(100); // a chat message goes out
    goTo(3070);
    for (const char* const reply : {"{", "[1]", R"({"passthrough": "1"})", R"({"passthrough": 1})"})
        events.sigSocketMessage(reply);
    goTo(9000);
    // The message went out at 3000 and the first fitting reply came at 3070. The next reply finds
    // no message waiting and gives -1, while the broken text and the array give nothing.
    EXPECT_EQ(takeReports(), "tcp_delay 70;tcp_delay -1;") << "each message is measured once";
}

TEST_F(ConnectionProbe, RestsWithoutAConnection)
{
    probe->initSocketService();
    events.sigSocketConnected();
    takeReports();
    events.sigSocketClosed();
    EXPECT_EQ(takeReports(), "tcp_connect 2;");
    takeReports(1000);
    events.sigSocketMessage(R"({"passthrough": "1"})");
    events.sigSocketConnectError();
    EXPECT_EQ(takeReports(), "tcp_delay -1;tcp_connect 1;") << "no message has gone out";

    probe->setLogEnabled(false);
    probe->initSocketService();
    EXPECT_EQ(takeReports(), "");
}
