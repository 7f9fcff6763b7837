/*
 * Clears the area skills even without data, then hands any data to all script features at once.
 */
#include "Game/Session/WebService/InitData/Sections/GetInitData_Feature.h"

#include "Framework/Scripting/CFeatureManager.h"
#include "Game/Progress/Skills/SkillDataForAreaBase.h"
#include "Game/Session/Application/GameApplication.h"

void GetInitData_Feature::parseData(Zentik::IDataObject* data)
{
    SkillDataForAreaBase::getInstace()->clear();
    if (data)
        getApp()->getFeatureManager()->setParsingDataForAll(data);
}
