#pragma once

#include "Game/WebService/CWebService.h"

namespace Zentik
{
class IDataObject;
}

/// Fetches the gifts that the first answer left out.
class GetMoreGiftRequests : public CWebService
{
public:
    GetMoreGiftRequests();
    using CWebService::process;
    void process(Zentik::IDataObject* root) override;
    bool process(const char* text) override;
};
