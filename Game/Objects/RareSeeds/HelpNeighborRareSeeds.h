#pragma once

#include "Game/Session/WebService/CWebService.h"

/// Helps a friend's rare plant. The event centre tells how it went; no further help begins before.
class HelpNeighborRareSeeds : public CWebService
{
public:
    HelpNeighborRareSeeds(const std::string& neighborUid, int objectId);

    using CWebService::process;
    void process(Zentik::IDataObject* root) override;
    void processError() override;

private:
    int m_oid;
};
