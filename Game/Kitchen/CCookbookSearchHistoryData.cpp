/*
 * Lends the kitchen controller itself as the cookbook search history, by reference.
 */
#include "Game/Kitchen/CCookbookSearchHistoryData.h"

#include "Game/Common/CControllerManager.h"
#include "Game/Kitchen/KitchenController.h"

const CSearchHistory& CCookbookSearchHistoryData::getHistory() const
{
    return *controllers()->getKitchenController();
}
