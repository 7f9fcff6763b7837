/*
 * Keeps the tables of which parts fit which bases and what plug-ins do, along with the records of
 * what sits in each base, and answers questions about them. Tables are keyed by item id and
 * records by object id, so a question about a placed base first finds the object through
 * CGameMapHelper and then its config by item id. The add methods fill the tables; an id without an
 * entry gives 0, null, -1 or an empty text, not an error. m_records owns the records, while
 * m_recordsOfParts is a second way into them, by part.
 */
#include "Game/Objects/CombinedBases/CombineController.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Values.h"
#include "Engine/Platform/Random.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Goods/Warehouse/WarehouseController.h"
#include "Game/Objects/AreaBase.h"
#include "Game/Objects/AreaData.h"

#include <algorithm>
#include <tuple>

namespace
{
constexpr int mostLevels = 5;

// Returns a copy, and unlike operator[] adds no entry for a missing key. Without a third argument
// a miss gives 0, null or an empty text, depending on the table.
template <class Value> Value find(const std::map<int, Value>& table, int key, Value otherwise = {})
{
    const auto found = table.find(key);
    return found == table.end() ? otherwise : found->second;
}
}

CombineController::CombineController() = default;

CombineController::~CombineController() = default;

void CombineController::clear()
{
    clearCombineList();
    resetCombining();
    m_detachBase = nullptr;
    m_detachingPart = nullptr;
    m_hubObject = nullptr;
    // The entries stay and only their base is set to 0.
    for (auto& [manager, baseOid] : m_themeDownloads)
        baseOid = 0;

    // It holds bare pointers into m_records, so the two have to be emptied together.
    m_recordsOfParts.clear();
    m_records.clear();
    m_configs.clear();
    m_sizes.clear();
    m_speedUps.clear();
    m_queueCounts.clear();
    m_inputsAndOutputs.clear();
    m_themes.clear();
    m_byProducts.clear();
}

// What sits where

CombineData* CombineController::createCombineData(int baseOid)
{
    // operator[] adds an empty entry for a new base, which is filled below. A second call returns
    // the same record, so the pointers in m_recordsOfParts stay valid.
    std::unique_ptr<CombineData>& record = m_records[baseOid];
    if (!record)
        record = std::make_unique<CombineData>(baseOid);
    return record.get();
}

CombineData* CombineController::getCombineData(int baseOid)
{
    const auto found = m_records.find(baseOid);
    return found == m_records.end() ? nullptr : found->second.get();
}

CombineData* CombineController::getCombineDataByComponentOid(int partOid)
{
    return find(m_recordsOfParts, partOid);
}

int CombineController::getBaseItemOid(int partOid)
{
    const CombineData* const record = getCombineDataByComponentOid(partOid);
    return record ? record->getBaseOid() : 0;
}

bool CombineController::isBaseContainingComponent(int baseOid)
{
    const CombineData* const record = getCombineData(baseOid);
    return record && !record->isEmpty();
}

// The base counts as one itself: with three parts in it the result is 4. A base that isn't on the
// map gives 0, even if it has a record.
int CombineController::getAllItemsCount(int baseOid)
{
    if (!CGameMapHelper::getAreaByObjId(baseOid))
        return 0;
    const CombineData* const record = getCombineData(baseOid);
    return 1 + (record ? record->getItemsCount() : 0);
}

// Parts that go to the plug-in warehouse take no room here. A base with a machine and two such
// plug-ins needs 2: one for itself and one for the machine.
int CombineController::getNeededWarehouseSpace(int baseOid)
{
    if (!CGameMapHelper::getAreaByObjId(baseOid))
        return 0;
    int space = 1;
    if (const CombineData* const record = getCombineData(baseOid))
        for (const auto& [slot, partOid] : record->getSlotMap())
        {
            const AreaBase* const part = CGameMapHelper::getAreaByObjId(partOid);
            if (part && !controllers()->getWarehouseController()->shouldStoredInPlugWarehouse(part->getId()))
                ++space;
        }
    return space;
}

// What fits where

void CombineController::addCombineConfig(int baseItemId, std::unique_ptr<CombineConfig> config)
{
    // A second config for the same base destroys the first, and with it what earlier pointers from
    // getCombineConfig() lead to.
    m_configs[baseItemId] = std::move(config);
}

CombineConfig* CombineController::getCombineConfig(int baseItemId)
{
    const auto found = m_configs.find(baseItemId);
    return found == m_configs.end() ? nullptr : found->second.get();
}

bool CombineController::isItemCombinableBase(int itemId)
{
    return getCombineConfig(itemId);
}

bool CombineController::isItemCombinableChild(int itemId)
{
    return getItemCombinedBase(itemId) != 0;
}

// When several bases take the item, the one with the lowest item id wins, because m_configs is
// sorted by it.
int CombineController::getItemCombinedBase(int itemId)
{
    std::vector<int> bases;
    getItemCombinedBases(itemId, bases);
    return bases.empty() ? 0 : bases.front();
}

void CombineController::getItemCombinedBases(int itemId, std::vector<int>& baseItemIds)
{
    for (const auto& [baseItemId, config] : m_configs)
        if (config->isChildItem(itemId))
            baseItemIds.push_back(baseItemId);
}

// Writes one list for each slot up to the highest, such as {"1":[11,12],"2":[]}; a slot that takes
// nothing gets an empty list.
const char* CombineController::getItemCombinedChildren(int baseItemId)
{
    const CombineConfig* const config = getCombineConfig(baseItemId);
    if (!config)
        return nullptr;
    std::string json = "{";
    for (int slot = 1; slot <= config->getSlotCount(); ++slot)
    {
        std::vector<int> itemIds;
        config->getItemsVectorOnSlot(slot, itemIds);
        json += (slot > 1 ? ",\"" : "\"") + std::to_string(slot) + "\":[";
        for (size_t i = 0; i < itemIds.size(); ++i)
            json += (i > 0 ? "," : "") + std::to_string(itemIds[i]);
        json += "]";
    }
    // The pointer is only good as long as this engine::String exists, so a caller that keeps the
    // text has to copy it.
    return engine::String::create(json + "}")->c_str();
}

int CombineController::getOneChildIdOfSlot(int baseItemId, int slot)
{
    const CombineConfig* const config = getCombineConfig(baseItemId);
    return config ? config->getOneChildIdOfSlot(slot) : 0;
}

bool CombineController::isBaseAndComponentMatch(int baseItemId, int itemId)
{
    const CombineConfig* const config = getCombineConfig(baseItemId);
    return config && config->isChildItem(itemId);
}

// Judges by what the config allows in the machine slot and not by what sits there, so an empty
// base is recognized too.
bool CombineController::isBaseFor(const char* type, AreaBase* base)
{
    const StoreData* const main =
        base ? GlobalData::instance()->getStoreData(getOneChildIdOfSlot(base->getId(), SuperMachineSlotMachine))
             : nullptr;
    return main && main->getType() == type;
}

bool CombineController::isMachineBase(AreaBase* base)
{
    return isBaseFor("gear", base);
}

bool CombineController::isAnimalBase(AreaBase* base)
{
    return isBaseFor("animals", base);
}

bool CombineController::isMachineOrAnimal(const StoreData& item)
{
    return item.getType() == "animals" || item.getType() == "gear";
}

// What plug-ins do

void CombineController::addSpeedUpConfig(int baseItemId, int level, int rate)
{
    m_speedUps[baseItemId][level] = rate;
}

int CombineController::getSpeedUpRate(int baseItemId, int level)
{
    const auto found = m_speedUps.find(baseItemId);
    return found == m_speedUps.end() ? 0 : find(found->second, level);
}

void CombineController::addQueueCountConfig(int itemId, int count)
{
    m_queueCounts[itemId] = count;
}

int CombineController::getIncreaseQueueCount(int itemId)
{
    return find(m_queueCounts, itemId);
}

void CombineController::addMachineInputOutput(int plugInItemId, int inputItemId, int outputItemId)
{
    const GlobalData* const data = GlobalData::instance();
    // Both items have to be known, or the pair is dropped and an earlier one for this plug-in
    // stays.
    if (data->getStoreData(inputItemId) && data->getStoreData(outputItemId))
        m_inputsAndOutputs[plugInItemId] = {inputItemId, outputItemId};
}

void CombineController::getPlugInExtraInputOutput(int plugInItemId, int& inputItemId, int& outputItemId)
{
    // The caller's own values serve as the fallback, so without an entry they are written back
    // unchanged.
    std::tie(inputItemId, outputItemId) = find(m_inputsAndOutputs, plugInItemId, {inputItemId, outputItemId});
}

void CombineController::addThemeConfig(int plugInItemId, const char* theme)
{
    if (theme)
        m_themes[plugInItemId] = theme;
}

std::string CombineController::getThemeName(int plugInItemId)
{
    return find(m_themes, plugInItemId);
}

void CombineController::addByProductConfig(int plugInItemId, const MachineByProductConfig& config)
{
    m_byProducts[plugInItemId] = config;
}

int CombineController::getExtraProductId(int plugInItemId)
{
    // 0 is a valid id here and means the product itself, so a missing entry needs -1.
    return find(m_byProducts, plugInItemId, {.id = -1}).id;
}

/// Of each hundred draws exactly so many hit as the chance says. After a long time without luck one hits in any case.
int CombineController::willProduceByProduct(int productId, AreaData* plugIn, bool& rolled)
{
    constexpr int room = 3;
    constexpr int window = 100;
    // A plug-in that still holds three products gets no draw, and its counters stand still until
    // some are collected.
    if (!plugIn || plugIn->curr_products->count() >= room)
        return 0;
    const auto found = m_byProducts.find(plugIn->getId());
    if (found == m_byProducts.end())
        return 0;
    const MachineByProductConfig& config = found->second;
    if (config.triger_id != 0 && config.triger_id != productId)
        return 0;
    // Set only when luck is really tried and never set to false, so the caller has to start with
    // false.
    rolled = true;

    int& draws = plugIn->extra_product_total;
    int& hits = plugIn->extra_product_succ;
    int& misses = plugIn->extra_product_continue;
    bool isHit = true;
    // With save_time 5, four misses in a row bring misses to 4, and the fifth collection hits
    // without a draw. With 1 or 0 each collection hits.
    if (misses < config.save_time - 1)
    {
        // Brings the stored counters into 0 to 99, so the divisor below is at least 1.
        draws = std::max(0, draws) % window;
        hits = std::max(0, hits) % window;
        // Draws without putting back: with chance 20, after 90 draws and 18 hits, 2 of the
        // remaining 10 must hit. Certain hits count as well and use up the share of the window.
        isHit = engine::Random::next() % (window - draws) < config.chance - hits;
    }
    // The hundredth draw, with draws at 99, closes the window, and the next one starts from 0. The
    // run of misses goes on across windows.
    const bool isWindowOver = draws >= window - 1;
    draws = isWindowOver ? 0 : draws + 1;
    hits = isWindowOver ? 0 : hits + (isHit ? 1 : 0);
    misses = isHit ? 0 : misses + 1;
    if (!isHit)
        return 0;
    return config.id > 0 ? config.id : productId;
}

void CombineController::addUpgradeMapProperty(int baseItemId, const std::map<int, MapProperty>& sizes)
{
    // An empty table is not stored, because canLevelUp() takes an entry in m_sizes as the sign
    // that a base can grow.
    if (!sizes.empty())
        m_sizes[baseItemId] = sizes;
}

bool CombineController::canLevelUp(AreaBase* object)
{
    return object && m_sizes.contains(object->getId()) && object->m_areaData->getUpgradeLevel() < mostLevels;
}

// Sets the size in tiles from the upgrade level. A base without sizes, or a level without an
// entry, keeps what it has.
void CombineController::updateAreaDataOffsetAndSize(AreaData* record)
{
    const auto levels = m_sizes.find(record ? record->getId() : 0);
    if (levels == m_sizes.end())
        return;
    const auto size = levels->second.find(record->getUpgradeLevel());
    if (size == levels->second.end())
        return;
    // A flipped object swaps its sides: 4 by 3 tiles become 3 by 4.
    const bool isTurned = record->getFlipable() && record->getFlipped() != 0;
    const MapProperty& tiles = size->second;
    record->setIntValue("offset_x", 0); // a base that grows stands without an offset, whatever is configured
    record->setIntValue("offset_y", 0);
    record->setSizeX(isTurned ? tiles.size_y : tiles.size_x);
    record->setSizeY(isTurned ? tiles.size_x : tiles.size_y);
}

// Makes a new list on each call, in the order in which the items were added; duplicates stay.
engine::Array* CombineController::getUpgraderList()
{
    engine::Array* const list = engine::Array::create();
    for (const int itemId : m_upgraders)
        list->addObject(engine::Integer::create(itemId));
    return list;
}

// Charm

int CombineController::getExtraCharm(const CombineData& record, const CombineConfig& config, bool withOwn)
{
    int charm = 0;
    // A part with 30 points of its own and 5 extra in its slot adds 35 with withOwn and 5 without.
    // Parts that the map doesn't know add nothing.
    for (const auto& [slot, partOid] : record.getSlotMap())
        if (const AreaBase* const part = CGameMapHelper::getAreaByObjId(partOid))
            charm += config.getChildItemExtraCP(part->getId(), slot) + (withOwn ? part->getCharmPoint() : 0);
    return charm;
}

int CombineController::getCombineObjectsCharmPoints(AreaBase* base)
{
    if (!base)
        return 0;
    const CombineData* const record = getCombineData(base->getObjectId());
    const CombineConfig* const config = getCombineConfig(base->getId());
    // Without a record or a config only the base's own points count.
    return base->getCharmPoint() + (record && config ? getExtraCharm(*record, *config, true) : 0);
}

// Sums only the extras that parts earn by their slots; the own points of bases and parts are left
// out.
int CombineController::getMapWholeExtraPoints()
{
    int charm = 0;
    for (const auto& [baseOid, record] : m_records)
    {
        const AreaBase* const base = CGameMapHelper::getAreaByObjId(baseOid);
        const CombineConfig* const config = base ? getCombineConfig(base->getId()) : nullptr;
        charm += config ? getExtraCharm(*record, *config, false) : 0;
    }
    return charm;
}
