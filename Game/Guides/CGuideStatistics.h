#pragma once

#include <cstdint>

/// Reports a new player's progress through the guide.
class CGuideStatistics
{
public:
    static void trackEvent(const char* action, bool hasSkip, bool skip);
    static void trackEvent(const char* action, const char* tag, bool hasSkip, bool skip);

private:
    /// The tag may be null.
    static void send(const char* category, const char* action, const char* tag, bool hasSkip, bool skip);

    static inline int64_t m_trackStartTime = 0; ///< server time of the first event, seconds
};
