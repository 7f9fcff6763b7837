/*
 * Runs NOT_BUILT_YET for the unlock counts and the tab checks. Counts and indexes then come back
 * as 0, checks as false and the unlock list as null.
 */
#include "Game/Store/CShopController.h"

#include "Engine/Platform/NotBuiltYet.h"

void CShopController::countUnlockedShopData()
{
    NOT_BUILT_YET;
}

int CShopController::getUnlockItemsNum(int)
{
    NOT_BUILT_YET;
    return 0;
}

void CShopController::removeUnlockItemsTip()
{
    NOT_BUILT_YET;
}

// The map is left as it was passed in, so counts from an earlier use stay in it unless the caller
// clears them.
void CShopController::countUnlockItemsByType(std::map<int, int>&)
{
    NOT_BUILT_YET;
}

int CShopController::typeNameToIndex(const std::string&)
{
    NOT_BUILT_YET;
    return 0;
}

// Null differs from an empty array: a caller has to test for it before looping.
engine::Array* CShopController::getUnlockItemsAtResortLevel(int)
{
    NOT_BUILT_YET;
    return nullptr;
}

bool CShopController::checkShopTabAvailable(const std::string&)
{
    NOT_BUILT_YET;
    return false;
}

bool CShopController::canShowStoveBookTab()
{
    NOT_BUILT_YET;
    return false;
}

bool CShopController::checkIfSpecialClassShow()
{
    NOT_BUILT_YET;
    return false;
}

bool CShopController::checkHasMachineUpgraderBaseNotBought()
{
    NOT_BUILT_YET;
    return false;
}

void CShopController::updateExpandData()
{
    NOT_BUILT_YET;
}

void CShopController::updateResortUnlockMap()
{
    NOT_BUILT_YET;
}
