/*
 * Makes a plain MItemRenderer when a new item is asked for, whatever the data.
 */
#include "Framework/UI/MList/MItemRendererFactory.h"

#include "Framework/UI/MList/MItemRenderer.h"

using namespace engine;

MItemRendererFactory* MItemRendererFactory::create()
{
    return make<MItemRendererFactory>();
}

Object* MItemRendererFactory::createObject(Object*)
{
    return MItemRenderer::create();
}
