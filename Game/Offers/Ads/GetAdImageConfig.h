/*
 * Declares the web request for a site's advertised picture, whose answer arrives in process.
 */
#pragma once

#include "Game/Session/WebService/CWebService.h"

namespace Zentik
{
class IDataObject;
}

/// Asks which picture is advertised.
class GetAdImageConfig : public CWebService
{
public:
    explicit GetAdImageConfig(const char* site);
    using CWebService::process;
    void process(Zentik::IDataObject* root) override;
};
