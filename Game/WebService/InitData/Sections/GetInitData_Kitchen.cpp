/*
 * Defines the kitchen section's parsers for power settings, cookbooks, user info, utensils and
 * favourites, all marked NOT_BUILT_YET and none returning a result.
 */
#include "Game/WebService/InitData/Sections/GetInitData_Kitchen.h"

#include "Engine/Platform/NotBuiltYet.h"

void GetInitData_Kitchen::parse(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void GetInitData_Kitchen::parsePowerSetting(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void GetInitData_Kitchen::parseCookbookConfig(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void GetInitData_Kitchen::parseUserInfo(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void GetInitData_Kitchen::parseUtensilData(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void GetInitData_Kitchen::parseFavoriteCookbook(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}
