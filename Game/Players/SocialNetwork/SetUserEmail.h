#pragma once

#include "Game/Session/WebService/CWebService.h"

/// Hands the player's e-mail address to the server.
class SetUserEmail : public CWebService
{
public:
    explicit SetUserEmail(const std::string& email);

    using CWebService::process;
    void process(Zentik::IDataObject* reply) override;
};
