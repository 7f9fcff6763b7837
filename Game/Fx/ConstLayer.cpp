/*
 * Keeps one layer for the whole program, handed out by sharedInstance(). init() answers false.
 */
#include "Game/Fx/ConstLayer.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Library/Util/Lasting.h"

ConstLayer* ConstLayer::sharedInstance()
{
    // Made on the first call, so the layer's constructor does not run at program start.
    static Zentik::Lasting<ConstLayer> one;
    return one.get();
}

ConstLayer::ConstLayer()
{
    NOT_BUILT_YET;
}

bool ConstLayer::init()
{
    NOT_BUILT_YET;
    return false;
}

void ConstLayer::reset()
{
    NOT_BUILT_YET;
}
