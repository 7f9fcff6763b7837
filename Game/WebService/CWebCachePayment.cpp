#include "Game/WebService/CWebCachePayment.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Game/WebService/Delegate/SendPaidItemToUser.h"
#include "Library/Util/Lasting.h"

CWebCachePayment* CWebCachePayment::sharedWebCachePayment()
{
    static Zentik::Lasting<CWebCachePayment> one;
    return one.get();
}

void CWebCachePayment::saveContract(const std::map<std::string, std::string>&, PAYMENT_TYPE)
{
    NOT_BUILT_YET;
}

void CWebCachePayment::removeContract()
{
    NOT_BUILT_YET;
}

void CWebCachePayment::loadCachedContract()
{
    NOT_BUILT_YET;
}
