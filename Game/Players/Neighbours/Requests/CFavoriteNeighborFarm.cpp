/*
 * Sends the player's uid, the neighbour's uid and the new mark as 1 or 0, and does nothing with
 * the reply.
 */
#include "Game/Players/Neighbours/Requests/CFavoriteNeighborFarm.h"

#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"

CFavoriteNeighborFarm::CFavoriteNeighborFarm(const char* uid, bool favorite)
{
    initWithMobile();
    setRequestType("updateNeighborFavoriteInfo");
    addActionParams("updateNeighborFavoriteInfo", true);
    addEntry("snsid", GlobalData::instance()->getPlayerData()->getUid().c_str());
    // A null uid goes out as empty text.
    addEntry("ng_snsid", uid ? uid : "");
    addEntry("fav", favorite ? "1" : "0");
}

void CFavoriteNeighborFarm::process(Zentik::IDataObject*) {}
