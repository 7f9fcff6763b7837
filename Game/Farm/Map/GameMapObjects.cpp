/*
 * Turns positions into screen points and back, looks up and tests objects by tile, and keeps the
 * map's list of placed objects. A position is first matched to the area that covers it, and that
 * area does the geometry, the lookup and the collision test. addObject puts an object into its
 * area, the list and the roads, and removeAreaBase undoes this and clears what the map still
 * remembers of it. An object's map id is its index in the list plus one, so a removal renumbers
 * the rest. While the map is loading, both skip the charm and landscape updates.
 */
#include "Game/Farm/Map/GameMap.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Geometry.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Farm/Map/AreaBaseManager.h"
#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Farm/Map/EventReactController.h"
#include "Game/Farm/Map/MapAreaBase.h"
#include "Game/Farm/Map/MapData.h"
#include "Game/Farm/Map/Roads/LandscapeDispManager.h"
#include "Game/Farm/Map/Roads/Pond.h"
#include "Game/Farm/Map/Roads/RoadController.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Goods/Shop/CShopController.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/CombinedBases/CombineController.h"
#include "Game/Objects/Decoration/Ornament.h"
#include "Game/Objects/LargeOrders/CBatchProducingContext.h"
#include "Game/Objects/LargeOrders/CBatchProducingController.h"
#include "Game/Objects/LargeOrders/CBatchProducingState.h"
#include "Game/Objects/Machines/AutomationManager.h"
#include "Game/Objects/Machines/MakerUI.h"
#include "Game/Objects/Plants/GreenHouse.h"
#include "Game/Offers/Promotion/PiggyBankController.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Game/UI/Tip/HudTip.h"

#include <algorithm>

using engine::Point;

namespace
{
// The answer of both conversions to tiles when there is no area to ask.
const MapPosition nowhere(-1, -1);
}

// Points and tiles

Point GameMap::convertToScreen(const MapPosition& position)
{
    // The area answers in its own coordinates. Its node-to-parent transform turns that into the
    // map's, so points from different areas can be used together.
    MapAreaBase* const area = chooseMapArea(position);
    return area ? area->getNodeToParentTransform().apply(area->convertToScreen(position)) : Point();
}

Point GameMap::convertToScreen(const Point& position)
{
    // The fraction is cut off just to choose the area. For (12.7, 3.2) the area is the one that
    // covers tile (12, 3), but the point converted is still (12.7, 3.2).
    MapAreaBase* const area = chooseMapArea(MapPosition(static_cast<int>(position.x), static_cast<int>(position.y)));
    return area ? area->getNodeToParentTransform().apply(area->convertToScreen(position)) : Point();
}

MapPosition GameMap::convertToMap(const Point& point)
{
    // Areas are chosen by world point here, so the map's own coordinates go out to the world first
    // and then into the chosen area.
    const Point world = convertToWorldSpace(point);
    MapAreaBase* const area = chooseMapArea(world);
    return area ? area->convertToAbsoluteMap(area->convertToNodeSpace(world)) : nowhere;
}

Point GameMap::convertToMainMapScreen(const Point& position)
{
    // Unlike convertToScreen, this uses the current area whatever the position, and the result
    // stays in that area's coordinates because no transform follows.
    MapAreaBase* const area = getCurrentMapArea();
    return area ? area->convertToScreen(position) : Point();
}

MapPosition GameMap::convertToMainMapArea(const Point& world)
{
    // Takes a world point, where convertToMap takes one in the map's coordinates, and asks the
    // current area even if another one lies under the point.
    MapAreaBase* const area = getCurrentMapArea();
    return area ? area->convertToAbsoluteMap(area->convertToNodeSpace(world)) : nowhere;
}

Point GameMap::getVertex(int index)
{
    return m_mainMapArea ? m_mainMapArea->getNodeToParentTransform().apply(m_mainMapArea->getVertex(index)) : Point();
}

bool GameMap::isRectInMap(const Point& world)
{
    return std::any_of(m_mapAreas.begin(), m_mapAreas.end(),
                       [&world](const auto& area) { return area->isRectInMap(world); });
}

Point GameMap::adjustPosition(const MapPosition& farCorner, AreaBase* object)
{
    // The centre of an object is halfway between the screen points of its two corners. With the
    // far corner at (10, 8) and a size of 2 by 3, the near corner is (8, 5). Near the edge it
    // stops at 0: far x 3 and width 4 give 0, not -1.
    const AreaBaseDimention size = object->getDimention();
    const MapPosition near(std::max(0, farCorner.x - size.xDimention), std::max(0, farCorner.y - size.yDimention));
    return convertToScreen(farCorner).midpoint(convertToScreen(near));
}

int GameMap::getObjOrderIndex(AreaBase* object)
{
    return m_mainMapArea ? m_mainMapArea->getObjOrderIndex(object) : 0;
}

AreaBase* GameMap::getObjInHashMap(int x, int y)
{
    MapAreaBase* const area = chooseMapArea(MapPosition(x, y));
    return area ? area->getObjInHashMap(x, y) : nullptr;
}

AreaItem* GameMap::getAreaItemInHashMap(int x, int y)
{
    MapAreaBase* const area = chooseMapArea(MapPosition(x, y));
    return area ? area->getAreaItemInHashMap(x, y) : nullptr;
}

bool GameMap::isMapPositionInLockTile(int x, int y)
{
    // An area that covers the tile has the last word. When none does, a single area that calls the
    // tile locked is enough.
    if (MapAreaBase* const area = chooseMapArea(MapPosition(x, y)))
        return area->isMapPositionInLockTile(x, y);
    return std::any_of(m_mapAreas.begin(), m_mapAreas.end(),
                       [x, y](const auto& area) { return area->isMapPositionInLockTile(x, y); });
}

// The list of objects. Each one knows its place in it by its map id, which counts from 1.

bool GameMap::hasObject(AreaBase* object) const
{
    // The id alone proves nothing, since an object of another map may bear the same number. So the
    // list must also hold this very pointer at that place. Id 3 is looked for at index 2; id 0 or
    // a null object gives -1 and the answer is false.
    const int place = object ? object->getMapID() - 1 : -1;
    return place >= 0 && place < static_cast<int>(m_objects.size()) && m_objects[static_cast<size_t>(place)] == object;
}

void GameMap::tryAdd(AreaBase* object)
{
    if (!object || hasObject(object))
        return;
    // The id is the size after the push, so the first object gets 1. That is what hasObject relies
    // on.
    m_objects.push_back(object);
    object->setMapID(static_cast<int>(m_objects.size()));
}

void GameMap::addObjToMap(AreaBase* object)
{
    tryAdd(object);
    AreaBaseManager::sharedInstance(m_ownerScene)->addAreaBaseToRoads(object);
}

void GameMap::removeObjFromMap(size_t index)
{
    // The index counts from 0, one less than the map id.
    if (index >= m_objects.size())
        return;
    // The roads come first, because the pointer is read from the list entry that the next step
    // erases.
    AreaBaseManager::sharedInstance(m_ownerScene)->removeAreaBaseFromRoads(m_objects[index]);
    m_objects.erase(m_objects.begin() + static_cast<std::ptrdiff_t>(index));
    // The objects behind the gap have moved up by one. Without new ids hasObject would no longer
    // find them, and they could be added twice.
    refreshMapObjectID();
}

void GameMap::addObjectToMapArea(AreaBase* object)
{
    // Changes the area but not the list; addObject does both.
    MapAreaBase* const area = object ? chooseMapArea(object->getPosAtLocalMap()) : nullptr;
    if (area)
        area->addObject(object);
}

void GameMap::removeObjectFromMapArea(AreaBase* object)
{
    if (!object)
        return;
    // The area is taken from the object's parent and not from its position, which may already have
    // changed while the object still hangs in its old area.
    if (auto* const area = dynamic_cast<MapAreaBase*>(object->getParent()))
        area->removeObject(object);
    else if (object->getParent() == this)
        object->removeFromParent(); // it hovers
}

void GameMap::updateAllObjectPosition()
{
    for (AreaBase* const object : m_objects)
    {
        const MapPosition far = object->getPosAtLocalMap();
        // Attached objects keep their position here, and so do those that no area covers.
        MapAreaBase* const area = object->isObjectAttached() ? nullptr : chooseMapArea(far);
        if (area)
            object->setPosition(area->adjustPosition(far, object, false));
    }
}

void GameMap::setFloatingObjOpacity(int opacity)
{
    if (m_floatingObj)
        m_floatingObj->setOpacity(static_cast<unsigned char>(std::clamp(opacity, 0, 255)));
}

void GameMap::onAreaBaseExit(AreaBase* object)
{
    // Drops what the map remembers of an object that leaves, comparing pointers alone. The list of
    // objects isn't touched here.
    if (m_selectionObject == object)
        m_selectionObject = nullptr;
    // Also one that a panel has shown, and that never lay on the map.
    std::erase_if(m_ponds, [object](const Pond* pond) { return pond == object; });
}

// Placing and removing

void GameMap::addObject(AreaBase* object)
{
    // The position must be set before the call, since it decides the area. Without an area nothing
    // is done, and the object doesn't enter the list either.
    MapAreaBase* const area = object ? chooseMapArea(object->getPosAtLocalMap()) : nullptr;
    if (!area)
        return;
    area->addObject(object);
    addObjToMap(object);
    setObjectOpacity(object);
    // Compares places in the enumeration, so a state inserted between these two would raise charm
    // as well.
    if (m_mapState >= GameMapState_ornament && m_mapState <= GameMapState_collectable)
        object->CharmPointIncrease();
    if (auto* const greenhouse = dynamic_cast<GreenHouse*>(object))
    {
        // removeAreaBase takes it out of this set again.
        GlobalData::instance()->greenhouses.insert(greenhouse);
        greenhouse->adjustBackToFrontParent();
    }
    if (m_isLoading)
        return;

    // The false at the end stands for adding; removeAreaBase makes the same call with true. An
    // object that gives charm to roads is handled here first, and the landscape test is then not
    // reached.
    if (object->hasRoadCharmSize() && object->getExportLandscape() > 0)
        CGameMapHelper::updateRoadReceivedCharmByObj(object, nullptr, false);
    else if (AreaBaseManager::sharedInstance(m_ownerScene)->isLandscapeAreaBase(object->getObjectId(), object->getId()))
    {
        CGameMapHelper::updateRoadCharmPoint(object);
        showRoadCharm(object, true);
    }
    // Temporary items don't set off the landscape update, here or in removeAreaBase, unless there
    // they also give or take charm.
    if (!object->getIsTempItem())
        delayPostLspChanged();
}

/// Keeps up to date what the player sees while the roads show their charm.
void GameMap::showRoadCharm(AreaBase* object, bool show)
{
    if (!RoadController::sharedInstance()->isRoadShowingLandscape())
        return;
    LandscapeDispManager::sharedInstance()->showRoadStaticsPanel(nullptr, 0);
    object->showReceivedCharm(show);
}

void GameMap::removeAreaBase(AreaBase* object)
{
    if (!object)
        return;
    // Leaving the area and the registry may drop the last other reference, while the steps below
    // still use the object.
    const engine::Ref<AreaBase> keep(object);
    AreaBaseManager* const registry = AreaBaseManager::sharedInstance(m_ownerScene);
    if (!m_isLoading)
    {
        // Worked out while the object still lies on the map. Unlike in addObject, giving and
        // taking charm are tested separately, so both can apply.
        const bool givesCharm = object->hasRoadCharmSize() && object->getExportLandscape() > 0;
        const bool takesCharm = registry->isLandscapeAreaBase(object->getObjectId(), object->getId());
        if (givesCharm)
            CGameMapHelper::updateRoadReceivedCharmByObj(object, nullptr, true);
        if (takesCharm)
            showRoadCharm(object, false);
        // Counted once it has gone.
        if (givesCharm || takesCharm || (object->getCharmPoint() > 0 && !object->getIsTempItem()))
            delayPostLspChanged();
    }
    // An object that isn't in the list has no place to give up. This also stops a second call for
    // the same object from erasing somebody else's entry.
    if (!hasObject(object))
        return;

    m_ponds.erase(dynamic_cast<Pond*>(object));
    // For any other kind the cast gives null. addObject never inserts null, so nothing is erased
    // then.
    GlobalData::instance()->greenhouses.erase(dynamic_cast<GreenHouse*>(object));
    AutomationManager::instance()->removeMakerFromAutomation(object);
    // Parts leave before their base, while its slots can still be reached through it.
    if (object->isCombinableBase() && dynamic_cast<Ornament*>(object))
        removePartsOf(object);
    if (m_charmAnimWhenRemoveObj)
        object->CharmPointDecrease();
    removeObjectFromMapArea(object);
    // The id is read this late because removing the parts has renumbered the list. If the base had
    // id 7 and two parts had ids 2 and 3, it now has id 5 and is erased at index 4.
    removeObjFromMap(static_cast<size_t>(object->getMapID() - 1));
    forgetObject(object);
    registry->removeAreaBase(object);
}

void GameMap::forgetObject(AreaBase* object)
{
    // Clears the object from the sets and queues that outlive a single call, so no later slide or
    // batch step works on it.
    m_collidingObjects.erase(object);
    m_slidObjects.erase(object);
    std::erase_if(m_slideDeque, [object](const SlideActionItem& step) { return step.object == object; });
    std::erase_if(m_batch, [object](const BatchPlot& plot) { return plot.object == object; });
    // What follows ends a move in progress, so it must not run when a different object is being
    // moved.
    if (m_movingObj != object)
        return;
    stopFlight();
    // A tree was felled, or a borrowed thing's time is over, while the player moved it.
    object->removeMoveSelectionPopup();
    controllers()->getCombineController()->highlightAllCombinables(object, false);
    showCollidingObjects(false);
    m_collidingObjects.clear();
    m_movingObj = nullptr;
    m_moveStartArea = nullptr;
}

void GameMap::removePartsOf(AreaBase* base)
{
    // Slots count from 1. A slot without a node is skipped, and children that aren't ornaments are
    // left alone.
    constexpr int slots = 4;
    for (int slot = 1; slot <= slots; ++slot)
        if (engine::Node* const place = base->getChildSlotNode(slot))
            for (engine::Object* const part : *place->getChildren())
                if (auto* const ornament = dynamic_cast<Ornament*>(part))
                    removeAreaBase(ornament);
}

void GameMap::removeObject(engine::Object* object)
{
    // Holds the object until the end, as its record is still read after the cast. Null or another
    // kind of object is ignored.
    const engine::Ref<AreaBase> area(dynamic_cast<AreaBase*>(object));
    if (!area)
        return;
    // The player may have left for the other farm, whose objects have the same numbers.
    MapData* const farm = GlobalData::instance()->getMapData(m_ownerScene);
    // If 40 records were added so far and one of them goes, the record at index 40 is now at 39,
    // and the count follows it.
    if (farm && farm->removeObject(area->m_areaData) && m_isLoading)
        --m_addedObjectCount; // the records that still wait have moved up
    removeAreaBase(area);
}

AreaData* GameMap::addNewAreaData(AreaBase* object)
{
    if (!object || !object->m_areaData)
        return nullptr;
    GlobalData* const data = GlobalData::instance();
    // An object id that is known already, as for something out of the warehouse, keeps its record.
    // For an unknown one a new record is made from the object's own and joins the farm.
    engine::Ref<AreaData> record(data->getObjectItemByOid(object->getObjectId()));
    const bool isNew = !record;
    if (isNew)
    {
        record = engine::Ref<AreaData>::adopt(createAreaData(object->m_areaData));
        record->setObjectId(object->getObjectId());
    }
    else if (isWareHouseItem())
        record->updateStartTimeAfterOutofWarehouse();
    // Zero means that it has no number yet. It gets one before the farm receives the record, so
    // the farm doesn't take it in under 0.
    if (record->getObjectId() == 0)
        record->setObjectId(data->getObjectNumberAndIncrease());
    if (MapData* const farm = isNew ? data->getMapData(SceneTypeNull) : nullptr)
        farm->addObject(record);

    // The record stores the near corner, the one isInBoundry counts from, and not the local
    // position by which addObject chooses the area. Old and new records are both brought up to
    // date from here on.
    const MapPosition near = object->getPosAtServerMap();
    const AreaBaseDimention size = object->getDimention();
    record->setPosX(near.x);
    record->setPosY(near.y);
    record->setFlipped(object->m_areaData->getFlipped());
    record->setSizeX(size.xDimention);
    record->setSizeY(size.yDimention);
    return record;
}

void GameMap::saveActionForAddObject(AreaData* record, engine::Dictionary* parameters)
{
    if (!record)
        return;
    // A special deal sends its own request in place of add_object, so the piggy bank and the event
    // controller aren't told from here.
    SpecialDealContext* const deals = controllers()->getShopController()->getSpecialDealContext();
    if (deals->getBuyingSpecialDealItemId() == record->getId())
        return deals->requestBuySpecialDealItem(record->getId(), deals->getBuyingSpecialDealType() == SpecialDealDaily,
                                                CGameMapHelper::getAreaByData(record));

    // A seed is placed as a plot, but the server books the seed.
    engine::Ref<AreaData> sent(record);
    StoreData* const chosen = GlobalData::instance()->getStoreData(m_selectedItemId);
    // If seed 52 refers to plot 1 and the record on the map has id 1, the server is sent a new
    // record with id 52. It copies the object id, the place and the flip, and the record on the
    // map stays a plot.
    if (chosen && chosen->getRefId() == record->getId())
    {
        sent = engine::Ref<AreaData>::adopt(new AreaData(chosen));
        sent->setObjectId(record->getObjectId());
        sent->setPosX(record->getPosX());
        sent->setPosY(record->getPosY());
        sent->setFlipped(record->getFlipped());
    }
    QMGameStateController::instance()->saveAction(sent, "objects", "add_object", parameters, 0, 1, true);
    PiggyBankController::instance()->addPiggyBankDataCommon(sent, "objects", "add_object", parameters);
    // Gets the id of what stands on the map, which for a seed is the plot's.
    EventReactController::sharedInstance()->mapObjEdited(record->getId(), "add_object");
}

void GameMap::linkAreaBaseToBatchProducingState(AreaBase* object)
{
    // A missing object or record counts as an empty batch id, so one test below covers all of
    // these cases.
    const char* const batchId = object && object->m_areaData ? object->m_areaData->getStringValue("batch_id") : "";
    if (GlobalData::instance()->isNeighbor() || !*batchId)
        return;
    CBatchProducingContext* const batches = controllers()->getBatchProducingController()->getContext();
    if (CBatchProducingState* const batch = batches->getStateByBatchId(batchId))
        batch->setAreaBase(object);
}

void GameMap::showBuildingAreaCantPlaceTip()
{
    showHudTip(Zentik::localized("can_not_place_building_area"));
}

// Whether an object may stand where it is

bool GameMap::isCollision(AreaBase* object, std::set<AreaBase*>* plots, AreaBase** firstHit)
{
    MapAreaBase* const area = object ? chooseMapArea(object->getPosAtServerMap()) : nullptr;
    // Where no area covers the object there is nothing to collide with, and the answer is false.
    return area && area->isObjCollisonInHashMap(object, plots, firstHit, false);
}

bool GameMap::isCollisionForJump(AreaBase* object)
{
    MapAreaBase* const area = object ? chooseMapArea(object->getPosAtServerMap()) : nullptr;
    // The opposite of isCollision when there is no area: it counts as occupied, so a jump doesn't
    // end outside the areas.
    return !area || area->isObjCollisonInHashMapConsideSeed(object, nullptr, false);
}

bool GameMap::getCollisionCountMap(AreaBase* object, std::map<AreaBase*, int>& counts)
{
    MapAreaBase* const area = object ? chooseMapArea(object->getPosAtServerMap()) : nullptr;
    // False without an area, and the counts are then left as they were.
    return area && area->getCollisionCountMap(object, counts);
}

bool GameMap::isInBoundry(AreaBase* object)
{
    const MapPosition near = object->getPosAtServerMap();
    MapAreaBase* const area = chooseMapArea(near);
    if (!area)
        return true;
    const AreaBaseDimention size = object->getDimention();
    // The near tile belongs to the object, hence the -1. From (4, 4) with a size of 2 by 3 the
    // other corner is (5, 6). Just these two corners are tested.
    return area->isVaildMapPosition(near) &&
           area->isVaildMapPosition({near.x + size.xDimention - 1, near.y + size.yDimention - 1});
}

void GameMap::stardardMapPosition(MapPosition& position)
{
    MapAreaBase* const area = chooseMapArea(position);
    if (!area)
    {
        position = {};
        return;
    }
    // The limits start at the area's own base. An area that begins at x 100, is 40 wide and has
    // grown by 8 gives 100 and 148.
    const int x = area->getMapXBase();
    const int y = area->getMapYBase();
    position.standardNumber(x, y, x + area->getMapWidth() + area->getExpandWidth(),
                            y + area->getMapHeight() + area->getExpandHeight());
}

bool GameMap::checkForGreenHouseCollision(AreaBase* object, AreaBase* greenhouse)
{
    return CGameMapHelper::checkForGreenHouseCollision(object, greenhouse);
}
