/*
 * Defines the powder tool's entry points: creation, touch handling, the alert's answer and the
 * steps for a single plot. create gives null and init gives false, so callers have to test the
 * pointer before they add the tool to a scene. The touch handlers and the plot steps share no
 * state in this class, which declares no fields of its own.
 */
#include "Game/Skill/Cast/SkillPowder.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Game/Skill/SkillManager.h"

SkillPowder* SkillPowder::create(AreaBase*, SkillControllerBase*)
{
    NOT_BUILT_YET;
    return nullptr;
}

SkillPowder::~SkillPowder() = default;

// The parameter list is the one SkillViewBase::init has, so this version takes its place in the
// class. The using-declaration in the header keeps any other init overloads of the base visible.
bool SkillPowder::init(SkillId, AreaBase*, SkillControllerBase*)
{
    NOT_BUILT_YET;
    return false;
}

// False tells the caller that the touch was not taken.
bool SkillPowder::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void SkillPowder::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void SkillPowder::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void SkillPowder::clickedButtonAtIndex(int, QMAlertWindow*)
{
    NOT_BUILT_YET;
}

void SkillPowder::setToolPosition(AreaBase*)
{
    NOT_BUILT_YET;
}

void SkillPowder::setSoilStatusAccordingTouch(engine::Touch*)
{
    NOT_BUILT_YET;
}

void SkillPowder::updateSlidePowder(float)
{
    NOT_BUILT_YET;
}

void SkillPowder::loadAndRunApplyPowderAnimation(AreaBase*)
{
    NOT_BUILT_YET;
}

void SkillPowder::requestUseProwderToObj(AreaBase*)
{
    NOT_BUILT_YET;
}
