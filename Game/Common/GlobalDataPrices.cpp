/*
 * Tells what a store item costs and whether the player can pay, and carries out purchases and
 * sales. Prices come from the shop controller; priceOf scales them by a factor for both the check
 * and the purchase, so the two agree.
 */
#include "Game/Common/GlobalData.h"

#include "Engine/Base/Values.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/StoreData.h"
#include "Game/Common/USER_PROPERTY_TYPE.h"
#include "Game/Goods/Shop/CShopController.h"
#include "Game/Goods/Shop/ShopHelpers.h"
#include "Library/Util/NearestInt.h"

using engine::String;

namespace
{
/// For a part of the price, or for several at once.
PayMethod priceOf(const StoreData& item, float factor)
{
    PayMethod price = controllers()->getShopController()->getItemPrice(item.getId());
    // The currency stays and just the amount is scaled: 9 at a factor of 0.3 gives 2.7 and so 3.
    price.price = nearestInt(static_cast<float>(price.price) * factor);
    return price;
}
}

bool GlobalData::canPerformPurchaseAction(int rc) const
{
    return m_playerData->getMoney() >= rc;
}

bool GlobalData::canPerformPurchaseAction(StoreData* item, int& price, USER_PROPERTY_TYPE& type, float factor) const
{
    // On this way out, and for prices below 1, price and type keep what the caller put in; further
    // down they are set even if the player can't pay.
    if (!item || item->getType() == "currency" || item->getPropertyByName("discount_id"))
        return true;
    const PayMethod now = priceOf(*item, factor);
    if (now.price < 1)
        return true;
    price = now.price;
    type = now.currency;
    return canPay(now);
}

const char* GlobalData::performAndGetStringForPurchaseAction(StoreData* item, float factor)
{
    if (!item)
        return nullptr;
    const std::string text = buyAt(*item, priceOf(*item, factor));
    // The text belongs to the new engine string, so copy it to keep it. Null stands for an empty
    // text.
    return text.empty() ? nullptr : String::create(text)->c_str();
}

const char* GlobalData::performAndGetStringForSellAction(StoreData* item)
{
    const int price = item ? item->getSellPrice() : 0;
    if (price <= 0)
        return "";
    addGold(price);
    return String::createWithFormat("+%i %s", price, "Coins")->c_str();
}

std::string GlobalData::getPurchaseCurrencyString(StoreData* item) const
{
    return item ? getCurrencyName(controllers()->getShopController()->getItemPrice(item->getId()).currency) : "";
}

int GlobalData::getCurrentCurrencyPrice(StoreData* item) const
{
    return item ? controllers()->getShopController()->getItemPrice(item->getId()).price : 0;
}

bool GlobalData::getCurrentCurrencyIsCoins(StoreData* item) const
{
    return item && controllers()->getShopController()->getItemPrice(item->getId()).currency == kPropertyCoins;
}
