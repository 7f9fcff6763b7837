/*
 * Sets LC_ALL to one locale after another and checks the language that follows from it: zh_CN
 * gives zh, while zh_TW and zh_HK give tw.
 */
#include "Engine/Platform/Device.h"

#include <gtest/gtest.h>

#include <cstdlib>
#include <string>

using namespace engine;

TEST(Device, LanguageFollowsTheLocale)
{
    const char* const before = std::getenv("LC_ALL");
    // Copied at once, because setenv may change the text that getenv points to.
    const std::string restored = before ? before : "";
    const struct
    {
        const char* locale;
        const char* language;
    } cases[] = {{"C.UTF-8", "en"},     {"en_GB.UTF-8", "en"}, {"zh_CN.UTF-8", "zh"},
                 {"zh_TW.UTF-8", "tw"}, {"zh_HK", "tw"},       {"ar", "ar"}};
    for (const auto& each : cases)
    {
        setenv("LC_ALL", each.locale, 1);
        EXPECT_EQ(getCurrentLanguage(), each.language) << each.locale;
    }
    setenv("LC_ALL", restored.c_str(), 1);
}
