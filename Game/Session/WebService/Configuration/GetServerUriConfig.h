#pragma once

#include "Game/Session/WebService/CWebService.h"

/// Fetches a small document that can move the game to another server or announce maintenance.
class GetServerUriConfig : public CWebService
{
public:
    /// In silence, network errors don't reach the player.
    explicit GetServerUriConfig(bool silent);

    using CWebService::process;
    void process(Zentik::IDataObject* root) override;
    void onWebRequestFailed(Zentik::CWebRequestBase* request) override;
    /// Maintenance makes the request fail.
    void parseMaintain(Zentik::IDataObject* maintenance);

protected:
    bool m_bSilent;
};
