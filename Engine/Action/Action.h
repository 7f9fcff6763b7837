#pragma once

#include "Engine/Base/Object.h"

namespace engine
{
class Node;

/// Something that happens to one node over time. Its first step comes in the frame after it was started.
class Action : public Object
{
public:
    Action() = default;
    Action(const Action&) = delete;
    Action& operator=(const Action&) = delete;

    int getTag() const { return m_tag; }
    void setTag(int tag) { m_tag = tag; }

    /// Null unless the action runs.
    Node* getTarget() const { return m_target.get(); }
    void setTarget(Node* target);

    /// Overriders call the base first here, and last in stop(), which runs at the end, on stopping and on clean-up.
    virtual void startWithTarget(Node* target);
    virtual void stop();

    /// The frame's time goes by.
    virtual void step(float dt) = 0;
    virtual bool isDone() const = 0;

    /// Told which node the action belongs to, before it starts and whenever that node enters or leaves the stage.
    /// An action that holds objects releases those here that would keep the node alive.
    virtual void settle(Node* /*node*/) {}

protected:
    /// Differs after every start and stop: tells a caller whether a call-back has stopped or restarted the action.
    unsigned getRun() const { return m_run; }

private:
    Weak<Node> m_target;
    int m_tag = -1;
    unsigned m_run = 0;
};

/// An action with a duration. Derived classes override update().
class IntervalAction : public Action
{
public:
    /// Seconds; 0 and below finish in the first step.
    bool initWithDuration(float seconds);
    float getDuration() const { return static_cast<float>(m_duration); }
    float getElapsed() const { return static_cast<float>(m_elapsed); }

    /// The progress, from 0 to exactly 1. Some curves go beyond both.
    void update(float t) override;

    /// The opposite of a "by" action, eased or not; null for all others.
    virtual IntervalAction* reverse();

    void startWithTarget(Node* target) override;
    void step(float dt) override;
    bool isDone() const override;

    /// Puts the action at a time since its start. Actions that hold others drive them with it.
    virtual void advanceTo(double seconds);
    /// Infinite for what runs forever.
    double getSeconds() const { return m_duration; }

    /// A call-back took the node off stage in the middle of a step: the rest of it waits until the node is back.
    bool isHeld() const { return m_isHeld; }

protected:
    void setSeconds(double duration) { m_duration = duration; }
    /// Returns its argument.
    bool setHeld(bool held) { return m_isHeld = held; }
    bool isNodePaused() const;

private:
    double m_duration = 0;
    double m_elapsed = 0; ///< as the action sees it, curves included
    double m_clock = 0;   ///< time since the start
    bool m_isHeld = false;
};
}
