#pragma once

#include "Game/Session/WebService/CWebService.h"
#include "Game/Session/WebService/InitData/GetInitDataBaseBase.h"

/// Loads the player's second farm, and tells whether the configurations are still current.
class SecondFarmLoadingRequest : public CWebService
{
public:
    SecondFarmLoadingRequest();

    using CWebService::process;
    void process(Zentik::IDataObject* reply) override;

private:
    int m_mirror; ///< the layout that it asks for, 0 for none
};

/// Reads the second farm from the reply to its request. Never sent.
class SecondFarmLoadingParseData : public CWebService, protected GetInitDataBaseBase
{
public:
    using CWebService::process;
    void process(Zentik::IDataObject* reply) override;
    void parseUserInfo(Zentik::IDataObject* reply);

private:
    void parseSections(Zentik::IDataObject* reply);
};
