#pragma once

#include <cstddef>
#include <string>
#include <vector>

enum UpgradeCondType : int
{
    kRequireInvalid = -1,
    kRequireConsumeItem = 0,
    kRequireConsumeCoins = 1,
    kRequireProduceItem = 2,
    kRequireCollectProduct = 3,
    kRequireEvent = 4
};

/// Something the player must do. What was done so far is counted under its name.
struct UpgradeEvent
{
    std::string name;
    std::string param;
};

/// One condition for the next level.
struct UpgradeCond
{
    int item_id = 0; ///< 0 for coins
    int qty = 0;
    int rp_price = 0; ///< premium currency
    UpgradeEvent event;
    UpgradeCondType type = kRequireInvalid;
};

/// The conditions for the next level of an object.
class UpgradeMaterials
{
public:
    void addUpgardMaterial(const UpgradeCond& condition) { m_conditions.push_back(condition); }
    void clear() { m_conditions.clear(); }
    void reserve(int count) { m_conditions.reserve(static_cast<size_t>(count)); }
    int count() const { return static_cast<int>(m_conditions.size()); }
    /// How many of the item the first condition for it asks for.
    int getRequiredMaterialCount(int itemId) const;

    const std::vector<UpgradeCond>& getConditions() const { return m_conditions; }

private:
    std::vector<UpgradeCond> m_conditions;
};
