/*
 * Asks the server for the neighbour list and hands the reply to the shared parser, keeping none of
 * it here.
 */
#include "Game/Neighbor/Requests/GetNeighborData.h"

#include "Game/Application/GameApplication.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/WebService/InitData/ParseHelper.h"

GetNeighborData::GetNeighborData()
{
    initWithMobile();
    // The request type is spelled with "our", the action key below without it. Both are sent as
    // they stand, so do not unify them.
    setRequestType("getNeighbourData");
    addActionParams("getNeighbors", true);
}

void GetNeighborData::process(Zentik::IDataObject* reply)
{
    ParseHelper::parseNeighboursData(reply);
}

void GetNeighborData::processError()
{
    // Raised on failure too, so a listener is not left waiting. The signal is therefore no proof
    // that new neighbours arrived.
    getApp()->getEventCenter()->sigNeighborListFetched();
}
