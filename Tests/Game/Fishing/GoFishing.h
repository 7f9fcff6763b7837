#pragma once

#include "Game/Farm/Scene/MoveCamera.h"
#include "Game/Fishing/Scene/CFishingScene.h"
#include "Game/Objects/Building/FishingWharf.h"
#include "Tests/Play/Player.h"

/// Where the player taps the wharf while it is in the middle of the screen.
inline constexpr engine::Point wharfHut(680, 290);

inline void tapWharf(Player& player)
{
    player.tap(wharfHut.x, wharfHut.y);
    player.pass(std::chrono::seconds(2));
}

/// Changes from the rod to nets, or back.
inline void changeMode(Player& player)
{
    player.ask([]
               { Hands::get().tap(Hands::toSurface(CFishingScene::getInstance()->getModeSelectIconPos()).value()); });
    player.pass(std::chrono::seconds(1));
}

/// From the farm to the sea, by a tap on the wharf.
inline void goFishing(Player& player)
{
    player.ask([] { sceneMoveToNode(FishingWharf::sharedInstance(), 0.5f, 0.5f, 0, 0); });
    player.pass(std::chrono::seconds(2));
    player.look("fishing-wharf");
    tapWharf(player);
}
