/*
 * An inbox request that takes its answer parsed or as text and handles its own end.
 */
#pragma once

#include "Game/Players/Inbox/Requests/InboxRequest.h"

namespace Zentik
{
class IDataObject;
}

/// Fetches the announcements.
class GetAnnoucementHistory : public InboxRequest
{
public:
    GetAnnoucementHistory();
    using InboxRequest::process;
    void process(Zentik::IDataObject* root) override;
    bool process(const char* text) override;

protected:
    void onEnd(bool success) override;
};
