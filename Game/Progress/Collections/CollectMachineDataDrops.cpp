/*
 * Chooses the item that a machine collects, asks a script whether the activity machine is open,
 * and draws producer drops with a chance taken for the machine's level on the map.
 */
#include "Engine/Platform/Random.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Objects/Building/CollectMachine.h"
#include "Game/Progress/Collections/CollectMachineData.h"

#include <limits>

int CollectMachineData::getCollectId() const
{
    // A single item is returned directly, so it needs no earlier random pick.
    return m_collectItems.size() == 1 ? m_collectItems.front() : m_currentCollectId;
}

int CollectMachineData::randomCollectId()
{
    if (!m_collectItems.empty())
        m_currentCollectId = m_collectItems[static_cast<size_t>(engine::Random::next()) % m_collectItems.size()];
    return m_currentCollectId;
}

int CollectMachineData::getMachineUpgradeLevel() const
{
    AreaBase* const object = CGameMapHelper::getArea(m_machineId);
    if (!object)
        return -1;
    const auto* const machine = dynamic_cast<CollectMachine*>(object);
    return machine ? machine->getUpgradeLevel() : 0;
}

bool CollectMachineData::isActivityCollectOpen() const
{
    if (!isActivityCollectData())
        return false;
    // The script leaves its answer there.
    GlobalData* const data = GlobalData::instance();
    // Cleared first, so that an old value is not taken for the answer if the script sets none.
    data->setTempInt(0);
    CLuaHelper::executeGlobalFunction("more_activities/controller.lua", "more_activities_IsActivityCollectMachineOpen",
                                      {m_activityName});
    return data->getTempInt() > 0;
}

bool CollectMachineData::willDrop(int producerId) const
{
    constexpr int draws = 1000;
    const float chance = m_chance.getCollectChance(getMachineUpgradeLevel(), producerId);
    // The first test keeps a chance of 0 from winning on a draw of 0. A chance of 0.25 gives 250
    // and wins on draws 0 to 250.
    return chance >= std::numeric_limits<float>::epsilon() &&
           chance * draws >= static_cast<float>(engine::Random::next() % draws);
}
