/*
 * Gives the drop-down the kitchen controller itself as its search history, not a copy.
 */
#include "Game/Houses/Kitchen/CCookbookSearchHistoryData.h"

#include "Game/Common/CControllerManager.h"
#include "Game/Houses/Kitchen/KitchenController.h"

const CSearchHistory& CCookbookSearchHistoryData::getHistory() const
{
    return *controllers()->getKitchenController();
}
