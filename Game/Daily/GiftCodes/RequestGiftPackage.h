/*
 * Declares the web request that redeems a gift code: constructing it fills in the parameters, and
 * process handles the server's answer.
 */
#pragma once

#include "Game/Session/WebService/CWebService.h"

#include <string>

namespace Zentik
{
class IDataObject;
}

/// Redeems a gift code.
class RequestGiftPackage : public CWebService
{
public:
    explicit RequestGiftPackage(const std::string& code);
    using CWebService::process;
    void process(Zentik::IDataObject* root) override;
    void processError() override;
};
