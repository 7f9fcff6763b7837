/*
 * Rebuilds the player's farm from one section of the server's reply. Old records are cleared
 * first, then the objects are created, and only after that are the storages read, because these
 * name objects by id and find them in the new farm. Places are set before the warehouses are
 * filled, since the hub flag depends on them. The members of an object go through a table of
 * readers or to the general property parser. An item missing from the catalogue stops the reading
 * and sets an error on the request.
 */
#include "Game/Farm/Map/GetInitData_Map.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Framework/Serialize/DataRange.h"
#include "Framework/Serialize/ParseUtils.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Farm/Map/MapData.h"
#include "Game/Farm/Map/MapPosition.h"
#include "Game/Farm/Map/Roads/RoadController.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Goods/Warehouse/BuildingUI.h"
#include "Game/Goods/Warehouse/WarehouseController.h"
#include "Game/Objects/AreaData.h"
#include "Game/Session/Application/ErrorCode.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/WebService/CWebService.h"
#include "Game/Session/WebService/InitData/ParseHelper.h"
#include "Library/Debugging/Logging.h"

#include <cstdlib>
#include <string>
#include <string_view>
#include <unordered_map>

using engine::Array;
using engine::Dictionary;
using engine::Ref;
using engine::String;
using Zentik::DataElements;
using Zentik::DataMembers;
using Zentik::IDataObject;

namespace
{
void logProblem(const char* message)
{
    getApp()->getDefaultLogger()->writeLog(Zentik::LogError, LogCategory::Map, message);
}

bool isWarehouse(AreaData* record)
{
    return BuildingUI::isWareHouse(record->getKind().c_str());
}

// Objects

/// What isn't a simple value has a reader of its own.
void readValue(AreaData* record, const char* key, IDataObject* value)
{
    using Reader = void (*)(AreaData*, const char*, IDataObject*);
    // Keys are compared by their text, and the views point to literals, so the table can stay for
    // the whole run. A key that isn't here goes to ParseHelper::parseProperties.
    static const std::unordered_map<std::string_view, Reader> readers = {
        {"raw_materials", GetInitData_Map::parseRawMaterials},
        {"products", GetInitData_Map::parseProducts},
        {"original_obtained_materials", GetInitData_Map::parseOriginalObtainedMaterials},
        {"obtained_materials", GetInitData_Map::parseObtainedMaterials},
        {"extra_product_data", GetInitData_Map::parseExtraProductData},
    };
    const auto found = readers.find(key);
    if (found != readers.end())
        found->second(record, key, value);
    else
        ParseHelper::parseProperties(record, key, value);
}

/// False when the catalogue lacks an item.
bool readObjects(IDataObject* list, MapData* farm, CWebService& request)
{
    for (IDataObject* const element : DataElements(list))
    {
        const int itemId = element->tryGetInt32("itemid", 0);
        // An entry without an id is logged and skipped, while an unknown id further down ends the
        // whole reading. Objects added before that stay in the farm.
        if (itemId == 0)
        {
            logProblem("Map item with id = 0");
            continue;
        }
        StoreData* const item = GlobalData::instance()->getStoreData(itemId);
        if (!item)
        {
            const std::string message = "Storedata for id not found " + std::to_string(itemId);
            request.setError(LogCategory::UserData, ErrorCode::ReplyUnusable, message.c_str());
            return false;
        }
        if (BuildingUI::isWareHouse(item->getKind().c_str()))
            controllers()->getWarehouseController()->setIsExsitWarehouse(true);
        GetInitData_Map::parseObject(element, item, *farm, true);
    }
    return true;
}

// Storages

/// Calls use(record) for each object that the storage names.
template <class Use> void forEachStored(IDataObject* storage, const MapData* farm, Use use)
{
    // The member names are object ids as text, so "42" looks up object 42; the values aren't used.
    // Ids that the farm doesn't know are passed over.
    for (const auto [id, value] : DataMembers(storage))
        if (AreaData* const record = farm->getAreaDataByOID(std::atoi(id)))
            use(record);
}

/// The warehouses know what they hold.
void fillWarehouses(IDataObject* house, const MapData* farm, WarehouseController* warehouses)
{
    if (auto* const items = dynamic_cast<Dictionary*>(ParseUtils::parse(house->getObject("warehouse"))))
        warehouses->setStorehouseItems(items);
    forEachStored(house->getObject("decoration"), farm,
                  [&](AreaData* record) { warehouses->addStoredDecorationsByOid(record->getObjectId()); });
    forEachStored(house->getObject("plug"), farm,
                  [&](AreaData* record) { warehouses->addStoredPlugInData(record->getId(), record->getObjectId()); });
    forEachStored(house->getObject("construction"), farm,
                  [&](AreaData* record) { warehouses->addStoredBulidData(record->getId(), record->getObjectId()); });
    warehouses->sortStoredBuildData();
    // Being listed isn't enough: the flag follows from the place type, which parsePlaces must have
    // set before.
    forEachStored(house->getObject("hub"), farm,
                  [](AreaData* record) { record->setIsInServerHub(record->getPlaceType() == storeInTemporyArea); });
    forEachStored(house->getObject("surface"), farm,
                  [](AreaData* record)
                  {
                      if (record->getId() != 0)
                          RoadController::sharedInstance()->addRoadsObjectId(record->getId(), record->getObjectId());
                  });
}

// Lists of an object

Array* getSlot(AreaData* record, int index)
{
    return dynamic_cast<Array*>(record->curr_rawMaterials->objectAtIndex(index));
}

/// The text at the beginning of a list; null when there is none.
String* getFirst(Array* list)
{
    return dynamic_cast<String*>(list->first());
}

/// The server only tells how many of the first material wait.
void addFirstMaterial(AreaData* record, int count)
{
    auto* const group = dynamic_cast<Array*>(record->get_all_rawMaterials()->first());
    String* const material = group ? getFirst(group) : nullptr;
    String* const product = getFirst(record->get_all_products());
    Array* const slot = getSlot(record, 0);
    // Nothing is added unless both exist, so that the slot and the three queues grow together.
    if (!material || !slot)
        return;
    // A count of 3 puts the same material three times into slot 0 and three entries into each
    // queue. Without a product its entry is 0.
    for (int i = 0; i < count; ++i)
    {
        slot->addObject(material);
        record->queued_products.push_back(product ? product->toInt() : 0);
        record->queued_extra_products.push_back(0);
        record->queued_extra_oids.push_back(0);
    }
}

/// Only what waits in the first slot has products of its own.
void readSlot(AreaData* record, int index, IDataObject* entries)
{
    Array* const slot = getSlot(record, index);
    if (!slot)
    {
        logProblem("parseRawMaterials error, ABR");
        return;
    }
    int extraProduct = 0;
    int extraOid = 0;
    for (IDataObject* const entry : DataElements(entries))
    {
        int product = 0;
        // Materials come either as dictionaries with their products or as plain values, whose
        // product is 0. Entries of another type are skipped before anything is queued.
        if (entry->isDictionary())
        {
            slot->addObject(String::create(std::to_string(entry->tryGetInt32("material", 0))));
            product = entry->tryGetInt32("product", 0);
            extraProduct = entry->tryGetInt32("extra_product", 0);
            extraOid = entry->tryGetInt32("extra_oid", 0);
        }
        else if (entry->isString() || entry->isInt32())
            slot->addObject(String::create(entry->getString()));
        else
            continue;
        if (index != 0)
            continue;
        record->queued_products.push_back(product);
        record->queued_extra_products.push_back(extraProduct);
        record->queued_extra_oids.push_back(extraOid);
    }
}

/// Counts by material.
void readCounts(IDataObject* counts, Dictionary* out)
{
    for (const auto [material, count] : DataMembers(counts))
        out->setObject(String::create(std::to_string(count->tryGetInt32())), material);
}

/// More than any queue holds: the number comes from outside.
constexpr int longestQueue = 10'000;
}

void GetInitData_Map::parse(IDataObject* section, CWebService& request)
{
    if (!section)
        return;
    GlobalData* const global = GlobalData::instance();
    global->resetObjectNumber();
    if (section->hasKey("cur_max_oid"))
        global->setObjectMaxNumber(section->tryGetInt32("cur_max_oid", 0));

    MapData* const farm = global->getMapData(0);
    WarehouseController* const warehouses = controllers()->getWarehouseController();
    // The old records must go before the new ones are read, or the storages could find them by id.
    farm->clearAll();
    warehouses->clear();
    global->getNeighborMapData()->clearAll();

    // The request already carries the error. The storages are left out then, and the farm holds
    // just the objects read so far.
    if (!readObjects(section->getObject("map"), farm, request))
        return;

    // The empty dictionary comes first and stays in use when the reply has no house or no readable
    // warehouse.
    warehouses->setStorehouseItems(Dictionary::create());
    // Roads are cleared before fillWarehouses adds their ids again. A fast switch keeps them,
    // except in the default scene.
    if (!global->getFastSwitch() || currentScene() == SceneTypeDefault)
        RoadController::sharedInstance()->clearRoadsObjects();
    if (IDataObject* const house = section->getObject("house"))
    {
        parsePlaces(house, *farm);
        fillWarehouses(house, farm, warehouses);
    }
    ParseHelper::parseCombineObjInfo(section->getObject("super_decoration"));
}

void GetInitData_Map::parseObject(IDataObject* element, StoreData* item, MapData& farm, bool isOwn)
{
    // The reference takes over the new record, so it is released on the early return when the farm
    // refuses it.
    const auto record = Ref<AreaData>::adopt(new AreaData(item));
    // For a farm that isn't the player's own, the materials and products of an object are not
    // read.
    for (const auto [key, value] : DataMembers(element))
        if (const std::string_view name = key; isOwn || (name != "raw_materials" && name != "products"))
            readValue(record.get(), key, value);
    // Comes before addObject, because the storages later find the record by this id.
    record->setObjectId(element->tryGetInt32("oid", 0));
    if (!farm.addObject(record.get()))
        return;

    // An odd number swaps the sides: a 2 by 3 object takes 3 by 2 when the value is 1, and stays 2
    // by 3 when it is 2.
    if (record->getFlipped() % 2 == 1)
    {
        const int width = record->getSizeX();
        record->setSizeX(record->getSizeY());
        record->setSizeY(width);
    }
    // One coordinate of -1 is enough to send an object to the hub, unless it belongs to the water
    // map. parsePlaces runs later and can change the place again.
    if ((record->getPosX() == -1 || record->getPosY() == -1) && !record->isInWaterMap())
        record->setPlaceType(storeInTemporyArea);
}

void GetInitData_Map::parsePlaces(IDataObject* house, const MapData& farm)
{
    // The storages are read in this order, so for an object named in two of them the later one
    // decides, as surface does over warehouse.
    constexpr struct
    {
        const char* name;
        AreaDataPlaceType place;
    } storages[] = {{"warehouse", storeInWareHouse},  {"decoration", storeInDecorationWareHouse},
                    {"plug", storeInPlugInWarehosue}, {"construction", storeInBuildWarehosue},
                    {"hub", storeInTemporyArea},      {"surface", storeInRoadWarehouse}};
    for (const auto& storage : storages)
        forEachStored(Zentik::getMember(house, storage.name), &farm,
                      [&](AreaData* record)
                      {
                          // The water map's objects are always in the hub, and stand there all the same.
                          const MapPosition position(record->getPosX(), record->getPosY());
                          if (storage.place != storeInTemporyArea || !position.isOnWater())
                              record->setPlaceType(storage.place);
                      });
}

void GetInitData_Map::parseRawMaterials(AreaData* record, const char*, IDataObject* value)
{
    if (const int count = value->tryGetInt32(); count >= 1)
    {
        // A number is the short form and counts how often the first material waits. It is cut at
        // longestQueue, so 50,000 adds 10,000 entries.
        addFirstMaterial(record, std::min(count, longestQueue));
        return;
    }
    // Only lists use up a slot number, so a plain value between two lists doesn't shift the second
    // one.
    int slot = 0;
    for (IDataObject* const entries : DataElements(value))
        if (entries->isArray())
            readSlot(record, slot++, entries);
}

void GetInitData_Map::parseProducts(AreaData* record, const char*, IDataObject* value)
{
    // As with the materials, a number repeats the first of the object's products. The list form
    // gives an id for each product instead.
    if (const int count = value->tryGetInt32(); count >= 1)
    {
        if (String* const product = getFirst(record->get_all_products()))
            for (int i = 0; i < std::min(count, longestQueue); ++i)
                record->curr_products->addObject(product);
        return;
    }
    for (IDataObject* const product : DataElements(value))
        record->curr_products->addObject(String::create(std::to_string(product->tryGetInt32())));
}

void GetInitData_Map::parseOriginalObtainedMaterials(AreaData* record, const char*, IDataObject* value)
{
    // Warehouses fill obtained_materials from the member of that name instead. Ignoring this one
    // keeps the result free of the order in which the members arrive.
    if (!isWarehouse(record))
        readCounts(value, record->obtained_materials.get());
}

void GetInitData_Map::parseObtainedMaterials(AreaData* record, const char*, IDataObject* value)
{
    // For other objects obtained_materials holds the original counts, so the present ones go into
    // their own dictionary.
    readCounts(value,
               isWarehouse(record) ? record->obtained_materials.get() : record->current_obtained_materials.get());
}

void GetInitData_Map::parseExtraProductData(AreaData* record, const char*, IDataObject* value)
{
    record->extra_product_total = value->tryGetInt32("total", 0);
    record->extra_product_succ = value->tryGetInt32("succ", 0);
    record->extra_product_continue = value->tryGetInt32("continue", 0);
}
