/*
 * Opens part of the mystery store controller to scripts, under the names given here. The
 * registration happens while the static object is initialised, so no other code has to call it.
 */
#include "Engine/Script/ScriptClass.h"
#include "Game/Goods/Shop/TokenStore/CMysteryStoreController.h"

#include <tuple>

static const auto store =
    engine::ScriptClass<CMysteryStoreController, engine::Object>("Game", "CMysteryStoreController")
        .method("addFreeRefreshTimesByKind", &CMysteryStoreController::addFreeRefreshTimesByKind)
        .method("getFreeRefreshTimesByKind", &CMysteryStoreController::getFreeRefreshTimesByKind)
        .method("onPlaceMysteryItem", &CMysteryStoreController::onPlaceMysteryItem)
        .method("setPlacingMysteryItem", &CMysteryStoreController::setPlacingMysteryItem)
        .method("getItemCost",
                [](CMysteryStoreController& controller, int itemId, int tradeId, int tokenId, int cost)
                {
                    // Called in a statement of its own so that the tuple is built afterwards and
                    // picks up whatever the call wrote into the trade id, token id and cost. The
                    // script receives four results, in the order kind, trade id, token id, cost.
                    const std::string kind = controller.getItemCost(itemId, tradeId, tokenId, cost);
                    return std::tuple(kind, tradeId, tokenId, cost);
                })
        .method("getHasTradeToday", &CMysteryStoreController::getHasTradeToday);
