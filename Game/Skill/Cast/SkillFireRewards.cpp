/*
 * Holds the SkillFire methods for collecting and rewards, apart from those for touches and the
 * laser. Each runs NOT_BUILT_YET and sets no member, so their order makes no difference.
 */
#include "Game/Skill/Cast/SkillFire.h"

#include "Engine/Platform/NotBuiltYet.h"

void SkillFire::runProduceCollects()
{
    NOT_BUILT_YET;
}

void SkillFire::doCollect()
{
    NOT_BUILT_YET;
}

void SkillFire::runCoinAnim(int)
{
    NOT_BUILT_YET;
}

void SkillFire::runSeedCollectAnim()
{
    NOT_BUILT_YET;
}

void SkillFire::removeTreeAnim()
{
    NOT_BUILT_YET;
}

void SkillFire::removeTargetFromMap()
{
    NOT_BUILT_YET;
}

void SkillFire::showRewardDetailPanel()
{
    NOT_BUILT_YET;
}

void SkillFire::removeRewardDetailPanel()
{
    NOT_BUILT_YET;
}

void SkillFire::showNotEnoughRareSeedAlert(engine::Object*)
{
    NOT_BUILT_YET;
}
