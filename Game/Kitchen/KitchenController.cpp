/*
 * Prepares the kitchen controller: its constructor sets the prefix for stored search keywords,
 * then starts the power update. The cooking, material, purchase and search methods report neutral
 * results.
 */
#include "Game/Kitchen/KitchenController.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Game/Kitchen/KitchenErrorCode.h"

KitchenController::KitchenController()
{
    // The prefix is set before startUpdatePower is called, so it is in place for all that follows
    // in construction.
    m_keyPrefix = "recentlySearchedCookbookKeywords_";
    startUpdatePower();
}

KitchenController::~KitchenController() = default;

void KitchenController::startUpdatePower()
{
    NOT_BUILT_YET;
}

void KitchenController::stopUpdatePower()
{
    NOT_BUILT_YET;
}

void KitchenController::updatePower(bool)
{
    NOT_BUILT_YET;
}

// The braces give a value-initialised code, the same for each cookbook, null included.
KitchenErrorCode KitchenController::canCook(const Cookbook*)
{
    NOT_BUILT_YET;
    return {};
}

void KitchenController::cook(const Cookbook*)
{
    NOT_BUILT_YET;
}

bool KitchenController::isMaterialAvailable(const Cookbook*)
{
    NOT_BUILT_YET;
    return false;
}

int KitchenController::getMaterialNum(int)
{
    NOT_BUILT_YET;
    return 0;
}

void KitchenController::saveKitchenCookState(int)
{
    NOT_BUILT_YET;
}

// The last parameter is a reference without a name, so the caller's int stays as it was.
KitchenErrorCode KitchenController::buyItemByRCorCoin(int, int, bool, int&)
{
    NOT_BUILT_YET;
    return {};
}

bool KitchenController::materialCanBuy(int)
{
    NOT_BUILT_YET;
    return false;
}

bool KitchenController::canMakeCookbookByRC(const Cookbook*)
{
    NOT_BUILT_YET;
    return false;
}

void KitchenController::requestLikeCookbook(int, bool)
{
    NOT_BUILT_YET;
}

bool KitchenController::searchCookBook(const std::string&, std::vector<int>&, bool)
{
    NOT_BUILT_YET;
    return false;
}
