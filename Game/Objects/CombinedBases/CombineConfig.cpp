/*
 * Holds which parts fit which slots of a base and what extra charm each gives there. Parts lie in
 * one flat list in the order they were added, and the lookups scan it by item, by slot or by both.
 * Slot 0 and item 0 serve as "not found".
 */
#include "Game/Objects/CombinedBases/CombineConfig.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Values.h"

#include <algorithm>
#include <string>

namespace
{
/// One side of the parts whose other side has the value. True when there are any.
bool collect(const std::vector<ChildItemConfig>& parts, int ChildItemConfig::*key, int value,
             int ChildItemConfig::*wanted, std::vector<int>& out)
{
    // Old contents are dropped even when nothing matches. Matches keep the order in which the
    // parts were added.
    out.clear();
    for (const ChildItemConfig& part : parts)
        if (part.*key == value)
            out.push_back(part.*wanted);
    return !out.empty();
}
}

void CombineConfig::addChildItem(int itemId, int slot, int extraCharm)
{
    m_children.push_back({.m_nId = itemId, .m_nSlotIdx = slot, .m_nExtraCharmPoint = extraCharm});
    // This is the highest slot number, not the number of slots in use: parts in slots 1 and 4 give
    // 4.
    m_slotCount = std::max(m_slotCount, slot);
}

bool CombineConfig::isChildItem(int itemId) const
{
    // Relies on slots being numbered from 1, since 0 means that the item has none.
    return getSlotIdx(itemId) != 0;
}

const ChildItemConfig* CombineConfig::getChildItemConfig(int itemId, int slot) const
{
    for (const ChildItemConfig& part : m_children)
        if (part.m_nId == itemId && part.m_nSlotIdx == slot)
            return &part;
    return nullptr;
}

int CombineConfig::getChildItemExtraCP(int itemId, int slot) const
{
    const ChildItemConfig* const part = getChildItemConfig(itemId, slot);
    // An unlisted pair is worth 0, so callers can add and subtract without checking first.
    return part ? part->m_nExtraCharmPoint : 0;
}

int CombineConfig::getSlotIdx(int itemId) const
{
    std::vector<int> slots;
    // An item that fits several slots yields the one added first; getChildItemSlotIdx() gives them
    // all.
    return getChildItemSlotIdx(itemId, slots) ? slots.front() : 0;
}

bool CombineConfig::getChildItemSlotIdx(int itemId, std::vector<int>& slots) const
{
    return collect(m_children, &ChildItemConfig::m_nId, itemId, &ChildItemConfig::m_nSlotIdx, slots);
}

bool CombineConfig::getItemsVectorOnSlot(int slot, std::vector<int>& itemIds) const
{
    return collect(m_children, &ChildItemConfig::m_nSlotIdx, slot, &ChildItemConfig::m_nId, itemIds);
}

engine::Array* CombineConfig::getItemsOnSlot(int slot) const
{
    std::vector<int> itemIds;
    if (!getItemsVectorOnSlot(slot, itemIds))
        return nullptr;
    engine::Array* const texts = engine::Array::create();
    for (const int itemId : itemIds)
        texts->addObject(engine::String::create(std::to_string(itemId)));
    return texts;
}

int CombineConfig::getOneChildIdOfSlot(int slot) const
{
    std::vector<int> itemIds;
    // The part added first stands for the slot.
    return getItemsVectorOnSlot(slot, itemIds) ? itemIds.front() : 0;
}
