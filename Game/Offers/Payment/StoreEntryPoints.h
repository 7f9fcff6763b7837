#pragma once

#include "Engine/Platform/Java.h"
#include "Game/Offers/Payment/CPaymentInterface.h"
#include "Game/Offers/Payment/CPaymentService.h"

// How the answers of a store's Java class reach its handler. They come on threads of the store's, and go nowhere while
// another store sells, or none.

template <class Handler>
void passPurchase(JNIEnv* environment, jstring product, jint status, jboolean success, jstring order, jstring payload)
{
    CPaymentInterface* const store = CPaymentService::instance()->getPayment();
    if (!dynamic_cast<Handler*>(store) || (success && status != IAPStatusAnswered))
        return;
    store->addIAPResponse({.response = success ? IAPResponsePaid : IAPResponseFailed,
                           .status = static_cast<IAPStatus>(status),
                           .productId = engine::java::text(environment, product),
                           .payload = engine::java::text(environment, payload),
                           .order = engine::java::text(environment, order)});
}

template <class Handler> void passPrices(JNIEnv* environment, jstring prices)
{
    CPaymentInterface* const store = CPaymentService::instance()->getPayment();
    if (dynamic_cast<Handler*>(store))
        store->addIAPResponse({.response = IAPResponsePrices, .prices = engine::java::text(environment, prices)});
}
