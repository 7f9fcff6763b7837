#pragma once

#include "Game/Session/WebService/CWebService.h"

/// Tells the server of a feed that was shared.
class SetFeedRewardKey : public CWebService
{
public:
    SetFeedRewardKey(const std::string& triggerId, const std::string& triggerType, int configId);

    using CWebService::process;
    void process(Zentik::IDataObject* reply) override;

private:
    int m_configId;
};
