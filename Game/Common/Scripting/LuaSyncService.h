#pragma once

#include "Engine/Script/ScriptHandler.h"
#include "Game/WebService/CWebService.h"

/// A server request made by a script, whose reply goes to a script function.
class LuaSyncService : public CWebService
{
public:
    /// The script hands it to CQMLuaService::syncRequest, which sends it.
    static LuaSyncService* create(const char* action, int handler, bool showLoading, bool secure);
    LuaSyncService(const char* action, bool showLoading, bool secure);

    int registerScriptHandler(int handler);
    bool getShowLoading() const { return m_showLoading; }

    void onWebRequestFailed(Zentik::CWebRequestBase* request) override;
    using CWebService::process;
    void process(Zentik::IDataObject* root) override;

private:
    bool m_showLoading; ///< a loading screen covers the wait
    engine::ScriptHandler m_handler;
    std::string m_action;
};
