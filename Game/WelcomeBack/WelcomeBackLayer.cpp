/*
 * Defines the life cycle, the animation and menu callbacks and the lookups by name of a layer.
 */
#include "Game/WelcomeBack/WelcomeBackLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

// The result is null, so a caller has to check it before adding the layer anywhere.
WelcomeBackLayer* WelcomeBackLayer::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

WelcomeBackLayer::~WelcomeBackLayer() = default;

bool WelcomeBackLayer::init()
{
    NOT_BUILT_YET;
    return false;
}

void WelcomeBackLayer::onEnter()
{
    NOT_BUILT_YET;
}

void WelcomeBackLayer::onExit()
{
    NOT_BUILT_YET;
}

void WelcomeBackLayer::willClose(float)
{
    NOT_BUILT_YET;
}

bool WelcomeBackLayer::respondToBackBtn()
{
    NOT_BUILT_YET;
    return false;
}

void WelcomeBackLayer::completedAnimationSequenceNamed(const char*)
{
    NOT_BUILT_YET;
}

// False tells the caller that the named node wasn't taken over.
bool WelcomeBackLayer::onAssignCCBMemberVariable(engine::Object*, const char*, engine::Node*)
{
    NOT_BUILT_YET;
    return false;
}

// Yields a value-initialized handler, whatever name is asked for.
engine::MenuHandler WelcomeBackLayer::onResolveCCBCCMenuItemSelector(engine::Object*, const char*)
{
    NOT_BUILT_YET;
    return {};
}

void WelcomeBackLayer::fillRewardWall()
{
    NOT_BUILT_YET;
}

void WelcomeBackLayer::menuCallback(engine::Object*)
{
    NOT_BUILT_YET;
}
