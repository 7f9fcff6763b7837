/*
 * Declares a web request step that replaces the start and the success callback, and leaves
 * failures to its base class.
 */
#pragma once

#include "Game/GameState/Loader/GameLoadStepForWebRequest.h"

/// Gets the account's access token.
class GameLoadStepGetAccountData : public GameLoadStepForWebRequest
{
public:
    GameLoadStepGetAccountData() : GameLoadStepForWebRequest(LOADSTEP_GetAccountData) {}

    void execute() override;
    void onWebRequestSuccessed(Zentik::CWebRequestBase* request) override;
};
