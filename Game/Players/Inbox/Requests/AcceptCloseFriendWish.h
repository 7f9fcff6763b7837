#pragma once

#include "Game/Players/Inbox/Requests/InboxRequest.h"

namespace Zentik
{
class IDataObject;
}

/// Answers a close-friend request.
class AcceptCloseFriendWish : public InboxRequest
{
public:
    /// Stands for an answer that never came.
    static constexpr int noAnswer = -1000;

    AcceptCloseFriendWish(const char* requesterUid, const char* ownUid, bool accept);
    using InboxRequest::process;
    void process(Zentik::IDataObject* root) override;

protected:
    void onEnd(bool success) override;

private:
    int m_status = 0;
};
