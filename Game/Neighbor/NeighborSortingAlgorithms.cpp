/*
 * Comparators over pairs of unsigned ints, a lookup that maps a sorting rule to one of them and a
 * function that takes a list with a comparator. Here the lookup gives null for any rule, the
 * comparators answer false and the list is left as it is. They share no state, so they can be
 * called in any order.
 */
#include "Game/Neighbor/NeighborSortingAlgorithms.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Game/Neighbor/NeighborsSortingRules.h"

// Null for any rule, so a caller has to test the result before calling through it.
NeighborSortingAlgorithms::Comparator NeighborSortingAlgorithms::getCompareMethod(NeighborsSortingRules)
{
    NOT_BUILT_YET;
    return nullptr;
}

// The vector comes by non-const reference but is not touched: {2, 0, 1} is still {2, 0, 1}
// afterwards. The comparator is not called, so a null one is accepted.
void NeighborSortingAlgorithms::sortedNeighbourList(std::vector<unsigned int>&, NeighborSortingAlgorithms::Comparator)
{
    NOT_BUILT_YET;
}

// Takes player pointers where the comparators take unsigned ints, and returns an int, so it cannot
// serve as a comparator itself.
int NeighborSortingAlgorithms::getTempNeighborRole(PlayerData*, PlayerData*)
{
    NOT_BUILT_YET;
    return 0;
}

// False in both directions means a tie: (3, 7) and (7, 3) both give false, so neither goes first.
// That is a valid ordering for std::sort, which may still move tied items; std::stable_sort would
// keep them in place.
bool NeighborSortingAlgorithms::isGreaterThanByISFAVORITE(unsigned int, unsigned int)
{
    NOT_BUILT_YET;
    return false;
}

bool NeighborSortingAlgorithms::isGreaterThanByRecentHelpedMe(unsigned int, unsigned int)
{
    NOT_BUILT_YET;
    return false;
}

bool NeighborSortingAlgorithms::isGreaterThanByLevel(unsigned int, unsigned int)
{
    NOT_BUILT_YET;
    return false;
}

bool NeighborSortingAlgorithms::isGreaterThanByBecameNeighborTime(unsigned int, unsigned int)
{
    NOT_BUILT_YET;
    return false;
}

bool NeighborSortingAlgorithms::isGreaterThanByDishCleanBags(unsigned int, unsigned int)
{
    NOT_BUILT_YET;
    return false;
}

bool NeighborSortingAlgorithms::isGreaterThanByLandscape(unsigned int, unsigned int)
{
    NOT_BUILT_YET;
    return false;
}

bool NeighborSortingAlgorithms::isGreaterThanByLoginTime(unsigned int, unsigned int)
{
    NOT_BUILT_YET;
    return false;
}

bool NeighborSortingAlgorithms::isGreaterThanByUnlockSF(unsigned int, unsigned int)
{
    NOT_BUILT_YET;
    return false;
}

bool NeighborSortingAlgorithms::isGreaterThanByFertilizersCount(unsigned int, unsigned int)
{
    NOT_BUILT_YET;
    return false;
}

// The name lacks the "r" of its siblings, so a search for isGreaterThan misses it.
bool NeighborSortingAlgorithms::isGreateThanByRelationExp(unsigned int, unsigned int)
{
    NOT_BUILT_YET;
    return false;
}

bool NeighborSortingAlgorithms::isGreaterThanBySweepingOrder(unsigned int, unsigned int)
{
    NOT_BUILT_YET;
    return false;
}

bool NeighborSortingAlgorithms::isGreaterThanByCharmPoint(unsigned int, unsigned int)
{
    NOT_BUILT_YET;
    return false;
}

bool NeighborSortingAlgorithms::isGreaterThanByFacebook(unsigned int, unsigned int)
{
    NOT_BUILT_YET;
    return false;
}

bool NeighborSortingAlgorithms::isGreaterThanByLanguage(unsigned int, unsigned int)
{
    NOT_BUILT_YET;
    return false;
}

// Called a filter, yet it has the two arguments and bool result of the comparators.
bool NeighborSortingAlgorithms::isNowBirthdayFilter(unsigned int, unsigned int)
{
    NOT_BUILT_YET;
    return false;
}
