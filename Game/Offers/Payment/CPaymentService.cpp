/*
 * Passes payment calls on to the store that is set and drops them when there is none.
 */
#include "Game/Offers/Payment/CPaymentService.h"

#include "Game/Common/StoreData.h"
#include "Library/Util/Lasting.h"

CPaymentService* CPaymentService::instance()
{
    static Zentik::Lasting<CPaymentService> one;
    return one.get();
}

void CPaymentService::checkOngoingPurchases()
{
    if (m_payment)
        m_payment->checkOngoingPurchases();
}

void CPaymentService::loadStore()
{
    if (m_payment)
        m_payment->setIAPCurrencyAndPrice();
}

void CPaymentService::setPurchaseUid(const char* uid)
{
    if (m_payment)
        m_payment->setUid(uid);
}

void CPaymentService::doPurchase(StoreData* item, const char* extra)
{
    // A null item or one that this store doesn't sell gives an empty id, so the item is only used
    // below when it exists.
    const std::string productId =
        m_payment ? CPaymentInterface::getProductId(item, m_payment->getStoreType()) : std::string();
    if (!productId.empty())
        m_payment->doPurchase(productId.c_str(), item->getId(), extra);
}

void CPaymentService::onPaymentResponse(bool success)
{
    if (!m_payment)
        return;
    if (success)
        m_payment->finishTransaction(true);
    else
        m_payment->hideLoading();
}
