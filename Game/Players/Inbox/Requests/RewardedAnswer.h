#pragma once

#include "Game/Players/Inbox/Requests/InboxRequest.h"

#include <string>

namespace Zentik
{
class IDataObject;
}

/// Answers a neighbour's message that brings a gift. The player gets it at once; when the server refuses it, it goes
/// back, for the message will come again.
class RewardedAnswer : public InboxRequest
{
public:
    void setGivenGift(const std::string& itemId) { m_givenGift = itemId; }
    using InboxRequest::process;
    void process(Zentik::IDataObject* root) override;

protected:
    void onEnd(bool success) override;

private:
    std::string m_givenGift;
};
