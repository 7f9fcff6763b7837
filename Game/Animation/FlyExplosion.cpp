/*
 * Fields the calls for a flying sprite and its star explosion, from creation to the removal
 * callbacks. None of them starts another, and the CallFunction passed to fly or fly2 is not run.
 */
#include "Game/Animation/FlyExplosion.h"

#include "Engine/Platform/NotBuiltYet.h"

FlyExplosion* FlyExplosion::create(const engine::Point&)
{
    NOT_BUILT_YET;
    return nullptr;
}

FlyExplosion::FlyExplosion(const engine::Point&)
{
    NOT_BUILT_YET;
}

void FlyExplosion::runStarsExplosion(const engine::Point&)
{
    NOT_BUILT_YET;
}

void FlyExplosion::setupStar()
{
    NOT_BUILT_YET;
}

void FlyExplosion::fly(engine::Node*, int, engine::CallFunction*)
{
    NOT_BUILT_YET;
}

// Has a name of its own, so it is no overload of fly; here the target is a Point where fly takes
// an int.
void FlyExplosion::fly2(engine::Node*, const engine::Point&, engine::CallFunction*, bool)
{
    NOT_BUILT_YET;
}

void FlyExplosion::removeSprite(engine::Object*)
{
    NOT_BUILT_YET;
}

void FlyExplosion::removeStar(engine::Object*)
{
    NOT_BUILT_YET;
}

void FlyExplosion::removeExplosion(engine::Object*)
{
    NOT_BUILT_YET;
}
