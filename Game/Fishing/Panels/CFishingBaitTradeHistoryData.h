#pragma once

#include "Game/UI/Menu/SearchHistoryMenuData.h"

/// Lists the recent search words of the bait trade panel.
class CFishingBaitTradeHistoryData : public SearchHistoryMenuData
{
protected:
    const CSearchHistory& getHistory() const override;
};
