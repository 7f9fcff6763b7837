/*
 * Defines the ripening view: its creation, its touches, the gas effect and the growth step. create
 * gives null, a result for which SkillRipeningController::init has a branch: it adds no view and
 * still succeeds.
 */
#include "Game/Skill/Cast/SkillRipeningView.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Game/Skill/SkillManager.h"

SkillRipeningView* SkillRipeningView::create(AreaBase*, SkillControllerBase*)
{
    NOT_BUILT_YET;
    return nullptr;
}

SkillRipeningView::~SkillRipeningView() = default;

// Has the same parameters as SkillViewBase::init and replaces it here. The header's
// using-declaration keeps any other base overloads reachable.
bool SkillRipeningView::init(SkillId, AreaBase*, SkillControllerBase*)
{
    NOT_BUILT_YET;
    return false;
}

void SkillRipeningView::onEnter()
{
    NOT_BUILT_YET;
}

// False tells the caller that the touch was not taken.
bool SkillRipeningView::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void SkillRipeningView::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void SkillRipeningView::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void SkillRipeningView::onSpotMoved()
{
    NOT_BUILT_YET;
}

// The unnamed float gives this the same shape as fire, a void member that takes one float.
void SkillRipeningView::runGasEffect(float)
{
    NOT_BUILT_YET;
}

void SkillRipeningView::stopGasEffect()
{
    NOT_BUILT_YET;
}

void SkillRipeningView::fire(float)
{
    NOT_BUILT_YET;
}

void SkillRipeningView::grow()
{
    NOT_BUILT_YET;
}
