/*
 * Sets up one shared controller for the levels of the pet house and ties it to a context of its
 * own. The first sharedInstance() call constructs the controller, whose constructor creates a
 * CPetSystemLevelupContext and registers the controller as that context's level-up callback. The
 * remaining members are the NOT_BUILT_YET macro, with false, 0, null or an empty string after it
 * where a result is due.
 */
#include "Game/OuterMapObject/CPetHouseLevelupController.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Game/OuterMapObject/CPetSystemLevelupContext.h"
#include "Library/Util/Lasting.h"

CPetHouseLevelupController* CPetHouseLevelupController::sharedInstance()
{
    // Constructed on the first call and shared from then on. The constructor must not call
    // sharedInstance() itself, because entering the initialisation of a function-local static
    // again while it is still running is undefined behaviour.
    static Zentik::Lasting<CPetHouseLevelupController> one;
    return one.get();
}

// The context is created in the initialiser list, so m_context already points to it when the body
// uses it. It belongs to this controller alone: the pet slots create another object of the same
// class, and the two don't share a level.
CPetHouseLevelupController::CPetHouseLevelupController()
    : m_context(engine::Ref<CPetSystemLevelupContext>::adopt(new CPetSystemLevelupContext))
{
    // From here the two refer to each other: the controller holds the context, and the context has
    // the controller as its callback. The registration comes last because `this` is handed out
    // during construction, so whatever the callback may touch has to be set up before it.
    m_context->setFeatureLevelupCallback(this);
}

// Defaulted here and not inline, because CPetSystemLevelupContext is a complete type in this file
// when the reference in m_context is given up.
CPetHouseLevelupController::~CPetHouseLevelupController() = default;

void CPetHouseLevelupController::tryLevelUp()
{
    NOT_BUILT_YET;
}

int CPetHouseLevelupController::getMaxLevel()
{
    NOT_BUILT_YET;
    return 0;
}

AreaBase* CPetHouseLevelupController::getDummyAreaBase()
{
    NOT_BUILT_YET;
    return nullptr;
}

void CPetHouseLevelupController::parseLevelUp(const char*, int)
{
    NOT_BUILT_YET;
}

void CPetHouseLevelupController::parseLevelUpData(const char*, int)
{
    NOT_BUILT_YET;
}

void CPetHouseLevelupController::addLevelupData(const char*, int)
{
    NOT_BUILT_YET;
}

void CPetHouseLevelupController::setCurrentLevel(int)
{
    NOT_BUILT_YET;
}

bool CPetHouseLevelupController::useGiftForLevelup(int, int)
{
    NOT_BUILT_YET;
    return false;
}

bool CPetHouseLevelupController::useBarnItemForLevelup(int, int)
{
    NOT_BUILT_YET;
    return false;
}

bool CPetHouseLevelupController::useLabStoreItemForLevelup(int, int)
{
    NOT_BUILT_YET;
    return false;
}

bool CPetHouseLevelupController::buyItemForLevelup(int, int)
{
    NOT_BUILT_YET;
    return false;
}

bool CPetHouseLevelupController::buyItemForLevelup(int, int, bool)
{
    NOT_BUILT_YET;
    return false;
}

bool CPetHouseLevelupController::levelupBySpendRC(int)
{
    NOT_BUILT_YET;
    return false;
}

void CPetHouseLevelupController::onLevelup()
{
    NOT_BUILT_YET;
}

int CPetHouseLevelupController::itemConsumedInLevelUp(int)
{
    NOT_BUILT_YET;
    return 0;
}

std::string CPetHouseLevelupController::getIconName() const
{
    NOT_BUILT_YET;
    return {};
}

std::string CPetHouseLevelupController::getName(bool) const
{
    NOT_BUILT_YET;
    return {};
}

std::string CPetHouseLevelupController::getLevelupTitle() const
{
    NOT_BUILT_YET;
    return {};
}

std::string CPetHouseLevelupController::getLevelupSubtitle() const
{
    NOT_BUILT_YET;
    return {};
}

bool CPetHouseLevelupController::isFeatureUnlocked() const
{
    NOT_BUILT_YET;
    return false;
}
