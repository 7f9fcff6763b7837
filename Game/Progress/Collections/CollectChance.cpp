/*
 * Works out the chance that a producer drops an item. CollectChance picks the MapDropChance for
 * the machine's level, takes the producer's chance from it and multiplies that by a ratio for the
 * player's level.
 */
#include "Game/Progress/Collections/CollectChance.h"

#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/StoreData.h"

#include <algorithm>

namespace
{
/// The value of the highest step that the number has reached.
float findStep(const std::map<int, float>& steps, int number, float fallback)
{
    // Steps at 1 and 4 give the first value for 3, the second for 4 and the fallback for 0. An
    // empty map also gives the fallback.
    const auto above = steps.upper_bound(number);
    return above == steps.begin() ? fallback : std::prev(above)->second;
}
}

float MapDropChance::getProducerDropChance(int producerId) const
{
    constexpr int secondsPerHour = 3600;
    const StoreData* const producer = GlobalData::instance()->getStoreData(producerId);
    if (!producer)
        return 0;
    const std::string type = producer->getType();
    // Counted in whole hours: 5400 seconds look up step 1.
    if (type == "seeds")
        return findStep(plant, producer->getCollectIn() / secondsPerHour, 0);
    const bool isPremium = producer->getRpPrice();
    if (type == "trees")
        return isPremium ? treeRc : treeCoin;
    if (type == "animals")
        return isPremium ? animalRc : animalCoin;
    if (type == "gear")
        return isPremium ? machineRc : machineCoin;
    return 0;
}

float CollectChance::getCollectChance(int machineLevel, int producerId) const
{
    return levels.empty() ? 0 : getProducerDropChanceForLevel(machineLevel, producerId) * getUserLevelRatio();
}

float CollectChance::getProducerDropChanceForLevel(int machineLevel, int producerId) const
{
    if (levels.empty())
        return 0;
    const int last = static_cast<int>(levels.size());
    // With three levels, machine level 0 uses the first and 5 the third. The list must not be
    // empty here, as the clamp needs an upper bound of at least 1.
    return levels[static_cast<size_t>(std::clamp(machineLevel, 1, last) - 1)].getProducerDropChance(producerId);
}

float CollectChance::getUserLevelRatio() const
{
    // Below the first step the ratio is 1 and leaves the chance unchanged.
    return findStep(userLevelRatio, GlobalData::instance()->getPlayerData()->getLevel(), 1);
}
