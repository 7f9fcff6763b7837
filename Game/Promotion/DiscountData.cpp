#include "Game/Promotion/DiscountData.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Library/Util/Lasting.h"

DiscountData* DiscountData::sharedInstance()
{
    static Zentik::Lasting<DiscountData> one;
    return one.get();
}

int DiscountData::getDiscountRate(int) const
{
    NOT_BUILT_YET;
    return 0;
}
