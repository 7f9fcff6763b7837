/*
 * Defines the entry point for the mobile configuration, its document left unread.
 */
#include "Game/WebService/InitData/Sections/GetInitData_MobileConfig.h"

#include "Engine/Platform/NotBuiltYet.h"

void GetInitData_MobileConfig::parse(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}
