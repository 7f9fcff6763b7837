/*
 * Looks up a recipe's materials by item or by position, and offers the recipe's plain values to
 * scripts.
 */
#include "Game/Houses/Kitchen/Cookbook.h"

#include "Engine/Script/ScriptClass.h"

#include <algorithm>

// Stops at the first entry with that item. If a recipe lists one item as 2 and again as 3, this
// answers 2, not 5, so a check of the stock has to add up the entries itself, as
// KitchenController::isMaterialAvailable does.
int Cookbook::getMaterial(int itemId) const
{
    const auto material = std::ranges::find(m_materials, itemId, &CookMaterial::itemId);
    return material == m_materials.end() ? -1 : material->quantity;
}

const CookMaterial* Cookbook::getMaterialByIndex(int index) const
{
    // The lower bound is tested before the size, so -1 gives null too. The pointer leads into the
    // vector and is no longer valid once addMaterial makes it grow.
    return index >= 0 && index < static_cast<int>(m_materials.size()) ? &m_materials[index] : nullptr;
}

static const auto binding = engine::ScriptClass<Cookbook>("Game", "Cookbook")
                                .method("getId", &Cookbook::getId)
                                .method("setId", &Cookbook::setId)
                                .method("getUnlockLevel", &Cookbook::getUnlockLevel)
                                .method("setUnlockLevel", &Cookbook::setUnlockLevel)
                                .method("isFinalProduct", &Cookbook::isFinalProduct)
                                .method("setIsFinalProduct", &Cookbook::setIsFinalProduct)
                                .method("getProduct", &Cookbook::getProduct)
                                .method("setProduct", &Cookbook::setProduct)
                                .method("getPos", &Cookbook::getPos)
                                .method("setPos", &Cookbook::setPos)
                                .method("getPower", &Cookbook::getPower)
                                .method("setPower", &Cookbook::setPower)
                                .method("getUtensil", &Cookbook::getUtensil)
                                .method("setUtensil", &Cookbook::setUtensil)
                                .method("getExp", &Cookbook::getExp)
                                .method("setExp", &Cookbook::setExp);
