#pragma once

#include "Game/HUD/InfoBar/CPropertyBar.h"

/// Counter of kitchen power with its limit. While it shows, the power regenerates.
class CPowerBar : public CPropertyBar
{
public:
    CPowerBar();

    void onEnter() override;
    void onExit() override;

protected:
    int readAmount() override;
    void updateNum() override;

private:
    void onVipLevelUp(int level, int previous);
};
