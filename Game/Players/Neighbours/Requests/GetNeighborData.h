#pragma once

#include "Game/Session/WebService/CWebService.h"

/// Asks for all neighbours anew.
class GetNeighborData : public CWebService
{
public:
    GetNeighborData();

    using CWebService::process;
    void process(Zentik::IDataObject* reply) override;
    /// The list stays as it was.
    void processError() override;
};
