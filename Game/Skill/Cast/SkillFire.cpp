/*
 * Runs NOT_BUILT_YET in each method but the destructor, and passes nothing from one method to
 * another. create gives null, so a caller must test the view before using it.
 */
#include "Game/Skill/Cast/SkillFire.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Game/Skill/Effect/SkillEffectDelegate.h"
#include "Game/Skill/SkillManager.h"

SkillFire* SkillFire::create(AreaBase*, SkillControllerBase*)
{
    NOT_BUILT_YET;
    return nullptr;
}

SkillFire::SkillFire()
{
    NOT_BUILT_YET;
}

SkillFire::~SkillFire() = default;

bool SkillFire::init(SkillId, AreaBase*, SkillControllerBase*)
{
    NOT_BUILT_YET;
    return false;
}

void SkillFire::playEffect(SkillEffectBase*, float)
{
    NOT_BUILT_YET;
}

void SkillFire::onSkillEffectStatus(SkillEffectBase*, SkillEffectStatus)
{
    NOT_BUILT_YET;
}

// A touch answered with false isn't followed further, as is usual for single touches.
bool SkillFire::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void SkillFire::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void SkillFire::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

// False for any object, null included, which by the header's rule means no new target.
bool SkillFire::setTouchedAreaBase(AreaBase*)
{
    NOT_BUILT_YET;
    return false;
}

void SkillFire::runLaserEffect(float)
{
    NOT_BUILT_YET;
}

void SkillFire::stopLaserEffect()
{
    NOT_BUILT_YET;
}

void SkillFire::showHoldTip()
{
    NOT_BUILT_YET;
}

void SkillFire::removeHoldTip()
{
    NOT_BUILT_YET;
}
