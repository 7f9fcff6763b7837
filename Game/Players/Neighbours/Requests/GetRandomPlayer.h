#pragma once

#include "Game/Session/WebService/CWebService.h"

/// Asks for random players, for the drift bottle.
class GetRandomPlayer : public CWebService
{
public:
    explicit GetRandomPlayer(int count);

    using CWebService::process;
    void process(Zentik::IDataObject* reply) override;
    void processError() override;
};
