/*
 * Constructs the two light load classes on GetInitDataBase; only LightLoad passes the name
 * "light_loading". Both reply handlers are marked NOT_BUILT_YET.
 */
#include "Game/WebService/InitData/LightLoad.h"

#include "Engine/Platform/NotBuiltYet.h"

LightLoad::LightLoad() : GetInitDataBase("light_loading", "", "", "")
{
    NOT_BUILT_YET;
}

LightLoadParseUserData::LightLoadParseUserData() : GetInitDataBase("", "", "", "") {}

void LightLoad::process(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void LightLoadParseUserData::process(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}
