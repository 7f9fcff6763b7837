/*
 * An inbox request that handles the parsed answer itself and reacts once the request is over.
 */
#pragma once

#include "Game/Players/Inbox/Requests/InboxRequest.h"

namespace Zentik
{
class IDataObject;
}

/// Accepts all gifts at once.
class AcceptAllMessage : public InboxRequest
{
public:
    AcceptAllMessage();
    using InboxRequest::process;
    void process(Zentik::IDataObject* root) override;

protected:
    void onEnd(bool success) override;
};
