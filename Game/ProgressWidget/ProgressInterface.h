#pragma once

#include "Engine/Scene/Node.h"

#include <iosfwd>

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
    virtual void showRemainingTime(bool shown);
    /// True once it is complete.
    virtual bool updateProgress();
    virtual void getStringOfRemainingTime(int seconds, std::stringstream& out);

    void onEnter() override;
    void onExit() override;

protected:
    void updateTimer(float = 0);
};
