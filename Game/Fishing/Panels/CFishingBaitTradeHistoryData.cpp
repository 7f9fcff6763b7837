#include "Game/Fishing/Panels/CFishingBaitTradeHistoryData.h"

#include "Game/Common/CControllerManager.h"
#include "Game/Fishing/CFishingController.h"

const CSearchHistory& CFishingBaitTradeHistoryData::getHistory() const
{
    return *controllers()->getFishingController();
}
