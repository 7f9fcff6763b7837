/*
 * Counts the farm's items and gathers the objects on which a material or the gallery can be used.
 * Counts by item id go through the stored records, with one summing helper that takes a function
 * for each use. Sprinklers, hosts for add-ons and targets are found among the live objects
 * instead. The functions that gather targets append to the caller's list without emptying it
 * first, and the material count sums over such a list.
 */
#include "Game/Farm/Map/CGameMapHelper.h"

#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Farm/Map/MapData.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Goods/LabBarn/LabBarnController.h"
#include "Game/Goods/TreeNursery/TreeWarehouse.h"
#include "Game/Goods/Warehouse/WarehouseController.h"
#include "Game/Houses/GuestCentre/CNpcLevelUpController.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/CombinedBases/CombineController.h"
#include "Game/Objects/LargeOrders/CBatchProducingController.h"
#include "Game/Objects/OuterMap/CPetHouseLevelupController.h"
#include "Game/Objects/OuterMap/CPetSlotLevelupController.h"
#include "Game/Objects/OuterMap/CruiserLevelupController.h"
#include "Game/Objects/Plants/Seed.h"
#include "Game/Objects/Upgrade/CLevelupContext.h"
#include "Game/Objects/Upgrade/CLevelupDummyAreaBase.h"
#include "Game/Progress/Gallery/CCollectionHouse.h"
#include "Game/Progress/Gallery/GalleryScript.h"

#include <algorithm>
#include <numeric>

namespace
{
constexpr int farmOnScreen = 0;

/// Adds up what a function says of each record of an item.
template <class F> int sumOverRecords(int itemId, F function)
{
    // Without a game scene there is no farm to ask. A missing farm or an item without a list of
    // objects leaves the sum at 0.
    const MapData* const farm = GameScene::hasInstance() ? GlobalData::instance()->getMapData(farmOnScreen) : nullptr;
    const std::vector<int>* const objectIds = farm ? farm->getOidListOfId(itemId) : nullptr;
    int sum = 0;
    if (objectIds)
        for (const int objectId : *objectIds)
            if (const AreaData* const record = farm->getAreaDataByOID(objectId))
                sum += function(*record);
    return sum;
}

AreaBase* dummyOf(CLevelupContext* context)
{
    return context ? context->getDummyAreaBase() : nullptr;
}

/// Objects for which the gallery has a free place. A part stands for its base too.
template <class Test> void collectGalleryTargets(std::vector<AreaBase*>& objects, Test isTarget)
{
    // This must stay ahead of the loop: the tests passed in call the same gallery through a
    // pointer they don't check.
    if (!CCollectionHouse::sharedInstance())
        return;
    for (AreaBase* const object : CGameMapHelper::getObjects())
    {
        if (object->isObjectAttached())
        {
            AreaBase* const base = CGameMapHelper::getAreaByObjId(
                controllers()->getCombineController()->getBaseItemOid(object->getObjectId()));
            // The part is never listed itself. A base that is a target on its own is left to its
            // own turn in the loop, so the part doesn't add it again.
            if (base && !isTarget(base->getId()) && isTarget(object->getId()))
                objects.push_back(base);
        }
        else if (!object->isInLockedTile() &&
                 !(object->m_areaData->isConstructible() && object->m_areaData->getUnderConstruction()) &&
                 isTarget(object->getId()))
            objects.push_back(object);
    }
}
}

int CGameMapHelper::getItemCount(int itemId, bool animals)
{
    // Records of every place type count. Three records with 2, 0 and 5 animals give 7 with the
    // flag and 3 without it.
    return sumOverRecords(itemId, [animals](const AreaData& record) { return animals ? record.getAnimals() : 1; });
}

int CGameMapHelper::getItemCountOnMap(int itemId, bool animals)
{
    return sumOverRecords(itemId,
                          [animals](const AreaData& record)
                          {
                              // What is stored or lifted adds 0, whether animals or objects are
                              // counted.
                              if (record.getPlaceType() != placeOnGround)
                                  return 0;
                              return animals ? record.getAnimals() : 1;
                          });
}

int CGameMapHelper::getTaskAnimalCount(int itemId)
{
    // One animal of each record is left out: records with 4 and 1 animals give 3 + 0 = 3.
    return sumOverRecords(itemId, [](const AreaData& record) { return record.getAnimals() - 1; });
}

int CGameMapHelper::getBuildingFinishedCount(int itemId)
{
    return sumOverRecords(itemId,
                          [](const AreaData& record) {
                              // Only placeInVisible is ruled out, so a finished building that
                              // waits in the temporary area still counts.
                              return record.getPlaceType() != placeInVisible && !record.getUnderConstruction() ? 1 : 0;
                          });
}

int CGameMapHelper::getTotalSprinklerCount()
{
    const std::vector<AreaBase*>& objects = getObjects();
    // The cast is tested first, so the water pipe is read for seeds only.
    return static_cast<int>(std::count_if(
        objects.begin(), objects.end(),
        [](AreaBase* object) { return dynamic_cast<Seed*>(object) && object->m_areaData->getWaterPipe() > 0; }));
}

int CGameMapHelper::itemCountCanAddOn(int itemId)
{
    const StoreData* const item = GlobalData::instance()->getStoreData(itemId);
    if (!item)
        return 0;
    const std::vector<AreaBase*>& objects = getObjects();
    // Counts hosts that have room, not the free places in them: a host with 2 of 6 animals adds 1,
    // not 4.
    return static_cast<int>(std::count_if(objects.begin(), objects.end(),
                                          [host = item->getAddOn()](AreaBase* object) {
                                              return object->getId() == host && object->m_areaData->getAnimals() <
                                                                                    object->m_areaData->getMaxAnimals();
                                          }));
}

void CGameMapHelper::getMaterialTargets(int materialId, std::vector<AreaBase*>& objects)
{
    const auto add = [materialId, &objects](AreaBase* object)
    {
        // Null is let through to here on purpose of the dummies below, which may be missing. An
        // object that can take none of the material is left out.
        if (object && object->canUseMaterial(materialId) > 0)
            objects.push_back(object);
    };
    WarehouseController* const warehouse = controllers()->getWarehouseController();
    for (AreaBase* const object : getObjects())
        add(object);
    add(dummyOf(controllers()->getBatchProducingController()->getContext()->getLevelupContext()));
    add(warehouse->getDecorationWarehouseDummyAreabase());
    warehouse->canUseMaterial(materialId, &objects);
    add(LabBarnController::instance()->getDummyAreaBase());
    add(CruiserLevelupController::sharedInstance()->getDummyAreaBase());
    add(CNpcLevelUpController::sharedInstance()->getDummyAreaBase());
    add(CPetHouseLevelupController::sharedInstance()->getDummyAreaBase());
    add(CPetSlotLevelupController::sharedInstance()->getDummyAreaBase());
    add(dummyOf(TreeWarehouse::getLevelupContext()));
}

int CGameMapHelper::itemCountCanUseMaterial(int materialId)
{
    std::vector<AreaBase*> objects;
    getMaterialTargets(materialId, objects);
    // Adds up amounts, not objects: two targets that take 2 and 3 of the material give 5.
    return std::accumulate(objects.begin(), objects.end(), 0,
                           [materialId](int count, AreaBase* object)
                           { return count + object->canUseMaterial(materialId); });
}

void CGameMapHelper::getRegisterTargets(std::vector<AreaBase*>& objects)
{
    // May be null here, as collectGalleryTargets() returns before it runs the test.
    CCollectionHouse* const gallery = CCollectionHouse::sharedInstance();
    collectGalleryTargets(objects, [gallery](int itemId)
                          { return gallery->canItemBeRegistered(itemId) && gallery->isItemUnRegistered(itemId); });
}

void CGameMapHelper::getUnregisterTargets(std::vector<AreaBase*>& objects)
{
    CCollectionHouse* const gallery = CCollectionHouse::sharedInstance();
    // The item being processed stays a target even when it is registered already, but it too must
    // be one the gallery accepts. Its id is read once, before the loop.
    collectGalleryTargets(
        objects, [gallery, current = getCurrentProcessItemID()](int itemId)
        { return gallery->canItemBeRegistered(itemId) && (gallery->isItemUnRegistered(itemId) || itemId == current); });
}
