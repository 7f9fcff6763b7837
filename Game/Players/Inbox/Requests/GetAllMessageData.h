/*
 * Asks for the player's pending invitations, and handles the parsed answer and the end of the
 * request separately.
 */
#pragma once

#include "Game/Players/Inbox/Requests/InboxRequest.h"

namespace Zentik
{
class IDataObject;
}

/// Fetches the invitations.
class GetAllMessageData : public InboxRequest
{
public:
    GetAllMessageData();
    using InboxRequest::process;
    void process(Zentik::IDataObject* root) override;

protected:
    void onEnd(bool success) override;
};
