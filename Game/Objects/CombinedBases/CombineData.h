#pragma once

#include <map>
#include <vector>

/// Which parts sit in the slots of one placed base. Objects by their ids, -1 for none.
class CombineData
{
public:
    explicit CombineData(int baseOid) : m_baseOid(baseOid) {}

    int getBaseOid() const { return m_baseOid; }
    const std::map<int, int>& getSlotMap() const { return m_slots; }
    int getItemInSlot(int slot) const;
    void attachItemToSlot(int slot, int oid) { m_slots[slot] = oid; }
    /// Whether it was there.
    bool detachItem(int oid);
    int getSlotIdxOfItem(int oid) const;
    bool isObjAttached(int oid) const;
    bool isEmpty() const { return getItemsCount() == 0; }
    int getItemsCount() const;
    int getFirstItem() const;

    /// Slots that are hidden behind one animation.
    std::vector<int>& getGroupSlotVec() { return m_groupSlots; }
    void addGroupSlot(int slot) { m_groupSlots.push_back(slot); }
    void cleanGroupSlotVec() { m_groupSlots.clear(); }

private:
    int m_baseOid;
    std::map<int, int> m_slots;
    std::vector<int> m_groupSlots;
};
