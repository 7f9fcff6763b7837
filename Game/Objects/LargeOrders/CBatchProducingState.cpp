/*
 * Holds the data of one batch and works out its materials, time and cost. The producer can be out
 * of reach, in another scene or in a warehouse, so methods ask getAreaBase for it and must cope
 * with null. A NewMachine answers through its model, a classic producer through its m_areaData
 * record, and modelOf tells them apart. Time runs from m_startTime to the server's clock, or to
 * m_machineStoredTime while m_isMachineInWarehouse is set. The product count and unit time must be
 * in place before setStartTime, which computes with them.
 */
#include "Game/Objects/LargeOrders/CBatchProducingState.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Values.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Util/NumberOf.h"
#include "Game/Daily/Activities/ActivityUtil.h"
#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Farm/Map/MapData.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Goods/Barn/BarnController.h"
#include "Game/Goods/LabBarn/LabBarnController.h"
#include "Game/Objects/AreaBase.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/LargeOrders/CBatchProducingController.h"
#include "Game/Objects/NewMachines/INewMachineModel.h"
#include "Game/Objects/NewMachines/NewMachine.h"
#include "Game/Session/GameState/ServerSeconds.h"

#include <algorithm>
#include <cmath>
#include <map>

namespace
{
constexpr int none = -1;

/// Null for a classic producer and for none.
const INewMachineModel* modelOf(AreaBase* producer)
{
    const auto* const machine = dynamic_cast<const NewMachine*>(producer);
    return machine ? machine->getModel() : nullptr;
}

int getStock(int itemId)
{
    const StoreData* const item = GlobalData::instance()->getStoreData(itemId);
    return item && item->isInLabBarn() ? LabBarnController::instance()->getItemCount(itemId)
                                       : controllers()->getBarnController()->getProductCount(itemId);
}

/// How many units are possible when several inputs share a stock. Each holds some already.
int getMaxUnits(int stock, std::vector<int> held)
{
    // Sorting puts the emptiest inputs first. With a stock of 5 and inputs holding 0 and 2, the
    // first alone would reach 5, more than the second holds, so both share: (5 + 0 + 2) / 2 gives
    // 3. With a stock of 1 and inputs holding 0 and 4, the loop stops at 1.
    std::sort(held.begin(), held.end());
    int units = 0;
    int total = stock;
    for (size_t i = 0; i < held.size(); ++i)
    {
        // The first inputs take from the stock; the others have enough.
        total += held[i];
        units = total / static_cast<int>(i + 1);
        if (i + 1 < held.size() && units <= held[i + 1])
            break;
    }
    return units;
}
}

CBatchProducingState::CBatchProducingState() : m_id(engine::Ref<engine::String>::adopt(new engine::String)) {}

CBatchProducingState::~CBatchProducingState() = default;

engine::String* CBatchProducingState::getId() const
{
    return m_id;
}

// The constructor makes an empty string and null is ignored here, so m_id->text() needs no test
// for null elsewhere.
void CBatchProducingState::setId(engine::String* value)
{
    if (value)
        m_id = value;
}

// The producer

AreaBase* CBatchProducingState::getAreaBase() const
{
    // In another scene the answer is null even if a producer is remembered.
    if (m_scene != currentScene())
        return nullptr;
    if (!m_areaBase)
    {
        // The object id alone isn't enough: the record must also carry this batch's id. An empty
        // m_id is ruled out, or it would match a producer that has no batch.
        AreaBase* const object = CGameMapHelper::getAreaByObjId(m_targetOId);
        if (object && !m_id->text().empty() && m_id->text() == object->m_areaData->getStringValue("batch_id"))
            m_areaBase = object;
    }
    return m_areaBase;
}

void CBatchProducingState::setAreaBase(AreaBase* producer)
{
    m_areaBase = producer;
    m_targetOId = producer ? producer->getObjectId() : 0;
}

bool CBatchProducingState::isMatch(AreaData* record)
{
    const AreaBase* const producer = record ? getAreaBase() : nullptr;
    return producer && (producer->m_areaData == record ||
                        (!m_id->text().empty() && m_id->text() == record->getStringValue("batch_id")));
}

int CBatchProducingState::calculateCollectInTime() const
{
    AreaBase* const producer = getAreaBase();
    if (const INewMachineModel* const model = modelOf(producer))
        return static_cast<int>(model->getCollectInSeconds());
    return producer ? producer->m_areaData->getCollectInTime() : none;
}

std::vector<int> CBatchProducingState::getFullProductList() const
{
    AreaBase* const producer = getAreaBase();
    if (const INewMachineModel* const model = modelOf(producer))
        return model->getAllProducts();
    return producer ? numbersOf(producer->m_areaData->get_all_products()) : std::vector<int>();
}

int CBatchProducingState::getProductIdByProductIndex(int index)
{
    const std::vector<int> products = getFullProductList();
    return index >= 0 && static_cast<size_t>(index) < products.size() ? products[static_cast<size_t>(index)] : none;
}

int CBatchProducingState::getProductIndexByProductId(int productId, StoreData* producer)
{
    const AreaBase* const linked = producer ? nullptr : getAreaBase();
    StoreData* const item = linked ? linked->m_areaData.get() : producer;
    return item ? placeOf(productId, numbersOf(item->get_all_products())) : none;
}

int CBatchProducingState::getProductsCount()
{
    return static_cast<int>(getFullProductList().size());
}

// A NewMachine gives only its active products here, so a place in this list can differ from the
// index that getProductIdByProductIndex expects.
std::vector<int> CBatchProducingState::getAllProducts()
{
    const INewMachineModel* const model = modelOf(getAreaBase());
    return model ? model->getActiveProducts() : getFullProductList();
}

int CBatchProducingState::getRawMaterialsCount()
{
    AreaBase* const producer = getAreaBase();
    if (const INewMachineModel* const model = modelOf(producer))
        return model->getInputNum();
    return producer ? producer->m_areaData->get_all_rawMaterials()->count() : 0;
}

std::vector<int> CBatchProducingState::getRawMaterialsByIndex(int input)
{
    AreaBase* const producer = getAreaBase();
    if (const INewMachineModel* const model = modelOf(producer))
        return model->getAllRawMaterials(input);
    engine::Object* const list =
        producer ? producer->m_areaData->get_all_rawMaterials()->objectAtIndex(input) : nullptr;
    return numbersOf(dynamic_cast<const engine::Array*>(list));
}

int CBatchProducingState::chooseMaterial(const std::vector<int>& materials, int productIndex)
{
    // A list with a single entry serves every product: {7} gives 7 for product index 3 too.
    return materials.size() == 1 ? materials.front() : numberAt(productIndex, materials);
}

// Appends one entry to materials for each input that takes something, so the caller clears the
// vector. Returns 0 without a producer or for a negative index, and -1 if no input takes a
// material.
int CBatchProducingState::getMaxPossibleProductCount(int productIndex, std::vector<int>& materials)
{
    AreaBase* const producer = getAreaBase();
    if (productIndex < 0 || !producer)
        return 0;
    // Inputs with the same material are grouped because they draw on one stock; taken singly, each
    // would claim all of it. The scarcest material decides: if one allows 3 units and another 2,
    // the result is 2.
    std::map<int, std::vector<int>> heldByMaterial;
    for (int input = 0; input < getRawMaterialsCount(); ++input)
        if (const int material = chooseMaterial(getRawMaterialsByIndex(input), productIndex))
        {
            materials.push_back(material);
            heldByMaterial[material].push_back(
                controllers()->getBatchProducingController()->getInputCurrMaterialCount(input, productIndex, producer));
        }
    int most = none;
    for (const auto& [material, held] : heldByMaterial)
    {
        const int units = getMaxUnits(getStock(material), held);
        most = most == none ? units : std::min(most, units);
    }
    return most;
}

// Time. While an event shortens it, a batch begins a part of the way in.

int CBatchProducingState::getTotalTime() const
{
    // The producer is asked only if there is one, since calculateCollectInTime would otherwise
    // return -1 and make the total negative.
    const bool isUnknown = m_productCollectInTime < 1 && getAreaBase();
    return (isUnknown ? calculateCollectInTime() : m_productCollectInTime) * m_productCount;
}

void CBatchProducingState::setStartTime(int64_t time)
{
    // With a factor of 0.8 and a total of 100 seconds, 20 are saved. The start moves back by 20,
    // so getRemainingTime begins at 80.
    const double saved = (1.0 - ActivityUtil::getAnimalMachineCostTimeFactor()) * getTotalTime();
    m_startTime = static_cast<int64_t>(static_cast<double>(time) - saved);
}

int CBatchProducingState::getProducedTime() const
{
    // std::max prevents a negative result when the producer was stored before the start. The
    // result may exceed the total time; getRemainingTime and getProgressPercentage limit it
    // themselves.
    const int64_t end = m_isMachineInWarehouse ? std::max(m_machineStoredTime, m_startTime) : getServerSeconds();
    return static_cast<int>(end - m_startTime);
}

int CBatchProducingState::getRemainingTime() const
{
    return std::max(0, getTotalTime() - getProducedTime());
}

// The result is a fraction from 0 to 1, and a total of zero gives 0 instead of a division by it.
float CBatchProducingState::getProgressPercentage()
{
    const int total = getTotalTime();
    return total == 0 ? 0 : std::clamp(static_cast<float>(getProducedTime()) / static_cast<float>(total), 0.0f, 1.0f);
}

// Cost

int CBatchProducingState::getUnitOPCost()
{
    const AreaBase* const producer = getAreaBase();
    const StoreData* const item =
        producer ? producer->m_areaData.get() : GlobalData::instance()->getStoreData(m_producerId);
    return item ? item->getIntValue("batch_produce") : 0;
}

int CBatchProducingState::getOPCost()
{
    // The event's factor comes as a float: 0.8 of ten are eight, and not a little more.
    constexpr double rounding = 1e-5;
    const double cost =
        static_cast<double>(m_productCount * getUnitOPCost()) * ActivityUtil::getAnimalMachineCostOpFactor();
    return static_cast<int>(std::ceil(cost - rounding));
}

int CBatchProducingState::getQuickFinishOPCost()
{
    const int total = m_productCount * m_productCollectInTime;
    if (total < 1)
        return 0;
    // The price falls with the time left and is rounded up: at a cost of 40 with 26 of 100 seconds
    // left, 0.26 * 40 = 10.4 becomes 11.
    const float left = static_cast<float>(getRemainingTime()) / static_cast<float>(total);
    return static_cast<int>(std::ceil(left * static_cast<float>(getOPCost())));
}

// The clock stands still while the producer is in a warehouse

void CBatchProducingState::checkMachineInWarehouse()
{
    const MapData* const farm = GlobalData::instance()->getMapData(SceneTypeNull);
    // The farm's records are searched only if the scene doesn't give the producer and the batch
    // has an id. The first record with that id decides.
    if (m_isMachineInWarehouse || getAreaBase() || !farm || m_id->text().empty())
        return;
    for (engine::Object* const object : *farm->getDataArray())
    {
        const auto* const record = static_cast<const AreaData*>(object);
        if (m_id->text() != record->getStringValue("batch_id"))
            continue;
        m_isMachineInWarehouse = record->getPlaceType() != placeOnGround;
        m_machineStoredTime = record->getStoreTime();
        return;
    }
}

void CBatchProducingState::onMachineMoveIntoWarehouse()
{
    const AreaBase* const producer = getAreaBase();
    m_isMachineInWarehouse = true;
    m_machineStoredTime = producer ? producer->m_areaData->getStoreTime() : getServerSeconds();
}

void CBatchProducingState::onMachineMoveOutWarehouse()
{
    // Must come before the flag is cleared, because getProducedTime has to stop at the stored
    // time. Started at 1000, stored at 1300 and taken out at 2000, the batch has run for 300, so
    // the start becomes 1700 and the remaining time is unchanged.
    m_startTime = getServerSeconds() - getProducedTime();
    m_isMachineInWarehouse = false;
    m_machineStoredTime = 0;
}

void CBatchProducingState::setMachineStoredTime(int64_t time)
{
    // Zero or less means no stored time and leaves the clock running; a positive time also sets
    // the flag that stops it.
    if (time <= 0)
        return;
    m_machineStoredTime = time;
    m_isMachineInWarehouse = true;
}
