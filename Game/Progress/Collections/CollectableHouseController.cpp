/*
 * Carries collectable objects between the farm map and a house whose contents a Lua script keeps.
 * A move in switches the map to its own state, then checks the object the player selects, and ends
 * by giving the script the object's id. A move out asks the script first and puts the object on
 * the map only when it agrees. The check and the circle animation share one rule on time-limited
 * objects, so what is marked and what is accepted agree.
 */
#include "Game/Progress/Collections/CollectableHouseController.h"

#include "Engine/Base/Array.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Map/MapAreaBase.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Goods/Shop/LimitConfig.h"
#include "Game/Objects/AreaBase.h"
#include "Game/Objects/AreaData.h"

namespace
{
constexpr const char* script = "collectable_house/launcher.lua";

bool askHouse(const char* function, const engine::LuaValue& parameter)
{
    return CLuaHelper::askBool(script, function, {parameter});
}

/// It is there for some time only, and never goes into the house.
bool isLimited(const AreaBase& object)
{
    // An object without a limit config, or with a limitDuration of 0, counts as unlimited.
    const LimitConfig* const limit = object.m_areaData->getLimitConfig();
    return limit && limit->limitDuration > 0;
}

// Entries that aren't an AreaBase come out of the cast as null and are passed over, as are limited
// ones.
template <class Use> void forEachStorable(Use use)
{
    const engine::Ref<engine::Array> objects = CGameMapHelper::getAreasByType("collectable");
    for (engine::Object* const each : *objects)
        if (auto* const object = dynamic_cast<AreaBase*>(each); object && !isLimited(*object))
            use(*object);
}
}

// From the farm into the house

bool CollectableHouseController::tryMoveInItem()
{
    // The home map may be absent, but if it's there it must be in its normal state. The map on
    // screen has to exist and allow editing.
    const GameMap* const home = GameScene::sharedFirstInstance()->getGameMapLayer();
    const GameMap* const map = mapOnScreen();
    if ((home && home->getState() != GameMapState_normal) || !map || !map->isMapEditEnabled())
        return false;
    GameUtil::changeMapStatus(GameMapState_collectable_move_in);
    return true;
}

bool CollectableHouseController::onMapSelectToMoveIn(AreaBase* object)
{
    if (!object)
        return false;
    // The type is tested first, so a limited object of another type is refused as not collectable.
    const char* const refusal = object->m_areaData->getType() != "collectable" ? "not_collectable_item"
                                : isLimited(*object)                           ? "limited_collectable"
                                                                               : nullptr;
    if (refusal)
        CGameMapHelper::showTopTipMessage(Zentik::localized(refusal));
    return !refusal;
}

bool CollectableHouseController::finishMoveInItem(int objectId)
{
    return askHouse("finishPushMapItem", objectId);
}

void CollectableHouseController::runCircleAnimation()
{
    forEachStorable([](AreaBase& object) { object.startCircleAnim(); });
}

void CollectableHouseController::stopCircleAnimation()
{
    forEachStorable([](AreaBase& object) { object.stopCIrcleAnim(); });
}

// Out of the house

bool CollectableHouseController::finishMoveOutItem(AreaBase* object)
{
    GameMap* const map = mapOnScreen();
    // The null checks stand before the script call, so the script never hears of a move that can't
    // be carried out here. Up to this point nothing on the map has changed.
    if (!object || !map || !askHouse("finishPopMapItem", {object->m_areaData, "AreaData"}))
        return false;
    map->addObject(object);
    object->setObjectHighlight(false);
    map->jumpSelectedObject();
    map->removeFloatingObj();
    GameUtil::changeMapStatus(GameMapState_normal);
    map->getMainMapArea()->addObjToHashMap(object, false);
    return true;
}
