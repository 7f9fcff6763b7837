/*
 * Both methods leave their document unread; the one value parseExpandData() can return is false.
 */
#include "Game/WebService/InitData/Sections/GetInitData_MapTiles.h"

#include "Engine/Platform/NotBuiltYet.h"

void GetInitData_MapTiles::parse(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

bool GetInitData_MapTiles::parseExpandData(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
    return false;
}
