/*
 * A record built either from a PlayerData or from three strings and three numbers.
 * createPlayerData() returns null, so check it before use.
 */
#include "Game/CollectableDecoration/CleanDecorationPlayerData.h"

#include "Engine/Platform/NotBuiltYet.h"

CleanDecorationPlayerData::CleanDecorationPlayerData(PlayerData*)
{
    NOT_BUILT_YET;
}

CleanDecorationPlayerData::CleanDecorationPlayerData(const std::string&, const std::string&, const std::string&, int,
                                                     int, int)
{
    NOT_BUILT_YET;
}

PlayerData* CleanDecorationPlayerData::createPlayerData() const
{
    NOT_BUILT_YET;
    return nullptr;
}
