/*
 * Defines the feature section's parseData, marked NOT_BUILT_YET.
 */
#include "Game/WebService/InitData/Sections/GetInitData_Feature.h"

#include "Engine/Platform/NotBuiltYet.h"

void GetInitData_Feature::parseData(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}
