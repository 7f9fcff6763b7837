/*
 * Splits the section into store data and tokens, whose methods can return nothing but false;
 * parse() calls neither of them.
 */
#include "Game/WebService/InitData/Sections/GetInitData_MysteryStore.h"

#include "Engine/Platform/NotBuiltYet.h"

void GetInitData_MysteryStore::parse(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

bool GetInitData_MysteryStore::parseMysteryStoreData(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
    return false;
}

bool GetInitData_MysteryStore::parseTokenData(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
    return false;
}
