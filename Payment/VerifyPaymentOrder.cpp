/*
 * Asks a server for the state of one order: the constructor fills in the request, and process()
 * keeps the status from the answer.
 */
#include "Payment/VerifyPaymentOrder.h"

#include "Framework/Serialize/IDataObject.h"

VerifyPaymentOrder::VerifyPaymentOrder(const std::string& sdkOrderId) : m_orderId(sdkOrderId)
{
    initWithMobile();
    addActionParams("checkPayment", true);
    addEntry("oid", sdkOrderId.c_str());
    addEntry("tid", sdkOrderId.c_str());
    setRequestType("checkPayment");
}

void VerifyPaymentOrder::process(Zentik::IDataObject* root)
{
    // A missing root, "data" or "status" each ends as -1, so readers of m_status need no separate
    // null case.
    Zentik::IDataObject* const data = root ? root->getObject("data") : nullptr;
    m_status = data ? data->tryGetInt32("status", -1) : -1;
}
