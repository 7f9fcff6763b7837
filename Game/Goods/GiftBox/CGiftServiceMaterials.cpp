/*
 * Uses gifts as material for an object on the farm, such as one that is being upgraded. Both use
 * methods follow one path: limit the amount, take it from the gift box, give it to the object,
 * then report it through requestUseGiftToMachine, which saves the action and raises the events.
 * Feature upgrades report through their own callback instead.
 */
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/Event/QMEvent.h"
#include "Game/Goods/GiftBox/CGiftService.h"
#include "Game/Objects/AreaBase.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/Upgrade/CLevelupDummyAreaBase.h"
#include "Game/Objects/Upgrade/IFeatureLevelupCallback.h"
#include "Game/Objects/Upgrade/MaterialUseTip.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/ActionParameters.h"

#include <algorithm>

bool CGiftService::useGiftToMachine(const std::string& id, AreaBase* area, engine::Node*)
{
    const int itemId = std::atoi(id.c_str());
    // The smaller of what the object still takes and what the player has: room for 5 and 3 gifts
    // give 3. Without an object it is 0, and the false returned then means that nothing was used,
    // not that gifts are left.
    const int used = area ? std::min(area->canUseMaterial(itemId), getGiftItemCountById(id, false)) : 0;
    if (used < 1)
        return false;

    // Keeps the object alive to the end, as its record is still read after useMaterial.
    const engine::Ref<AreaBase> target(area);
    const AreaData& record = *target->m_areaData;
    const MaterialUseTip tip(area, itemId);
    const bool isUsedUp = reduceGift(id, used, "");
    target->useMaterial(itemId, used);
    if (!record.getBoolValue("is_feature_levelup"))
    {
        requestUseGiftToMachine(itemId, record.getPosX(), record.getPosY(), record.getId(), record.getObjectId(), used);
        tip.show();
        return isUsedUp;
    }
    const auto* const feature = dynamic_cast<CLevelupDummyAreaBase*>(area);
    if (IFeatureLevelupCallback* const callback = feature ? feature->getFeatureLevelupCallback() : nullptr)
    {
        callback->useGiftForLevelup(itemId, used);
        if (callback->needShowUseMaterialTip())
            tip.show();
    }
    return isUsedUp;
}

bool CGiftService::useGiftToFriendTree(const std::string& id, AreaBase* area, engine::Node*)
{
    const int itemId = std::atoi(id.c_str());
    const int used = area ? std::min(area->canUseMaterial(itemId), getGiftItemCountById(id, false)) : 0;
    if (used < 1)
        return false;
    const engine::Ref<AreaBase> target(area);
    const bool isUsedUp = reduceGift(id, used, "use_gift_to_friend_tree");
    target->useMaterial(itemId, used);
    const AreaData& record = *target->m_areaData;
    requestUseGiftToMachine(itemId, record.getPosX(), record.getPosY(), record.getId(), record.getObjectId(), used);
    return isUsedUp;
}

void CGiftService::requestUseGiftToMachine(int id, int x, int y, int targetItemId, int targetOid, int count)
{
    const std::string gift = std::to_string(id);
    saveFarmAction("use_gift",
                   {{"id", gift}, {"target_oid", std::to_string(targetOid)}, {"num", std::to_string(count)}});
    CQMEventCenter& events = *getApp()->getEventCenter();
    // Two events with the same count, so that listeners can match either the gift or the object
    // that received it.
    events.sigGameEvent(QMEvent("use_gift", gift, count));
    events.sigGameEvent(QMEvent("use_gift", std::to_string(targetItemId), count));
    events.sigUseGiftToGear(gift, count, x, y, targetItemId);
}
