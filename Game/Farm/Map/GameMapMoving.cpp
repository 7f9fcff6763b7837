/*
 * Moves objects over the map's tiles and settles them where they are put down. An object being
 * moved is in m_movingObj, and one being newly placed is in m_floatingObj. Positions come from the
 * finger through moveObject, from a flight through moveObjectAnimated, or from the jump methods,
 * which look for the next spot; moveObject and the jumps end in placeInArea, which marks what is
 * overlapped. tryFinalizeMovingObjPosition answers whether the spot is allowed, while
 * finalizeMovingObjPosition acts by map state and then runs afterFinalizing. m_moveStartArea,
 * m_moveStartPos and m_touchDifference carry a move from one call to the next.
 */
#include "Game/Farm/Map/GameMap.h"

#include "Engine/Action/CallFunction.h"
#include "Engine/Action/Ease.h"
#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"
#include "Game/Common/Audio/PlaySound.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/QMEvent.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Farm/Map/Editor/GameMapEditLayer.h"
#include "Game/Farm/Map/Roads/RoadController.h"
#include "Game/Farm/Map/WaterMapArea.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Goods/GiftBox/CGiftService.h"
#include "Game/Goods/Shop/CShopController.h"
#include "Game/Goods/TreeNursery/TreeWarehouse.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/Building/ConstructableBuilding.h"
#include "Game/Objects/CombinedBases/CombineController.h"
#include "Game/Objects/MapObjectTags.h"
#include "Game/Objects/NewMachines/NewMachine.h"
#include "Game/Objects/Plants/Seed.h"
#include "Game/Objects/Popups/MoveSelectionPopup.h"
#include "Game/Progress/Collections/CollectableHouseController.h"
#include "Game/Session/Application/GameApplication.h"

#include <algorithm>

using engine::Point;

namespace
{
constexpr int flightTag = 88;
constexpr float flightSpeed = 2000;     ///< points a second
constexpr float lastInitialColumn = 35; ///< tiles; the guide's row of plots ends here
constexpr int alwaysDustyItem = 3004;

Point toPoint(const MapPosition& tile)
{
    return {static_cast<float>(tile.x), static_cast<float>(tile.y)};
}

// The cast cuts the fraction toward zero: 3.9 gives 3, and -0.5 gives 0.
MapPosition toTile(const Point& point)
{
    return {static_cast<int>(point.x), static_cast<int>(point.y)};
}

}

// Moving under the finger

/// Puts an object on the tile of an area, or as near to it as its size allows.
void GameMap::placeInArea(MapAreaBase* area, const MapPosition& farCorner, AreaBase* object)
{
    if (!area->canItemBePlaced(object->getId()))
        return showBuildingAreaCantPlaceTip();
    const MapPosition tile = area->calculateServerPosition(farCorner, object);
    object->setPosAtLocalMap(tile);
    const Point place = area->adjustPosition(tile, object, false);
    // adjustPosition answers in the area's coordinates. An object that hangs directly on the map
    // needs them converted to the map's, or it would be shown in the wrong place.
    object->setPosition(object->getParent() == this ? area->getNodeToParentTransform().apply(place) : place);
    setObjectOpacity(object);

    // The old marks come off while m_collidingObjects still names their objects. Once isCollision
    // has changed the set, those no longer overlapped couldn't be found to unmark.
    showCollidingObjects(false);
    area->isCollision(object, &m_collidingObjects);
    showCollidingObjects(true);
    object->objectMoved(false);
}

void GameMap::moveObject(const MapPosition& farCorner, AreaBase* object)
{
    MapAreaBase* const area = object ? chooseMapArea(farCorner) : nullptr;
    // On the second farm an object stays in the area where its move began; a null m_moveStartArea
    // sets no such limit.
    if (!area || (isOnSecondFarm() && m_moveStartArea && area != m_moveStartArea))
        return;
    placeInArea(area, farCorner, object);
}

void GameMap::moveObject(const Point& world, AreaBase* object)
{
    MapAreaBase* const area = object ? chooseMapArea(world) : nullptr;
    if (!area)
        return;
    const bool mayCross = !isOnSecondFarm() || !m_moveStartArea || object->m_areaData->getMapType() == "island_resort";
    if (area != m_moveStartArea && !mayCross)
        return;
    const MapPosition touched = area->convertToAbsoluteMap(area->convertToNodeSpace(world));
    // The difference, in tiles, keeps the object at its distance from the finger: touched (20, 12)
    // with a difference of (1, 2) gives the far corner (21, 14).
    placeInArea(area, {touched.x + m_touchDifference.x, touched.y + m_touchDifference.y}, object);
}

void GameMap::moveObjectAnimated(const Point& world, AreaBase* object)
{
    MapAreaBase* const area = object ? chooseMapArea(world) : nullptr;
    if (!area || (isOnSecondFarm() && area != m_moveStartArea))
        return;
    if (!area->canItemBePlaced(object->getId()))
    {
        if (!dynamic_cast<WaterMapArea*>(area))
            showBuildingAreaCantPlaceTip();
        return;
    }
    stopFlight(); // another finger has sent it elsewhere
    m_animatedMoveEnd = world;
    const AreaBaseDimention size = object->getDimention();
    const MapPosition touched = area->convertToAbsoluteMap(area->convertToNodeSpace(world));
    // The finger marks the middle here and m_touchDifference isn't used, so half the size is added
    // to get the far corner. For a 4 by 2 object touched at (10, 10) that is (12, 11).
    const MapPosition tile = area->calculateServerPosition(
        MapPosition(touched.x + size.xDimention / 2, touched.y + size.yDimention / 2), object);
    const Point target = area->getNodeToParentTransform().apply(area->adjustPosition(tile, object, false));
    // Timed by distance, so the average speed is the same for near and far targets: 500 points
    // take 500 / 2000 = 0.25 seconds.
    const float seconds = object->getPosition().distance(target) / flightSpeed;
    // The callback is the last step of the sequence, so a flight removed by stopFlight doesn't
    // reach onMoveAnimationCompleted.
    engine::Action* const flight = engine::Sequence::create(
        {engine::Ease::create(engine::MoveTo::create(seconds, target), engine::Curve::ExponentialOut),
         engine::CallFunction::create(engine::Callback<engine::Object*>{this, &GameMap::onFlightEnded}, object)});
    flight->setTag(flightTag);
    object->runAction(flight);

    HUDLayer* const hud = hudOnScreen();
    Node* const ring = hud ? hud->childByTag(MapObjectTag::moveRing) : nullptr;
    if (ring)
        ring->setVisible(false);
    if (auto* const popup = dynamic_cast<MoveSelectionPopup*>(ring))
        popup->disableTick();
    m_animatedObject = object;
}

void GameMap::onFlightEnded(engine::Object* object)
{
    onMoveAnimationCompleted(static_cast<AreaBase*>(object));
}

void GameMap::stopFlight()
{
    // The member is emptied first, and the local reference keeps the object alive during the stop.
    // With no flight going on, nothing happens.
    if (const engine::Ref<AreaBase> object = std::exchange(m_animatedObject, nullptr))
        object->stopActionsByTag(flightTag);
}

// The next spot for what is bought again and again

/// While features lead the player along a row, goes on to its next tile. False when none does.
bool GameMap::advanceInitPos(int step)
{
    // A row exists only while both coordinates are above zero. The step goes along y: (10, 20)
    // with step 3 becomes (10, 23).
    if (m_floatingInitPos.x <= 0 || m_floatingInitPos.y <= 0)
        return false;
    m_floatingInitPos.y += static_cast<float>(step);
    return true;
}

void GameMap::jumpSelectedObject()
{
    AreaBase* const object = m_floatingObj;
    if (!object)
        return;
    object->isAlreadyPositioned = true;
    const MapPosition tile = object->getPosAtLocalMap();
    const AreaBaseDimention reach = object->getDimentionForCollison();
    m_moveStartPos = tile;
    const float maxX = static_cast<float>(reach.xDimention);
    const float maxY = static_cast<float>(reach.yDimention);
    // Limits the step to the object's collision size on each axis, so a long last step leaves no
    // wide gap: an offset of (6, 0) with a 2 by 2 reach becomes (2, 0).
    m_jumpOffset = {std::clamp(m_jumpOffset.x, -maxX, maxX), std::clamp(m_jumpOffset.y, -maxY, maxY)};

    MapPosition next = toTile(toPoint(tile) + m_jumpOffset);
    stardardMapPosition(next);
    // On a guided row the row's tile replaces the one reached by the offset. It is copied to next
    // before the reset, which comes once y reaches 35.
    if (advanceInitPos(object->getDimention().yDimention))
    {
        next = toTile(m_floatingInitPos);
        next.standardNumber(0, 0, m_mapWidth, m_mapHeight);
        if (m_floatingInitPos.y >= lastInitialColumn)
            resetFloatingAreaBaseInitPos();
        object->setPosAtLocalMap(next);
    }
    else
    {
        // The object is put on the tile for the test, since isFreeSpot is given only the object.
        // If the spot is taken, the object goes back before the search for another one.
        object->setPosAtLocalMap(next);
        if (!isFreeSpot(object))
        {
            object->setPosAtLocalMap(tile);
            next = getNextPossiblePosition(object);
        }
    }
    // Kept for the next jump, which goes on the same way: from (10, 10) to (10, 12) leaves (0, 2),
    // so (10, 14) is tried next if the reach is at least 2.
    m_jumpOffset = toPoint(next) - toPoint(tile);
    m_touchDifference = {};
    moveObject(next, object);
    m_hasJumped = true;
}

void GameMap::jumpSelectedObjectWhenPlow()
{
    AreaBase* const object = m_floatingObj;
    if (!object)
        return;
    object->isAlreadyPositioned = true;
    const MapPosition tile = object->getPosAtLocalMap();
    m_plowPositions.push_back(tile);

    MapPosition next;
    bool goesOn = false;
    if (m_plowPositions.size() >= 2)
    {
        // The last two plots set the direction: after (5, 5) and (5, 8) the offset is (0, 3) and
        // (5, 11) is tried. The object stands there only for the test and then goes back.
        m_jumpOffset = toPoint(tile) - toPoint(m_plowPositions[m_plowPositions.size() - 2]);
        next = toTile(toPoint(tile) + m_jumpOffset);
        object->setPosAtLocalMap(next);
        goesOn = isFreeSpot(object);
        object->setPosAtLocalMap(tile);
        // A blocked line is forgotten. The next plot is then the first in the list, so its
        // follower also comes from getPlowNextPosition.
        if (!goesOn)
            m_plowPositions.clear();
    }
    if (!goesOn)
    {
        next = getPlowNextPosition();
        m_jumpOffset = toPoint(next) - toPoint(tile);
    }
    // The guided row is only kept in step here; the tile itself was chosen above.
    if (advanceInitPos(object->getDimention().yDimention) && m_floatingInitPos.y >= lastInitialColumn)
        resetFloatingAreaBaseInitPos();
    m_touchDifference = {};
    moveObject(next, object);
    m_hasJumped = true;
}

// Putting down

bool GameMap::tryFinalizeMovingObjPosition()
{
    // In these states the object is the floating one, and in the move state the moving one. Any
    // other state leaves object null, and the answer is false.
    constexpr MapStateType placing[] = {GameMapState_ornament,
                                        GameMapState_ornament_place,
                                        GameMapState_ornament_script,
                                        GameMapState_gear,
                                        GameMapState_gear_place,
                                        GameMapState_buy,
                                        GameMapState_buy_place,
                                        GameMapState_tree,
                                        GameMapState_tree_place,
                                        GameMapState_buildings,
                                        GameMapState_pond,
                                        GameMapState_special,
                                        GameMapState_collectable,
                                        GameMapState_plant_rare_seeds,
                                        GameMapState_place_mystery};
    AreaBase* object = nullptr;
    if (m_mapState == GameMapState_move)
        object = m_movingObj;
    else if (std::find(std::begin(placing), std::end(placing), m_mapState) != std::end(placing))
        object = m_floatingObj;
    MapAreaBase* const area = object ? chooseMapArea(object->getPosAtServerMap()) : nullptr;
    return area && isInBoundry(object) && !area->isCollision(object, nullptr);
}

/// Plots make room for what is put onto them, once that is certain.
void GameMap::sellCoveredPlots(AreaBase* object)
{
    std::set<AreaBase*> covered;
    // Unmarked before the clear, which would lose the names of what is marked.
    showCollidingObjects(false);
    m_collidingObjects.clear();
    if (isCollision(object, &covered))
        return;
    // By their numbers: the server would get them in another order each time.
    std::vector<AreaBase*> inOrder(covered.begin(), covered.end());
    std::ranges::sort(inOrder, {}, &AreaBase::getObjectId);
    for (AreaBase* const plot : inOrder)
        if (dynamic_cast<Seed*>(plot))
            sellObject(plot, true);
}

void GameMap::finalizeMovingObjPosition()
{
    engine::Ref<AreaBase> placed;
    Placing result = Placing::Refused;
    const PaidBy payer = m_payment.by; // the last of its kind ends the placing
    switch (m_mapState)
    {
    case GameMapState_move:
        result = putDownMovingObj();
        break;
    case GameMapState_treeStorage:
    {
        AreaBase* tree = m_movingObj;
        if (TreeWarehouse* const warehouse = getTreeWarehouse())
            warehouse->addTree(tree);
        m_movingObj = tree;
        result = Placing::Done;
        break;
    }
    case GameMapState_collectable_move_in:
    {
        const engine::Ref<AreaBase> object(m_movingObj.get());
        if (!object)
            return;
        // When the move into the house fails, the object isn't removed here, and the state goes
        // back to normal without afterFinalizing.
        if (!CollectableHouseController::finishMoveInItem(object->getObjectId()))
            return getApp()->getEventCenter()->sigMapStateChanged(GameMapState_normal);
        removeAreaBase(object);
        m_movingObj = nullptr;
        result = Placing::Done;
        break;
    }
    default:
        if (m_floatingObj)
            result = placeFloatingObj(placed);
    }
    // A refused placing stops here, so none of the events in afterFinalizing are sent and it saves
    // no local file.
    if (result == Placing::Done || result == Placing::TooExpensive)
        afterFinalizing(placed, result == Placing::TooExpensive, payer);
}

GameMap::Placing GameMap::putDownMovingObj()
{
    const engine::Ref<AreaBase> object(m_movingObj.get());
    const bool isCombining = controllers()->getCombineController()->isCombining();
    // While combining, an overlap is allowed, no plots are sold and makeAreabaseMove isn't called.
    if (!object || (isCollision(object) && !isCombining))
        return Placing::Refused;
    if (!isCombining)
        sellCoveredPlots(object);
    object->setObjectHighlight(false);
    // makeAreabaseMove gets the flip from before the move, while m_moveStartFlip takes the present
    // one.
    const int flipBefore = std::exchange(m_moveStartFlip, object->m_areaData->getFlipped());
    object->unschedule({object.get(), &AreaBase::adjustMovePopupPosition});
    if (auto* const machine = dynamic_cast<NewMachine*>(object.get()))
        machine->setEnableInputOutput(true);
    playSound(object->m_areaData->isInWaterMap() ? "resort_put_item.mp3" : "place_machine.mp3");
    showDustAnimationForAreaBase(object, true);
    // Cleared so that the next move isn't tied to this area; the local reference keeps the object
    // usable below.
    m_movingObj = nullptr;
    m_moveStartArea = nullptr;
    if (isCombining)
        return Placing::Done;
    makeAreabaseMove(object, m_moveStartPos, flipBefore, false);
    if (auto* const plot = dynamic_cast<Seed*>(object.get()))
        plot->playPlowAnimation();
    return Placing::Done;
}

void GameMap::afterFinalizing(AreaBase* placed, bool wasTooExpensive, PaidBy payer)
{
    CQMEventCenter* const events = getApp()->getEventCenter();
    if (!wasTooExpensive &&
        controllers()->getShopController()->getSpecialDealContext()->getBuyingSpecialDealItemId() != 0)
        endPlacing(); // a deal is for one
    if (m_floatingObj && payer == PaidBy::Gift)
    {
        const int itemId = m_floatingObj->getId();
        const int gifts = CGiftService::instance()->getGiftItemCountById(itemId, false);
        if (GlobalData::instance()->isStoreItemNumReachMax(itemId, -gifts))
            endPlacing();
    }
    if (payer == PaidBy::Warehouse)
        continueFromWarehouse(placed);

    events->sigGameEvent(QMEvent("", "", 0));
    events->sigGameEvent(QMEvent("default", "lsp"));
    RoadController::sharedInstance()->publishLandscapeChanged(false);
    // placed is null after a move, a tree storage or a move into a house, since only
    // placeFloatingObj is given it to fill.
    if (placed && placed->isCurrentBoughtLimitedTimeItem() && placed->remainingProcessingTimeForLimitedDuration() > 0)
        placed->showTimeLimitedStatusUI();
    GameMapEditLayer::saveToLocalFile();
}

void GameMap::showDustAnimationForAreaBase(AreaBase* object, bool moved)
{
    if (!object || !object->isShowDust())
        return;
    const AreaData* const record = object->m_areaData;
    const std::string type = record->getType();
    const bool isLayout = record->getResType() == 0;
    // A newly placed object skips these tests. A moved ConstructableBuilding raises no dust, nor
    // does a NewMachine with res type 0; other moved objects with res type 0 do so only as
    // collectables or buildings. A moved decoration with another res type still can.
    if (moved && object->getId() != alwaysDustyItem)
    {
        if ((isLayout && dynamic_cast<NewMachine*>(object)) || dynamic_cast<ConstructableBuilding*>(object))
            return;
        if (isLayout && type != "collectable" && type != "buildings")
            return;
    }
    if (type != "gear" && type != "buildings" && type != "collectable" && type != "decorations")
        return;
    const MapPosition far = object->getPosAtLocalMap();
    const AreaBaseDimention size = object->getDimention();
    // The local tile is the far corner, so half the size is taken off to reach the middle: (12,
    // 11) for a 4 by 2 object gives (10, 10).
    GameUtil::showDustAnimation(this, object,
                                convertToScreen(MapPosition(far.x - size.xDimention / 2, far.y - size.yDimention / 2)));
}
