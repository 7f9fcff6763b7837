/*
 * Looks up and counts the parts of a base, treating a slot emptied to -1 like one that was never
 * filled.
 */
#include "Game/Objects/CombinedBases/CombineData.h"

#include <algorithm>

namespace
{
constexpr int none = -1;
}

int CombineData::getItemInSlot(int slot) const
{
    const auto found = m_slots.find(slot);
    return found == m_slots.end() ? none : found->second;
}

bool CombineData::detachItem(int oid)
{
    const int slot = getSlotIdxOfItem(oid);
    if (slot == none)
        return false;
    m_slots[slot] = none;
    return true;
}

int CombineData::getSlotIdxOfItem(int oid) const
{
    // The second test keeps a search for -1 from finding an emptied slot.
    for (const auto& [slot, part] : m_slots)
        if (part == oid && part != none)
            return slot;
    return none;
}

bool CombineData::isObjAttached(int oid) const
{
    return getSlotIdxOfItem(oid) != none;
}

int CombineData::getItemsCount() const
{
    return static_cast<int>(
        std::count_if(m_slots.begin(), m_slots.end(), [](const auto& slot) { return slot.second != none; }));
}

int CombineData::getFirstItem() const
{
    // The map is sorted, so the lowest filled slot wins: {1: -1, 2: 57} gives 57.
    for (const auto& [slot, part] : m_slots)
        if (part != none)
            return part;
    return none;
}
