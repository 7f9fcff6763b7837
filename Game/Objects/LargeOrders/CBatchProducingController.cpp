/*
 * Takes a batch from its start, through a finish that may be paid for, to the barn, and follows
 * its producer into and out of the warehouse. Starting, speeding up and collecting each change the
 * local data and save a farm action of their own, with events for tasks or achievements. The
 * running batches are shared with the layer through the list in m_context. The batch id ties a
 * state to its producer: it is written into the area data too, and so the two find each other
 * again after a stay in the warehouse.
 */
#include "Game/Objects/LargeOrders/CBatchProducingController.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Engine/Script/ScriptClass.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/Event/QMEvent.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Util/NumberOf.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Goods/Barn/BarnController.h"
#include "Game/Goods/LabBarn/LabBarnController.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/HUD/HUDTag.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/LargeOrders/CBatchProducingLayer.h"
#include "Game/Objects/LargeOrders/CBatchProducingState.h"
#include "Game/Objects/Machines/MachineInput.h"
#include "Game/Objects/Machines/MakerUI.h"
#include "Game/Objects/NewMachines/NewMachine.h"
#include "Game/Progress/Awards/CAchievementController.h"
#include "Game/Progress/Stories/CTaskService.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/ActionParameters.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Game/UI/Tip/TipUiUtils.h"

#include <algorithm>

namespace
{
constexpr const char* costItem = "batch_product_ops";
// Inputs are numbered from 0 to 3; the two functions that count and take held materials turn down
// any other number.
constexpr int mostInputs = 4; ///< of a producer

void tellAchievements(const char* action, int op)
{
    controllers()->getAchievementController()->onAchievementUpdate(QMEvent(action, costItem, op));
}

/// Null when there is no such input.
MachineInput* getInput(AreaBase* producer, int input)
{
    // A producer that is no MakerUI has no inputs to offer here, and a null one fails the cast in
    // the same way.
    const auto* const maker = dynamic_cast<const MakerUI*>(producer);
    const bool isThere = maker && input >= 0 && static_cast<size_t>(input) < maker->getMachineInputs().size();
    return isThere ? maker->getMachineInputs()[static_cast<size_t>(input)].get() : nullptr;
}

/// Which of its materials an input needs for a product. It may hold those of other products, too.
int getMaterialIndex(const MachineInput& slot, int productIndex)
{
    // With a single material the product does not matter and index 0 serves; with three of them,
    // product 2 uses index 2.
    return slot.getInputMaterialTypeArray().size() == 1 ? 0 : productIndex;
}

/// Goods of the laboratory have a barn of their own.
bool belongsInLabBarn(const StoreData* item)
{
    // An item without store data counts as one for the ordinary barn.
    return item && item->isInLabBarn();
}
}

// The context passes this pointer on to the level-up context while the controller is still being
// built, so nothing may call through it before the constructor ends.
CBatchProducingController::CBatchProducingController() : m_context(this) {}

CBatchProducingController::~CBatchProducingController() = default;

void CBatchProducingController::setupBatchProducing()
{
    // On another player's farm, or while there is no HUD, nothing is set up.
    HUDLayer* const hud = GlobalData::instance()->isMyFarm() ? hudOnScreen() : nullptr;
    if (!hud)
        return;
    // The states are checked before the list is made, since its cells are built from them.
    m_context.checkStateAreaBaseInWarehouse();
    // The tag keeps a repeated call from adding a second list.
    if (!hud->childByTag(HUDTag::batchProduction))
        if (CBatchProducingLayer* const list = CBatchProducingLayer::create())
            hud->addChild(list);
    // The context finds the list through the HUD, so this has to come after addChild.
    m_context.checkAndScheduleForBatchProducing();
}

bool CBatchProducingController::isBatchProducible(AreaBase* object) const
{
    if (!object || object->getIsWildHungerEnabled())
        return false;
    const AreaData& record = *object->m_areaData;
    const std::string type = record.getType();
    const std::string kind = record.getKind();
    // Hives and butterflies are ruled out even if their batch_produce is 1, and so is a producer
    // that is still under construction.
    return (type == "animals" || type == "gear") && kind != "hive" && kind != "butterfly" &&
           record.getIntValue("batch_produce") >= 1 && !record.isUnderConstruction();
}

engine::String* CBatchProducingController::generateId(CBatchProducingState* state) const
{
    const AreaBase* const producer = state ? state->getAreaBase() : nullptr;
    if (!producer)
        return engine::String::create("");
    const AreaData& record = *producer->m_areaData;
    // The parts are player, area, place and a millisecond count: player "p1" with area 12 at 30,
    // 45 and a count of 987 gives "p1_12_30_45_987". The last part tells apart batches that one
    // producer makes one after another.
    return engine::String::createWithFormat(
        "%s_%d_%d_%d_%d", GlobalData::instance()->getPlayerData()->getDisplayId().c_str(), record.getId(),
        record.getPosX(), record.getPosY(), QMUtils::getMilliCount());
}

// Start

bool CBatchProducingController::startBatchProducing(CBatchProducingState* state)
{
    AreaBase* const producer = state ? state->getAreaBase() : nullptr;
    // A producer works on one batch at a time. The capacity is not compared here:
    // onBatchProducibleTapped does that before it opens the setup.
    if (!producer || m_context.isInBatchProducing(producer->m_areaData))
        return false;
    state->setStartTime(static_cast<int64_t>(QMGameStateController::getServerTime()));
    // The id has to be set before it is copied into the area data and sent with the request below.
    state->setId(generateId(state));
    state->setScene(currentScene());
    state->setProducerId(producer->getId());
    state->setProductCollectInTime(state->calculateCollectInTime());
    // Collecting goes by this product id and no longer by the chosen index.
    state->setProductId(state->getProductIdByProductIndex(state->getProductIndex()));
    // moveBatchProducingOutofWarehouse reads this text to find the state again.
    producer->m_areaData->setStringValue("batch_id", state->getId()->c_str());
    // Once the state is in the list, its producer is refused a second start.
    m_context.getStateList()->addObject(state);
    requestStartBatchProducing(state);
    consumeMaterialsAndOP(state);
    m_context.checkAndScheduleForBatchProducing();
    getApp()->getEventCenter()->sigGameEvent(QMEvent("start_batch_product", ""));
    return true;
}

void CBatchProducingController::requestStartBatchProducing(CBatchProducingState* state)
{
    const AreaBase* const producer = state ? state->getAreaBase() : nullptr;
    if (!producer)
        return;
    const int count = state->getProductCount();
    saveFarmAction("start_batch_product", {{"oid", std::to_string(state->getTargetOId())},
                                           {"scene", std::to_string(state->getScene())},
                                           {"product_id", std::to_string(state->getProductId())},
                                           {"qty", std::to_string(count)},
                                           {"batch_id", state->getId()->text()}});
    tellAchievements("start_batch_product", state->getOPCost());
    const std::string item = std::to_string(state->getProducerId());
    // Both events carry the full count for each input that has a material: a batch of 5 with
    // material 7 gives a refill and a feed of 5, each with raw_material:7.
    for (engine::Object* const input : *producer->m_areaData->get_all_rawMaterials())
    {
        const int material = CBatchProducingState::chooseMaterial(numbersOf(dynamic_cast<engine::Array*>(input)),
                                                                  state->getProductIndex());
        // Zero stands for no material, so the input is passed over, as it is in
        // consumeMaterialsAndOP.
        if (material == 0)
            continue;
        const std::string properties = "raw_material:" + std::to_string(material);
        for (const char* const action : {"refill_object", "feed_object"})
            CTaskService::instance()->signalTaskEvent(action, item.c_str(), count, properties.c_str());
    }
}

void CBatchProducingController::consumeMaterialsAndOP(CBatchProducingState* state)
{
    AreaBase* const producer = state ? state->getAreaBase() : nullptr;
    if (!producer)
        return;
    const int count = state->getProductCount();
    const int productIndex = state->getProductIndex();
    for (int input = 0; input < state->getRawMaterialsCount(); ++input)
    {
        const int material = CBatchProducingState::chooseMaterial(state->getRawMaterialsByIndex(input), productIndex);
        if (material == 0)
            continue;
        // What already lies in the producer goes first and a barn gives the rest: for 5 products
        // with 2 held, 2 come from the input and 3 from the barn. Each product takes one unit from
        // each input.
        const int held = std::min(count, getInputCurrMaterialCount(input, productIndex, producer));
        consumeInputCurrMaterial(input, productIndex, producer, held);
        if (held == count)
            continue;
        // The barn is chosen for each material anew, so one batch can draw on both.
        if (belongsInLabBarn(GlobalData::instance()->getStoreData(material)))
            LabBarnController::instance()->removeItems(material, count - held);
        else
            controllers()->getBarnController()->deductProductFromStore(material, count - held);
    }
    GlobalData::instance()->getPlayerData()->deductOP(state->getOPCost(), false);
    // Each input earns one point for each product: 2 inputs and 5 products give 10.
    GlobalData::instance()->addExperience(producer->m_areaData->get_all_rawMaterials()->count() * count);
}

int CBatchProducingController::getInputCurrMaterialCount(int input, int productIndex, AreaBase* producer)
{
    if (input < 0 || input >= mostInputs)
        return 0;
    // A NewMachine answers for its own inputs; other producers are asked through their
    // MachineInput, and one without such an input holds 0.
    if (const auto* const machine = dynamic_cast<const NewMachine*>(producer))
        return machine->getInputCurrMaterialCount(input, productIndex);
    const MachineInput* const slot = getInput(producer, input);
    return slot ? slot->getLoadedNum(getMaterialIndex(*slot, productIndex)) : 0;
}

void CBatchProducingController::consumeInputCurrMaterial(int input, int productIndex, AreaBase* producer, int count)
{
    // The amount held is not compared here, so the caller must pass no more than
    // getInputCurrMaterialCount returned, as consumeMaterialsAndOP does with its minimum.
    if (input < 0 || input >= mostInputs || count < 1)
        return;
    if (auto* const machine = dynamic_cast<NewMachine*>(producer))
        return machine->consumeInputCurrMaterial(input, productIndex, count);
    MachineInput* const slot = getInput(producer, input);
    // The units leave one by one, and a missing slot ends the loop before its first pass.
    for (int i = 0; slot && i < count; ++i)
        slot->takeMaterial(getMaterialIndex(*slot, productIndex));
}

// Speeding up

bool CBatchProducingController::quickFinishBatchProducing(CBatchProducingState* state, int price)
{
    // Time may have passed since the price was shown, so the state is looked at anew: the batch
    // may be ready by now, or its producer stored. The OP are compared again for the same reason.
    if (!state || state->isReadyForCollect() || state->isMachineInWarehouse())
        return false;
    PlayerData* const player = GlobalData::instance()->getPlayerData();
    if (player->getOP() < price)
        return false;
    player->deductOP(price, false);
    // Moving the start back by the whole duration makes the batch look fully worked: at time 10000
    // with a total of 3600, the start becomes 6400.
    state->setStartTime(static_cast<int64_t>(QMGameStateController::getServerTime()) - state->getTotalTime());
    requestQuickFinishBatchProducing(state, price);
    return true;
}

void CBatchProducingController::requestQuickFinishBatchProducing(CBatchProducingState* state, int op)
{
    if (!state)
        return;
    saveFarmAction("fast_batch_product", {{"batch_id", state->getId()->text()},
                                          {"scene", std::to_string(state->getScene())},
                                          {"op", std::to_string(op)}});
    tellAchievements("fast_batch_product", op);
}

// Collecting

bool CBatchProducingController::collectBatchProducing(CBatchProducingState* state)
{
    // Leaving the list may drop the last other reference to the state, which is still used after
    // that.
    const engine::Ref<CBatchProducingState> keep(state);
    // A state outside the list was never started or has been collected, so a repeated call adds
    // nothing to the barn.
    if (!state || state->getRemainingTime() > 0 || !m_context.getStateList()->contains(state))
        return false;
    const int productId = state->getProductId();
    const int count = state->getProductCount();
    // Only goods of the laboratory are measured against free space here, and a batch is taken
    // whole or not at all: with 5 products and room for 3, it stays in the list for a later try.
    if (belongsInLabBarn(GlobalData::instance()->getStoreData(productId)) &&
        LabBarnController::instance()->getAvailableCapacity() < count)
    {
        constexpr int level = 1999;
        if (TipUiUtils* const tip = TipUiUtils::getTip(Zentik::localized("rare_barn_over_limit"), 0, 4))
            GameScene::sharedInstance()->addChild(tip, level);
        return false;
    }

    AreaBase* const producer = state->getAreaBase();
    // While the producer is in the warehouse getAreaBase gives null and both casts fail; the goods
    // reach the barn all the same, just without a call to the producer.
    auto* const machine = dynamic_cast<NewMachine*>(producer);
    if (machine)
        machine->getCustActMasteryFactor(true);
    controllers()->getBarnController()->addProductToStore(productId, count);
    // It is gone before the producer and the tasks hear of it, so that nobody can collect it again.
    m_context.getStateList()->removeObject(state);
    if (machine)
        machine->collectBatchProduction(state);
    else if (auto* const maker = dynamic_cast<MakerUI*>(producer))
        maker->collectBatchProduction(state);
    requestCollectBatchProducing(state, {});
    getApp()->getEventCenter()->sigGameEvent(QMEvent("collect_product", std::to_string(productId), count));
    // After the last batch has left the list, this stops the layer's timer.
    m_context.checkAndScheduleForBatchProducing();
    return true;
}

void CBatchProducingController::requestCollectBatchProducing(CBatchProducingState* state,
                                                             const std::map<std::string, std::string>& extra)
{
    if (!state)
        return;
    engine::Dictionary* const parameters = actionParameters({});
    const auto add = [parameters](const std::string& name, const std::string& text)
    { parameters->setObject(engine::String::create(text), name); };
    // Only a NewMachine that stands on the farm sends randhit, with 1 for a factor of 2 or more;
    // for others the parameter is left out.
    if (auto* const machine = dynamic_cast<NewMachine*>(state->getAreaBase()))
        add("randhit", machine->getCustActMasteryFactor(false) >= 2 ? "1" : "0");
    for (const auto& [name, text] : extra)
        add(name, text);
    add("batch_id", state->getId()->text());
    add("oid", std::to_string(state->getTargetOId()));
    add("scene", std::to_string(state->getScene()));
    add("last_product", std::to_string(state->getProductId()));
    saveFarmAction("end_batch_product", parameters);
    // The producer's number was stored in the state at the start, so it is known even when the
    // producer itself is in the warehouse.
    const std::string item = std::to_string(state->getProducerId());
    CTaskService::instance()->signalTaskEvent("collect_product", item.c_str(), state->getProductCount(),
                                              ("producerId:" + item).c_str());
}

// The producer goes into a warehouse, and comes back

void CBatchProducingController::moveBatchProducingIntoWarehouse(AreaBase* producer)
{
    CBatchProducingState* const state = producer ? m_context.getStateByArea(producer->m_areaData) : nullptr;
    if (!state)
        return;
    state->onMachineMoveIntoWarehouse();
    // This has to come before the layer is told, since updateLightningBtn turns the button grey
    // when the area base is missing.
    state->setAreaBase(nullptr);
    CBatchProducingLayer::onBatchProducibleStored(state);
}

void CBatchProducingController::moveBatchProducingOutofWarehouse(AreaBase* producer)
{
    // The state lost its area base on the way in, so it is looked up by the id that
    // startBatchProducing wrote. An id left over from a collected batch finds nothing, as that
    // state is no longer in the list.
    CBatchProducingState* const state =
        producer ? m_context.getStateByBatchId(producer->m_areaData->getStringValue("batch_id")) : nullptr;
    if (!state)
        return;
    state->onMachineMoveOutWarehouse();
    CBatchProducingLayer::onBatchProducibleMovingOutFromWarehouse(state);
}

void CBatchProducingController::setCloseReturnHandler(int handler)
{
    // A new function takes the place of one that still waits, so at most one runs at the next
    // close.
    m_closeReturnHandler.reset(handler);
}

void CBatchProducingController::doCloseReturn()
{
    // The function may ask for another call.
    const engine::ScriptHandler handler = std::move(m_closeReturnHandler);
    handler.call({engine::String::create("")});
}

// Building this static object registers both methods for scripts; nothing else needs to refer to
// it.
static const auto binding = engine::ScriptClass<CBatchProducingController>("Game", "CBatchProducingController")
                                .method("setCloseReturnHandler", &CBatchProducingController::setCloseReturnHandler)
                                .method("getCloseReturnHandler", &CBatchProducingController::getCloseReturnHandler);
