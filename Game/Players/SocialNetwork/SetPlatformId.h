#pragma once

#include "Game/Session/WebService/CWebService.h"

/// Binds a social account on the server, which may pay for it.
class SetPlatformId : public CWebService
{
public:
    explicit SetPlatformId(const std::string& platformId);

    using CWebService::process;
    void process(Zentik::IDataObject* reply) override;
    bool process(const char* text) override;
};
