#pragma once

#include "Game/Session/WebService/InitData/GetInitDataBase.h"

/// Loads the player's farm anew after a long pause, and tells whether the configurations are still current.
class LightLoad : public GetInitDataBase
{
public:
    LightLoad();

    using CWebService::process;
    void process(Zentik::IDataObject* reply) override;

private:
    int m_mirror; ///< the layout that it asks for, 0 for none
};

/// Reads the farm from the reply to a light load. Never sent: it gets that request's bytes, and its protocol.
class LightLoadParseUserData : public GetInitDataBase
{
public:
    LightLoadParseUserData();

    using CWebService::process;
    void process(Zentik::IDataObject* reply) override;
};
