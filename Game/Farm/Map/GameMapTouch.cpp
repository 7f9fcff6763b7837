/*
 * Turns finger touches on the farm into taps, drags and slides, according to the state that the
 * map is in. A touch begins with checks that can refuse or claim it, in a fixed order, and only
 * then may an object be grabbed. Outside the map editor, a movement sets m_touchMoved, and from
 * then on the end of the touch no longer counts as a tap; a cancelled touch ends like a drag.
 * Flags set at the beginning, such as m_floatingObjTouched and m_expandTileTouched, decide what
 * the later phases do, so the phases have to stay in step.
 */
#include "Game/Farm/Map/GameMap.h"

#include "Engine/Input/Touch.h"
#include "Engine/Input/TouchDispatcher.h"
#include "Engine/Scene/Director.h"
#include "Framework/Graphics/ParticlePresets.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Farm/Map/Editor/GameMapEditLayer.h"
#include "Game/Farm/Map/Expansion/GameMapTileExpand.h"
#include "Game/Farm/Map/Expansion/GameMapTileExpandUnit.h"
#include "Game/Farm/Map/Expansion/MapTileController.h"
#include "Game/Farm/Map/LayerPanZoom.h"
#include "Game/Farm/Map/Roads/GameMapRoadsEditor.h"
#include "Game/Farm/Map/WaterMapArea.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Guides/CGuideService.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/HUD/InfoBar/CInfoBarGroup.h"
#include "Game/Objects/MapObjectTags.h"
#include "Game/Objects/OuterMap/AchievementHouse.h"
#include "Game/Objects/OuterMap/CGarden.h"
#include "Game/Objects/Plants/Seed.h"
#include "Game/Objects/Popups/SlideTool.h"
#include "Game/Objects/RareSeeds/RareSeedsController.h"
#include "Game/Objects/RareSeeds/RareSeedsPlant.h"
#include "Game/Progress/Skills/SkillManager.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Fx/ParticlePool.h"

#include <algorithm>

using engine::Point;
using engine::Touch;

namespace
{
constexpr int guidedPan = 1001; ///< what the guide calls the camera

LayerPanZoom* cameraOnScreen()
{
    return GameScene::sharedInstance()->getPanZoomLayer();
}

/// The states in which fingers slide over the plots.
bool isSlidingState(int state)
{
    return state == GameMapState_normal || state == GameMapState_seed || state == GameMapState_special_event;
}

/// In these, slides only begin and end.
bool isTappingState(int state)
{
    return state == GameMapState_sprinkle || state == GameMapState_register;
}

/// In these, an object hovers until the player puts it down.
bool isPlacingState(int state)
{
    // Buying is in this list too, so ccTouchMoved must test the two buying states first, or
    // dragging would ask the guide. Moving is left out because it works on m_movingObj and not on
    // m_floatingObj.
    switch (state)
    {
    case GameMapState_plow:
    case GameMapState_ornament:
    case GameMapState_ornament_place:
    case GameMapState_ornament_script:
    case GameMapState_gear:
    case GameMapState_gear_place:
    case GameMapState_buy:
    case GameMapState_buy_place:
    case GameMapState_tree:
    case GameMapState_tree_place:
    case GameMapState_buildings:
    case GameMapState_pond:
    case GameMapState_special:
    case GameMapState_collectable:
    case GameMapState_useTreeStorage:
    case GameMapState_plant_rare_seeds:
    case GameMapState_place_mystery:
    case GameMapState_collectable_move_out:
        return true;
    default:
        return false;
    }
}

// Either test is enough, so a touch that isTouched refuses still counts inside the bounding box. A
// null object is never hit.
bool isHit(AreaBase* object, Touch* touch)
{
    return object && (object->isTouched(touch) || object->isInBoundingBox(touch));
}

/// Plots and rare plants are drawn together, so the map takes their taps.
AreaBase* asPlant(AreaBase* object)
{
    return dynamic_cast<Seed*>(object) || dynamic_cast<RareSeedsPlant*>(object) ? object : nullptr;
}

// While a guide is running no object may be moved; otherwise the guide service decides by the
// object's id. Callers have to pass an object, since there is no null test here.
bool guideAllowsMoving(AreaBase* object)
{
    CGuideService* const guide = CGuideService::instance();
    return !guide->isInGuideMode() && guide->canMoveObject(object->getId());
}
}

bool GameMap::isOnLockedWater(const Point& point)
{
    auto* const water = dynamic_cast<WaterMapArea*>(chooseMapArea(point));
    if (!water)
        return false;
    constexpr int last = 3499; // the finger may have left the area
    const MapPosition tile = water->convertToAbsoluteMap(water->convertToNodeSpace(point));
    // The range is tested first, so isMapPositionInLockTile isn't asked about tiles beyond the
    // area: with x at 3500 the answer is false without a lookup.
    return tile.x >= waterAreaStartX && tile.x <= last && tile.y >= waterAreaStartY && tile.y <= last &&
           water->isMapPositionInLockTile(tile.x, tile.y);
}

// Does nothing while the dispatcher has no handler for the map. Grabbing starts with swallowing
// off, and dragGrabbed turns it on once the finger moves with an object.
void GameMap::swallowEnable(bool enabled)
{
    if (engine::TouchHandler* const handler = engine::Director::instance()->getTouchDispatcher()->findHandler(this))
        handler->setSwallowing(enabled);
}

// Stores the distance in tiles from the finger to the object. The moved object goes before the
// floating one, and without either the old values stay.
void GameMap::computeDifferenceBetweenTouch(Touch* touch)
{
    AreaBase* const object = m_movingObj ? m_movingObj.get() : m_floatingObj.get();
    if (!object)
        return;
    const Point point = touch->getLocation();
    MapAreaBase* area = chooseMapArea(point);
    if (!area)
        area = chooseMapArea(object->getPosAtServerMap());
    if (!area)
        return;
    m_touchedMapArea = area;
    const MapPosition touched = area->convertToAbsoluteMap(area->convertToNodeSpace(point));
    const MapPosition tile = object->getPosAtLocalMap();
    // An object at tile (20, 14) touched at (18, 15) gives (2, -1). ccTouchEnded sets the
    // difference back to its default.
    m_touchDifference = {tile.x - touched.x, tile.y - touched.y};
}

// A touch begins

bool GameMap::ccTouchBegan(Touch* touch, engine::Event*)
{
    m_touchMoved = false;
    m_tapHandled = false;
    // endMovingTouch compares this with m_movingObj to tell an object that was already held from
    // one that this touch has picked up.
    m_movingAtTouch = m_movingObj;
    // A touch already taken counts like a stranger's farm here: neither may start a slide over the
    // plots.
    const bool isStrangers = m_isAreaBaseHandledTouch || GlobalData::instance()->isStranger();
    if (SkillManager::sharedInstance()->isRunningSkill())
        return false;
    // The same test heads the moving and ending phases, so the editor gets the whole touch and the
    // code below none of it.
    if (m_mapState == GameMapState_mapEdit)
    {
        if (m_mapEditLayer)
            m_mapEditLayer->onTouchBegin(touch);
        return true;
    }
    if (AchievementHouse::sharedInstance()->isTouched(touch))
    {
        m_isAreaBaseHandledTouch = false;
        return false;
    }
    const bool isFirstFinger = touch->getId() == 0;
    m_expandLayerTouched = false;
    m_expandTileTouched = false;
    // A second finger must not reset the slide that the first is still making.
    if (isFirstFinger)
        m_slideTouchStarted = false;

    // beginSpecialTouch answers two questions: its result says whether the touch is decided, and
    // claimed says how. Decided but unclaimed means that the map refuses the touch.
    bool claimed = false;
    if (beginSpecialTouch(touch, claimed))
        return claimed;
    if (isFirstFinger && isLoadCompleted() && beginOnLockedLand(touch->getLocation()))
        return true;
    // While there is an animated object, nothing new may be grabbed or slid. Locked land is asked
    // before, so a tap there still gets through.
    if (m_animatedObject)
    {
        m_isAreaBaseHandledTouch = false;
        return false;
    }

    if (!isStrangers && isFirstFinger && (isSlidingState(m_mapState) || isTappingState(m_mapState)))
    {
        bool isTaken = false;
        const bool isHandled = dealWithSeedTouchBegin(touch, isTaken);
        m_isAreaBaseHandledTouch = isTaken;
        if (isHandled)
            return true;
    }
    setLastTapedItem(nullptr);
    swallowEnable(false);
    grabObject(touch);
    return true;
}

/// What comes before the map's own objects. True when the touch is decided.
bool GameMap::beginSpecialTouch(Touch* touch, bool& claimed)
{
    const Point point = touch->getLocation();
    MapAreaBase* const area = getCurrentMapArea();
    const MapPosition tile = area ? area->convertToAbsoluteMap(area->convertToNodeSpace(point)) : MapPosition(-1, -1);
    if (currentScene() == SceneTypeSecondFarm)
        if (CGarden* const garden = CGarden::sharedInstance())
            garden->onGardenUnlockArea(tile.x, tile.y);

    // On a neighbour's farm the method ends here. It refuses the touch only on locked water with
    // the slide tool present, and even then not when the finger is on a fertilizing button.
    if (GlobalData::instance()->isNeighbor())
    {
        const SlideState button = m_slideTool ? m_slideTool->getTouchedArea(point) : Slide_None;
        if (!m_slideTool || isFertilizing(button) || !isOnLockedWater(point))
            return false;
        swallowEnable(false);
        m_isAreaBaseHandledTouch = false;
        return true;
    }

    // A care value of 0 or more starts the care slide and locks the camera; -2 only claims the
    // touch. Another value, such as -1, lets the checks go on.
    constexpr int handled = -2;
    const int care = RareSeedsController::getInstance()->onTouchTakeCareUIBegan(touch);
    if (care == handled || care >= 0)
    {
        if (care >= 0)
        {
            if (LayerPanZoom* const camera = cameraOnScreen())
                camera->lockTouch();
            setSlideAction(Slide_takeCare_rareSeeds);
        }
        claimed = true;
        return true;
    }
    if (!area)
    {
        m_isAreaBaseHandledTouch = false;
        return true;
    }
    m_slideAnchorPos = m_slideLastPos = tile;
    AreaBase* const object = area->getObjInHashMap(tile.x, tile.y);
    if (object && object->childByTag(MapObjectTag::mapArrow))
        hideAreaBaseArrow();
    return false;
}

/// Land that the player could unlock answers the tap when it ends.
bool GameMap::beginOnLockedLand(const Point& point)
{
    HUDLayer* const hud = hudOnScreen();
    if (!m_mainMapArea || (hud && hud->isEditMode()))
        return false;
    const MapPosition tile = m_mainMapArea->convertToAbsoluteMap(m_mainMapArea->convertToNodeSpace(point));
    const bool isOnLand = std::any_of(m_mapAreas.begin(), m_mapAreas.end(),
                                      [&point](const auto& area) { return area->isWorldPointInArea(point); });
    // The expansion layer counts only outside the map's areas. Inside an area the finger may still
    // be on a tile that isn't unlocked, so the second test doesn't depend on isOnLand.
    if (!isOnLand && m_expandLayer && !MapTileController::isFullyGrown() && m_expandLayer->isRectInMap(tile))
        m_expandLayerTouched = true;
    else if (m_tileExpand && m_tileExpand->isRectInMap(tile))
    {
        GameMapTileExpandUnit* const unit = m_tileExpand->getTileUnit(tile);
        m_expandTileTouched = unit && !unit->isUnlocked();
    }
    return m_expandLayerTouched || m_expandTileTouched;
}

/// Takes hold of the object that is moved or placed, if the finger is on it.
void GameMap::grabObject(Touch* touch)
{
    m_floatingObjTouched = false;
    // In a batch the plot under the finger becomes the moving object. This must come before
    // computeDifferenceBetweenTouch, which would otherwise measure from the object held before.
    if (m_batchActionEnabled)
        for (const BatchPlot& plot : m_batch)
            if (isHit(plot.object, touch))
            {
                m_movingObj = plot.object;
                m_moveStartArea = chooseMapArea(plot.object->getPosAtServerMap());
                break;
            }
    computeDifferenceBetweenTouch(touch);
    if (isPlacingState(m_mapState))
        m_floatingObjTouched = isHit(m_floatingObj, touch);
    else if (m_mapState == GameMapState_move)
        m_floatingObjTouched = isHit(m_movingObj, touch);
}

// It moves

void GameMap::ccTouchMoved(Touch* touch, engine::Event*)
{
    if (m_mapState == GameMapState_mapEdit)
    {
        if (m_mapEditLayer)
            m_mapEditLayer->onTouchMove(touch);
        return;
    }
    m_touchMoved = true;
    if (isSlidingState(m_mapState))
    {
        // These three slides follow any finger; in the other slide states a second finger is
        // ignored.
        const bool isForAnyFinger =
            m_slideState == Slide_Harvest || m_slideState == Slide_Plant || m_slideState == Slide_takeCare_rareSeeds;
        if (touch->getId() == 0 || isForAnyFinger)
            dealWithSeedTouchMoved(touch);
    }
    else if (m_mapState == GameMapState_buy || m_mapState == GameMapState_buy_place)
        dragGrabbed(m_floatingObj, touch, false);
    else if (isPlacingState(m_mapState))
        dragGrabbed(m_floatingObj, touch, true);
    else if (m_mapState == GameMapState_move)
    {
        if (m_batchActionEnabled)
            batchMoveObjs(touch);
        else
            dragGrabbed(m_movingObj, touch, true);
    }
}

// Drags only what grabObject found under the finger. Swallowing starts even when the guide forbids
// the move, so the drag is the map's in both cases.
void GameMap::dragGrabbed(AreaBase* object, Touch* touch, bool asksGuide)
{
    if (!object || !m_floatingObjTouched)
        return;
    if (!asksGuide || guideAllowsMoving(object))
        moveObject(touch->getLocation(), object);
    swallowEnable(true);
}

// It ends

void GameMap::ccTouchEnded(Touch* touch, engine::Event*)
{
    if (m_mapState == GameMapState_mapEdit)
    {
        if (m_mapEditLayer)
            m_mapEditLayer->onTouchEnd(touch);
        return;
    }
    const Point point = touch->getLocation();
    if (!m_touchMoved)
        showTouchParticle(point);
    getApp()->getEventCenter()->sigMapTouched();
    m_touchDifference = {};
    m_isAreaBaseHandledTouch = false;
    CGuideService* const guide = CGuideService::instance();
    // The camera that beginSpecialTouch locked is freed here, before the slide state is reset
    // below. A running guide, or one that forbids panning, keeps it locked.
    const bool isSlide =
        m_slideState == Slide_None || m_slideState == Slide_Plant || m_slideState == Slide_takeCare_rareSeeds;
    if (LayerPanZoom* const camera = cameraOnScreen())
        if (isSlide && !guide->isInGuideMode() && guide->canMoveObject(guidedPan))
            camera->unLockTouch();

    RareSeedsController::getInstance()->onTouchTakeCareUIEnded(point);
    if (m_slideState == Slide_takeCare_rareSeeds)
    {
        setSlideAction(Slide_None);
        if (m_touchMoved)
            m_slidObjects.clear();
        return;
    }
    // endOnLockedLand also deals with the folding of the HUD, so a tap has to reach it even when
    // no locked land was touched.
    if (!m_touchMoved && endOnLockedLand(point))
    {
        m_tapHandled = false;
        return swallowEnable(false);
    }
    const bool isFirstFinger = touch->getId() == 0;
    // Nothing below may select or place on locked water. The first finger still has to finish its
    // slide.
    if (isOnLockedWater(point))
    {
        swallowEnable(false);
        if (isFirstFinger)
            dealWithSeedTouchEnd(touch);
        return;
    }

    const MapPosition tile = convertToMainMapArea(point);
    AreaBase* const plant = asPlant(getObjInHashMap(tile.x, tile.y));
    if (isSlidingState(m_mapState) || isTappingState(m_mapState))
    {
        if ((m_slideTouchStarted || m_slideTool) && isFirstFinger && dealWithSeedTouchEnd(touch))
            return;
    }
    else if (isPlacingState(m_mapState))
    {
        if (m_mapState == GameMapState_plow && !m_touchMoved && m_roadsEditor)
            m_roadsEditor->onTouchMap(touch);
        endPlacingTouch(touch);
    }
    else if (m_mapState == GameMapState_move)
    {
        if (!m_touchMoved)
            endMovingTouch(touch, plant);
    }
    else if (m_mapState == GameMapState_sell || m_mapState == GameMapState_storage ||
             m_mapState == GameMapState_automation)
    {
        if (m_batchActionEnabled)
            endBatchTouch(touch, plant);
        else if (!m_touchMoved)
            selectPlant(plant);
    }
    m_tapHandled = false;
    m_touchedMapArea = nullptr;
    swallowEnable(false);
}

void GameMap::ccTouchCancelled(Touch* touch, engine::Event* event)
{
    if (m_mapState == GameMapState_mapEdit)
        return; // the editor begins each touch anew
    // Makes ccTouchEnded treat the touch as a drag, even if the finger never moved, so that it
    // neither shows particles nor opens locked land nor places the hovering object.
    m_touchMoved = true;
    if (m_slideState != Slide_Plant) // the chosen seed stays in the player's hand
    {
        setSlideAction(Slide_None);
        m_slidObjects.clear();
    }
    ccTouchEnded(touch, event);
    // Dragging has hidden the buttons around the object.
    HUDLayer* const hud = hudOnScreen();
    if (Node* const ring = hud && !m_animatedObject ? hud->childByTag(MapObjectTag::moveRing) : nullptr)
        ring->setVisible(true);
}

void GameMap::showTouchParticle(const Point& point)
{
    constexpr float size = 3;
    ParticleTouch* const particles = ParticlePool<ParticleTouch>::instance()->fromPool();
    if (!particles)
        return;
    particles->setPosition(point);
    // The size is divided by the content scale factor: 3 becomes 1.5 at a factor of 2.
    particles->setScale(size / engine::Director::instance()->getContentScaleFactor());
    GameScene::sharedInstance()->addChild(particles);
}

bool GameMap::endOnLockedLand(const Point& point)
{
    HUDLayer* const hud = hudOnScreen();
    const GlobalData* const data = GlobalData::instance();
    if (data->isNeighbor())
    {
        CInfoBarGroup* const counters = hud ? hud->getInfoBarGroup() : nullptr;
        if (counters && !counters->isInfoGroupFolded())
            counters->unfoldInfoList();
    }
    else if (data->isMyFarm() && hud)
        hud->resetMenuFold();

    if (m_expandLayerTouched && m_expandLayer)
    {
        m_expandLayer->clicked();
        return true;
    }
    if (!m_expandTileTouched || !m_tileExpand || !data->isMyFarm() || !m_mainMapArea)
        return false;
    m_tileExpand->onTileClicked(m_mainMapArea->convertToAbsoluteMap(m_mainMapArea->convertToNodeSpace(point)));
    return true;
}

/// A tap beside the hovering object lets it fly there; a tap on a hovering plot places it.
void GameMap::endPlacingTouch(Touch* touch)
{
    // The reference keeps the object alive while the calls below run, even if they clear
    // m_floatingObj.
    const engine::Ref<AreaBase> object(m_floatingObj.get());
    if (!object || m_touchMoved)
        return;
    // Beside the object, isAlreadyPositioned uses up one tap: the first only clears it, and the
    // next one may let the object fly.
    if (isHit(object, touch))
    {
        if (dynamic_cast<Seed*>(object.get()))
            onMapObjSelected(object);
    }
    else if (object->isAlreadyPositioned || !guideAllowsMoving(object))
        object->isAlreadyPositioned = false;
    else
        moveObjectAnimated(touch->getLocation(), object);
}

// Without a batch, a tap beside an object held since before the touch sends it there, if the guide
// agrees. Other taps, also those on the held object itself, go to selectPlant.
void GameMap::endMovingTouch(Touch* touch, AreaBase* plant)
{
    if (m_batchActionEnabled)
        return endBatchTouch(touch, plant);
    // What this tap has just picked up stays where it is.
    if (m_movingObj && m_movingObj == m_movingAtTouch && !isHit(m_movingObj, touch) && guideAllowsMoving(m_movingObj))
    {
        moveObjectAnimated(touch->getLocation(), m_movingObj);
        return m_movingObj->removeCharmAffectedInfo();
    }
    selectPlant(plant);
}

/// A tree or a house in front of the plot may have answered the tap already. Tells the player when nothing has.
void GameMap::selectPlant(AreaBase* plant)
{
    // m_tapHandled is read again below: onMapObjSelected has to set it, or the invalid signal
    // would follow a successful selection.
    if (plant && !m_tapHandled)
        onMapObjSelected(plant);
    CGarden* const garden = CGarden::sharedInstance();
    if (!m_tapHandled && !(garden && garden->isTouchedGardenPotNow()))
        getApp()->getEventCenter()->sigInvalidOperation();
}
