/*
 * Sets up one shared controller for the levels of the pet slots, arranged like the one for the pet
 * house: sharedInstance() constructs it on first use, and the constructor creates a context and
 * registers the controller as its level-up callback. Both controllers use the class
 * CPetSystemLevelupContext, so a change there reaches both features. The remaining members are the
 * NOT_BUILT_YET macro, with a neutral value after it where a result is due.
 */
#include "Game/OuterMapObject/CPetSlotLevelupController.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Game/OuterMapObject/CPetSystemLevelupContext.h"
#include "Library/Util/Lasting.h"

CPetSlotLevelupController* CPetSlotLevelupController::sharedInstance()
{
    // Constructed on the first call, which also runs the constructor below and so creates the
    // context. Code that never asks for the controller never pays for either.
    static Zentik::Lasting<CPetSlotLevelupController> one;
    return one.get();
}

// A fresh context is adopted before the body runs, so m_context can be used there without a check.
// The object is separate from the pet house's context although the class is the same, which keeps
// the two levels apart.
CPetSlotLevelupController::CPetSlotLevelupController()
    : m_context(engine::Ref<CPetSystemLevelupContext>::adopt(new CPetSystemLevelupContext))
{
    // Passes the controller itself as the callback while it is still being constructed. The
    // context may keep it for later, but a call back at this moment would meet a controller whose
    // constructor hasn't finished.
    m_context->setFeatureLevelupCallback(this);
    NOT_BUILT_YET;
}

// Defaulted in this file because the full definition of CPetSystemLevelupContext is included here,
// and m_context gives up its reference to one.
CPetSlotLevelupController::~CPetSlotLevelupController() = default;

void CPetSlotLevelupController::tryLevelUp()
{
    NOT_BUILT_YET;
}

int CPetSlotLevelupController::getMaxLevel()
{
    NOT_BUILT_YET;
    return 0;
}

AreaBase* CPetSlotLevelupController::getDummyAreaBase()
{
    NOT_BUILT_YET;
    return nullptr;
}

void CPetSlotLevelupController::parseLevelUp(const char*, int)
{
    NOT_BUILT_YET;
}

void CPetSlotLevelupController::parseLevelUpData(const char*, int)
{
    NOT_BUILT_YET;
}

void CPetSlotLevelupController::addLevelupData(const char*, int)
{
    NOT_BUILT_YET;
}

void CPetSlotLevelupController::setCurrentLevel(int)
{
    NOT_BUILT_YET;
}

bool CPetSlotLevelupController::useGiftForLevelup(int, int)
{
    NOT_BUILT_YET;
    return false;
}

bool CPetSlotLevelupController::useBarnItemForLevelup(int, int)
{
    NOT_BUILT_YET;
    return false;
}

bool CPetSlotLevelupController::useLabStoreItemForLevelup(int, int)
{
    NOT_BUILT_YET;
    return false;
}

bool CPetSlotLevelupController::buyItemForLevelup(int, int)
{
    NOT_BUILT_YET;
    return false;
}

bool CPetSlotLevelupController::buyItemForLevelup(int, int, bool)
{
    NOT_BUILT_YET;
    return false;
}

bool CPetSlotLevelupController::levelupBySpendRC(int)
{
    NOT_BUILT_YET;
    return false;
}

bool CPetSlotLevelupController::usCoinsForLevelup(int)
{
    NOT_BUILT_YET;
    return false;
}

void CPetSlotLevelupController::onLevelup()
{
    NOT_BUILT_YET;
}

int CPetSlotLevelupController::itemConsumedInLevelUp(int)
{
    NOT_BUILT_YET;
    return 0;
}

std::string CPetSlotLevelupController::getIconName() const
{
    NOT_BUILT_YET;
    return {};
}

std::string CPetSlotLevelupController::getName(bool) const
{
    NOT_BUILT_YET;
    return {};
}

std::string CPetSlotLevelupController::getLevelupTitle() const
{
    NOT_BUILT_YET;
    return {};
}

std::string CPetSlotLevelupController::getLevelupSubtitle() const
{
    NOT_BUILT_YET;
    return {};
}

bool CPetSlotLevelupController::isFeatureUnlocked() const
{
    NOT_BUILT_YET;
    return false;
}

void CPetSlotLevelupController::onProductPurchased(int, const std::string&)
{
    NOT_BUILT_YET;
}
