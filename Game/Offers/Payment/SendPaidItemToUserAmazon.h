#pragma once

#include "Game/Offers/Payment/CPaymentWebService.h"

#include <string>

/// Has the payment server check an Amazon receipt and deliver what it is for.
class SendPaidItemToUserAmazon : public CPaymentWebService
{
public:
    /// The last text is an item, or what else the purchase was for.
    SendPaidItemToUserAmazon(const std::string& kind, const std::string& productId, const std::string& amazonUserId,
                             const std::string& receiptId, const std::string& storeId);
    using CWebService::process;
    void process(Zentik::IDataObject* root) override;
    void onWebRequestFailed(Zentik::CWebRequestBase* request) override;
};
