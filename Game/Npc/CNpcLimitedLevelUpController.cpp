/*
 * Shares one instance for the limited event, separate from the base class's own; the overrides run
 * the NOT_BUILT_YET marker and don't call the base versions.
 */
#include "Game/Npc/CNpcLimitedLevelUpController.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Library/Util/Lasting.h"

// Hides the static of the same name in the base: the class that the caller names decides which
// controller it gets.
CNpcLimitedLevelUpController* CNpcLimitedLevelUpController::sharedInstance()
{
    static Zentik::Lasting<CNpcLimitedLevelUpController> one;
    return one.get();
}

bool CNpcLimitedLevelUpController::skipEventByRc(const char*, int)
{
    NOT_BUILT_YET;
    return false;
}

void CNpcLimitedLevelUpController::onLevelup()
{
    NOT_BUILT_YET;
}

CLevelupDummyAreaBase* CNpcLimitedLevelUpController::getDummyAreaBase()
{
    NOT_BUILT_YET;
    return nullptr;
}

void CNpcLimitedLevelUpController::sendUpgrade(int, int, const char*)
{
    NOT_BUILT_YET;
}

void CNpcLimitedLevelUpController::tryLevelUp()
{
    NOT_BUILT_YET;
}

int CNpcLimitedLevelUpController::getCurrentTimeLimitedId()
{
    NOT_BUILT_YET;
    return 0;
}
