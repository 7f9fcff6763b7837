/*
 * Runs NOT_BUILT_YET in each method and ignores the arguments. create gives null and init false,
 * so a caller has to cope with getting no view.
 */
#include "Game/Skill/Cast/SkillBatch.h"

#include "Engine/Platform/NotBuiltYet.h"

SkillBatch* SkillBatch::create(AreaBase*, SkillControllerBase*)
{
    NOT_BUILT_YET;
    return nullptr;
}

bool SkillBatch::init(AreaBase*, SkillControllerBase*)
{
    NOT_BUILT_YET;
    return false;
}

bool SkillBatch::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void SkillBatch::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void SkillBatch::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

bool SkillBatch::tryPlayAnimalSkill(AreaBase*)
{
    NOT_BUILT_YET;
    return false;
}
