#pragma once

#include "Game/ProgressWidget/ProgressInterface.h"

/// A straight progress bar with the remaining time.
class ProgressUI : public ProgressInterface
{
public:
    static ProgressUI* create(ProgressUIDelegate* delegate, bool showTime);
    using ProgressInterface::init;
    bool init(ProgressUIDelegate* delegate, bool showTime);

    void showRemainingTime(bool shown) override;
    bool updateProgress() override;
};
