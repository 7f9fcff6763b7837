/*
 * Defines the laser effect, from its creation through start and stop to the steps at the shot and
 * its end. create gives null and init gives false, so a caller must test the pointer before it
 * calls startPlay.
 */
#include "Game/Skill/Effect/SkillEffectLaser.h"

#include "Engine/Platform/NotBuiltYet.h"

SkillEffectLaser* SkillEffectLaser::create(SkillEffectDelegate*, engine::Node*)
{
    NOT_BUILT_YET;
    return nullptr;
}

bool SkillEffectLaser::init()
{
    NOT_BUILT_YET;
    return false;
}

void SkillEffectLaser::onExit()
{
    NOT_BUILT_YET;
}

void SkillEffectLaser::refresh()
{
    NOT_BUILT_YET;
}

void SkillEffectLaser::completedAnimationSequenceNamed(const char*)
{
    NOT_BUILT_YET;
}

void SkillEffectLaser::startPlay(engine::Node*)
{
    NOT_BUILT_YET;
}

// Takes no tree, unlike startPlay, so the caller cannot choose which one to stop.
void SkillEffectLaser::stopPlay()
{
    NOT_BUILT_YET;
}

void SkillEffectLaser::skillStart()
{
    NOT_BUILT_YET;
}

void SkillEffectLaser::skillFinish()
{
    NOT_BUILT_YET;
}
