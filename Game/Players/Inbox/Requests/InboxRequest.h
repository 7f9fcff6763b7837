#pragma once

#include "Game/Session/WebService/CWebService.h"

#include <utility>

/// A request whose end somebody waits for. He hears of it once, however the request ends.
class InboxRequest : public CWebService
{
public:
    bool process(const char* text) override
    {
        const bool isSuccess = CWebService::process(text);
        if (isSuccess)
            end(true);
        return isSuccess;
    }
    void processError() override { end(false); }
    using CWebService::process;

protected:
    void end(bool success)
    {
        if (!std::exchange(m_hasEnded, true))
            onEnd(success);
    }
    /// Without success, isRefused() tells whether the server said no. Else the answer was lost or left out, and nothing
    /// that the player got meanwhile is taken back.
    virtual void onEnd(bool success) = 0;

private:
    bool m_hasEnded = false;
};
