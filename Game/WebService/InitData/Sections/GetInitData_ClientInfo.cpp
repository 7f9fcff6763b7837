/*
 * Defines the client info section's parser, marked NOT_BUILT_YET.
 */
#include "Game/WebService/InitData/Sections/GetInitData_ClientInfo.h"

#include "Engine/Platform/NotBuiltYet.h"

void GetInitData_ClientInfo::parse(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}
