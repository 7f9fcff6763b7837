#pragma once

#include "Engine/Scene/Node.h"

#include <iosfwd>
#include <string>

namespace engine
{
class Label;
}

/// Gives a progress widget its fraction and its remaining time.
class ProgressUIDelegate
{
public:
    virtual ~ProgressUIDelegate() = default;

    /// 1 or more is complete.
    virtual double getProgressPercentage() = 0;
    /// Seconds.
    virtual int getRemainingTime() = 0;
};

/// The base of widgets that show progress, and ask for it every second.
class ProgressInterface : public engine::Node
{
public:
    virtual void showRemainingTime(bool) {}
    /// True once it is complete.
    virtual bool updateProgress() { return true; }
    /// Hours, minutes and seconds.
    virtual void getStringOfRemainingTime(int seconds, std::stringstream& out);

    void onEnter() override;
    void onExit() override;

protected:
    ProgressInterface(ProgressUIDelegate* delegate, bool showTime);
    ~ProgressInterface() override;

    void updateTimer(float = 0);
    /// 1 without a delegate.
    double getFraction() const;
    std::string getTimeText();

    engine::Weak<ProgressUIDelegate> m_delegate;
    engine::Ref<engine::Label> m_timeLabel; ///< null until the subclass makes it
    bool m_showTime;
};
