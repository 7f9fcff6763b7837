#pragma once

#include "Game/Session/WebService/CWebService.h"

namespace engine
{
class Dictionary;
}

/// Tells the server's statistics something. No answer is expected, and failures stay unnoticed.
class ClientInfoRequest : public CWebService
{
public:
    /// The type is "clientEventTrack" or "clientInfoTrack". The dictionary may be null.
    ClientInfoRequest(const char* type, const char* category, engine::Dictionary* info);

    void writeParametersPost(std::vector<char>& body) override;
    void onWebRequestSuccessed(Zentik::CWebRequestBase*) override {}
    void onWebRequestFailed(Zentik::CWebRequestBase*) override {}
};
