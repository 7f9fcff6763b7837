/*
 * Runs NOT_BUILT_YET on construction, on a reply and on a failed request, without reading what is
 * passed in.
 */
#include "Game/Store/RefreshSpecialDeal.h"

#include "Engine/Platform/NotBuiltYet.h"

RefreshSpecialDeal::RefreshSpecialDeal(int)
{
    NOT_BUILT_YET;
}

void RefreshSpecialDeal::process(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void RefreshSpecialDeal::onWebRequestFailed(Zentik::CWebRequestBase*)
{
    NOT_BUILT_YET;
}
