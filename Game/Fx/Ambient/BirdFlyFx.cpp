/*
 * Yields no bird: create() gives null and init() gives false, whatever the state. A caller has to
 * test the pointer before it goes on to startMove(), autoFly() or play().
 */
#include "Game/Fx/Ambient/BirdFlyFx.h"

#include "Engine/Platform/NotBuiltYet.h"

BirdFlyFx* BirdFlyFx::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

BirdFlyFx::BirdFlyFx()
{
    NOT_BUILT_YET;
}

// No release by hand is needed, since the m_frames reference is a member and is destroyed with the
// object.
BirdFlyFx::~BirdFlyFx() = default;

bool BirdFlyFx::init()
{
    NOT_BUILT_YET;
    return false;
}

void BirdFlyFx::startMove(const engine::Point&, int)
{
    NOT_BUILT_YET;
}

void BirdFlyFx::autoFly()
{
    NOT_BUILT_YET;
}

void BirdFlyFx::play()
{
    NOT_BUILT_YET;
}

void BirdFlyFx::stop()
{
    NOT_BUILT_YET;
}

void BirdFlyFx::onExit()
{
    NOT_BUILT_YET;
}

void BirdFlyFx::onPlayOnFrame(float)
{
    NOT_BUILT_YET;
}

void BirdFlyFx::onFinishOnPath()
{
    NOT_BUILT_YET;
}

void BirdFlyFx::onReFly(float)
{
    NOT_BUILT_YET;
}

void BirdFlyFx::genSpriteFrames(int)
{
    NOT_BUILT_YET;
}
