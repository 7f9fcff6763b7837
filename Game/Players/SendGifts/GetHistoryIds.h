#pragma once

#include "Engine/Script/ScriptHandler.h"
#include "Game/Session/WebService/CWebService.h"

/// Asks to whom the player has sent gifts and wishes today, marks them, and tells a script's panel.
class GetHistoryIds : public CWebService
{
public:
    /// The function is called only while the panel is open. Null for none.
    GetHistoryIds(const char* panelName, int handler);

    using CWebService::process;
    void process(Zentik::IDataObject* root) override;
    void processError() override;

private:
    void tellPanel();

    std::string m_panelName;
    engine::ScriptHandler m_handler;
};
