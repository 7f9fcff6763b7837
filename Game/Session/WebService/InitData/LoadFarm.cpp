/*
 * Asks for a neighbour's farm and, once the reply is there, makes it the farm on show.
 * VisitedFarm::begin decides whether the reply can be used; then the parser fills the neighbour's
 * data, the neighbour's map and the stashed map size, two swaps exchange the map data and sizes,
 * and the script features get their sections. The scene given to the constructor goes out with the
 * request, steers part of the parsing and becomes the current scene at the end. Failures are
 * reduced to a few error codes.
 */
#include "Game/Session/WebService/InitData/LoadFarm.h"

#include "Framework/Serialize/CSerializer.h"
#include "Framework/Serialize/DataRange.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Farm/Map/Expansion/GetInitData_BuildingArea.h"
#include "Game/Farm/Map/GetInitData_Map.h"
#include "Game/Farm/Map/GetInitData_MapTiles.h"
#include "Game/Farm/Map/MapData.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Farm/Scene/CUseLoadingSceneAsWorkingScene.h"
#include "Game/Houses/DishTable/CDishTable.h"
#include "Game/Objects/CollectingDecorations/GetInitData_CollectableDecoration.h"
#include "Game/Objects/OuterMap/CGarden.h"
#include "Game/Players/Neighbours/CNeighborController.h"
#include "Game/Players/Neighbours/CNeighborList.h"
#include "Game/Players/Neighbours/NeighborData.h"
#include "Game/Players/Visit/VisitedFarm.h"
#include "Game/Progress/Gallery/CCollectionHouse.h"
#include "Game/Session/Application/ErrorCode.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/QMGameStateManager.h"
#include "Game/Session/WebService/InitData/ParseHelper.h"
#include "Library/Debugging/LogTypes.h"

using Zentik::getMember;
using Zentik::IDataObject;

namespace
{
bool areScriptsOn()
{
    return getApp()->getLuaService()->getEnabled();
}

// Pairs a key with a setter of PlayerData. NeighborData derives from that class, so the setters
// can be called on a neighbour.
struct IntKey
{
    const char* key;
    void (PlayerData::*set)(int);
};

/// Values that stay as they are when their key is missing.
template <size_t N> void readGiven(NeighborData& neighbor, IDataObject* section, const IntKey (&keys)[N])
{
    // The key is looked up first because the default of 0 would otherwise overwrite a known value.
    // With only "like" given as 12, the likes become 12 and the VIP level keeps its value.
    for (const auto& [key, set] : keys)
        if (section->hasKey(key))
            (neighbor.*set)(section->tryGetInt32(key, 0));
}

/// What the player can do for the neighbour, and what the farm tells of its owner.
void readNeighbor(NeighborData& neighbor, IDataObject* farm)
{
    // A time of 0, or none at all, leaves the former time in place.
    if (const int time = farm->tryGetInt32("servertime", 0))
        neighbor.setHelpedTime(time);
    neighbor.setCanHelp(farm->tryGetBool("helped"));
    // What the server leaves out mustn't stay as the last neighbour had it.
    neighbor.setLikeCount(farm->tryGetInt32("like_count", 0));
    neighbor.setIsLiked(farm->tryGetBool("liked"));
    neighbor.setCharmPoint(farm->tryGetInt32("charm_point", 0));
    neighbor.setPullBackTimes(farm->tryGetInt32("pull_back_times", 0));
    neighbor.setHasShare(farm->tryGetBool("has_share"));
    IDataObject* const vip = farm->getObject("vip");
    // The section may come as something other than a dictionary, which counts as having no sign:
    // 0.
    neighbor.setSelFarmSignId(vip && vip->isDictionary() ? vip->tryGetInt32("sel_farm_sign_id", 0) : 0);
    neighbor.setBoardMessageStraightforward(farm->getString("neighbor_message", ""));
    neighbor.setLabBarnLevel(farm->tryGetInt32("sterile_box_level", 0));

    // Unlike the values above, these keep their former state when the section or one of its keys
    // is missing.
    if (IDataObject* const status = farm->getObject("farmstatus"))
    {
        constexpr IntKey numbers[] = {{"vip_level", &PlayerData::setVipLevel},
                                      {"like", &PlayerData::setLikeNum},
                                      {"be_visited", &PlayerData::setVisitTimes},
                                      {"receive_gift", &PlayerData::setReceivedGiftsNum},
                                      {"login", &PlayerData::setLoggedDays}};
        readGiven(neighbor, status, numbers);
        if (status->hasKey("show_switch"))
            neighbor.setShowInfoToNeighbors(status->tryGetBool("show_switch"));
    }
    if (IDataObject* const skills = farm->getObject("skill_system"); skills && skills->isDictionary())
    {
        neighbor.setLabUnLock(skills->tryGetBool("is_lab_unlock"));
        // The record is replaced as a whole. An empty array therefore clears it, while a missing
        // one leaves the old record.
        if (IDataObject* const classes = skills->getObject("class"); classes && classes->isArray())
        {
            std::vector<int> record;
            for (IDataObject* const one : Zentik::DataElements(classes))
                record.push_back(one->tryGetInt32());
            neighbor.setClassRecord(record);
        }
    }
}

// Without the section all four values stay as they are. With it, all four are written, and a
// missing count, coin or experience value becomes 0.
void readFertilizer(NeighborData& neighbor, IDataObject* fertilizer)
{
    if (!fertilizer)
        return;
    neighbor.setHelpPercentage(fertilizer->tryGetFloat("percent"));
    neighbor.setAwardCoins(fertilizer->tryGetInt32("addCoins", 0));
    neighbor.setAwardXp(fertilizer->tryGetInt32("addExp", 0));
    neighbor.setFertilizersCount(fertilizer->tryGetInt32("times", 0));
}
}

LoadFarm::LoadFarm(const char* id, SceneType scene) : m_scene(scene)
{
    initWithMobileGateway("MobileDataHandler.handle", "load_farm", "load_farm");
    setRequestType("loadFarm");
    // This is the farm to visit; "uid" below is the player who asks.
    addDataParam("id", id);
    addDataParam("uid", GlobalData::instance()->getPlayerData()->getUid().c_str());
    addDataParam("app_type", "native");
    addDataParam("scene", static_cast<int>(scene));
    makeDocPostReq();
}

void LoadFarm::process(IDataObject* reply)
{
    if (!VisitedFarm::begin(*this, reply, "farm"))
        return;
    // Lives until process returns, so the parsing, the swaps and the change of scene all happen
    // while it exists.
    const CUseLoadingSceneAsWorkingScene workingScene;
    parseFarm(reply);
    // Both swaps need parseFarm to have run, since it fills the neighbour's map and stashes the
    // size. They belong together: one alone would pair the objects of one farm with the size of
    // another.
    GlobalData::instance()->swapMapData();
    GlobalData::instance()->swapMapSizes();
    ParseHelper::parseGiftHistory(reply->getObject("giftHistory"));
    parseFeatures(reply);

    // A batch that left meanwhile has an answer of its own.
    QMGameStateManager* const actions = QMGameStateManager::sharedManager();
    if (actions->getIsPostEnabled())
        actions->onResponse();
    controllers()->getSceneManager()->setCurrentScene(m_scene);
}

// Two scenes matter here: the one that the neighbour controller says is loading, and the one that
// this request was made for. The sections also come from two levels, some from inside "farm" and
// others from the top of the reply, so a new feature has to name the right source.
void LoadFarm::parseFeatures(IDataObject* reply)
{
    IDataObject* const farm = reply->getObject("farm");
    const SceneType loading = controllers()->getNeighborController()->getNeighborLoadingScence();
    // parseFeature checks for scripts by itself. The check is made here as well so that the garden
    // isn't put into neighbour mode while scripts are off.
    if (loading == SceneTypeSecondFarm && areScriptsOn())
    {
        parseLuaData("garden", reply);
        CGarden::sharedInstance()->setInNeighborMode(true);
    }
    if (loading == SceneTypeDefault)
    {
        GetInitData_BuildingArea::parse(reply->getObject("build_area"));
        for (const char* const name :
             {"tree_warehouse", "rare_seeds", "dragon_house", "decoration_upgrades", "painter"})
            parseLuaData(name, farm);
    }
    else if (loading == SceneTypeSecondFarm)
    {
        parseLuaData("cruises", farm);
        parseLuaData("dragon_house", farm);
        parseLuaData("resort", reply);
    }
    parseLuaData("friend_tree", reply);
    if (m_scene == SceneTypeDefault)
    {
        parseLuaData("pet_system", reply);
        parseLuaData("vavuzu", reply);
    }
    parseLuaData("endless_quest", reply);
    if (m_scene == SceneTypeDefault)
    {
        parseLuaData("collectable_house", reply);
        ParseHelper::parseFeature(reply, "map_expand");
    }
}

// Codes from Maintenance to LoggedInElsewhere, both ends included, and Refused are kept as they
// are, so that what they tell isn't lost. Any other code, and a failure that has set no error,
// becomes VisitFailed.
void LoadFarm::processError()
{
    const int code = hasError() ? getError()->getErrorCode() : 0;
    const bool isForPlayer = code >= ErrorCode::Maintenance && code <= ErrorCode::LoggedInElsewhere;
    if (!isForPlayer && code != ErrorCode::Refused)
        setError(LogCategory::Network, ErrorCode::VisitFailed, "Loading neighbor error");
}

void LoadFarm::parseFarm(IDataObject* reply)
{
    IDataObject* const farm = reply->getObject("farm");
    GlobalData& session = *GlobalData::instance();
    CNeighborController::giveBackOwnFarm(); // when a load is tried again
    session.setStashedMapSize({farm->tryGetFloat("size_x"), farm->tryGetFloat("size_y")});
    // Emptied before the new objects are read, so that nothing from an earlier visit gets mixed
    // in.
    session.getNeighborMapData()->clearAll();

    NeighborData& neighbor = *CNeighborList::sharedNeighborList()->neighbor();
    readNeighbor(neighbor, farm);
    readFertilizer(neighbor, reply->getObject("fertilizer"));
    session.setFreeHelpNeighborTimes(farm->tryGetInt32("free_fertilize_time", 0));
    // Skipped when the key is missing, whereas the dish table and the gallery below are handed
    // their sections in any case.
    if (farm->hasKey("collectable_decoration"))
        GetInitData_CollectableDecoration::parse(farm->getObject("collectable_decoration"));
    CDishTable::getNeighborData()->parse(farm->getObject("cook_activity"));
    CCollectionHouse::sharedInstance()->parseNeighborData(farm->getObject("gallery"));
    // Just the number 1 shows the exterior; a missing key, 0 or 2 does not.
    controllers()->getNeighborController()->setShowHouseExterior(farm->tryGetInt32("show_vavuzu_house_exterior", 0) ==
                                                                 1);

    // Has to come before the objects are read, or the reset would undo any numbering done for
    // them.
    session.resetObjectNumber();
    VisitedFarm::parseTheme(farm);
    IDataObject* const map = farm->getObject("map");
    VisitedFarm::parseObjects(getMember(map, "map"), "itemid", *session.getNeighborMapData());
    GetInitData_Map::parsePlaces(getMember(map, "house"), *session.getNeighborMapData());
    ParseHelper::parseCombineObjInfo(getMember(map, "super_decoration"));
    // The tiles are read just for a visit to the second farm, even if a reply for another scene
    // has the key.
    if (m_scene == SceneTypeSecondFarm && farm->hasKey("expand"))
        GetInitData_MapTiles::parse(farm->getObject("expand"));

    // The script function takes the status as JSON text, so the section is turned back into text.
    // Without a section the script isn't called.
    if (IDataObject* const market = reply->getObject("market_status"))
        CLuaHelper::executeGlobalFunction("market/controller.lua", "Market_parseStatus", {Zentik::toJson(market)});
}

void LoadFarm::parseLuaData(const char* name, IDataObject* source)
{
    // The source may be a section that the reply doesn't have, and the feature is then left alone.
    if (source)
        ParseHelper::parseFeature(source, name);
}
