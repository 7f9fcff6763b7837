#pragma once

#include "Game/Session/WebService/CWebService.h"

#include <string>

/// Tells the server which notifications the player wants.
class SetNotificationSetting : public CWebService
{
public:
    /// "neighbor" or "information".
    SetNotificationSetting(const std::string& type, bool open);

    using CWebService::process;
    void process(Zentik::IDataObject*) override {}
};
