#pragma once

#include <string>

/// Knows whether and when to ask the player for a rating. The server keeps the answers.
class CRatingController
{
public:
    virtual ~CRatingController() = default;

    virtual bool getEnabled() { return m_isEnabled; }
    virtual void setEnabled(bool enabled) { m_isEnabled = enabled; }
    /// 0 not answered, 1 rated, -1 never ask again.
    virtual int getRatingStatus() { return m_ratingStatus; }
    virtual void setRatingStatus(int status) { m_ratingStatus = status; }
    /// The player's level at which it is time to ask. 0 for never.
    virtual int getLevelToShowRating() { return m_levelToShowRating; }
    virtual void setLevelToShowRating(int level) { m_levelToShowRating = level; }
    virtual std::string getLastRatedVersion() { return m_lastRatedVersion; }
    virtual void setLastRatedVersion(const std::string& version) { m_lastRatedVersion = version; }

    /// The farm has opened.
    void initialize();
    void scheduleRating();
    void unscheduleRating();
    bool canShowRating();
    void showRatingIfNeed();

    // The player's answers

    void rateNow();
    void rateLater();
    void neverAskAgain();

    bool hasRatedOnCurrentVersion();
    bool isIOS() const { return false; }

private:
    bool m_isEnabled = false;
    int m_ratingStatus = -1;
    int m_levelToShowRating = 0;
    std::string m_lastRatedVersion;
};
