/*
 * Holds what an object's upgrade requires and how much of it has been obtained. The requirements
 * sit in m_requiredMaterials and are asked for on demand; the obtained counts sit in
 * obtained_materials as decimal text under string keys. The overloads taking an item id only turn
 * it into such a key, so both forms reach the same entry. getUpgradeObtainedCount joins the two
 * halves by choosing the key from the condition's type.
 */
#include "Game/MapObject/AreaData.h"

#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Game/MapObject/UpgradeMaterials.h"

UpgradeMaterials* AreaData::getCurrRequiredMaterials()
{
    // An empty list is taken as not filled yet, so the sync is asked for on each call as long as
    // the list stays empty.
    if (m_requiredMaterials.count() == 0)
        syncCurrRequiredMaterials();
    // The pointer leads into this record: it is valid only while the record lives, and
    // setCurrRequiredMaterials changes what it shows.
    return &m_requiredMaterials;
}

void AreaData::setCurrRequiredMaterials(const UpgradeMaterials* materials)
{
    // The whole list is copied, so the caller keeps its own. The pointer must not be null.
    m_requiredMaterials = *materials;
}

UpgradeCond AreaData::getUpgradeCondByIndex(int index)
{
    const std::vector<UpgradeCond>& conditions = getCurrRequiredMaterials()->getConditions();
    // With a count of 2, indexes 0 and 1 give a copy of the condition, while -1 and 2 give a
    // default one. The range is tested before the cast, because -1 as size_t would be a huge
    // index.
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
        // Coins have a word as key, which can't collide with item keys, since those are made of
        // digits.
        return getCurrObtainedMaterialCount("coins");
    case kRequireProduceItem:
        // What the object has produced counts on top of what was put in: 4 obtained and a
        // produce_count of 10 give 14.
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
    // The cast gives null both for a null entry and for an entry of another class, and either one
    // reads as 0.
    const auto* const count = dynamic_cast<engine::String*>(obtained_materials->objectForKey(key));
    return count ? count->toInt() : 0;
}

void AreaData::setCurrObtainedMaterialCount(int itemId, int count)
{
    setCurrObtainedMaterialCount(std::to_string(itemId), count);
}

void AreaData::setCurrObtainedMaterialCount(const std::string& key, int count)
{
    // The value has to be an engine::String, or the getter would read it as 0. The count is
    // written as the new total; adding to the old one is up to the caller.
    obtained_materials->setObject(engine::String::create(std::to_string(count)), key);
}
