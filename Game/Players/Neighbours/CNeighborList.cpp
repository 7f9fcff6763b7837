/*
 * Keeps the player's neighbours in one array and splits it into two sorted lists, close friends
 * and normal neighbours. partitionNeighborList() makes or refills both lists from the array; until
 * its first run they are null, which is why methods here test the pointers and fall back to 0, -1,
 * null or false. Questions about order, search and display go to the shown list, which
 * m_isShowingMiyou picks. addNeighbor() and removeNeighbor() keep the array, the lists and the
 * count in PlayerData in step. The id map stands apart and answers from its last
 * updateNeighborMap().
 */
#include "Game/Players/Neighbours/CNeighborList.h"

#include "Engine/Files/UserDefaults.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/OnPlayerChange.h"
#include "Game/Common/PlayerData.h"
#include "Game/Players/Neighbours/CNeighborController.h"
#include "Game/Players/Neighbours/CNeighborListWithSorting.h"
#include "Game/Players/Neighbours/NeighborData.h"
#include "Game/Players/SendGifts/CGiftHistory.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Library/Util/Lasting.h"

using engine::Array;
using engine::Ref;

namespace
{
CNeighborList* shared = nullptr;

// An entry that isn't a PlayerData comes back as null, because the cast is checked.
PlayerData* playerAt(const Array* players, unsigned index)
{
    return dynamic_cast<PlayerData*>(players->objectAtIndex(static_cast<int>(index)));
}

/// The first player who fits, or null.
template <class Test> PlayerData* findPlayer(const Array& players, const Test& fits)
{
    for (engine::Object* const object : players)
        if (auto* const player = dynamic_cast<PlayerData*>(object); player && fits(*player))
            return player;
    return nullptr;
}

/// Does something with every player.
template <class Work> void forEachPlayer(const Array* players, const Work& work)
{
    // The count is read again at each step, and a null array counts as empty, so callers needn't
    // test it.
    for (int i = 0; players && i < players->count(); ++i)
        if (auto* const player = dynamic_cast<PlayerData*>(players->objectAtIndex(i)))
            work(*player);
}

// The arrays are emptied first because the map and both sorted lists are derived from them; in
// another order the old neighbours would be put back.
const OnPlayerChange forgetNeighbors(
    []
    {
        CNeighborList& neighbors = *CNeighborList::sharedNeighborList();
        neighbors.getNeighborList()->removeAll();
        neighbors.getRecentNeighborList()->removeAll();
        neighbors.updateNeighborMap();
        neighbors.partitionNeighborList(); // what the panel shows
        neighbors.forgetCloseFriendRequests();
        controllers()->getNeighborController()->setNeighborListRefreshTime(0); // the panel asks for the new ones
        GlobalData::instance()->getPlayerData()->setNeighborsCount(0);
    });
}

CNeighborList* CNeighborList::sharedNeighborList()
{
    if (!shared)
        shared = new CNeighborList;
    return shared;
}

// Pointers from sharedNeighborList() dangle after this. The next call there makes a new, empty
// list without the two sorted ones.
void CNeighborList::purgeNeighborList()
{
    delete shared;
    shared = nullptr;
}

CNeighborList::CNeighborList()
    : m_neighbors(Ref<Array>::adopt(new Array)), m_recentNeighbors(Ref<Array>::adopt(new Array))
{
    // Friends' pictures and the gift history may come after the neighbours. These slots then bring
    // the records that are already here up to date.
    getApp()->getEventCenter()->sigGotGameFriends.connect(this, &CNeighborList::updatePlayerDataFromGlobalData);
    getApp()->getEventCenter()->sigGiftHistoryParsed.connect(this, &CNeighborList::setGiftHistory);
}

// Defined here, where CNeighborListWithSorting is a complete type: the header only declares it,
// and unique_ptr needs the full type to delete it.
CNeighborList::~CNeighborList() = default;

// Everyone

unsigned CNeighborList::getNeighborsCount() const
{
    return static_cast<unsigned>(m_neighbors->count());
}

// Both counts become signed before the subtraction, so the result can't wrap around. With 12
// neighbours, 3 of them temporary, it gives 9.
int CNeighborList::getPermanentNeighborsCount() const
{
    return static_cast<int>(getNeighborsCount()) - static_cast<int>(getTemporaryNeighborNum());
}

// Counts from the two sorted lists, not from m_neighbors, so it is 0 until the first partition
// even if the array is filled.
unsigned CNeighborList::getNeighborsCountWithoutNPC() const
{
    return (m_closeFriends ? m_closeFriends->getNeighborsCountWithoutNPC() : 0) +
           (m_normalNeighbors ? m_normalNeighbors->getNeighborsCountWithoutNPC() : 0);
}

// Close friends aren't looked at: temporary neighbours are expected among the normal ones.
unsigned CNeighborList::getTemporaryNeighborNum() const
{
    return m_normalNeighbors ? m_normalNeighbors->getTemporaryNeighborNum() : 0;
}

PlayerData* CNeighborList::getNeighborByIndex(unsigned index) const
{
    return playerAt(m_neighbors.get(), index);
}

PlayerData* CNeighborList::getRecentNeighborByIndex(unsigned index) const
{
    return playerAt(m_recentNeighbors.get(), index);
}

PlayerData* CNeighborList::getNeighborByUid(const char* uid) const
{
    return uid ? findPlayer(*m_neighbors, [&](const PlayerData& player) { return player.getUid() == uid; }) : nullptr;
}

PlayerData* CNeighborList::getNeighborByIntId(int64_t id) const
{
    return findPlayer(*m_neighbors, [&](const PlayerData& player) { return player.getIntUserId() == id; });
}

// A lookup in the map instead of a walk through the array. A neighbour who joined the array after
// the last updateNeighborMap() isn't found here, while getNeighborByIntId() finds him.
PlayerData* CNeighborList::getPlayer(int64_t id) const
{
    const auto found = m_players.find(id);
    return found != m_players.end() ? found->second.get() : nullptr;
}

PlayerData* CNeighborList::getBuddyByUid(const char* uid) const
{
    return m_closeFriends ? m_closeFriends->getNeighborByUid(uid) : nullptr;
}

// The map holds references of its own, so a removed player stays alive and can be found until this
// runs again. If two entries share an id, the later one wins.
void CNeighborList::updateNeighborMap()
{
    m_players.clear();
    forEachPlayer(m_neighbors.get(), [this](PlayerData& player) { m_players[player.getIntUserId()] = &player; });
}

// The current neighbour

NeighborData* CNeighborList::neighbor() const
{
    // Static in the function and not a member, so deleting the shared list leaves the record as it
    // is.
    static Zentik::Lasting<NeighborData> current;
    return current.get();
}

// The player's own isBuddy() picks the list, which then searches by uid. Another object with the
// same uid will do, but if its flag differs from that of the kept record, the search runs in the
// wrong list and gives false.
bool CNeighborList::neighbor(PlayerData* player)
{
    CNeighborListWithSorting* const list = player ? getListWithSorting(player->isBuddy()) : nullptr;
    return list && list->setCurrentNeighbor(player);
}

// Searches by uid among all neighbours, so it is also null when the record is of someone who isn't
// a neighbour.
PlayerData* CNeighborList::getCurrentNeighbor() const
{
    // The index in the record may be that of an earlier order.
    return neighbor()->getUid().empty() ? nullptr : getNeighborByUid(neighbor()->getUid().c_str());
}

// An empty uid means that nobody is current. Without that test a player whose uid is empty would
// match the empty record.
bool CNeighborList::isCurrentNeighbor(const PlayerData* player) const
{
    return player && !neighbor()->getUid().empty() && player->getUid() == neighbor()->getUid();
}

// The walk stays in the list that the current neighbour belongs to, even while the panel shows the
// other one.
NeighborData* CNeighborList::getNextNeighbor()
{
    CNeighborListWithSorting* const list = getListWithSorting(neighbor()->isBuddy());
    return list ? list->getNextNeighbor() : nullptr;
}

int CNeighborList::getCurrentNeighborSortedIdx() const
{
    return isShowingListIncludeCurrentNeighbor() && getShowingNeighborList()
               ? getShowingNeighborList()->getCurrentNeighborSortedIdx()
               : -1;
}

// The shown list

CNeighborListWithSorting* CNeighborList::getListWithSorting(bool closeFriends) const
{
    return closeFriends ? m_closeFriends.get() : m_normalNeighbors.get();
}

// The flag has to change first, since both the shown list and the test for the current neighbour
// read it. A list that already has this rule isn't sorted again.
void CNeighborList::switchToMiyou(bool closeFriends)
{
    m_isShowingMiyou = closeFriends;
    if (CNeighborListWithSorting* const list = getShowingNeighborList())
        list->setSortingRule(m_sortingRule, isShowingListIncludeCurrentNeighbor());
}

// Two conditions: GlobalData says that we are at a neighbour's, and the neighbour in the record is
// of the shown kind. Sorting uses the answer to decide whether to look for the current neighbour's
// new index.
bool CNeighborList::isShowingListIncludeCurrentNeighbor() const
{
    return GlobalData::instance()->isNeighbor() && neighbor()->isBuddy() == m_isShowingMiyou;
}

PlayerData* CNeighborList::getNeighborBySortedIndex(unsigned sortedIndex) const
{
    const CNeighborListWithSorting* const list = getShowingNeighborList();
    return list ? list->getNeighborBySortedIndex(sortedIndex) : nullptr;
}

PlayerData* CNeighborList::getNeighborBySortedIndexForLayer(unsigned sortedIndex) const
{
    const CNeighborListWithSorting* const list = getShowingNeighborList();
    return list ? list->getNeighborBySortedIndexForLayer(sortedIndex) : nullptr;
}

PlayerData* CNeighborList::getNeighborByShowingListIndex(unsigned index) const
{
    const CNeighborListWithSorting* const list = getShowingNeighborList();
    return list ? list->getNeighborByIndex(index) : nullptr;
}

// Remembered for both lists, but applied to the shown one alone. The other gets it in
// switchToMiyou(); setIsShowingMiyou() doesn't sort.
void CNeighborList::setSortingRule(NeighborsSortingRules rule)
{
    m_sortingRule = rule;
    if (CNeighborListWithSorting* const list = getShowingNeighborList())
        list->setSortingRule(rule, isShowingListIncludeCurrentNeighbor());
}

bool CNeighborList::initSortingRule()
{
    const int kept = engine::UserDefaults::instance()->getInt(KEY_NEIGHBORS_SORTING_RULE, BY_FAVORITE);
    // The number is cast to a rule only after this test. The rules that can be chosen run from 1
    // to 9, so a kept 12 becomes BY_FAVORITE.
    const bool isKnown = kept >= 1 && kept <= s_nSortingRulesNum;
    setSortingRule(isKnown ? static_cast<NeighborsSortingRules>(kept) : BY_FAVORITE);
    return true;
}

std::vector<NeighborsSortingRules> CNeighborList::getSortingRules()
{
    std::vector<NeighborsSortingRules> rules;
    for (int rule = 1; rule <= s_nSortingRulesNum; ++rule)
        rules.push_back(static_cast<NeighborsSortingRules>(rule));
    return rules;
}

// The direction is one static setting, common to both lists.
bool CNeighborList::getIsReverseSort()
{
    return CNeighborListWithSorting::getIsReverseSort();
}

void CNeighborList::setIsReverseSort(bool reverse)
{
    CNeighborListWithSorting::setIsReverseSort(reverse);
}

// The results stay in the list that was searched. After a switch, getSearchedNeighbor() and
// getSearchedNeighborsCount() read the results of the other list.
void CNeighborList::searchNeighbors(const std::string& keyword)
{
    if (CNeighborListWithSorting* const list = getShowingNeighborList())
        list->searchNeighbors(keyword);
}

PlayerData* CNeighborList::getSearchedNeighbor(unsigned index) const
{
    const CNeighborListWithSorting* const list = getShowingNeighborList();
    return list ? list->getSearchedNeighbor(index) : nullptr;
}

unsigned CNeighborList::getSearchedNeighborsCount() const
{
    const CNeighborListWithSorting* const list = getShowingNeighborList();
    return list ? list->getSearchedNeighborsCount() : 0;
}

// One index over both lists

int CNeighborList::getNeighborSortedIdxOfAll(const char* uid) const
{
    // How many real players stand in the lists already passed. Close friends come first, as in
    // getNeighborBySortedIndexOfAll(); the two loops must keep the same order.
    int before = 0;
    for (const CNeighborListWithSorting* const list : {m_closeFriends.get(), m_normalNeighbors.get()})
    {
        if (!list)
            continue;
        // In forward order the built-in neighbours at the front are taken off. With 4 real close
        // friends, and one built-in neighbour in the normal list, the normal neighbour at index 3
        // gets 4 + 3 - 1 = 6.
        if (const int index = list->getNeighborIndexByUid(uid); index >= 0)
            return before + index - (getIsReverseSort() ? 0 : static_cast<int>(list->getNPCNum()));
        before += static_cast<int>(list->getNeighborsCountWithoutNPC());
    }
    return -1;
}

PlayerData* CNeighborList::getNeighborBySortedIndexOfAll(int index) const
{
    for (const CNeighborListWithSorting* const list : {m_closeFriends.get(), m_normalNeighbors.get()})
    {
        // A negative index matches no list and ends as null.
        if (!list || index < 0)
            continue;
        // The way back in forward order, with the same numbers: 6 isn't below the 4 close friends,
        // so 2 is left for the normal list, and one built-in neighbour in front makes it index 3.
        const int count = static_cast<int>(list->getNeighborsCountWithoutNPC());
        if (index < count)
            return list->getNeighborBySortedIndex(static_cast<unsigned>(index) +
                                                  (getIsReverseSort() ? 0 : list->getNPCNum()));
        index -= count;
    }
    return nullptr;
}

// Changes

void CNeighborList::addNeighbor(PlayerData* player)
{
    if (!player)
        return;
    // The record that is already kept wins over the one passed in: of a known player only the
    // friendship points are taken over, and pointers to the kept record stay good.
    Ref<PlayerData> neighbor = getNeighborByUid(player->getUid().c_str());
    if (neighbor)
        neighbor->setRelationExp(player->getRelationExp(), true);
    else
    {
        neighbor = player;
        m_neighbors->addObject(player);
    }
    forgetAnsweredRequest(*neighbor);
    // isBuddy() is read after the points have changed, since that change can move the player from
    // one list to the other. Left in both, he would be counted twice in
    // getNeighborsCountWithoutNPC().
    if (CNeighborListWithSorting* const other = getListWithSorting(!neighbor->isBuddy()))
        other->removeNeighbor(neighbor.get());
    // Puts him at the end of the list without sorting it.
    if (CNeighborListWithSorting* const list = getListWithSorting(neighbor->isBuddy()))
        list->addNeighbor(neighbor.get());
    GlobalData::instance()->getPlayerData()->setNeighborsCount(m_neighbors->count());
}

// An index without a player still raises the event here. For a player who is found, the other
// overload raises it after the change.
void CNeighborList::removeNeighbor(unsigned sortedIndex)
{
    if (PlayerData* const player = getNeighborBySortedIndex(sortedIndex))
        removeNeighbor(player);
    else
        controllers()->getNeighborController()->callNeighborLuaEvent(kRemoveNeighbor);
}

void CNeighborList::removeNeighbor(PlayerData* player)
{
    // The argument may be another object with the same uid, so the kept record is looked up. The
    // reference keeps it alive while the arrays and the map let go of it.
    const Ref<PlayerData> neighbor = player ? getNeighborByUid(player->getUid().c_str()) : nullptr;
    if (!neighbor)
        return;
    if (neighbor->isBuddy())
    {
        // With the points at 0 addNeighbor() finds the same record again, and moves it to the list
        // that isBuddy() now names. The player stays in m_neighbors, so the count doesn't change.
        neighbor->setRelationExp(0, true);
        addNeighbor(neighbor.get());
    }
    else
    {
        if (m_normalNeighbors)
            m_normalNeighbors->removeNeighbor(neighbor.get());
        m_neighbors->removeObject(neighbor.get());
        m_recentNeighbors->removeObject(neighbor.get());
        // Without this getPlayer() would go on finding the removed neighbour.
        updateNeighborMap();
        GlobalData::instance()->getPlayerData()->setNeighborsCount(m_neighbors->count());
    }
    // Comes last, so that handlers see the lists and the count after the change.
    controllers()->getNeighborController()->callNeighborLuaEvent(kRemoveNeighbor);
}

bool CNeighborList::partitionNeighborList()
{
    // clear() also sets a list's rule back to BY_NOTHING. Otherwise setSortingRule() below would
    // see the rule it already has and leave the new content unsorted.
    for (std::unique_ptr<CNeighborListWithSorting>* const list : {&m_closeFriends, &m_normalNeighbors})
        if (*list)
            (*list)->clear();
        else
            *list = std::make_unique<CNeighborListWithSorting>();

    const auto closeFriends = Ref<Array>::adopt(new Array);
    const auto others = Ref<Array>::adopt(new Array);
    forEachPlayer(m_neighbors.get(),
                  [&](PlayerData& player)
                  {
                      // The record of the current neighbour is separate from the list's entry, so
                      // it has to be given the new points.
                      if (isCurrentNeighbor(&player))
                          neighbor()->setRelationExp(player.getRelationExp(), true);
                      // Covers the case where the gift history came before the neighbours. If it
                      // comes later, setGiftHistory() does the same.
                      setGiftHistoryIfNeed(&player);
                      forgetAnsweredRequest(player);
                      (player.isBuddy() ? closeFriends : others)->addObject(&player);
                  });
    // A new array takes the place of the old one, so a pointer kept from getNeighborList() is out
    // of date after this. The two parts hold the players meanwhile.
    m_neighbors = Ref<Array>::adopt(new Array);
    for (const Array* const part : {others.get(), closeFriends.get()})
        forEachPlayer(part, [this](PlayerData& player) { m_neighbors->addObject(&player); });
    m_normalNeighbors->setNeighbroList(others.get());
    m_closeFriends->setNeighbroList(closeFriends.get());

    // Both lists exist by now, so the shown one needs no test. The hidden one stays unsorted until
    // switchToMiyou() shows it.
    getShowingNeighborList()->setSortingRule(m_sortingRule, isShowingListIncludeCurrentNeighbor());
    return true;
}

void CNeighborList::updatePlayerDataFromGlobalData()
{
    const Array* const friends = GlobalData::instance()->gameFriends.get();
    forEachPlayer(friends,
                  [this](const PlayerData& friendPlayer)
                  {
                      // Without this, a friend with no platform id would give his picture to each
                      // neighbour who has none either.
                      if (friendPlayer.getPlatformId().empty())
                          return;
                      forEachPlayer(m_neighbors.get(),
                                    [&](PlayerData& neighbor)
                                    {
                                        if (neighbor.getPlatformId() == friendPlayer.getPlatformId())
                                            neighbor.setPic(friendPlayer.getPic());
                                    });
                  });
}

void CNeighborList::setGiftHistory()
{
    forEachPlayer(m_neighbors.get(), [this](PlayerData& player) { setGiftHistoryIfNeed(&player); });
}

// Leaves the marks as they were unless GlobalData says that we are at a neighbour's.
void CNeighborList::setGiftHistoryIfNeed(PlayerData* player)
{
    if (!player || !GlobalData::instance()->isNeighbor())
        return;
    const CGiftHistory& today = *CGiftHistory::shareInstance();
    player->setIsSendGift(today.isSendFreeGift(player->getUid()));
    player->setIsWishGift(today.isWishFreeGift(player->getUid()));
    player->setIsSendSpecialGift(today.isSendCustomGift(player->getUid()));
    player->setIsWishSpecialGift(today.isWishCustomGift(player->getUid()));
}

// Takes back the marks of free gifts only; those of special gifts stay.
void CNeighborList::clearWishGiftHistory()
{
    forEachPlayer(m_neighbors.get(),
                  [](PlayerData& player)
                  {
                      player.setIsSendGift(false);
                      player.setIsWishGift(false);
                  });
}

// Close friends to be

void CNeighborList::recordNeighborsRequestCloseFriend(const std::map<std::string, bool>& uids)
{
    // Only requests that were sent are recorded, so being in the map is enough for
    // closeFriendRequesHasSend(). A false doesn't erase an earlier true.
    for (const auto& [uid, isSent] : uids)
        if (isSent)
            m_closeFriendRequests[uid] = true;
}

void CNeighborList::forgetAnsweredRequest(const PlayerData& player)
{
    if (player.isBuddy())
        m_closeFriendRequests.erase(player.getUid());
}

bool CNeighborList::closeFriendRequesHasSend(const std::string& uid) const
{
    return m_closeFriendRequests.contains(uid);
}

// Null means that there is no list yet, an empty array that nobody fits. Left out are built-in and
// temporary neighbours, those below the unlock level and those already asked.
Array* CNeighborList::getCloseFriendCandidates() const
{
    if (!m_normalNeighbors)
        return nullptr;
    Array* const candidates = Array::create();
    const int level = controllers()->getNeighborController()->getCloseFriendUnlockLevel();
    forEachPlayer(m_normalNeighbors->getNeighborList(),
                  [&](PlayerData& player)
                  {
                      if (!player.getIsNpc() && !player.getIsTemporaryNeighbor() && player.getLevel() >= level &&
                          !closeFriendRequesHasSend(player.getUid()))
                          candidates->addObject(&player);
                  });
    return candidates;
}

// Built-in neighbours don't count. Reaching the limit is enough: with a limit of 20, the 20th
// close friend makes it true.
bool CNeighborList::isCloseFriendReachLimit() const
{
    const int count = m_closeFriends ? static_cast<int>(m_closeFriends->getNeighborsCountWithoutNPC()) : 0;
    return count >= controllers()->getNeighborController()->getCloseFriendLimit();
}

void CNeighborList::sendTemporaryNeighborAddRequest()
{
    if (m_normalNeighbors)
        m_normalNeighbors->sendTemporaryNeighborAddRequest();
}
