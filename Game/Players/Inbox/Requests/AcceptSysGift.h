#pragma once

#include "Game/Players/Inbox/Requests/InboxRequest.h"

#include <string>

namespace Zentik
{
class IDataObject;
}

/// Reads, takes or removes a system message that came as a special gift.
class AcceptSysGift : public InboxRequest
{
public:
    /// The action that takes the gift.
    static constexpr const char* receive = "receiveSpecialGifts";

    AcceptSysGift(const char* messageId, const char* action);
    using InboxRequest::process;
    void process(Zentik::IDataObject* root) override;

protected:
    void onEnd(bool success) override;

private:
    std::string m_giftId; ///< only of a gift that is taken
};
