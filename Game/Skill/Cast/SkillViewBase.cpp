/*
 * Defines the part of the common skill view that covers creation, entry and exit, effects and the
 * target. The collecting members of the same class are in SkillViewBaseCollecting.cpp, and a
 * program needs both to link. create and getTarget give null.
 */
#include "Game/Skill/Cast/SkillViewBase.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Game/Skill/Effect/SkillEffectDelegate.h"
#include "Game/Skill/SkillManager.h"

SkillViewBase* SkillViewBase::create(SkillId, AreaBase*, SkillControllerBase*)
{
    NOT_BUILT_YET;
    return nullptr;
}

SkillViewBase::SkillViewBase()
{
    NOT_BUILT_YET;
}

SkillViewBase::~SkillViewBase() = default;

// SkillPowder, SkillProduce and SkillRipeningView each declare an init with these parameters, so a
// change to this signature has to be made there too.
bool SkillViewBase::init(SkillId, AreaBase*, SkillControllerBase*)
{
    NOT_BUILT_YET;
    return false;
}

void SkillViewBase::onEnter()
{
    NOT_BUILT_YET;
}

void SkillViewBase::onExit()
{
    NOT_BUILT_YET;
}

void SkillViewBase::playEffect(SkillEffectBase*, float)
{
    NOT_BUILT_YET;
}

void SkillViewBase::stopEffect(SkillEffectTag)
{
    NOT_BUILT_YET;
}

// Null is a possible answer, so callers must test it before they use the area.
AreaBase* SkillViewBase::getTarget() const
{
    NOT_BUILT_YET;
    return nullptr;
}

void SkillViewBase::stop()
{
    NOT_BUILT_YET;
}
