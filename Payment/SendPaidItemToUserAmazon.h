/*
 * Declares a payment request built from a product, an Amazon user and a receipt.
 */
#pragma once

#include "Game/WebService/CPaymentWebService.h"
#include "Game/WebService/CWebService.h"

namespace Zentik
{
class IDataObject;
}

/// Has the payment server check an Amazon receipt and deliver what it is for.
class SendPaidItemToUserAmazon : public CPaymentWebService
{
public:
    SendPaidItemToUserAmazon(const char* kind, const char* productId, const char* amazonUserId, const char* receiptId,
                             const char* storeId);
    // A literal 0 as the last argument picks this overload, because int matches exactly while a
    // null pointer needs a conversion.
    SendPaidItemToUserAmazon(const char* kind, const char* productId, const char* amazonUserId, const char* receiptId,
                             int storeId);
    using CWebService::process;
    // Without the using line above, this override would hide the other process() overloads of
    // CWebService.
    void process(Zentik::IDataObject* root) override;

protected:
    void SendPaidItemCommon(const char* kind, const char* productId, const char* amazonUserId, const char* receiptId);
};
