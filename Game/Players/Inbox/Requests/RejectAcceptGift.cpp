/*
 * Rejects one or more gifts in a single request by repeating gift_requestids[] for each id; an
 * empty list is reported, yet the request is still built.
 */
#include "Game/Players/Inbox/Requests/RejectAcceptGift.h"

#include "Engine/Platform/Log.h"

RejectAcceptGift::RejectAcceptGift(const std::vector<std::string>& requestIds)
{
    if (requestIds.empty())
        engine::reportAssertion("RejectAcceptGift", __func__, __LINE__, "there is no gift to reject");
    initWithMobile();
    setRequestType("rejectAcceptGift");
    addGiftActionParams("rejectgifts");
    for (const std::string& id : requestIds)
        addArrayEntry("gift_requestids[]", id.c_str());
}

void RejectAcceptGift::process(Zentik::IDataObject*) {}
