#pragma once

#include "Game/Session/GameState/Loader/CGameLoadStep.h"
#include "Library/Net/HTTP/IWebRequestDelegate.h"

/// The base of load steps that send one request. A reply that can't be read is asked for again at once, a few times.
class GameLoadStepForWebRequest : public CGameLoadStep, public Zentik::IWebRequestDelegate
{
public:
    explicit GameLoadStepForWebRequest(int type) : CGameLoadStep(type) {}

    void onWebRequestSuccessed(Zentik::CWebRequestBase* request) override;
    void onWebRequestFailed(Zentik::CWebRequestBase* request) override;

    virtual char getRetryCount() const { return m_retryCount; }
    virtual void setRetryCount(char count) { m_retryCount = count; }
    virtual bool getIsRetry() const { return m_isRetry; }
    virtual void setIsRetry(bool retry) { m_isRetry = retry; }

protected:
    /// Takes the number of retries from the server's configuration, once.
    void preExecute();
    /// For requests with the player's access token: a refused one begins the load anew. Whether it was refused.
    static bool endForExpiredToken(Zentik::CWebRequestBase* request);

private:
    char m_retryCount = 3;
    bool m_isRetry = false; ///< the number has been taken
};
