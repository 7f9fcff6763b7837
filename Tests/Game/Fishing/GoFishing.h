#pragma once

#include "Game/Common/Util/GameUtil.h"
#include "Game/Objects/Building/FishingWharf.h"
#include "Tests/Play/Player.h"

/// Where the player taps the wharf while it is in the middle of the screen.
inline constexpr engine::Point wharfHut(680, 290);

inline void tapWharf(Player& player)
{
    player.tap(wharfHut.x, wharfHut.y);
    player.pass(std::chrono::seconds(2));
}

/// From the farm to the sea, by a tap on the wharf.
inline void goFishing(Player& player)
{
    player.ask([] { sceneMoveToNode(FishingWharf::sharedInstance(), 0.5f, 0.5f, 0, 0); });
    player.pass(std::chrono::seconds(2));
    player.look("fishing-wharf");
    tapWharf(player);
}
