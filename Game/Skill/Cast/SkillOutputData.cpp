/*
 * Answers queries about a skill's output with fixed neutral values: init reports false, the
 * numbers are zero and the id lists stay as the caller passed them.
 */
#include "Game/Skill/Cast/SkillOutputData.h"

#include "Engine/Platform/NotBuiltYet.h"

bool SkillOutputData::init(engine::Dictionary*)
{
    NOT_BUILT_YET;
    return false;
}

int SkillOutputData::getValue() const
{
    NOT_BUILT_YET;
    return 0;
}

// The result comes back through the reference, and the list is neither cleared nor filled here. A
// caller that passes in 3 and 7 still holds 3 and 7 afterwards.
void SkillOutputData::getTargetId(std::vector<int>&) const
{
    NOT_BUILT_YET;
}

void SkillOutputData::getBlackIds(std::vector<int>&) const
{
    NOT_BUILT_YET;
}

int SkillOutputData::getNum() const
{
    NOT_BUILT_YET;
    return 0;
}

// The integer 0 converts to 0.0f on return.
float SkillOutputData::getExtraCoinRate() const
{
    NOT_BUILT_YET;
    return 0;
}
