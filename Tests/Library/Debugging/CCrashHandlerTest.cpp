/*
 * Feeds a crash handler debug messages, key-value pairs and uploads, and checks what its reporters
 * hear. Both reporters write into one shared list, which shows that each call reaches the two of
 * them before the next begins.
 */
#include "Library/Debugging/CCrashHandler.h"

#include <gmock/gmock.h>

using namespace Zentik;
using testing::ElementsAre;

namespace
{
struct Reporter : ICrashReporter
{
    explicit Reporter(std::vector<std::string>& all) : heard(all) {}
    void reportCrashDebugMessage(unsigned category, const char* text) override
    {
        heard.push_back(std::to_string(category) + " " + text);
    }
    void reportCrash(const std::stringstream& report) override { heard.push_back("crash " + report.str()); }
    void reportKeyValue(const char* key, const char* value) override
    {
        heard.push_back(std::string(key) + "=" + value);
    }

    std::vector<std::string>& heard;
};
}

TEST(CCrashHandler, TellsEveryReporter)
{
    CCrashHandler handler;
    // Uploading must also work while no reporter is registered.
    handler.uploadCrashReport();

    std::vector<std::string> heard;
    handler.addConsumer(new Reporter(heard));
    handler.addConsumer(new Reporter(heard));
    handler.reportCrashDebugMessage(3, "%d cows", 2);
    handler.reportKeyValue("farm", "7");
    handler.uploadCrashReport();
    EXPECT_THAT(heard, ElementsAre("3 2 cows", "3 2 cows", "farm=7", "farm=7", "crash ", "crash "));

    heard.clear();
    // The formatted text is cut to 4095 characters, so of 10,000 letters the first 4095 arrive.
    handler.reportCrashDebugMessage(0, "%s", std::string(10'000, 'a').c_str());
    EXPECT_EQ(heard[0], "0 " + std::string(4095, 'a'));
}
