#pragma once

#include "Game/Common/Util/GameUtil.h"
#include "Game/MapObject/Building/FishingWharf.h"
#include "Tests/Play/Player.h"

/// From the farm to the sea, by a tap on the wharf.
inline void goFishing(Player& player)
{
    using namespace std::chrono_literals;
    player.ask([] { sceneMoveToNode(FishingWharf::sharedInstance(), 0.5f, 0.5f, 0, 0); });
    player.pass(2s);
    player.tap(680, 330);
    player.pass(2s);
}
