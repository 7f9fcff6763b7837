/*
 * Entry points of the illustrated pond-building guide: a free function that takes the parent
 * layer, and the page class that goes with it. Apart from the defaulted destructor, each body runs
 * NOT_BUILT_YET and reads no argument.
 */
#include "Game/Guide/CBuildPondGuideLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

void showBuildPondGuideNavigationLayer(engine::Layer*)
{
    NOT_BUILT_YET;
}

// Null is the one result, so a caller has to test it before setting a description.
CBuildPondGuideLayerStep* CBuildPondGuideLayerStep::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

CBuildPondGuideLayerStep::~CBuildPondGuideLayerStep() = default;

bool CBuildPondGuideLayerStep::init()
{
    NOT_BUILT_YET;
    return false;
}

void CBuildPondGuideLayerStep::onEnter()
{
    NOT_BUILT_YET;
}

void CBuildPondGuideLayerStep::setDescription(const char*)
{
    NOT_BUILT_YET;
}
