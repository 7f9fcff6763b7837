#pragma once

#include "Game/Session/GameState/Loader/GameLoadStepForWebRequest.h"

/// Fetches the data of the second farm.
class GameLoadStepGetDataForSecondFarm : public GameLoadStepForWebRequest
{
public:
    GameLoadStepGetDataForSecondFarm() : GameLoadStepForWebRequest(LOADSTEP_LoadSecondFarm) {}

    void execute() override;
    void onWebRequestSuccessed(Zentik::CWebRequestBase* request) override;

    /// The finished request: null until the answer comes, and valid only while the loader hears that the step is done.
    virtual Zentik::CWebRequestBase* getRequest() const { return m_request; }
    virtual void setRequest(Zentik::CWebRequestBase* request) { m_request = request; }

private:
    Zentik::CWebRequestBase* m_request = nullptr;
};
