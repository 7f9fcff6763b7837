#pragma once

#include "Library/Net/HTTP/CWebRequestBase.h"
#include "Library/Net/HTTP/IWebRequestDelegate.h"

#include <string>
#include <utility>
#include <vector>

/// Asks the account service for the token that opens the player's farm. Whoever sends it reads the reply.
class GetAccountData : public Zentik::CWebRequestBase, public Zentik::IWebRequestDelegate
{
public:
    /// First-party players have no account elsewhere.
    explicit GetAccountData(bool firstParty);

    void addParameter(const char* name, const char* value);
    void onWebRequestSuccessed(Zentik::CWebRequestBase*) override {}
    void onWebRequestFailed(Zentik::CWebRequestBase*) override {}

private:
    std::vector<std::pair<std::string, std::string>> m_parameters;
};
