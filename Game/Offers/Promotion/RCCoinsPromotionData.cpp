/*
 * Lists the discounted packs of currency for scripts. getDiscountInfo() takes them from
 * DiscountData, or builds them from the shop's packs while the first discount holds, and
 * getRCCoinsDiscountInfoListLuaString() writes that list as Lua source. The binding at the end
 * makes the latter callable from scripts.
 */
#include "Game/Offers/Promotion/RCCoinsPromotionData.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Dictionary.h"
#include "Engine/Script/ScriptClass.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Scripting/ScriptText.h"
#include "Game/Goods/Barn/ShopData.h"
#include "Game/Goods/Shop/CShopController.h"

#include <cmath>

namespace
{
// Rounds to the nearest whole number, halves away from zero: 15 with 10 percent more is 16.5 and
// becomes 17. The double keeps the product from overflowing an int.
int increase(int quantity, int percent)
{
    return static_cast<int>(std::lround(static_cast<double>(quantity) * (percent + 100) / 100));
}
}

bool RCCoinsPromotionData::getIsFirstDiscount()
{
    return DiscountData::sharedInstance()->getIsFirstDiscount();
}

// Appends to infos without clearing it, so a caller who wants a fresh list passes an empty one.
void RCCoinsPromotionData::getDiscountInfo(std::vector<DiscountData::DiscountInfo>& infos, bool rc)
{
    const DiscountData& discount = *DiscountData::sharedInstance();
    const std::string kind = rc ? "rc" : "coins";
    if (!discount.getIsFirstDiscount())
    {
        DiscountData::DiscountInfo info;
        for (const int id : discount.allKeys())
            if (discount.queryDiscountInfo(id, info) && info.kind == kind)
                infos.push_back(info);
        return;
    }

    const auto* const packs =
        dynamic_cast<engine::Array*>(controllers()->getShopController()->getShopDict()->objectForKey(kind));
    if (!packs)
        return;
    // The first discount has a single rate for the packs of this kind that the shop shows.
    const int rate = discount.getFirstDiscountRate();
    for (engine::Object* const object : *packs)
        if (auto* const pack = dynamic_cast<ShopData*>(object); pack && pack->getIsShowInShop())
            infos.push_back({pack->getId(), kind, pack->getCurrencyPrice(), pack->getQuantity(),
                             increase(pack->getQuantity(), rate), rate});
}

std::string RCCoinsPromotionData::getRCCoinsDiscountInfoListLuaString(bool rc)
{
    std::vector<DiscountData::DiscountInfo> infos;
    getDiscountInfo(infos, rc);
    std::string text = "local disCountData = {} \n";
    // Lua arrays start at 1, hence the increment before use.
    int number = 0;
    for (const DiscountData::DiscountInfo& info : infos)
        text += "disCountData[" + std::to_string(++number) + "] = { id = " + std::to_string(info.id) +
                ", kind = " + quoteForScript(info.kind) + ", money = " + quoteForScript(info.currencyPrice) +
                ", quantity = " + std::to_string(info.quantity) + ", discount = " + std::to_string(info.discount) +
                ", new_quantity = " + std::to_string(increase(info.quantity, info.discount)) + "} \n";
    return text + "return disCountData";
}

// A static object, so the registration runs at start-up without a call.
static const auto binding =
    engine::ScriptClass<RCCoinsPromotionData>("Game", "RCCoinsPromotionData")
        .function("getIsFirstDiscount", &RCCoinsPromotionData::getIsFirstDiscount)
        .function("getRCCoinsDiscountInfoListLuaString", &RCCoinsPromotionData::getRCCoinsDiscountInfoListLuaString);
