/*
 * Answers questions about what stands on the farm map and what may be added to it, without
 * changing the map's own state. The finders walk m_objects or ask a tile lookup, and give null
 * when nothing fits. The checks before placing something mostly read the farm's records from
 * GlobalData through anyRecord instead, while the counting adds warehouse, gift and player totals
 * to what is on the map. Several checks return small numbers rather than a bool, and the meaning
 * of each number differs from method to method.
 */
#include "Game/Farm/Map/GameMap.h"

#include "Engine/Base/Array.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Farm/Map/Roads/Pond.h"
#include "Game/Farm/Map/WaterMapArea.h"
#include "Game/Farm/Scene/SceneType.h"
#include "Game/Goods/GiftBox/CGiftService.h"
#include "Game/Goods/TreeNursery/TreeWarehouse.h"
#include "Game/Goods/Warehouse/WarehouseController.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/Plants/FertilizerUI.h"
#include "Game/Objects/Plants/Seed.h"

#include <algorithm>

namespace
{
/// Calls the function for each record of the farm, until it answers true.
template <class F> bool anyRecord(F function)
{
    // A missing array is treated like an empty one, so the answer is false. The cast below is
    // unchecked, so the array must hold AreaData records.
    const engine::Array* const records = GlobalData::instance()->getMapDataArray(SceneTypeNull);
    if (records)
        for (engine::Object* const record : *records)
            if (function(static_cast<AreaData*>(record)))
                return true;
    return false;
}

bool isTool(AreaBase* object, bool wateringCan)
{
    if (object->m_areaData->getType() != "special_events")
        return false;
    const std::string kind = object->m_areaData->getKind();
    // The conditional binds more loosely than ||, so both fertilizer kinds belong to the branch
    // for wateringCan being false.
    return wateringCan ? kind == "kettle" : kind == "fertilizer" || kind == "reward_fertilizer";
}

/// The pack that is nearest to being used up, so that it makes room.
AreaBase* findTool(const std::vector<AreaBase*>& objects, const char* nameKey, bool wateringCan)
{
    const std::string name = Zentik::localized(nameKey);
    AreaBase* best = nullptr;
    int fewest = 0;
    for (AreaBase* const object : objects)
    {
        const AreaData* const record = object->m_areaData;
        // With 10 uses allowed, a pack used 3 times has 7 left and one used 8 times has 2, so the
        // second is chosen. Used-up packs are skipped, and on a tie the pack that comes first in
        // the list stays.
        const int usesLeft = record->getIntValue("uses") - record->getTimesUsed();
        if (usesLeft <= 0 || (best && usesLeft >= fewest) || !isTool(object, wateringCan) ||
            record->getName() != name || !dynamic_cast<FertilizerUI*>(object))
            continue;
        best = object;
        fewest = usesLeft;
    }
    return best;
}
}

// Finding

AreaBase* GameMap::getClosestAreaBase(const MapPosition& tile, const std::string& type, const std::string& kind,
                                      const std::string& className, bool mature, int excludedObjectId)
{
    return GameMapUtil::getClosestAreaBase(m_objects, tile,
                                           SearchConditon{type, kind, className, mature, excludedObjectId});
}

AreaBase* GameMap::getClosestTree(AreaBase* object)
{
    return object ? GameMapUtil::getClosestAreaBase(m_objects, object->getPosAtLocalMap(), SearchTreeCondition())
                  : nullptr;
}

AreaBase* GameMap::getObjectAtPosition(const MapPosition& tile)
{
    return getObjInHashMap(tile.x, tile.y);
}

// The index is counted from 0 among the objects with this itemId, not among all objects. It goes
// down only on a match, because && skips the decrement otherwise, so index 2 gives the third
// match.
AreaBase* GameMap::getSpecifiedIndexObjects(int index, int itemId)
{
    for (AreaBase* const object : m_objects)
        if (object->getId() == itemId && index-- == 0)
            return object;
    return nullptr;
}

AreaBase* GameMap::getMapObjFromMapIndex(int mapId)
{
    // Map indexes start at 1: mapId 1 is m_objects[0], while 0 and anything above the size give
    // null. An index holds only as long as the order of m_objects does not change.
    return mapId >= 1 && mapId <= static_cast<int>(m_objects.size()) ? m_objects[static_cast<size_t>(mapId - 1)]
                                                                     : nullptr;
}

AreaBase* GameMap::getPlantFromMapPosition(int x, int y, int mode)
{
    MapAreaBase* const area = getCurrentMapArea();
    // While plants are being slid, tiles outside the area where the slide takes place give no
    // object.
    if (!area || (m_slideState == Slide_Plant && m_slideMapArea != area))
        return nullptr;
    const engine::Point place = area->convertToWorldSpace(area->convertToScreen(x, y));
    // Objects that went since the picture was made have changed the numbers of others.
    const auto number = static_cast<size_t>(getSpecifyPixelID(place.x, place.y));
    AreaBase* const pictured =
        number >= 1 && number <= m_picturedObjects.size() ? m_picturedObjects[number - 1].get() : nullptr;
    // The pictured object may have left the map since, so it counts only while hasObject still
    // knows it.
    AreaBase* const seen = hasObject(pictured) ? pictured : nullptr;
    AreaBase* const standing = area->getObjInHashMap(x, y);
    // Mode 0 prefers the object seen in the picture and falls back on the one registered at the
    // tile. Mode 1 takes just the tile, mode 2 just the picture, and other modes give null.
    switch (mode)
    {
    case 0:
        return seen ? seen : standing;
    case 1:
        return standing;
    case 2:
        return seen;
    default:
        return nullptr;
    }
}

TreeWarehouse* GameMap::getTreeWarehouse() const
{
    for (AreaBase* const object : m_objects)
        if (auto* const warehouse = dynamic_cast<TreeWarehouse*>(object))
            return warehouse;
    return nullptr;
}

engine::Node* GameMap::getMapObjByTag(int tag)
{
    // The areas are searched in order, so if two hold the same tag, the earlier area wins.
    for (const auto& area : m_mapAreas)
        if (Node* const object = area->childByTag(tag))
            return object;
    return nullptr;
}

void GameMap::getAllPondsSet(std::set<Pond*>& ponds)
{
    // What the caller had in the set is dropped first; hidden ponds are left out.
    ponds.clear();
    std::copy_if(m_ponds.begin(), m_ponds.end(), std::inserter(ponds, ponds.end()),
                 [](Pond* pond) { return pond->isVisible(); });
}

bool GameMap::doesHaveWaterBaseAtPoint(const MapPosition& tile)
{
    AreaBase* const object = getObjectAtPosition(tile);
    // The pond's server position must equal the tile, so a pond that the lookup finds under some
    // other tile does not count.
    return object && object->isVisible() && dynamic_cast<Pond*>(object) && object->getPosAtServerMap() == tile;
}

bool GameMap::shouldShowWaterAnimation()
{
    return std::any_of(
        m_objects.begin(), m_objects.end(),
        [](AreaBase* object)
        {
            // The water pipe value is tested first, so plots without one skip the cast and leave
            // plot null.
            auto* const plot = object->m_areaData->getWaterPipe() > 0 ? dynamic_cast<Seed*>(object) : nullptr;
            return plot && plot->m_areaData->getType() == "seeds" && plot->getCurrentState() == PlantStateGrowing;
        });
}

// How many, and whether there may be another one

int GameMap::getInstancesCount(StoreData* item)
{
    if (!item)
        return 0;
    const int id = item->getRealId();
    const std::string type = item->getType();
    GlobalData* const data = GlobalData::instance();
    WarehouseController* const warehouse = controllers()->getWarehouseController();
    int count = 0;
    // Materials are counted by their use count instead of by objects on the map and main warehouse
    // stock. Gifts and the storages further down are added for them too.
    if (type == "materials")
        count = data->getMaterialUseCount(id);
    else
    {
        const bool isWell = CGameMapHelper::isWaterWell(item);
        count = static_cast<int>(std::count_if(m_objects.begin(), m_objects.end(),
                                               [id, isWell](AreaBase* object) {
                                                   // For a well, any other well on the map counts as
                                                   // well, even if its id differs.
                                                   return object->getId() == id ||
                                                          (isWell && CGameMapHelper::isWaterWell(object->m_areaData));
                                               }));
        count += warehouse->getStorageNum(item, WarehouseTypeMain);
    }
    const auto& gifts = CGiftService::instance()->getGiftMap(false);
    // The gift map is keyed by the id written as text.
    const auto gift = gifts.find(std::to_string(id));
    if (gift != gifts.end())
        count += gift->second;

    if (type == "decorations")
        count += warehouse->getStorageNum(item, WarehouseTypeDecoration);
    else if (type == "collectable")
        count += data->getCollectableHouseAreaCount(id);
    else if (type == "trees")
        count += data->getTreeCountInTreeWareHouse(id);
    return count + warehouse->getStorageNum(item, WarehouseTypePlugIn) +
           warehouse->getStorageNum(item, WarehouseTypeConstruction);
}

bool GameMap::canBuyItem(StoreData* item)
{
    const int max = item ? item->getMaximumInstancesAllowed() : 0;
    // A maximum of 0 or less means no limit, and a null item ends up there too. With a maximum of
    // 3, owning 2 allows another and owning 3 does not.
    return max <= 0 || GlobalData::instance()->getItemOwnedCount(item) < max;
}

bool GameMap::canPutItem(int itemId)
{
    // One record with the same id that is still under construction blocks another; finished ones
    // do not.
    return !anyRecord([itemId](AreaData* record)
                      { return record->getId() == itemId && record->getUnderConstruction(); });
}

bool GameMap::canPutAnotherShopItem(StoreData* item)
{
    return item && canPutItem(item->getId());
}

// Returns 2 if the item needs no water, 1 if the farm has a record of kind "water", and 0 if it
// needs water and there is none.
int GameMap::canPutPond(StoreData* item)
{
    constexpr int needsNone = 2;
    if (!item || !item->getWaterMode())
        return needsNone;
    return anyRecord([](AreaData* record) { return record->getKind() == "water"; }) ? 1 : 0;
}

// Returns 3 if the animal needs no house; otherwise the answer of checkAllCoopsForSpace is passed
// on. Since 2 means full, callers must compare the value and not just test for non-zero.
int GameMap::canPutAnimal(StoreData* item)
{
    constexpr int needsNone = 3;
    const int house = item ? item->getAddOn() : 0;
    return house == 0 ? needsNone : checkAllCoopsForSpace(house);
}

int GameMap::checkAllCoopsForSpace(int coopItemId)
{
    constexpr int hasRoom = 1;
    constexpr int allFull = 2;
    bool found = false;
    const bool room = anyRecord(
        [&found, coopItemId](AreaData* record)
        {
            if (record->getId() != coopItemId)
                return false;
            // Noted before the room test, so that full coops can be told from having none. A full
            // coop answers false and the search goes on: coops at 4 of 4 and 2 of 4 give 1, a lone
            // one at 4 of 4 gives 2, and no coop gives 0.
            found = true;
            return record->getAnimals() < record->getMaxAnimals();
        });
    if (room)
        return hasRoom;
    return found ? allFull : 0;
}

bool GameMap::hasEmptyPlot(StoreData* item)
{
    // Without a water area this is false and the place is not tested below. With one, the plot
    // must lie on the same side as the item belongs, and a null item is taken as one for land.
    const bool forWater = m_waterMapArea && item && item->isInWaterMap();
    return std::any_of(m_objects.begin(), m_objects.end(),
                       [this, forWater](AreaBase* object)
                       {
                           auto* const plot = dynamic_cast<Seed*>(object);
                           return plot && plot->isNeedPlant() &&
                                  (!m_waterMapArea || m_waterMapArea->isObjInAreaRange(object) == forWater);
                       });
}

// Fertilizers and watering cans that stand on the map

int GameMap::totalKettleUsesLeftCount(const char* nameKey)
{
    const std::string key = nameKey ? nameKey : "";
    const std::string name = Zentik::localized(key.c_str());
    const PlayerData* const player = GlobalData::instance()->getPlayerData();
    int count = 0;
    // The player's own counts are chosen by the untranslated key, whereas objects on the map are
    // matched by the localized name.
    if (key == "Watering Can")
        count = player->getNormalKettleCount();
    else if (key == "Super Watering Can")
        count = player->getSuperKettleCount();
    if (!GlobalData::instance()->isMyFarm())
        return count; // the cans there are the neighbour's
    for (AreaBase* const object : m_objects)
        if (isTool(object, true) && object->m_areaData->getName() == name)
            count += object->m_areaData->getRemainingCount();
    return count;
}

AreaBase* GameMap::getFertilizer(const char* nameKey)
{
    return findTool(m_objects, nameKey, false);
}

AreaBase* GameMap::getKettle(const char* nameKey)
{
    return findTool(m_objects, nameKey, true);
}
