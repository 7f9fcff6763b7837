/*
 * Holds the interface for special deals: items with prices, daily and weekly purchase counts,
 * refresh costs and the snapshot of a purchase. The setters and adders store nothing, and the
 * queries answer 0, false, null or an empty PayMethod for every id. A value set here is therefore
 * not read back: after setDailyHistory with 3, getDailyHistory still returns 0.
 */
#include "Game/Store/SpecialDealContext.h"

#include "Engine/Platform/NotBuiltYet.h"

void SpecialDealItem::addPrice(const char*, int)
{
    NOT_BUILT_YET;
}

// The result is false and neither the currency nor the amount is assigned. Read the two outputs
// only after a true result, or initialise them first.
bool SpecialDealItem::getPrice(int, USER_PROPERTY_TYPE&, int&) const
{
    NOT_BUILT_YET;
    return false;
}

SpecialDealContext::SpecialDealContext()
{
    NOT_BUILT_YET;
}

SpecialDealContext::~SpecialDealContext() = default;

int SpecialDealContext::getDailyHistory(int) const
{
    NOT_BUILT_YET;
    return 0;
}

void SpecialDealContext::setDailyHistory(int, int)
{
    NOT_BUILT_YET;
}

// Returns 0 rather than a running total, whatever amount is added; addWeeklyHistory does the same.
int SpecialDealContext::addDailyHistory(int, int)
{
    NOT_BUILT_YET;
    return 0;
}

int SpecialDealContext::getWeeklyHistory(int) const
{
    NOT_BUILT_YET;
    return 0;
}

void SpecialDealContext::setWeeklyHistory(int, int)
{
    NOT_BUILT_YET;
}

int SpecialDealContext::addWeeklyHistory(int, int)
{
    NOT_BUILT_YET;
    return 0;
}

bool SpecialDealContext::isItemDailySDItem(int) const
{
    NOT_BUILT_YET;
    return false;
}

bool SpecialDealContext::isItemWeeklySDItem(int) const
{
    NOT_BUILT_YET;
    return false;
}

bool SpecialDealContext::isItemSpecialDealItem(int) const
{
    NOT_BUILT_YET;
    return false;
}

// Passing the unique_ptr by value moves ownership in at the call. The parameter isn't kept, so the
// item is destroyed along with it, and a raw pointer that the caller took beforehand dangles
// afterwards.
void SpecialDealContext::addSpecialDealItem(int, std::unique_ptr<SpecialDealItem>)
{
    NOT_BUILT_YET;
}

// Null for every id, including one just passed to addSpecialDealItem, so test the pointer before
// asking the item for a price.
SpecialDealItem* SpecialDealContext::getSpecialDealItem(int) const
{
    NOT_BUILT_YET;
    return nullptr;
}

int SpecialDealContext::getBuyLimitTimes(int) const
{
    NOT_BUILT_YET;
    return 0;
}

// False for every item, independent of getBuyLimitTimes, which returns 0. A limit of 0 therefore
// doesn't count as reached here.
bool SpecialDealContext::isBoughtLimitReached(int, bool) const
{
    NOT_BUILT_YET;
    return false;
}

void SpecialDealContext::addRefreshCosts(int, const char*, int)
{
    NOT_BUILT_YET;
}

// Null on each call; a caller must test it before reading a cost.
const PayMethod* SpecialDealContext::getCurrentRefreshCosts() const
{
    NOT_BUILT_YET;
    return nullptr;
}

bool SpecialDealContext::isDailyRefreshLimitReached() const
{
    NOT_BUILT_YET;
    return false;
}

// This form reports through its two references and leaves both unassigned, so the caller's values
// survive the call. The overload below returns a value-initialised PayMethod instead, and the two
// don't call each other.
void SpecialDealContext::getPayment(int, SpecialDealType, USER_PROPERTY_TYPE&, int&) const
{
    NOT_BUILT_YET;
}

PayMethod SpecialDealContext::getPayment(int, SpecialDealType) const
{
    NOT_BUILT_YET;
    return {};
}

void SpecialDealContext::recordSnapShot(int, SpecialDealType)
{
    NOT_BUILT_YET;
}

void SpecialDealContext::resetSnapShot()
{
    NOT_BUILT_YET;
}

void SpecialDealContext::requestBuySpecialDealItem(int, bool, AreaBase*)
{
    NOT_BUILT_YET;
}

void SpecialDealContext::clearData(bool)
{
    NOT_BUILT_YET;
}

void SpecialDealContext::clear()
{
    NOT_BUILT_YET;
}
