#pragma once

#include "Game/Session/WebService/CWebService.h"

namespace Zentik
{
class IDataObject;
}

/// Opens several lucky packages at once.
class CGiftUseUpdateRequest : public CWebService
{
public:
    CGiftUseUpdateRequest(const char* action, int packageId, int count);
    using CWebService::process;
    void process(Zentik::IDataObject* root) override;
    void processError() override;

private:
    // Kept with the count because process() needs both again to show and deduct what was asked
    // for.
    int m_packageId;
    int m_count;
};
