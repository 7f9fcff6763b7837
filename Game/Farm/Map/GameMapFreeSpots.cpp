/*
 * Finds free land for an object and carries a move through to its end or back to its start. The
 * searches put the object on one candidate after another and ask the collision checks about the
 * place where it stands, so they change its position while they run. The local map position is the
 * far corner of an object and the server map position its near corner; moveObject() takes the far
 * one. A finished move goes through makeAreabaseMove(), which hands the object to an area and
 * reports it, while removeFloatingObj() returns what was moved and discards what was new.
 */
#include "Game/Farm/Map/GameMap.h"

#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Engine/Scene/Director.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Farm/Map/AreaBaseManager.h"
#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Farm/Map/EventReactController.h"
#include "Game/Farm/Map/LayerPanZoom.h"
#include "Game/Farm/Map/Roads/ConnectedAreaRender.h"
#include "Game/Farm/Map/Roads/Pond.h"
#include "Game/Farm/Map/WaterMapArea.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/MoveCamera.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Guides/CGuideService.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/CombinedBases/CombineController.h"
#include "Game/Objects/MapObjectTags.h"
#include "Game/Objects/NewMachines/NewMachine.h"
#include "Game/Objects/Plants/GreenHouse.h"
#include "Game/Objects/Plants/Plant.h"
#include "Game/Objects/TileOption.h"
#include "Game/Progress/Stories/CTaskService.h"
#include "Game/Session/GameState/QMGameStateController.h"

#include <algorithm>
#include <cmath>
#include <cstdlib>
#include <optional>
#include <utility>

using engine::Point;

namespace
{
constexpr int roadsAndPonds = 0;
constexpr int movedObjectOrder = 2;
constexpr int guidedStories[] = {90002, 100005}; ///< they move the camera themselves

/// The part of the screen where the player sees an object with the ring of buttons that stands above it.
engine::Rect getReach()
{
    // For a window of 1000 by 500 this is x from 100 to 900 and y from 50 to 325.
    const engine::Size window = engine::Director::instance()->getWindowSize();
    return {window.width * 0.1f, window.height * 0.1f, window.width * 0.8f, window.height * 0.55f};
}

/// How far the corners of the screen are from its middle.
int getTilesInSight(MapAreaBase& area, const MapPosition& centre)
{
    // Two corners are enough: the other two lie opposite them across the middle, equally far away
    // as long as the conversion to tiles is linear.
    const engine::Size window = engine::Director::instance()->getWindowSize();
    int tiles = 0;
    for (const Point corner : {Point(), Point(window.width, 0)})
    {
        const MapPosition tile = area.convertToAbsoluteMap(area.convertToNodeSpace(corner));
        tiles = std::max({tiles, std::abs(tile.x - centre.x), std::abs(tile.y - centre.y)});
    }
    return tiles;
}

/// Puts an object back when a search for a spot is over.
class KeepPlace
{
public:
    // Notes the near corner at once, so it has to be made before the first trial position is set.
    // The object must not be null.
    explicit KeepPlace(AreaBase* object) : m_object(object), m_place(object->getPosAtServerMap()) {}
    ~KeepPlace()
    {
        if (m_object)
            m_object->setPosAtServerMap(m_place);
    }
    KeepPlace(const KeepPlace&) = delete;
    KeepPlace& operator=(const KeepPlace&) = delete;

    void letGo() { m_object = nullptr; }

private:
    AreaBase* m_object;
    MapPosition m_place;
};
}

// Free spots

bool GameMap::isFreeSpot(AreaBase* object)
{
    // Judges the object where it stands now. A caller sets the candidate position first.
    return isInBoundry(object) && !isCollisionForJump(object);
}

MapPosition GameMap::getEmptyPositionForFloatingObj()
{
    MapAreaBase* const area = getCurrentMapArea();
    AreaBase* const object = m_floatingObj;
    if (!area || !object)
        return {};
    const engine::Size window = engine::Director::instance()->getWindowSize();
    const MapPosition centre =
        area->convertToAbsoluteMap(area->convertToNodeSpace({window.width / 2, window.height / 2}));
    const int width = area->getMapWidth() + area->getExpandWidth();
    const int depth = area->getMapHeight() + area->getExpandHeight();
    const MapPosition base(area->getMapXBase(), area->getMapYBase());
    // The distance from the middle to the farthest edge, so that a search this wide covers the
    // whole area. With a base of 0, a width of 40 and the middle at 10, the x part gives 30.
    const int reach = std::max({std::abs(centre.x - base.x), std::abs(centre.x - base.x - width),
                                std::abs(centre.y - base.y), std::abs(centre.y - base.y - depth)});
    const AreaBaseDimention size = object->getDimention();
    WaterMapArea* const water =
        controllers()->getSceneManager()->getCurrentMap() == WaterMap ? m_waterMapArea.get() : nullptr;

    KeepPlace keep(object);
    // Tests a near corner given relative to the area's base. Range and water lock come first, so
    // the object is moved only to tiles of the area. Whatever isCollision() puts into plots also
    // makes the place unfit.
    const auto takes = [&](const MapPosition& local)
    {
        const MapPosition near(base.x + local.x, base.y + local.y);
        if (local.x < 0 || local.x >= width || local.y < 0 || local.y >= depth ||
            (water && !water->isTileUnlocked(near.x, near.y)))
            return false;
        object->setPosAtServerMap(near);
        std::set<AreaBase*> plots;
        return isInBoundry(object) && !isCollision(object, &plots) && plots.empty();
    };
    // Looks at the object's present position, so it means something only right after takes() has
    // accepted a place.
    const auto isInReach = [&]
    { return getReach().contains(convertToWorldSpace(adjustPosition(object->getPosAtLocalMap(), object))); };

    // A square spiral around the middle of the screen. When it has left the screen, the first place outside is taken.
    const int seen = getTilesInSight(*area, centre);
    // Kept as a near corner, because that is what setPosAtServerMap() takes back at the end.
    std::optional<MapPosition> outside;
    MapPosition local(centre.x - base.x - size.xDimention / 2, centre.y - base.y - size.yDimention / 2);
    int direction = 1;
    // Each pass walks length tiles along x, then as many along y, and the next pass is one longer
    // and goes the other way. From (0, 0) the offsets are (1, 0), (1, -1), (0, -1), (-1, -1), (-1,
    // 0), (-1, 1). Passes up to 2 * reach - 1 get reach tiles away: with 10, the pass of 19 ends x
    // at 10. The limit is worked out anew for each pass, so it shrinks once a place outside is
    // known.
    for (int length = 1; length < 2 * (outside ? std::min(seen, reach) : reach); ++length, direction = -direction)
        for (int step = 0; step < 2 * length; ++step)
        {
            (step < length ? local.x : local.y) += step < length ? direction : -direction;
            if (!takes(local))
                continue;
            if (isInReach())
            {
                // Without this the destructor would put the object back, and it has to stay on the
                // place that is returned.
                keep.letGo();
                return object->getPosAtLocalMap();
            }
            if (!outside)
                outside = object->getPosAtServerMap();
        }
    // Nothing fits anywhere: the object goes back to its old place and the caller gets the middle
    // of the screen, untested.
    if (!outside)
        return centre;
    // The last trial may have left the object elsewhere, so it is set on the remembered place
    // again before the far corner is read.
    keep.letGo();
    object->setPosAtServerMap(*outside);
    return object->getPosAtLocalMap();
}

MapPosition GameMap::getPlowNextPosition()
{
    AreaBase* const object = m_floatingObj;
    if (!object)
        return {};
    // Straight neighbours come before diagonal ones. With a footprint of 4 by 4 at (20, 20) the
    // first candidates are (20, 24) and (24, 20).
    constexpr int around[][2] = {{0, 1}, {1, 0}, {-1, 0}, {0, -1}, {1, 1}, {-1, 1}, {1, -1}, {-1, -1}};
    const MapPosition far = object->getPosAtLocalMap();
    const AreaBaseDimention step = object->getDimentionForCollison();
    {
        // The inner block ends before the wider search below, so the object is back on its own
        // place when getNextPossiblePosition() measures from it.
        const KeepPlace keep(object);
        for (const auto& [x, y] : around)
        {
            MapPosition candidate(far.x + x * step.xDimention, far.y + y * step.yDimention);
            // Adjusted before the test, so the tile that is checked is also the one that is
            // returned.
            stardardMapPosition(candidate);
            object->setPosAtLocalMap(candidate);
            if (isFreeSpot(object))
                return candidate;
        }
    }
    return getNextPossiblePosition(object);
}

// Suggests a far corner and leaves the object where it was; the caller has to move it. When
// nothing is free the answer is the present place, so a result alone doesn't prove that the spot
// is free.
MapPosition GameMap::getNextPossiblePosition(AreaBase* object)
{
    if (!object)
        return {};
    constexpr int reach = 10; ///< tiles
    const MapPosition far = object->getPosAtLocalMap();
    const AreaBaseDimention step = object->getDimentionForCollison();
    const KeepPlace keep(object);
    // A footprint 4 wide gives 10 / 4 = 2 rings, offsets of up to 8 tiles. A width of 0 gives no
    // rings and avoids a division by zero.
    const int rings = step.xDimention > 0 ? reach / step.xDimention : 0;
    // Each pass goes through the full square from -ring to ring, inner places included, so a
    // nearer ring wins over a wider one.
    for (int ring = 1; ring <= rings; ++ring)
        for (int column = -ring; column <= ring; ++column)
            for (int row = -ring; row <= ring; ++row)
            {
                const MapPosition candidate(far.x + column * step.xDimention, far.y + row * step.yDimention);
                object->setPosAtLocalMap(candidate);
                if (isFreeSpot(object))
                    return candidate;
            }
    return far;
}

// Leaves the object on the free place when it succeeds, and on the last place tried when a search
// fails. A caller that needs the old position has to keep it itself.
bool GameMap::moveToEmptyPlace(const MapPosition& start, AreaBase* object, int radius, int rightRadius)
{
    MapAreaBase* const area = object ? chooseMapArea(start) : nullptr;
    if (!area || !area->canItemBePlaced(object->getId()))
        return false;
    // The end is exclusive and leaves the expanded part of the area out, unlike the width and
    // depth in getEmptyPositionForFloatingObj().
    const int endX = area->getMapXBase() + area->getMapWidth();
    const int endY = area->getMapYBase() + area->getMapHeight();

    MapPosition place = start;
    const auto tryPlaces = [&](int& coordinate, int from, int to, int step)
    {
        // The coordinate is a reference into place, so it keeps its last value after the run, and
        // the next run along the other axis continues from there. Leaving the area ends just this
        // run, not the search.
        for (coordinate = from; step > 0 ? coordinate < to : coordinate > to; coordinate += step)
        {
            if (place.x < area->getMapXBase() || place.x >= endX || place.y < area->getMapYBase() || place.y >= endY)
                return false;
            object->setPosAtServerMap(place);
            if (isInBoundry(object) && !isCollision(object))
                return true;
        }
        return false;
    };
    // Each run of tiles starts where the one before has stopped; together they go around the start, wider each time.
    for (int m = 0; m < radius || m < rightRadius; ++m)
    {
        const int left = start.x - 2 - m;
        const int down = start.y - 1 - m;
        // The runs are tried in this order and || stops at the first that succeeds, with the
        // object on its place. From (10, 10) the pass with m = 0 tests only (9, 10) and (9, 9);
        // the start itself has its turn in the pass with m = 1. Once m reaches rightRadius the two
        // runs along growing x are left out.
        if ((m < rightRadius && tryPlaces(place.x, start.x, start.x + m, 1)) ||
            tryPlaces(place.y, start.y, start.y + m, 1) || tryPlaces(place.x, start.x - 1, left, -1) ||
            tryPlaces(place.y, start.y - 1, down, -1) ||
            (m < rightRadius && tryPlaces(place.x, start.x, start.x + m, 1)) ||
            tryPlaces(place.y, start.y - 1, down, -1) || tryPlaces(place.x, start.x - 1, left, -1) ||
            tryPlaces(place.y, start.y, start.y + m, 1))
            return true;
    }
    return false;
}

bool GameMap::findEmptyPlaceByPos(const Point& world, AreaBase* object)
{
    constexpr int reach = 12;
    constexpr int reachRight = 8;
    MapPosition tile = convertToMap(convertToNodeSpace(world));
    // The pair (-1, -1) is taken as no tile, and the position is then read on the main area's
    // grid.
    if (tile == MapPosition(-1, -1))
        tile = convertToMainMapArea(world);
    return moveToEmptyPlace(tile, object, reach, reachRight);
}

// Where something new shows

/// Where a new object shows first: as the guide or a feature wants it, else on free land in sight.
void GameMap::findFirstPlace(AreaBase* object)
{
    const AreaBaseDimention size = object->getDimention();
    CGuideService* const guide = CGuideService::instance();
    if (guide->isInGuideMode())
    {
        // The guide names the near corner, while moveObject() takes the far one: (10, 10) with a
        // size of 4 by 4 becomes (14, 14).
        const MapPosition near = guide->getFloatingAddPos(object->getId());
        moveObject(MapPosition(near.x + size.xDimention, near.y + size.yDimention), object);
        return object->objectMoved(false);
    }

    constexpr Point searchedPart(0.4f, 0.25f);
    constexpr Point windowPart(0.5f, 0.4f);
    constexpr float seconds = 0.5f;
    const engine::Size window = engine::Director::instance()->getWindowSize();
    // Runs even if a wished position exists, since both wishes below count only when it succeeds.
    // It also moves the object, and the code after it relies on that.
    const bool found = findEmptyPlaceByPos({window.width * searchedPart.x, window.height * searchedPart.y}, object);
    const bool hasInitPos = m_floatingInitPos.x > 0 && m_floatingInitPos.y > 0;
    const bool hasGuidePos = m_guideBuyInitPos.x >= 0 && m_guideBuyInitPos.y >= 0;
    const auto moveNear = [this, object](const MapPosition& tile)
    {
        // The move comes first because getNextPossiblePosition() searches around the place where
        // the object stands.
        moveObject(tile, object);
        if (isCollision(object))
            moveObject(getNextPossiblePosition(object), object);
    };
    if (found && hasGuidePos)
    {
        const MapPosition near(static_cast<int>(m_guideBuyInitPos.x), static_cast<int>(m_guideBuyInitPos.y));
        // The guide's wish holds for one object; -1 marks it as used, as 0 would still be a valid
        // tile here.
        m_guideBuyInitPos = {-1, -1};
        moveNear(MapPosition(near.x + size.xDimention, near.y + size.yDimention));
        return showGuidedPlace(object);
    }
    if (found && hasInitPos)
    {
        MapPosition tile(static_cast<int>(m_floatingInitPos.x), static_cast<int>(m_floatingInitPos.y));
        stardardMapPosition(tile);
        return moveNear(tile);
    }

    const auto isInReach = [object] { return getReach().contains(object->convertToWorldSpaceAR({})); };
    // A greenhouse may stand on the found place despite a collision; other objects must be clear
    // of one.
    const bool isFree = found && (!isCollision(object) || CGameMapHelper::ifGreenHouse(object));
    if (isFree)
    {
        MapPosition tile = object->getPosAtLocalMap();
        stardardMapPosition(tile);
        moveObject(tile, object);
    }
    // The search for a spot works on m_floatingObj, so in this case object has to be that same
    // one.
    if (!isFree || !isInReach())
        moveObject(getEmptyPositionForFloatingObj(), object);
    // When even the new place is out of reach, the camera goes to the object instead.
    if (!isInReach())
        sceneMoveToNode(object, windowPart.x, windowPart.y, seconds, 0);
}

/// Brings the camera there, and so near that the object doesn't fill the screen.
void GameMap::showGuidedPlace(AreaBase* object)
{
    constexpr float largestPart = 0.5f; ///< of the window's height
    constexpr Point windowPart(0.5f, 0.2f);
    constexpr float seconds = 0.5f;
    for (const int story : guidedStories)
        if (CTaskService::instance()->getStory(story))
            return;
    LayerPanZoom* const camera = GameScene::sharedInstance()->getPanZoomLayer();
    if (!camera)
        return;
    const MapPosition far = object->getPosAtLocalMap();
    const AreaBaseDimention size = object->getDimention();
    const Point centre(static_cast<float>(far.x) - static_cast<float>(size.xDimention) / 2,
                       static_cast<float>(far.y) - static_cast<float>(size.yDimention) / 2);
    // Two neighbouring tiles on the screen give the length of a tile's edge at the present zoom.
    // An edge of 20 and a size of 6 by 8, whose diagonal is 10, make 200; in a window 320 high the
    // part is 0.625.
    const Point corner = convertToWorldSpace(convertToScreen(far));
    const Point next = convertToWorldSpace(convertToScreen(MapPosition(far.x + 1, far.y)));
    const float diagonal = std::hypot(static_cast<float>(size.xDimention), static_cast<float>(size.yDimention));
    const float part = corner.distance(next) * diagonal / engine::Director::instance()->getWindowSize().height;
    float scale = camera->getScale();
    // Shrinks the view just enough to bring the part down to the largest one: 0.625 turns a scale
    // of 1 into 0.8. The camera's own minimum still holds, and a smaller object leaves the zoom as
    // it is.
    if (part > largestPart)
        scale = std::max(scale * largestPart / part, camera->minScale());
    GameUtil::gameSceneMoveToMapPos(centre, windowPart, scale, seconds);
}

// The end of a move

void GameMap::makeAreabaseMove(AreaBase* object, const MapPosition& previousPosition, int previousFlip, bool batchMove)
{
    const Node* const parent = object ? object->getParent() : nullptr;
    // The area is chosen by where the object is seen now, through its parent, so the object must
    // still hang on a node. Without a parent or an area nothing is ended or reported.
    MapAreaBase* const area = parent ? chooseMapArea(parent->convertToWorldSpace(object->getPosition())) : nullptr;
    if (!area)
        return;
    // Holds the object while it changes parents, since the old parent's reference may be the last.
    const engine::Ref<AreaBase> keep(object);
    if (dynamic_cast<GreenHouse*>(object) && !object->m_areaData->isUnderConstruction())
    {
        // It tells the server itself, with the plants in it.
        const int flip = std::exchange(m_moveStartFlip, previousFlip);
        // For this call m_moveStartFlip holds the flip that was passed in, and it gets its former
        // value back right after. The return below skips the move_object report, which would
        // otherwise come twice.
        object->checkIfInGreehouse();
        m_moveStartFlip = flip;
        area->addObject(object);
        object->endMove();
        return;
    }

    tryAdd(object);
    area->addObject(object);
    object->checkIfInGreehouse();
    object->endMove();

    engine::Dictionary* const parameters = engine::Dictionary::create();
    const auto add = [parameters](const char* name, int value)
    { parameters->setObject(engine::String::create(std::to_string(value)), name); };
    // The parameters carry where the object came from; the record handed to saveAction() is that
    // of the object in its new place.
    add("x", previousPosition.x);
    add("y", previousPosition.y);
    add("flip", previousFlip);
    if (area != m_mainMapArea)
        add("is_building_area", 1);
    add("is_batch_move", batchMove);
    if (auto* const plant = dynamic_cast<Plant*>(object))
        plant->addWebParamsIfInGreenHouse(parameters);
    QMGameStateController::instance()->saveAction(object->m_areaData, "objects", "move_object", parameters, 0, 1, true);

    moveTileOption(previousPosition, object->getPosAtServerMap());
    EventReactController::sharedInstance()->mapObjEdited(object->getId(), "move_object");
}

void GameMap::tryMoveAreaBase(AreaBase* object, const MapPosition& position)
{
    if (!object)
        return;
    // Place and flip are read before the object is lifted, because the move overwrites them and
    // the report needs the old ones.
    const MapPosition previous = object->getPosAtServerMap();
    const int flip = object->m_areaData->getFlipped();
    liftObject(object, movedObjectOrder);
    object->beginMove();
    moveObject(position, object);
    makeAreabaseMove(object, previous, flip, false);
}

/// Takes an object off its area, so that it can go anywhere on the map. It stays where it is seen.
void GameMap::liftObject(AreaBase* object, int z)
{
    auto* const area = dynamic_cast<MapAreaBase*>(object->getParent());
    // An object whose parent isn't an area counts as lifted already and is left alone.
    if (!area)
        return;
    area->removeObjFromHashMap(object);
    // Worked out while the object still hangs on its area. The position is relative to the parent,
    // so without the conversion the object would jump when the map becomes its parent.
    const Point place = area->getNodeToParentTransform().apply(object->getPosition());
    // Removal gives up the area's reference; this one keeps the object alive until addChild()
    // takes its own.
    const engine::Ref<AreaBase> keep(object);
    object->removeFromParent(false);
    addChild(object, z);
    object->setPosition(place);
}

/// Back onto the land that owns the tile, after a move that doesn't count.
void GameMap::returnObject(AreaBase* object, const MapPosition& nearCorner)
{
    // The tile is set first, as addObjectToMapArea() gets nothing but the object to find its land
    // by.
    object->setPosAtServerMap(nearCorner);
    addObjectToMapArea(object);
}

void GameMap::onMoveAnimationCompleted(AreaBase* object)
{
    m_animatedObject = nullptr;
    if (!object)
        return;
    // The point where the flight ended decides; only if no area lies there does the object's own
    // tile choose.
    MapAreaBase* area = chooseMapArea(m_animatedMoveEnd);
    if (!area)
        area = chooseMapArea(object->getPosAtLocalMap());
    const MapPosition tile =
        area ? area->convertToAbsoluteMap(area->convertToNodeSpace(m_animatedMoveEnd)) : MapPosition();
    const AreaBaseDimention size = object->getDimention();
    // Half the size leads from the tile in the middle to the far corner. A size of 4 by 4 over
    // tile (20, 20) is moved to (22, 22).
    moveObject(MapPosition(tile.x + size.xDimention / 2, tile.y + size.yDimention / 2), object);
    HUDLayer* const hud = hudOnScreen();
    if (Node* const ring = hud ? hud->childByTag(MapObjectTag::moveRing) : nullptr)
    {
        ring->setVisible(true);
        object->objectMoved(false);
    }
}

// Cancelling

void GameMap::showCollidingObjects(bool show)
{
    constexpr engine::Color3B yellow{255, 255, 0};
    constexpr int opaque = 255;
    for (AreaBase* const object : m_collidingObjects)
        if (show)
            object->addSelectBox(yellow, opaque);
        else
            object->removeSelectBox();
}

void GameMap::removeFloatingObj()
{
    stopFlight(); // while something flies, the map takes no touches
    m_touchDifference = {};
    m_hasJumped = false;
    if (HUDLayer* const hud = hudOnScreen())
        hud->removeChildByTag(MapObjectTag::moveRing);
    ConnectedAreaRender::sharedInstance()->setNeedUpdate(roadsAndPonds);

    // What was moved stood on the map before and goes back there, either as a batch or alone. The
    // local references keep an object alive while the methods called with it clear the field that
    // held it.
    if (m_batchActionEnabled)
        returnBatch();
    else if (const engine::Ref<AreaBase> object{m_movingObj.get()})
        cancelMove(object);
    m_moveStartPos = {};
    if (const engine::Ref<AreaBase> object{m_floatingObj.get()})
        dropFloatingObj(object);
    // Emptied last, because cancelMove() and dropFloatingObj() go through this list to take the
    // select boxes off.
    m_collidingObjects.clear();
}

void GameMap::returnBatch()
{
    for (const BatchPlot& plot : m_batch)
    {
        returnObject(plot.object, plot.tile);
        plot.object->setObjectHighlight(false);
    }
    m_movingObj = nullptr;
    m_moveStartArea = nullptr;
}

void GameMap::cancelMove(AreaBase* object)
{
    object->unschedule({object, &AreaBase::adjustMovePopupPosition});
    if (controllers()->getCombineController()->takeBack(object))
        return;
    // Turned back before it returns, so the object meets its old tile with the flip it had there.
    if (object->m_areaData->getFlipped() != m_moveStartFlip)
        object->rotateObject();
    returnObject(object, m_moveStartPos);
    object->endMove();
    object->setObjectHighlight(false);
    if (auto* const machine = dynamic_cast<NewMachine*>(object))
        machine->setEnableInputOutput(true);
    showCollidingObjects(false);
    m_movingObj = nullptr;
    // The charm is worked out after the return, from the tile where the road or pond lies again.
    if (AreaBaseManager::sharedInstance(m_ownerScene)->isLandscapeAreaBase(object->getObjectId(), object->getId()))
    {
        CGameMapHelper::updateRoadCharmPoint(object);
        showRoadCharm(object, true);
    }
}

void GameMap::dropFloatingObj(AreaBase* object)
{
    object->updateRoadReceivedCharm(false, false);
    controllers()->getCombineController()->highlightAllCombinables(object, false);
    object->removeMoveSelectionPopup();
    // Erased before the object goes, so that the set keeps no pointer to a pond that is gone. For
    // other objects the cast gives null.
    m_ponds.erase(dynamic_cast<Pond*>(object));
    if (auto* const greenhouse = dynamic_cast<GreenHouse*>(object))
        greenhouse->removeBackSprite();
    object->removeFromParent();
    m_floatingObj = nullptr;
    m_moveStartArea = nullptr;
    m_floatingObjTouched = false;
    m_floatingObjData = nullptr;
    m_selectedItemId = 0;
    showCollidingObjects(false);
}
