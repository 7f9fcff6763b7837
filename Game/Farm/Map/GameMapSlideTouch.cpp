/*
 * Turns a finger's way over the farm into planting, harvesting and fertilizing. Touching down
 * settles which tool is held and locks the camera; moving passes tiles on to slideAction, and
 * outside rare seed care it needs that lock; lifting tells a tap from a slide and puts the tool
 * away or keeps it for the next plant. m_slideState is the current mode, m_slideToolArea the tool
 * grabbed by this touch, and m_prevSeedForAction the plant that the tool starts from. Without a
 * current map area, none of the three steps does anything useful.
 */
#include "Game/Farm/Map/GameMap.h"

#include "Engine/Input/Touch.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Farm/Map/AreaItem.h"
#include "Game/Farm/Map/LayerPanZoom.h"
#include "Game/Farm/Map/MapAreaBase.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Guides/CGuideService.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/Plants/Seed.h"
#include "Game/Objects/Popups/SlideTool.h"
#include "Game/Objects/RareSeeds/RareSeedsController.h"
#include "Game/Objects/RareSeeds/RareSeedsPlant.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Animation/QMAnimation.h"

#include <cstdlib>

using engine::Point;
using engine::Ref;

namespace
{
constexpr int guidedPlotItem = 3; ///< the guide itself answers taps on it

bool isInGuide()
{
    return CGuideService::instance()->isInGuideMode();
}

/// Plots and rare plants; they answer slides.
Plant* asSlidePlant(AreaBase* object)
{
    auto* const plant = dynamic_cast<Plant*>(object);
    // A plant of any other class gives null, and so does a null object.
    return dynamic_cast<Seed*>(object) || dynamic_cast<RareSeedsPlant*>(object) ? plant : nullptr;
}
}

/// In the map's space.
Point GameMap::middleOf(AreaBase* object)
{
    const MapPosition far = object->getPosAtLocalMap();
    const AreaBaseDimention size = object->getDimention();
    // The object's position is its far corner, so half the size is taken off: at (10, 8) with a
    // size of 3 by 2 the middle is (8.5, 7). The casts keep the half that whole numbers would
    // lose.
    return convertToScreen(Point(static_cast<float>(far.x) - static_cast<float>(size.xDimention) / 2,
                                 static_cast<float>(far.y) - static_cast<float>(size.yDimention) / 2));
}

// A finger goes down

bool GameMap::dealWithSeedTouchBegin(engine::Touch* touch, bool& claimed)
{
    // Set before the first return, so the caller never reads an old value.
    claimed = false;
    m_slideToolArea = Slide_None;
    // A touch that an object has already taken doesn't start a slide.
    m_slideTouchStarted = !m_isAreaBaseHandledTouch;
    MapAreaBase* const area = getCurrentMapArea();
    if (!area)
        return false;
    const Point point = touch->getLocation();
    const MapPosition tile = area->convertToAbsoluteMap(area->convertToNodeSpace(point));
    // Both start on the touched tile; slideTool later moves them apart on a diagonal way.
    m_slideAnchorPos = m_slideLastPos = tile;
    const AreaItem* const cell = area->getAreaItemInHashMap(tile.x, tile.y);
    const Ref<AreaBase> occupant(cell ? cell->areaBase : nullptr);
    SlideState button = m_slideTool ? m_slideTool->getTouchedArea(point) : Slide_None;
    // On a neighbor's farm only a rare plant under the finger, or a touched tool, is of interest.
    if (GlobalData::instance()->isNeighbor() && button == Slide_None)
        return dynamic_cast<RareSeedsPlant*>(occupant.get());

    Plant* const plant = asSlidePlant(occupant);
    // A tool drawn over a plant goes first, so the plant doesn't also get the touch.
    if (plant && button == Slide_None)
    {
        plant->onTouchBegan(cell);
        plant->startLongPressSchedule(touch);
    }
    if (m_slideState == Slide_None || !m_slideTool)
    {
        // With no tool out, the touched plant only becomes the one that a later tool works from.
        if (plant)
            setPrevSeedForAction(plant);
        return false;
    }

    const bool isPlanting = m_slideState == Slide_Plant;
    // Planting leaves the touch unclaimed; the other tools take it for themselves.
    if (!isPlanting)
        claimed = m_isAreaBaseHandledTouch = true;
    const bool isOnReference = occupant && occupant == m_prevSeedForAction;
    // Touching the reference plant itself is as good as grabbing the tool, for harvesting and
    // planting.
    if (isOnReference && (m_slideState == Slide_Harvest || isPlanting))
        button = m_slideState;
    m_slideToolArea = button;
    if (button == Slide_None)
    {
        // A touch beside the tool puts it away. Planting stays on, so the player can go on to
        // other plots.
        if (!isPlanting)
        {
            setSlideAction(Slide_None);
            m_slideTouchStarted = false;
        }
        return true;
    }
    // In the guide the normal fertilizer can't be dragged. This returns before the camera is
    // locked, and dealWithSeedTouchMoved refuses it as well.
    if (button == Slide_FertilizeNormal && isInGuide())
        return false;
    // Keeps the map still under the slide; dealWithSeedTouchMoved checks for this lock.
    if (LayerPanZoom* const camera = GameScene::sharedInstance()->getPanZoomLayer())
        camera->lockTouch();
    // From the reference plant the tool works at once. Grabbed elsewhere, it starts only when the
    // finger reaches that plant.
    if (isOnReference && (button == Slide_Harvest || button == Slide_Plant))
        m_slideTool->startAction();
    if (!isPlanting)
        m_slideState = button;
    m_slideTool->setTouchDownPosition(convertToNodeSpace(point));
    return true;
}

// It slides

bool GameMap::dealWithSeedTouchMoved(engine::Touch* touch)
{
    MapAreaBase* const area = getCurrentMapArea();
    if (!area || m_slideState == Slide_None || GlobalData::instance()->isNeighbor())
        return false;
    const Point point = touch->getLocation();
    const MapPosition tile = area->convertToAbsoluteMap(area->convertToNodeSpace(point));
    // Caring for rare seeds has its own display, so it needs neither the slide tool nor the
    // camera's lock.
    if (m_slideState == Slide_takeCare_rareSeeds)
    {
        RareSeedsController::getInstance()->onTouchTakeCareUIMoved(point);
        m_slideAnchorPos = tile;
        auto* const plant = dynamic_cast<RareSeedsPlant*>(getPlantFromMapPosition(tile.x, tile.y, 0));
        if (plant && !plant->isRareSeedsHarvested())
        {
            setLastTapedItem(plant);
            slideAction(tile);
        }
        return true;
    }

    const LayerPanZoom* const camera = GameScene::sharedInstance()->getPanZoomLayer();
    const bool isPlanting = m_slideState == Slide_Plant;
    // Planting may go on without a grabbed tool; every other mode needs one from the touch down.
    if (!m_slideTool || !m_prevSeedForAction || !camera || !camera->isTouchLocked() ||
        (m_slideToolArea == Slide_None && !isPlanting) || (m_slideToolArea == Slide_FertilizeNormal && isInGuide()))
        return false;

    // slideAction may take the object off the map, while the plant is still used after it.
    const Ref<AreaBase> object(getPlantFromMapPosition(tile.x, tile.y, 0));
    const std::string type = object ? object->m_areaData->getType() : "";
    // Trees count only while harvesting; growing seeds count with each tool that has started.
    if (m_slideTool->isStartAction() && (type == "seeds" || (type == "trees" && m_slideState == Slide_Harvest)))
        setLastTapedItem(object);
    Plant* const plant = asSlidePlant(object);
    // Called without a plant too, because the tool's picture has to follow the finger over empty
    // ground.
    const bool goesOn =
        isFertilizing(m_slideState) ? slideFertilizer(point, tile, plant) : slideTool(point, tile, plant);
    return goesOn && plant;
}

/// The tool has left its place: only what is in the player's hand stays.
void GameMap::startSlideTool()
{
    m_slideTool->startAction();
    m_slideTool->hideBack();
    if (m_prevSeedForAction)
        m_prevSeedForAction->removeStatusUI();
}

bool GameMap::slideFertilizer(const Point& point, const MapPosition& tile, Plant* plant)
{
    m_slideTool->setIconPosition(convertToNodeSpace(point));
    // Until the finger reaches the reference plant, the fertilizer is only being carried there and
    // nothing is used.
    if (plant && plant == m_prevSeedForAction && !m_slideTool->isStartAction())
    {
        m_slideAnchorPos = tile;
        startSlideTool();
    }
    if (!m_slideTool->isStartAction())
        return true;
    // When the action fails, the anchor stays on the tile before, and the slide reports that it
    // doesn't go on.
    if (!slideAction(tile))
        return false;
    m_slideAnchorPos = tile;
    return true;
}

bool GameMap::slideTool(const Point& point, const MapPosition& tile, Plant* plant)
{
    constexpr float steep = 4;
    const bool isPlanting = m_slideState == Slide_Plant;
    // While planting, the picture snaps to the middle of a plot. Over a rare plant it stays where
    // it was, and over empty ground it follows the finger.
    if (!isPlanting || !plant)
        m_slideTool->setIconPosition(convertToNodeSpace(point));
    else if (dynamic_cast<Seed*>(plant))
        m_slideTool->setIconPosition(middleOf(plant));
    m_slideTool->hideBack();
    if (m_prevSeedForAction)
        m_prevSeedForAction->removeStatusUI();
    if (plant && plant == m_prevSeedForAction && !m_slideTool->isStartAction())
    {
        m_slideAnchorPos = m_slideLastPos = tile;
        m_slideTool->startAction();
    }
    if (!m_slideTool->isStartAction())
    {
        // Before the start both positions just follow the finger, so the first action has no way
        // behind it.
        m_slideAnchorPos = m_slideLastPos = tile;
        return true;
    }
    if (!slideAction(tile))
        return false;

    // On a diagonal way the whole band between is taken.
    const float x = static_cast<float>(std::abs(m_slideLastPos.x - tile.x));
    const float y = static_cast<float>(std::abs(m_slideLastPos.y - tile.y));
    m_slideLastPos = tile;
    // The anchor follows only on a nearly straight way. A step of 5 by 1 gives 5, above 4, and
    // moves it; a step of 2 by 1 gives 2 and leaves it behind. The tests for 0 come first, so
    // nothing is divided by 0.
    if (x == 0 || y == 0 || x / y > steep || y / x > steep)
        m_slideAnchorPos = tile;
    // The latest plot becomes the reference, so the next touch can go on from there.
    if (isPlanting && plant)
        setPrevSeedForAction(plant);
    return true;
}

// It lifts

bool GameMap::dealWithSeedTouchEnd(engine::Touch* touch)
{
    MapAreaBase* const area = getCurrentMapArea();
    if (!area)
        return false;
    const Point point = touch->getLocation();
    const MapPosition tile = area->convertToAbsoluteMap(area->convertToNodeSpace(point));
    const AreaItem* const cell = area->getAreaItemInHashMap(tile.x, tile.y);
    const Ref<AreaBase> occupant(cell ? cell->areaBase : nullptr);
    const bool isNeighbor = GlobalData::instance()->isNeighbor();
    // A tap on a neighbor's rare plant is answered before any tool is looked at.
    if (isNeighbor && !m_touchMoved)
        if (auto* const rarePlant = dynamic_cast<RareSeedsPlant*>(occupant.get()))
        {
            rarePlant->onTouchEnded(cell);
            return true;
        }

    const SlideState button = m_slideTool ? m_slideTool->getTouchedArea(point) : Slide_None;
    // A fertilizer's button goes before the plant that lies under it.
    if (isFertilizing(button))
        return endOnFertilizer(point, button);

    Plant* const plant = asSlidePlant(occupant);
    if (!plant)
    {
        // Lifting beside all plants ends the other tools, but planting outlasts it.
        if (m_slideState == Slide_Plant)
            return true;
        setSlideAction(Slide_None);
        m_slidObjects.clear();
        return false;
    }
    // Objects already slid over make this the end of a slide, even if the mode has been closed
    // meanwhile.
    if (m_slideState != Slide_None || !m_slidObjects.empty())
        return endSlide(plant, button);

    setPrevSeedForAction(plant);
    const bool isGuided = isInGuide() && plant->getId() == guidedPlotItem;
    // The plot that the guide watches gets no answer here, and a drag isn't a tap.
    if (!m_touchMoved && !isGuided)
    {
        // The plant itself says which tool its state calls for; any other answer opens none.
        const int answer = plant->onTouchEnded(cell);
        if (answer == PlotTouchFertilizes)
        {
            setSlideAction(Slide_FertilizeNormal);
            plant->showStatusUI(false);
        }
        else if (answer == PlotTouchHarvests)
            setSlideAction(Slide_Harvest);
    }
    m_slidObjects.clear();
    return true;
}

/// A tap on a fertilizer fertilizes the plant beside it.
bool GameMap::endOnFertilizer(const Point& point, SlideState button)
{
    const Ref<AreaBase> reference(m_prevSeedForAction);
    // After a drag there is no plant to treat: lifting over the button just ends the slide.
    Plant* const plant = m_touchMoved ? nullptr : asSlidePlant(reference);
    if (!plant)
    {
        setSlideAction(Slide_None);
        m_slidObjects.clear();
        return true;
    }
    if (GlobalData::instance()->isNeighbor())
    {
        fertilizeForNeighbor(plant, point, button);
        return true;
    }
    // The super fertilizer works in the guide too. The normal one does nothing there except move
    // on when the plant needs no more.
    if (button == Slide_FertilizeSuper)
        plant->fertilizeSuper();
    else if (!isInGuide())
        plant->fertilizeNormal();
    else
    {
        if (!plant->isNeedFertilize())
            moveToNextFertilize();
        return true;
    }

    const bool isFree = GlobalData::instance()->isFertFree();
    // Counted after fertilizing, so the label shows what is left now.
    const int left = fertilizerLeft(button);
    if (m_slideTool)
        m_slideTool->setFertDispLabel(button, left, isFree);
    // Running out opens the shop, unless fertilizer is free or the guide runs. Otherwise the tool
    // moves on once this plant needs no more, and stays as long as it does.
    if (left == 0 && !isFree && !isInGuide())
        openFertilizerShop();
    else if (!plant->isNeedFertilize())
        moveToNextFertilize();
    return true;
}

void GameMap::fertilizeForNeighbor(Plant* plant, const Point& point, SlideState button)
{
    const bool isNormal = button == Slide_FertilizeNormal;
    const bool isFree = GlobalData::instance()->isFertFree();
    HUDLayer* const hud = hudOnScreen();
    m_slideState = button;
    // With none left the neighbor's plant isn't touched, and the player is told where the finger
    // was.
    if (fertilizerLeft(button) == 0 && !isFree && !isInGuide())
        return QMAnimation::showAnimatedLabel(Zentik::localized("not_enough_item_buddy_fertilize"), point,
                                              {255, 255, 255}, hud);
    plant->fertilizeNeigborPlantWithItem(isNormal, isNormal ? Plant::normalPart : Plant::superPart);
    if (m_slideTool)
        m_slideTool->setFertDispLabel(button, fertilizerLeft(button), isFree);
    // One tap, one use: the tool and the HUD's fertilizer are put away afterwards.
    setSlideAction(Slide_None);
    if (hud)
        hud->removeFertilizer();
}

// Ends a touch over a plant while a tool is out. Harvesting is tried first, then a planting tap; a
// tap with another tool closes it unless the finger was on one of the buttons.
bool GameMap::endSlide(Plant* plant, SlideState button)
{
    const Ref<AreaBase> reference(m_prevSeedForAction);
    const bool isPlanting = m_slideState == Slide_Plant;
    bool goesOn = false;
    // Harvests the reference plant when its tool was tapped or when the finger lifts on the plant
    // itself.
    if (m_slideState == Slide_Harvest && reference &&
        ((!m_touchMoved && m_slideToolArea == Slide_Harvest) || plant == reference))
    {
        if (auto* const rarePlant = dynamic_cast<RareSeedsPlant*>(reference.get()))
            rarePlant->preHarvest(true);
        else if (auto* const plot = dynamic_cast<Seed*>(reference.get()))
            if (plot->isNeedHarvest())
                plot->harvest();
        // With a next plant to harvest, the tool stays out instead of being closed below.
        goesOn = moveToNextHarvest();
    }
    else if (!m_touchMoved && isPlanting)
        tapWhilePlanting(plant);
    else if (!m_touchMoved)
    {
        if (button == Slide_None)
            setSlideAction(Slide_None);
        m_slidObjects.clear();
        return true;
    }

    if (isPlanting)
    {
        LayerPanZoom* const camera = GameScene::sharedInstance()->getPanZoomLayer();
        // Planting goes on after the lift, but the map may be moved again. The guide keeps it
        // still.
        if (camera && !isInGuide())
            camera->unLockTouch();
    }
    else if (!goesOn && (button == Slide_None || m_touchMoved))
        setSlideAction(Slide_None);
    // The list belongs to one touch; left filled, the next tap would be taken for the end of a
    // slide.
    m_slidObjects.clear();
    return true;
}

void GameMap::tapWhilePlanting(Plant* plant)
{
    auto* const plot = dynamic_cast<Seed*>(plant);
    const StoreData* const seed = GlobalData::instance()->getStoreData(m_selectedItemId);
    const CSceneManager* const scenes = controllers()->getSceneManager();
    // On the second farm the seed must suit the current map, water or land; elsewhere a known seed
    // is enough.
    const bool mayUse = seed && (scenes->getCurrentScene() != SceneTypeSecondFarm ||
                                 seed->canUseInCurrentMap(scenes->getCurrentMap() == WaterMap));
    if (!plot || !plot->isNeedPlant() || !mayUse)
        return getApp()->getEventCenter()->sigInvalidOperation();
    // Planting goes the way of an ordinary tap, so the payment and the current map mode are
    // checked there.
    onMapObjSelected(plot);
    if (m_slideTool)
        m_slideTool->setIconPosition(middleOf(plot));
    setPrevSeedForAction(plot);
}
