#pragma once

#include "Framework/UI/GestureRecognizer.h"

#include <cstdint>

/// A tap: where, and how many milliseconds long. Starts and failures have no duration.
class Tap : public engine::Object
{
public:
    static Tap* create(const engine::Point& location = {}, float duration = 0);

    const engine::Point& getLocation() const { return m_location; }
    float getDuration() const { return m_duration; }

private:
    engine::Point m_location;
    float m_duration = 0;
};

/// Recognises taps and multiple taps. How long they take counts only when told so.
class TapGestureRecognizer : public GestureRecognizer
{
public:
    static TapGestureRecognizer* create();
    bool init() override;

    // Called with a Tap, as the target of the base is for a recognised one.
    void setTapStartTarget(const engine::Callback<engine::Object*>& callback) { m_start = callback; }
    void setTapStartTarget(int scriptHandler) { m_startScript.reset(scriptHandler); }
    void setTapFailedTarget(const engine::Callback<engine::Object*>& callback) { m_failed = callback; }
    void setTapFailedTarget(int scriptHandler) { m_failedScript.reset(scriptHandler); }

    virtual void setNumberOfTapsRequired(unsigned taps) { m_tapsRequired = taps; }
    virtual unsigned getNumberOfTapsRequired() const { return m_tapsRequired; }
    void ignoreTapDuration(bool ignore) { m_ignoresDuration = ignore; }
    void ignoreTapDistance(bool ignore) { m_ignoresDistance = ignore; }

    /// The gesture has failed.
    void stopGestureRecognition();

    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;

private:
    void reset() override;
    /// Too long or too far apart, as far as that counts.
    bool isOff(int64_t duration, int64_t longest, const engine::Point& from, const engine::Point& to) const;

    engine::Callback<engine::Object*> m_start;
    engine::Callback<engine::Object*> m_failed;
    engine::ScriptHandler m_startScript;
    engine::ScriptHandler m_failedScript;
    engine::Point m_beginLocation;
    engine::Point m_endLocation;
    int64_t m_beginTime = 0; ///< milliseconds
    int64_t m_endTime = 0;
    unsigned m_tapsRequired = 1;
    unsigned m_tapCount = 0;
    bool m_ignoresDuration = true;
    bool m_ignoresDistance = false;
};
