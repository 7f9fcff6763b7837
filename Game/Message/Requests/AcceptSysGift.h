#pragma once

#include "Game/WebService/CWebService.h"

namespace Zentik
{
class IDataObject;
}

/// Reads, takes or removes a system message that came as a special gift.
class AcceptSysGift : public CWebService
{
public:
    AcceptSysGift(const char* messageId, const char* action);
    using CWebService::process;
    void process(Zentik::IDataObject* root) override;
};
