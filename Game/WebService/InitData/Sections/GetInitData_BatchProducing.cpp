/*
 * Defines the batch producing section's parsers for states, level-up configuration and level-up
 * data, all marked NOT_BUILT_YET.
 */
#include "Game/WebService/InitData/Sections/GetInitData_BatchProducing.h"

#include "Engine/Platform/NotBuiltYet.h"

void GetInitData_BatchProducing::parse(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void GetInitData_BatchProducing::parseBatchProducingStateList(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

CBatchProducingState* GetInitData_BatchProducing::createBatchProducingState(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
    // The state can be null, so check it before storing or using it.
    return nullptr;
}

void GetInitData_BatchProducing::parseBatchProducingLevelupConfig(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void GetInitData_BatchProducing::parseBatchProducingLevelupData(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}
