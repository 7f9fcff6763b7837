#pragma once

#include <string>

/// Asks the scripts which test group the player is in.
class ABTestController
{
public:
    /// The service that divides the players. The server may name another one.
    static std::string m_strUrl;
};
