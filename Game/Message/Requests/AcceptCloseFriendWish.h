/*
 * Declares the request that carries a yes or no to another player.
 */
#pragma once

#include "Game/WebService/CWebService.h"

namespace Zentik
{
class IDataObject;
}

/// Answers a close-friend request.
class AcceptCloseFriendWish : public CWebService
{
public:
    // Both ids are plain strings, so their order matters.
    AcceptCloseFriendWish(const char* requesterUid, const char* ownUid, bool accept);
    using CWebService::process;
    void process(Zentik::IDataObject* root) override;
};
