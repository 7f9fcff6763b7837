#pragma once

#include "Game/Session/GameState/Loader/GameLoadStepForWebRequest.h"

#include <string>

/// Fetches a visited entry of the farm contest.
class GameLoadStepLoadFCVisit : public GameLoadStepForWebRequest
{
public:
    /// A contest of -1 is not named to the server.
    GameLoadStepLoadFCVisit(const std::string& id, int cid, bool rankVisit)
        : GameLoadStepForWebRequest(LOADSTEP_LoadFCVisit), m_id(id), m_cid(cid), m_isRankVisit(rankVisit)
    {
    }

    void execute() override;
    void onWebRequestSuccessed(Zentik::CWebRequestBase* request) override;

protected:
    std::string m_id;
    int m_cid;
    bool m_isRankVisit;
};
