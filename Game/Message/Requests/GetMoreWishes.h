#pragma once

#include "Game/WebService/CWebService.h"

namespace Zentik
{
class IDataObject;
}

/// Fetches the wishes that the first answer left out.
class GetMoreWishes : public CWebService
{
public:
    GetMoreWishes();
    using CWebService::process;
    void process(Zentik::IDataObject* root) override;
    bool process(const char* text) override;
};
