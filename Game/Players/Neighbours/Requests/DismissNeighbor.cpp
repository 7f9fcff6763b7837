/*
 * Sends the removal of a neighbour and, when the reply confirms it, brings the player's stored
 * neighbour count in line with the list.
 */
#include "Game/Players/Neighbours/Requests/DismissNeighbor.h"

#include "Framework/Serialize/IDataObject.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Players/Neighbours/CNeighborList.h"

#include <string_view>

namespace
{
/// The neighbour has left the list already.
void countNeighbors()
{
    // Takes the list's size instead of subtracting one, so a second call does no harm to the
    // count.
    GlobalData::instance()->getPlayerData()->setNeighborsCount(
        static_cast<int>(CNeighborList::sharedNeighborList()->getNeighborsCount()));
}
}

DismissNeighbor::DismissNeighbor(const char* uid, bool isTemporary)
{
    initWithMobile();
    setRequestType("dismissNeighbor");
    // The action and the key of the uid change together: temporary neighbours go by "nuid", others
    // by "fromsnsid".
    addActionParams(isTemporary ? "removeMobileNeighbor" : "dismissNeighbors", true);
    addEntry(isTemporary ? "nuid" : "fromsnsid", uid ? uid : "");
}

void DismissNeighbor::process(Zentik::IDataObject* reply)
{
    if (reply->isString() && std::string_view(reply->getString()) == "success")
        countNeighbors();
}

bool DismissNeighbor::process(const char* text)
{
    // The base class judges the text; a refused one leaves the count alone.
    const bool isDone = CWebService::process(text);
    if (isDone)
        countNeighbors();
    return isDone;
}
