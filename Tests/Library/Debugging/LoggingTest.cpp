/*
 * Exercises the logger together with its writers. A line passes the category filter, gets a header
 * with severity, category, thread and time, is cut to the maximum size, and then goes to the
 * writers, which apply their own level and formatter. The fixture connects one logger to a writer
 * that stores its lines, so tests can compare exact output. Later tests cover ownership,
 * concurrent use, calls from a writer back into the logger, and file output.
 */
#include "Library/Debugging/Logging.h"

#include "Engine/Files/Files.h"
#include "Engine/Platform/Clock.h"
#include "Library/Debugging/ConsoleLogWriter.h"
#include "Library/Debugging/FileLogWriter.h"
#include "Library/Debugging/ILogFormatter.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include <fstream>
#include <functional>
#include <sstream>
#include <thread>

using namespace Zentik;
using testing::ElementsAre;
using testing::EndsWith;
using testing::StartsWith;

namespace
{
class RecordingWriter : public LogWriter
{
public:
    ~RecordingWriter() override { onDestroy(); }

    std::vector<std::string> lines;
    std::function<void()> onWrite = [] {};
    std::function<void()> onDestroy = [] {};

protected:
    void internalWriteLog(const char* text) override
    {
        lines.emplace_back(text);
        onWrite();
    }
};

class Brackets : public ILogFormatter
{
    void formatLogMessage(LogSeverity, int category, const char* line, std::string& out) override
    {
        out = std::to_string(category) + "<" + line + ">";
    }
};

class LoggerTest : public testing::Test
{
protected:
    LoggerTest()
    {
        logger.init(16384);
        logger.addConsumer(writer);
    }

    Logger logger;
    // Owned by the logger, which deletes it in deleteConsumer or on its own destruction.
    RecordingWriter* const writer = new RecordingWriter;
};
}

TEST_F(LoggerTest, PutsAHeaderBeforeEachLine)
{
    // Microseconds: 1,700,000,123 whole seconds, then 045 milliseconds; the last 678 do not appear
    // in the header.
    engine::Clock::set(1'700'000'123'045'678);
    const time_t seconds = 1'700'000'123;
    char local[32];
    std::strftime(local, sizeof(local), "%Y-%m-%d %H:%M:%S", std::localtime(&seconds));
    const std::string header = std::to_string(gettid()) + " " + local + ".045 1700000123 ] ";

    logger.writeFormatLog(LogError, LogCategory::Network, "code %d", 7);
    // writeLog takes its text literally, so the %s survives; category 59 has no name and leaves
    // two spaces.
    logger.writeLog(LogDebug, 59, "100%s");
    logger.increaseIndent();
    logger.writeLog(LogDebug, 59, nullptr);
    engine::Clock::set(0);
    EXPECT_THAT(writer->lines, ElementsAre("[ LogError Network " + header + "code 7", "[ LogDebug  " + header + "100%s",
                                           "[ LogDebug  " + header + "\t"));
}

TEST_F(LoggerTest, CutsLongLinesAndDeepIndents)
{
    // The limit includes the header and one position that stays unused, so 200 gives 199
    // characters and 10 gives the nine of "[ LogInfo".
    logger.setMaxMessageSize(200);
    logger.writeLog(LogInfo, 0, std::string(500, 'x').c_str());
    EXPECT_EQ(writer->lines[0].size(), 199u);
    EXPECT_THAT(writer->lines[0], StartsWith("[ LogInfo All "));

    logger.setMaxMessageSize(10);
    logger.writeLog(LogInfo, 0, "dropped");
    EXPECT_EQ(writer->lines[1], "[ LogInfo");

    logger.setMaxMessageSize(1000);
    // Decreasing at depth zero, then increasing 32 times, must end at 31 tabs.
    logger.decreaseIndent();
    for (int i = 0; i < 32; ++i)
        logger.increaseIndent();
    logger.writeLog(LogInfo, 0, "deep");
    EXPECT_THAT(writer->lines[2], EndsWith("] " + std::string(31, '\t') + "deep"));
}

TEST_F(LoggerTest, FiltersByCategory)
{
    const auto passes = [this](int category)
    {
        writer->lines.clear();
        logger.writeLog(LogFatal, category, "line");
        EXPECT_EQ(logger.isCategoryAllowed(category), !writer->lines.empty());
        return !writer->lines.empty();
    };
    for (const int category : {0, 33, 58, 59, 127})
        EXPECT_TRUE(passes(category)) << category;
    for (const int category : {-1, 128, 10000})
        EXPECT_FALSE(passes(category)) << category;

    // The first argument picks a group of 32 categories, the second is a bit mask within it: group
    // 1 with mask 2 leaves only 32 + 1 = 33, and bit 31 of group 3 is 96 + 31 = 127. Groups 4 and
    // -1 do not exist and must change nothing.
    logger.setAllowCategory(1, 2);
    logger.disableCategory(3, 1u << 31);
    logger.setAllowCategory(4, 0);
    logger.disableCategory(-1, ~0u);
    for (const int category : {0, 33, 64, 126})
        EXPECT_TRUE(passes(category)) << category;
    for (const int category : {32, 34, 127})
        EXPECT_FALSE(passes(category)) << category;

    logger.setPlatformDebugEnabled(false);
    EXPECT_FALSE(passes(0));
}

TEST_F(LoggerTest, OwnsItsWriters)
{
    int destroyed = 0;
    const auto count = [&] { ++destroyed; };
    writer->onDestroy = count;
    // Lives on the stack, so it has to leave the logger through removeConsumer, which does not
    // delete, before that logger is destroyed.
    RecordingWriter kept;
    {
        Logger other;
        for (int i = 0; i < 2; ++i)
        {
            auto* const owned = new RecordingWriter;
            owned->onDestroy = count;
            other.addConsumer(owned);
            // Adding the same writer again must not lead to a second delete.
            other.addConsumer(owned);
        }
        other.addConsumer(&kept);
        other.removeConsumer(&kept);
        // This writer belongs to the fixture's logger, so the call must leave it alive.
        other.deleteConsumer(writer);
    }
    EXPECT_EQ(destroyed, 2);
    logger.deleteConsumer(writer);
    EXPECT_EQ(destroyed, 3);
}

TEST_F(LoggerTest, ThreadsLogSideBySide)
{
    class Checker : public LogWriter
    {
    public:
        std::atomic<int> whole = 0;

    protected:
        void internalWriteLog(const char* text) override
        {
            const std::string line = text;
            const std::string message = line.substr(line.find("] ") + 2);
            // Counts a message only if it has all 3000 letters and they are the same, so text
            // mixed from two threads lowers the total below 4 * 500.
            whole += message.size() == 3000 && message.find_first_not_of(message[0]) == std::string::npos;
        }
    };
    logger.deleteConsumer(writer);
    auto* const checker = new Checker;
    logger.addConsumer(checker);

    std::vector<std::thread> threads;
    for (const char letter : {'a', 'b', 'c', 'd'})
        threads.emplace_back(
            [&, letter]
            {
                for (int i = 0; i < 500; ++i)
                    logger.writeLog(LogInfo, 0, std::string(3000, letter).c_str());
            });
    // Changes the list of writers while the other threads are logging through it.
    for (int i = 0; i < 100; ++i)
    {
        auto* const passing = new ConsoleLogWriter;
        logger.addConsumer(passing);
        logger.deleteConsumer(passing);
    }
    for (std::thread& thread : threads)
        thread.join();
    EXPECT_EQ(checker->whole, 2000);
}

TEST_F(LoggerTest, WritersMayLogAndChangeTheWriters)
{
    auto* other = new RecordingWriter;
    logger.addConsumer(other);
    writer->onWrite = [&]
    {
        // A line logged from inside a writer is dropped; otherwise this hook would call itself
        // without end.
        logger.writeLog(LogError, 0, "again");
        logger.flush();
        // From the second line on this passes null, which deleteConsumer must accept.
        logger.deleteConsumer(std::exchange(other, nullptr));
        logger.addConsumer(writer);
    };
    logger.writeLog(LogError, 0, "once");
    logger.writeLog(LogError, 0, "twice");
    EXPECT_THAT(writer->lines, ElementsAre(EndsWith("once"), EndsWith("twice")));

    RecordingWriter passing;
    // Removes itself during its first line, so it misses the second and is out of the list before
    // its stack storage ends.
    passing.onWrite = [&] { logger.removeConsumer(&passing); };
    logger.addConsumer(&passing);
    logger.writeLog(LogError, 0, "seen");
    logger.writeLog(LogError, 0, "unseen");
    EXPECT_THAT(passing.lines, ElementsAre(EndsWith("seen")));
}

TEST_F(LoggerTest, WritersTakeTheirLevelAndFormat)
{
    Brackets brackets;
    writer->setLogFormatter(&brackets);
    writer->setLogLevel(LogWarning);
    logger.writeLog(LogInfo, 5, "info");
    logger.writeLog(LogWarning, 5, "warning");
    EXPECT_THAT(writer->lines, ElementsAre(testing::AllOf(StartsWith("5<[ LogWarning Http"), EndsWith("warning>"))));

    logger.addConsumer(new ConsoleLogWriter);
    testing::internal::CaptureStderr();
    logger.writeLog(LogWarning, 5, "quiet");
    logger.writeLog(LogError, 5, "loud");
    // The warning was not printed, as the captured text begins with the error.
    const std::string shown = testing::internal::GetCapturedStderr();
    EXPECT_THAT(shown, StartsWith("V zen+: [ LogError Http"));
    EXPECT_THAT(shown, EndsWith("] loud\n"));
}

TEST(FileLogWriter, WritesLinesAtOnce)
{
    class Writer : public FileLogWriter
    {
    public:
        using FileLogWriter::internalWriteLog;
    };
    const std::string path = engine::Files::getWritablePath() + "log.txt";
    // Reads the file while the writer may still have it open, so a line must be flushed before
    // internalWriteLog returns.
    const auto content = [&]
    {
        std::stringstream text;
        text << std::ifstream(path).rdbuf();
        return text.str();
    };

    Writer writer;
    // Without an open file the text is dropped, both here and after close.
    writer.internalWriteLog("lost");
    EXPECT_FALSE(writer.init((path + "/no/folder").c_str(), 0, true));
    ASSERT_TRUE(writer.init(path.c_str(), 0, false));
    writer.internalWriteLog("one");
    EXPECT_EQ(content(), "one\n");
    // Calling init again reopens the file, and append mode keeps the first line.
    ASSERT_TRUE(writer.init(path.c_str(), std::ios::app, false));
    writer.internalWriteLog("two");
    writer.close();
    writer.internalWriteLog("lost");
    EXPECT_EQ(content(), "one\ntwo\n");
}
