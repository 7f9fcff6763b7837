/*
 * Puts an image ad's settings back to their defaults, and grants or refuses a show from the day,
 * time and count kept in the user defaults. A refusal writes nothing; a grant is counted and
 * flushed at once.
 */
#include "Game/Offers/Ads/ImageAdContext.h"

#include "Engine/Files/UserDefaults.h"
#include "Engine/Platform/Clock.h"

void ImageAdContext::reset()
{
    m_type = AdTypeImage;
    m_isAvailable = false;
    m_showDuration = m_minShowInterval = 10;
    m_startLevel = 0;
    m_maxShowTimesPerDay = 1;
    m_paidUserLimit = PaidUserLimitNone;
    for (std::string* const text : {&m_imageUrl, &m_imageFile, &m_linkUrl, &m_viewTrackUrl, &m_clickTrackUrl})
        text->clear();
}

bool ImageAdContext::takeTurn()
{
    constexpr const char* dayKey = "ad_image_last_shown_day";
    constexpr const char* timeKey = "ad_image_last_shown_time";
    constexpr const char* timesKey = "ad_image_shown_times_today";
    constexpr int secondsPerDay = 86400;
    engine::UserDefaults& defaults = *engine::UserDefaults::instance();
    const int now = static_cast<int>(engine::Clock::seconds());
    const int today = now / secondsPerDay;
    const int timesToday = defaults.getInt(dayKey) == today ? defaults.getInt(timesKey) : 0;
    const int minutes = (now - defaults.getInt(timeKey)) / 60;
    // The day's first show passes without either limit. After it, with an interval of 10, 599
    // seconds make 9 whole minutes and are refused.
    if (timesToday && (timesToday >= m_maxShowTimesPerDay || minutes < m_minShowInterval))
        return false;
    defaults.setInt(dayKey, today);
    defaults.setInt(timeKey, now);
    defaults.setInt(timesKey, timesToday + 1);
    defaults.flush();
    return true;
}
