/*
 * Tests a log writer that posts lines to a web service and keeps undelivered ones in a file. A
 * recorder takes the place of the network: a test reads the requests under way, ends them with
 * success or failure, and looks at the file. Failed lines wait there and go out in front of a
 * later line, though a large backlog does so only after some time. The clock is set by hand,
 * because the time is part of the post and its signature and decides when a large backlog may go.
 */
#include "Framework/Diagnostic/RLSLogWriter.h"

#include "Engine/Files/Files.h"
#include "Engine/Platform/Clock.h"
#include "Library/Debugging/ILogFormatter.h"
#include "Library/Debugging/Logging.h"
#include "Library/Util/Md5.h"
#include "Tests/Support/Services.h"
#include "Tests/Support/Stage.h"
#include "Tests/Support/WebRecorder.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include <filesystem>
#include <fstream>
#include <sstream>
#include <thread>

using namespace Zentik;
using testing::ElementsAre;

namespace
{
constexpr char channel[] = "qms.global.android";

class RLSLogWriterTest : public testing::Test
{
protected:
    // The clock counts microseconds, so this value appears in a post as t=1700000000. The
    // destructor sets it back and removes the file, so that no later test inherits either.
    RLSLogWriterTest() { engine::Clock::set(1'700'000'000'000'000); }
    ~RLSLogWriterTest() override
    {
        engine::Clock::set(0);
        std::filesystem::remove(pendingPath);
    }

    std::unique_ptr<RLSLogWriter> makeWriter()
    {
        auto writer = std::make_unique<RLSLogWriter>();
        writer->init("http://log/", "key", "farm", channel, engine::Files::getWritablePath().c_str());
        return writer;
    }

    void keepInFile(const std::string& text) { std::ofstream(pendingPath) << text; }
    std::string readFile()
    {
        std::stringstream text;
        text << std::ifstream(pendingPath).rdbuf();
        return text.str();
    }

    /// The category and the lines of each request under way.
    std::vector<std::string> getPosts()
    {
        std::vector<std::string> posts;
        for (const auto& request : web->requests)
        {
            const std::string body = WebRecorder::getBody(*request);
            // A body reads s=, &d= and &t= in this order. Taking the first &d= and the last &t=
            // returns a line whole even if it contains such marks itself, as one&t=1&d=2 does.
            const size_t start = body.find("&d=") + 3;
            posts.push_back(request->getServiceURL().substr(std::string("http://log/farm/").size()) + " " +
                            body.substr(start, body.rfind("&t=") - start));
        }
        return posts;
    }

    // Must match the name the writer forms from the folder and channel given to init, or the tests
    // would look at a different file.
    const std::string pendingPath = engine::Files::getWritablePath() + "/" + channel + "_pending.log";
    // The order of these members matters: the recorder is installed into the services, and the
    // writer is made when the recorder is in place. They are destroyed in reverse, the writer
    // first.
    Services services;
    WebRecorder* const web = WebRecorder::install(services);
    std::unique_ptr<RLSLogWriter> writer = makeWriter();
};
}

TEST_F(RLSLogWriterTest, PostsErrorsTwice)
{
    writer->setLogLevel(LogWarning);
    writer->writeLog(LogInfo, LogCategory::Http, "[ head ] info");
    writer->writeLog(LogWarning, LogCategory::Http, "[ head ] warning");
    writer->writeLog(LogError, LogCategory::Http, "[ head ] \tsee [1]");
    writer->writeLog(LogFatal, LogCategory::Http, "no header");
    // The information lies below the set level and is dropped. The error goes out a second time as
    // qms.client.Error, without its bracketed header, while the fatal line, which has no header,
    // is posted once.
    EXPECT_THAT(getPosts(), ElementsAre("qms.global.android [ head ] warning", "qms.global.android [ head ] \tsee [1]",
                                        "qms.client.Error \tsee [1]", "qms.global.android no header"));

    CWebRequestBase& post = *web->requests[0];
    // The signed text is the key, the letter a, the alias farm, the letter c, the channel and the
    // time in seconds, with nothing in between.
    const std::string signature = md5Hex("keyafarmcqms.global.android1700000000");
    EXPECT_EQ(WebRecorder::getBody(post), "s=" + signature + "&d=[ head ] warning&t=1700000000");
    EXPECT_EQ(post.getWebMethod(), WebMethodPost);
    EXPECT_EQ(post.getRetryCount(), 0);
    EXPECT_EQ(post.getPriority(), 2);
    EXPECT_EQ(post.getRequestType(), "logging_request");
}

TEST_F(RLSLogWriterTest, FormatsBothKindsOfLines)
{
    class Formatter : public ILogFormatter
    {
        void formatLogMessage(LogSeverity, int, const char* line, std::string& out) override { out = line; }
        void formatErrorLogMessage(LogSeverity, int category, const char* text, std::string& out) override
        {
            out = std::to_string(category) + text;
        }
    } formatter;
    writer->setLogFormatter(&formatter);
    writer->writeLog(LogError, LogCategory::Http, "[ head ] text");
    // The channel's post comes from formatLogMessage and keeps its header. The error post comes
    // from formatErrorLogMessage, which gets the category, here 5, and the text after the header.
    EXPECT_THAT(getPosts(), ElementsAre("qms.global.android [ head ] text", "qms.client.Error 5text"));
}

TEST_F(RLSLogWriterTest, FormatsLinesOfWorkersOnTheMainThread)
{
    class Formatter : public ILogFormatter
    {
        void formatLogMessage(LogSeverity, int, const char* line, std::string& out) override
        {
            out = (std::this_thread::get_id() == main ? "main " : "worker ") + std::string(line);
        }
        // Taken when the formatter is built, on the thread of the test, so that formatLogMessage
        // can tell the two threads apart.
        const std::thread::id main = std::this_thread::get_id();
    } formatter;
    Stage stage;
    writer->setLogFormatter(&formatter);
    // The worker only hands its line over. It is formatted and posted when the stage runs, and so
    // the result says main.
    std::thread([&] { writer->writeLog(LogInfo, 0, "line"); }).join();
    stage.run();
    EXPECT_THAT(getPosts(), ElementsAre("qms.global.android main line"));

    // This line is still waiting when its writer goes. The stage must then drop it, which leaves
    // the one request from before.
    std::thread([&] { writer->writeLog(LogInfo, 0, "late"); }).join();
    writer.reset();
    stage.run();
    EXPECT_EQ(web->requests.size(), 1u);
}

TEST_F(RLSLogWriterTest, SendsAgainWhatWasNotDelivered)
{
    writer->writeLog(LogInfo, 0, "one&t=1&d=2");
    writer->writeLog(LogInfo, 0, "two");
    web->end(false);
    web->end(false);
    EXPECT_EQ(readFile(), "one&t=1&d=2\ntwo\n");

    // An error's second post neither takes the lines along nor touches their file.
    writer->writeLog(LogError, 0, "[ head ] three");
    EXPECT_THAT(getPosts(),
                ElementsAre("qms.global.android one&t=1&d=2\ntwo\n[ head ] three", "qms.client.Error three"));
    // The waiting lines now travel in the request, so their file is gone until that request fails
    // and puts them back, the new line last.
    EXPECT_FALSE(std::filesystem::exists(pendingPath));
    web->end(false);
    const std::string kept = "one&t=1&d=2\ntwo\n[ head ] three\n";
    EXPECT_EQ(readFile(), kept);
    web->end(false);
    EXPECT_EQ(readFile(), kept);

    // Acts as a restart: the new writer knows of the lines only through the file.
    writer = makeWriter();
    EXPECT_TRUE(writer->hasPendingLog());
    writer->postPendingLogs();
    EXPECT_THAT(getPosts(), ElementsAre("qms.global.android " + kept));
    EXPECT_FALSE(writer->hasPendingLog());
    web->end(true);
    // The delivery succeeded, so nothing is left and no request is made.
    writer->postPendingLogs();
    EXPECT_THAT(getPosts(), ElementsAre());
}

TEST_F(RLSLogWriterTest, DropsTheOldestLinesWhenTooManyWait)
{
    constexpr size_t limit = 2 * 1024 * 1024;
    const std::string old(1000, 'a');
    const std::string line(limit / 2 - 10, 'b');
    // A line of b takes 1,048,567 bytes with its newline, and two take 2,097,134, just 18 below
    // the limit of 2,097,152. The line of a would exceed it and is dropped from the front, and the
    // empty lines vanish too.
    keepInFile("\n" + old + "\n\n" + line + "\n" + line + "\n");
    writer->postPendingLogs();
    EXPECT_THAT(getPosts(), ElementsAre("qms.global.android " + line + "\n" + line + "\n"));
    web->end(false);
    EXPECT_LT(std::filesystem::file_size(pendingPath), limit);
}

TEST_F(RLSLogWriterTest, SendsManyPendingLinesOnlyNowAndThen)
{
    const std::string old(100'000, 'a');
    writer->writeLog(LogInfo, 0, old.c_str());
    web->end(false);
    writer->writeLog(LogInfo, 0, "one");
    web->end(false);
    EXPECT_EQ(readFile(), old + "\none\n");
    // The file now holds 100,005 bytes, too much to go along with each new line, so this one is
    // sent alone.
    writer->writeLog(LogInfo, 0, "two");
    EXPECT_THAT(getPosts(), ElementsAre("qms.global.android two"));
    web->end(false);

    // Moves the clock on by 3,600 seconds, after which the backlog goes along again, oldest line
    // first.
    engine::Clock::set(1'700'003'600'000'000);
    writer->writeLog(LogInfo, 0, "three");
    EXPECT_THAT(getPosts(), ElementsAre("qms.global.android " + old + "\none\ntwo\nthree"));
}

TEST_F(RLSLogWriterTest, RequestsMayOutliveTheWriter)
{
    writer->writeLog(LogInfo, 0, "late");
    writer.reset();
    // The request ends when its writer is already gone, so its result must not reach the destroyed
    // object. Getting through this call is the whole check.
    web->end(false);
}

TEST_F(RLSLogWriterTest, TheEngineAttachesItToTheLogger)
{
    // The engine makes a writer of its own for the same channel and file, so the one of the
    // fixture leaves first.
    writer.reset();
    services.getDefaultLogger()->setCacheRootPath(engine::Files::getWritablePath().c_str());
    // Has to be written before initRLSLog, which posts it without waiting for a new line.
    keepInFile("from the last run\n");
    services.initRLSLog("http://log/", "key", "farm", channel, "error");
    services.getDefaultLogger()->writeLog(LogWarning, LogCategory::Map, "quiet");
    services.getDefaultLogger()->writeLog(LogError, LogCategory::Map, "loud");
    EXPECT_THAT(getPosts(),
                ElementsAre("qms.global.android from the last run\n",
                            testing::AllOf(testing::StartsWith("qms.global.android [  "), testing::EndsWith("] loud")),
                            testing::AllOf(testing::StartsWith("qms.client.Error [  "), testing::EndsWith(" ] loud"))));
}
