#pragma once

#include "Game/Session/WebService/CWebService.h"

namespace Zentik
{
class IDataObject;
}

/// Asks the server for the catch of a net.
class RequestClaimFish : public CWebService
{
public:
    RequestClaimFish();

    using CWebService::process;
    void process(Zentik::IDataObject* root) override;
    void processError() override;
};
