#pragma once

#include "Game/Common/Util/GameUtil.h"
#include "Game/HUD/HUDTag.h"
#include "Tests/Play/Player.h"

/// Goes to a neighbour's farm, or first to his island.
inline void visit(Player& player, const std::string& neighbour, bool islandFirst = false)
{
    player.ask([](const std::string& uid, bool island) { GameUtil::visitNeighbor(uid.c_str(), island); }, neighbour,
               islandFirst);
    player.waitFor(HUDTag::backHomeItem);
    player.pass(std::chrono::seconds(2));
}
