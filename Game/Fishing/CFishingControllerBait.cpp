/*
 * Saves a bait exchange as a farm action and hands each question about favourites to the barn
 * controller, so no favourite state is kept here.
 */
#include "Game/Common/CControllerManager.h"
#include "Game/Fishing/CFishingController.h"
#include "Game/Fishing/FishingActions.h"
#include "Game/Goods/Barn/BarnController.h"

void CFishingController::requestTradeBait(int productId, int count)
{
    // Only the action is recorded; this method changes no bait count.
    FishingParameters parameters;
    parameters.add("store_id", productId);
    parameters.add("count", count);
    parameters.save("bait_exchange");
}

// The marks are those of the barn.

void CFishingController::addFavoriteFishBait(int id)
{
    controllers()->getBarnController()->addFavoriteBarn(id);
}

void CFishingController::removeFavoriteFishBait(int id)
{
    controllers()->getBarnController()->removeFavoriteBarn(id);
}

bool CFishingController::isFavoriteFishBait(int id)
{
    return controllers()->getBarnController()->isFavoriteBarn(id);
}

bool CFishingController::hasFavoriteFishBait()
{
    return controllers()->getBarnController()->hasFavoriteBarn();
}

// Neither addFavoriteFishBait nor removeFavoriteFishBait calls this.
void CFishingController::saveFavorite()
{
    controllers()->getBarnController()->saveFavoriteBarn();
}
