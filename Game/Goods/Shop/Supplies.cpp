/*
 * Opens the shop through the shared GameScene, either at the class that sells a kind of supply or
 * at one item.
 */
#include "Game/Goods/Shop/Supplies.h"

#include "Game/Farm/Scene/GameScene.h"

#include <algorithm>
#include <string_view>

void showSupplies(const char* kind)
{
    constexpr int farmAides = 3; ///< classes of the shop
    constexpr int consumables = 4;
    constexpr std::string_view helpPlants[] = {"fertilizer", "kettle", "saw"};
    // Elements are string_views, so the search compares text, not pointers: "saw" gives 3, "power"
    // gives 4.
    const int classIndex = std::ranges::find(helpPlants, kind) != std::end(helpPlants) ? farmAides : consumables;
    GameScene::sharedInstance()->showShopLayer(0, classIndex, 0, false, true, false, kind, false);
}

void showInShop(int itemId)
{
    constexpr int specialDeals = 1; ///< shown where the shop doesn't sell the item
    GameScene::sharedInstance()->showShopLayer(itemId, specialDeals, 0, true, true, false, nullptr, false);
}
