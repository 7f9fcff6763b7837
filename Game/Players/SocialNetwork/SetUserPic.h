#pragma once

#include "Game/Session/WebService/CWebService.h"

/// Hands the player's picture of the social network to the server.
class SetUserPic : public CWebService
{
public:
    explicit SetUserPic(const std::string& url);

    using CWebService::process;
    void process(Zentik::IDataObject* reply) override;

private:
    /// Who the player is on the platform of the game account.
    void addPlatform();
};
