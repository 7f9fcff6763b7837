/*
 * Decides what drops when the player collects something, and passes the result on to listeners,
 * scripts and the server. Both randomDrop methods ask the surprises first and let the machines
 * roll only if there was none. machineRandomDrop walks the machines by ascending id and stops at
 * the first that drops. For a single roll it signals and reports at once; for a batch it hands
 * back the machine and count, and machineRandomDropForBp adds them up so that an ordinary machine
 * is reported once.
 */
#include "Game/Progress/Collections/CCollectController.h"

#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Engine/Platform/Clock.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Scripting/CQMLuaService.h"
#include "Game/Common/StoreData.h"
#include "Game/Daily/Activities/ActivityBuilding.h"
#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Objects/AreaBase.h"
#include "Game/Progress/Collections/CollectSurpriseData.h"
#include "Game/Progress/Collections/SurpriseTree.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/ActionParameters.h"
#include "Game/Session/WebService/RequestToken.h"

#include <set>

namespace
{
constexpr int firstProducer = 2; ///< smaller numbers stand for fertilizing
constexpr int levelOfSecondItem = 6;

/// Whether it collects now.
bool isCollecting(const CollectMachineData& machine, bool isTree)
{
    // An activity machine depends on the scene and on the activity being open, not on an object on
    // the map.
    if (machine.isActivityCollectData())
        return currentScene() != SceneTypeSecondFarm && ActivityBuilding::getInstance() &&
               machine.isActivityCollectOpen();
    if (isTree)
        return askSurpriseTree("surprise_tree_can_drop", {}, true);
    // An ordinary machine needs its object on the map with limited time left; at 0 it has stopped
    // collecting.
    AreaBase* const object = CGameMapHelper::getArea(machine.getMachineId());
    return object && object->isLimitedTimeItem() && object->remainingProcessingTimeForLimitedDuration() > 0;
}
}

void CCollectController::addCollectMachineData(const CollectMachineData& machine)
{
    // Ids below 1 are not stored, as 0 stands for no machine in the signals and in
    // machineRandomDrop. A known id is overwritten with the new data.
    if (machine.getMachineId() > 0)
        m_machines[machine.getMachineId()] = machine;
}

CollectMachineData* CCollectController::getCollectMachineData(int machineId)
{
    const auto found = m_machines.find(machineId);
    // The pointer leads into m_machines. Adding other machines leaves it valid, but
    // clearCollectMachineData does not.
    return found == m_machines.end() ? nullptr : &found->second;
}

// What drops

int CCollectController::randomDrop(int producerId, int productId, engine::Node* source)
{
    int collectId = 0;
    int machineId = 0;
    int result = CollectSurpriseData::sharedInstance()->randomDrop(producerId, productId, true);
    // Only a negative result means that no surprise came. The two ids are not needed afterwards,
    // because machineRandomDrop has already signalled and reported the drop.
    if (result < 0)
        result = machineRandomDrop(producerId, collectId, machineId, false);
    if (result >= 1)
        getApp()->getAudioService()->playEffect("top_reminder.mp3");
    getApp()->getLuaService()->executeRandomDrop(producerId, productId, 1, source);
    return result;
}

int CCollectController::randomDrop(int producerId, int productId, int count, engine::Node* source)
{
    const int hits = CollectSurpriseData::sharedInstance()->randomDrop(producerId, productId, count);
    // The machines' total is not returned: if they drop 3 and there was no surprise, the caller
    // gets 0.
    if (!hits)
        machineRandomDropForBp(producerId, count);
    getApp()->getLuaService()->executeRandomDrop(producerId, productId, count, source);
    return hits;
}

int CCollectController::machineRandomDrop(int producerId, int& collectId, int& machineId, bool batch)
{
    if (producerId < firstProducer)
        return -1;
    for (auto& [id, machine] : m_machines)
    {
        const bool isTree = isSurpriseTree(id);
        // The machine rolls only if it is collecting at all. A failed roll moves on to the next
        // machine.
        if (!isCollecting(machine, isTree) || !machine.willDrop(producerId))
            continue;
        const bool isForActivity = machine.isActivityCollectData();
        // Level 5 gives one item, level 6 gives two.
        const int count = machine.getMachineUpgradeLevel() >= levelOfSecondItem ? 2 : 1;
        collectId = isForActivity ? machine.randomCollectId() : machine.getCollectId();
        if (isForActivity)
            addActivityCollectionCount(id, collectId, 1);
        else
            machine.addCollectionCount(count);
        // From the first signal on, neither id nor machine may be used, since both refer into the
        // map. What is needed later is held in locals, and the return below keeps the loop from
        // advancing its iterator.
        const int machineThatDrops = id; // whoever hears of a drop may load other machines
        // Two items give two signals, with index 0 and 1. A batch stays quiet here because
        // machineRandomDropForBp signals for it.
        for (int i = 0; !batch && i < count; ++i)
            dropped(collectId, machineThatDrops, i);
        // The tree reports through its script even in a batch and leaves machineId untouched, so
        // the batch does not report it again.
        if (isTree)
            tellSurpriseTree("surprise_tree_drop", {count});
        else if (batch)
            machineId = machineThatDrops;
        else if (isForActivity)
            collectActivityRandomDrop(machineThatDrops, collectId, count);
        else
            collectMachineRandomDrop(machineThatDrops, getProducerType(producerId), count, 0);
        return count;
    }
    return 0;
}

int CCollectController::machineRandomDropForBp(int producerId, int count)
{
    std::set<int> shownItems;
    std::map<int, int> drops; ///< by machine
    int total = 0;
    int lastItem = 0;
    for (int i = 0; i < count; ++i)
    {
        // Both start at 0 for each roll, because machineRandomDrop does not set the machine for a
        // tree. A value left from the roll before would credit the tree's drop to another machine.
        int item = 0;
        int machine = 0;
        const int result = machineRandomDrop(producerId, item, machine, true);
        if (result < 1)
            continue;
        if (machine == CollectMachineData::activityMachineId)
        {
            // Listeners hear of each activity item once, numbered by first appearance: items 7, 9,
            // 7 signal index 0, then 1, then nothing. The server is told of all three.
            if (shownItems.insert(item).second)
                batchDropped(item, machine, result, static_cast<int>(shownItems.size()) - 1);
            collectActivityRandomDrop(machine, item, result);
            continue;
        }
        lastItem = item;
        total += result;
        if (machine)
            drops[machine] += result;
    }
    if (lastItem >= 1)
        batchDropped(lastItem, 0, total, 0);
    // Three hits of 2 on the same machine become a single report of 6.
    for (const auto& [machine, dropCount] : drops)
        collectMachineRandomDrop(machine, getProducerType(producerId), dropCount, 0);
    return total;
}

// What the server and the activity learn

void CCollectController::collectMachineRandomDrop(int machineId, const std::string& dropKey, int count, int rc)
{
    constexpr int milliseconds = 1000;
    const int64_t now = engine::Clock::milliseconds();
    const std::string time = std::to_string(now / milliseconds) + std::to_string(now % milliseconds);
    const std::string number = std::to_string(count);
    const std::string machine = std::to_string(machineId);
    const std::string& uid = GlobalData::instance()->getPlayerData()->getUid();
    // The token is made from the very texts sent as time, num and machine_id, so each is formed
    // once and used for both.
    engine::Dictionary* const parameters = actionParameters({{"token", requestToken(uid + time + number + machine)},
                                                             {"num", number},
                                                             {"time", time},
                                                             {"machine_id", machine},
                                                             {"dropkey", dropKey}});
    // Drops pass 0 and send no rc. buyCollectItem passes the price it took.
    if (rc > 0)
        parameters->setObject(engine::String::create(std::to_string(rc)), "rc");
    saveFarmAction("add_drop_collection", parameters);
}

void CCollectController::collectActivityRandomDrop(int machineId, int itemId, int count)
{
    if (const CollectMachineData* const machine = getCollectMachineData(machineId))
        saveFarmAction(
            "limitActivityAddDropMaterial",
            {{"type", machine->getActivityName()}, {"item", std::to_string(itemId)}, {"num", std::to_string(count)}});
}

void CCollectController::addActivityCollectionCount(int machineId, int itemId, int count)
{
    // Activity items are counted by the script, not in the machine's own collection count.
    if (const CollectMachineData* const machine = getCollectMachineData(machineId))
        CLuaHelper::executeGlobalFunction("more_activities_AddActivityMaterials",
                                          CLuaHelper::Values{machine->getActivityName(), itemId, count});
}

std::string CCollectController::getProducerType(int producerId)
{
    constexpr std::pair<const char*, const char*> keys[] = {
        {"seeds", "plant"}, {"gear", "machine"}, {"animals", "animal"}, {"trees", "tree"}};
    const StoreData* const producer = GlobalData::instance()->getStoreData(producerId);
    // A producer of type gear gives "machine". An unknown id or another type falls through to the
    // empty text.
    for (const auto& [type, key] : keys)
        if (producer && producer->getType() == type)
            return key;
    return {};
}
