#pragma once

#include "Game/Message/Requests/InboxRequest.h"

namespace Zentik
{
class IDataObject;
}

/// Fetches the wishes that the first answer left out.
class GetMoreWishes : public InboxRequest
{
public:
    GetMoreWishes();
    using InboxRequest::process;
    void process(Zentik::IDataObject* root) override;
    bool process(const char* text) override;

protected:
    void onEnd(bool success) override;
};
