/*
 * A web service request that carries the player's choice for one inviter and one item.
 */
#pragma once

#include "Game/Session/WebService/CWebService.h"

namespace Zentik
{
class IDataObject;
}

/// Answers an invitation to help build.
class DealSpecialInvite : public CWebService
{
public:
    DealSpecialInvite(const char* inviterUid, int itemId, bool accept);
    using CWebService::process;
    void process(Zentik::IDataObject* root) override;
};
