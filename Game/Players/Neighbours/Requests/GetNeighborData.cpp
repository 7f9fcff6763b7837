/*
 * Requests the neighbour list and leaves the reply to ParseHelper, which fills the shared list.
 */
#include "Game/Players/Neighbours/Requests/GetNeighborData.h"

#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/WebService/InitData/ParseHelper.h"

GetNeighborData::GetNeighborData()
{
    initWithMobile();
    setRequestType("getNeighbourData");
    addActionParams("getNeighbors", true);
}

void GetNeighborData::process(Zentik::IDataObject* reply)
{
    ParseHelper::parseNeighboursData(reply);
}

void GetNeighborData::processError()
{
    // The same event that a parsed list sends, so those waiting for it go on after a failure too.
    getApp()->getEventCenter()->sigNeighborListFetched();
}
