/*
 * Holds one announcement: its texts, its daily limit, its level range and a pointer to the board
 * on display. The data is replaced as a whole by parseConfig(), while the board registers and
 * clears itself through setUI(). The getters hand the board its texts by reference.
 */
#pragma once

#include "Library/Util/Text.h"

#include <string>

namespace engine
{
class Layer;
}

namespace Zentik
{
class IDataObject;
}

/// Keeps the announcement that the server makes during loading, and decides when it shows.
class CNoticeCenter
{
public:
    virtual ~CNoticeCenter() = default;

    // Puts the texts and limits back to their defaults but keeps the board's pointer.
    void reset();
    /// Null when there is none.
    void parseConfig(Zentik::IDataObject* announcement);
    /// True when the board was created.
    bool showLoadingNoticeBoardIfNeeded();
    // Called by the board when it leaves the stage with the refusal chosen.
    void setNotDisplayForToday();

    virtual int getDisplayPerDay() const { return m_displayPerDay; }
    virtual void setDisplayPerDay(int count) { m_displayPerDay = count; }
    /// The board that shows, or null. Not owned.
    virtual engine::Layer* getUI() const { return m_ui; }
    virtual void setUI(engine::Layer* ui) { m_ui = ui; }
    virtual int getMinLevel() const { return m_minLevel; }
    virtual void setMinLevel(int level) { m_minLevel = level; }
    virtual int getMaxLevel() const { return m_maxLevel; }
    virtual void setMaxLevel(int level) { m_maxLevel = level; }

    // An empty address means that there is nothing to show. The references stay valid as long as
    // the centre, but their text changes with the next parseConfig() or reset().
    const std::string& getLoadingNoticeURL() const { return m_url; }
    const std::string& getLoadingNoticeTitle() const { return m_title; }
    const std::string& getLoadingNoticeButtonText() const { return m_buttonText; }
    const std::string& getLoadingNoticeJumpURL() const { return m_jumpUrl; }
    const std::string& getLoadingNoticeJumpButtonText() const { return m_jumpButtonText; }
    const std::string& getNotNoticeMeToday() const { return m_notToday; }

    // Null changes nothing and answers false.

    bool setLoadingNoticeURL(const char* text) { return Zentik::assignUnlessNull(m_url, text); }
    bool setLoadingNoticeTitle(const char* text) { return Zentik::assignUnlessNull(m_title, text); }
    bool setLoadingNoticeButtonText(const char* text) { return Zentik::assignUnlessNull(m_buttonText, text); }
    bool setLoadingNoticeJumpURL(const char* text) { return Zentik::assignUnlessNull(m_jumpUrl, text); }
    bool setLoadingNoticeJumpButtonText(const char* text) { return Zentik::assignUnlessNull(m_jumpButtonText, text); }
    bool setNotNoticeMeToday(const char* text) { return Zentik::assignUnlessNull(m_notToday, text); }

private:
    // At 0, the default, the board does not show at all.
    int m_displayPerDay = 0;
    std::string m_url;
    std::string m_title;
    std::string m_buttonText;
    std::string m_jumpUrl;
    std::string m_jumpButtonText;
    // Used unless the announcement brings its own text.
    std::string m_notToday = "Not Notice Me Today";
    // Set in the board's constructor and cleared in its destructor, so it never keeps a board
    // alive.
    engine::Layer* m_ui = nullptr;
    int m_minLevel = 0;
    int m_maxLevel = 0;
};
