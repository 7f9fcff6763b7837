#include "Engine/Files/Files.h"
#include "Engine/Platform/Clock.h"
#include "Engine/Scene/Director.h"
#include "Library/Debugging/LogWriter.h"
#include "Library/Debugging/Logging.h"
#include "Library/Profiling/CPerfEnterExit.h"
#include "Library/Profiling/CPerfMonitor.h"
#include "Library/Profiling/CPerfSpeedTest.h"
#include "Library/Profiling/CPerfTrace.h"
#include "Library/Profiling/CProfiler.h"
#include "Tests/Support/Services.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include <fstream>
#include <sstream>

using namespace Zentik;
using testing::ElementsAre;

namespace
{
/// Keeps what stands behind the header.
class MessageWriter : public LogWriter
{
public:
    explicit MessageWriter(std::vector<std::string>& messages) : m_messages(messages) {}

protected:
    void internalWriteLog(const char* text) override
    {
        const std::string line = text;
        m_messages.push_back(line.substr(line.find(" ] ") + 3));
    }

private:
    std::vector<std::string>& m_messages;
};

class ProfilingTest : public testing::Test
{
protected:
    ProfilingTest()
    {
        services.getDefaultLogger()->addConsumer(new MessageWriter(messages));
        engine::Clock::set(m_now);
    }
    ~ProfilingTest() override { engine::Clock::set(0); }

    void pass(int64_t microseconds) { engine::Clock::set(m_now += microseconds); }

    std::vector<std::string> messages;
    Services services;

private:
    int64_t m_now = 1'700'000'000'900'000;
};
}

TEST_F(ProfilingTest, ProbesLogTheCostOfTheirScope)
{
    {
        const CPerfEnterExit outer("%s", "100%s");
        {
            const CPerfEnterExit inner("part %d", 1);
            pass(999'500);
        }
        pass(500'500);
    }
    services.getProfiler()->setPerfSampleEnabled(false);
    {
        const CPerfEnterExit blind("%s", std::string(20000, 'x').c_str());
        pass(1000);
    }
    EXPECT_THAT(messages,
                ElementsAre("[Enter] 100%s", "\t[Enter] part 1", "\t[Perf delta=> mem: 0.00kb, time: 999.50ms]",
                            "\t[Exit]  part 1", "[Perf delta=> mem: 0.00kb, time: 1.50s]", "[Exit]  100%s",
                            testing::StartsWith("[Enter] xxx"), "[Perf delta=> mem: 0.00kb, time: 0.00ms]",
                            testing::StartsWith("[Exit]  xxx")));
}

TEST_F(ProfilingTest, TracesCountFromTheLastAndTheFirst)
{
    CPerfTrace trace;
    pass(1500);
    trace.trace("one");
    pass(2000);
    trace.trace(nullptr);
    EXPECT_THAT(messages,
                ElementsAre("[Perf trace:one] => free mem:0.00(mb), mem delta S:0(byte), time delta S: 1.500(ms), mem "
                            "delta L:0(byte), time delta L:1.500(ms)",
                            "[Perf trace:] => free mem:0.00(mb), mem delta S:0(byte), time delta S: 2.000(ms), mem "
                            "delta L:0(byte), time delta L:3.500(ms)"));
}

TEST_F(ProfilingTest, SpeedTestsPrintWhatTheyHaveBegun)
{
    testing::internal::CaptureStdout();
    CPerfSpeedTest test;
    test.end("never begun");
    test.begin("");
    test.end(nullptr);
    test.begin("load");
    pass(2500);
    test.end("load");
    EXPECT_EQ(testing::internal::GetCapturedStdout(),
              "[Perf SpeedTest-Begin:load]\n"
              "[Perf SpeedTest-End:load] => free mem:0.00(mb), mem delta:0(byte), time delta: 2.500(ms)\n");
}

TEST_F(ProfilingTest, TheMonitorWritesOncePerSecond)
{
    const std::string folder = engine::Files::getWritablePath() + "Log";
    ASSERT_TRUE(services.getDefaultLogger()->setCacheRootPath(folder.c_str()));
    engine::Director& director = *engine::Director::instance();
    {
        const auto monitor = engine::Ref<CPerfMonitor>::adopt(new CPerfMonitor);
        monitor->start();
        monitor->start();
        for (int i = 0; i < 5; ++i)
            director.updateScene(0.5f);
    }
    director.updateScene(2);
    std::stringstream text;
    text << std::ifstream(folder + "/perf.log").rdbuf();
    EXPECT_EQ(text.str(), "0,0,0,0,0f,0\n0,0,0,0,0f,0\n");
}
