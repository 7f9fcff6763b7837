#pragma once

#include "Game/Session/WebService/CWebService.h"

#include <string>

namespace Zentik
{
class IDataObject;
}

/// Tells the server what happens at the dish table.
class CDishTableUpdateRequest : public CWebService
{
public:
    explicit CDishTableUpdateRequest(const char* name);

    /// Another farm's table must not take the answer for its own.
    void setNeighbor(const std::string& uid);

    using CWebService::process;
    void process(Zentik::IDataObject* root) override;
    void processError() override;

private:
    std::string m_neighborUid; ///< empty at home
};
