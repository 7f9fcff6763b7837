/*
 * Holds the trading side of CCollectController: trades report false, and icon and path lookups
 * give empty strings.
 */
#include "Game/CollectMachine/CCollectController.h"

#include "Engine/Platform/NotBuiltYet.h"

bool CCollectController::addCollectedReward(int, int, int, bool)
{
    NOT_BUILT_YET;
    return false;
}

bool CCollectController::collectItemTradeReward(int, int, int)
{
    NOT_BUILT_YET;
    return false;
}

bool CCollectController::rcTradeReward(int, int, int)
{
    NOT_BUILT_YET;
    return false;
}

void CCollectController::collectMachineTradeGift(int, int, int, int)
{
    NOT_BUILT_YET;
}

void CCollectController::buyCollectItem(int, int)
{
    NOT_BUILT_YET;
}

void CCollectController::tradeOp(int, int)
{
    NOT_BUILT_YET;
}

void CCollectController::collectMachineTradeOp(int)
{
    NOT_BUILT_YET;
}

// False for each machine, even after setMachineBought was called with the same id, since no state
// is shared between the two.
bool CCollectController::hasMachineBought(int)
{
    NOT_BUILT_YET;
    return false;
}

void CCollectController::setMachineBought(int)
{
    NOT_BUILT_YET;
}

void CCollectController::showTipLayerOnHud(int)
{
    NOT_BUILT_YET;
}

// Returned by value, so the caller owns the string and must expect it to be empty.
std::string CCollectController::loadCollectItemIcon(int)
{
    NOT_BUILT_YET;
    return {};
}

std::string CCollectController::getCollectItemResourcePath(int)
{
    NOT_BUILT_YET;
    return {};
}
