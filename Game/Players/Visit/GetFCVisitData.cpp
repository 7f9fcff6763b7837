/*
 * Asks the server for a farm in the contest and unpacks the reply for a visit. The contest's
 * script sees the whole reply first; theme, map, building areas, combined decorations and the
 * named script features are parsed after it.
 */
#include "Game/Players/Visit/GetFCVisitData.h"

#include "Engine/Script/LuaStack.h"
#include "Framework/Serialize/IDataObject.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Farm/Map/Expansion/GetInitData_BuildingArea.h"
#include "Game/Farm/Scene/CUseLoadingSceneAsWorkingScene.h"
#include "Game/Players/Visit/VisitedFarm.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/WebService/InitData/ParseHelper.h"

GetFCVisitData::GetFCVisitData(const char* snsid, int cid, bool fromRank) : m_snsid(snsid ? snsid : "")
{
    initWithMobile();
    setRequestType("farmBeautyVisit");
    addActionParams(fromRank ? "farmBeautyRankVisit" : "farmBeautyVisit", true);
    addEntry("visit_snsid", m_snsid.c_str());
    // Contest 0 is still sent, as "0", while -1 adds no entry.
    if (cid >= 0)
        addEntry("cid", std::to_string(cid).c_str());
}

void GetFCVisitData::process(Zentik::IDataObject* reply)
{
    if (!VisitedFarm::begin(*this, reply))
        return;
    const CUseLoadingSceneAsWorkingScene workingScene;
    // The function is called by its bare name, so the launcher script runs first; if that fails,
    // the call is left out and the rest is still parsed.
    if (getApp()->getLuaService()->executeScript("farm_contest/launcher.lua"))
        CLuaHelper::executeGlobalFunction("parseFCVisitData", {engine::LuaValue(reply, "IDataObject"), m_snsid});

    VisitedFarm::parseTheme(reply);
    VisitedFarm::replaceFarm(reply, reply->getObject("map"), "id");
    GetInitData_BuildingArea::parse(reply->getObject("build_area"));
    ParseHelper::parseCombineObjInfo(reply->getObject("super_decor"));
    for (const char* const name : {"pet_system", "painter", "vavuzu", "map_expand"})
        ParseHelper::parseFeature(reply, name);
    parseLuaData("decoration_upgrades", reply);
}

void GetFCVisitData::parseLuaData(const char* name, Zentik::IDataObject* source)
{
    if (source)
        ParseHelper::parseFeature(source, name);
}
