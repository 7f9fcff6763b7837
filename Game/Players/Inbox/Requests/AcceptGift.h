#pragma once

#include "Game/Players/Inbox/Requests/InboxRequest.h"

#include <map>
#include <string>
#include <vector>

namespace Zentik
{
class IDataObject;
}

/// Accepts gifts.
class AcceptGift : public InboxRequest
{
public:
    /// The items by the ids of their requests.
    explicit AcceptGift(const std::map<std::string, int>& gifts);
    using InboxRequest::process;
    void process(Zentik::IDataObject* root) override;

protected:
    void onEnd(bool success) override;
    /// Writes what the controller logged, and empties it.
    std::string writeGiftLog();

private:
    std::vector<std::string> m_sentIds;
};
