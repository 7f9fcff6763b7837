#pragma once

#include "Game/Session/WebService/CWebService.h"

/// Lets the server ask a neighbour to come back.
class NotifyInactiveNeighbor : public CWebService
{
public:
    explicit NotifyInactiveNeighbor(const char* uid);

    using CWebService::process;
    void process(Zentik::IDataObject* reply) override;
};
