/*
 * Asks the server for a stranger's farm and spreads the reply over the parts of the game that show
 * it. The market script gets its data first, then theme, map, building areas, combined decorations
 * and script features follow.
 */
#include "Game/Players/Visit/GetEMartStrangerData.h"

#include "Framework/Serialize/CSerializer.h"
#include "Framework/Serialize/DataRange.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Farm/Map/Expansion/GetInitData_BuildingArea.h"
#include "Game/Farm/Scene/CUseLoadingSceneAsWorkingScene.h"
#include "Game/Players/Visit/VisitedFarm.h"
#include "Game/Session/WebService/InitData/ParseHelper.h"

// A null id is kept as an empty string.
GetEMartStrangerData::GetEMartStrangerData(const char* snsid) : m_snsid(snsid ? snsid : "")
{
    initWithMobile();
    setRequestType("emartStrangerVisit");
    addActionParams("emartStrangerVisit", true);
    addEntry("stranger_snsid", m_snsid.c_str());
}

void GetEMartStrangerData::process(Zentik::IDataObject* reply)
{
    if (!VisitedFarm::begin(*this, reply))
        return;
    // It has a name so that it lives until process() ends and covers the parsing below.
    const CUseLoadingSceneAsWorkingScene workingScene;
    CLuaHelper::executeGlobalFunction("market/controller.lua", "parse_Emart_strangerData",
                                      {Zentik::toJson(reply->getObject("market")),
                                       Zentik::toJson(reply->getObject("skill_system")),
                                       reply->tryGetInt32("sterile_box_level", 0), reply->tryGetBool("accept_friend"),
                                       std::string(reply->getString("neighbor_message", ""))});

    VisitedFarm::parseTheme(reply);
    // The farm's objects lie in "map" inside "map", and are numbered by "itemid".
    VisitedFarm::replaceFarm(reply, Zentik::getMember(reply->getObject("map"), "map"), "itemid");
    GetInitData_BuildingArea::parse(reply->getObject("build_area"));
    ParseHelper::parseCombineObjInfo(reply->getObject("super_decor"));
    ParseHelper::parseFeature(reply, "vavuzu");
    ParseHelper::parseFeature(reply, "map_expand");
}
