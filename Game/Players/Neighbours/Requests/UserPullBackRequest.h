#pragma once

#include "Game/Session/WebService/CWebService.h"

/// Tells the server that a neighbour was asked to come back through the social network.
class UserPullBackRequest : public CWebService
{
public:
    explicit UserPullBackRequest(const char* uid);

    using CWebService::process;
    void process(Zentik::IDataObject* reply) override;
};
