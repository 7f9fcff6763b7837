#pragma once

#include "Game/Session/WebService/CWebService.h"

#include <string>

/// Loads the farm of a stranger from the market, for a visit.
class GetEMartStrangerData : public CWebService
{
public:
    explicit GetEMartStrangerData(const char* snsid);

    using CWebService::process;
    void process(Zentik::IDataObject* reply) override;

protected:
    std::string m_snsid;
};
