/*
 * Extends FlyExplosion with two fly variants and callbacks for before and after the flight. The
 * start point goes to the base class, while the barn type is not stored.
 */
#include "Game/Animation/FlyToSpecialBarn.h"

#include "Engine/Platform/NotBuiltYet.h"

FlyToSpecialBarn::FlyToSpecialBarn(const engine::Point& point, SpecialBarnType) : FlyExplosion(point)
{
    NOT_BUILT_YET;
}

// Shares a name but not a parameter list with FlyExplosion::fly, so it cannot override it; a call
// through a FlyExplosion pointer still reaches the base version.
void FlyToSpecialBarn::fly(engine::Node*, engine::CallFunction*)
{
    NOT_BUILT_YET;
}

void FlyToSpecialBarn::fly(engine::Node*, const engine::Point&, engine::CallFunction*)
{
    NOT_BUILT_YET;
}

engine::Sprite* FlyToSpecialBarn::getTargetSprite() const
{
    NOT_BUILT_YET;
    return nullptr;
}

void FlyToSpecialBarn::actionBefore(engine::Object*)
{
    NOT_BUILT_YET;
}

void FlyToSpecialBarn::actionAfter(engine::Object*)
{
    NOT_BUILT_YET;
}
