#pragma once

#include "Game/Session/WebService/CWebService.h"

#include <string>

/// Loads a farm that takes part in the contest, for a visit.
class GetFCVisitData : public CWebService
{
public:
    /// The contest's number is left out when negative.
    GetFCVisitData(const char* snsid, int cid, bool fromRank);

    using CWebService::process;
    void process(Zentik::IDataObject* reply) override;
    /// Hands a script feature its part of the source.
    void parseLuaData(const char* name, Zentik::IDataObject* source);

protected:
    std::string m_snsid;
};
