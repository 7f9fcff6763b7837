#pragma once

#include "Game/Session/WebService/CWebService.h"

enum SceneType : int;

/// Loads a neighbour's farm for a visit.
class LoadFarm : public CWebService
{
public:
    /// The neighbour's uid, and which of the farms.
    LoadFarm(const char* id, SceneType scene);

    using CWebService::process;
    void process(Zentik::IDataObject* reply) override;
    void processError() override;
    void parseFarm(Zentik::IDataObject* reply);
    /// Hands a script feature its part of the source.
    void parseLuaData(const char* name, Zentik::IDataObject* source);

protected:
    SceneType m_scene;

private:
    void parseFeatures(Zentik::IDataObject* reply);
};
