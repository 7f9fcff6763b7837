/*
 * Turns a server reply into the farm on show. begin vets the reply and has to return true before
 * replaceFarm is called, because that wipes the current map. parseObjects fills a map element by
 * element, and parseTheme passes on the looks; both work through GlobalData, which the rest of the
 * game reads.
 */
#include "Game/Players/Visit/VisitedFarm.h"

#include "Framework/Serialize/DataRange.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/StoreData.h"
#include "Game/Farm/Map/GetInitData_Map.h"
#include "Game/Farm/Map/MapData.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Progress/Collections/SurpriseTree.h"
#include "Game/Session/Application/ErrorCode.h"
#include "Game/Session/GameState/QMGameStateManager.h"
#include "Game/Session/WebService/CWebService.h"
#include "Game/Session/WebService/InitData/ParseHelper.h"
#include "Library/Debugging/LogTypes.h"

#include <algorithm>

using Zentik::DataElements;
using Zentik::IDataObject;

bool VisitedFarm::begin(CWebService& request, IDataObject* reply, const char* farmKey)
{
    // An abandoned request ends here before its reply is looked at.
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
    if (!reply->getObject(farmKey))
    {
        request.setError(LogCategory::UserData, ErrorCode::VisitFailed, "Loading neighbor error");
        return false;
    }
    // Comes after the checks, so a refused reply does not invalidate the scenes.
    GameScene::setAllSceneInvalid();
    return true;
}

void VisitedFarm::replaceFarm(IDataObject* reply, IDataObject* objects, const char* itemKey)
{
    // What stands there is a stranger's, and takes no touches, also where the scripts forget to say so.
    GlobalData::instance()->setStranger(true);
    GlobalData::instance()->setCurrentMapSize({reply->tryGetFloat("size_x"), reply->tryGetFloat("size_y")});
    MapData& farm = *GlobalData::instance()->getMapData(0);
    // Cleared before parsing, so that nothing of the earlier map stays among the new objects.
    // Those are read here without asking for an id.
    farm.clearAll();
    parseObjects(objects, itemKey, farm, false);
}

void VisitedFarm::parseTheme(IDataObject* farm)
{
    const bool hasTheme = farm->hasKey("farm_theme");
    // -1 stands for a reply without a theme, and negative numbers become 0: a theme of 5 stays 5,
    // -3 gives 0, a missing key gives -1.
    GlobalData::instance()->setNeighborThemeID(hasTheme ? std::max(0, farm->tryGetInt32("farm_theme", 0)) : -1);
    if (IDataObject* const tree = farm->getObject("surprise_tree"))
        tellSurpriseTree("surprise_tree_neighbor_data", {tree->tryGetInt32("collection_num", 0)});
}

void VisitedFarm::parseObjects(IDataObject* objects, const char* itemKey, MapData& farm, bool needsId)
{
    for (IDataObject* const element : DataElements(objects))
    {
        // An unfit element is passed over by itself; the rest of the list is still read.
        if (!element->isDictionary() || !element->hasKey(itemKey) || (needsId && !element->hasKey("oid")))
            continue;
        StoreData* const item = GlobalData::instance()->getStoreData(element->tryGetInt32(itemKey, 0));
        if (!item || item->getName().empty())
            continue;
        GetInitData_Map::parseObject(element, item, farm, false);
    }
}
