/*
 * Locks a product while the player's level is below the unlock level in its store data; one
 * without store data counts as open.
 */
#include "Game/Objects/NewMachines/NewMachineOldProductSelectorController.h"

#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/StoreData.h"

bool NewMachineOldProductSelectorController::isProductLocked(int productId)
{
    const StoreData* const product = GlobalData::instance()->getStoreData(productId);
    return product && GlobalData::instance()->getPlayerData()->getLevel() < product->getUnlockLevel();
}
