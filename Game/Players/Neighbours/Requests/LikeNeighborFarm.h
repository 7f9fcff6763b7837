#pragma once

#include "Game/Session/WebService/CWebService.h"

/// Tells the server that the player likes a neighbour's farm.
class LikeNeighborFarm : public CWebService
{
public:
    LikeNeighborFarm(const std::string& uid, const std::string& displayId, const std::string& name);

    using CWebService::process;
    void process(Zentik::IDataObject* reply) override;
};
