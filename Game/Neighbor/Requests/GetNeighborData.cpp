#include "Game/Neighbor/Requests/GetNeighborData.h"

#include "Game/WebService/InitData/ParseHelper.h"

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
