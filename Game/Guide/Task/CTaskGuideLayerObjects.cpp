/*
 * Guides the player to an object on the map, or to the place where it can be had.
 * updateFindObjGuide prefers a target node already set, then a building that opens on the product,
 * then the object itself, which gets a camera move at step 0 and the arrow at step 2. What isn't
 * on the map goes through guideToMissing to its storage or, failing that, to the shop. The helpers
 * at the end work out which map position the camera should centre on.
 */
#include "Game/Guide/Task/CTaskGuideLayer.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Game/AreaCombine/CombineController.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/StoreData.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/FarmScene/CSceneManager.h"
#include "Game/FarmScene/GameScene.h"
#include "Game/Map/CGameMapHelper.h"
#include "Game/MapObject/AreaBase.h"
#include "Game/TreeWarehouse/TreeWarehouse.h"
#include "Game/Warehouse/WarehouseController.h"

#include <algorithm>

using engine::Point;

namespace
{
constexpr float moveSeconds = 0.5f;
/// They open on the product, wherever they stand.
constexpr int buildingsWithPanels[] = {31000, 32000, 600000, 650007};
}

void CTaskGuideLayer::focusAreaBase(int)
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::internalFocusAreaBase()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::updateFindObjGuide()
{
    // Without a map the step stays as it is, so a later update can still begin the guide.
    if (!GameScene::sharedInstance()->getGameMapLayer())
        return;
    if (m_pTargetNode)
        return updateFindTargetOnMapGuide();
    // A producer of 0 means none is given, and the item itself is looked for.
    const int producer = m_nProducerId;
    const int id = producer ? producer : m_nItemId;
    const GlobalData* const catalogue = GlobalData::instance();
    const bool hasOwnPanel =
        std::find(std::begin(buildingsWithPanels), std::end(buildingsWithPanels), id) != std::end(buildingsWithPanels);
    // With producer 31000 and some other item from the catalogue, the building opens on that item
    // and the guide is over. When producer and item are the same number, the object on the map is
    // shown instead.
    if (m_nStep == 0 && hasOwnPanel && producer != m_nItemId && catalogue->getStoreData(m_nItemId))
    {
        GameScene::sharedInstance()->openBuildingForProduct(id, m_nItemId);
        return dismiss();
    }

    AreaBase* const object = CGameMapHelper::getArea(id);
    if (!object)
        return guideToMissing(id);
    if (m_nStep == 0)
    {
        ++m_nStep;
        return sceneMoveToNode(object, 0.5f, 0.45f, moveSeconds, 0, {this, &CTaskGuideLayer::sceneMoveCallback});
    }
    if (m_nStep == 2)
        showArrow(CGameMapHelper::getWorldPosition(object), true, false);
}

/// The shop or a warehouse has it, unless it belongs to another farm.
void CTaskGuideLayer::guideToMissing(int itemId)
{
    const StoreData* const item = GlobalData::instance()->getStoreData(itemId);
    if (item && controllers()->getSceneManager()->isAvailableForCurrentScene(item->getSceneMask()))
        return updateGoToStoreAndCheckWareHouse();
    // Set before dismiss(), and just for an item the catalogue knows but the current scene doesn't
    // allow. An unknown item leaves m_nRetID as it was.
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
        // The arrow stays up because dismiss() isn't called. With the guide set to TaskGuideNone,
        // the next touch falls to the default case of ccTouchBegan, which does dismiss it.
        m_pTargetNode = nullptr;
        m_eGuide = TaskGuideNone;
    }
}

void CTaskGuideLayer::updateGoToStoreAndCheckWareHouse()
{
    const int id = m_nProducerId ? m_nProducerId : m_nItemId;
    // openStorage opens the storage as it answers, so the shop is a fallback for when the player
    // has none. An id unknown to the catalogue opens nothing.
    if (StoreData* const item = GlobalData::instance()->getStoreData(id); item && !openStorage(*item))
        GameScene::sharedInstance()->showShopLayer(id, 0, 0, true, false, false, nullptr, false);
    dismiss();
}

/// False when the player has none in store.
bool CTaskGuideLayer::openStorage(StoreData& item)
{
    const int id = item.getId();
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
        CLuaHelper::Values results;
        // The script must both run and answer true. The order matters: results is read after the
        // call has succeeded, when its one value is there.
        if (!CLuaHelper::executeGlobalFunction(script, "hasCollectableItem", {id}, results, 1) ||
            !CLuaHelper::getBoolValue(results.front()))
            return false;
        CLuaHelper::executeGlobalFunction(script, "openHouseUi", {id, true});
        return true;
    }
    WarehouseController* const stored = controllers()->getWarehouseController();
    // An item may lie in either the decoration store or the main one; a count above zero in one of
    // them is enough.
    if (stored->getStorageNum(id, WarehouseTypeDecoration) <= 0 && stored->getStorageNum(id, WarehouseTypeMain) <= 0)
        return false;
    GameScene::sharedInstance()->showWarehouseLayer(id);
    return true;
}

void CTaskGuideLayer::fixUpgraderFocus(AreaBase* object, MapPosition& position, MapPosition& dimension)
{
    // On each early return the caller's position and dimension stay untouched, so they must hold
    // usable values beforehand.
    if (!object || !object->isObjectAttached())
        return;
    const int baseId = controllers()->getCombineController()->getBaseItemOid(object->getObjectId());
    const AreaBase* const base = CGameMapHelper::getAreaByObjId(baseId);
    if (!base)
        return;
    // An attached object is framed by the base it sits on, so both values are replaced together;
    // mixing the two objects would give a wrong middle.
    position = base->getPosAtServerMap();
    const AreaBaseDimention size = base->getDimention();
    dimension = MapPosition(size.xDimention, size.yDimention);
}

/// For the camera: the middle of what the object stands on.
Point CTaskGuideLayer::findCentre(AreaBase* object)
{
    MapPosition position = object->getPosAtServerMap();
    const AreaBaseDimention size = object->getDimention();
    MapPosition dimension(size.xDimention, size.yDimention);
    fixUpgraderFocus(object, position, dimension);
    // An object at 10, 20 that measures 4 by 2 gives 12, 21.
    return Point(static_cast<float>(position.x + dimension.x / 2), static_cast<float>(position.y + dimension.y / 2));
}
