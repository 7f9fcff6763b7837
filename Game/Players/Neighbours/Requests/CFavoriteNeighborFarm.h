#pragma once

#include "Game/Session/WebService/CWebService.h"

/// Marks a neighbour's farm as a favourite, or no longer.
class CFavoriteNeighborFarm : public CWebService
{
public:
    CFavoriteNeighborFarm(const char* uid, bool favorite);

    using CWebService::process;
    void process(Zentik::IDataObject* reply) override;
};
