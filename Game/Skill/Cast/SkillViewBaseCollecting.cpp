/*
 * Defines the collecting half of SkillViewBase: the flight to the barn, the barn icon, the wait
 * before exit and the lock on panning and zooming.
 */
#include "Game/Skill/Cast/SkillViewBase.h"

#include "Engine/Platform/NotBuiltYet.h"

void SkillViewBase::collect(engine::Node*)
{
    NOT_BUILT_YET;
}

void SkillViewBase::flyToBarn(engine::Node*)
{
    NOT_BUILT_YET;
}

// Gives null, so a caller must test the icon before it moves or animates it.
engine::Node* SkillViewBase::addBarnIcon()
{
    NOT_BUILT_YET;
    return nullptr;
}

void SkillViewBase::removeBarnIcon()
{
    NOT_BUILT_YET;
}

void SkillViewBase::addCollectNode(engine::Node*, int)
{
    NOT_BUILT_YET;
}

void SkillViewBase::onFlyToBarn()
{
    NOT_BUILT_YET;
}

void SkillViewBase::waitToExit()
{
    NOT_BUILT_YET;
}

void SkillViewBase::lockPanZoomTouch()
{
    NOT_BUILT_YET;
}

void SkillViewBase::unlockPanZoomTouch()
{
    NOT_BUILT_YET;
}
