#pragma once

#include "Engine/Action/Action.h"
#include "Engine/Base/Geometry.h"

#include <initializer_list>
#include <vector>

namespace engine
{
class Array;

class Delay : public IntervalAction
{
public:
    static Delay* create(float seconds);
};

class Show : public IntervalAction
{
public:
    static Show* create();
    void update(float t) override;
};

class Hide : public IntervalAction
{
public:
    static Hide* create();
    void update(float t) override;
};

class Place : public IntervalAction
{
public:
    static Place* create(const Point& position);
    void update(float t) override;

private:
    Point m_position;
};

/// Takes the node from its parent.
class RemoveSelf : public IntervalAction
{
public:
    static RemoveSelf* create(bool cleanup = true);
    void update(float t) override;

private:
    bool m_cleanup = true;
};

/// One after the other. The time that a step leaves over goes to the next one, so it lasts the sum.
class Sequence : public IntervalAction
{
public:
    /// Nulls in the list are skipped; an empty one is done at once.
    static Sequence* create(std::initializer_list<IntervalAction*> actions);
    static Sequence* create(const Array* actions);

    void startWithTarget(Node* target) override;
    void stop() override;
    void settle(Node* node) override;
    void advanceTo(double seconds) override;

private:
    bool initWithActions(std::vector<Ref<IntervalAction>> actions);

    std::vector<Ref<IntervalAction>> m_actions;
    size_t m_current = 0;
    double m_currentStart = 0; ///< seconds
    bool m_started = false;    ///< the current one
};

/// All at the same time; lasts as long as the longest.
class Parallel : public IntervalAction
{
public:
    static Parallel* create(std::initializer_list<IntervalAction*> actions);
    static Parallel* create(const Array* actions);

    void startWithTarget(Node* target) override;
    void stop() override;
    void settle(Node* node) override;
    void advanceTo(double seconds) override;

private:
    struct Entry
    {
        Ref<IntervalAction> action;
        bool isDone = false;
    };
    bool initWithActions(const std::vector<Ref<IntervalAction>>& actions);

    std::vector<Entry> m_actions;
};

class Repeat : public IntervalAction
{
public:
    static Repeat* create(IntervalAction* action, int times);

    void startWithTarget(Node* target) override;
    void stop() override;
    void settle(Node* node) override;
    void advanceTo(double seconds) override;

protected:
    bool initWithAction(IntervalAction* action, double times);

private:
    Ref<IntervalAction> m_action;
    double m_times = 0;
    double m_round = 0;      ///< from 0 on
    double m_roundStart = 0; ///< seconds
};

/// Around an action without duration it runs that once a frame.
class RepeatForever : public Repeat
{
public:
    static RepeatForever* create(IntervalAction* action);
};
}
