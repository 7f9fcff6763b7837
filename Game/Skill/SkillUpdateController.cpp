/*
 * Gives access to one shared controller for skill level-ups and defines the ways to pay for one:
 * gifts, barn items, lab store items, purchases and coins. Each of these reports success through a
 * bool and answers false, so callers must not treat the level-up as paid. The texts for the
 * level-up window are empty strings.
 */
#include "Game/Skill/SkillUpdateController.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Library/Util/Lasting.h"

SkillUpdateController* SkillUpdateController::shared_instance()
{
    // Built on the first call and shared from then on; callers must not delete what they get.
    static Zentik::Lasting<SkillUpdateController> one;
    return one.get();
}

void SkillUpdateController::showLevelUp(SkillLevelUpCxt*)
{
    NOT_BUILT_YET;
}

void SkillUpdateController::clear()
{
    NOT_BUILT_YET;
}

bool SkillUpdateController::useGiftForLevelup(int, int)
{
    NOT_BUILT_YET;
    return false;
}

bool SkillUpdateController::useBarnItemForLevelup(int, int)
{
    NOT_BUILT_YET;
    return false;
}

bool SkillUpdateController::useLabStoreItemForLevelup(int, int)
{
    NOT_BUILT_YET;
    return false;
}

// Kept as a separate overload. A default value for the bool in the other one would make calls with
// two arguments ambiguous.
bool SkillUpdateController::buyItemForLevelup(int, int)
{
    NOT_BUILT_YET;
    return false;
}

bool SkillUpdateController::buyItemForLevelup(int, int, bool)
{
    NOT_BUILT_YET;
    return false;
}

bool SkillUpdateController::levelupBySpendRC(int)
{
    NOT_BUILT_YET;
    return false;
}

bool SkillUpdateController::skipEventByRc(const char*, int)
{
    NOT_BUILT_YET;
    return false;
}

bool SkillUpdateController::usCoinsForLevelup(int)
{
    NOT_BUILT_YET;
    return false;
}

void SkillUpdateController::onLevelup()
{
    NOT_BUILT_YET;
}

// Answers zero for any item, the same as SkillLevelUpCxt::itemConsumedInLevelUp.
int SkillUpdateController::itemConsumedInLevelUp(int)
{
    NOT_BUILT_YET;
    return 0;
}

void SkillUpdateController::onWillCraft(int)
{
    NOT_BUILT_YET;
}

std::string SkillUpdateController::getIconName() const
{
    NOT_BUILT_YET;
    return {};
}

std::string SkillUpdateController::getName(bool) const
{
    NOT_BUILT_YET;
    return {};
}

std::string SkillUpdateController::getLevelupTitle() const
{
    NOT_BUILT_YET;
    return {};
}
