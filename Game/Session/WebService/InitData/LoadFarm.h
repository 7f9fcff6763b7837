#pragma once

#include "Game/Farm/Map/Expansion/GetInitData_BuildingArea.h"
#include "Game/Farm/Map/GetInitData_MapTiles.h"
#include "Game/Objects/CollectingDecorations/GetInitData_CollectableDecoration.h"
#include "Game/Session/WebService/CWebService.h"

enum SceneType : int;

/// Loads a neighbour's farm for a visit.
class LoadFarm : public CWebService,
                 protected GetInitData_CollectableDecoration,
                 public GetInitData_MapTiles,
                 public GetInitData_BuildingArea
{
public:
    /// The neighbour's uid, and which of the farms.
    LoadFarm(const char* id, SceneType scene);

    using CWebService::process;
    void process(Zentik::IDataObject* reply) override;
    void processError() override;
    /// False without a farm.
    bool parseFarm(Zentik::IDataObject* reply);
    /// Hands a script feature its part of the source.
    void parseLuaData(const char* name, Zentik::IDataObject* source);

protected:
    SceneType m_scene;

private:
    void parseFeatures(Zentik::IDataObject* reply);
};
