/*
 * Declares the request for the balloon's reward, whose process override handles the parsed reply.
 */
#pragma once

#include "Game/Session/WebService/CWebService.h"

namespace Zentik
{
class IDataObject;
}

/// Asks what the balloon holds.
class RequestRCBalloonReward : public CWebService
{
public:
    RequestRCBalloonReward();
    using CWebService::process;
    void process(Zentik::IDataObject* root) override;
};
