/*
 * Ties a map object to its AreaData record: it registers and unregisters the object as it comes
 * and goes, derives the footprint from the record, and handles turning, dragging, storing and
 * expiry. Position and size in tiles live in the record, while the corner points are a copy worked
 * out by setContentSize(), so a change of the record's size must be followed by that call. During
 * a drag objectMoved() judges the place and sets the overlap and combine flags; finalizePosition()
 * later saves a move that the record already holds. Methods that don't test m_areaData need a
 * record.
 */
#include "Game/Objects/AreaBase.h"

#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Engine/Input/TouchDispatcher.h"
#include "Engine/Input/Touches.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Scene/Director.h"
#include "Framework/Engine/CEngine.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Farm/Map/AreaBaseManager.h"
#include "Game/Farm/Map/Editor/GameMapEditLayer.h"
#include "Game/Farm/Map/EventReactController.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Map/LayerPanZoom.h"
#include "Game/Farm/Map/Roads/AreaRender.h"
#include "Game/Farm/Map/Roads/ConnectedAreaRender.h"
#include "Game/Farm/Map/Roads/LandscapeDispManager.h"
#include "Game/Farm/Map/Roads/RoadController.h"
#include "Game/Farm/Map/Roads/RoadPieces.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/MoveCamera.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/CombinedBases/CombineController.h"
#include "Game/Objects/CombinedBases/CombineData.h"
#include "Game/Objects/Machines/AutomationManager.h"
#include "Game/Objects/MapObjectTags.h"
#include "Game/Objects/MapOf.h"
#include "Game/Objects/Plants/Plant.h"
#include "Game/Objects/Popups/AreaBaseLimitDurationDelegate.h"
#include "Game/Objects/Popups/MoveSelectionPopup.h"
#include "Game/Objects/TileOption.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Game/UI/Animation/QMAnimation.h"
#include "Library/Profiling/CObjectTracker.h"
#include "Library/Profiling/CProfiler.h"

#include <cmath>
#include <iterator>

using engine::Point;
using engine::Size;

namespace
{
constexpr int roadsAndPonds = 0;

/// The map forwards the touches of plots by itself.
bool takesOwnTouches(const AreaData* record)
{
    // Without a record the answer is false, so such an object is neither registered for touches in
    // onEnter() nor unregistered in onExit().
    return record && record->getAreaType() != AreaTypeSeeds && record->getAreaType() != AreaTypeSoil;
}

Zentik::CObjectTracker* tracker()
{
    return getApp()->getProfiler()->getObjectTracker();
}
}

// Life

AreaBase::AreaBase(AreaData* record) : m_areaData(record), m_ownerScene(currentScene())
{
    // Runs before the null check, so that an object without a record has defined corners too: zero
    // tiles put all four at the origin. A subclass's override isn't reached, as virtual calls in a
    // constructor stay in AreaBase.
    setContentSize({});
    tracker()->registerAllocation(this, "AreaBase", sizeof(AreaBase), nullptr, __FILE__, __LINE__);
    // The clock is static: each new object restarts the pulse for all that blink.
    m_time = 0;
    if (!record)
        return;
    setContentSize(getFootprintSize());
    GameMap* const map = mapOf(this);
    if (!map || !map->getFloatingObjData() || map->isWareHouseItem())
        return;
    // A newly bought object that is being placed.
    record->setLimitStartTime(static_cast<int>(QMGameStateController::getServerTime()));
    addSelectBox(movedColor, movedOpacity);
}

AreaBase::~AreaBase()
{
    // The subclass part is already destroyed here. Whoever gets this pointer, now or in the calls
    // below, can't use subclass members, and virtual calls end in AreaBase.
    getApp()->getEventCenter()->sigObjectRemoved(this);
    // The stored scene is used because the current one may have changed since the object was made.
    AreaBaseManager::sharedInstance(m_ownerScene)->removeAreaBaseFromRoads(this);
    if (GameMap* const map = GameScene::getSceneByType(m_ownerScene)->getGameMapLayer())
    {
        map->onAreaBaseExit(this);
        if (GameMapEditLayer* const editor = map->getMapEditLayer())
            editor->removeArea(this);
    }
    // The status panel keeps its object alive, so that one is gone already. What stands for a feature in the upgrade
    // panel has no badge, and may outlive the HUD.
    if (getObjectId() != 0)
        removeLimitedDurationItemStatusUI();
    unregisterScriptTappedHandler();
    tracker()->registerDeallocation(this);
}

void AreaBase::onEnter()
{
    // The first entry of a limited object makes the watcher. On a later entry it exists already
    // and only needs its pointer back, which onExit() cleared.
    if (!m_limitDurationDelegate && isLimitedTimeItem())
        m_limitDurationDelegate = AreaBaseLimitDurationDelegate::create(this);
    else if (m_limitDurationDelegate)
        m_limitDurationDelegate->setAreaBase(this);
    if (m_bTouchEnabled && takesOwnTouches(m_areaData))
        startTouches(this, false);
    Node::onEnter();
    if (!m_areaData)
        return;
    if (m_areaData->getOp() != 0)
        AutomationManager::instance()->addMakerForAutomation(this);
    parseSkillInfo(true);
}

void AreaBase::onExit()
{
    // The watcher is reference-counted and may outlive this object, so it must not keep the
    // pointer.
    if (m_limitDurationDelegate)
        m_limitDurationDelegate->setAreaBase(nullptr);
    // Doesn't ask for m_bTouchEnabled, unlike onEnter(): the flag may have changed while the
    // object was on the map.
    if (takesOwnTouches(m_areaData))
        stopTouches(this);
    unschedule({this, &AreaBase::runStarAction});
    unschedule({this, &AreaBase::collectSingleSkillProudct});
    unschedule({this, &AreaBase::onCheckCollectTime});
    stopCIrcleAnim();
    Node::onExit();
    AutomationManager::instance()->removeMakerFromAutomation(this);
    AutomationManager::instance()->removeFromAutomatableList(this);
}

void AreaBase::pause() {}

void AreaBase::resume() {}

void* AreaBase::AreaBaseDump(void* object)
{
    return object;
}

bool AreaBase::loadBuildingSkin()
{
    return false;
}

bool AreaBase::useSpineResource() const
{
    return m_areaData && m_areaData->getResType() == 1;
}

// Identity and footprint

int AreaBase::getId() const
{
    return m_areaData ? m_areaData->getId() : 0;
}

int AreaBase::getObjectId() const
{
    return m_areaData ? m_areaData->getObjectId() : 0;
}

// Needs a record; setContentSize() therefore tests for one before it calls this.
AreaBaseDimention AreaBase::getDimention() const
{
    return {m_areaData->getSizeX(), m_areaData->getSizeY()};
}

// The spacing is added once to each side length, not once per edge: 2 x 3 tiles with a spacing of
// 1 give 3 x 4.
AreaBaseDimention AreaBase::getDimentionForCollison() const
{
    const int spacing = m_areaData->getTreeSpacing();
    return {m_areaData->getSizeX() + spacing, m_areaData->getSizeY() + spacing};
}

AreaBaseRect AreaBase::getRect() const
{
    return {m_areaData->getPosX(), m_areaData->getPosY(), m_areaData->getSizeX(), m_areaData->getSizeY()};
}

MapPosition AreaBase::getPosAtServerMap() const
{
    return {m_areaData->getPosX(), m_areaData->getPosY()};
}

void AreaBase::setPosAtServerMap(const MapPosition& position)
{
    m_areaData->setPosX(position.x);
    m_areaData->setPosY(position.y);
}

// Near corner plus size: an object of 2 x 3 tiles at (10, 20) has its far corner at (12, 23), one
// past its last tile.
MapPosition AreaBase::getPosAtLocalMap() const
{
    return {m_areaData->getPosX() + m_areaData->getSizeX(), m_areaData->getPosY() + m_areaData->getSizeY()};
}

// Subtracts the present size, so the size has to be set in the record before the position.
void AreaBase::setPosAtLocalMap(const MapPosition& position)
{
    setPosAtServerMap({position.x - m_areaData->getSizeX(), position.y - m_areaData->getSizeY()});
}

bool AreaBase::isInLockedTile()
{
    GameMap* const map = mapOf(this);
    if (!map)
        return false;
    // The far sides are exclusive, hence the -1: x = 4 with a width of 3 covers the tiles 4 to 6.
    // Only the four corner tiles are looked up.
    const AreaBaseRect rect = getRect();
    const int right = rect.x + rect.width - 1;
    const int top = rect.y + rect.height - 1;
    return map->isMapPositionInLockTile(rect.x, rect.y) || map->isMapPositionInLockTile(right, rect.y) ||
           map->isMapPositionInLockTile(rect.x, top) || map->isMapPositionInLockTile(right, top);
}

// With the default tile of 30 x 14, a footprint of 2 x 3 tiles gives 60 x 42.
Size AreaBase::getFootprintSize() const
{
    const AreaBaseDimention size = getDimention();
    return {static_cast<float>(tileWidth * size.xDimention), static_cast<float>(tileHeight * size.yDimention)};
}

// The corners follow from the record's tiles, not from the argument, which just goes on to the
// node. They are relative to the footprint's centre, so opposite corners differ only in sign and
// two are enough. For 2 x 3 tiles of 30 x 14 the sum is 5 and the difference -1: bottom is (7.5,
// -17.5), left (-37.5, 3.5), right (37.5, -3.5) and top (-7.5, 17.5).
void AreaBase::setContentSize(const Size& size)
{
    const AreaBaseDimention tiles = m_areaData ? getDimention() : AreaBaseDimention();
    // A quarter, because a single tile has a sum of 2: its left corner lies at -15, which makes
    // the diamond 30 wide. The cast comes first, or 14 / 4 would lose its half.
    const float halfWidth = static_cast<float>(tileWidth) / 4;
    const float halfHeight = static_cast<float>(tileHeight) / 4;
    const auto sum = static_cast<float>(tiles.xDimention + tiles.yDimention);
    const auto difference = static_cast<float>(tiles.xDimention - tiles.yDimention);
    const Point bottom(-halfWidth * difference, -halfHeight * sum);
    const Point left(-halfWidth * sum, -halfHeight * difference);
    const Point corners[] = {bottom, left, -left, -bottom};
    // This order walks around the outline. The one above has left and right next to each other, so
    // lines drawn through it would cross.
    const Point cornersToDraw[] = {bottom, left, -bottom, -left};
    std::copy(std::begin(corners), std::end(corners), m_footprintVertices);
    std::copy(std::begin(cornersToDraw), std::end(cornersToDraw), m_drawVertices);
    calcLandscaleVertex();
    Node::setContentSize(size);
}

Size AreaBase::getBaseSpriteSize()
{
    return m_baseSprite ? m_baseSprite->getContentSize() : Size();
}

// The picture's size times the camera's zoom, in units of the graphics context: 100 wide at a zoom
// of 1.5 and a unit of 2 gives 75. Without a picture or a camera it falls back to the size without
// zoom.
Size AreaBase::getObjectSize()
{
    const LayerPanZoom* const camera = sceneOf(this)->getPanZoomLayer();
    if (!m_baseSprite || !camera)
        return getBaseSpriteSize();
    const float unit = getApp()->getGraphicsContext()->adjustedScale(1);
    const Size size = m_baseSprite->getContentSize();
    return {size.width * camera->getScaleX() / unit, size.height * camera->getScaleY() / unit};
}

Point AreaBase::getMachineInputScreenPositon(int)
{
    return {};
}

Point AreaBase::getMachineOutputScreenPosition()
{
    return {};
}

Point AreaBase::getMachineOptionScreenPosition()
{
    return {};
}

// Place

void AreaBase::setPosition(const Point& position)
{
    constexpr float noticeable = 0.01f;
    // Has to be taken before Node::setPosition(), while getPosition() still gives the old place.
    // Smaller shifts than the threshold move the node but leave the roads as drawn.
    const Point way = position - getPosition();
    if ((std::abs(way.x) > noticeable || std::abs(way.y) > noticeable) && RoadPieces::isLikeRoad(getId()))
        ConnectedAreaRender::sharedInstance()->setNeedUpdate(ConnectedAreaRoads);
    Node::setPosition(position);
}

void AreaBase::setVisible(bool visible)
{
    // The badge hangs on the HUD, so it doesn't follow this node by itself. It is switched before
    // the early return, and so falls into line even when the object's own visibility stays the
    // same.
    engine::Node* const hud = hudOf(this);
    if (engine::Node* const badge = hud ? hud->childByTag(MapObjectTag::limitBadgeBase + getObjectId()) : nullptr)
        badge->setVisible(visible);
    if (visible == isVisible())
        return;
    Node::setVisible(visible);
    if (RoadController::sharedInstance()->isRoadsObjectItemId(getId()))
        ConnectedAreaRender::sharedInstance()->setNeedUpdate(roadsAndPonds);
}

void AreaBase::setHide(bool hide)
{
    Node::setHide(hide);
    if (hide)
        removeStatusUI();
    else if (GlobalData::instance()->isMyFarm() && isLimitedTimeItem())
        showTimeLimitedStatusUI(); // which also ends an object whose time has run out meanwhile
}

void AreaBase::setIsFloating(bool floating)
{
    m_bIsFloating = floating;
}

void AreaBase::removeFromMapArea()
{
    removeFromParent(false);
}

// The near corner stays put while width and depth change places, so the far corner moves: 2 x 3
// tiles at (10, 20) turn from a far corner of (12, 23) to (13, 22). Objects that can't be turned
// are left untouched.
void AreaBase::rotateObject()
{
    if (!m_areaData->getFlipable())
        return;
    m_areaData->setFlipped(m_areaData->getFlipped() == 0 ? 1 : 0);
    // A copy of both lengths; read straight from the record, the second assignment would get the
    // value that the first one has just written.
    const AreaBaseDimention size = getDimention();
    m_areaData->setSizeX(size.yDimention);
    m_areaData->setSizeY(size.xDimention);
    if (m_baseSprite)
    {
        // Mirrored about the object's own origin, so the offset changes its sign along with the
        // scale.
        m_baseSprite->setScaleX(-m_baseSprite->getScaleX());
        m_baseSprite->setPositionX(-m_baseSprite->getPositionX());
    }
    if (m_selectBox)
        m_selectBox->setScaleX(-m_selectBox->getScaleX());
    // Comes after the swap because getPosAtLocalMap() adds the new size.
    if (GameMap* const map = mapOf(this))
        map->moveObject(getPosAtLocalMap(), this);
    // Brings the corner points in line with the swapped lengths; the marks below are built anew
    // after it.
    setContentSize(getFootprintSize());

    // The marks have the old shape.
    if (m_bFlatMode)
    {
        setFlatMode(false);
        setFlatMode(true);
    }
    if (m_selectBox)
    {
        removeSelectBox();
        addSelectBox(movedColor, movedOpacity);
    }
}

// Expects the new place in the record already. The parameters carry the old place and flip, and
// the record carries the new ones.
void AreaBase::finalizePosition(const MapPosition& oldPosition, int oldFlip)
{
    engine::Dictionary* const parameters = engine::Dictionary::create();
    parameters->setObject(engine::String::create(std::to_string(oldPosition.x)), "x");
    parameters->setObject(engine::String::create(std::to_string(oldPosition.y)), "y");
    parameters->setObject(engine::String::create(std::to_string(oldFlip)), "flip");
    if (auto* const plant = dynamic_cast<Plant*>(this))
        plant->addWebParamsIfInGreenHouse(parameters);
    QMGameStateController::instance()->saveAction(m_areaData, "objects", "move_object", parameters, 0, 1, true);

    // Takes the old place from the caller and the new one from the record; with a record that
    // wasn't updated both would be the same.
    moveTileOption(oldPosition, getPosAtServerMap());
    EventReactController::sharedInstance()->mapObjEdited(getId(), "move_object");
}

// What happens while the object is dragged

void AreaBase::objectMoved(bool force)
{
    // Cleared on each call, since checkOverlap() sets it only on the path where a single base lies
    // below.
    m_bSuitableForCombine = false;
    GameMap* const map = mapOf(this);
    engine::Node* const hud = hudOf(this);
    auto* const ring = hud ? dynamic_cast<MoveSelectionPopup*>(hud->childByTag(MapObjectTag::moveRing)) : nullptr;
    adjustMovePopupPosition();

    // Worked out even with force, because checkOverlap() also decides m_bSuitableForCombine.
    // Joined to force in one condition, it would be skipped and the combine button would stay off.
    const bool isInTheWay = map && !m_bOverLappedIgnored && checkOverlap(map);
    const bool overlaps = force || isInTheWay;
    // An overlap is noted for any object, but the flag is cleared only for one that is held or
    // while the map is edited. Others keep their last result.
    const bool isHeld = m_bMultiCheckEnabled || m_bDragSelect || m_bIsFloating ||
                        (map && (map->getFloatingObj() == this || map->getMovingObj() == this ||
                                 map->getState() == GameMapState_mapEdit));
    if (overlaps || isHeld)
    {
        m_bOverLapped = overlaps;
        if (ring && overlaps)
            ring->disableTick();
        else if (ring)
            ring->enableTick();
    }
    if (ring)
    {
        // The parts are looked up for bases only; the null that others get rules out the second
        // case below.
        const CombineData* const parts =
            isCombinableBase() ? controllers()->getCombineController()->getCombineData(getObjectId()) : nullptr;
        // Two cases enable the button: the object lies on a partner that can take it, or it is
        // itself a base with parts and stands free.
        if (m_bSuitableForCombine || (!m_bOverLapped && parts && !parts->isEmpty()))
            ring->enableCombine();
        else
            ring->disableCombine();
    }
    if (isSelectedForMove)
        followCharm();
}

/// Also notes whether the object lies on a base that could take it.
bool AreaBase::checkOverlap(GameMap* map)
{
    // An object that is being bought skips the search for a partner and gets the plain collision
    // test.
    const bool isBought = map->getState() == GameMapState_buy || map->getState() == GameMapState_buy_place;
    if (!isBought && isCombinable() && !m_areaData->isUnderConstruction())
    {
        std::map<AreaBase*, int> tiles;
        map->getCollisionCountMap(this, tiles);
        AreaBase* const base = controllers()->getCombineController()->findMostCollided(tiles);
        // Exactly one object may lie below. With two or more the partner would be unclear, and the
        // plain test decides.
        if (base && tiles.size() == 1)
        {
            // Still counts as an overlap when the partner fits: the tick stays off, and the flag
            // opens the way through the combine button. A base of its own kind must also stand
            // clear of locked corners.
            m_bSuitableForCombine = !isTakenFor(base) && !(isCombinableBase() && isInLockedTile());
            return true;
        }
    }
    std::set<AreaBase*> plots;
    // The order matters: isCollision() is given the set to fill, and only then can it be asked.
    // Plots alone block the place when canSellMapObject() says no.
    return map->isCollision(this, &plots) || (!plots.empty() && !GlobalData::instance()->canSellMapObject());
}

/// The base's place for machines and animals holds another one.
bool AreaBase::isTakenFor(AreaBase* base)
{
    constexpr int mainSlot = 1;
    // Only machines and animals compete for the main slot, so for other types, or when either side
    // can't be combined, nothing is taken.
    const AreaType type = m_areaData->getAreaType();
    if (!base->isCombinableBase() || !isCombinableChild() || (type != AreaTypeGear && type != AreaTypeAnimals))
        return false;
    const CombineData* const parts = controllers()->getCombineController()->getCombineData(base->getObjectId());
    const int present = parts ? parts->getItemInSlot(mainSlot) : 0;
    // An empty slot counts as free, and so does one that holds this very object: for object 55, a
    // slot with 0 or 55 is free and one with 54 is taken.
    return present > 0 && present != getObjectId();
}

// Construction and warehouses

void AreaBase::setUnderConstruction(bool underConstruction)
{
    // Without this a repeated call would run the charm step again for a state that hasn't changed.
    if (m_areaData->getUnderConstruction() == underConstruction)
        return;
    // The flag changes what getCharmPoint() returns, so the gain is the difference around the
    // setter: from 0 to 5 pays 5, the way back takes 5.
    const int before = m_areaData->getCharmPoint();
    m_areaData->setUnderConstruction(underConstruction);
    const int gained = m_areaData->getCharmPoint() - before;
    // Only the home farm has charm, and what was built in a warehouse gives none yet.
    if (gained == 0 || m_ownerScene != SceneTypeDefault || m_areaData->isInWarehouse())
        return;
    constexpr float whenTheLabelIsUp = 1.8f;
    GlobalData::instance()->getPlayerData()->addCharmPoint(gained);
    scheduleOnce({this, &AreaBase::charmBarUpdate}, whenTheLabelIsUp);
    // Only a gain needs its sign added; std::to_string() writes the minus itself.
    const std::string text = (gained > 0 ? "+" : "") + std::to_string(gained) + " Charm";
    QMAnimation::showAnimatedLabel(text, getAnimationPosition(), {}, sceneOf(this));
}

void AreaBase::onMovedToWarehouse()
{
    m_areaData->setStoreTime(static_cast<int>(QMGameStateController::getServerTime()));
    // A product that is still in the works is booked as delivered before the object goes into
    // store: with 3 delivered and 2 being made, the count becomes 5. Only the first condition of
    // this type is credited.
    if (m_areaData->isVariSizeCombinableBase() && m_areaData->getCurrProduceItemId() > 0)
        for (const UpgradeCond& condition : m_areaData->getCurrRequiredMaterials()->getConditions())
            if (condition.type == kRequireProduceItem)
            {
                const int delivered = m_areaData->getCurrObtainedMaterialCount(condition.item_id);
                m_areaData->setCurrObtainedMaterialCount(condition.item_id,
                                                         delivered + m_areaData->getCurrProduceCount());
                break;
            }
    // With nothing obtained, current_obtained_materials keeps what it had.
    if (m_areaData->obtained_materials->count() > 0)
        m_areaData->current_obtained_materials = engine::Dictionary::create(m_areaData->obtained_materials);
}

void AreaBase::onMovedOutFromWarehouse()
{
    m_areaData->setStoreTime(0);
}

// The end of a time-limited object

void AreaBase::delayRemove(float)
{
    // Further calls end here until doRemoveFromMap() clears the flag, so the player isn't asked
    // twice.
    if (m_bRemovePending)
        return;
    m_bRemovePending = true;
    // A strong reference of its own keeps the watcher alive through the calls below, even if the
    // object lets go of it meanwhile.
    const engine::Ref<AreaBaseLimitDurationDelegate> watcher = m_limitDurationDelegate;
    if (!watcher)
        return doRemoveFromMap();
    // The watcher removes it when the player has answered.
    if (ifNeedLimitDurationByNewInstance())
        return watcher->showBuyNewOneWindow();
    // Brings the object into view before the window tells of its end; an object with an offer of a
    // new one has already returned.
    sceneMoveToNode(this, 0.5f, 0.5f, 0.5f, 0.6f);
    watcher->showExpiredWindow();
}

// The flag is cleared first, and nothing touches the object after the removal call.
void AreaBase::doRemoveFromMap()
{
    m_bRemovePending = false;
    removeLimitedDurationItemFromMap();
}
