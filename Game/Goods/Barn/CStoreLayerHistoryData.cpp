/*
 * Takes the search history from the barn controller, which itself serves as the CSearchHistory.
 */
#include "Game/Goods/Barn/CStoreLayerHistoryData.h"

#include "Game/Common/CControllerManager.h"
#include "Game/Goods/Barn/BarnController.h"

const CSearchHistory& CStoreLayerHistoryData::getHistory() const
{
    return *controllers()->getBarnController();
}
