/*
 * Builds the layout save request from two fields and hands its answer to accept().
 */
#include "Game/Farm/Map/Editor/BatchMovingData.h"

BatchMovingData::BatchMovingData(const std::string& data, int mirror) : LayoutRequest("saveMapedit")
{
    addInt32("mirror", mirror);
    addEntry("data", data.c_str());
}

void BatchMovingData::process(Zentik::IDataObject* root)
{
    accept(root);
}
