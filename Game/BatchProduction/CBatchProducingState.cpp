#include "Game/BatchProduction/CBatchProducingState.h"

#include "Engine/Platform/NotBuiltYet.h"

int CBatchProducingState::getRemainingTime() const
{
    NOT_BUILT_YET;
    return 0;
}

AreaBase* CBatchProducingState::getAreaBase()
{
    NOT_BUILT_YET;
    return nullptr;
}
