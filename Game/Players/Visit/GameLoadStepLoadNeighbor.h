/*
 * Declares a loading step that holds a copied uid and leaves the reply to the success handling of
 * its base class.
 */
#pragma once

#include "Game/Session/GameState/Loader/GameLoadStepForWebRequest.h"

#include <string>

/// Fetches the farm of a visited neighbour.
class GameLoadStepLoadNeighbor : public GameLoadStepForWebRequest
{
public:
    explicit GameLoadStepLoadNeighbor(const std::string& uid)
        : GameLoadStepForWebRequest(LOADSTEP_LoadNeighbor), m_uid(uid)
    {
    }

    void execute() override;

private:
    std::string m_uid;
};
