#pragma once

#include "Game/Houses/Kitchen/SearchHistoryMenuData.h"

/// The names that the player searched for last among the neighbours.
class CNeighborSearchHistoryData : public SearchHistoryMenuData
{
protected:
    const CSearchHistory& getHistory() const override;
};
