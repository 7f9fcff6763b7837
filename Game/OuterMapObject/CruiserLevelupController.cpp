/*
 * Sets up one shared controller for the levels of the cruiser. The first sharedInstance() call
 * constructs it, and the constructor creates a CruiserLevelupContext, gives it a starting level
 * and registers the controller as its level-up callback. parseLevelUp(), defined in
 * CruiserLevelupControllerData.cpp, later fills that same context from a data document. The
 * remaining members are the NOT_BUILT_YET macro, with a neutral value after it where a result is
 * due.
 */
#include "Game/OuterMapObject/CruiserLevelupController.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Game/OuterMapObject/CruiserLevelupContext.h"
#include "Library/Util/Lasting.h"

CruiserLevelupController* CruiserLevelupController::sharedInstance()
{
    // One controller serves the whole program, and with it one context. Data parsed for another
    // player therefore replaces what the context held before, instead of standing beside it.
    static Zentik::Lasting<CruiserLevelupController> one;
    return one.get();
}

// Creates the context first, so that parseLevelUp() and the other users of m_context can count on
// it without a null check.
CruiserLevelupController::CruiserLevelupController()
    : m_context(engine::Ref<CruiserLevelupContext>::adopt(new CruiserLevelupContext))
{
    // The initial level is set before the callback is registered, so the controller isn't yet
    // known to the context while this value changes.
    m_context->setInitLevel(0);
    m_context->setFeatureLevelupCallback(this);
}

// Defaulted here, where CruiserLevelupContext is a complete type, because m_context gives up its
// reference to one.
CruiserLevelupController::~CruiserLevelupController() = default;

void CruiserLevelupController::tryLevelUp()
{
    NOT_BUILT_YET;
}

int CruiserLevelupController::getMaxLevel()
{
    NOT_BUILT_YET;
    return 0;
}

AreaBase* CruiserLevelupController::getDummyAreaBase()
{
    NOT_BUILT_YET;
    return nullptr;
}

bool CruiserLevelupController::useGiftForLevelup(int, int)
{
    NOT_BUILT_YET;
    return false;
}

bool CruiserLevelupController::useBarnItemForLevelup(int, int)
{
    NOT_BUILT_YET;
    return false;
}

bool CruiserLevelupController::useLabStoreItemForLevelup(int, int)
{
    NOT_BUILT_YET;
    return false;
}

bool CruiserLevelupController::buyItemForLevelup(int, int)
{
    NOT_BUILT_YET;
    return false;
}

bool CruiserLevelupController::buyItemForLevelup(int, int, bool)
{
    NOT_BUILT_YET;
    return false;
}

bool CruiserLevelupController::levelupBySpendRC(int)
{
    NOT_BUILT_YET;
    return false;
}

void CruiserLevelupController::onLevelup()
{
    NOT_BUILT_YET;
}

int CruiserLevelupController::itemConsumedInLevelUp(int)
{
    NOT_BUILT_YET;
    return 0;
}

std::string CruiserLevelupController::getIconName() const
{
    NOT_BUILT_YET;
    return {};
}

std::string CruiserLevelupController::getName(bool) const
{
    NOT_BUILT_YET;
    return {};
}

std::string CruiserLevelupController::getLevelupTitle() const
{
    NOT_BUILT_YET;
    return {};
}

std::string CruiserLevelupController::getLevelupSubtitle() const
{
    NOT_BUILT_YET;
    return {};
}

bool CruiserLevelupController::isFeatureUnlocked() const
{
    NOT_BUILT_YET;
    return false;
}
