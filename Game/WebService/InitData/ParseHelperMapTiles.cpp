/*
 * Defines ParseHelper's parsers for tile settings, tile history and expansion stories, marked
 * NOT_BUILT_YET; the two tile parsers return false.
 */
#include "Game/WebService/InitData/ParseHelper.h"

#include "Engine/Platform/NotBuiltYet.h"

bool ParseHelper::parseTileSetting(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
    return false;
}

bool ParseHelper::parseTileHistory(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
    return false;
}

void ParseHelper::parseExpandStory(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}
