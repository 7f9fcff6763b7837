/*
 * Supplies the bodies of the renderer and the layer. init() answers false, and m_butterfly stays
 * null from construction on.
 */
#include "Game/Fx/Ambient/ButterflyFx.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Game/Fx/Ambient/ButterflyBase.h"

void ButterflyRenderer::render(ButterflyBase*)
{
    NOT_BUILT_YET;
}

ButterflyFx::ButterflyFx()
{
    NOT_BUILT_YET;
}

// Defined here and not in the header, because unique_ptr needs the complete ButterflyBase to
// delete it and the header only declares that class.
ButterflyFx::~ButterflyFx() = default;

bool ButterflyFx::init()
{
    NOT_BUILT_YET;
    return false;
}

void ButterflyFx::reset()
{
    NOT_BUILT_YET;
}

void ButterflyFx::update(float)
{
    NOT_BUILT_YET;
}

void ButterflyFx::draw()
{
    NOT_BUILT_YET;
}

// Both output angles stay as the caller passed them, so they need a value before the call.
void ButterflyFx::calcRotaion(float, float, float, float, float&, float&)
{
    NOT_BUILT_YET;
}

void ButterflyFx::interpolateRotation(float)
{
    NOT_BUILT_YET;
}
