/*
 * Runs the market's level-up through one shared controller that owns two contexts, a normal and a
 * rare one. Both are made by makeContext() while the controller is being built, and both get the
 * controller as their callback. Callers reach the controller through sharedInstance() and pick a
 * context with getLevelupContext(). The other methods are the NOT_BUILT_YET marker, followed by a
 * neutral result where one is due.
 */
#include "Game/MapObject/Upgrade/MarketLevelupController.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Game/MapObject/Upgrade/MarketLevelupContext.h"
#include "Library/Util/Lasting.h"

namespace
{
// Gives both contexts the same start, level 0 for the initial and the current level, so they
// differ only in the flag. The callback is the controller, which is still under construction at
// this point; it may be remembered here but not called.
engine::Ref<MarketLevelupContext> makeContext(bool normal, IFeatureLevelupCallback* callback)
{
    // adopt() takes charge of the new object at once, so the Ref already owns it while the setters
    // below run.
    const auto context = engine::Ref<MarketLevelupContext>::adopt(new MarketLevelupContext(normal));
    context->setInitLevel(0);
    context->setCurrentLevel(0);
    context->setFeatureLevelupCallback(callback);
    return context;
}
}

MarketLevelupController* MarketLevelupController::sharedInstance()
{
    // Created on the first call and shared by all later ones. The constructor must not come back
    // here, as it runs within that first call.
    static Zentik::Lasting<MarketLevelupController> one;
    return one.get();
}

// The flag decides the role: true makes the normal context, false the rare one. Keep it in step
// with getLevelupContext(), which uses the same meaning.
MarketLevelupController::MarketLevelupController()
    : m_normalContext(makeContext(true, this)), m_rareContext(makeContext(false, this))
{
}

MarketLevelupController::~MarketLevelupController() = default;

void MarketLevelupController::parseLevelUp(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

bool MarketLevelupController::checkWillLevelUp(const char*)
{
    NOT_BUILT_YET;
    // The text argument is not read, so the answer is the same for null, empty and filled strings.
    return false;
}

void MarketLevelupController::tryLevelUp(const char*)
{
    NOT_BUILT_YET;
}

bool MarketLevelupController::getIsNormal() const
{
    NOT_BUILT_YET;
    return false;
}

MarketLevelupContext* MarketLevelupController::getLevelupContext(bool normal) const
{
    // The pointer is lent: the controller keeps the Ref, so a caller must not delete it. Passing
    // true gives m_normalContext, false m_rareContext.
    return normal ? m_normalContext.get() : m_rareContext.get();
}

int MarketLevelupController::getMaxLevel() const
{
    NOT_BUILT_YET;
    return 0;
}

CLevelupDummyAreaBase* MarketLevelupController::getDummyAreaBase()
{
    NOT_BUILT_YET;
    // Null, so test the result before calling anything on it.
    return nullptr;
}

bool MarketLevelupController::useGiftForLevelup(int, int)
{
    NOT_BUILT_YET;
    return false;
}

bool MarketLevelupController::useBarnItemForLevelup(int, int)
{
    NOT_BUILT_YET;
    return false;
}

bool MarketLevelupController::useLabStoreItemForLevelup(int, int)
{
    NOT_BUILT_YET;
    return false;
}

bool MarketLevelupController::buyItemForLevelup(int, int)
{
    NOT_BUILT_YET;
    return false;
}

// A separate overload, not a default argument: a call with two values goes to the function above
// and does not pass through this one.
bool MarketLevelupController::buyItemForLevelup(int, int, bool)
{
    NOT_BUILT_YET;
    return false;
}

bool MarketLevelupController::levelupBySpendRC(int)
{
    NOT_BUILT_YET;
    return false;
}

bool MarketLevelupController::usCoinsForLevelup(int)
{
    NOT_BUILT_YET;
    return false;
}

void MarketLevelupController::onLevelup()
{
    NOT_BUILT_YET;
}

// Answers for itself and asks neither context, though MarketLevelupContext has a method of the
// same name.
int MarketLevelupController::itemConsumedInLevelUp(int)
{
    NOT_BUILT_YET;
    return 0;
}

std::string MarketLevelupController::getIconName() const
{
    NOT_BUILT_YET;
    return {};
}

std::string MarketLevelupController::getName(bool) const
{
    NOT_BUILT_YET;
    return {};
}

std::string MarketLevelupController::getLevelupTitle() const
{
    NOT_BUILT_YET;
    return {};
}

void MarketLevelupController::sendMarketLevelUpRequest(int, int, const char*)
{
    NOT_BUILT_YET;
}
