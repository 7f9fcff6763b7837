#pragma once

#include "Game/Session/GameState/Loader/GameLoadStepForWebRequest.h"

/// Fetches the farm again after a pause.
class GameLoadStepLightLoad : public GameLoadStepForWebRequest
{
public:
    GameLoadStepLightLoad() : GameLoadStepForWebRequest(LOADSTEP_LightLoad) {}

    void execute() override;
    void onWebRequestSuccessed(Zentik::CWebRequestBase* request) override;
    void onWebRequestFailed(Zentik::CWebRequestBase* request) override;

    /// The finished request: null until the answer comes, and valid only while the loader hears that the step is done.
    virtual Zentik::CWebRequestBase* getRequest() const { return m_request; }
    virtual void setRequest(Zentik::CWebRequestBase* request) { m_request = request; }

private:
    Zentik::CWebRequestBase* m_request = nullptr;
};
