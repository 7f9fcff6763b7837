/*
 * Defines ParseHelper's parsers for player lists, neighbours, close friends and gift history,
 * marked NOT_BUILT_YET; all but the gift history parser return a bool, false here.
 */
#include "Game/WebService/InitData/ParseHelper.h"

#include "Engine/Platform/NotBuiltYet.h"

bool ParseHelper::parsePlayerListData(Zentik::IDataObject*, engine::Array*, bool)
{
    NOT_BUILT_YET;
    return false;
}

bool ParseHelper::parseNeighboursData(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
    return false;
}

bool ParseHelper::parseCloseFriendConfig(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
    return false;
}

void ParseHelper::parseGiftHistory(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}
