#pragma once

#include "Game/HUD/HUDTag.h"
#include "Tests/Play/Player.h"

/// For the first time, when a hand leads to the explanation.
inline void openTokenStore(Player& player)
{
    using namespace std::chrono_literals;
    constexpr int tokenStoreButton = 22;
    constexpr int helpButton = 41;
    player.tap(HUDTag::shop);
    player.pass(1s);
    player.tap(tokenStoreButton);
    player.pass(2s);
    player.tap(helpButton);
    player.pass(1s);
    player.back();
    player.pass(1s);
}
