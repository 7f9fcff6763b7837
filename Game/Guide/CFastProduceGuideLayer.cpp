/*
 * Entry points of the fast production guide: the function that takes the parent layer, and its
 * page class. The page number lives in the header's inline accessors and starts at 0, while pages
 * count from 1, so it has to be set before it selects a page.
 */
#include "Game/Guide/CFastProduceGuideLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

void showFastProduceGuideNavigationLayer(engine::Layer*)
{
    NOT_BUILT_YET;
}

CFastProduceGuideLayerStep* CFastProduceGuideLayerStep::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

CFastProduceGuideLayerStep::~CFastProduceGuideLayerStep() = default;

bool CFastProduceGuideLayerStep::init()
{
    NOT_BUILT_YET;
    return false;
}

void CFastProduceGuideLayerStep::onEnter()
{
    NOT_BUILT_YET;
}

void CFastProduceGuideLayerStep::setDescription(const char*)
{
    NOT_BUILT_YET;
}
