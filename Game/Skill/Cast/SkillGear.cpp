/*
 * Runs NOT_BUILT_YET in each method but the destructor. Those with a result then give a fixed one,
 * null, false or 0, whatever the machine, and the others end there.
 */
#include "Game/Skill/Cast/SkillGear.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Game/Skill/Effect/SkillEffectDelegate.h"

SkillGear* SkillGear::create(AreaBase*, SkillControllerBase*)
{
    NOT_BUILT_YET;
    return nullptr;
}

SkillGear::~SkillGear() = default;

bool SkillGear::init(AreaBase*, SkillControllerBase*)
{
    NOT_BUILT_YET;
    return false;
}

void SkillGear::stopEffect(SkillEffectTag)
{
    NOT_BUILT_YET;
}

// False means that the touch isn't taken, so this view normally gets no move or end for it.
bool SkillGear::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void SkillGear::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void SkillGear::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void SkillGear::clickedButtonAtIndex(int, QMAlertWindow*)
{
    NOT_BUILT_YET;
}

int SkillGear::getProductId()
{
    NOT_BUILT_YET;
    return 0;
}

void SkillGear::getGotResponds(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void SkillGear::collectProducts()
{
    NOT_BUILT_YET;
}

void SkillGear::callSettle()
{
    NOT_BUILT_YET;
}

void SkillGear::runAnimation()
{
    NOT_BUILT_YET;
}

void SkillGear::tryPlayMachineSkill()
{
    NOT_BUILT_YET;
}

// By the header's rule only true refuses a tap, and the answer here is false.
bool SkillGear::isInBlackListAndValid()
{
    NOT_BUILT_YET;
    return false;
}
