/*
 * Shows the player where something is: on the map, in storage or in the shop. An object on the
 * farm gets the camera and then the arrow, while a missing one goes through guideToMissing to
 * updateGoToStoreAndCheckWareHouse, which tries storage before the shop. focusAreaBase leaves its
 * target in m_pFocusArea and m_bFocusWholeMap for internalFocusAreaBase, which runs when the
 * camera arrives, so both are set before the move begins. findCentre gives the camera its goal,
 * for the machine guides too.
 */
#include "Game/Guides/ShowMe/CTaskGuideLayer.h"

#include "Engine/Render/Sprite.h"
#include "Engine/Scene/Director.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Localization/CLocalizationManager.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/StoreData.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Farm/Map/Expansion/GameMapExpandLayer.h"
#include "Game/Farm/Map/Expansion/MapTileController.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/MoveCamera.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Goods/Shop/Supplies.h"
#include "Game/Goods/TreeNursery/TreeWarehouse.h"
#include "Game/Objects/AreaBase.h"
#include "Game/Objects/CombinedBases/CombineController.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Tip/HudTip.h"

#include <algorithm>

using engine::Point;

namespace
{
constexpr float moveSeconds = 0.5f;
/// They open on the product, wherever they stand.
constexpr int buildingsWithPanels[] = {31000, 32000, 600000, 650007};

/// From the points of the design to the window's.
Point adjusted(const Point& way)
{
    // Each axis has its own factor, so an offset keeps its proportion to the window even when the
    // window's shape differs from the design's.
    const Zentik::CGraphicsContext* const graphics = getApp()->getGraphicsContext();
    return {graphics->adjustedX(way.x), graphics->adjustedY(way.y)};
}
}

/// An item id below 0 is the whole map.
void CTaskGuideLayer::focusAreaBase(int itemId)
{
    const Zentik::CGraphicsContext* const graphics = getApp()->getGraphicsContext();
    const engine::Callback<> arrived{this, &CTaskGuideLayer::internalFocusAreaBase};
    m_bFocusWholeMap = itemId < 0;
    // Kept in a member because updateChangeOutputSelector uses the same zoom for its own camera
    // move.
    m_fFocusScale = m_bFocusWholeMap ? 0.5f : 0.7f;
    const float scale = graphics->adjustedScale(m_fFocusScale);
    GameMap* const map = mapOnScreen();
    // With no map on screen, a negative id goes on to the ordinary lookup below.
    if (m_bFocusWholeMap && map)
    {
        const Point farCorner(static_cast<float>(map->getMapWidth()), static_cast<float>(map->getMapHeight()));
        GameUtil::gameSceneMoveToMapPos(farCorner, {0.8f, 0.3f}, scale, moveSeconds, arrived);
        if (GameMapExpandLayer* const land = controllers()->getMapTileController(-1)->getGameMapExpandLayer())
            land->drawAndRunAnimation(true);
        return;
    }
    // Stored even when null: internalFocusAreaBase reads it later, both as the camera's callback
    // and when updateFocusPhase calls it for its last phase.
    m_pFocusArea = CGameMapHelper::getArea(itemId);
    if (m_pFocusArea)
        return GameUtil::gameSceneMoveToMapPos(findCentre(m_pFocusArea), {0.5f, 0.3f}, scale, moveSeconds, arrived);
    if (const StoreData* const item = GlobalData::instance()->getStoreData(itemId))
        showHudTip(
            getApp()->getLocalizationManager()->getStringWithString("guide_Item_not_buy_tip", item->getName().c_str()));
    dismiss();
}

/// The camera has brought the object.
void CTaskGuideLayer::internalFocusAreaBase()
{
    constexpr float radius = 30;
    constexpr float buildingRadius = 90;
    GameMap* const map = mapOnScreen();
    // The guide may have been replaced while the camera travelled, and then the arrow belongs to
    // the newer one.
    if (m_spInstance != this || !map)
        return;
    if (m_bFocusWholeMap)
    {
        // Near the far edge, halfway down: a map of 200 by 150 gives 190, 75. The multiplication
        // has to come first, since 95 / 100 in whole numbers is 0.
        const MapPosition edge(map->getMapWidth() * 95 / 100, map->getMapHeight() / 2);
        hideLight();
        return showArrow(map->convertToWorldSpace(map->convertToScreen(edge)) + adjusted({-20, -40}), true, true);
    }
    if (!m_pFocusArea)
        return dismiss();
    // The input guides differ only in the slot, 0, 1 or 2. Whole machines and buildings get the
    // wide light of radius 90 around their middle.
    switch (m_eGuide)
    {
    case TaskGuideAnimalInput:
        return pointAt(m_pFocusArea->getMachineInputScreenPositon(0), radius);
    case TaskGuideMachineInput1:
        return pointAt(m_pFocusArea->getMachineInputScreenPositon(1), radius);
    case TaskGuideMachineInput2:
        return pointAt(m_pFocusArea->getMachineInputScreenPositon(2), radius);
    case TaskGuideFocusMachine:
    case TaskGuideFocusBuilding:
        return pointAt(middleOfObject(*m_pFocusArea), buildingRadius);
    default:
        return pointAt(middleOfObject(*m_pFocusArea), radius);
    }
}

/// Of its picture, whose size only the content knows.
Point CTaskGuideLayer::middleOfObject(AreaBase& object)
{
    return object.m_baseSprite ? middleOf(*object.m_baseSprite) : CGameMapHelper::getWorldPosition(&object);
}

/// An object, its menu, what to choose there, and the object again.
void CTaskGuideLayer::updateFocusPhase()
{
    constexpr int machine = 43;
    constexpr int animal = 6;
    const engine::Size& window = engine::Director::instance()->getWindowSize();
    // Both places are fractions of the window: at 1000 by 500 the menu is at 620, 320 and the
    // choice at 490, 120. The hand's offset is given in design points instead and is scaled by
    // adjusted.
    const Point menu(0.62f * window.width, 0.64f * window.height);
    const Point choice(0.49f * window.width, 0.24f * window.height);
    const auto point = [this](const Point& place, float radius, const Point& hand)
    {
        lightUp(place, radius);
        showArrow(place + adjusted(hand), true, true);
    };
    // Cast to a number because the phases after each named one have no name of their own here.
    // Each sequence takes four values in a row, and the two must not overlap, or the case labels
    // would clash and not compile.
    switch (static_cast<int>(m_ePhase))
    {
    case TaskGuideStepSecondFocus:
        return focusAreaBase(machine);
    case TaskGuideStepFirstFocus:
        return focusAreaBase(animal);
    case TaskGuideStepSecondFocus + 1:
    case TaskGuideStepFirstFocus + 1:
        return point(menu, 40, {0, 60});
    case TaskGuideStepSecondFocus + 2:
    case TaskGuideStepFirstFocus + 2:
        return point(choice, 40, {0, 20});
    case TaskGuideStepSecondFocus + 3:
    case TaskGuideStepFirstFocus + 3:
        // Points at the object again without a camera move, so it relies on the m_pFocusArea that
        // the first phase of the sequence stored.
        return internalFocusAreaBase();
    default:
        return;
    }
}

void CTaskGuideLayer::updateFindObjGuide()
{
    if (!mapOnScreen())
        return;
    if (m_pTargetNode)
        return updateFindTargetOnMapGuide();
    const int producer = m_nProducerId;
    const int id = producer ? producer : m_nItemId;
    const GlobalData* const catalogue = GlobalData::instance();
    const bool hasOwnPanel = std::find(std::begin(buildingsWithPanels), std::end(buildingsWithPanels), producer) !=
                             std::end(buildingsWithPanels);
    // Only at the start, and only if the product differs from the building and is in the
    // catalogue. Producer 31000 with such a product opens the panel at once, with no camera move
    // or arrow.
    if (m_nStep == 0 && hasOwnPanel && producer != m_nItemId && catalogue->getStoreData(m_nItemId))
    {
        GameScene::sharedInstance()->openBuildingForProduct(producer, m_nItemId);
        return dismiss();
    }

    AreaBase* const object = CGameMapHelper::getArea(id);
    if (!object)
        return guideToMissing(id);
    // Step 0 sends the camera off and leaves 1, at which updates do nothing; the arrow waits for
    // step 2.
    if (m_nStep == 0)
    {
        ++m_nStep;
        return sceneMoveToNode(object, 0.5f, 0.45f, moveSeconds, 0, {this, &CTaskGuideLayer::sceneMoveCallback});
    }
    if (m_nStep != 2)
        return;
    showArrow(middleOfObject(*object), true, false);
}

/// The shop or a warehouse has it, unless it belongs to another farm.
void CTaskGuideLayer::guideToMissing(int itemId)
{
    const StoreData* const item = GlobalData::instance()->getStoreData(itemId);
    if (item && controllers()->getSceneManager()->isAvailableForCurrentScene(item->getSceneMask()))
    {
        // updateGoToStoreAndCheckWareHouse prefers m_nProducerId to the item, so this makes it
        // look for the very id that was missing. It also dismisses the guide, which is why nothing
        // follows the call.
        m_nProducerId = itemId; // the task may name no item
        return updateGoToStoreAndCheckWareHouse();
    }
    // Reached with a known item only when the current scene doesn't offer it. An unknown id ends
    // the guide with m_nRetID unchanged.
    if (item)
        m_nRetID = 1;
    dismiss();
}

void CTaskGuideLayer::updateFindTargetOnMapGuide()
{
    if (m_nStep == 0)
    {
        ++m_nStep;
        sceneMoveToNode(m_pTargetNode.get(), 0.5f, 0.45f, moveSeconds, 0, {this, &CTaskGuideLayer::sceneMoveCallback});
    }
    else if (m_nStep == 2)
    {
        showArrow(m_pTargetNode->convertToWorldSpaceAR({}), true, false);
        // Let go only after its position was read for the arrow. With the guide set to none as
        // well, the target isn't sought a second time.
        m_pTargetNode = nullptr;
        m_eGuide = TaskGuideNone;
    }
}

void CTaskGuideLayer::updateGoToStoreAndCheckWareHouse()
{
    const int id = m_nProducerId ? m_nProducerId : m_nItemId;
    // The shop is opened only when openStorage found nothing to open. An id without store data
    // leads to neither, and the guide ends in each case.
    if (StoreData* const item = GlobalData::instance()->getStoreData(id); item && !openStorage(*item))
        showInShop(id);
    dismiss();
}

/// False when the player has none in store.
bool CTaskGuideLayer::openStorage(StoreData& item)
{
    const int id = item.getId();
    // The type picks one storage, and a tree or collectable that isn't there is not looked for in
    // the general warehouse. Each branch checks the contents before it opens a panel, so false
    // means that nothing was opened.
    const std::string type = item.getType();
    if (type == "trees")
    {
        if (!TreeWarehouse::containsTree(id))
            return false;
        TreeWarehouse::openUI(id);
        return true;
    }
    if (type == "collectable")
    {
        constexpr const char* script = "collectable_house/launcher.lua";
        if (!CLuaHelper::askBool(script, "hasCollectableItem", {id}))
            return false;
        CLuaHelper::executeGlobalFunction(script, "openHouseUi", {id, true});
        return true;
    }
    if (!checkIfInWareHouse(id))
        return false;
    GameScene::sharedInstance()->showWarehouseLayer(id);
    return true;
}

// For an object attached to a base, replaces both values with those of the base, so that the
// camera centres on the whole. When the object is null or unattached, or the base isn't found,
// they stay as the caller set them.
void CTaskGuideLayer::fixUpgraderFocus(AreaBase* object, MapPosition& position, MapPosition& dimension)
{
    if (!object || !object->isObjectAttached())
        return;
    const int baseId = controllers()->getCombineController()->getBaseItemOid(object->getObjectId());
    const AreaBase* const base = CGameMapHelper::getAreaByObjId(baseId);
    if (!base)
        return;
    position = base->getPosAtServerMap();
    const AreaBaseDimention size = base->getDimention();
    dimension = MapPosition(size.xDimention, size.yDimention);
}

/// For the camera: the middle of what the object stands on.
Point CTaskGuideLayer::findCentre(AreaBase* object)
{
    // The object must not be null, as it is read before fixUpgraderFocus makes its own check. The
    // result is in map positions: an object at 10, 20 with a size of 4 by 6 gives 12, 23.
    MapPosition position = object->getPosAtServerMap();
    const AreaBaseDimention size = object->getDimention();
    MapPosition dimension(size.xDimention, size.yDimention);
    fixUpgraderFocus(object, position, dimension);
    return Point(static_cast<float>(position.x + dimension.x / 2), static_cast<float>(position.y + dimension.y / 2));
}
