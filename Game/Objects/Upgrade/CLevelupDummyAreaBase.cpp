/*
 * Lets a feature be treated like a building that takes material. What is put in goes into the
 * record, whose dictionary belongs to the CLevelupContext that made it, so the context sees it at
 * once. checkLevelup() then compares the record with its requirements.
 */
#include "Game/Objects/Upgrade/CLevelupDummyAreaBase.h"

#include "Game/Objects/AreaData.h"
#include "Game/Objects/Construction/MaterialSupply.h"
#include "Game/Objects/Upgrade/IFeatureLevelupCallback.h"
#include "Game/Objects/UpgradeMaterials.h"

#include <algorithm>

CLevelupDummyAreaBase::CLevelupDummyAreaBase(AreaData* record) : AreaBase(record) {}

int CLevelupDummyAreaBase::canUseMaterial(int itemId)
{
    // A locked feature takes nothing. Without a callback it counts as unlocked.
    if (m_callback && !m_callback->isFeatureUnlocked())
        return 0;
    return AreaBase::canUseMaterial(itemId);
}

void CLevelupDummyAreaBase::useMaterial(int itemId, int count)
{
    addMaterial(*m_areaData, itemId, count);
}

bool CLevelupDummyAreaBase::checkLevelup()
{
    // A feature that is asked may change the conditions.
    const UpgradeMaterials required = *m_areaData->getCurrRequiredMaterials();
    // The counted types are compared with the record, and the callback decides about the others,
    // which are never met without one. An empty list of conditions counts as reached, since
    // all_of() is true for an empty range.
    const auto isReached = [this](UpgradeCond condition)
    {
        switch (condition.type)
        {
        case kRequireConsumeItem:
        case kRequireConsumeCoins:
        case kRequireProduceItem:
        case kRequireEvent:
            return m_areaData->getUpgradeObtainedCount(condition) >= condition.qty;
        default:
            return m_callback && m_callback->checkCondReached(&condition);
        }
    };
    return std::all_of(required.getConditions().begin(), required.getConditions().end(), isReached);
}
