/*
 * Declares the step that requests the player's data, adding feature parsing and expired-token
 * handling to the base class's retry and reporting.
 */
#pragma once

#include "Game/Session/GameState/Loader/GameLoadStepForWebRequest.h"

/// Fetches the player's whole farm at start-up.
class GameLoadStepGetUserData : public GameLoadStepForWebRequest
{
public:
    GameLoadStepGetUserData() : GameLoadStepForWebRequest(LOADSTEP_GetUserData) {}

    void execute() override;
    void onWebRequestSuccessed(Zentik::CWebRequestBase* request) override;
    void onWebRequestFailed(Zentik::CWebRequestBase* request) override;
};
