#pragma once

#include "Game/UI/Menu/SearchHistoryMenuData.h"

/// The names that the player searched for last among the neighbours.
class CNeighborSearchHistoryData : public SearchHistoryMenuData
{
protected:
    const CSearchHistory& getHistory() const override;
};
