#pragma once

#include <map>
#include <vector>

/// Drop chances of one machine level, by kind of producer. 1 is always.
class MapDropChance
{
public:
    float getProducerDropChance(int producerId) const;

    std::map<int, float> plant; ///< by hours of growth
    float machineRc = 0;        ///< for producers that cost premium currency
    float machineCoin = 0;
    float animalRc = 0;
    float animalCoin = 0;
    float treeRc = 0;
    float treeCoin = 0;
};

/// How likely a collect machine's item drops, by machine level.
class CollectChance
{
public:
    float getCollectChance(int machineLevel, int producerId) const;
    float getProducerDropChanceForLevel(int machineLevel, int producerId) const;
    float getUserLevelRatio() const;

    std::vector<MapDropChance> levels;   ///< of the machine, from 1
    std::map<int, float> userLevelRatio; ///< by the player's level
};
