/*
 * Turns one member of the catalogue into a record. The type and kind choose the class first, since
 * an object can't change its class later, and fishing items also register with the fishing
 * context. Then each property is looked up by its key in a table of parsers, one table for
 * warehouses and one for everything else, and a key without a parser is stored in a general way.
 * Most parsers only add to lists on the record, but limited offers also enter the shop's list.
 */
#include "Engine/Base/Array.h"
#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Framework/Serialize/DataRange.h"
#include "Framework/Serialize/ParseUtils.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/StoreData.h"
#include "Game/Fishing/CFishingController.h"
#include "Game/Fishing/Items/CFishConfig.h"
#include "Game/Fishing/Items/CFishFloat.h"
#include "Game/Fishing/Items/CFishNet.h"
#include "Game/Fishing/Items/CFishhook.h"
#include "Game/Fishing/Items/CFishingRod.h"
#include "Game/Goods/Shop/CShopController.h"
#include "Game/Goods/Warehouse/BuildingUI.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Game/Session/WebService/CWebContext.h"
#include "Game/Session/WebService/Configuration/GetStoreData.h"
#include "Game/Session/WebService/InitData/ParseHelper.h"
#include "Library/Debugging/Logging.h"

#include <cstdlib>
#include <string_view>
#include <unordered_map>

using engine::Array;
using engine::Dictionary;
using engine::String;
using Zentik::DataElements;
using Zentik::DataMembers;
using Zentik::IDataObject;

namespace
{
constexpr int64_t secondsInMinute = 60;

CFishingContext* fishing()
{
    return controllers()->getFishingController()->getContext();
}

/// What a rewritten cache needs is kept on the record as it came.
bool mustKeepSource()
{
    return getApp()->getWebContext()->getIncrementUpdating();
}

String* numberText(int64_t number)
{
    return String::create(std::to_string(number));
}

/// An id, or each of a list.
void appendTexts(Array* list, IDataObject* value)
{
    // A single value counts as a list of one: "7" adds one text, and ["7", "9"] adds two.
    if (!value->isArray())
        return list->addObject(String::create(value->getString()));
    for (IDataObject* const element : DataElements(value))
        list->addObject(String::create(element->getString()));
}

/// Whole numbers by name, as texts.
void copyNumbers(Dictionary* table, IDataObject* value)
{
    for (const auto [name, number] : DataMembers(value))
        table->setObject(numberText(number->tryGetInt32()), name);
}
}

// What kind of record

engine::Object* GetStoreData::parseItem(const char* id, IDataObject* item)
{
    // An id that doesn't begin with a number becomes 0.
    const int number = std::atoi(id);
    StoreData* const record = createStoreData(number, item);
    record->autorelease();
    // Must come before the properties: processLimitConfig puts this id on the shop's list, and
    // both tables skip the "id" key.
    record->setId(number);
    parseItem(id, item, record);
    return record;
}

StoreData* GetStoreData::createStoreData(int id, IDataObject* item)
{
    if (std::string_view(item->getString("type", "")) == "fishing")
        return createStoreDataForFishing(id, item);
    return new StoreData(item->dictSize());
}

StoreData* GetStoreData::createStoreDataForFishing(int id, IDataObject* item)
{
    const std::string_view kind = item->getString("kind", "");
    if (kind == "fish")
        return createFishConfig(id, item);
    if (kind == "fish_hook")
        return createFishhook(id, item);
    if (kind == "fish_rod")
        return createFishingRod(id, item);
    if (kind == "fish_net")
        return createFishNet(id, item);
    if (kind == "fish_float")
        return createFishFloat(id, item);
    // An unknown kind of fishing item still gets a plain record, so it stays in the catalogue.
    return new StoreData(item->dictSize());
}

CFishConfig* GetStoreData::createFishConfig(int id, IDataObject*)
{
    auto* const fish = new CFishConfig;
    // The id is set before the context receives the fish. The other properties follow only when
    // parseItem goes on, so at that moment the record has nothing but its id.
    fish->setId(id);
    fishing()->addFishConfig(fish);
    return fish;
}

CFishhook* GetStoreData::createFishhook(int id, IDataObject* item)
{
    auto* const hook = new CFishhook;
    hook->setId(id);
    IDataObject* const school = item->getObject("fish_school");
    // A hook without this table is still valid and registered. The general parser skips the key,
    // so this is the only place that reads it.
    if (school && school->isDictionary())
    {
        Dictionary* const fish = Dictionary::create();
        copyNumbers(fish, school);
        hook->setCCDict("fish_school", fish);
    }
    fishing()->addFishHook(hook);
    return hook;
}

CFishingRod* GetStoreData::createFishingRod(int id, IDataObject* item)
{
    auto* const rod = new CFishingRod;
    rod->setId(id);
    // The areas always go to the rod. The list of texts is built beside them only when the source
    // must be kept, and null stands for not keeping it.
    Array* const source = mustKeepSource() ? Array::create() : nullptr;
    for (IDataObject* const ring : DataElements(item->getObject("fish_redius")))
    {
        // A missing number counts as 0. The key is spelled "redius" in the document, and the kept
        // copy uses the same spelling, so it can be read back by this code.
        const FishingArea area{ring->tryGetInt32("redius", 0), ring->tryGetInt32("power", 0)};
        rod->addFishingArea(area);
        if (!source)
            continue;
        Dictionary* const numbers = Dictionary::create();
        // A ring of size 3 and power 50 becomes an area {3, 50} and, in the copy, the texts "3"
        // and "50".
        numbers->setObject(numberText(area.size), "redius");
        numbers->setObject(numberText(area.power), "power");
        source->addObject(numbers);
    }
    if (source)
        rod->setCCArray("fish_redius", source);
    fishing()->addFishRod(rod);
    return rod;
}

CFishNet* GetStoreData::createFishNet(int id, IDataObject*)
{
    auto* const net = new CFishNet;
    net->setId(id);
    fishing()->addFishNet(net);
    return net;
}

CFishFloat* GetStoreData::createFishFloat(int id, IDataObject*)
{
    auto* const fishFloat = new CFishFloat;
    fishFloat->setId(id);
    fishing()->addFishFloat(fishFloat);
    return fishFloat;
}

// Its properties

void GetStoreData::parseItem(const char*, IDataObject* item, StoreData* record)
{
    const std::string kind = item->getString("kind", "");
    // A warehouse leaves here and never reaches the table below. The difference matters for keys
    // found in both: raw_material makes groups for other items, but one flat list for a warehouse.
    if (BuildingUI::isWareHouse(kind.c_str()))
        return parseWarehouse(kind.c_str(), item, record);
    for (const auto [key, value] : DataMembers(item))
        parseItemProperties(key, value, record);
}

void GetStoreData::parseItemProperties(const char* key, IDataObject* value, StoreData* record)
{
    using Parser = void (*)(StoreData*, IDataObject*);
    // Built once, at the first call. The keys are views of literals, which live as long as the
    // program.
    static const std::unordered_map<std::string_view, Parser> parsers = {
        {"raw_material", processRawMaterial},
        {"product", processProduct},
        {"addition_token", processAdditionToken},
        {"materials", processMaterials},
        {"depth", processDepth},
        {"upgrade_levels", processUpdateLevels},
        {"can_collect_flowers", processCanCollectFlowers},
        {"collect_ins", processCollectIns},
        {"limit_config", processLimitConfig},
        {"machine_mastery", processMachineMastery},
        {"flower_sell_price", parseFlowerSellPriceList},
        // Has its place already.
        {"id", [](StoreData*, IDataObject*) {}},
        // Belong to fishing gear, whose records have read them.
        {"fish_school", [](StoreData*, IDataObject*) {}},
        {"fish_redius", [](StoreData*, IDataObject*) {}}};
    // A new key in the document needs no change here unless its value has a special form: without
    // an entry it goes to the general parser.
    const auto parser = parsers.find(key);
    if (parser == parsers.end())
        ParseHelper::parseProperties(record, key, value);
    else
        parser->second(record, value);
}

void GetStoreData::processRawMaterial(StoreData* record, IDataObject* value)
{
    // The result is a list of groups, each a list of ids. A single "5" gives [["5"]], and ["5",
    // ["6", "7"]] gives [["5"], ["6", "7"]].
    Array* const groups = record->get_all_rawMaterials();
    const auto addGroup = [groups](IDataObject* ids)
    {
        Array* const group = Array::create();
        appendTexts(group, ids);
        groups->addObject(group);
    };
    if (!value->isArray())
        return addGroup(value);
    for (IDataObject* const element : DataElements(value))
        addGroup(element);
}

void GetStoreData::processProduct(StoreData* record, IDataObject* value)
{
    appendTexts(record->get_all_products(), value);
}

void GetStoreData::processAdditionToken(StoreData* record, IDataObject* value)
{
    appendTexts(record->get_all_additionTokens(), value);
}

void GetStoreData::processMaterials(StoreData* record, IDataObject* value)
{
    engine::Object* const materials = ParseHelper::parseUpgradeMaterials(value);
    if (!materials)
        return;
    // This key names no level, so its materials count as those for level 1. The same object is
    // also stored under its own name, and if parsing gives nothing, neither place is touched.
    record->addRequiredMaterialsForLevel(1, materials);
    record->setObject(materials, "materials");
}

void GetStoreData::processDepth(StoreData* record, IDataObject* value)
{
    copyNumbers(record->getLevelDepthInfo(), value);
}

void GetStoreData::processUpdateLevels(StoreData* record, IDataObject* value)
{
    // The name of each member is the level: "3" holds the materials for level 3. A level whose
    // materials can't be parsed is left out, and the others still count.
    for (const auto [level, specification] : DataMembers(value))
        if (engine::Object* const materials = ParseHelper::parseUpgradeMaterials(specification))
            record->addRequiredMaterialsForLevel(std::atoi(level), materials);
}

void GetStoreData::processCanCollectFlowers(StoreData* record, IDataObject* value)
{
    // Unlike products, a single value isn't taken as a list of one but ignored.
    if (value->isArray())
        appendTexts(record->getCanCollectFlowers(), value);
}

void GetStoreData::processCollectIns(StoreData* record, IDataObject* value)
{
    copyNumbers(record->get_collect_ins(), value);
}

void GetStoreData::processLimitConfig(StoreData* record, IDataObject* value)
{
    if (!value->isDictionary())
        return;
    int64_t start = value->tryGetInt64("start_time");
    const int duration = value->tryGetInt32("duration", 0);
    int limitDuration = value->tryGetInt32("limit_duration", 0);
    const int64_t end = value->tryGetInt64("limit_end_time");
    const auto now = static_cast<int64_t>(QMGameStateController::getServerTime());
    // An end still ahead overrides the start and the limit that were sent: the offer starts now
    // and lasts for the whole minutes that remain. With 7200 seconds left the limit is 120, with
    // 90 it is 1, and below 60 it is 0. An end that is missing or past leaves the sent values
    // alone.
    if (end > now)
    {
        limitDuration = static_cast<int>((end - now) / secondsInMinute);
        start = now;
    }
    record->setLimitConfig(start, duration, limitDuration, end);
    // internalProcess empties this list before parsing, so each load adds its own offers only.
    controllers()->getShopController()->getLimitedShopItemContext()->getLimitedList().push_back(record->getId());
    if (!mustKeepSource())
        return;
    // The copy holds start and limit as changed above, not as sent. That does no harm when it is
    // read again with the end still ahead, because both are then worked out anew.
    Dictionary* const source = Dictionary::create();
    source->setObject(numberText(start), "start_time");
    source->setObject(numberText(duration), "duration");
    source->setObject(numberText(limitDuration), "limit_duration");
    source->setObject(numberText(end), "limit_end_time");
    record->setCCDict("limit_config", source);
}

void GetStoreData::processMachineMastery(StoreData* record, IDataObject* value)
{
    // The document has two forms. This one is a list of steps, each with its own "points" and
    // "products", added in the order in which they come.
    for (IDataObject* const step : DataElements(value))
        for (const auto [key, part] : DataMembers(step))
        {
            if (std::string_view(key) == "points")
                parseMachineMasteryLevel(record, part);
            else if (std::string_view(key) == "products")
                parseMachineMasteryProduct(record, part);
        }

    IDataObject* const levels = value->isDictionary() ? value->getObject("levels") : nullptr;
    IDataObject* const products = value->isDictionary() ? value->getObject("products") : nullptr;
    // The other form is a dictionary with two lists of equal length, matched by position: levels
    // [10, 20] with products [["1"], ["2"]] means "1" at 10 and "2" at 20. If the lengths differ,
    // the pairs can't be told and nothing is added.
    if (!levels || !products || !levels->isArray() || !products->isArray() ||
        levels->arraySize() != products->arraySize())
        return;
    for (int i = 0; i < levels->arraySize(); ++i)
    {
        parseMachineMasteryLevel(record, levels->getArrayObject(i));
        parseMachineMasteryProduct(record, products->getArrayObject(i));
    }
}

void GetStoreData::parseMachineMasteryLevel(StoreData* record, IDataObject* value)
{
    // A missing level is stored as "-1" instead of being left out, so the levels after it keep
    // their positions beside the products.
    record->getMachineMasteryLevels()->addObject(numberText(value ? value->tryGetInt32() : -1));
}

void GetStoreData::parseMachineMasteryProduct(StoreData* record, IDataObject* value)
{
    // For the same reason, a value that isn't a list still adds an empty entry.
    Array* const products = Array::create();
    if (value && value->isArray())
        appendTexts(products, value);
    record->getMachineMasteryProducts()->addObject(products);
}

void GetStoreData::parseFlowerSellPriceList(StoreData* record, IDataObject* value)
{
    // A single price outside a list is ignored.
    if (value->isArray())
        appendTexts(record->getFlowerPriceList(), value);
}

// Warehouses

void GetStoreData::parseWarehouse(const char*, IDataObject* item, StoreData* record)
{
    using Parser = void (*)(StoreData*, IDataObject*);
    // Both "materials" and "raw_material" lead to the same parser and so fill one list together.
    // Keys not named here are stored as text by setPropertyByName, not by the general parser of
    // other items.
    static const std::unordered_map<std::string_view, Parser> parsers = {
        {"upgrade_levels", parseWarehouseUpgradeLevel},
        {"materials", parseWarehouseMaterials},
        {"raw_material", parseWarehouseMaterials},
        {"post", parseWarehousePost},
        {"depth", [](StoreData* warehouse, IDataObject* value)
         { ParseUtils::parseDict(value, warehouse->getLevelDepthInfo()); }},
        {"id", [](StoreData*, IDataObject*) {}}};
    for (const auto [key, value] : DataMembers(item))
    {
        const auto parser = parsers.find(key);
        if (parser == parsers.end())
            record->setPropertyByName(key, value->getString());
        else
            parser->second(record, value);
    }
}

void GetStoreData::parseWarehouseUpgradeLevel(StoreData* record, IDataObject* value)
{
    // Stricter than processUpdateLevels: a level counts only if its materials are a list.
    for (const auto [level, specification] : DataMembers(value))
        if (specification->isArray())
            if (engine::Object* const materials = ParseHelper::parseUpgradeMaterials(specification))
                record->addRequiredMaterialsForLevel(std::atoi(level), materials);
}

void GetStoreData::parseWarehouseMaterials(StoreData* record, IDataObject* value)
{
    // Only this property is lost: the loop in parseWarehouse goes on with the next key.
    if (!value->isArray())
        return getApp()->getDefaultLogger()->writeLog(Zentik::LogError, LogCategory::Store,
                                                      "Failed to parseWarehousrMaterials");
    Array* const materials = record->get_all_rawMaterials();
    for (IDataObject* const element : DataElements(value))
    {
        // An element is either an id or a dictionary of ids, whose names are dropped. So ["5",
        // {"a": "6", "b": "7"}] adds "5", "6" and "7" to one flat list.
        if (element->isString())
            materials->addObject(String::create(element->getString()));
        for (const auto [name, text] : DataMembers(element))
            materials->addObject(String::create(text->getString()));
    }
}

void GetStoreData::parseWarehousePost(StoreData* record, IDataObject* value)
{
    if (!value->isArray())
        return;
    // A fresh list is stored under the key, so an empty "post" still leaves an empty list on the
    // record, while a value of another form leaves none.
    Array* const texts = Array::create();
    appendTexts(texts, value);
    record->setCCArray("post", texts);
}
