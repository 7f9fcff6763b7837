#pragma once

#include "Game/Session/WebService/CWebService.h"

namespace Zentik
{
class IDataObject;
}

/// Asks the server which fish a hook can catch now.
class RequestUpdateFishPool : public CWebService
{
public:
    explicit RequestUpdateFishPool(int hookId);

    using CWebService::process;
    void process(Zentik::IDataObject* root) override;
    void processError() override;
};
