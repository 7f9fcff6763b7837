#pragma once

#include <string>

namespace Zentik
{
class IDataObject;
}

/// Asks the scripts which test group the player is in.
class ABTestController
{
public:
    virtual ~ABTestController() = default;

    /// The scripts get the content of the test. Null sends nothing.
    void sendABTestRequest(const char* recordId);
    void parseABTestContent(const std::string& recordId, Zentik::IDataObject* content);
    /// Empty without an answer.
    std::string getAbTestGroup(const std::string& test);
    bool isABTestOpen(const std::string& test);

    /// The service that divides the players. The server may name another one.
    static std::string m_strUrl;
};
