#pragma once

#include "Game/Message/Requests/InboxRequest.h"

namespace Zentik
{
class IDataObject;
}

/// Fetches the gifts that the first answer left out.
class GetMoreGiftRequests : public InboxRequest
{
public:
    GetMoreGiftRequests();
    using InboxRequest::process;
    void process(Zentik::IDataObject* root) override;
    bool process(const char* text) override;

protected:
    void onEnd(bool success) override;
};
