#pragma once

#include <vector>

/// One ingredient of a recipe and how many it takes.
struct CookMaterial
{
    int itemId = 0;
    int quantity = 0;
};

/// A recipe: two materials and some power make one dish.
class Cookbook
{
public:
    static constexpr int kMaterialCount = 2;

    virtual ~Cookbook() = default;

    /// The same as the product's item id.
    int getId() const { return m_id; }
    void setId(int id) { m_id = id; }
    int getUnlockLevel() const { return m_unlockLevel; }
    void setUnlockLevel(int level) { m_unlockLevel = level; }
    bool isFinalProduct() const { return m_isFinalProduct; }
    void setIsFinalProduct(bool isFinal) { m_isFinalProduct = isFinal; }
    int getProduct() const { return m_product; }
    void setProduct(int itemId) { m_product = itemId; }
    /// Orders the cookbooks.
    float getPos() const { return m_pos; }
    void setPos(float pos) { m_pos = pos; }
    int getPower() const { return m_power; }
    void setPower(int power) { m_power = power; }
    /// The tool that it needs, 0 for none.
    int getUtensil() const { return m_utensil; }
    void setUtensil(int itemId) { m_utensil = itemId; }
    int getExp() const { return m_exp; }
    void setExp(int exp) { m_exp = exp; }

    const std::vector<CookMaterial>& getMaterials() const { return m_materials; }
    /// How many of the item it takes, -1 for none.
    int getMaterial(int itemId) const;
    /// Null outside.
    const CookMaterial* getMaterialByIndex(int index) const;
    void addMaterial(int itemId, int quantity) { m_materials.push_back({itemId, quantity}); }

private:
    int m_id = 0;
    int m_unlockLevel = 0;
    bool m_isFinalProduct = false;
    int m_product = 0;
    float m_pos = 0;
    int m_power = 0;
    int m_utensil = 0;
    int m_exp = 0;
    std::vector<CookMaterial> m_materials;
};
