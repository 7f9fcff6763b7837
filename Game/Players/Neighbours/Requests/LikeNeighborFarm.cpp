/*
 * Posts a like for a neighbour's farm as an open graph action and passes the reply to ParseHelper.
 */
#include "Game/Players/Neighbours/Requests/LikeNeighborFarm.h"

#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Session/WebService/InitData/ParseHelper.h"

LikeNeighborFarm::LikeNeighborFarm(const std::string& uid, const std::string& displayId, const std::string& name)
{
    initWithMobile();
    setRequestType("likeNeighborFarm");
    setWebMethod(Zentik::WebMethodPost);
    addOpenGraphActionParams("doit");
    addEntry("do", "like");
    // The player is named by platform id, while the neighbour's farm is given by uid, display id
    // and name.
    addEntry("fbid", GlobalData::instance()->getPlayerData()->getPlatformId().c_str());
    addEntry("tosnsid", uid.c_str());
    addEntry("tofarmid", displayId.c_str());
    addEntry("tofarmname", name.c_str());
}

void LikeNeighborFarm::process(Zentik::IDataObject* reply)
{
    ParseHelper::parseOpenGraph(reply);
}
