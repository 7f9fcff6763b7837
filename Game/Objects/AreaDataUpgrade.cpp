/*
 * Keeps account of what an object needs for its next level and what has been put in for it. The
 * needs are read from the item's materials table, by level, into one cached list, while what was
 * put in lies in a dictionary of texts keyed by item id, "coins" or event name. setUpgradeLevel()
 * doesn't itself refresh the cached list, so syncCurrRequiredMaterials() has to follow a new
 * level.
 */
#include "Game/Objects/AreaData.h"

#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Game/Common/Util/NumberOf.h"
#include "Game/Objects/Upgrade/UpgradeEvents.h"
#include "Game/Objects/UpgradeMaterials.h"

void AreaData::syncCurrRequiredMaterials()
{
    setCurrRequiredMaterialsAsLevel(getUpgradeLevel() + 1);
}

void AreaData::setCurrRequiredMaterialsAsLevel(int level)
{
    m_requiredMaterials = readUpgradeMaterials(getUpgradeRequiredMaterials()->objectForKey(level));
}

int AreaData::getMaterialConsumeCount(int itemId)
{
    // Begins with the pieces for the unfinished level and adds the full need of each level
    // reached: at level 2, with 5 and 10 pieces for levels 1 and 2 and 3 put in since, the result
    // is 18.
    int count = getCurrObtainedMaterialCount(itemId);
    for (int level = 1; level <= getUpgradeLevel(); ++level)
        for (const UpgradeCond& condition :
             readUpgradeMaterials(getUpgradeRequiredMaterials()->objectForKey(level)).getConditions())
            if (condition.type == kRequireConsumeItem && condition.item_id == itemId)
                count += condition.qty;
    return count;
}

UpgradeMaterials* AreaData::getCurrRequiredMaterials()
{
    // An empty list counts as not read yet, so a level without conditions is read again at each
    // call.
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
    {
        const int noted = getCurrObtainedMaterialCount(condition.event.name);
        // A feature has noted how far the player is.
        return getBoolValue("is_feature_levelup") ? noted : getEventProgress(condition, noted);
    }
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

void AreaData::setUnderConstruction(bool on)
{
    // Only the change from building to built clears the materials, so the old flag must be read
    // before it is overwritten. A repeated false keeps what was put in for the next level.
    if (!on && isUnderConstruction())
        forgetObtainedMaterials();
    setBoolValue("under_construction", on);
}

void AreaData::forgetObtainedMaterials()
{
    obtained_materials->removeAll();
    current_obtained_materials->removeAll();
}
