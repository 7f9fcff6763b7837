/*
 * Answers questions about cookbooks and their dishes from the kitchen's config and the store's
 * data. An index counts either all cookbooks or the favourites, so count and lookup must be asked
 * with the same favouritesOnly.
 */
#include "Game/Houses/Kitchen/KitchenUtil.h"

#include "Game/Common/GlobalData.h"
#include "Game/Common/StoreData.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Goods/Shop/LimitConfig.h"
#include "Game/Houses/Kitchen/KitchenConfig.h"
#include "Game/Houses/Kitchen/KitchenPanels.h"
#include "Game/Session/GameState/QMGameStateController.h"

int KitchenUtil::getCookbookCount(bool favouritesOnly)
{
    return favouritesOnly ? static_cast<int>(kitchen::config().getFavoriteCookbooks().size())
                          : kitchen::config().getCookbookCount();
}

Cookbook* KitchenUtil::getcookbookByIndex(int index, bool favouritesOnly)
{
    if (!favouritesOnly)
        return kitchen::config().getCookbookByIndex(index);
    const std::vector<int>& favourites = kitchen::config().getFavoriteCookbooks();
    // Favourites are kept as ids: the index picks an id, and the id the cookbook.
    return index >= 0 && index < static_cast<int>(favourites.size())
               ? kitchen::config().getCookbookById(favourites[index])
               : nullptr;
}

bool KitchenUtil::isMatchedCookBook(const Cookbook* cookbook, const std::string& key)
{
    StoreData* const dish = cookbook ? GlobalData::instance()->getStoreData(cookbook->getProduct()) : nullptr;
    // The name goes through the same preprocessing as the key did, or the two wouldn't compare.
    return dish && GameUtil::preprocessKeyWord(dish->getName()).find(key) != std::string::npos;
}

std::optional<int64_t> KitchenUtil::getSecondsLeft(StoreData* dish)
{
    const LimitConfig* const limit = dish ? dish->getLimitConfig() : nullptr;
    if (!limit)
        return {};
    // Zero or negative once the sale has ended; fractions of a second are cut off.
    return static_cast<int64_t>(static_cast<double>(limit->getSaleEnd()) - QMGameStateController::getServerTime());
}
