/*
 * Hands out one shared controller through sharedInstance(). The other methods, apart from the
 * defaulted destructor, run the NOT_BUILT_YET marker, and those with a result return a neutral
 * value: false for the spending calls, 0 for counts and levels, empty strings for texts, null for
 * the area base.
 */
#include "Game/Npc/CNpcLevelUpController.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Library/Util/Lasting.h"

// The holder is a function-local static, so it is constructed at the first call, once even if
// threads race for it. CNpcLimitedLevelUpController has a holder of its own, so the two classes
// share no instance.
CNpcLevelUpController* CNpcLevelUpController::sharedInstance()
{
    static Zentik::Lasting<CNpcLevelUpController> one;
    return one.get();
}

CNpcLevelUpController::CNpcLevelUpController()
{
    NOT_BUILT_YET;
}

CNpcLevelUpController::~CNpcLevelUpController() = default;

bool CNpcLevelUpController::useGiftForLevelup(int, int)
{
    NOT_BUILT_YET;
    return false;
}

bool CNpcLevelUpController::useBarnItemForLevelup(int, int)
{
    NOT_BUILT_YET;
    return false;
}

bool CNpcLevelUpController::useLabStoreItemForLevelup(int, int)
{
    NOT_BUILT_YET;
    return false;
}

bool CNpcLevelUpController::buyItemForLevelup(int, int)
{
    NOT_BUILT_YET;
    return false;
}

// Stands apart from the two-argument overload: neither calls the other.
bool CNpcLevelUpController::buyItemForLevelup(int, int, bool)
{
    NOT_BUILT_YET;
    return false;
}

bool CNpcLevelUpController::levelupBySpendRC(int)
{
    NOT_BUILT_YET;
    return false;
}

bool CNpcLevelUpController::skipEventByRc(const char*, int)
{
    NOT_BUILT_YET;
    return false;
}

void CNpcLevelUpController::onLevelup()
{
    NOT_BUILT_YET;
}

int CNpcLevelUpController::itemConsumedInLevelUp(int)
{
    NOT_BUILT_YET;
    return 0;
}

std::string CNpcLevelUpController::getIconName() const
{
    NOT_BUILT_YET;
    return {};
}

std::string CNpcLevelUpController::getName(bool) const
{
    NOT_BUILT_YET;
    return {};
}

std::string CNpcLevelUpController::getLevelupTitle() const
{
    NOT_BUILT_YET;
    return {};
}

std::string CNpcLevelUpController::getLevelupSubtitle() const
{
    NOT_BUILT_YET;
    return {};
}

CLevelupDummyAreaBase* CNpcLevelUpController::getDummyAreaBase()
{
    NOT_BUILT_YET;
    return nullptr;
}

void CNpcLevelUpController::sendUpgrade(int, int, const char*)
{
    NOT_BUILT_YET;
}

void CNpcLevelUpController::tryLevelUp()
{
    NOT_BUILT_YET;
}

void CNpcLevelUpController::setCurrentLevel(int)
{
    NOT_BUILT_YET;
}

void CNpcLevelUpController::updateRequiredInfo()
{
    NOT_BUILT_YET;
}

void CNpcLevelUpController::parseLevelUp(const char*, int)
{
    NOT_BUILT_YET;
}

void CNpcLevelUpController::parseLevelUpData(const char*, int)
{
    NOT_BUILT_YET;
}

void CNpcLevelUpController::addLevelupData(const char*, int)
{
    NOT_BUILT_YET;
}

int CNpcLevelUpController::getMaxLevel() const
{
    NOT_BUILT_YET;
    return 0;
}

// Neither reference is written, so the caller's two integers keep the values that they had before
// the call.
void CNpcLevelUpController::getUnlockLevelStar(int&, int&, bool)
{
    NOT_BUILT_YET;
}
