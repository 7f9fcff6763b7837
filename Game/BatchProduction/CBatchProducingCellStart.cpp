/*
 * Holds the CBatchProducingCell methods for a batch that begins, apart from the cell's standing
 * behaviour. With NOT_BUILT_YET as their bodies, no step calls the next one.
 */
#include "Game/BatchProduction/CBatchProducingCell.h"

#include "Engine/Platform/NotBuiltYet.h"

void CBatchProducingCell::setBatchProducingState(CBatchProducingState*, bool)
{
    NOT_BUILT_YET;
}

void CBatchProducingCell::startAnimation()
{
    NOT_BUILT_YET;
}

void CBatchProducingCell::bpStartingAnimation(float)
{
    NOT_BUILT_YET;
}

void CBatchProducingCell::makerFlyAnimation(float)
{
    NOT_BUILT_YET;
}

// Takes the node as a parameter and leaves its ownership alone: nothing is retained, removed or
// released.
void CBatchProducingCell::makerFlyEnd(engine::Node*)
{
    NOT_BUILT_YET;
}

void CBatchProducingCell::animationAddProducerSpriteFailed()
{
    NOT_BUILT_YET;
}
