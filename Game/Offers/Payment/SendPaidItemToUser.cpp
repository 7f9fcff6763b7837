/*
 * Reports a payment to the callback address by POST and handles the answer. The payment type given
 * at construction picks the address and later, in addCommonEntry, the matching app id, so the two
 * belong together.
 */
#include "Game/Offers/Payment/SendPaidItemToUser.h"

#include "Game/Common/ConfigData.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Offers/Payment/CWebCachePayment.h"

SendPaidItemToUser::SendPaidItemToUser(PAYMENT_TYPE type) : m_paymentType(type)
{
    const ConfigData* const config = GlobalData::instance()->getConfigData();
    if (type == PAYMENT_TYPE_MM)
        initWithUrl(config->getMMPaymentCallbackUrl());
    else if (type == PAYMENT_TYPE_DEFAULT)
        initWithUrl(config->getPaymentCallbackUrl());
    setRequestType("sendPaidItemToUser");
    setWebMethod(Zentik::WebMethodPost);
}

void SendPaidItemToUser::addCommonEntry()
{
    const ConfigData* const config = GlobalData::instance()->getConfigData();
    addEntry("uid", GlobalData::instance()->getPlayerData()->getUid().c_str());
    if (m_paymentType == PAYMENT_TYPE_MM)
        addEntry("appid", config->getMMPaymentAppId().c_str());
    else if (m_paymentType == PAYMENT_TYPE_DEFAULT)
        addEntry("appid", config->getPaymentAppId().c_str());
}

void SendPaidItemToUser::process(Zentik::IDataObject* root)
{
    const bool isDelivered = checkDelivered(root);
    // Both outcomes are passed on, but the contract leaves the payment cache only after a
    // confirmed delivery. After a failure it stays there.
    QMUtils::onPaymentResponse(isDelivered, m_purchaseId);
    if (isDelivered)
        CWebCachePayment::sharedWebCachePayment()->removeContract(m_contract);
}
