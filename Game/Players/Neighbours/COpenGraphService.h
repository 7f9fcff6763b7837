/*
 * Fulfils the story-posting interface with empty bodies, so code that reports stories can call it
 * without a check of its own.
 */
#pragma once

#include "Game/Players/Neighbours/IOpenGraphService.h"

/// This game posts nothing.
class COpenGraphService : public IOpenGraphService
{
public:
    void post(const char*, const std::map<std::string, std::string>&) override {}
    void postForTaskCompleted(int) override {}
    void postForTLMissionReward(int) override {}
    void postForFortuneWheelReward(int) override {}
    void postForLikeNeighborFarm(const std::string&, const std::string&) override {}
    // Not part of the interface, hence no override.
    bool checkIfWillPostForPlant(int) { return false; }
};
