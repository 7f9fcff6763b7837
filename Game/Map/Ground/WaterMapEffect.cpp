/*
 * Two scene nodes share one pattern: create() answers null, while init() passes the NOT_BUILT_YET
 * marker and lets the base decide the result.
 */
#include "Game/Map/Ground/WaterMapEffect.h"

#include "Engine/Platform/NotBuiltYet.h"

WaterLight* WaterLight::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

bool WaterLight::init()
{
    NOT_BUILT_YET;
    // The qualified name calls the base version; a plain init() would call itself without end.
    return Node::init();
}

void WaterLight::checkToRefresh(int)
{
    NOT_BUILT_YET;
}

WaterMapEffect* WaterMapEffect::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

WaterMapEffect::WaterMapEffect()
{
    NOT_BUILT_YET;
}

WaterMapEffect::~WaterMapEffect() = default;

bool WaterMapEffect::init()
{
    NOT_BUILT_YET;
    return Node::init();
}

void WaterMapEffect::refresh()
{
    NOT_BUILT_YET;
}

void WaterMapEffect::checkAndInitAnimations()
{
    NOT_BUILT_YET;
}

void WaterMapEffect::playColudsOpenAnimation()
{
    NOT_BUILT_YET;
}
