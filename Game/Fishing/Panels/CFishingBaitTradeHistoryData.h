#pragma once

#include "Game/Houses/Kitchen/SearchHistoryMenuData.h"

/// Lists the recent search words of the bait trade panel.
class CFishingBaitTradeHistoryData : public SearchHistoryMenuData
{
protected:
    const CSearchHistory& getHistory() const override;
};
