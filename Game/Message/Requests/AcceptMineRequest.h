#pragma once

#include "Game/WebService/CWebService.h"

namespace Zentik
{
class IDataObject;
}

/// Answers a neighbour's help in the mine.
class AcceptMineRequest : public CWebService
{
public:
    AcceptMineRequest(const char* neighborUid, int inviteTime, bool reject);
    using CWebService::process;
    void process(Zentik::IDataObject* root) override;
};
