#pragma once

#include <map>
#include <string>

/// Posts what the player has done as stories to a social network.
class IOpenGraphService
{
public:
    virtual ~IOpenGraphService() = default;

    virtual void post(const char* action, const std::map<std::string, std::string>& properties) = 0;
    virtual void postForTaskCompleted(int story) = 0;
    virtual void postForTLMissionReward(int story) = 0;
    virtual void postForFortuneWheelReward(int reward) = 0;
    virtual void postForLikeNeighborFarm(const std::string& uid, const std::string& name) = 0;
};
