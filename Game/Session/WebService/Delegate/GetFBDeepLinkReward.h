#pragma once

#include "Game/Session/WebService/CWebService.h"

/// Claims the reward that a link promises.
class GetFBDeepLinkReward : public CWebService
{
public:
    explicit GetFBDeepLinkReward(const char* identifier);

    using CWebService::process;
    void process(Zentik::IDataObject* root) override;
};
