/*
 * Carries one order's number to the server and keeps it beside the status that comes back, for
 * whoever looks at the finished request.
 */
#pragma once

#include "Game/Session/WebService/CWebService.h"

#include <cstdint>
#include <string>

namespace Zentik
{
class IDataObject;
}

/// Asks the game server whether an order was paid.
class VerifyPaymentOrder : public CWebService
{
public:
    explicit VerifyPaymentOrder(const std::string& sdkOrderId);
    using CWebService::process;
    void process(Zentik::IDataObject* root) override;

    const std::string& getOrderId() const { return m_orderId; }
    int getStatus() const { return m_status; }
    bool isSucceed() const { return m_status >= 0; }

private:
    std::string m_orderId;
    // Stays -1 until an answer brings a status.
    int32_t m_status = -1;
};
