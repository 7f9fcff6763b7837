/*
 * Covers the life of a CollectProductDemo: creation, sprite loading, scene entry and exit, and the
 * callbacks for images and finished animations. Each step runs NOT_BUILT_YET, and the ones with a
 * result report null or false. None of them triggers another, so fly is reached only by a direct
 * call.
 */
#include "Game/Animation/CollectProductDemo.h"

#include "Engine/Platform/NotBuiltYet.h"

CollectProductDemo* CollectProductDemo::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

CollectProductDemo* CollectProductDemo::create(float, bool)
{
    NOT_BUILT_YET;
    return nullptr;
}

// A nullptr argument selects this overload, not the one without parameters.
CollectProductDemo* CollectProductDemo::create(engine::CallFunction*)
{
    NOT_BUILT_YET;
    return nullptr;
}

CollectProductDemo::CollectProductDemo()
{
    NOT_BUILT_YET;
}

CollectProductDemo::~CollectProductDemo() = default;

// False is the usual failure answer of a two-step init, and it agrees with the null from create.
bool CollectProductDemo::init()
{
    NOT_BUILT_YET;
    return false;
}

void CollectProductDemo::loadSprite(int)
{
    NOT_BUILT_YET;
}

void CollectProductDemo::setSprite(engine::Sprite*)
{
    NOT_BUILT_YET;
}

// Null even after setSprite or loadSprite, so callers must test it.
engine::Sprite* CollectProductDemo::getSprite() const
{
    NOT_BUILT_YET;
    return nullptr;
}

void CollectProductDemo::internetImageReady(const char*, const char*, const char*)
{
    NOT_BUILT_YET;
}

void CollectProductDemo::onEnter()
{
    NOT_BUILT_YET;
}

void CollectProductDemo::onExit()
{
    NOT_BUILT_YET;
}

// False tells the caller that the named node was not taken.
bool CollectProductDemo::onAssignCCBMemberVariable(engine::Object*, const char*, engine::Node*)
{
    NOT_BUILT_YET;
    return false;
}

void CollectProductDemo::completedAnimationSequenceNamed(const char*)
{
    NOT_BUILT_YET;
}

void CollectProductDemo::fly()
{
    NOT_BUILT_YET;
}
