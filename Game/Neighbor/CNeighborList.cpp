/*
 * Holds the shared list of neighbours with its lookups, sorting, search and gift history members.
 * Two accessors do real work: sharedNeighborList gives the one list and neighbor() the one current
 * NeighborData, each kept in a function-local static. The constructor creates the two arrays. The
 * other members, besides the defaulted destructor, run NOT_BUILT_YET and return null, zero, false
 * or an empty vector where a result is due.
 */
#include "Game/Neighbor/CNeighborList.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Game/Neighbor/CNeighborListWithSorting.h"
#include "Game/Neighbor/NeighborData.h"
#include "Game/Neighbor/NeighborsSortingRules.h"
#include "Library/Util/Lasting.h"

CNeighborList* CNeighborList::sharedNeighborList()
{
    // The static is set up on the first call, which C++ guarantees to happen once even with
    // several threads. Later calls return the same pointer, so callers must not delete it.
    static Zentik::Lasting<CNeighborList> one;
    return one.get();
}

// Although const, this returns a pointer through which the data can be changed. The object is a
// static and not a member, so any CNeighborList reaches the same one. The overload that takes a
// PlayerData is a different function with a bool result.
NeighborData* CNeighborList::neighbor() const
{
    static Zentik::Lasting<NeighborData> current;
    return current.get();
}

// The static inside sharedNeighborList is not touched here, so pointers taken from it earlier stay
// as they are.
void CNeighborList::purgeNeighborList()
{
    NOT_BUILT_YET;
}

// Both arrays are created in the initialiser list, so they exist before the body runs. Each new
// array goes directly into its Ref, which leaves no bare owning pointer.
CNeighborList::CNeighborList()
    : m_neighbors(engine::Ref<engine::Array>::adopt(new engine::Array)),
      m_recentNeighbors(engine::Ref<engine::Array>::adopt(new engine::Array))
{
    NOT_BUILT_YET;
}

// The Refs let go of their arrays by themselves, so no manual release is needed.
CNeighborList::~CNeighborList() = default;

unsigned int CNeighborList::getNeighborsCount() const
{
    NOT_BUILT_YET;
    return 0;
}

unsigned int CNeighborList::getNeighborsCountWithoutNPC() const
{
    NOT_BUILT_YET;
    return 0;
}

unsigned int CNeighborList::getTemporaryNeighborNum() const
{
    NOT_BUILT_YET;
    return 0;
}

PlayerData* CNeighborList::getNeighborByIndex(unsigned int) const
{
    NOT_BUILT_YET;
    // Null for any index, in line with getNeighborsCount returning zero. Lookups here report a
    // miss by null, so callers must test the result.
    return nullptr;
}

PlayerData* CNeighborList::getRecentNeighborByIndex(unsigned int) const
{
    NOT_BUILT_YET;
    return nullptr;
}

PlayerData* CNeighborList::getNeighborByUid(const char*) const
{
    NOT_BUILT_YET;
    return nullptr;
}

// Takes the id as a 64-bit number, while getNeighborByUid takes it as text; the width matters, as
// a narrower int could cut a large id.
PlayerData* CNeighborList::getNeighborByIntId(int64_t) const
{
    NOT_BUILT_YET;
    return nullptr;
}

PlayerData* CNeighborList::getPlayer(int64_t) const
{
    NOT_BUILT_YET;
    return nullptr;
}

PlayerData* CNeighborList::getBuddyByUid(const char*) const
{
    NOT_BUILT_YET;
    return nullptr;
}

void CNeighborList::updateNeighborMap()
{
    NOT_BUILT_YET;
}

bool CNeighborList::neighbor(PlayerData*)
{
    NOT_BUILT_YET;
    return false;
}

PlayerData* CNeighborList::getCurrentNeighbor() const
{
    NOT_BUILT_YET;
    // Null whatever neighbor() holds: the two do not share their answer.
    return nullptr;
}

bool CNeighborList::isCurrentNeighbor(const PlayerData*) const
{
    NOT_BUILT_YET;
    // False for any player, a null one included, which matches getCurrentNeighbor having none.
    return false;
}

// The result is a NeighborData, unlike the index lookups, which give a PlayerData.
NeighborData* CNeighborList::getNextNeighbor()
{
    NOT_BUILT_YET;
    return nullptr;
}

int CNeighborList::getCurrentNeighborSortedIdx() const
{
    NOT_BUILT_YET;
    return 0;
}

CNeighborListWithSorting* CNeighborList::getListWithSorting(bool) const
{
    NOT_BUILT_YET;
    return nullptr;
}

void CNeighborList::switchToMiyou(bool)
{
    NOT_BUILT_YET;
}

bool CNeighborList::isShowingListIncludeCurrentNeighbor() const
{
    NOT_BUILT_YET;
    return false;
}

PlayerData* CNeighborList::getNeighborBySortedIndex(unsigned int) const
{
    NOT_BUILT_YET;
    return nullptr;
}

PlayerData* CNeighborList::getNeighborBySortedIndexForLayer(unsigned int) const
{
    NOT_BUILT_YET;
    return nullptr;
}

PlayerData* CNeighborList::getNeighborByShowingListIndex(unsigned int) const
{
    NOT_BUILT_YET;
    return nullptr;
}

void CNeighborList::setSortingRule(NeighborsSortingRules)
{
    NOT_BUILT_YET;
}

bool CNeighborList::initSortingRule()
{
    NOT_BUILT_YET;
    return false;
}

std::vector<NeighborsSortingRules> CNeighborList::getSortingRules()
{
    NOT_BUILT_YET;
    // An empty vector, so looping over the rules is fine but taking the first one without a check
    // is not.
    return {};
}

bool CNeighborList::getIsReverseSort()
{
    NOT_BUILT_YET;
    return false;
}

void CNeighborList::setIsReverseSort(bool)
{
    NOT_BUILT_YET;
}

void CNeighborList::searchNeighbors(const std::string&)
{
    NOT_BUILT_YET;
}

PlayerData* CNeighborList::getSearchedNeighbor(unsigned int) const
{
    NOT_BUILT_YET;
    return nullptr;
}

// Use this as the upper bound for getSearchedNeighbor; with zero found, no index is valid.
unsigned int CNeighborList::getSearchedNeighborsCount() const
{
    NOT_BUILT_YET;
    return 0;
}

int CNeighborList::getNeighborSortedIdxOfAll(const char*) const
{
    NOT_BUILT_YET;
    return 0;
}

// The index is signed here, unlike in the other sorted lookups, and matches the int from
// getNeighborSortedIdxOfAll.
PlayerData* CNeighborList::getNeighborBySortedIndexOfAll(int) const
{
    NOT_BUILT_YET;
    return nullptr;
}

void CNeighborList::addNeighbor(PlayerData*)
{
    NOT_BUILT_YET;
}

// A plain 0 fits this overload and the pointer one equally well and does not compile; write 0u to
// remove by index.
void CNeighborList::removeNeighbor(unsigned int)
{
    NOT_BUILT_YET;
}

void CNeighborList::removeNeighbor(PlayerData*)
{
    NOT_BUILT_YET;
}

bool CNeighborList::partitionNeighborList()
{
    NOT_BUILT_YET;
    return false;
}

void CNeighborList::updatePlayerDataFromGlobalData()
{
    NOT_BUILT_YET;
}

void CNeighborList::setGiftHistory()
{
    NOT_BUILT_YET;
}

void CNeighborList::setGiftHistoryIfNeed(PlayerData*)
{
    NOT_BUILT_YET;
}

void CNeighborList::clearWishGiftHistory()
{
    NOT_BUILT_YET;
}

// The map comes by const reference, so the caller's copy stays as it was.
void CNeighborList::recordNeighborsRequestCloseFriend(const std::map<std::string, bool>&)
{
    NOT_BUILT_YET;
}

bool CNeighborList::closeFriendRequesHasSend(const std::string&) const
{
    NOT_BUILT_YET;
    return false;
}

engine::Array* CNeighborList::getCloseFriendCandidates() const
{
    NOT_BUILT_YET;
    // Null and not an empty array, so test it before asking for a count.
    return nullptr;
}

bool CNeighborList::isCloseFriendReachLimit() const
{
    NOT_BUILT_YET;
    return false;
}

void CNeighborList::sendTemporaryNeighborAddRequest()
{
    NOT_BUILT_YET;
}
