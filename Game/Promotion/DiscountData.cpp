/*
 * Gives the game one shared DiscountData and answers questions about it. The queries return fixed
 * results: 0 for rates, false for conditions and an empty list for keys.
 */
#include "Game/Promotion/DiscountData.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Library/Util/Lasting.h"

DiscountData* DiscountData::sharedInstance()
{
    // A function-local static is constructed on the first call, and later calls get the same
    // object.
    static Zentik::Lasting<DiscountData> one;
    return one.get();
}

int DiscountData::getDiscountRate(int) const
{
    NOT_BUILT_YET;
    return 0;
}

std::vector<int> DiscountData::allKeys() const
{
    NOT_BUILT_YET;
    return {};
}

bool DiscountData::queryDiscountInfo(int, DiscountData::DiscountInfo&) const
{
    NOT_BUILT_YET;
    // The info argument is not written on this path, so a caller must test the result before
    // reading it.
    return false;
}

void DiscountData::clearDiscountInfo()
{
    NOT_BUILT_YET;
}

bool DiscountData::hasDiscountExpired()
{
    NOT_BUILT_YET;
    return false;
}

bool DiscountData::getDiscountRemainTime(std::string&)
{
    NOT_BUILT_YET;
    return false;
}

bool DiscountData::isNowDiscounting()
{
    NOT_BUILT_YET;
    // hasDiscountExpired() is false as well, so "not expired" must not be read as "a discount is
    // running".
    return false;
}

int DiscountData::findMaxNormalDiscountRate(int) const
{
    NOT_BUILT_YET;
    return 0;
}

bool DiscountData::bNoRCDiscount()
{
    NOT_BUILT_YET;
    return false;
}

bool DiscountData::bNoCoinsDiscount()
{
    NOT_BUILT_YET;
    return false;
}
