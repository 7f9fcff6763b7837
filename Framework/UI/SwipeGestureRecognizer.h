#pragma once

#include "Framework/UI/GestureRecognizer.h"

#include <cstdint>

enum SwipeDirection : int
{
    SwipeRight = 1,
    SwipeLeft = 2,
    SwipeUp = 4,
    SwipeDown = 8
};

/// A recognised swipe: its direction, and where it started.
class Swipe : public engine::Object
{
public:
    static Swipe* create(int direction = 0, const engine::Point& location = {});

    int getDirection() const { return m_direction; }
    const engine::Point& getLocation() const { return m_location; }

private:
    int m_direction = 0;
    engine::Point m_location;
};

/// Recognises a quick stroke in one of the allowed directions.
class SwipeGestureRecognizer : public GestureRecognizer
{
public:
    static SwipeGestureRecognizer* create();

    // Called without an object.
    void setSwipeStartTarget(const engine::Callback<engine::Object*>& callback) { m_start = callback; }
    void setSwipeFailedTarget(const engine::Callback<engine::Object*>& callback) { m_failed = callback; }

    /// The allowed directions together; none at first.
    virtual void setDirection(int directions) { m_directions = directions; }
    virtual int getDirection() const { return m_directions; }
    /// Milliseconds.
    virtual void setMaxDuration(float duration) { m_maxDuration = duration; }
    virtual float getMaxDuration() const { return m_maxDuration; }
    virtual void setMinDistance(float distance) { m_minDistance = distance; }
    virtual float getMinDistance() const { return m_minDistance; }
    /// How far the finger may go across its direction; any way when below 0.
    virtual void setOffsetThreshold(float threshold) { m_offsetThreshold = threshold; }
    virtual float getOffsetThreshold() const { return m_offsetThreshold; }

    bool checkSwipeDirection(const engine::Point& start, const engine::Point& end, int& direction) const;

    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;

private:
    engine::Callback<engine::Object*> m_start;
    engine::Callback<engine::Object*> m_failed;
    engine::Point m_startLocation;
    int64_t m_startTime = 0; ///< milliseconds
    int m_directions = 0;
    float m_maxDuration = 300;
    float m_minDistance = 60;
    float m_offsetThreshold = -1;
};
