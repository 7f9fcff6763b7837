#pragma once

#include "Game/Session/GameState/Loader/GameLoadStepForWebRequest.h"

namespace Zentik
{
class IDataObject;
}

/// Gets the account's access token, unless the player still has a good one.
class GameLoadStepGetAccountData : public GameLoadStepForWebRequest
{
public:
    GameLoadStepGetAccountData() : GameLoadStepForWebRequest(LOADSTEP_GetAccountData) {}

    void execute() override;
    void onWebRequestSuccessed(Zentik::CWebRequestBase* request) override;

private:
    void useHeldToken();
    /// The account service has found the player.
    void readAccount(Zentik::IDataObject* reply, Zentik::CWebRequestBase* request);
};
