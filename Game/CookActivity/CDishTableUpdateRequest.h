#pragma once

#include "Game/WebService/CWebService.h"

#include <string>

namespace Zentik
{
class CWebRequestBase;
class IDataObject;
}

/// Tells the server what happens at the dish table.
class CDishTableUpdateRequest : public CWebService
{
public:
    explicit CDishTableUpdateRequest(const char* name);

    using CWebService::process;
    void process(Zentik::IDataObject* root) override;
    void onWebRequestFailed(Zentik::CWebRequestBase* request) override;

private:
    std::string m_name;
};
