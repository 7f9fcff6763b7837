#pragma once

#include "Game/Session/WebService/CWebService.h"

namespace engine
{
class Array;
}

/// Makes neighbours of the social friends who play.
class BatchAddNeighbors : public CWebService
{
public:
    /// Engine strings.
    explicit BatchAddNeighbors(engine::Array* platformIds);

    using CWebService::process;
    void process(Zentik::IDataObject* reply) override;
};
