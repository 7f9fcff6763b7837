/*
 * Keeps the neighbour array given at construction and answers calls with fixed results. Past the
 * constructor and destructor, the bodies hold the NOT_BUILT_YET marker and, where a value is due,
 * a neutral one: zero for counts and indexes, null for players, false or an empty Ref elsewhere.
 * The bodies read neither m_neighbors nor their arguments, so one call does not affect what
 * another returns, and no order of calls is needed.
 */
#include "Game/Neighbor/CNeighborListWithSorting.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Game/Common/PlayerData.h"
#include "Game/Neighbor/NeighborsSortingRules.h"

// The array is taken as it comes: no null test and no sorting take place here.
CNeighborListWithSorting::CNeighborListWithSorting(engine::Array* neighbors) : m_neighbors(neighbors) {}

// Being defaulted in this file, it destroys the members where PlayerData.h is included. That
// matters to a smart pointer over a type which a header only declares forward.
CNeighborListWithSorting::~CNeighborListWithSorting() = default;

unsigned int CNeighborListWithSorting::getNeighborsCount() const
{
    NOT_BUILT_YET;
    return 0;
}

unsigned int CNeighborListWithSorting::getNeighborsCountWithoutNPC() const
{
    NOT_BUILT_YET;
    return 0;
}

unsigned int CNeighborListWithSorting::getNPCNum() const
{
    NOT_BUILT_YET;
    return 0;
}

unsigned int CNeighborListWithSorting::getTemporaryNeighborNum() const
{
    NOT_BUILT_YET;
    return 0;
}

void CNeighborListWithSorting::clear()
{
    NOT_BUILT_YET;
}

PlayerData* CNeighborListWithSorting::getNeighborByIndex(unsigned int) const
{
    NOT_BUILT_YET;
    return nullptr;
}

// The index is signed, while the lookups by index take an unsigned one. A negative value passed on
// unchecked would wrap: -1 becomes 4294967295 where unsigned int has 32 bits. The 0 returned here
// is the same for a null uid and a real one, so it does not show that a neighbour was found.
int CNeighborListWithSorting::getNeighborIndexByUid(const char*) const
{
    NOT_BUILT_YET;
    return 0;
}

PlayerData* CNeighborListWithSorting::getNeighborByUid(const char*) const
{
    NOT_BUILT_YET;
    return nullptr;
}

void CNeighborListWithSorting::setSortingRule(NeighborsSortingRules, bool)
{
    NOT_BUILT_YET;
}

void CNeighborListWithSorting::sortNeighborList(bool)
{
    NOT_BUILT_YET;
}

unsigned int CNeighborListWithSorting::getNeighborIndexBySortedIndex(unsigned int) const
{
    NOT_BUILT_YET;
    return 0;
}

PlayerData* CNeighborListWithSorting::getNeighborBySortedIndex(unsigned int) const
{
    NOT_BUILT_YET;
    return nullptr;
}

PlayerData* CNeighborListWithSorting::getNeighborBySortedIndexForLayer(unsigned int) const
{
    NOT_BUILT_YET;
    return nullptr;
}

unsigned int CNeighborListWithSorting::getNeighborsCountForLayer() const
{
    NOT_BUILT_YET;
    return 0;
}

void CNeighborListWithSorting::resortListInOrder(int)
{
    NOT_BUILT_YET;
}

PlayerData* CNeighborListWithSorting::getNeighborInRelationExpOrderByIndex(unsigned int) const
{
    NOT_BUILT_YET;
    return nullptr;
}

NeighborData* CNeighborListWithSorting::getCurrentNeighbor() const
{
    NOT_BUILT_YET;
    return nullptr;
}

bool CNeighborListWithSorting::setCurrentNeighbor(PlayerData*)
{
    NOT_BUILT_YET;
    return false;
}

void CNeighborListWithSorting::setCurrentNeighborIdx(int)
{
    NOT_BUILT_YET;
}

int CNeighborListWithSorting::getCurrentNeighborSortedIdx() const
{
    NOT_BUILT_YET;
    return 0;
}

// The argument picks the overload and with it the result type: none gives NeighborData, an int
// gives PlayerData. Both results are null here.
NeighborData* CNeighborListWithSorting::getNextNeighbor()
{
    NOT_BUILT_YET;
    return nullptr;
}

// The index binds by non-const reference, so the caller needs an int variable; a literal does not
// compile. Its value is left as it was passed.
PlayerData* CNeighborListWithSorting::getNextNeighbor(int&)
{
    NOT_BUILT_YET;
    return nullptr;
}

PlayerData* CNeighborListWithSorting::getPreNeighbor(int&)
{
    NOT_BUILT_YET;
    return nullptr;
}

void CNeighborListWithSorting::addNeighbor(PlayerData*)
{
    NOT_BUILT_YET;
}

// A Ref lets the caller hold the removed player on its own account. An empty one means there is
// nothing to take over, so test it before use.
engine::Ref<PlayerData> CNeighborListWithSorting::removeNeighborByIndex(unsigned int)
{
    NOT_BUILT_YET;
    return {};
}

engine::Ref<PlayerData> CNeighborListWithSorting::removeNeighbor(unsigned int)
{
    NOT_BUILT_YET;
    return {};
}

// A plain literal 0 is ambiguous between this overload and the one that takes an unsigned int.
// Write 0u for an index or nullptr for a player.
void CNeighborListWithSorting::removeNeighbor(PlayerData*)
{
    NOT_BUILT_YET;
}

void CNeighborListWithSorting::searchNeighbors(const std::string&)
{
    NOT_BUILT_YET;
}

PlayerData* CNeighborListWithSorting::getSearchedNeighbor(unsigned int) const
{
    NOT_BUILT_YET;
    return nullptr;
}

unsigned int CNeighborListWithSorting::getSearchedNeighborsCount() const
{
    NOT_BUILT_YET;
    return 0;
}

void CNeighborListWithSorting::sendTemporaryNeighborAddRequest()
{
    NOT_BUILT_YET;
}
