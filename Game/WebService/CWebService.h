#pragma once

#include "Library/Net/HTTP/CWebRequestBase.h"

/// The base of every request to the game servers.
class CWebService : public Zentik::CWebRequestBase
{
public:
    /// The session, which the server names after the log-in.
    static const std::string& getQMSToken() { return s_qmsToken; }
    static void setQMSToken(const std::string& token) { s_qmsToken = token; }

private:
    static std::string s_qmsToken;
    /// Part of every signature; the game servers know it too.
    static const std::string s_saltStr;
};
