#pragma once

#include "Game/Session/WebService/CWebService.h"

/// Asks for the reward of the feed that opened the game.
class GetFeedRewardByKey : public CWebService
{
public:
    explicit GetFeedRewardByKey(const std::string& key);

    using CWebService::process;
    void process(Zentik::IDataObject* reply) override;

private:
    std::string m_key;
};
