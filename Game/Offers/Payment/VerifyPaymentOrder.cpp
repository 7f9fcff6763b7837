#include "Game/Offers/Payment/VerifyPaymentOrder.h"

#include "Framework/Serialize/IDataObject.h"

VerifyPaymentOrder::VerifyPaymentOrder(const std::string& sdkOrderId) : m_orderId(sdkOrderId)
{
    initWithMobile();
    addActionParams("checkPayment", true);
    addEntry("oid", sdkOrderId.c_str());
    addEntry("tid", sdkOrderId.c_str());
    setRequestType("checkPayment");
    // The game asks again by itself. An alert's button would load the farm anew, and each load asks again, too.
    setWillIgnoreError(true);
}

void VerifyPaymentOrder::process(Zentik::IDataObject* root)
{
    Zentik::IDataObject* const data = root ? root->getObject("data") : nullptr;
    m_status = data ? data->tryGetInt32("status", -1) : -1;
}
