/*
 * Registers the shop's classes with the script engine under "Game" while static objects are being
 * initialised. The constants are not read here; each one exists for what its initialiser
 * registers. Methods that a script can call as they are get bound directly. Where a method fills
 * output parameters or hands out a native container, a small adapter turns the result into a
 * tuple, a vector or a Dictionary. Dynamic prices and the RC price also pass through the ToPay
 * functions, so a script gets the amount to pay, not the stored one.
 */
#include "Engine/Base/Array.h"
#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Script/ScriptClass.h"
#include "Game/Goods/Barn/ShopData.h"
#include "Game/Goods/Shop/CDynamicPriceContext.h"
#include "Game/Goods/Shop/CLimitedShopItemContext.h"
#include "Game/Goods/Shop/CShopController.h"
#include "Game/Goods/Shop/LimitConfig.h"
#include "Game/Goods/Shop/ShopCell.h"
#include "Game/Goods/Shop/ShopConfigImp.h"
#include "Game/Goods/Shop/ShopLayer.h"
#include "Game/UI/Widget/MenuItemLabelImage.h"

#include <map>
#include <string>
#include <tuple>
#include <vector>

using engine::ScriptClass;

namespace
{
// Bound below under the name getRCPrice, so the same name gives a script the amount to pay but
// native code the stored price.
int getRCPriceToPay(const ShopData& item)
{
    return getGemsToPay(item.getRCPrice());
}

/// Of a tier, in coins, gems and tickets.
std::tuple<int, int, int> getPricesToPay(const DynamicPrice* tier)
{
    // No tier gives 0, 0, 0, as an empty initialiser zeroes the whole tuple. Both getDynamicPrice
    // adapters rely on this and pass on a null tier unchecked.
    if (!tier)
        return {};
    // Scripts receive these by position, so the order is part of the interface.
    return {getCoinsToPay(tier->price), getGemsToPay(tier->rp_price), getTicketsToPay(tier->tc_price)};
}
}

static const auto payments = engine::ScriptGlobals("Game").function("getCoinsToPay", &getCoinsToPay);

static const auto record = ScriptClass<ShopData, StoreData>("Game", "ShopData")
                               .method("getDiscountRate", &ShopData::getDiscountRate)
                               .method("getIsShowInShop", &ShopData::getIsShowInShop)
                               .method("setIsShowInShop", &ShopData::setIsShowInShop)
                               .method("getRCPrice", &getRCPriceToPay)
                               .method("getCurrencyPrice", &ShopData::getCurrencyPrice)
                               .method("getUSDPrice", &ShopData::getUSDPrice)
                               .method("getCurrency", &ShopData::getCurrency)
                               .method("getCurrencyCode", &ShopData::getCurrencyCode)
                               .method("getCurrencySymbol", &ShopData::getCurrencySymbol);

// The adapter copies the list, so a script can keep or walk its vector while the context changes
// its own.
static const auto limitedItems =
    ScriptClass<CLimitedShopItemContext>("Game", "CLimitedShopItemContext")
        .method("getLimitedList", [](CLimitedShopItemContext& items) { return std::vector(items.getLimitedList()); })
        .method("getLimitConfig", &CLimitedShopItemContext::getLimitConfig);

// The string names and the order of arguments are what scripts depend on. A native method can be
// renamed freely as long as its string here stays.
static const auto shop =
    ScriptClass<CShopController, engine::Object>("Game", "CShopController")
        .method("fillShopData", &CShopController::fillShopData)
        .method("willItemShowInShop", &CShopController::willItemShowInShop)
        .method("countUnlockedShopData", &CShopController::countUnlockedShopData)
        .method("countUnlockItemsByType", // a text with the count, by the number of the type
                [](CShopController& controller)
                {
                    // The controller fills a map it is handed, which a script can't supply. A
                    // Dictionary holds objects rather than numbers, hence the text: a count of 12
                    // for type 3 becomes "12" under key 3.
                    std::map<int, int> counts;
                    controller.countUnlockItemsByType(counts);
                    auto* const result = engine::Dictionary::create();
                    for (const auto& [type, count] : counts)
                        result->setObject(engine::String::create(std::to_string(count)), type);
                    return result;
                })
        .method("getLevel2UnlockItemMap", // arrays of items, by level
                [](CShopController& controller)
                {
                    auto* const result = engine::Dictionary::create();
                    // Turns each level's list into an Array under that level as the key. The
                    // arrays take the StoreData pointers themselves, so a script works on the same
                    // items as the shop. A level without an entry in the map has no key in the
                    // result.
                    for (const auto& [level, items] : controller.getLevel2UnlockItemMap())
                    {
                        auto* const array = engine::Array::create();
                        for (StoreData* const item : items)
                            array->addObject(item);
                        result->setObject(array, level);
                    }
                    return result;
                })
        .method("removeUnlockItemsTip", &CShopController::removeUnlockItemsTip)
        .method("isShowUnlockItemTip", &CShopController::isShowUnlockItemTip)
        .method("getUnlockItemsNum", &CShopController::getUnlockItemsNum)
        .method("getItemCount", &CShopController::getItemCount)
        .method("getItemPrice",
                [](CShopController& controller, int itemId, int, USER_PROPERTY_TYPE, bool fewer)
                {
                    // The second and third arguments are accepted but ignored. They keep their
                    // places because arguments go by position: without them, "fewer" would no
                    // longer be the fourth. The result is repacked as a plain tuple of price and
                    // currency.
                    const auto [price, currency] = controller.getItemPrice(itemId, fewer);
                    return std::tuple(price, currency);
                })
        .method("getDynamicPrice",
                [](CShopController& controller, int itemId, bool fewer) -> std::tuple<int, int, int>
                { return getPricesToPay(controller.getDynamicPrice(itemId, fewer)); })
        .method("getRemainingDays", &CShopController::getRemainingDays)
        .method("getStoreList",
                [](CShopController& controller)
                {
                    // Held in one reference so that begin and end surely belong to the same
                    // container. The vector is a copy of the pointers, not of the items.
                    const auto& items = controller.getStoreList();
                    return std::vector<StoreData*>(items.begin(), items.end());
                })
        .method("getShopDict", &CShopController::getShopDict)
        .method("getLimitedShopItemContext", &CShopController::getLimitedShopItemContext)
        .function("getDynamicPriceContext", &CShopController::getDynamicPriceContext)
        .method("getShopData", &CShopController::getShopData)
        .method("getShopDataForRC", &CShopController::getShopDataForRC)
        .method("getShopDataForType", &CShopController::getShopDataForType)
        .method("isShopItemForScene", &CShopController::isShopItemForScene)
        .method("updateExpandData", &CShopController::updateExpandData)
        .method("getUnlockItemsAtResortLevel", &CShopController::getUnlockItemsAtResortLevel);

// Here the tier is looked up by item and count, while the controller's method of the same name
// takes an item and a flag. Both give coins, gems and tickets in that order.
static const auto prices = ScriptClass<CDynamicPriceContext>("Game", "CDynamicPriceContext")
                               .method("clear", &CDynamicPriceContext::clear)
                               .method("parse", &CDynamicPriceContext::parse)
                               .method("isDynamicPriceNeedRC", &CDynamicPriceContext::isDynamicPriceNeedRC)
                               .method("getDynamicPrice", [](CDynamicPriceContext& context, int itemId, int count)
                                       { return getPricesToPay(context.getDynamicPrice(itemId, count)); });

static const auto classes =
    ScriptClass<ShopConfigImp, engine::Object>("Game", "ShopConfigImp")
        .function("sharedConfigImp", &ShopConfigImp::sharedConfigImp)
        .function("purgeSharedConfigImp", &ShopConfigImp::purgeSharedConfigImp)
        .method("getClassName", &ShopConfigImp::getClassName)
        .method("getIndexOfClassName", &ShopConfigImp::getIndexOfClassName)
        .method("getCount", &ShopConfigImp::getCount)
        .method("getForeCount", &ShopConfigImp::getForeCount)
        .method("getTabNumAndKeyAtIndex",
                [](ShopConfigImp& config, int classIndex, ShopType type)
                {
                    // Starts as nulls and a zero count, so anything the config leaves unset
                    // reaches the script as a defined value, not as garbage.
                    const char* keys[3] = {};
                    int count = 0;
                    config.getTabNumAndKeyAtIndex(classIndex, keys[0], keys[1], keys[2], count, type);
                    return std::tuple(keys[0], keys[1], keys[2], count);
                })
        .method("getKindAtIndex",
                [](ShopConfigImp& config, int classIndex, int tab, const char* kind, ShopType type)
                {
                    // The kind goes in as an argument and is overwritten in place. If the config
                    // doesn't set it, the script gets back the text it passed.
                    config.getKindAtIndex(classIndex, tab, kind, type);
                    return kind;
                })
        .method("getTypeIdxAndKindNum",
                [](ShopConfigImp& config, const char* kind, const char* subKind, int classIndex, int tab, ShopType type)
                {
                    // The class index and the tab are both input and output. A value the config
                    // leaves alone comes back as it was passed, so a script can hand in its own
                    // defaults.
                    config.getTypeIdxAndKindNum(kind, subKind, classIndex, tab, type);
                    return std::tuple(classIndex, tab);
                });

// Bound without adapters, so changing the parameters of one of these ShopCell methods also changes
// what scripts have to pass.
static const auto cell = ScriptClass<ShopCell, engine::Node>("Game", "ShopCell")
                             .method("setShopData", &ShopCell::setShopData)
                             .method("getShopData", &ShopCell::getShopData)
                             .method("startDownloadCall", &ShopCell::startDownloadCall)
                             .method("getIconImage", &ShopCell::getIconImage)
                             .method("getBuyBtn", &ShopCell::getBuyBtn)
                             .method("tryBuyItem", &ShopCell::tryBuyItem)
                             .method("setFarmThemeByRC", &ShopCell::setFarmThemeByRC);
