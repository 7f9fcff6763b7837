#pragma once

#include "Framework/UI/GestureRecognizer.h"

/// A recognised long press.
class LongPress : public engine::Object
{
public:
    static LongPress* create(const engine::Point& location = {});

    const engine::Point& getLocation() const { return m_location; }

private:
    engine::Point m_location;
};

/// Recognises a finger that rests on a node.
class LongPressGestureRecognizer : public GestureRecognizer
{
public:
    static LongPressGestureRecognizer* create();

    void setStartTarget(const engine::Callback<>& callback) { m_start = callback; }
    /// The press is over, recognised or not.
    void setStopTarget(const engine::Callback<>& callback) { m_stop = callback; }
    /// The finger was lifted, before the press was recognised or after.
    void setTouchEndTarget(const engine::Callback<>& callback) { m_touchEnd = callback; }

    /// Seconds.
    virtual void setMinimumPressDuration(float seconds) { m_minimumDuration = seconds; }
    virtual float getMinimumPressDuration() const { return m_minimumDuration; }

    /// The finger that presses, or null.
    engine::Touch* getCurrTouch() const { return m_touch.get(); }
    void timerDidEnd(float);
    void stopGestureRecognition();

    /// The time in milliseconds, which runs over, and how many have gone by since such a time.
    static int getMilliCount();
    static int getMilliSpan(int start);

    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;

private:
    void reset() override { stopGestureRecognition(); }

    engine::Callback<> m_start;
    engine::Callback<> m_stop;
    engine::Callback<> m_touchEnd;
    engine::Ref<engine::Touch> m_touch;
    engine::Ref<engine::Event> m_event;
    engine::Point m_startLocation;
    float m_minimumDuration = 0.4f;
};
