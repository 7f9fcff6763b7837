/*
 * Declares the request; the using line keeps the base's other process overloads visible.
 */
#pragma once

#include "Game/WebService/CWebService.h"

namespace Zentik
{
class IDataObject;
}

/// Accepts all gifts at once.
class AcceptAllMessage : public CWebService
{
public:
    AcceptAllMessage();
    using CWebService::process;
    void process(Zentik::IDataObject* root) override;
};
