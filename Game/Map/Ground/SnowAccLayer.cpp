/*
 * Hands out one shared snow layer.
 */
#include "Game/Map/Ground/SnowAccLayer.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Library/Util/Lasting.h"

SnowAccLayer* SnowAccLayer::sharedInstance()
{
    // The holder is built when control first gets here; later calls reuse it, so the pointer stays
    // the same.
    static Zentik::Lasting<SnowAccLayer> one;
    return one.get();
}

SnowAccLayer::SnowAccLayer()
{
    NOT_BUILT_YET;
}

void SnowAccLayer::setEnabled(bool)
{
    NOT_BUILT_YET;
}

void SnowAccLayer::hide()
{
    NOT_BUILT_YET;
}

void SnowAccLayer::removeSnowLayer()
{
    NOT_BUILT_YET;
}
