#pragma once

#include "Engine/Action/Action.h"
#include "Engine/Base/Geometry.h"

#include <vector>

namespace engine
{
// Durations are seconds, angles degrees that turn clockwise. "By" actions add to where the node is at the moment, so
// two of them add up.

/// Where a "by" action began, as if whatever else moved the node since had done so before.
struct Foothold
{
    Point start;
    Point last; ///< as the action left the node

    void begin(const Point& now) { start = last = now; }
    /// The beginning, given where the node is now.
    Point follow(const Point& now);
};

class MoveTo : public IntervalAction
{
public:
    static MoveTo* create(float seconds, const Point& end);
    void startWithTarget(Node* target) override;
    void update(float t) override;

private:
    Point m_start;
    Point m_end;
};

class MoveBy : public IntervalAction
{
public:
    static MoveBy* create(float seconds, const Point& way);
    void startWithTarget(Node* target) override;
    void update(float t) override;
    IntervalAction* reverse() override;

private:
    Point m_way;
    Foothold m_foothold;
};

/// Moves in arcs of the given height.
class JumpBy : public IntervalAction
{
public:
    static JumpBy* create(float seconds, const Point& way, float height, int count);
    void startWithTarget(Node* target) override;
    void update(float t) override;
    IntervalAction* reverse() override;

protected:
    void setWay(const Point& way) { m_way = way; }
    bool initWithWay(float seconds, const Point& way, float height, int count);

private:
    Point m_way;
    Foothold m_foothold;
    float m_height = 0;
    int m_count = 1;
};

class JumpTo : public JumpBy
{
public:
    static JumpTo* create(float seconds, const Point& end, float height, int count);
    void startWithTarget(Node* target) override;
    IntervalAction* reverse() override { return nullptr; }

private:
    Point m_end;
};

/// Along a Bezier curve. All points lie in the parent's space.
class BezierTo : public IntervalAction
{
public:
    static BezierTo* create(float seconds, const Point& control1, const Point& control2, const Point& end);
    void startWithTarget(Node* target) override;
    void update(float t) override;

private:
    Point m_start;
    Point m_control1;
    Point m_control2;
    Point m_end;
};

/// Through all points, along a Catmull-Rom curve.
class SplineTo : public IntervalAction
{
public:
    static SplineTo* create(float seconds, std::vector<Point> points);
    void update(float t) override;

private:
    std::vector<Point> m_points;
};

class ScaleTo : public IntervalAction
{
public:
    static ScaleTo* create(float seconds, float scale);
    static ScaleTo* create(float seconds, float x, float y);
    void startWithTarget(Node* target) override;
    void update(float t) override;

private:
    Point m_start;
    Point m_end;
};

/// Multiplies the scale.
class ScaleBy : public IntervalAction
{
public:
    static ScaleBy* create(float seconds, float factor);
    static ScaleBy* create(float seconds, float x, float y);
    void startWithTarget(Node* target) override;
    void update(float t) override;
    IntervalAction* reverse() override;

private:
    Foothold m_foothold;
    Point m_growth; ///< from the scale at the start
    Point m_factor;
};

/// Starts at the present angle modulo 360 and ends at the given one, so 360 is a full turn each time.
class RotateTo : public IntervalAction
{
public:
    static RotateTo* create(float seconds, float degrees);
    static RotateTo* create(float seconds, float x, float y);
    void startWithTarget(Node* target) override;
    void update(float t) override;

private:
    Point m_start;
    Point m_end;
};

class RotateBy : public IntervalAction
{
public:
    static RotateBy* create(float seconds, float degrees);
    static RotateBy* create(float seconds, float x, float y);
    void startWithTarget(Node* target) override;
    void update(float t) override;
    IntervalAction* reverse() override;

private:
    Point m_way;
    Foothold m_foothold;
};

class SkewTo : public IntervalAction
{
public:
    static SkewTo* create(float seconds, float x, float y);
    void startWithTarget(Node* target) override;
    void update(float t) override;

private:
    Point m_start;
    Point m_end;
};
}
