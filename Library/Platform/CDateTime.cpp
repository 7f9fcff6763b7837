#include "Library/Platform/CDateTime.h"

#include "Engine/Base/Values.h"
#include "Engine/Platform/Clock.h"

#include <ctime>

using namespace engine;

namespace Zentik
{
namespace
{
constexpr int secondsPerMinute = 60;
constexpr int secondsPerHour = 60 * secondsPerMinute;
constexpr int hoursPerDay = 24;
}

void CDateTime::getCurrentDate(std::string& date)
{
    const time_t now = Clock::seconds();
    tm local{};
    localtime_r(&now, &local);
    char text[64];
    date.assign(text, std::strftime(text, sizeof(text), "%Y-%m-%d", &local));
}

const char* CDateTime::getTimeSpanString(int seconds, bool withDays)
{
    const int hours = seconds / secondsPerHour;
    const int minutes = seconds / secondsPerMinute % 60;
    const int rest = seconds % secondsPerMinute;
    const String* const text = withDays ? String::createWithFormat("%02d:%02d:%02d:%02d", hours / hoursPerDay,
                                                                   hours % hoursPerDay, minutes, rest)
                                        : String::createWithFormat("%02d:%02d:%02d", hours, minutes, rest);
    return text->c_str();
}
}
