/*
 * Holds the part of CCollectController that spends what the machines have collected, along with
 * purchases, the first-time tip and the item pictures. Trades and purchases change the local data
 * first and report to the server only if that succeeded. Machines are looked up by id through
 * getCollectMachineData, and an unknown id makes a trade, purchase or tip do nothing.
 */
#include "Game/Common/GlobalData.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Goods/Shop/PayMethod.h"
#include "Game/Progress/Collections/CCollectController.h"
#include "Game/Progress/Collections/CollectMachineTipLayer.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/Downloads/CQMResourceManager.h"
#include "Game/Session/GameState/ActionParameters.h"

// Rewards

bool CCollectController::addCollectedReward(int machineId, int rewardId, int cost, bool premium)
{
    CollectMachineData* const machine = getCollectMachineData(machineId);
    // Changes only the local machine and gives false if it is unknown or refuses the trade.
    // Telling the server is left to the two callers below.
    return machine && machine->tradeReward(rewardId, cost, premium);
}

bool CCollectController::collectItemTradeReward(int cost, int machineId, int rewardId)
{
    // Has to come before the report, so that a refused trade never reaches the server.
    if (!addCollectedReward(machineId, rewardId, cost, false))
        return false;
    collectMachineTradeGift(machineId, rewardId, cost, 0);
    return true;
}

bool CCollectController::rcTradeReward(int cost, int machineId, int rewardId)
{
    if (!addCollectedReward(machineId, rewardId, cost, true))
        return false;
    // The cost goes into the last place here: 20 of premium currency arrive as itemCost 0 and
    // rcCost 20, which selects the rc_cost message.
    collectMachineTradeGift(machineId, rewardId, 0, cost);
    return true;
}

void CCollectController::collectMachineTradeGift(int machineId, int rewardId, int itemCost, int rcCost)
{
    const CollectMachineData* const machine = getCollectMachineData(machineId);
    const std::string reward = std::to_string(rewardId);
    const std::string id = std::to_string(machineId);
    // The item cost is looked at first, so it wins if both are given; with both at 0 nothing is
    // sent. The traded item can be named only when the machine is known.
    if (itemCost && machine)
        saveFarmAction("drop_collection_trade", {{"store_id", reward},
                                                 {"machine_id", id},
                                                 {"item_traded_in_id", std::to_string(machine->getCollectId())},
                                                 {"normal_cost", std::to_string(itemCost)}});
    else if (itemCost)
        saveFarmAction("drop_collection_trade",
                       {{"store_id", reward}, {"machine_id", id}, {"normal_cost", std::to_string(itemCost)}});
    else if (rcCost)
        saveFarmAction("drop_collection_trade",
                       {{"store_id", reward}, {"machine_id", id}, {"rc_cost", std::to_string(rcCost)}});
}

int CCollectController::getPriceOfItems(int count)
{
    return getGemsToPay(count);
}

void CCollectController::buyCollectItem(int count, int machineId)
{
    const int price = getPriceOfItems(count);
    CollectMachineData* const machine = getCollectMachineData(machineId);
    // The order matters: deductMoney takes the money, so it is reached only once the machine
    // exists and the count is at least 1.
    if (!machine || count < 1 || !GlobalData::instance()->deductMoney(price, true))
        return;
    machine->addCollectionCount(count);
    // The key "rc" marks the items as bought instead of dropped, and the price above 0 adds the rc
    // parameter.
    collectMachineRandomDrop(machineId, "rc", count, price);
}

// The end of its time

void CCollectController::tradeOp(int machineId, int op)
{
    CollectMachineData* const machine = getCollectMachineData(machineId);
    if (!machine)
        return;
    // Whatever was left is given up for the op that the caller worked out. The report names only
    // the machine, neither the items nor the op.
    machine->setCollectionCount(0);
    GlobalData::instance()->addOP(op);
    collectMachineTradeOp(machineId);
}

void CCollectController::collectMachineTradeOp(int machineId)
{
    saveFarmAction("drop_collection_op", {{"machine_id", std::to_string(machineId)}});
}

// A machine that the player places for the first time explains itself

bool CCollectController::hasMachineBought(int machineId)
{
    const CollectMachineData* const machine = getCollectMachineData(machineId);
    // An unknown machine counts as not bought.
    return machine && machine->hasMachineBought();
}

void CCollectController::setMachineBought(int machineId)
{
    if (CollectMachineData* const machine = getCollectMachineData(machineId))
        machine->setMachineBought(true);
}

void CCollectController::showTipLayerOnHud(int machineId)
{
    const CollectMachineData* const machine = getCollectMachineData(machineId);
    engine::Node* const hud = GameScene::sharedInstance()->getHUDLayer();
    // No tip is made without a known machine and a HUD to hang it on, and create may still give
    // null.
    CollectMachineTipLayer* const tip =
        machine && hud ? CollectMachineTipLayer::create(machine->getCollectId()) : nullptr;
    if (tip)
        hud->addChild(tip);
}

// Pictures

std::string CCollectController::loadCollectItemIcon(int machineId)
{
    constexpr int downloadPriority = 3;
    const CollectMachineData* const machine = getCollectMachineData(machineId);
    const char* const path = machine ? getApp()->getResourceManager()->loadResourceForItemIcon(
                                           machine->getCollectId(), true, "item", downloadPriority)
                                     : nullptr;
    // A std::string must not be built from a null pointer, so both an unknown machine and a
    // picture without a path become the empty text.
    return path ? path : "";
}

std::string CCollectController::getCollectItemResourcePath(int machineId)
{
    const CollectMachineData* const machine = getCollectMachineData(machineId);
    if (!machine)
        return {};
    // Machine 12 collecting item 345 gives the resource path followed by "/12/345.png". Whether
    // the file exists is not checked.
    return QMUtils::getResourcePath() + "/" + std::to_string(machineId) + "/" +
           std::to_string(machine->getCollectId()) + ".png";
}
