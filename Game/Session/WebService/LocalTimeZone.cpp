/*
 * Works out the device's offset from UTC by breaking the current time down as UTC and reading
 * those same fields back as local time. At UTC+2, noon UTC read as local noon is 10:00 UTC, so the
 * offset is 7200 seconds.
 */
#include "Game/Session/WebService/LocalTimeZone.h"

#include "Engine/Platform/Clock.h"

#include <ctime>

LocalTimeZone LocalTimeZone::read(bool withDaylightSaving)
{
    const time_t now = engine::Clock::seconds();
    tm time{};
    gmtime_r(&now, &time);
    // Must follow gmtime_r, which sets the field itself. -1 lets mktime decide about daylight
    // saving, 0 has it read the fields as standard time.
    time.tm_isdst = withDaylightSaving ? -1 : 0;
    // mktime also rewrites the fields of time, so the flag, system offset and zone name below are
    // right only after this call.
    const time_t asLocal = mktime(&time);
    return {difftime(now, asLocal), time.tm_isdst > 0, time.tm_gmtoff, time.tm_zone ? time.tm_zone : ""};
}
