#pragma once

#include "Game/Session/WebService/CWebService.h"

/// Fills the rules by which notifications are shown.
class GetNotificationSetting : public CWebService
{
public:
    using CWebService::process;
    void process(Zentik::IDataObject* root) override;
    void parseGeneralConfig(Zentik::IDataObject* config);
    void parseNotificationConfig(Zentik::IDataObject* notifications);
};
