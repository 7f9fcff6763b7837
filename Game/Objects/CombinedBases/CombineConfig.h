#pragma once

#include <vector>

namespace engine
{
class Array;
}

/// A part that fits a slot of a base.
struct ChildItemConfig
{
    int m_nId = 0;
    int m_nSlotIdx = 0; ///< from 1
    int m_nExtraCharmPoint = 0;
};

/// Size of a base at one upgrade level.
struct MapProperty
{
    int size_x = 0;
    int size_y = 0;
    int offset_x = 0;
    int offset_y = 0;
};

/// What a by-product plug-in yields, and how often.
struct MachineByProductConfig
{
    int id = 0;        ///< of the by-product, 0 for the product itself
    int triger_id = 0; ///< only with this product, 0 for any
    int save_time = 0; ///< collections after which one is certain
    int chance = 0;    ///< percent
};

/// Which slot of a machine base holds machine and plug-ins.
enum SuperMachineSlot : int
{
    SuperMachineSlotMachine = 1,
    SuperMachineSlotCapacity = 2,
    SuperMachineSlotInputOutput = 3,
    SuperMachineSlotTheme = 4,
    SuperMachineSlotByProduct = 5
};

/// Which parts fit the slots of one kind of base. Slots are counted from 1.
class CombineConfig
{
public:
    explicit CombineConfig(int baseItemId, int posType = 1) : m_baseId(baseItemId), m_posType(posType) {}

    int getBaseId() const { return m_baseId; }
    /// The highest slot that takes anything.
    int getSlotCount() const { return m_slotCount; }
    void setPosType(int type) { m_posType = type; }
    bool isPositionedByBasesprite() const { return m_posType == 0; }
    /// It holds a machine with plug-ins.
    bool isSuperMachine() const { return m_isSuperMachine; }
    void setIsSuperMachine(bool is) { m_isSuperMachine = is; }

    void addChildItem(int itemId, int slot, int extraCharm);
    bool isChildItem(int itemId) const;
    /// Null when it doesn't fit there.
    const ChildItemConfig* getChildItemConfig(int itemId, int slot) const;
    int getChildItemExtraCP(int itemId, int slot) const;
    /// The first that takes the item, 0 for none.
    int getSlotIdx(int itemId) const;
    /// Whether there are any.
    bool getChildItemSlotIdx(int itemId, std::vector<int>& slots) const;
    bool getItemsVectorOnSlot(int slot, std::vector<int>& itemIds) const;
    /// The ids as texts, or null.
    engine::Array* getItemsOnSlot(int slot) const;
    /// 0 for none.
    int getOneChildIdOfSlot(int slot) const;

    /// Items that play one animation together.
    const std::vector<std::vector<int>>& getAnimationCombinations() const { return m_combinations; }
    void addAnimationCombinations(const std::vector<int>& itemIds) { m_combinations.push_back(itemIds); }

private:
    int m_baseId;
    int m_posType;
    int m_slotCount = 0;
    bool m_isSuperMachine = false;
    std::vector<ChildItemConfig> m_children;
    std::vector<std::vector<int>> m_combinations;
};
