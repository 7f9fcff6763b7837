/*
 * Ties the batch context to the operations on batches: starting, finishing early, collecting,
 * using materials and moving to or from the warehouse. The constructor does real work by linking
 * the context to the controller; the other bodies hold NOT_BUILT_YET with false, 0 or nullptr as
 * results. The level-up methods are defined in a source of their own.
 */
#include "Game/BatchProduction/CBatchProducingController.h"

#include "Engine/Platform/NotBuiltYet.h"

// The controller passes itself as the level-up callback while it is still being built. The context
// may store the pointer, but must not call through it before this constructor ends. The context is
// a value member and is destroyed together with the controller.
CBatchProducingController::CBatchProducingController() : m_context(this) {}

CBatchProducingController::~CBatchProducingController() = default;

void CBatchProducingController::setupBatchProducing()
{
    NOT_BUILT_YET;
}

// False for any producer, so a caller that asks first will not offer a batch.
bool CBatchProducingController::isBatchProducible(AreaBase*) const
{
    NOT_BUILT_YET;
    return false;
}

// Returns a pointer, not a string value, and it can be nullptr. Check it before reading the text.
engine::String* CBatchProducingController::generateId(CBatchProducingState*) const
{
    NOT_BUILT_YET;
    return nullptr;
}

// A bool tells the caller whether the batch started. Do not add the state to a list or take
// materials on a false result.
bool CBatchProducingController::startBatchProducing(CBatchProducingState*)
{
    NOT_BUILT_YET;
    return false;
}

bool CBatchProducingController::quickFinishBatchProducing(CBatchProducingState*)
{
    NOT_BUILT_YET;
    return false;
}

bool CBatchProducingController::collectBatchProducing(CBatchProducingState*)
{
    NOT_BUILT_YET;
    return false;
}

// The three request methods return nothing, unlike startBatchProducing, quickFinishBatchProducing
// and collectBatchProducing, so a caller cannot learn the outcome from the call itself.
void CBatchProducingController::requestStartBatchProducing(CBatchProducingState*)
{
    NOT_BUILT_YET;
}

void CBatchProducingController::requestQuickFinishBatchProducing(CBatchProducingState*, int)
{
    NOT_BUILT_YET;
}

void CBatchProducingController::requestCollectBatchProducing(CBatchProducingState*,
                                                             const std::map<std::string, std::string>&)
{
    NOT_BUILT_YET;
}

void CBatchProducingController::consumeMaterialsAndOP(CBatchProducingState*)
{
    NOT_BUILT_YET;
}

// Takes the same first three arguments as consumeInputCurrMaterial, which adds one more int. Keep
// their order alike, since swapped ints still compile.
int CBatchProducingController::getInputCurrMaterialCount(int, int, AreaBase*)
{
    NOT_BUILT_YET;
    return 0;
}

void CBatchProducingController::consumeInputCurrMaterial(int, int, AreaBase*, int)
{
    NOT_BUILT_YET;
}

void CBatchProducingController::moveBatchProducingIntoWarehouse(AreaBase*)
{
    NOT_BUILT_YET;
}

void CBatchProducingController::moveBatchProducingOutofWarehouse(AreaBase*)
{
    NOT_BUILT_YET;
}

void CBatchProducingController::doCloseReturn()
{
    NOT_BUILT_YET;
}
