#pragma once

#include "Game/Session/WebService/CWebService.h"

/// Hands the access token of the social network to the server.
class SetAccessToken : public CWebService
{
public:
    explicit SetAccessToken(const std::string& token);

    using CWebService::process;
    void process(Zentik::IDataObject* reply) override;
};
