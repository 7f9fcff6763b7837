#pragma once

#include "Engine/Base/Object.h"
#include "Game/Offers/Payment/CPaymentInterface.h"

class StoreData;

/// Holds the platform store that packs are bought in. There is none: the publisher's service sells everything.
class CPaymentService
{
public:
    static CPaymentService* instance();

    static CPaymentInterface* createPayment() { return nullptr; }
    void init() { setPayment(createPayment()); }
    CPaymentInterface* getPayment() const { return m_payment; }
    void setPayment(CPaymentInterface* payment) { m_payment = payment; }

    // These do nothing without a store

    void checkOngoingPurchases();
    void loadStore();
    void setPurchaseUid(const char* uid);
    void doPurchase(StoreData* item, const char* extra);
    /// The server has checked a receipt.
    void onPaymentResponse(bool success);

private:
    engine::Ref<CPaymentInterface> m_payment;
};
