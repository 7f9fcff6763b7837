/*
 * Keeps a counter per key that lapses when the date changes, by saving the date and the number
 * together as one text.
 */
#include "Game/Common/Util/DailyCount.h"

#include "Engine/Files/UserDefaults.h"
#include "Game/Session/Application/GameApplication.h"
#include "Library/Platform/CDateTime.h"
#include "Library/Util/Text.h"

#include <cstdlib>

namespace
{
std::string getToday()
{
    std::string date;
    getApp()->getDateTime()->getCurrentDate(date);
    return date;
}
}

int getDailyCount(const char* key)
{
    std::vector<std::string> parts;
    Zentik::stringSplit(engine::UserDefaults::instance()->getString(key).c_str(), ",", parts);
    // Anything but today's date and one number reads as 0, so a new day needs no reset.
    return parts.size() == 2 && parts[0] == getToday() ? std::atoi(parts[1].c_str()) : 0;
}

void setDailyCount(const char* key, int count)
{
    engine::UserDefaults::instance()->setString(key, getToday() + "," + std::to_string(count));
    // Replaces the stored count, without adding to it, and flushes at once.
    engine::UserDefaults::instance()->flush();
}
