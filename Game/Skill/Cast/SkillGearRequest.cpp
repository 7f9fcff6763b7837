/*
 * Carries a SkillGear for a skill request, with a setter, a getter and a process step for the
 * reply object. The bodies keep nothing, so getSkillGear gives null even after setSkillGear.
 */
#include "Game/Skill/Cast/SkillGearRequest.h"

#include "Engine/Platform/NotBuiltYet.h"

// There is no initializer list, so the base and the members start with their own defaults and the
// int goes no further.
SkillGearRequest::SkillGearRequest(int)
{
    NOT_BUILT_YET;
}

SkillGearRequest::~SkillGearRequest() = default;

void SkillGearRequest::setSkillGear(SkillGear*)
{
    NOT_BUILT_YET;
}

SkillGear* SkillGearRequest::getSkillGear() const
{
    NOT_BUILT_YET;
    return nullptr;
}

void SkillGearRequest::process(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}
