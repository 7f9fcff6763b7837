#pragma once

#include "Game/Goods/Shop/GetInitData_SpecialDeal.h"
#include "Game/Session/WebService/CWebService.h"

/// Asks the server for new special deals.
class RefreshSpecialDeal : public GetInitData_SpecialDeal, public CWebService
{
public:
    /// 0 when the old ones have ended, else the number of the renewal that the player has paid for.
    explicit RefreshSpecialDeal(int count);

    using CWebService::process;
    void process(Zentik::IDataObject* root) override;
    void processError() override;

protected:
    int m_count;
};
