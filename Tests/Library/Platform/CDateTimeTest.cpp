#include "Library/Platform/CDateTimeAndroid.h"

#include "Engine/Platform/Clock.h"

#include <gtest/gtest.h>

#include <cstdlib>
#include <ctime>

using namespace Zentik;

TEST(CDateTime, WritesSpans)
{
    const struct
    {
        int seconds;
        const char* hours;
        const char* days;
    } cases[] = {
        {59, "00:00:59", "00:00:00:59"}, {90061, "25:01:01", "01:01:01:01"}, {100 * 3600, "100:00:00", "04:04:00:00"}};
    for (const auto& span : cases)
    {
        EXPECT_STREQ(CDateTime::getTimeSpanString(span.seconds, false), span.hours);
        EXPECT_STREQ(CDateTime::getTimeSpanString(span.seconds, true), span.days);
    }
}

TEST(CDateTime, KnowsTheLocalDate)
{
    constexpr int64_t lateOnNewYearsEve = 1483225200; // 23:00 UTC
    setenv("TZ", "XYZ-2", 1);
    tzset();
    engine::Clock::set(lateOnNewYearsEve * 1'000'000);
    std::string date;
    CDateTimeAndroid().getCurrentDate(date);
    engine::Clock::set(0);
    unsetenv("TZ");
    tzset();
    EXPECT_EQ(date, "2017-01-01");
}
