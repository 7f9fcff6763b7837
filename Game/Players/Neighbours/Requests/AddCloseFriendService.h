#pragma once

#include "Game/Session/WebService/CWebService.h"

namespace engine
{
class Array;
}

/// Asks neighbours to become close friends.
class AddCloseFriendService : public CWebService
{
public:
    /// Engine strings.
    AddCloseFriendService(engine::Array* uids, const char* ownUid);

    using CWebService::process;
    void process(Zentik::IDataObject* reply) override;
    void processError() override;
};
