#include "Game/Common/Util/TimeLeft.h"

#include "Framework/Localization/Localized.h"

#include <algorithm>
#include <cstdio>

std::string getTimeLeftText(int seconds)
{
    const struct
    {
        int value;
        const char* key;
    } parts[] = {{seconds / 86400, "limited_item_count_day"},
                 {seconds / 3600 % 24, "limited_item_count_hour"},
                 {seconds / 60 % 60, "limited_item_count_minute"},
                 {seconds % 60, "limited_item_count_second"}};
    size_t first = 0;
    while (first < 3 && !parts[first].value)
        ++first;
    std::string text = std::to_string(parts[first].value) + Zentik::localized(parts[first].key);
    if (first < 3)
        text += ":" + std::to_string(parts[first + 1].value) + Zentik::localized(parts[first + 1].key);
    return text;
}

std::string getClockText(int64_t seconds)
{
    const auto left = static_cast<unsigned>(std::max<int64_t>(0, seconds));
    char text[32];
    std::snprintf(text, sizeof text, "%02u:%02u:%02u", left / 3600, left % 3600 / 60, left % 60);
    return text;
}
