/*
 * Declares a loading step that keeps its own copy of the uid, so that the text is still there when
 * execute() builds the request later.
 */
#pragma once

#include "Game/Session/GameState/Loader/GameLoadStepForWebRequest.h"

#include <string>

/// Fetches the market farm of a visited stranger.
class GameLoadStepLoadEMartStrangerVisit : public GameLoadStepForWebRequest
{
public:
    explicit GameLoadStepLoadEMartStrangerVisit(const std::string& uid)
        : GameLoadStepForWebRequest(LOADSTEP_LoadStranger), m_uid(uid)
    {
    }

    void execute() override;
    void onWebRequestSuccessed(Zentik::CWebRequestBase* request) override;

private:
    std::string m_uid;
};
