#pragma once

#include "Engine/Base/Signal.h"
#include "Game/Progress/Collections/CollectMachineData.h"

#include <map>
#include <string>

namespace engine
{
class Node;
}

/// Rolls what drops when the player collects, and trades it. Who collects listens to the drops during the call.
class CCollectController
{
public:
    void addCollectMachineData(const CollectMachineData& machine);
    /// Null for none.
    CollectMachineData* getCollectMachineData(int machineId);
    void clearCollectMachineData() { m_machines.clear(); }

    /// A surprise gives its item, a collect machine the count; 0 or -1 is nothing.
    int randomDrop(int producerId, int productId, engine::Node* source);
    /// The same for a batch. How many surprises there were.
    int randomDrop(int producerId, int productId, int count, engine::Node* source);
    /// The machine is given out for batches only.
    int machineRandomDrop(int producerId, int& collectId, int& machineId, bool batch);
    int machineRandomDropForBp(int producerId, int count);
    /// These two tell the server.
    void collectMachineRandomDrop(int machineId, const std::string& dropKey, int count, int rc);
    void collectActivityRandomDrop(int machineId, int itemId, int count);
    void addActivityCollectionCount(int machineId, int itemId, int count);
    /// The server's word for it. Empty when nothing drops from it.
    std::string getProducerType(int producerId);

    bool addCollectedReward(int machineId, int rewardId, int cost, bool premium);
    bool collectItemTradeReward(int cost, int machineId, int rewardId);
    bool rcTradeReward(int cost, int machineId, int rewardId);
    /// One of the two costs is 0.
    void collectMachineTradeGift(int machineId, int rewardId, int itemCost, int rcCost);
    /// Of so many items that a machine collects: premium currency.
    static int getPriceOfItems(int count);
    void buyCollectItem(int count, int machineId);
    /// What is left when the machine's time is over.
    void tradeOp(int machineId, int op);
    void collectMachineTradeOp(int machineId);
    bool hasMachineBought(int machineId);
    void setMachineBought(int machineId);
    void showTipLayerOnHud(int machineId);
    /// The picture's path, or empty while it is being fetched.
    std::string loadCollectItemIcon(int machineId);
    /// Empty for an unknown machine.
    std::string getCollectItemResourcePath(int machineId);

    engine::Signal<int, int, int> dropped;           ///< item, machine (0 for a surprise), index of the drop
    engine::Signal<int, int, int, int> batchDropped; ///< item, machine, count, index

private:
    std::map<int, CollectMachineData> m_machines;
};
