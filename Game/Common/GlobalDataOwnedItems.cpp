/*
 * Counts how many of a store item the player owns, and from that whether its maximum is reached.
 * The plain count asks the map on screen and adds the barn and what feature levels consumed. The
 * count for all scenes turns to the item's own farm, asking its map if one is built and otherwise
 * adding up records, warehouses and gifts in countWithoutMap. Some stocks are asked from scripts.
 */
#include "Game/Common/GlobalData.h"

#include "Engine/Base/Array.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/StoreData.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Map/MapData.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Goods/Barn/BarnController.h"
#include "Game/Goods/Barn/ProduceData.h"
#include "Game/Goods/GiftBox/CGiftService.h"
#include "Game/Goods/LabBarn/LabBarnController.h"
#include "Game/Goods/Warehouse/WarehouseController.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/Upgrade/IFeatureLevelupCallback.h"

#include <cstdlib>

namespace
{
constexpr char waterWell[] = "water_well";

GameMap* mapOf(const GameScene* scene)
{
    return scene ? scene->getGameMapLayer() : nullptr;
}

int countInBarn(int itemId)
{
    return controllers()->getBarnController()->getProductCount(itemId);
}

/// What went into the levels of features.
int countInLevels(int itemId)
{
    int count = 0;
    for (IFeatureLevelupCallback* const feature : *IFeatureLevelupCallback::mLevelUpCallBackVec)
        count += feature->itemConsumedInLevelUp(itemId);
    return count;
}
}

int GlobalData::getItemOwnedCount(StoreData* item) const
{
    return item ? getItemOwnedCount(item, item->getId()) : 0;
}

int GlobalData::getItemOwnedCount(StoreData* item, int itemId) const
{
    if (!item || itemId <= 0)
        return 0;
    GameMap* const map = mapOf(GameScene::sharedInstance());
    // With no map on screen its part is 0, while barn and levels still count.
    return (map ? map->getInstancesCount(item) : 0) + countInBarn(itemId) + countInLevels(itemId);
}

int GlobalData::getItemOwnedCount(int itemId, bool allScenes) const
{
    StoreData* const item = getStoreData(itemId);
    return allScenes ? getItemOwnedCountAllScene(item, itemId) : getItemOwnedCount(item, itemId);
}

int GlobalData::getItemOwnedCountAllScene(StoreData* item, int itemId) const
{
    if (!item || itemId <= 0)
        return 0;

    // What is stored on the item's farm counts, also while the player is on the other one.
    const int farm = item->getSceneMask();
    const bool isOnSecond = farm == SceneTypeSecondFarm;
    CSceneManager& scenes = *controllers()->getSceneManager();
    const SceneType working = scenes.getCurrentWorkingScene();
    // The counting below runs with the item's farm as the working scene. The player's scene must
    // be put back on each way out, so don't return before that.
    scenes.setWorkingScene(isOnSecond ? SceneTypeSecondFarm : SceneTypeDefault, true);
    // Stays -1 when the farm has neither a map nor any records, which means unknown rather than
    // none.
    int count = -1;
    if (GameMap* const map = mapOf(isOnSecond ? GameScene::sharedSecondInstance() : GameScene::sharedFirstInstance()))
        count = map->getInstancesCount(item);
    else if (getMapDataArray(farm)->count() > 0)
        count = countWithoutMap(*item, itemId);
    scenes.setWorkingScene(working, true);
    // Unknown is passed on as -1. Adding 3 from the barn to it would look like 2 owned.
    return count < 0 ? count : count + countInBarn(itemId) + countInLevels(itemId);
}

// Expects the item's farm to be the working scene already, as getItemOwnedCountAllScene sees to.
int GlobalData::countWithoutMap(StoreData& item, int itemId) const
{
    WarehouseController& warehouses = *controllers()->getWarehouseController();
    const std::string type = item.getType();
    int count = 0;
    if (type == "materials")
    {
        // For materials, what the farm's records have consumed counts instead of the records
        // themselves, and the main storage is left out.
        count = getMaterialUseCount(itemId);
    }
    else
    {
        const bool isWell = item.getKind() == waterWell;
        for (engine::Object* const object : *getMapDataArray(item.getSceneMask()))
        {
            const auto record = static_cast<AreaData*>(object);
            // A well matches by kind, so wells with other ids count too, each record once.
            if (record->getId() == itemId || (isWell && record->getKind() == waterWell))
                ++count;
        }
        count += warehouses.getStorageNum(itemId, WarehouseTypeMain);
    }

    count += CGiftService::instance()->getGiftItemCountById(itemId, false);
    if (type == "decorations")
        count += warehouses.getStorageNum(&item, WarehouseTypeDecoration);
    else if (type == "collectable")
        count += getCollectableHouseAreaCount(itemId);
    return count + warehouses.getStorageNum(&item, WarehouseTypePlugIn) +
           warehouses.getStorageNum(&item, WarehouseTypeConstruction);
}

bool GlobalData::isStoreItemNumReachMax(int itemId, int extra) const
{
    const StoreData* const item = getStoreData(itemId);
    const int most = item ? item->getMaximumInstancesAllowed() : 0;
    // A maximum of 0 or less means no limit. With a maximum of 5 and 4 owned, extra 1 reaches it
    // and extra 0 does not.
    return most > 0 && extra + getItemOwnedCount(itemId, false) >= most;
}

bool GlobalData::isStoreItemNumReachMax(const std::string& itemId, int extra) const
{
    return isStoreItemNumReachMax(std::atoi(itemId.c_str()), extra);
}

int GlobalData::getMaterialUseCount(int itemId) const
{
    const StoreData* const item = getStoreData(itemId);
    if (!item || item->getType() != "materials")
        return 0;
    int count = 0;
    // Goes over the records of the item's farm and adds up what each took of the material.
    for (engine::Object* const record : *getMapDataArray(item->getSceneMask()))
        count += static_cast<AreaData*>(record)->getMaterialConsumeCount(itemId);
    return count;
}

int GlobalData::getItemNumberInFarmBarn(int scene, int itemId) const
{
    const StoreData* const item = getStoreData(itemId);
    if (!item)
        return 0;
    // The lab barn is asked for the default farm alone; elsewhere the item is looked up in the
    // normal barn.
    if (scene == SceneTypeDefault && item->isInLabBarn())
        return controllers()->getLabBarnController()->getItemCount(itemId);
    const ProduceData* const goods =
        controllers()->getBarnController()->getProductDataByScene(itemId, static_cast<SceneType>(scene));
    return goods ? goods->getNum() : 0;
}

int GlobalData::getItemNumberInAllBarnAllFarm(int itemId) const
{
    // Answers from the default farm, lab barn included.
    return getItemNumberInFarmBarn(SceneTypeDefault, itemId);
}

int GlobalData::getCollectableHouseAreaCount(int itemId) const
{
    return CLuaHelper::askInt("collectable_house/launcher.lua", "collectable_getMapItemCount", {itemId});
}

int GlobalData::getAlreadyHaveAreaCount(int itemId) const
{
    return getMapData(0)->getAreaDataCountByID(itemId) + getCollectableHouseAreaCount(itemId);
}

int GlobalData::getTreeCountInTreeWareHouse(int itemId) const
{
    return CLuaHelper::askInt("tree_warehouse/controller.lua", "TreeWarehouse_getTreeCount", {itemId});
}
