/*
 * Definitions for the product and material part of the setup panel. Each body consists of the
 * NOT_BUILT_YET macro, so none of them calls another or passes anything on. Parameters are left
 * unnamed because the bodies don't read them, which also avoids warnings about unused arguments.
 */
#include "Game/BatchProduction/CBatchProducingSetupLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

void CBatchProducingSetupLayer::productSelect(engine::Object*)
{
    NOT_BUILT_YET;
}

void CBatchProducingSetupLayer::switchProduct(int)
{
    NOT_BUILT_YET;
}

void CBatchProducingSetupLayer::reloadMaterialsNode()
{
    NOT_BUILT_YET;
}

void CBatchProducingSetupLayer::updateMaterialPanel()
{
    NOT_BUILT_YET;
}

void CBatchProducingSetupLayer::updateProductCount()
{
    NOT_BUILT_YET;
}

void CBatchProducingSetupLayer::scrollViewDidScroll(engine::ScrollView*)
{
    NOT_BUILT_YET;
}

void CBatchProducingSetupLayer::adjustVisibilityOfArrows()
{
    NOT_BUILT_YET;
}

void CBatchProducingSetupLayer::internetImageReady(const char*, const char*, const char*)
{
    NOT_BUILT_YET;
}
