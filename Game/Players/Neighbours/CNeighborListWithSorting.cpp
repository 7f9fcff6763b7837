/*
 * Holds one list of neighbours in sorted order and walks from one visited neighbour to the next.
 * The index arithmetic relies on built-in neighbours standing first and, for the reverse order, on
 * temporary ones standing last. Reversing moves nothing: getNeighborIndexBySortedIndex() turns a
 * shown index into a stored one. m_currentIndex and m_nextIndex are stored indexes, so sorting and
 * removing have to adjust them. The record of the current neighbour is shared with the other list
 * through CNeighborList, and sorting works only while this list is the one shown.
 */
#include "Game/Players/Neighbours/CNeighborListWithSorting.h"

#include "Engine/Files/UserDefaults.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Players/Neighbours/CNeighborController.h"
#include "Game/Players/Neighbours/CNeighborList.h"
#include "Game/Players/Neighbours/NeighborData.h"
#include "Game/Players/Neighbours/NeighborSortingAlgorithms.h"

#include <algorithm>
#include <string_view>
#include <vector>

using engine::Array;
using engine::Ref;

namespace
{
// Callers rely on null for an index outside the list: getNPCNum() walks until it gets one, and
// getNeighborByUid() passes -1 for a uid that isn't there.
PlayerData* playerAt(const Array* players, int index)
{
    return players ? dynamic_cast<PlayerData*>(players->objectAtIndex(index)) : nullptr;
}

void makeEmpty(Ref<Array>& players)
{
    players = Ref<Array>::adopt(new Array);
}
}

CNeighborListWithSorting::CNeighborListWithSorting(Array* neighbors) : m_neighbors(neighbors) {}

CNeighborListWithSorting::~CNeighborListWithSorting() = default;

unsigned CNeighborListWithSorting::getNeighborsCount() const
{
    return m_neighbors ? static_cast<unsigned>(m_neighbors->count()) : 0;
}

// Can't wrap below zero, since getNPCNum() counts entries of this same list.
unsigned CNeighborListWithSorting::getNeighborsCountWithoutNPC() const
{
    return getNeighborsCount() - getNPCNum();
}

// Counts the built-in neighbours at the front and stops at the first real player. One who stood
// further back would be missed, so the order must keep them first.
unsigned CNeighborListWithSorting::getNPCNum() const
{
    unsigned count = 0;
    while (const PlayerData* const neighbor = getNeighborByIndex(count))
    {
        if (!neighbor->getIsNpc())
            break;
        ++count;
    }
    return count;
}

unsigned CNeighborListWithSorting::getTemporaryNeighborNum() const
{
    unsigned count = 0;
    for (unsigned i = 0; i < getNeighborsCount(); ++i)
        if (const PlayerData* const neighbor = getNeighborByIndex(i))
            count += neighbor->getIsTemporaryNeighbor() ? 1 : 0;
    return count;
}

// BY_NOTHING makes the next setSortingRule() sort even if the rule is the same as before.
// m_currentIndex is set directly and not by setCurrentNeighborIdx(), so the shared record keeps
// its index.
void CNeighborListWithSorting::clear()
{
    m_neighbors = nullptr;
    m_relationOrder = nullptr;
    m_birthdays = nullptr;
    m_searched = nullptr;
    m_sortingRule = BY_NOTHING;
    m_currentIndex = -1;
    m_nextIndex = 0;
}

PlayerData* CNeighborListWithSorting::getNeighborByIndex(unsigned index) const
{
    return playerAt(m_neighbors.get(), static_cast<int>(index));
}

int CNeighborListWithSorting::getNeighborIndexByUid(const char* uid) const
{
    for (unsigned i = 0; uid && i < getNeighborsCount(); ++i)
        if (const PlayerData* const neighbor = getNeighborByIndex(i); neighbor && neighbor->getUid() == uid)
            return static_cast<int>(i);
    return -1;
}

PlayerData* CNeighborListWithSorting::getNeighborByUid(const char* uid) const
{
    return playerAt(m_neighbors.get(), getNeighborIndexByUid(uid));
}

// Sorting

void CNeighborListWithSorting::setSortingRule(NeighborsSortingRules rule, bool includeCurrent)
{
    // The same rule again does nothing, even if neighbours were added meanwhile. To have them
    // sorted by it, clear and refill the list first, as partitionNeighborList() does.
    if (rule == m_sortingRule)
        return;
    // Has to be stored before the sort, which takes its comparison from it.
    m_sortingRule = rule;
    if (rule == BY_NOTHING)
        return;
    // Only what the player chose: cleaning sorts in its own way meanwhile.
    if (rule <= CNeighborList::s_nSortingRulesNum)
    {
        engine::UserDefaults::instance()->setInt(KEY_NEIGHBORS_SORTING_RULE, rule);
        engine::UserDefaults::instance()->flush();
    }
    sortNeighborList(includeCurrent);
}

void CNeighborListWithSorting::sortNeighborList(bool includeCurrent)
{
    // The comparisons know only the list that is shown.
    const CNeighborList& all = *CNeighborList::sharedNeighborList();
    // The rule is already stored when this returns, so a list should be made the shown one before
    // it is given a rule.
    if (all.getShowingNeighborList() != this)
        return;
    // Indexes into the present m_neighbors, in the order they are to have. The array must stay as
    // it is until the loop below has read them all.
    std::vector<unsigned> order;
    NeighborSortingAlgorithms::sortedNeighbourList(order, NeighborSortingAlgorithms::getCompareMethod(m_sortingRule));

    if (includeCurrent)
    {
        // If the current neighbour isn't in this list, the index stays at -1 and the walk starts
        // from the front.
        setCurrentNeighborIdx(-1);
        m_nextIndex = 0;
    }
    const auto sorted = Ref<Array>::adopt(new Array);
    makeEmpty(m_birthdays);
    for (const unsigned index : order)
    {
        PlayerData* const neighbor = getNeighborByIndex(index);
        if (includeCurrent && all.isCurrentNeighbor(neighbor))
        {
            // The count before adding is his new index. With three neighbours placed before him he
            // gets 3, and the walk goes on at 4.
            setCurrentNeighborIdx(sorted->count());
            m_nextIndex = sorted->count() + 1;
        }
        sorted->addObject(neighbor);
        // The birthday view shows the built-in neighbours too, whatever the day.
        if (neighbor->getIsNpc() || neighbor->isBirthDay())
            m_birthdays->addObject(neighbor);
    }
    m_neighbors = sorted;
}

// Built-in neighbours keep their places, and the regular and the temporary ones are mirrored each
// within their own range. With 2 built-in, 5 regular and 3 temporary neighbours, regularEnd is 7:
// shown 2 is stored 6 and shown 6 is stored 2, while 7 and 9 change places. An index past the end
// is returned unchanged.
unsigned CNeighborListWithSorting::getNeighborIndexBySortedIndex(unsigned sortedIndex) const
{
    const unsigned builtIn = getNPCNum();
    if (!m_isReverseSort || sortedIndex < builtIn || sortedIndex >= getNeighborsCount())
        return sortedIndex;
    const unsigned regularEnd = getNeighborsCount() - getTemporaryNeighborNum();
    return sortedIndex < regularEnd ? builtIn + regularEnd - 1 - sortedIndex
                                    : getNeighborsCount() + regularEnd - 1 - sortedIndex;
}

PlayerData* CNeighborListWithSorting::getNeighborBySortedIndex(unsigned sortedIndex) const
{
    return getNeighborByIndex(getNeighborIndexBySortedIndex(sortedIndex));
}

// The birthday view has an array of its own and ignores the reverse order.
// getNeighborsCountForLayer() makes the same choice, so index and count belong together.
PlayerData* CNeighborListWithSorting::getNeighborBySortedIndexForLayer(unsigned sortedIndex) const
{
    return m_sortingRule == BY_BIRTHDAY ? playerAt(m_birthdays.get(), static_cast<int>(sortedIndex))
                                        : getNeighborBySortedIndex(sortedIndex);
}

unsigned CNeighborListWithSorting::getNeighborsCountForLayer() const
{
    if (m_sortingRule != BY_BIRTHDAY)
        return getNeighborsCount();
    return m_birthdays ? static_cast<unsigned>(m_birthdays->count()) : 0;
}

// Fills m_relationOrder and leaves m_neighbors alone. If this list isn't the shown one, the order
// stays empty and so does the result.
void CNeighborListWithSorting::resortListInOrder(int minLevel)
{
    std::vector<unsigned> order;
    if (CNeighborList::sharedNeighborList()->getShowingNeighborList() == this)
        NeighborSortingAlgorithms::sortedNeighbourList(order, NeighborSortingAlgorithms::isGreateThanByRelationExp);

    // Friendship rises along the order: those of the level are its end.
    const auto isBelow = [&](unsigned index)
    {
        const int exp = getNeighborByIndex(index)->getRelationExp();
        return controllers()->getNeighborController()->getCloseFriendLevel(exp) < minLevel;
    };
    // Searching from the back finds the last neighbour below the level, and base() points just
    // behind him. Levels 1, 1, 2, 3, 3 with minLevel 2 become 2, 3, 3, 1, 1. If everyone or no one
    // has the level, the rotation changes nothing.
    const auto reached = std::find_if(order.rbegin(), order.rend(), isBelow).base();
    std::rotate(order.begin(), reached, order.end());

    makeEmpty(m_relationOrder);
    for (const unsigned index : order)
        m_relationOrder->addObject(getNeighborByIndex(index));
}

PlayerData* CNeighborListWithSorting::getNeighborInRelationExpOrderByIndex(unsigned index) const
{
    return playerAt(m_relationOrder.get(), static_cast<int>(index));
}

// The current neighbour

NeighborData* CNeighborListWithSorting::getCurrentNeighbor() const
{
    return CNeighborList::sharedNeighborList()->neighbor();
}

// The record is filled from this list's own entry, not from the argument, which only lends its
// uid. Someone who isn't in the list leaves everything as it was.
bool CNeighborListWithSorting::setCurrentNeighbor(PlayerData* player)
{
    const int index = player ? getNeighborIndexByUid(player->getUid().c_str()) : -1;
    if (index < 0)
        return false;
    getCurrentNeighbor()->setPlayerData(getNeighborByIndex(static_cast<unsigned>(index)));
    setCurrentNeighborIdx(index);
    // May be one past the end; getNextNeighbor() wraps it.
    m_nextIndex = index + 1;
    return true;
}

// Changes both copies of the index together. Assigning m_currentIndex alone leaves the shared
// record with the old one.
void CNeighborListWithSorting::setCurrentNeighborIdx(int index)
{
    m_currentIndex = index;
    getCurrentNeighbor()->setNeighborIndex(index);
}

int CNeighborListWithSorting::getCurrentNeighborSortedIdx() const
{
    // An index of -1, when there is no current neighbour, lies below the built-in ones and is
    // returned as it is.
    const int index = getCurrentNeighbor()->getNeighborIndex();
    const int builtIn = static_cast<int>(getNPCNum());
    const int count = static_cast<int>(getNeighborsCount());
    return m_isReverseSort && index >= builtIn ? count + builtIn - 1 - index : index;
}

NeighborData* CNeighborListWithSorting::getNextNeighbor()
{
    const int count = static_cast<int>(getNeighborsCount());
    const int builtIn = static_cast<int>(getNPCNum());
    const int current = getCurrentNeighbor()->getNeighborIndex();

    // Reversed, the walk goes down through everyone, then up through the built-in neighbours.
    int index = 0;
    // With 2 built-in neighbours among 7, the reversed walk from index 6 goes 5, 4, 3, 2, then 0,
    // 1 and back to 6.
    PlayerData* next = nullptr;
    if (!m_isReverseSort || current < builtIn - 1)
        next = getNextNeighbor(index);
    else if (current == builtIn - 1)
        next = getNeighborByIndex(static_cast<unsigned>(index = count - 1));
    else if (current == builtIn && builtIn >= 1)
        next = getNeighborByIndex(0);
    else
        next = getPreNeighbor(index);
    // Returns before the record is touched. Past this point the list has at least one entry, so
    // the modulo below doesn't divide by zero.
    if (!next)
        return nullptr;

    getCurrentNeighbor()->setPlayerData(next);
    setCurrentNeighborIdx(index);
    m_nextIndex = (index + 1) % count;
    return getCurrentNeighbor();
}

PlayerData* CNeighborListWithSorting::getNextNeighbor(int& index)
{
    const int count = static_cast<int>(getNeighborsCount());
    if (count == 0)
        return nullptr;
    // Removing the current neighbour after the walk has wrapped to 0 leaves -1 here, which would
    // give a negative index.
    m_nextIndex = std::max(0, m_nextIndex);
    index = m_nextIndex % count;
    return getNeighborByIndex(static_cast<unsigned>(index));
}

PlayerData* CNeighborListWithSorting::getPreNeighbor(int& index)
{
    const int count = static_cast<int>(getNeighborsCount());
    if (count == 0)
        return nullptr;
    m_nextIndex = std::max(0, m_nextIndex);
    index = (count + m_nextIndex - 1) % count;
    // m_nextIndex is usually one past the current neighbour, so one step back lands on him again
    // and a second is needed. With 7 neighbours, 5 current and 6 next, the first step gives 5 and
    // the second 4.
    if (CNeighborList::sharedNeighborList()->isCurrentNeighbor(getNeighborByIndex(static_cast<unsigned>(index))))
        index = (count + index - 1) % count;
    return getNeighborByIndex(static_cast<unsigned>(index));
}

// Changes

void CNeighborListWithSorting::addNeighbor(PlayerData* player)
{
    if (!player)
        return;
    // Holds the player in case the list has the last reference, which removeObject() below would
    // drop.
    const Ref<PlayerData> kept = player;
    if (!m_neighbors)
        makeEmpty(m_neighbors);
    // Taking him out first prevents a second entry; a player who is already here moves to the end.
    m_neighbors->removeObject(player);
    m_neighbors->addObject(player);
}

Ref<PlayerData> CNeighborListWithSorting::removeNeighborByIndex(unsigned index)
{
    // Keeps the player alive after the arrays have let go of him, and hands him to the caller.
    const Ref<PlayerData> removed = getNeighborByIndex(index);
    if (!removed)
        return {};
    const int place = static_cast<int>(index);
    // Entries behind the gap move down by one. With 3 current and 4 next, removing 1 gives 2 and
    // 3; removing 3 gives -1 and 3, where the old number 4 then stands. This must come before
    // m_currentIndex changes, since it compares the old value.
    if (m_nextIndex > place || m_currentIndex == place)
        --m_nextIndex;
    if (m_currentIndex > place)
        setCurrentNeighborIdx(m_currentIndex - 1);
    else if (m_currentIndex == place)
        setCurrentNeighborIdx(-1);
    m_neighbors->removeAt(place);
    // Both views hold the player separately and would go on showing him.
    for (Array* const shown : {m_birthdays.get(), m_searched.get()})
        if (shown)
            shown->removeObject(removed.get());
    return removed;
}

// Takes the index as shown, so it has to be translated first when the order is reversed.
Ref<PlayerData> CNeighborListWithSorting::removeNeighbor(unsigned sortedIndex)
{
    return removeNeighborByIndex(getNeighborIndexBySortedIndex(sortedIndex));
}

void CNeighborListWithSorting::removeNeighbor(PlayerData* player)
{
    if (const int index = player ? getNeighborIndexByUid(player->getUid().c_str()) : -1; index >= 0)
        removeNeighborByIndex(static_cast<unsigned>(index));
}

// Search

void CNeighborListWithSorting::searchNeighbors(const std::string& keyword)
{
    // Each search starts from an empty result. An empty keyword finds everyone.
    makeEmpty(m_searched);
    // The keyword is compared as it was passed, against the name as preprocessKeyWord() returns
    // it. Results are in stored order, even when the display is reversed.
    for (unsigned i = 0; i < getNeighborsCount(); ++i)
        if (PlayerData* const neighbor = getNeighborByIndex(i))
            if (GameUtil::preprocessKeyWord(neighbor->getName()).find(keyword) != std::string::npos)
                m_searched->addObject(neighbor);
}

PlayerData* CNeighborListWithSorting::getSearchedNeighbor(unsigned index) const
{
    return playerAt(m_searched.get(), static_cast<int>(index));
}

unsigned CNeighborListWithSorting::getSearchedNeighborsCount() const
{
    return m_searched ? static_cast<unsigned>(m_searched->count()) : 0;
}

// Collects the temporary neighbours who are marked for adding and not sent yet, and passes them on
// in one call.
void CNeighborListWithSorting::sendTemporaryNeighborAddRequest()
{
    std::vector<PlayerData*> chosen;
    for (unsigned i = 0; i < getNeighborsCount(); ++i)
    {
        PlayerData* const neighbor = getNeighborByIndex(i);
        if (!neighbor || !neighbor->getIsTemporaryNeighbor() || !neighbor->getIsTemporaryNeighborAdding() ||
            neighbor->getIsTemporaryNeighborAddingSend())
            continue;
        // Marks him as sent, so that a second call doesn't choose him again.
        neighbor->setIsTemporaryNeighborAddingSend(true);
        chosen.push_back(neighbor);
    }
    if (!chosen.empty())
        controllers()->getNeighborController()->addRandomPlayers(chosen);
}
