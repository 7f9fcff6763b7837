/*
 * Hands out one shared service through instance() and defines the calls that go to a platform
 * store. getPayment() gives null, so callers have to test the pointer.
 */
#include "Payment/CPaymentService.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Library/Util/Lasting.h"

CPaymentService* CPaymentService::instance()
{
    // A function-local static is set up at the first call, and only once even when several threads
    // arrive together.
    static Zentik::Lasting<CPaymentService> one;
    return one.get();
}

void CPaymentService::init()
{
    NOT_BUILT_YET;
}

CPaymentInterface* CPaymentService::getPayment() const
{
    NOT_BUILT_YET;
    return nullptr;
}

void CPaymentService::setPayment(CPaymentInterface*)
{
    NOT_BUILT_YET;
}

void CPaymentService::checkOngoingPurchases()
{
    NOT_BUILT_YET;
}

void CPaymentService::loadStore()
{
    NOT_BUILT_YET;
}

void CPaymentService::setPurchaseUid(const char*)
{
    NOT_BUILT_YET;
}

void CPaymentService::doPurchase(StoreData*, const char*)
{
    NOT_BUILT_YET;
}

void CPaymentService::onPaymentResponse(bool)
{
    NOT_BUILT_YET;
}
