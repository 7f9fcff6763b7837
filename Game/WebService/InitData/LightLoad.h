#pragma once

#include "Game/WebService/InitData/GetInitDataBase.h"

/// Loads the player's farm anew after a long pause, and tells whether the configurations are still current.
class LightLoad : public GetInitDataBase
{
public:
    LightLoad();

    using CWebService::process;
    void process(Zentik::IDataObject* reply) override;
};

/// Reads the farm from the reply to a light load. Never sent.
class LightLoadParseUserData : public GetInitDataBase
{
public:
    LightLoadParseUserData();

    using CWebService::process;
    void process(Zentik::IDataObject* reply) override;
};
