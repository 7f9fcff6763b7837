#pragma once

#include "Engine/Script/ScriptHandler.h"
#include "Game/Session/WebService/CWebService.h"

class CQMLuaService;

/// A server request made by a script, whose reply goes to a script function.
class LuaSyncService : public CWebService
{
public:
    /// The script hands it to CQMLuaService::syncRequest, which sends it.
    static LuaSyncService* create(const char* action, int handler, bool showLoading, bool secure);
    LuaSyncService(const char* action, bool showLoading, bool secure);
    ~LuaSyncService() override;

    int registerScriptHandler(int handler);
    bool getShowLoading() const { return m_showLoading; }
    /// Is told of the end, whatever that is. Null once it was told.
    void setOwner(CQMLuaService* owner) { m_owner = owner; }

    void onWebRequestFailed(Zentik::CWebRequestBase* request) override;
    using CWebService::process;
    void process(Zentik::IDataObject* root) override;
    void processError() override { end(); }

private:
    void end();

    bool m_showLoading; ///< a loading screen covers the wait
    engine::ScriptHandler m_handler;
    std::string m_action;
    CQMLuaService* m_owner = nullptr;
};
