/*
 * Declares a web service call that needs no arguments and takes its answer as a data object.
 */
#pragma once

#include "Game/WebService/CWebService.h"

namespace Zentik
{
class IDataObject;
}

/// Fetches the invitations.
class GetAllMessageData : public CWebService
{
public:
    GetAllMessageData();
    using CWebService::process;
    void process(Zentik::IDataObject* root) override;
};
