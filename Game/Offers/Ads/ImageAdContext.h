/*
 * Keeps the settings of an image ad in plain fields, each with a getter and a setter that checks
 * nothing. reset() restores the defaults. takeTurn() weighs just the daily count and the interval,
 * so availability, start level and paid-user limit are for the caller to test.
 */
#pragma once

#include "Engine/Base/Object.h"
#include "Game/Offers/Ads/AdTypes.h"

#include <string>

/// The picture that is advertised, and when it may show.
class ImageAdContext : public engine::Object
{
public:
    virtual int getType() const { return m_type; }
    virtual void setType(int value) { m_type = value; }
    virtual bool getIsAvailable() const { return m_isAvailable; }
    virtual void setIsAvailable(bool value) { m_isAvailable = value; }
    /// Seconds; 0 stays until it is closed.
    virtual int getShowDuration() const { return m_showDuration; }
    virtual void setShowDuration(int value) { m_showDuration = value; }
    virtual int getStartLevel() const { return m_startLevel; }
    virtual void setStartLevel(int value) { m_startLevel = value; }
    virtual int getMaxShowTimesPerDay() const { return m_maxShowTimesPerDay; }
    virtual void setMaxShowTimesPerDay(int value) { m_maxShowTimesPerDay = value; }
    /// Minutes.
    virtual int getMinShowInterval() const { return m_minShowInterval; }
    virtual void setMinShowInterval(int value) { m_minShowInterval = value; }
    // This and the other text getters return a reference to the field, so the text changes under
    // the caller when its setter or reset() runs.
    virtual const std::string& getImageUrl() const { return m_imageUrl; }
    virtual void setImageUrl(const std::string& value) { m_imageUrl = value; }
    virtual const std::string& getImageFile() const { return m_imageFile; }
    virtual void setImageFile(const std::string& value) { m_imageFile = value; }
    virtual const std::string& getLinkUrl() const { return m_linkUrl; }
    virtual void setLinkUrl(const std::string& value) { m_linkUrl = value; }
    virtual const std::string& getViewTrackUrl() const { return m_viewTrackUrl; }
    virtual void setViewTrackUrl(const std::string& value) { m_viewTrackUrl = value; }
    virtual const std::string& getClickTrackUrl() const { return m_clickTrackUrl; }
    virtual void setClickTrackUrl(const std::string& value) { m_clickTrackUrl = value; }
    virtual int getPaidUserLimit() const { return m_paidUserLimit; }
    virtual void setPaidUserLimit(int value) { m_paidUserLimit = value; }
    virtual bool getIsServiceEnabled() const { return m_isServiceEnabled; }
    virtual void setIsServiceEnabled(bool value) { m_isServiceEnabled = value; }

    /// All but the service's switch.
    void reset();
    /// Whether it may show now, by its daily limits. Counts it then; the device remembers.
    bool takeTurn();

private:
    // The defaults from here on match those in reset(); change both together, or a new object will
    // differ from a reset one.
    int m_type = AdTypeImage;
    bool m_isAvailable = false;
    int m_showDuration = 10;
    int m_startLevel = 0;
    // Compared with a count that starts again from 0 when the stored day isn't today.
    int m_maxShowTimesPerDay = 1;
    // Applies between two shows of one day; the first of a day doesn't wait for it.
    int m_minShowInterval = 10;
    std::string m_imageUrl;
    std::string m_imageFile;
    std::string m_linkUrl;
    std::string m_viewTrackUrl;
    std::string m_clickTrackUrl;
    int m_paidUserLimit = PaidUserLimitNone;
    // Starts off, and changes through its setter alone.
    bool m_isServiceEnabled = false;
};
