/*
 * Declares a web service call built from a message id and a reject flag, its answer arriving
 * through process.
 */
#pragma once

#include "Game/WebService/CWebService.h"

namespace Zentik
{
class IDataObject;
}

/// Answers a neighbour's garden message.
class AcceptGardenRequest : public CWebService
{
public:
    AcceptGardenRequest(const char* messageId, bool reject);
    using CWebService::process;
    void process(Zentik::IDataObject* root) override;
};
