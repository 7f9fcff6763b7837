#pragma once

#include "Engine/Base/Array.h"
#include "Engine/Base/Object.h"
#include "Game/Players/Neighbours/NeighborsSortingRules.h"

#include <string>

class NeighborData;
class PlayerData;

/// Under which the device keeps the chosen rule.
inline constexpr const char* KEY_NEIGHBORS_SORTING_RULE = "neighbors_sorting_rule";

/// Neighbours in their chosen order. A sorted index counts as the panel shows them, reversed or not; any other index
/// counts as they are kept. Built-in neighbours always come first.
class CNeighborListWithSorting
{
public:
    explicit CNeighborListWithSorting(engine::Array* neighbors = nullptr);
    ~CNeighborListWithSorting();
    CNeighborListWithSorting(const CNeighborListWithSorting&) = delete;
    CNeighborListWithSorting& operator=(const CNeighborListWithSorting&) = delete;

    /// PlayerData, or null.
    engine::Array* getNeighborList() const { return m_neighbors.get(); }
    void setNeighbroList(engine::Array* neighbors) { m_neighbors = neighbors; }
    unsigned getNeighborsCount() const;
    unsigned getNeighborsCountWithoutNPC() const;
    unsigned getNPCNum() const;
    unsigned getTemporaryNeighborNum() const;
    void clear();

    // Look-up. Null or -1 for nobody.

    PlayerData* getNeighborByIndex(unsigned index) const;
    int getNeighborIndexByUid(const char* uid) const;
    PlayerData* getNeighborByUid(const char* uid) const;

    // Sorting

    /// A changed rule sorts and is kept on the device. The flag: the current neighbour is in this list.
    void setSortingRule(NeighborsSortingRules rule, bool includeCurrent);
    NeighborsSortingRules getSortingRule() const { return m_sortingRule; }
    void sortNeighborList(bool includeCurrent);
    unsigned getNeighborIndexBySortedIndex(unsigned sortedIndex) const;
    PlayerData* getNeighborBySortedIndex(unsigned sortedIndex) const;
    /// Under the rule of birthdays the panel shows only whose birthday it is.
    PlayerData* getNeighborBySortedIndexForLayer(unsigned sortedIndex) const;
    unsigned getNeighborsCountForLayer() const;
    engine::Array* getBirthdayList() const { return m_birthdays.get(); }
    /// For all lists.
    static bool getIsReverseSort() { return m_isReverseSort; }
    static void setIsReverseSort(bool reverse) { m_isReverseSort = reverse; }

    // By friendship, for gifts: those of this level and above come first

    void resortListInOrder(int minLevel);
    PlayerData* getNeighborInRelationExpOrderByIndex(unsigned index) const;
    engine::Array* getNeighborListSortedByMiYou() const { return m_relationOrder.get(); }

    // The current neighbour, and who is visited next

    NeighborData* getCurrentNeighbor() const;
    /// False when the player isn't in this list.
    bool setCurrentNeighbor(PlayerData* player);
    int getCurrentNeighborIdx() const { return m_currentIndex; }
    void setCurrentNeighborIdx(int index);
    int getCurrentNeighborSortedIdx() const;
    void setNextNeighborIdx(int index) { m_nextIndex = index; }
    /// Makes the next one current.
    NeighborData* getNextNeighbor();
    PlayerData* getNextNeighbor(int& index);
    PlayerData* getPreNeighbor(int& index);

    // Changes

    void addNeighbor(PlayerData* player);
    /// Returns who was removed, or null.
    engine::Ref<PlayerData> removeNeighborByIndex(unsigned index);
    engine::Ref<PlayerData> removeNeighbor(unsigned sortedIndex);
    void removeNeighbor(PlayerData* player);

    /// By name. The keyword is normalised already; an empty one finds all.
    void searchNeighbors(const std::string& keyword);
    PlayerData* getSearchedNeighbor(unsigned index) const;
    unsigned getSearchedNeighborsCount() const;

    /// Asks for all suggested players whom the player chose and who weren't asked yet.
    void sendTemporaryNeighborAddRequest();

private:
    static inline bool m_isReverseSort = false;

    engine::Ref<engine::Array> m_neighbors;
    engine::Ref<engine::Array> m_relationOrder;
    engine::Ref<engine::Array> m_birthdays;
    engine::Ref<engine::Array> m_searched;
    NeighborsSortingRules m_sortingRule = BY_NOTHING;
    int m_currentIndex = -1;
    int m_nextIndex = 0;
};
