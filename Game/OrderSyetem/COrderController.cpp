/*
 * Defines the calls through which orders are requested, shown and marked, and the order board is
 * made to shake. The bodies go through NOT_BUILT_YET, and the queries then answer false.
 */
#include "Game/OrderSyetem/COrderController.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Game/OrderSyetem/GetSheepOrder.h"

void COrderController::requestNewOrder(OrderRequestType, engine::Dictionary*)
{
    NOT_BUILT_YET;
}

void COrderController::showOrderUI()
{
    NOT_BUILT_YET;
}

void COrderController::setSheepOrderReopen(bool)
{
    NOT_BUILT_YET;
}

bool COrderController::getSheepOrderReopen()
{
    NOT_BUILT_YET;
    return false;
}

bool COrderController::isThereOrderBoardOnMap()
{
    NOT_BUILT_YET;
    return false;
}

void COrderController::setOrderComplete(bool)
{
    NOT_BUILT_YET;
}

void COrderController::startOrderBoardAutoShake()
{
    NOT_BUILT_YET;
}

void COrderController::stopOrderBoardAutoShake()
{
    NOT_BUILT_YET;
}

// The argument has no name and is not read, so true and false give the same answer.
bool COrderController::isLastRewardOrHigher(bool)
{
    NOT_BUILT_YET;
    return false;
}

bool COrderController::willBigReward()
{
    NOT_BUILT_YET;
    return false;
}
