/*
 * Opens the gift box at a given gift, then taps the button in the cell with index 0; the box has
 * to be open by then, since layer, cell and button are looked up among visible nodes.
 */
#pragma once

#include "Game/Farm/Scene/GameScene.h"
#include "Game/Goods/GiftBox/CGiftBoxCell.h"
#include "Game/Goods/GiftBox/CGiftBoxFreeGiftLayer.h"
#include "Game/UI/Widget/MenuItemLabelImage.h"
#include "Tests/Play/Player.h"
#include "Tests/Play/TapNode.h"

/// The box shows this gift first.
inline void openGiftBox(Player& player, int gift)
{
    player.ask([](int id) { GameScene::sharedInstance()->showGiftBoxLayer(id); }, gift);
    player.waitFor("Gifts/");
    player.pass(std::chrono::seconds(1));
}

inline void useFirstGift(Player& player)
{
    tapNode(player,
            []
            {
                auto* const cell = findVisible<CGiftBoxCell>(findVisible<CGiftBoxFreeGiftLayer>(),
                                                             [](CGiftBoxCell& each) { return each.getIndex() == 0; });
                return findVisible<MenuItemLabelImage>(cell);
            });
}
