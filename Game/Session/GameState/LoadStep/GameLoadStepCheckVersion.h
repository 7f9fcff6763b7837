#pragma once

#include "Game/Session/GameState/Loader/GameLoadStepForWebRequest.h"

class GetVersionCheck;

/// Checks the application's version, offers or forces an update, and picks the game server.
class GameLoadStepCheckVersion : public GameLoadStepForWebRequest
{
public:
    GameLoadStepCheckVersion() : GameLoadStepForWebRequest(LOADSTEP_CheckVersion) { setRetryCount(5); }

    void execute() override;
    void onWebRequestSuccessed(Zentik::CWebRequestBase* request) override;
    void onWebRequestFailed(Zentik::CWebRequestBase* request) override;

    /// The update panel closes, or there was none.
    void checkComplete(bool ok);

protected:
    /// Pings two servers and takes the faster one.
    void netAnalysis(GetVersionCheck* check);

    bool m_usesAlternate = false; ///< the other place of the version document
};
