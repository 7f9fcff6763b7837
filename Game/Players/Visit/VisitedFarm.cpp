#include "Game/Players/Visit/VisitedFarm.h"

#include "Framework/Serialize/DataRange.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Farm/Map/GetInitData_Map.h"
#include "Game/Farm/Map/MapData.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Objects/AreaData.h"
#include "Game/Session/GameState/QMGameStateManager.h"
#include "Game/Session/WebService/CWebService.h"
#include "Game/Session/WebService/InitData/ParseHelper.h"
#include "Library/Debugging/LogTypes.h"

#include <algorithm>
#include <cstdlib>
#include <string_view>

using engine::Ref;
using Zentik::DataElements;
using Zentik::DataMembers;
using Zentik::IDataObject;

namespace
{
void readValue(AreaData& record, const std::string_view key, IDataObject* value)
{
    // What is being made there is nobody else's business.
    if (key == "raw_materials" || key == "products")
        return;
    if (key == "original_obtained_materials")
        GetInitData_Map::parseOriginalObtainedMaterials(&record, key.data(), value);
    else if (key == "obtained_materials")
        GetInitData_Map::parseObtainedMaterials(&record, key.data(), value);
    else
        record.setPropertyByName(key.data(), value->getString());
}
}

bool VisitedFarm::begin(CWebService& request, IDataObject* reply)
{
    if (request.isAbandoned() || ParseHelper::checkForceUpdateWhenLoadNeighbor(reply))
        return false;
    IDataObject* const errors = reply->getObject("errorinfo");
    if (ParseHelper::checkGameStateErrorInfo(errors))
    {
        QMGameStateManager::sharedManager()->clearCacheQueue();
        ParseHelper::processGameStateErrorInfo(&request, errors);
        return false;
    }
    // Going on would show the player's own farm as the other one.
    if (!reply->getObject("map"))
    {
        constexpr int visitFailed = 1030001;
        request.setError(LogCategory::UserData, visitFailed, "Loading neighbor error");
        return false;
    }
    GameScene::setAllSceneInvalid();
    return true;
}

void VisitedFarm::replaceFarm(IDataObject* reply, IDataObject* objects, const char* itemKey)
{
    GlobalData::instance()->setCurrentMapSize({reply->tryGetFloat("size_x"), reply->tryGetFloat("size_y")});
    MapData& farm = *GlobalData::instance()->getMapData(0);
    farm.clearAll();
    parseObjects(objects, itemKey, farm, false);
}

void VisitedFarm::parseTheme(IDataObject* farm)
{
    const bool hasTheme = farm->hasKey("farm_theme");
    GlobalData::instance()->setNeighborThemeID(hasTheme ? std::max(0, farm->tryGetInt32("farm_theme", 0)) : -1);
    IDataObject* const tree = farm->getObject("surprise_tree");
    if (!tree)
        return;
    CLuaHelper::Values results;
    CLuaHelper::dispatch("surprise_tree/controller.lua", "surprise_tree_dispatch", "surprise_tree_neighbor_data",
                         {tree->tryGetInt32("collection_num", 0)}, results, 0);
}

void VisitedFarm::parseObjects(IDataObject* objects, const char* itemKey, MapData& farm, bool needsId)
{
    for (IDataObject* const element : DataElements(objects))
    {
        if (!element->isDictionary() || !element->hasKey(itemKey) || (needsId && !element->hasKey("oid")))
            continue;
        StoreData* const item = GlobalData::instance()->getStoreData(element->tryGetInt32(itemKey, 0));
        if (!item || item->getName().empty())
            continue;
        const auto record = Ref<AreaData>::adopt(new AreaData(item));
        for (const auto [key, value] : DataMembers(element))
            readValue(*record, key, value);
        record->setObjectId(element->tryGetInt32("oid", 0));
        if (farm.addObject(record.get()) && record->getFlipped() % 2 == 1)
        {
            const int width = record->getSizeX();
            record->setSizeX(record->getSizeY());
            record->setSizeY(width);
        }
    }
}

void VisitedFarm::parseStorages(IDataObject* house, const MapData& farm)
{
    constexpr std::pair<const char*, AreaDataPlaceType> storages[] = {{"surface", storeInRoadWarehouse},
                                                                      {"warehouse", storeInWareHouse},
                                                                      {"decoration", storeInDecorationWareHouse},
                                                                      {"plug", storeInPlugInWarehosue},
                                                                      {"construction", storeInBuildWarehosue}};
    for (const auto& [name, place] : storages)
        for (const auto [id, value] : DataMembers(Zentik::getMember(house, name)))
            if (AreaData* const record = farm.getAreaDataByOID(std::atoi(id)))
                record->setPlaceType(place);
}
