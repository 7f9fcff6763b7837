/*
 * Defines LabBarnController's unlock and level-up methods, whose bodies run the NOT_BUILT_YET
 * marker. Each attempt to level up or spend an item answers false, and the counts are 0. No
 * attempt leads on to onLevelup().
 */
#include "Game/LabBarn/LabBarnController.h"

#include "Engine/Platform/NotBuiltYet.h"

bool LabBarnController::isUnlocked()
{
    NOT_BUILT_YET;
    return false;
}

int LabBarnController::getLevelToAppearance(int) const
{
    NOT_BUILT_YET;
    return 0;
}

bool LabBarnController::tryLabLevelUp()
{
    NOT_BUILT_YET;
    return false;
}

// Null goes back, so a caller must test it before passing it on as the machine's area.
AreaBase* LabBarnController::getDummyAreaBase()
{
    NOT_BUILT_YET;
    return nullptr;
}

int LabBarnController::useStoreItemToMachine(int, AreaBase*, engine::Node*)
{
    NOT_BUILT_YET;
    return 0;
}

bool LabBarnController::useGiftForLevelup(int, int)
{
    NOT_BUILT_YET;
    return false;
}

bool LabBarnController::useBarnItemForLevelup(int, int)
{
    NOT_BUILT_YET;
    return false;
}

bool LabBarnController::useLabStoreItemForLevelup(int, int)
{
    NOT_BUILT_YET;
    return false;
}

bool LabBarnController::buyItemForLevelup(int, int)
{
    NOT_BUILT_YET;
    return false;
}

// Separate from the two-argument overload, which does not forward here. Giving the bool a default
// value would make calls with two arguments ambiguous.
bool LabBarnController::buyItemForLevelup(int, int, bool)
{
    NOT_BUILT_YET;
    return false;
}

bool LabBarnController::levelupBySpendRC(int)
{
    NOT_BUILT_YET;
    return false;
}

void LabBarnController::onLevelup()
{
    NOT_BUILT_YET;
}

int LabBarnController::itemConsumedInLevelUp(int)
{
    NOT_BUILT_YET;
    return 0;
}

std::string LabBarnController::getName(bool) const
{
    NOT_BUILT_YET;
    return {};
}

bool LabBarnController::isFeatureUnlocked() const
{
    NOT_BUILT_YET;
    return false;
}
