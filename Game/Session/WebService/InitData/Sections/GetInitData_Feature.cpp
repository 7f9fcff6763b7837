#include "Game/Session/WebService/InitData/Sections/GetInitData_Feature.h"

#include "Framework/Scripting/CFeatureManager.h"
#include "Game/Session/Application/GameApplication.h"

void GetInitData_Feature::parseData(Zentik::IDataObject* data)
{
    if (data)
        getApp()->getFeatureManager()->setParsingDataForAll(data);
}
