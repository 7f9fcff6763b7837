/*
 * Declares an argument-free web service call that overrides process for both a data object and
 * plain text.
 */
#pragma once

#include "Game/WebService/CWebService.h"

namespace Zentik
{
class IDataObject;
}

/// Fetches the announcements.
class GetAnnoucementHistory : public CWebService
{
public:
    GetAnnoucementHistory();
    using CWebService::process;
    void process(Zentik::IDataObject* root) override;
    // Unlike the data overload, this one reports a result to its caller.
    bool process(const char* text) override;
};
