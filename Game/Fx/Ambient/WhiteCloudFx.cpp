/*
 * Keeps no state of its own: the map size is not stored, and init() answers false. isOutOfBounds()
 * answers false at every call.
 */
#include "Game/Fx/Ambient/WhiteCloudFx.h"

#include "Engine/Platform/NotBuiltYet.h"

WhiteCloudFx::WhiteCloudFx()
{
    NOT_BUILT_YET;
}

bool WhiteCloudFx::init()
{
    NOT_BUILT_YET;
    return false;
}

void WhiteCloudFx::setMapSize(int, int)
{
    NOT_BUILT_YET;
}

void WhiteCloudFx::reset()
{
    NOT_BUILT_YET;
}

void WhiteCloudFx::startCloudScaleAction()
{
    NOT_BUILT_YET;
}

// Null for every scale, so test the result before handing it to a node to run.
engine::Action* WhiteCloudFx::getCloudScaleAction(float)
{
    NOT_BUILT_YET;
    return nullptr;
}

void WhiteCloudFx::update(float)
{
    NOT_BUILT_YET;
}

bool WhiteCloudFx::isOutOfBounds()
{
    NOT_BUILT_YET;
    return false;
}
