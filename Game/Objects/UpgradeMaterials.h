#pragma once

#include <cstddef>
#include <string>
#include <utility>
#include <vector>

namespace engine
{
class Object;
}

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
    static constexpr int orderStep = 1000; ///< an event about an order has its level and star as one number

    int item_id = 0; ///< 0 for coins. Events have the level there that they ask for
    int qty = 0;
    int rp_price = 0; ///< premium currency
    UpgradeEvent event;
    UpgradeCondType type = kRequireInvalid;
};

/// Reads a condition as servers and scripts give it. The key is an item, "coins" or the name of an event; the value is
/// the count, or a dictionary with "qty", "rp_price" and for events "id", "level" and "star". What nobody knows only
/// the feature can judge: kRequireCollectProduct.
UpgradeCond readUpgradeCond(const std::string& key, const engine::Object* value);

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

    const std::vector<UpgradeCond>& getConditions() const& { return m_conditions; }
    std::vector<UpgradeCond> getConditions() && { return std::move(m_conditions); }

private:
    std::vector<UpgradeCond> m_conditions;
};

/// All conditions of a level: {"3201": 4}, or a list of {"id": 3201, "qty": 4} with further details. What the object
/// itself must make stands under "produce" in place of "id". Leaves out what nobody knows.
UpgradeMaterials readUpgradeMaterials(const engine::Object* level);
