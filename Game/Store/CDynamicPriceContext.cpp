/*
 * Answers price lookups with null and the RC question with false, after NOT_BUILT_YET. A caller
 * must test the pointer before reading a price.
 */
#include "Game/Store/CDynamicPriceContext.h"

#include "Engine/Platform/NotBuiltYet.h"

void CDynamicPriceContext::parse(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

const DynamicPrice* CDynamicPriceContext::getDynamicPrice(int, int) const
{
    NOT_BUILT_YET;
    return nullptr;
}

bool CDynamicPriceContext::isDynamicPriceNeedRC(int) const
{
    NOT_BUILT_YET;
    return false;
}
