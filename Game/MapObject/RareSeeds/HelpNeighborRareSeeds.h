#pragma once

#include "Game/WebService/CWebService.h"

/// Helps a friend's rare plant.
class HelpNeighborRareSeeds : public CWebService
{
public:
    HelpNeighborRareSeeds(const std::string& neighborUid, int objectId);
};
