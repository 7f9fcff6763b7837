#pragma once

#include "Game/UI/Menu/SearchHistoryMenuData.h"

/// Feeds the recent cookbook keywords to their drop-down.
class CCookbookSearchHistoryData : public SearchHistoryMenuData
{
protected:
    const CSearchHistory& getHistory() const override;
};
