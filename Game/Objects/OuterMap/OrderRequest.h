#pragma once

#include "Game/Session/WebService/CWebService.h"

/// The steps of a helicopter order that the server knows. Scripts know the numbers.
enum HELI_ORDER_REQUEST_TYPE : int
{
    HELI_ORDER_REQUEST_FINISH = 0,
    HELI_ORDER_REQUEST_GET = 1,
    HELI_ORDER_REQUEST_DESTROY = 2,
    HELI_ORDER_REQUEST_REWARD = 3,
    HELI_ORDER_REQUEST_OPEN = 4
};

/// Tells the server of one step of a helicopter order. The scripts read the reply.
class OrderRequest : public CWebService
{
public:
    /// Without an order the id is -1.
    OrderRequest(HELI_ORDER_REQUEST_TYPE type, int orderId, int premiumSpend);

    static const char* getActionByType(HELI_ORDER_REQUEST_TYPE type);

    using CWebService::process;
    void process(Zentik::IDataObject* root) override;
    void processError() override;
    /// A reply without an error.
    virtual void internalProcess(Zentik::IDataObject* root);

protected:
    HELI_ORDER_REQUEST_TYPE m_type;
    int m_orderId;
    int m_premiumSpend;
};
