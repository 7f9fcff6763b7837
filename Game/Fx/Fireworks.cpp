/*
 * Yields no fireworks layer: create() gives null and init() gives false for every count, and the
 * count is not kept.
 */
#include "Game/Fx/Fireworks.h"

#include "Engine/Platform/NotBuiltYet.h"

Fireworks* Fireworks::create(int)
{
    NOT_BUILT_YET;
    return nullptr;
}

Fireworks::Fireworks()
{
    NOT_BUILT_YET;
}

Fireworks::~Fireworks() = default;

// An overload beside the inherited init(), so a call without a count reaches the base class.
bool Fireworks::init(int)
{
    NOT_BUILT_YET;
    return false;
}

void Fireworks::onEnter()
{
    NOT_BUILT_YET;
}

void Fireworks::onExit()
{
    NOT_BUILT_YET;
}

void Fireworks::fireworkBurst(float)
{
    NOT_BUILT_YET;
}
