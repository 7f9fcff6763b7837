/*
 * Leads the player to something on the farm: the camera moves to a plot, tree, animal, machine or
 * building, and an arrow or a light then marks it. The update methods are small state machines
 * over m_nStep: an even step does its work and leaves an odd number behind, which stands for
 * waiting until a camera move, a pause or a player's action brings the next even step. The
 * searches at the top go through the map's objects and give null when nothing fits; the guide then
 * turns to a shop, a warehouse or the tools menu, or ends. m_pFocusArea carries the plant chosen
 * at step 0 into the later steps.
 */
#include "Game/Guides/ShowMe/CTaskGuideLayer.h"

#include "Engine/Base/Array.h"
#include "Engine/Scene/Director.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Map/LayerPanZoom.h"
#include "Game/Farm/Map/Roads/RoadController.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/GameSceneConstants.h"
#include "Game/Farm/Scene/MoveCamera.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Goods/TreeNursery/TreeWarehouse.h"
#include "Game/Guides/Pointers/GuideHand.h"
#include "Game/Objects/AreaBase.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/Plants/NewFertilizeUI.h"
#include "Game/Objects/Plants/Seed.h"
#include "Game/Objects/Plants/Tree.h"
#include "Game/Objects/Popups/AreaBaseStatusUI.h"
#include "Game/Objects/Popups/SlideTool.h"
#include "Game/Progress/Stories/CTaskService.h"
#include "Game/Progress/Stories/Story/SubTaskData.h"
#include "Game/Progress/Stories/Story/TaskData.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Tip/HudTip.h"

#include <algorithm>
#include <cstdlib>
#include <string_view>

using engine::Point;

namespace
{
// Passed to guideToFirst when there is nothing to buy, so that it turns to the tools menu and not
// to the shop.
constexpr int noShopClass = -1;
// The id of a plot on which nothing grows. findGrowing also gives it to objects of the wrong
// class, so one comparison drops both.
constexpr int emptySoil = 1;
constexpr const char* collectableHouse = "collectable_house/launcher.lua";

/// The first one that the predicate wants, or null.
template <class F> AreaBase* findObject(F isWanted)
{
    // Without a list of objects the answer is null as well, so callers cannot tell an unloaded map
    // from one without a match. Entries that are not an AreaBase are skipped before the predicate
    // sees them.
    if (const engine::Array* const objects = CGameMapHelper::getMapObjs())
        for (engine::Object* const object : *objects)
            if (auto* const area = dynamic_cast<AreaBase*>(object); area && isWanted(*area))
                return area;
    return nullptr;
}

AreaBase* findByType(std::string_view type)
{
    // Objects without area data are passed over, since their type cannot be asked.
    return findObject([type](AreaBase& object) { return object.m_areaData && object.m_areaData->getType() == type; });
}

AreaBase* findRipe(std::string_view type)
{
    // The percentage counts as progress here: above 99 is ripe, while findGrowing takes what is
    // below 100 as still growing.
    return findObject(
        [type](AreaBase& object)
        {
            return object.m_areaData && object.m_areaData->getType() == type &&
                   object.remainingProcessingTimeInPercentage() > 99;
        });
}

/// What the filter of a task names.
engine::Node* findBuilding(const std::string& name)
{
    // The result may be null, for a tag or an id that is not on this map; moveCameraToNode then
    // ends the guide.
    constexpr int mineTag = 20180828;
    engine::Node* const map = GameScene::sharedInstance()->getPanZoomLayer();
    if (name == "mine")
        return map->childByTag(mineTag);
    if (name == "650015") // the resort's hotel: the way there begins at the wharf
        return map->childByTag(kResortWharf);
    if (name == "650010")
        return RoadController::sharedInstance()->getIsolatedBoxNode();
    // The same task can be done on both farms, but the building has another id on the second one:
    // "600000" becomes 610000 there and stays 600000 elsewhere. Other names are read as plain
    // numbers.
    const bool onSecondFarm = currentScene() == SceneTypeSecondFarm;
    return CGameMapHelper::getArea(name == "600000" && onSecondFarm ? 610000 : std::atoi(name.c_str()));
}

bool askCollectableHouse(const char* question)
{
    return CLuaHelper::askBool(collectableHouse, question);
}

/// An item id of 0 is any.
template <class Plant> AreaBase* findGrowing(int itemId)
{
    // With Plant = Seed and itemId 12, a tree gets the id 1 and drops out like bare soil, a plot
    // with id 12 at 40 percent is found, and the same plot at 100 percent is not.
    return findObject(
        [itemId](AreaBase& object)
        {
            const int id = dynamic_cast<Plant*>(&object) ? object.getId() : emptySoil;
            return id != emptySoil && (!itemId || id == itemId) && object.remainingProcessingTimeInPercentage() < 100;
        });
}
}

AreaBase* CTaskGuideLayer::focusOneAreaBaseForFertilize(int itemId)
{
    // Only searches: the camera, the light and the arrow stay as they are, and the caller decides
    // what to do with the plot.
    return findGrowing<Seed>(itemId);
}

AreaBase* CTaskGuideLayer::focusOneAreaBaseForWater(int itemId)
{
    // The same search among trees, so a plot with crops is never the answer here.
    return findGrowing<Tree>(itemId);
}

AreaBase* CTaskGuideLayer::getOneSeedAreaBase()
{
    // Growth plays no part in this search, so a ripe plot will do as well as a new one. What
    // counts is that something is planted and that it may be used on the map shown now.
    const bool onWaterMap = controllers()->getSceneManager()->getCurrentMap() == WaterMap;
    return findObject(
        [onWaterMap](AreaBase& object)
        {
            return dynamic_cast<Seed*>(&object) && object.getId() != emptySoil &&
                   object.m_areaData->canUseInCurrentMap(onWaterMap);
        });
}

/// Or fertilizer or saw, in the panel that a tap on a plant opens.
void CTaskGuideLayer::focusWateringCan(PlantTool tool, bool withArrow, bool withLight)
{
    // The panel has to be open already. If it is closed or has no tools, the method returns
    // without a mark, and the caller's step has moved on all the same.
    const AreaBaseStatusUI* const panel = AreaBaseStatusUI::getOpen();
    NewFertilizeUI* const tools = panel ? panel->getTools() : nullptr;
    if (!tools)
        return;
    // Only Super has a count of its own here; all other tools are marked at the normal count.
    const engine::Node* const count =
        tool == PlantTool::Super ? tools->getSuperCountNode() : tools->getNormalCountNode();
    if (!count)
        return;
    const Zentik::CGraphicsContext* const graphics = getApp()->getGraphicsContext();
    // Slightly to the right of the count's origin and below it, by 5 and 20 units scaled to the
    // screen.
    const Point point =
        count->convertToWorldSpace({}) + Point(graphics->adjustedScale(5), -graphics->adjustedScale(20));
    if (withArrow)
        showArrow(point, true, true);
    const engine::Node* const picture = tools->getPicture(tool);
    // Radius 0 is how the guides here ask for no light. If a light is wanted but the picture is
    // missing, a fixed radius of 25 around the arrow's point has to do.
    if (!withLight || !picture)
        return lightUp(point, withLight ? 25 : 0);
    const engine::Size size = picture->getContentSize();
    const Point corner = picture->convertToWorldSpace({});
    // Both corners are taken in window coordinates, so the panel's own scaling is in the result.
    // Dividing by adjustedScale(1) below brings it back to the unscaled units of lightUp: a
    // diagonal of 100 at a scale of 2 gives 0.6 * 100 / 2 = 30. As 0.6 is more than half the
    // diagonal, the circle takes in the corners.
    const float diagonal = corner.distance(picture->convertToWorldSpace({size.width, size.height}));
    lightUp(middleOf(*picture), 0.6f * diagonal / graphics->adjustedScale(1));
}

void CTaskGuideLayer::updateShowFertilizer()
{
    // The plot is chosen once and kept in m_pFocusArea; a new search at a later step could switch
    // to another plot halfway. A text that is no number gives 0, which accepts any crop.
    if (m_nStep == 0)
    {
        m_pFocusArea = focusOneAreaBaseForFertilize(std::atoi(m_strText.c_str()));
        if (!m_pFocusArea)
        {
            showFarmTip(Zentik::localized("show_me_noPlotToFertilize"));
            return dismiss();
        }
    }
    guideToPlant();
}

/// The hand shows the plot, and then how the fertilizer goes there.
void CTaskGuideLayer::guideToPlant()
{
    // Runs at steps 0, 2, 4 and 6. The caller must have set m_pFocusArea at step 0; null ends the
    // guide at any step.
    constexpr float seconds = 0.3f;
    AreaBase* const plant = m_pFocusArea;
    if (!plant)
        return dismiss();
    // Read afresh on each call, because the camera move of step 0 lies between the choice of the
    // plant and the marks of step 2.
    const Point place = CGameMapHelper::getWorldPosition(plant);
    switch (m_nStep)
    {
    case 0:
        ++m_nStep;
        return sceneMoveToNode(plant, 0.5f, 0.45f, seconds, 0, {this, &CTaskGuideLayer::sceneMoveCallback});
    case 2:
        ++m_nStep;
        lightUp(place, 20);
        showArrow(place, true, true);
        return scheduleForWaitSlideAction();
    case 4:
        ++m_nStep;
        hideArrow();
        return delayTime(seconds);
    case 6:
    {
        // The tool can be gone again by now, if the player closed it during the pause. The check
        // comes before the step is raised and before the arrow needs its start point.
        SlideTool* const tools = mapOnScreen()->getSlideTool();
        const engine::Node* const fertilizer = tools ? tools->getSuperFert() : nullptr;
        if (!fertilizer)
            return dismiss();
        ++m_nStep;
        m_pArrow->playArrowMoveAnimation(fertilizer->convertToWorldSpaceAR({}), plant->convertToWorldSpaceAR({}));
        return lightUp({}, 0);
    }
    default:
        return;
    }
}

/// The farm's first object of these types, or what the shop has of them.
void CTaskGuideLayer::guideToFirst(std::initializer_list<const char*> types, int shopClass)
{
    // Step 2 comes after the camera move that moveCameraToNode began at step 0, so the object is
    // in the middle of the window.
    if (m_nStep == 2)
        return pointAtMiddle();
    if (m_nStep != 0)
        return;
    // The order of the types is the order of preference: with "soil" before "seeds", bare soil
    // anywhere on the map wins over a planted plot.
    for (const char* const type : types)
        if (AreaBase* const object = findByType(type))
            return moveCameraToNode(object);
    if (shopClass == noShopClass)
    {
        ++m_nStep;
        return focusToolsMenu();
    }
    // Nothing to point at on the map, so the guide is over and the shop opens at the given class.
    // No later step follows from here.
    dismiss();
    GameScene::sharedInstance()->showShopLayer(0, shopClass, 0, true, true, false, nullptr, false);
}

void CTaskGuideLayer::moveCameraToNode(engine::Node* node)
{
    constexpr float seconds = 0.5f;
    // Callers hand over the result of a search unchecked and rely on this test to end the guide.
    if (!node)
        return dismiss();
    ++m_nStep;
    // Relative to the map's own limit: a largest scale of 2 gives 1.2.
    const float scale = 0.6f * GameScene::sharedInstance()->getPanZoomLayer()->maxScale();
    sceneMoveToNode(node, 0.5f, 0.5f, seconds, scale, {this, &CTaskGuideLayer::sceneMoveCallback});
}

/// Where the camera has brought what was looked for.
void CTaskGuideLayer::pointAtMiddle()
{
    // Needs no node, because moveCameraToNode has brought the target to 0.5, 0.5 of the window.
    // After a move to another part of the window, such as 0.45, this would point beside it.
    const engine::Size& window = engine::Director::instance()->getWindowSize();
    showArrow({0.5f * window.width, 0.5f * window.height}, true, true);
}

void CTaskGuideLayer::updateWaterAppleTree()
{
    constexpr int appleTree = 48;
    // Looked up on each call, not stored, so a tree removed between two steps is noticed. Step 0
    // then ends the guide; step 2 only leaves out the arrow and the light.
    AreaBase* const tree = CGameMapHelper::getArea(appleTree);
    switch (m_nStep)
    {
    case 0:
        if (!tree)
            return dismiss();
        ++m_nStep;
        return sceneMoveToNode(tree, 0.5f, 0.35f, 0.5f, 0, {this, &CTaskGuideLayer::sceneMoveCallback});
    case 2:
        ++m_nStep;
        if (tree)
        {
            const Point crown = middleOfObject(*tree);
            showArrow(crown, true, false);
            lightUp(crown, 50);
        }
        return scheduleForFocusWaterCan();
    case 4:
        ++m_nStep;
        return delayTime(0.2f);
    case 6:
        ++m_nStep;
        // The arrow alone: without light, focusWateringCan ends with a radius of 0.
        return focusWateringCan(PlantTool::Super, true, false);
    default:
        return;
    }
}

void CTaskGuideLayer::updateFindTreeAndFertilize()
{
    constexpr int treeId = 59;
    // Null both when the area is missing and when it is something other than a tree.
    auto* const tree = dynamic_cast<Tree*>(CGameMapHelper::getArea(treeId));
    switch (m_nStep)
    {
    case 0:
        if (!tree)
            return guideToMissing(treeId);
        ++m_nStep;
        return sceneMoveToNode(tree, 0.5f, 0.45f, 0.5f, 0, {this, &CTaskGuideLayer::sceneMoveCallback});
    case 2:
    {
        ++m_nStep;
        if (!tree)
            return;
        if (!tree->m_baseSprite)
            return dismiss();
        const Point crown = middleOfObject(*tree);
        showArrow(crown, true, false);
        // A tree that needs nothing is only pointed at. No wait is started, so this path does not
        // lead on to the fertilizer in steps 4 and 6.
        if (!tree->isNeedFertilize())
            return lightUp({}, 0);
        lightUp(crown, 30);
        return scheduleForFocusWaterCan();
    }
    case 4:
        ++m_nStep;
        return delayTime(0.25f);
    case 6:
        ++m_nStep;
        return focusWateringCan(PlantTool::Normal, true, false);
    default:
        return;
    }
}

void CTaskGuideLayer::updateGuideToLabBarn()
{
    // Step 1, while the camera moves, fits neither branch and does nothing.
    if (m_nStep == 0)
        moveCameraToNode(GameScene::sharedInstance()->getPanZoomLayer()->childByTag(kLabBarnTag));
    else if (m_nStep == 2)
        pointAtMiddle();
}

void CTaskGuideLayer::updateGuideToLightHouse()
{
    LayerPanZoom* const map = GameScene::sharedInstance()->getPanZoomLayer();
    engine::Node* const lighthouse = map->childByTag(kLightHouse);
    // Tested at each step, so the guide also ends if the lighthouse goes away during the camera
    // move.
    if (!lighthouse)
        return dismiss();
    if (m_nStep == 0)
    {
        ++m_nStep;
        sceneMoveToNode(lighthouse, 0.5f, 0.45f, 1.5f, 0.9f * map->maxScale(),
                        {this, &CTaskGuideLayer::sceneMoveCallback});
    }
    else if (m_nStep == 2)
    {
        // It is taller than the window, and the hand stays below the HUD's upper rows.
        const float highest = 0.65f * engine::Director::instance()->getWindowSize().height;
        // In a window 1000 high the limit is 650: a middle at 800 is pulled down to 650, one at
        // 400 stays.
        const Point middle = middleOf(*lighthouse);
        showArrow({middle.x, std::min(middle.y, highest)}, true, false);
    }
}

void CTaskGuideLayer::updateGuideGeneralPanel()
{
    const SubTaskData* const task = findSubTask();
    if (!task)
        return dismiss();
    // Of the filters only "lab" has a target in this method; with another one step 0 leaves the
    // camera where it is.
    if (m_nStep == 2)
        pointAtMiddle();
    else if (m_nStep == 0 && task->getFilter() == std::string_view("lab"))
        moveCameraToNode(GameScene::sharedInstance()->getPanZoomLayer()->childByTag(kLabTag));
}

/// What the guide was started for, or null.
SubTaskData* CTaskGuideLayer::findSubTask() const
{
    const TaskData* const story = CTaskService::instance()->getStoryData(m_nStoryId);
    // Sub task ids count from 1 and the list from 0. An id of 0 means the first: max(0, 1) - 1 =
    // 0, while 3 gives 2.
    return story ? story->getSubTaskData(std::max(m_iSubTaskId, 1) - 1) : nullptr;
}

void CTaskGuideLayer::updateTaskGuideBuildingPanel()
{
    const SubTaskData* const task = findSubTask();
    if (!task)
        return dismiss();
    if (m_nStep == 2)
        pointAtMiddle();
    else if (m_nStep == 0)
        moveCameraToNode(findBuilding(task->getFilter()));
}

void CTaskGuideLayer::updateTaskGuidePlant()
{
    // A bare plot is preferred, then a planted one; without either the tools menu is shown.
    guideToFirst({"soil", "seeds"}, noShopClass);
}

void CTaskGuideLayer::updateTaskGuideHarvestCrops()
{
    // Growth is not looked at: the first plot with crops is shown even if it is not ripe yet.
    guideToFirst({"seeds"}, 5);
}

void CTaskGuideLayer::updateTaskGuideHarvestTree()
{
    constexpr int shopClass = 6;
    // The search belongs to step 0 alone. Later calls go to guideToFirst for its step 2, where the
    // types and the shop class are not used.
    if (m_nStep != 0)
        return guideToFirst({"trees"}, shopClass);
    AreaBase* const ripe = findRipe("trees");
    if (ripe)
        return moveCameraToNode(ripe);
    const SceneType farm = currentScene();
    const bool stands = findByType("trees");
    // The warehouse is tried only on the default farm and only when no tree on the map is ripe. It
    // opens if something there can be collected, or if it holds trees while none stands on the
    // map. With an unripe tree outside and nothing to collect inside, the camera goes to that
    // tree.
    if (farm == SceneTypeDefault && (TreeWarehouse::hasCollectableMatrue() || (!stands && TreeWarehouse::isHaveTree())))
    {
        dismiss();
        return TreeWarehouse::openUI(0);
    }
    guideToFirst({farm == SceneTypeDefault || farm == SceneTypeSecondFarm ? "trees" : ""}, shopClass);
}

void CTaskGuideLayer::updateTaskGuideUseFilterlizeWater()
{
    if (m_nStep == 0)
    {
        const int item = std::atoi(m_strText.c_str());
        AreaBase* const plot = focusOneAreaBaseForFertilize(item);
        AreaBase* const tree = plot ? nullptr : focusOneAreaBaseForWater(item);
        // Growing crops come first, then a growing tree, then bare soil. All three go through
        // m_pFocusArea, which guideToPlant reads.
        m_pFocusArea = plot ? plot : tree ? tree : findByType("soil");
        if (!m_pFocusArea)
        {
            // If the guide comes to step 2 this way, guideToPlant finds m_pFocusArea null and ends
            // it.
            ++m_nStep;
            return focusToolsMenu();
        }
    }
    // Only the camera move and the marks of guideToPlant are wanted. Its steps 4 and 6 show the
    // way of the fertilizer, which does not suit a tree or bare soil.
    if (m_nStep <= 2)
        guideToPlant();
}

void CTaskGuideLayer::updateTaskGuideCollectAnimal()
{
    guideToFirst({"animals"}, 7);
}

void CTaskGuideLayer::updateTaskGuideCollectMachine()
{
    guideToFirst({"gear"}, 8);
}

void CTaskGuideLayer::updateTaskGuideCollectCollectable()
{
    constexpr int shopClass = 9;
    if (m_nStep != 0)
        return guideToFirst({"collectable"}, shopClass);
    if (AreaBase* const ripe = findRipe("collectable"))
        return moveCameraToNode(ripe);
    // The same choice as for trees, with the answers from the Lua script. The second question is
    // asked only when no collectable stands on the map.
    if (askCollectableHouse("collectable_hasCollectableMatrue") ||
        (!findByType("collectable") && askCollectableHouse("collectable_hasNotCollectableMatrue")))
    {
        dismiss();
        CLuaHelper::executeGlobalFunction(collectableHouse, "openHouseUi", {});
        return;
    }
    guideToFirst({"collectable"}, shopClass);
}
