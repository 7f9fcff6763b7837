#pragma once

#include "Engine/Base/Array.h"
#include "Engine/Base/Object.h"
#include "Engine/Base/Signal.h"
#include "Game/Players/Neighbours/NeighborsSortingRules.h"

#include <cstdint>
#include <map>
#include <memory>
#include <string>
#include <vector>

class CNeighborListWithSorting;
class NeighborData;
class PlayerData;

/// The player's neighbours, split into normal ones and close friends, and the one who is visited. The panel shows one
/// of the two lists at a time. Whoever isn't found is null or -1.
class CNeighborList : public engine::has_slots
{
public:
    static CNeighborList* sharedNeighborList();
    /// The record of the current neighbour survives.
    static void purgeNeighborList();
    CNeighborList();
    ~CNeighborList() override;

    static constexpr int s_nSortingRulesNum = 9;

    // Everyone

    /// PlayerData: the normal neighbours, then the close friends.
    engine::Array* getNeighborList() const { return m_neighbors.get(); }
    /// Who helped within the last days.
    engine::Array* getRecentNeighborList() const { return m_recentNeighbors.get(); }
    unsigned getNeighborsCount() const;
    /// How many neighbours the player has, as stories, awards and the limit count them: with the built-in ones, without
    /// the temporary ones.
    int getPermanentNeighborsCount() const;
    /// Real players alone, temporary ones too. Not what stories count.
    unsigned getNeighborsCountWithoutNPC() const;
    unsigned getTemporaryNeighborNum() const;
    PlayerData* getNeighborByIndex(unsigned index) const;
    PlayerData* getRecentNeighborByIndex(unsigned index) const;
    PlayerData* getNeighborByUid(const char* uid) const;
    PlayerData* getNeighborByIntId(int64_t id) const;
    /// By the map that updateNeighborMap() makes.
    PlayerData* getPlayer(int64_t id) const;
    PlayerData* getBuddyByUid(const char* uid) const;
    void updateNeighborMap();

    // The current neighbour

    /// The one record of whoever is visited or was chosen last.
    NeighborData* neighbor() const;
    /// Makes a neighbour current. False for anyone else.
    bool neighbor(PlayerData* player);
    /// The record of the list.
    PlayerData* getCurrentNeighbor() const;
    bool isCurrentNeighbor(const PlayerData* player) const;
    /// Makes the next one current.
    NeighborData* getNextNeighbor();
    int getCurrentNeighborSortedIdx() const;

    // The shown list

    CNeighborListWithSorting* getShowingNeighborList() const { return getListWithSorting(m_isShowingMiyou); }
    /// Null until the neighbours have come.
    CNeighborListWithSorting* getListWithSorting(bool closeFriends) const;
    bool getIsShowingMiyou() const { return m_isShowingMiyou; }
    void setIsShowingMiyou(bool closeFriends) { m_isShowingMiyou = closeFriends; }
    /// The same, and sorts the list by the present rule.
    void switchToMiyou(bool closeFriends);
    bool isShowingListIncludeCurrentNeighbor() const;
    PlayerData* getNeighborBySortedIndex(unsigned sortedIndex) const;
    PlayerData* getNeighborBySortedIndexForLayer(unsigned sortedIndex) const;
    PlayerData* getNeighborByShowingListIndex(unsigned index) const;

    NeighborsSortingRules getSortingRule() const { return m_sortingRule; }
    void setSortingRule(NeighborsSortingRules rule);
    /// Takes the rule that the device keeps.
    bool initSortingRule();
    /// Those that the player may choose.
    static std::vector<NeighborsSortingRules> getSortingRules();
    static bool getIsReverseSort();
    static void setIsReverseSort(bool reverse);

    void searchNeighbors(const std::string& keyword);
    PlayerData* getSearchedNeighbor(unsigned index) const;
    unsigned getSearchedNeighborsCount() const;

    // One index over both lists without built-in neighbours, close friends first

    int getNeighborSortedIdxOfAll(const char* uid) const;
    PlayerData* getNeighborBySortedIndexOfAll(int index) const;

    // Changes

    void addNeighbor(PlayerData* player);
    /// A close friend becomes a normal neighbour, a normal neighbour goes.
    void removeNeighbor(unsigned sortedIndex);
    void removeNeighbor(PlayerData* player);
    /// Splits all neighbours anew.
    bool partitionNeighborList();
    void updatePlayerDataFromGlobalData();
    void setGiftHistory();
    void setGiftHistoryIfNeed(PlayerData* player);
    void clearWishGiftHistory();

    // Close friends to be

    void recordNeighborsRequestCloseFriend(const std::map<std::string, bool>& uids);
    bool closeFriendRequesHasSend(const std::string& uid) const;
    void forgetCloseFriendRequests() { m_closeFriendRequests.clear(); }
    /// Who may be asked; null until the neighbours have come.
    engine::Array* getCloseFriendCandidates() const;
    bool isCloseFriendReachLimit() const;
    void sendTemporaryNeighborAddRequest();

private:
    /// Whoever was a close friend can be asked again.
    void forgetAnsweredRequest(const PlayerData& player);

    bool m_isShowingMiyou = false;
    engine::Ref<engine::Array> m_neighbors;
    engine::Ref<engine::Array> m_recentNeighbors;
    std::map<int64_t, engine::Ref<PlayerData>> m_players;
    std::unique_ptr<CNeighborListWithSorting> m_closeFriends;
    std::unique_ptr<CNeighborListWithSorting> m_normalNeighbors;
    NeighborsSortingRules m_sortingRule = BY_NOTHING;
    std::map<std::string, bool> m_closeFriendRequests;
};
