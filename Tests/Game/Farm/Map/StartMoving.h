#pragma once

#include "Game/HUD/HUDTag.h"
#include "Tests/Play/Player.h"

/// By the hammer and its hand: what is tapped from now on is lifted.
inline void startMoving(Player& player)
{
    using namespace std::chrono_literals;
    player.pass(1s);
    player.tap(HUDTag::tools);
    player.pass(1s);
    player.tap(HUDTag::move);
    player.pass(1s);
}
