#pragma once

#include "Game/HUD/InfoBar/CPropertyBar.h"

/// Counter of cleaning tickets with the most one can hold.
class CCleanTicketBar : public CPropertyBar
{
public:
    CCleanTicketBar();

protected:
    int readAmount() override;
    void updateNum() override;
};
