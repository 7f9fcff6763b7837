/*
 * Lets a caller turn down one wish, named by its request id on construction.
 */
#pragma once

#include "Game/Session/WebService/CWebService.h"

namespace Zentik
{
class IDataObject;
}

/// Rejects a wish.
class RejectSendGift : public CWebService
{
public:
    explicit RejectSendGift(const char* requestId);
    using CWebService::process;
    void process(Zentik::IDataObject* root) override;
};
