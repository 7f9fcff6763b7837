#pragma once

#include "Game/HUD/InfoBar/CPropertyBar.h"

/// Counter of kitchen power with its limit. While it shows, the power regenerates.
class CPowerBar : public CPropertyBar
{
public:
    CPowerBar();

    void onEnter() override;

protected:
    int readAmount() override;
    void updateNum() override;
};
