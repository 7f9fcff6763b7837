/*
 * Builds a POST request that carries a store receipt, the player and the app to the payment
 * callback address. The constructor fills in the whole request, so the caller only has to send it.
 * The outcome reaches CPaymentService as true or false through the two overrides.
 */
#include "Game/Offers/Payment/SendPaidItemToUserAmazon.h"

#include "Game/Common/ConfigData.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Offers/Payment/CPaymentService.h"

SendPaidItemToUserAmazon::SendPaidItemToUserAmazon(const std::string& kind, const std::string& productId,
                                                   const std::string& amazonUserId, const std::string& receiptId,
                                                   const std::string& storeId)
{
    const ConfigData* const config = GlobalData::instance()->getConfigData();
    initWithUrl(config->getPaymentCallbackUrl());
    setRequestType("sendPaidItemToUser");
    setWebMethod(Zentik::WebMethodPost);
    addEntry("uid", GlobalData::instance()->getPlayerData()->getUid().c_str());
    addEntry("appid", config->getPaymentAppId().c_str());
    addEntry("vcurrency_key", kind.c_str());
    addEntry("product_id", productId.c_str());
    addEntry("amazon_user_id", amazonUserId.c_str());
    addEntry("appservid", config->getServerId().c_str());
    addEntry("receipt_id", receiptId.c_str());
    addEntry("amazoniap_version", "2.0");
    addThroughCargo("store_id", storeId.c_str());
    addCargoEntry();
}

// Reports success only when checkDelivered accepts the answer; an answer that it rejects produces
// no onPaymentResponse call here.
void SendPaidItemToUserAmazon::process(Zentik::IDataObject* root)
{
    if (checkDelivered(root))
        CPaymentService::instance()->onPaymentResponse(true);
}

void SendPaidItemToUserAmazon::onWebRequestFailed(Zentik::CWebRequestBase* request)
{
    // The base class handles the failure first, and only then does the payment service learn that
    // this purchase got no answer.
    CPaymentWebService::onWebRequestFailed(request);
    CPaymentService::instance()->onPaymentResponse(false);
}
