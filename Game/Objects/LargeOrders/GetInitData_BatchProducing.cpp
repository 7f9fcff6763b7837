/*
 * Refills the batch production context from one section of data. The context is cleared first,
 * then come the batch limit, the unlock level, the running batches and the level-up tables. What
 * is read goes into the single context of the global controller, which the helper below fetches
 * anew at each use, so nothing is returned to the caller.
 */
#include "Game/Objects/LargeOrders/GetInitData_BatchProducing.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Values.h"
#include "Framework/Serialize/DataRange.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Objects/LargeOrders/CBatchProducingController.h"
#include "Game/Objects/LargeOrders/CBatchProducingState.h"
#include "Game/Objects/Upgrade/CLevelupConfig.h"
#include "Game/Objects/Upgrade/CLevelupContext.h"

#include <algorithm>

using Zentik::IDataObject;

namespace
{
CBatchProducingContext* getContext()
{
    return controllers()->getBatchProducingController()->getContext();
}
}

void GetInitData_BatchProducing::parse(IDataObject* section)
{
    // Cleared before the check, so a missing or malformed section leaves the cleared context and
    // not the earlier batches.
    getContext()->clear();
    if (!section || !section->isDictionary())
        return;
    constexpr int mostBatches = 200; ///< the panel shows a cell for each
    // Without the key the level stays as clear() left it. A value of 35 is kept, one of 500
    // becomes 200.
    if (section->hasKey("max_batch_num"))
        getContext()->getLevelupContext()->setCurrentLevel(
            std::min(section->tryGetInt32("max_batch_num", 0), mostBatches));
    if (section->hasKey("unlock_level"))
        getContext()->setUnlockLevel(section->tryGetInt32("unlock_level", 0));
    parseBatchProducingStateList(section->getObject("map_batch_objects"));
    parseBatchProducingLevelupConfig(section->getObject("batch_level_conf"));
    parseBatchProducingLevelupData(section->getObject("user_batch_level"));
}

void GetInitData_BatchProducing::parseBatchProducingStateList(IDataObject* batches)
{
    // An element that isn't a dictionary is skipped, and the rest are still read.
    for (IDataObject* const batch : Zentik::DataElements(batches))
        if (batch->isDictionary())
            getContext()->getStateList()->addObject(createBatchProducingState(batch));
}

CBatchProducingState* GetInitData_BatchProducing::createBatchProducingState(IDataObject* batch)
{
    auto* const state = engine::autoreleased(new CBatchProducingState);
    const auto number = [batch](const char* key) { return batch->tryGetInt32(key, 0); };
    state->setId(engine::String::create(batch->getString("batch_id", "")));
    state->setScene(static_cast<SceneType>(batch->tryGetInt32("scene", SceneTypeDefault)));
    state->setProductCount(number("qty"));
    // Before the time of a unit is known, so that the start stays as the server has it.
    state->setStartTime(batch->tryGetInt64("start_time"));
    state->setProducerId(number("item_id"));
    state->setProductId(number("product_id"));
    // The data names the product by its id, so the index is looked up in the producer's catalogue
    // record. Both ids must be set before this.
    state->setProductIndex(state->getProductIndexByProductId(
        state->getProductId(), GlobalData::instance()->getStoreData(state->getProducerId())));
    state->setProductCollectInTime(number("collect_in_time"));
    state->setMachineStoredTime(batch->tryGetInt64("store_time"));
    state->setTargetOId(number("oid"));
    return state;
}

void GetInitData_BatchProducing::parseBatchProducingLevelupConfig(IDataObject* config)
{
    getContext()->getLevelupContext()->getLevelupConfig()->parse(config);
}

void GetInitData_BatchProducing::parseBatchProducingLevelupData(IDataObject* data)
{
    getContext()->getLevelupContext()->parseLevelupData(data);
}
