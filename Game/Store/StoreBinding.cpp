/*
 * Registers the store classes with the script layer, under the module name "Game". Each static
 * object builds its registration while it is being constructed, during static initialisation, so
 * no function here has to be called; the variables exist only for that effect. Most entries bind a
 * member directly, while small lambdas adapt calls that report through reference parameters or may
 * return null. Script then gets plain values or a tuple. The strings are the names script uses, so
 * renaming a C++ method needs no change to them, but changing a string breaks its callers.
 */
#include "Engine/Base/Array.h"
#include "Engine/Base/Dictionary.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Script/ScriptClass.h"
#include "Game/Barn/ShopData.h"
#include "Game/Store/CDynamicPriceContext.h"
#include "Game/Store/CShopController.h"
#include "Game/Store/LimitConfig.h"
#include "Game/Store/ShopCell.h"
#include "Game/Store/ShopConfigImp.h"
#include "Game/UI/Widget/MenuItemLabelImage.h"

#include <tuple>

using engine::ScriptClass;

// Being static, this variable can't be named from another source file. The object file still has
// to be linked in for the registration to run; a linker may drop it from a static library if
// nothing else in it is needed.
static const auto record = ScriptClass<ShopData, StoreData>("Game", "ShopData")
                               .method("getDiscountRate", &ShopData::getDiscountRate)
                               .method("getIsShowInShop", &ShopData::getIsShowInShop)
                               .method("setIsShowInShop", &ShopData::setIsShowInShop)
                               .method("getRCPrice", &ShopData::getRCPrice)
                               .method("getCurrencyPrice", &ShopData::getCurrencyPrice)
                               .method("getUSDPrice", &ShopData::getUSDPrice)
                               .method("getCurrency", &ShopData::getCurrency)
                               .method("getCurrencyCode", &ShopData::getCurrencyCode)
                               .method("getCurrencySymbol", &ShopData::getCurrencySymbol);

// The lambdas in this chain take the controller as their first parameter, in the place that a
// bound member fills with its object. getStoreList goes through one to fix the call without
// arguments, because default arguments are no part of a member pointer's type.
static const auto shop =
    ScriptClass<CShopController, engine::Object>("Game", "CShopController")
        .method("fillShopData", &CShopController::fillShopData)
        .method("willItemShowInShop", &CShopController::willItemShowInShop)
        .method("countUnlockedShopData", &CShopController::countUnlockedShopData)
        .method("removeUnlockItemsTip", &CShopController::removeUnlockItemsTip)
        .method("isShowUnlockItemTip", &CShopController::isShowUnlockItemTip)
        .method("getUnlockItemsNum", &CShopController::getUnlockItemsNum)
        .method("getItemCount", &CShopController::getItemCount)
        .method("getItemPrice",
                [](CShopController& controller, int itemId, int price, USER_PROPERTY_TYPE currency, bool fewer)
                {
                    // price and currency are the lambda's own copies, so the call can change them
                    // without touching anything that belongs to script. The values script passed
                    // in serve as the starting values.
                    controller.getItemPrice(itemId, price, currency, fewer);
                    // Read only after the call, so the tuple carries what was written. If the call
                    // leaves both alone, a price of 100 comes back as 100 with the same currency.
                    // std::tuple deduces value types and copies here; std::tie would return
                    // references to parameters that end with the lambda.
                    return std::tuple(price, currency);
                })
        .method("getDynamicPrice",
                [](CShopController& controller, int itemId, bool fewer)
                {
                    // The tier is only borrowed for the next line: its numbers are copied out and
                    // the pointer itself never reaches script.
                    const DynamicPrice* const tier = controller.getDynamicPrice(itemId, fewer);
                    // The order is price, rp_price, tc_price, and script relies on it. A tier of
                    // 5, 2 and 0 gives (5, 2, 0); no tier gives (0, 0, 0), which script can't tell
                    // from a tier whose prices are all zero. Both branches must produce the same
                    // tuple type, so the zeros have to follow if a field changes its type.
                    return tier ? std::tuple(tier->price, tier->rp_price, tier->tc_price) : std::tuple(0, 0, 0);
                })
        .method("getRemainingDays", &CShopController::getRemainingDays)
        .method("getStoreList", [](CShopController& controller) { return controller.getStoreList(); })
        .method("getShopDict", &CShopController::getShopDict)
        .function("getDynamicPriceContext", &CShopController::getDynamicPriceContext)
        .method("getShopData", &CShopController::getShopData)
        .method("getShopDataForRC", &CShopController::getShopDataForRC)
        .method("getShopDataForType", &CShopController::getShopDataForType)
        .method("isShopItemForScene", &CShopController::isShopItemForScene)
        .method("updateExpandData", &CShopController::updateExpandData)
        .method("getUnlockItemsAtResortLevel", &CShopController::getUnlockItemsAtResortLevel);

// The same lookup name as on CShopController, but with a different last argument: here script
// passes a count, there a bool. The two are not interchangeable.
static const auto prices =
    ScriptClass<CDynamicPriceContext>("Game", "CDynamicPriceContext")
        .method("clear", &CDynamicPriceContext::clear)
        .method("parse", &CDynamicPriceContext::parse)
        .method("isDynamicPriceNeedRC", &CDynamicPriceContext::isDynamicPriceNeedRC)
        .method("getDynamicPrice",
                [](CDynamicPriceContext& context, int itemId, int count)
                {
                    // The pointer may be null, which the next line turns into zeros before script
                    // sees anything.
                    const DynamicPrice* const tier = context.getDynamicPrice(itemId, count);
                    // Keeps the same order and the same three zeros for a missing tier as the
                    // controller's getDynamicPrice, so script can unpack both results alike.
                    // Change the two together.
                    return tier ? std::tuple(tier->price, tier->rp_price, tier->tc_price) : std::tuple(0, 0, 0);
                });

// sharedConfigImp and purgeSharedConfigImp work on the class and not on an object, hence function
// instead of method. Script normally fetches the instance through the first and calls the methods
// on it; after a purge it must fetch it again, because the old object has been deleted.
static const auto classes =
    ScriptClass<ShopConfigImp, engine::Object>("Game", "ShopConfigImp")
        .function("sharedConfigImp", &ShopConfigImp::sharedConfigImp)
        .function("purgeSharedConfigImp", &ShopConfigImp::purgeSharedConfigImp)
        .method("getClassName", &ShopConfigImp::getClassName)
        .method("getIndexOfClassName", &ShopConfigImp::getIndexOfClassName)
        .method("getCount", &ShopConfigImp::getCount)
        .method("getForeCount", &ShopConfigImp::getForeCount)
        .method("getKindAtIndex",
                [](ShopConfigImp& config, int classIndex, int tab, const char* kind, ShopType type)
                {
                    // The third parameter of getKindAtIndex is a reference to a pointer, so the
                    // call can point kind at another string. Script has to pass an initial kind,
                    // which is also what comes back if the call assigns nothing.
                    config.getKindAtIndex(classIndex, tab, kind, type);
                    // Only the pointer is returned, so the text behind it has to outlive this
                    // lambda; it must not point into a local buffer of the call.
                    return kind;
                })
        .method("getTypeIdxAndKindNum",
                [](ShopConfigImp& config, const char* kind, const char* subKind, int classIndex, int tab, ShopType type)
                {
                    // The five arguments select the overload that takes two strings. A plain
                    // member pointer would be ambiguous between the two overloads, and the one
                    // that takes a number isn't offered to script. classIndex and tab are copies
                    // passed by reference, as both input and output.
                    config.getTypeIdxAndKindNum(kind, subKind, classIndex, tab, type);
                    // Built after the call, class index first and tab second. Values that the call
                    // doesn't assign come back as script passed them: 2 and 1 return as (2, 1).
                    return std::tuple(classIndex, tab);
                });

// These entries bind members directly, with no adapting lambda, so script sees the parameters and
// results as ShopCell declares them.
static const auto cell = ScriptClass<ShopCell, engine::Node>("Game", "ShopCell")
                             .method("getShopData", &ShopCell::getShopData)
                             .method("getIconImage", &ShopCell::getIconImage)
                             .method("getBuyBtn", &ShopCell::getBuyBtn)
                             .method("tryBuyItem", &ShopCell::tryBuyItem)
                             .method("setFarmThemeByRC", &ShopCell::setFarmThemeByRC);
