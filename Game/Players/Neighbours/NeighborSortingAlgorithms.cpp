/*
 * Orders the neighbours of the shown list. sortedNeighbourList() sorts positions in that list, not
 * players, with a comparator that getCompareMethod() can pick for a rule. Most comparators are one
 * call of isBefore(), which settles the kind of neighbour first and then tries the rule's
 * comparisons in turn. Each of those returns above 0 when its first player goes first. The
 * comparators look players up in the shared list, so that list must not change during a sort.
 */
#include "Game/Players/Neighbours/NeighborSortingAlgorithms.h"

#include "Game/Common/CControllerManager.h"
#include "Game/Common/PlayerData.h"
#include "Game/Houses/DishTable/CDishTable.h"
#include "Game/Objects/CollectingDecorations/CollectableDecorationController.h"
#include "Game/Players/Neighbours/CNeighborList.h"
#include "Game/Players/Neighbours/CNeighborListWithSorting.h"
#include "Game/Session/Application/GameApplication.h"

#include <algorithm>
#include <numeric>

namespace
{
// The index is a place in the list on show, so it loses its meaning when another list is shown.
// Callers check for null.
PlayerData* getPlayer(unsigned index)
{
    return CNeighborList::sharedNeighborList()->getNeighborByShowingListIndex(index);
}

// Gives 1, 0 or -1: levels 30 and 12 give 1. It works for flags too, since true is greater than
// false.
template <class T> int compare(const T& first, const T& second)
{
    return static_cast<int>(first > second) - static_cast<int>(first < second);
}

int compareLevels(const PlayerData& a, const PlayerData& b)
{
    return compare(a.getLevel(), b.getLevel());
}

/// Above 0 when a goes first, below 0 when b does. Built-in neighbours come first, by level, and suggested ones last.
int compareKinds(PlayerData& a, PlayerData& b)
{
    if (a.getIsNpc() != b.getIsNpc())
        return a.getIsNpc() ? 1 : -1;
    // Role 1 means that the first is temporary, role 2 the second. They become -1 and 1, which
    // sends the temporary one back. Built-in neighbours skip this.
    const int temporary = a.getIsNpc() ? 0 : NeighborSortingAlgorithms::getTempNeighborRole(&a, &b);
    return temporary == 0 ? 0 : (temporary == 2 ? 1 : -1);
}

/// The order of a rule, after that of the kinds. Each comparison decides when those before it find no difference.
template <class... Comparisons> bool isBefore(unsigned first, unsigned second, Comparisons... comparisons)
{
    PlayerData* const a = getPlayer(first);
    PlayerData* const b = getPlayer(second);
    // False both ways round would make a missing player equal to everybody, which is no valid
    // order for a sort. sortedNeighbourList() removes such indices beforehand.
    if (!a || !b)
        return false;
    // The first result other than 0 stays. If two players of one kind are both favourites, that
    // comparison gives 0, and levels 12 and 9 then give 1, so a goes first.
    int order = compareKinds(*a, *b);
    // The kinds are equal here, so both are built in. Level alone orders them, whatever the rule.
    if (order == 0 && a->getIsNpc())
        return compareLevels(*a, *b) > 0;
    ((order = order != 0 ? order : comparisons(*a, *b)), ...);
    // Equal players must give false, as sorting needs a strict order.
    return order > 0;
}

/// Compares what a function of PlayerData tells; more goes first.
template <auto Get> int more(const PlayerData& a, const PlayerData& b)
{
    return compare((a.*Get)(), (b.*Get)());
}

// Swapping the players turns the order round: values 100 and 500 give 1, so the smaller goes
// first.
template <auto Get> int less(const PlayerData& a, const PlayerData& b)
{
    return more<Get>(b, a);
}

/// Where the player can still eat or clean today goes first.
int compareWork(const PlayerData& a, const PlayerData& b)
{
    const CANeighborData& dishes = *CDishTable::getNeighborData();
    // Dishes count only while some may still be eaten, and decide only if just one of the two
    // farms has any. Otherwise cleaning has its turn.
    if (dishes.m_nCurrEatCount < dishes.m_nTotalCanEatCount && a.getHasDishToEat() != b.getHasDishToEat())
        return a.getHasDishToEat() ? 1 : -1;
    const CollectableDecorationController* const cleaning = controllers()->getCollectableDecorationManager();
    // Whether there is anything to clean matters, not how much: 3 packages against 1 give 0. With
    // both limits reached, the rule's next comparison decides.
    if (cleaning && cleaning->getCleanedTimes() < cleaning->getLimitTimes())
        return compare(a.getCleanablePackage() > 0, b.getCleanablePackage() > 0);
    return 0;
}
}

// Birthday and level share one comparator, and a rule without a case is sorted by fertilizers.
NeighborSortingAlgorithms::Comparator NeighborSortingAlgorithms::getCompareMethod(NeighborsSortingRules rule)
{
    switch (rule)
    {
    case BY_FAVORITE:
        return isGreaterThanByISFAVORITE;
    case BY_RECENTHELPEDME:
        return isGreaterThanByRecentHelpedMe;
    case BY_BIRTHDAY:
    case BY_LEVEL:
        return isGreaterThanByLevel;
    case BY_BECAMENEIGHBORDATE:
        return isGreaterThanByBecameNeighborTime;
    case BY_DISHANDCLEANBAGS:
        return isGreaterThanByDishCleanBags;
    case BY_LANDSCAPE:
        return isGreaterThanByLandscape;
    case BY_LASTLOGIN:
        return isGreaterThanByLoginTime;
    case BY_UNLOCKSF:
        return isGreaterThanByUnlockSF;
    case BY_RELATIONEXP:
        return isGreateThanByRelationExp;
    case BY_SWEEPINGORDER:
        return isGreaterThanBySweepingOrder;
    default:
        return isGreaterThanByFertilizersCount;
    }
}

void NeighborSortingAlgorithms::sortedNeighbourList(std::vector<unsigned>& indices, Comparator comparator)
{
    // Cleared first, so that without a shown list the result is empty rather than stale.
    indices.clear();
    const CNeighborListWithSorting* const shown = CNeighborList::sharedNeighborList()->getShowingNeighborList();
    if (!shown)
        return;
    indices.resize(shown->getNeighborsCount());
    std::iota(indices.begin(), indices.end(), 0U);
    std::erase_if(indices, [](unsigned index) { return !getPlayer(index); });
    // Stable, so equal players keep their order in the list. Levels 5, 9 and 9 at the indices 0, 1
    // and 2 give 1, 2, 0.
    std::ranges::stable_sort(indices, comparator);
}

// Gives 0 when both or neither are temporary. Both pointers must be valid.
int NeighborSortingAlgorithms::getTempNeighborRole(PlayerData* first, PlayerData* second)
{
    if (first->getIsTemporaryNeighbor() == second->getIsTemporaryNeighbor())
        return 0;
    return first->getIsTemporaryNeighbor() ? 1 : 2;
}

bool NeighborSortingAlgorithms::isGreaterThanByISFAVORITE(unsigned first, unsigned second)
{
    return isBefore(first, second, more<&PlayerData::getIsFavorite>, compareLevels);
}

// Has no comparison by level, so equal times leave the order of the list.
bool NeighborSortingAlgorithms::isGreaterThanByRecentHelpedMe(unsigned first, unsigned second)
{
    return isBefore(first, second, more<&PlayerData::getLastBeHelpedTime>);
}

bool NeighborSortingAlgorithms::isGreaterThanByLevel(unsigned first, unsigned second)
{
    return isBefore(first, second, compareLevels);
}

bool NeighborSortingAlgorithms::isGreaterThanByBecameNeighborTime(unsigned first, unsigned second)
{
    return isBefore(first, second, more<&PlayerData::getDataTime>);
}

bool NeighborSortingAlgorithms::isGreaterThanByDishCleanBags(unsigned first, unsigned second)
{
    return isBefore(first, second, compareWork, more<&PlayerData::getFertilizersCount>, compareLevels);
}

bool NeighborSortingAlgorithms::isGreaterThanByLandscape(unsigned first, unsigned second)
{
    return isBefore(first, second, more<&PlayerData::getLandScapePoints>, compareLevels);
}

bool NeighborSortingAlgorithms::isGreaterThanByLoginTime(unsigned first, unsigned second)
{
    // Whoever stays away longest.
    return isBefore(first, second, less<&PlayerData::getLastLoginTime>, compareLevels);
}

bool NeighborSortingAlgorithms::isGreaterThanByUnlockSF(unsigned first, unsigned second)
{
    return isBefore(first, second, more<&PlayerData::getIsUnlockSF>, compareLevels);
}

bool NeighborSortingAlgorithms::isGreaterThanByFertilizersCount(unsigned first, unsigned second)
{
    return isBefore(first, second, more<&PlayerData::getFertilizersCount>, compareLevels);
}

// Uses less, so the lower value goes first, contrary to what the name suggests.
bool NeighborSortingAlgorithms::isGreateThanByRelationExp(unsigned first, unsigned second)
{
    return isBefore(first, second, less<&PlayerData::getRelationExp>, compareLevels);
}

// Like the order by dishes and bags, but farms with equal work go straight to level.
bool NeighborSortingAlgorithms::isGreaterThanBySweepingOrder(unsigned first, unsigned second)
{
    return isBefore(first, second, compareWork, compareLevels);
}

bool NeighborSortingAlgorithms::isGreaterThanByCharmPoint(unsigned first, unsigned second)
{
    return isBefore(first, second, more<&PlayerData::getCharmPoint>, compareLevels);
}

bool NeighborSortingAlgorithms::isGreaterThanByFacebook(unsigned first, unsigned second)
{
    // Only whether there is a platform id counts, not what it is.
    const auto isLinked = [](const PlayerData& a, const PlayerData& b)
    { return compare(!a.getPlatformId().empty(), !b.getPlatformId().empty()); };
    return isBefore(first, second, isLinked, compareLevels);
}

bool NeighborSortingAlgorithms::isGreaterThanByLanguage(unsigned first, unsigned second)
{
    const auto isSame = [](const PlayerData& a, const PlayerData& b)
    {
        const std::string& language = getApp()->getLocalizationManager()->getCurrentLanguage();
        // Players with the language that the game now uses go first. Two other languages count as
        // equal.
        return compare(a.getLanguage() == language, b.getLanguage() == language);
    };
    return isBefore(first, second, isSame);
}

// Does not go through isBefore(), so temporary neighbours are not moved to the end. Built-in ones
// come first, then those with a birthday, then higher levels.
bool NeighborSortingAlgorithms::isNowBirthdayFilter(unsigned first, unsigned second)
{
    const PlayerData* const a = getPlayer(first);
    const PlayerData* const b = getPlayer(second);
    if (!a || !b)
        return false;
    if (a->getIsNpc() != b->getIsNpc())
        return a->getIsNpc();
    // Birthdays of built-in neighbours are ignored; level orders them.
    if (!a->getIsNpc() && a->isBirthDay() != b->isBirthDay())
        return a->isBirthDay();
    return compareLevels(*a, *b) > 0;
}
