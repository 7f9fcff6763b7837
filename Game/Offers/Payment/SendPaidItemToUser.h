#pragma once

#include "Game/Offers/Payment/CPaymentWebService.h"

/// The payment channels that deliver through this request.
enum PAYMENT_TYPE : int
{
    PAYMENT_TYPE_NONE = 0,
    PAYMENT_TYPE_MM = 1, ///< the carrier's
    PAYMENT_TYPE_DEFAULT = 2
};

/// Has a bought item delivered to the player.
class SendPaidItemToUser : public CPaymentWebService
{
public:
    explicit SendPaidItemToUser(PAYMENT_TYPE type);

    void setPurchaseId(int id) { m_purchaseId = id; }
    void setPaymentType(PAYMENT_TYPE type) { m_paymentType = type; }
    /// The number under which CWebCachePayment keeps the delivery.
    void setContract(int number) { m_contract = number; }
    void addCommonEntry();

    using CWebService::process;
    void process(Zentik::IDataObject* root) override;

private:
    int m_purchaseId = 0;
    int m_contract = 0;
    PAYMENT_TYPE m_paymentType = PAYMENT_TYPE_NONE;
};
