/*
 * Runs NOT_BUILT_YET in each method and keeps no state between calls. create gives null and init
 * false, for any target and controller.
 */
#include "Game/Skill/Cast/SkillBeeView.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Game/Skill/Effect/SkillEffectDelegate.h"
#include "Game/Skill/SkillManager.h"

SkillBeeView* SkillBeeView::create(AreaBase*, SkillControllerBase*)
{
    NOT_BUILT_YET;
    return nullptr;
}

bool SkillBeeView::init(SkillId, AreaBase*, SkillControllerBase*)
{
    NOT_BUILT_YET;
    return false;
}

void SkillBeeView::runHoneyAnim()
{
    NOT_BUILT_YET;
}

// False leaves the touch unclaimed, so by the usual rule for single touches no move or end
// follows.
bool SkillBeeView::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void SkillBeeView::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void SkillBeeView::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void SkillBeeView::onSkillEffectStatus(SkillEffectBase*, SkillEffectStatus)
{
    NOT_BUILT_YET;
}

void SkillBeeView::popHoney()
{
    NOT_BUILT_YET;
}
