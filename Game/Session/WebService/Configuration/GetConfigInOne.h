#pragma once

#include "Game/Session/WebService/CWebService.h"

/// Fetches achievements, levels, feed rewards and notification settings in one document.
class GetConfigInOne : public CWebService
{
public:
    GetConfigInOne();

    using CWebService::process;
    void process(Zentik::IDataObject* root) override;
};
