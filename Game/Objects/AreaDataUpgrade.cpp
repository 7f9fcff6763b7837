#include "Game/Objects/AreaData.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Game/Common/Util/NumberOf.h"
#include "Game/Objects/UpgradeMaterials.h"

#include <cstdlib>
#include <optional>

namespace
{
bool isCoins(const engine::Object* id)
{
    const auto* const text = dynamic_cast<const engine::String*>(id);
    return text && text->text() == "coins";
}

std::optional<UpgradeCond> readCondition(const engine::Dictionary& entry)
{
    const engine::Object* const id = entry.objectForKey("id");
    const engine::Object* const product = entry.objectForKey("produce");
    UpgradeCond condition;
    condition.qty = numberOf(entry.objectForKey("qty"));
    condition.rp_price = numberOf(entry.objectForKey("rp_price"));
    if (numberOf(id) > 0)
    {
        condition.item_id = numberOf(id);
        condition.type = kRequireConsumeItem;
    }
    else if (isCoins(id))
        condition.type = kRequireConsumeCoins;
    else if (!id && product)
    {
        condition.item_id = numberOf(product);
        condition.type = kRequireProduceItem;
    }
    else
        return std::nullopt;
    return condition;
}

/// How much of a material a level takes.
int countOfMaterial(const engine::Object* level, int itemId)
{
    if (const auto* const byItem = dynamic_cast<const engine::Dictionary*>(level))
        return numberOf(byItem->objectForKey(itemId));
    const auto* const list = dynamic_cast<const engine::Array*>(level);
    int count = 0;
    for (int i = 0; list && i < list->count(); ++i)
    {
        const auto* const entry = dynamic_cast<const engine::Dictionary*>(list->objectAtIndex(i));
        if (entry && itemId > 0 && numberOf(entry->objectForKey("id")) == itemId)
            count += numberOf(entry->objectForKey("qty"));
    }
    return count;
}
}

void AreaData::syncCurrRequiredMaterials()
{
    setCurrRequiredMaterialsAsLevel(getUpgradeLevel() + 1);
}

void AreaData::setCurrRequiredMaterialsAsLevel(int level)
{
    m_requiredMaterials.clear();
    const engine::Object* const materials = getUpgradeRequiredMaterials()->objectForKey(level);
    if (const auto* const byItem = dynamic_cast<const engine::Dictionary*>(materials))
    {
        for (const auto& [itemId, count] : *byItem)
        {
            UpgradeCond condition;
            condition.item_id = std::atoi(itemId.c_str());
            condition.qty = numberOf(count);
            condition.type = kRequireConsumeItem;
            m_requiredMaterials.addUpgardMaterial(condition);
        }
        return;
    }
    const auto* const list = dynamic_cast<const engine::Array*>(materials);
    for (int i = 0; list && i < list->count(); ++i)
    {
        const auto* const entry = dynamic_cast<const engine::Dictionary*>(list->objectAtIndex(i));
        if (const auto condition = entry ? readCondition(*entry) : std::nullopt)
            m_requiredMaterials.addUpgardMaterial(*condition);
    }
}

int AreaData::getMaterialConsumeCount(int itemId)
{
    const engine::Dictionary* const levels = getUpgradeRequiredMaterials();
    int count = getCurrObtainedMaterialCount(itemId);
    for (int level = 1; level <= getUpgradeLevel(); ++level)
        count += countOfMaterial(levels->objectForKey(level), itemId);
    return count;
}

UpgradeMaterials* AreaData::getCurrRequiredMaterials()
{
    if (m_requiredMaterials.count() == 0)
        syncCurrRequiredMaterials();
    return &m_requiredMaterials;
}

void AreaData::setCurrRequiredMaterials(const UpgradeMaterials* materials)
{
    m_requiredMaterials = *materials;
}

UpgradeCond AreaData::getUpgradeCondByIndex(int index)
{
    const std::vector<UpgradeCond>& conditions = getCurrRequiredMaterials()->getConditions();
    return index >= 0 && index < getUpgradeCondCount() ? conditions[static_cast<size_t>(index)] : UpgradeCond();
}

int AreaData::getUpgradeCondCount()
{
    return getCurrRequiredMaterials()->count();
}

int AreaData::getUpgradeObtainedCount(const UpgradeCond& condition) const
{
    switch (condition.type)
    {
    case kRequireConsumeItem:
        return getCurrObtainedMaterialCount(condition.item_id);
    case kRequireConsumeCoins:
        return getCurrObtainedMaterialCount("coins");
    case kRequireProduceItem:
        return getCurrObtainedMaterialCount(condition.item_id) + getIntValue("produce_count");
    case kRequireEvent:
        return getCurrObtainedMaterialCount(condition.event.name);
    default:
        return 0;
    }
}

int AreaData::getCurrObtainedMaterialCount(int itemId) const
{
    return getCurrObtainedMaterialCount(std::to_string(itemId));
}

int AreaData::getCurrObtainedMaterialCount(const std::string& key) const
{
    return numberOf(obtained_materials->objectForKey(key));
}

void AreaData::setCurrObtainedMaterialCount(int itemId, int count)
{
    setCurrObtainedMaterialCount(std::to_string(itemId), count);
}

void AreaData::setCurrObtainedMaterialCount(const std::string& key, int count)
{
    obtained_materials->setObject(engine::String::create(std::to_string(count)), key);
}

void AreaData::forgetObtainedMaterials()
{
    obtained_materials->removeAll();
    current_obtained_materials->removeAll();
}
