/*
 * Runs the NOT_BUILT_YET marker in each method; the reply given to process() is not read.
 */
#include "Game/Map/Editor/BatchMovingData.h"

#include "Engine/Platform/NotBuiltYet.h"

// Neither the layout text nor the mirror number is kept.
BatchMovingData::BatchMovingData(const std::string&, int)
{
    NOT_BUILT_YET;
}

void BatchMovingData::process(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void BatchMovingData::addSceneParam()
{
    NOT_BUILT_YET;
}
