/*
 * Guides for plots, trees, animals and machines on the farm. A handler looks through the map
 * objects at step 0, has the camera move to what it found, and shows the hand there at step 2,
 * when sceneMoveCallback() has advanced it. If nothing suits, the guide opens the shop or the
 * tools menu, or ends with a tip. The fertilizer guide goes on through steps 4 and 6 to show the
 * tool being carried to the plot; m_pFocusArea keeps its target between steps.
 */
#include "Game/Guide/Task/CTaskGuideLayer.h"

#include "Engine/Base/Array.h"
#include "Engine/Platform/NotBuiltYet.h"
#include "Engine/Scene/Director.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/FarmScene/GameScene.h"
#include "Game/Map/CGameMapHelper.h"
#include "Game/Map/GameMap.h"
#include "Game/Map/LayerPanZoom.h"
#include "Game/MapObject/AreaBase.h"
#include "Game/MapObject/AreaData.h"
#include "Game/MapObject/Plants/Seed.h"
#include "Game/MapObject/Plants/Tree.h"
#include "Game/MapObject/Popups/SlideTool.h"
#include "Game/UI/Tip/TipUiUtils.h"

#include <cstdlib>
#include <string_view>

using engine::Point;

namespace
{
// Makes guideToFirst() open the tools menu and not the shop.
constexpr int noShopClass = -1;

/// The first one that the predicate wants, or null.
template <class F> AreaBase* findObject(F isWanted)
{
    // The list may be null, and objects that are not an AreaBase are passed over.
    if (const engine::Array* const objects = CGameMapHelper::getMapObjs())
        for (engine::Object* const object : *objects)
            if (auto* const area = dynamic_cast<AreaBase*>(object); area && isWanted(*area))
                return area;
    return nullptr;
}

AreaBase* findByType(std::string_view type)
{
    // An object without area data has no type and never matches.
    return findObject([type](AreaBase& object) { return object.m_areaData && object.m_areaData->getType() == type; });
}

/// An item id of 0 is any.
template <class Plant> AreaBase* findGrowing(int itemId)
{
    constexpr int emptySoil = 1;
    return findObject(
        [itemId](AreaBase& object)
        {
            // Objects of another class get the id of empty soil, so one test rejects both. With
            // itemId 0 every other id passes; with itemId 7 only id 7 does.
            const int id = dynamic_cast<Plant*>(&object) ? object.getId() : emptySoil;
            // Objects that report 100 or more are left out.
            return id != emptySoil && (!itemId || id == itemId) && object.remainingProcessingTimeInPercentage() < 100;
        });
}
}

// Looks only among Seed objects; null when none matches.
AreaBase* CTaskGuideLayer::focusOneAreaBaseForFertilize(int itemId)
{
    return findGrowing<Seed>(itemId);
}

// The same search among Tree objects.
AreaBase* CTaskGuideLayer::focusOneAreaBaseForWater(int itemId)
{
    return findGrowing<Tree>(itemId);
}

AreaBase* CTaskGuideLayer::getOneSeedAreaBase()
{
    NOT_BUILT_YET;
    return nullptr;
}

void CTaskGuideLayer::focusWateringCan(bool, bool, bool)
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::updateShowFertilizer()
{
    if (m_nStep == 0)
    {
        // A text without a leading number gives 0, so any growing crop will do.
        m_pFocusArea = focusOneAreaBaseForFertilize(std::atoi(m_strText.c_str()));
        if (!m_pFocusArea)
        {
            // Ten times the z order of the guide layer, so the tip is drawn above it.
            constexpr int aboveEverything = 1000000000;
            TipUiUtils* const tip = TipUiUtils::getTip(Zentik::localized("show_me_noPlotToFertilize"));
            // Added to the scene and not to this layer, so the tip outlasts the dismiss() below.
            GameScene::sharedInstance()->addChild(tip, aboveEverything);
            return dismiss();
        }
    }
    guideToPlant();
}

/// The hand shows the plot, and then how the fertilizer goes there.
void CTaskGuideLayer::guideToPlant()
{
    constexpr float seconds = 0.3f;
    AreaBase* const plant = m_pFocusArea;
    // Checked at each step, as the later ones rely on the target chosen at step 0.
    if (!plant)
        return dismiss();
    const Point place = CGameMapHelper::getWorldPosition(plant);
    switch (m_nStep)
    {
    case 0:
        // Raised before the move starts: the callback adds one more, so the hand appears at step 2
        // and not while the camera still travels.
        ++m_nStep;
        return sceneMoveToNode(plant, 0.5f, 0.45f, seconds, 0, {this, &CTaskGuideLayer::sceneMoveCallback});
    case 2:
        ++m_nStep;
        lightUp(place, 20);
        showArrow(place, true, true);
        // The wait is what leads on to step 4; this step starts no timer.
        return scheduleWait(&CTaskGuideLayer::scheduleForWaitSlideAction);
    case 4:
        ++m_nStep;
        hideArrow();
        // Leaves 0.3 seconds between hiding the hand and the next animation; delaySeconds() then
        // goes from step 5 to 6.
        return delayTime(seconds);
    case 6:
    {
        // Without the slide tool or its fertilizer there is no starting point for the hand, and
        // the guide ends.
        SlideTool* const tools = GameScene::sharedInstance()->getGameMapLayer()->getSlideTool();
        const engine::Node* const fertilizer = tools ? tools->getSuperFert() : nullptr;
        if (!fertilizer)
            return dismiss();
        ++m_nStep;
        // Both ends are in world coordinates, because the tool and the plant have different
        // parents.
        playArrowMoveAnimation(fertilizer->convertToWorldSpaceAR({}), plant->convertToWorldSpaceAR({}));
        return lightUp({}, 0);
    }
    // Odd steps come here while a move, wait or delay is under way, and so does everything after
    // step 6.
    default:
        return;
    }
}

/// The farm's first object of these types, or what the shop has of them.
void CTaskGuideLayer::guideToFirst(std::initializer_list<const char*> types, int shopClass)
{
    if (m_nStep == 2)
        return pointAtMiddle();
    if (m_nStep != 0)
        return;
    // The order of the types is their rank: with "soil" before "seeds", any soil wins over a seed
    // that stands earlier in the map's list.
    for (const char* const type : types)
        if (AreaBase* const object = findByType(type))
            return moveCameraToNode(object);
    // Leaves step 0, so that another updateStep() does not open the shop or menu again.
    ++m_nStep;
    if (shopClass == noShopClass)
        focusToolsMenu();
    else
        GameScene::sharedInstance()->showShopLayer(0, shopClass, 0, true, true, false, nullptr, false);
}

void CTaskGuideLayer::moveCameraToNode(engine::Node* node)
{
    constexpr float seconds = 0.5f;
    // A failed lookup by the caller ends the guide here.
    if (!node)
        return dismiss();
    ++m_nStep;
    // A share of the largest zoom: with a maximum of 2 the camera goes to 1.2.
    const float scale = 0.6f * GameScene::sharedInstance()->getPanZoomLayer()->maxScale();
    sceneMoveToNode(node, 0.5f, 0.5f, seconds, scale, {this, &CTaskGuideLayer::sceneMoveCallback});
}

/// Where the camera has brought what was looked for.
void CTaskGuideLayer::pointAtMiddle()
{
    // Needs no target, because moveCameraToNode() has put it at half the width and height. In a
    // window of 960 by 640 the hand points at 480, 320.
    const engine::Size& window = engine::Director::instance()->getWindowSize();
    showArrow({0.5f * window.width, 0.5f * window.height}, true, true);
}

void CTaskGuideLayer::updateWaterAppleTree()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::updateFindTreeAndFertilize()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::updateGuideToLabBarn()
{
    // The building is found by its tag in the pan and zoom layer, not among the map objects.
    constexpr int labBarnTag = 322;
    if (m_nStep == 0)
        moveCameraToNode(GameScene::sharedInstance()->getPanZoomLayer()->childByTag(labBarnTag));
    else if (m_nStep == 2)
        pointAtMiddle();
}

void CTaskGuideLayer::updateGuideToLightHouse()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::updateGuideGeneralPanel()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::updateTaskGuideBuildingPanel()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::updateTaskGuidePlant()
{
    // Prefers empty soil, then a planted plot; with neither it opens the tools menu.
    guideToFirst({"soil", "seeds"}, noShopClass);
}

void CTaskGuideLayer::updateTaskGuideHarvestCrops()
{
    guideToFirst({"seeds"}, 5);
}

void CTaskGuideLayer::updateTaskGuideHarvestTree()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::updateTaskGuideUseFilterlizeWater()
{
    if (m_nStep == 0)
    {
        const int item = std::atoi(m_strText.c_str());
        AreaBase* const plot = focusOneAreaBaseForFertilize(item);
        // Trees are searched only when no crop matches, and plain soil is taken when both fail.
        AreaBase* const tree = plot ? nullptr : focusOneAreaBaseForWater(item);
        m_pFocusArea = plot ? plot : tree ? tree : findByType("soil");
        if (!m_pFocusArea)
        {
            // Keeps step 0 from running the search a second time.
            ++m_nStep;
            return focusToolsMenu();
        }
    }
    // Stops after the hand has pointed at the target; steps 4 and 6, which show the fertilizer
    // being carried, belong to updateShowFertilizer() alone.
    if (m_nStep <= 2)
        guideToPlant();
}

void CTaskGuideLayer::updateTaskGuideCollectAnimal()
{
    // Opens shop class 7 when the farm has no animals.
    guideToFirst({"animals"}, 7);
}

void CTaskGuideLayer::updateTaskGuideCollectMachine()
{
    guideToFirst({"gear"}, 8);
}

void CTaskGuideLayer::updateTaskGuideCollectCollectable()
{
    NOT_BUILT_YET;
}
