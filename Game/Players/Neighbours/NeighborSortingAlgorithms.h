#pragma once

#include "Game/Players/Neighbours/NeighborsSortingRules.h"

#include <vector>

class PlayerData;

/// Compares two neighbours by their places in the list that is shown. True when the first one goes before the second.
class NeighborSortingAlgorithms
{
public:
    using Comparator = bool (*)(unsigned first, unsigned second);

    static Comparator getCompareMethod(NeighborsSortingRules rule);
    /// Fills in the places of the shown list's neighbours, sorted.
    static void sortedNeighbourList(std::vector<unsigned>& indices, Comparator comparator);
    /// 1 when only the first is a temporary neighbour, 2 when only the second is, else 0.
    static int getTempNeighborRole(PlayerData* first, PlayerData* second);

    static bool isGreaterThanByISFAVORITE(unsigned first, unsigned second);
    static bool isGreaterThanByRecentHelpedMe(unsigned first, unsigned second);
    static bool isGreaterThanByLevel(unsigned first, unsigned second);
    static bool isGreaterThanByBecameNeighborTime(unsigned first, unsigned second);
    static bool isGreaterThanByDishCleanBags(unsigned first, unsigned second);
    static bool isGreaterThanByLandscape(unsigned first, unsigned second);
    static bool isGreaterThanByLoginTime(unsigned first, unsigned second);
    static bool isGreaterThanByUnlockSF(unsigned first, unsigned second);
    static bool isGreaterThanByFertilizersCount(unsigned first, unsigned second);
    static bool isGreateThanByRelationExp(unsigned first, unsigned second);
    static bool isGreaterThanBySweepingOrder(unsigned first, unsigned second);

    // No rule uses these.

    static bool isGreaterThanByCharmPoint(unsigned first, unsigned second);
    static bool isGreaterThanByFacebook(unsigned first, unsigned second);
    static bool isGreaterThanByLanguage(unsigned first, unsigned second);
    static bool isNowBirthdayFilter(unsigned first, unsigned second);
};
