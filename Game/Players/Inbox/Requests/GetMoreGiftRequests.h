#pragma once

#include "Game/Players/Inbox/MessageData.h"
#include "Game/Players/Inbox/Requests/InboxRequest.h"

namespace Zentik
{
class IDataObject;
}

/// Fetches the gifts that the first answer left out.
class GetMoreGiftRequests : public InboxRequest
{
public:
    GetMoreGiftRequests() : GetMoreGiftRequests("getMoreGifts", "seeMoreGifts", "gifts", kMessageGift) {}
    using InboxRequest::process;
    void process(Zentik::IDataObject* root) override;
    bool process(const char* text) override;

protected:
    GetMoreGiftRequests(const char* type, const char* action, const char* member, TypeMessage kind);
    void onEnd(bool success) override;

private:
    const char* m_member; ///< of the answer
    TypeMessage m_kind;
};

/// Fetches the wishes that the first answer left out.
class GetMoreWishes : public GetMoreGiftRequests
{
public:
    GetMoreWishes() : GetMoreGiftRequests("getMoreWishes", "seeMoreWishes", "wishes", kMessageWish) {}
};
