/*
 * Supplies the dropdown with its history by handing out the barn controller itself, seen as a
 * CSearchHistory.
 */
#include "Game/Barn/CStoreLayerHistoryData.h"

#include "Game/Barn/BarnController.h"
#include "Game/Common/CControllerManager.h"

// Needs an existing barn controller, since the pointer is dereferenced directly.
const CSearchHistory& CStoreLayerHistoryData::getHistory() const
{
    return *controllers()->getBarnController();
}
