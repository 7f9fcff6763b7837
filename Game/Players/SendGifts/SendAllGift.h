#pragma once

#include "Game/Session/WebService/CWebService.h"

namespace engine
{
class Array;
}

/// Sends one gift to a list of friends.
class SendAllGift : public CWebService
{
public:
    /// The receivers' uids as texts. The type may be null.
    SendAllGift(engine::Array* receivers, const char* giftId, const char* giftType, bool notify);

    using CWebService::process;
    void process(Zentik::IDataObject* root) override;
};
