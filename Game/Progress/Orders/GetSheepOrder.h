#pragma once

#include "Game/Session/WebService/CWebService.h"

namespace engine
{
class Dictionary;
}

/// What is asked of the server. Scripts know the numbers.
enum OrderRequestType : int
{
    kGetNextOrderList = 0,
    kRefreshAnOrder = 1
};

/// Fetches the next sheep orders, or replaces one of them. The scripts read the reply.
class GetSheepOrder : public CWebService
{
public:
    explicit GetSheepOrder(OrderRequestType type, engine::Dictionary* parameters = nullptr);

    static const char* getActionByType(OrderRequestType type);
    /// Only texts.
    void addUserParams(engine::Dictionary* parameters);

    using CWebService::process;
    void process(Zentik::IDataObject* root) override;
    void processError() override;

protected:
    OrderRequestType m_type;
};
