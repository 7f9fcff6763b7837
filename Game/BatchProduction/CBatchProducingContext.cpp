#include "Game/BatchProduction/CBatchProducingContext.h"

#include "Engine/Platform/NotBuiltYet.h"

CBatchProducingContext::CBatchProducingContext(IFeatureLevelupCallback*)
{
    NOT_BUILT_YET;
}

CBatchProducingContext::~CBatchProducingContext() = default;

CBatchProducingState* CBatchProducingContext::getStateByArea(AreaData*)
{
    NOT_BUILT_YET;
    return nullptr;
}

CBatchProducingState* CBatchProducingContext::getStateByBatchId(const char*)
{
    NOT_BUILT_YET;
    return nullptr;
}

bool CBatchProducingContext::isInBatchProducing(AreaData*)
{
    NOT_BUILT_YET;
    return false;
}

void CBatchProducingContext::checkStateAreaBaseInWarehouse()
{
    NOT_BUILT_YET;
}

void CBatchProducingContext::checkAndScheduleForBatchProducing()
{
    NOT_BUILT_YET;
}

int CBatchProducingContext::getCapacity()
{
    NOT_BUILT_YET;
    return 0;
}

bool CBatchProducingContext::isUnlocked()
{
    NOT_BUILT_YET;
    return false;
}

void CBatchProducingContext::setWillShowTutorial(bool)
{
    NOT_BUILT_YET;
}

void CBatchProducingContext::clear()
{
    NOT_BUILT_YET;
}
