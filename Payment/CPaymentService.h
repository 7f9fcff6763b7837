#pragma once

class CPaymentInterface;
class StoreData;

/// Holds the platform store that packs are bought in. There is none: the publisher's service sells everything.
class CPaymentService
{
public:
    static CPaymentService* instance();

    static CPaymentInterface* createPayment() { return nullptr; }
    void init();
    CPaymentInterface* getPayment() const;
    void setPayment(CPaymentInterface* payment);

    // These do nothing without a store

    void checkOngoingPurchases();
    void loadStore();
    void setPurchaseUid(const char* uid);
    void doPurchase(StoreData* item, const char* extra);
    void onPaymentResponse(bool success);
};
