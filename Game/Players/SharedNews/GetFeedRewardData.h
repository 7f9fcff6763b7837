#pragma once

#include "Game/Session/WebService/CWebService.h"

/// Fills the rewards for posts on social networks.
class GetFeedRewardData : public CWebService
{
public:
    GetFeedRewardData();

    using CWebService::process;
    void process(Zentik::IDataObject* root) override;
    void parseFeedRewardConfig(Zentik::IDataObject* item);
};
