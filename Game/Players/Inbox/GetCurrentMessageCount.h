#pragma once

#include "Game/Session/WebService/CWebService.h"

/// Counts what waits for the player. Also brings news of the configurations and of some script features.
class GetCurrentMessageCount : public CWebService
{
public:
    GetCurrentMessageCount();

    using CWebService::process;
    void process(Zentik::IDataObject* reply) override;
    /// Only errors that concern the player go on.
    void onWebRequestFailed(Zentik::CWebRequestBase* request) override;
    void setFarmStatusData(Zentik::IDataObject* status);

    /// The highest that the server has told.
    static inline int s_nReceivedCount = 0;
};
