/*
 * The entry point takes the whole section, the two helpers a document and a record by reference.
 * Both helpers return false and leave the caller's record as it was.
 */
#include "Game/WebService/InitData/Sections/GetInitData_OnlineGiftPackage.h"

#include "Engine/Platform/NotBuiltYet.h"

void GetInitData_OnlineGiftPackage::parse(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

bool GetInitData_OnlineGiftPackage::parseOnlineGiftPackageData(Zentik::IDataObject*, COnlineGiftPackageData&)
{
    NOT_BUILT_YET;
    return false;
}

bool GetInitData_OnlineGiftPackage::parseOnlineGiftPackageConfig(Zentik::IDataObject*, COnlineGiftPackageConfig&)
{
    NOT_BUILT_YET;
    return false;
}
