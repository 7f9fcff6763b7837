/*
 * Serves the fishing object itself as the search history, so no words are kept here.
 */
#include "Game/Fishing/Panels/CFishingBaitTradeHistoryData.h"

#include "Game/Fishing/Fishing.h"

const CSearchHistory& CFishingBaitTradeHistoryData::getHistory() const
{
    return fishing();
}
