/*
 * Takes goods outside their sale time off the shop lists and looks up prices that depend on the
 * player's count. updateShopDataForLimitation tests the limited ids against server time and passes
 * the failing ones to removeItemFromShopData, which finds the list through getShopCategoryArray.
 * Only the lists in m_shopDict change, not the catalogue.
 */
#include "Game/Goods/Shop/CShopController.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Dictionary.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Goods/Barn/ShopData.h"
#include "Game/Goods/Shop/CDynamicPriceContext.h"
#include "Game/Goods/Shop/LimitConfig.h"
#include "Game/Session/GameState/ServerSeconds.h"

#include <algorithm>

namespace
{
constexpr int64_t secondsPerDay = 86400;

/// Scripts may keep a farm theme whose time is over.
bool isKeptByScripts(int itemId)
{
    CLuaHelper::Values results;
    // A failed call or an empty answer means not kept, so the item leaves the shop.
    return CLuaHelper::dispatch("farm_theme/launcher.lua", "farm_theme_dispatch", "isExpired", {itemId}, results, 1) ==
               1 &&
           !results.empty() && !CLuaHelper::getBoolValue(results[0], true);
}
}

bool CShopController::isItemNotExpired(StoreData* item)
{
    if (!item)
        return false;
    const LimitConfig* const limit = item->getLimitConfig();
    if (!limit || limit->duration <= 0)
        return true;
    const int64_t time = getServerSeconds();
    // Both ends belong to the sale. Before startTime the answer is false too, just as after the
    // end.
    return limit->startTime <= time && time <= limit->getSaleEnd();
}

int CShopController::getRemainingDays(LimitConfig* config)
{
    // Whole days, rounded down: 90000 seconds left give 1, 86399 give 0. A sale that is over gives
    // 0, not a negative number.
    return config ? static_cast<int>(std::max<int64_t>(0, config->getSaleEnd() - getServerSeconds()) / secondsPerDay)
                  : 0;
}

void CShopController::updateShopDataForLimitation()
{
    for (const int id : m_limitedItems.getLimitedList())
    {
        StoreData* const item = GlobalData::instance()->getStoreData(id);
        // The script is asked last, only about items that the clock has ruled out.
        if (item && item->getLimitConfig() && !isItemNotExpired(item) && !isKeptByScripts(id))
            removeItemFromShopData(item);
    }
}

void CShopController::removeItemFromShopData(StoreData* item)
{
    if (!item)
        return;
    const std::string type = item->getType();
    // Trees share one type but fill two lists, and getShopCategoryArray has no key for "trees"
    // itself.
    engine::Array* const list = getShopCategoryArray(type != "trees"    ? type
                                                     : isWoodTree(item) ? "Wood Tree"
                                                                        : "Fruit Tree",
                                                     item->getKind());
    for (int i = 0; list && i < list->count(); ++i)
        if (static_cast<ShopData*>(list->objectAtIndex(i))->getId() == item->getId())
            return list->removeAt(i);
}

engine::Array* CShopController::getShopCategoryArray(const std::string& type, const std::string& kind)
{
    const auto isOneOf = [](const std::string& name, std::initializer_list<const char*> names)
    { return std::ranges::find(names, name) != names.end(); };
    // Stays empty for a type without a list, which gives null. A decoration of kind "flags" has
    // its own list, while lucky boxes share "special".
    std::string key;
    if (isOneOf(type, {"daily special deals", "weekly special deals", "seeds", "Fruit Tree", "Wood Tree", "gear",
                       "animals", "water", "automation", "expand_ranch", "materials", "farm_theme", "collectable",
                       "buildings", "stovebook", "special"}))
        key = type;
    else if (type == "special_events")
        key = "fertilizer";
    else if (type == "luckybox")
        key = "special";
    else if (type == "decorations")
        key = isOneOf(kind, {"flags", "upgrader_animal", "upgrader_machine"}) ? kind : type;
    else if (type == "currency" && isOneOf(kind, {"coins", "rc"}))
        key = kind;
    return key.empty() ? nullptr : static_cast<engine::Array*>(m_shopDict->objectForKey(key));
}

const DynamicPrice* CShopController::getDynamicPrice(int itemId, int fewer)
{
    // With a count of 5 and fewer = 2, the price is looked up for 3.
    return getDynamicPriceContext()->getDynamicPrice(itemId, getItemCount(itemId) - fewer);
}

bool CShopController::isDynamicPriceNeedRC(int itemId)
{
    return getDynamicPriceContext()->isDynamicPriceNeedRC(itemId);
}
