#pragma once

#include "Game/Session/WebService/CWebService.h"

/// Reports the farm's landscape value to the server.
class RequestUpdateLsp : public CWebService
{
public:
    RequestUpdateLsp(const char* value, const char* sign, const char* timeStamp);

    using CWebService::process;
    void process(Zentik::IDataObject*) override {}
    /// The value is reported again at the next occasion.
    void processError() override;
};
