#include "Payment/VerifyPaymentOrder.h"

#include "Engine/Platform/NotBuiltYet.h"

VerifyPaymentOrder::VerifyPaymentOrder(const std::string& sdkOrderId) : m_orderId(sdkOrderId)
{
    NOT_BUILT_YET;
}

void VerifyPaymentOrder::process(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}
