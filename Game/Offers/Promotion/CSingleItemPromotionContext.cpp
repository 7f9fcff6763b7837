/*
 * Works out whether the offer holds, what it costs and how it is bought. Just the numbers of the
 * offer are stored; the item and its usual price are looked up through the store id, and the level
 * is asked of the player. getPayType sets the course: an item of type "currency" is paid in money
 * and gives more for the pack's price, while others cost less in premium currency or coins.
 * buyPromotionItem follows the same split.
 */
#include "Game/Offers/Promotion/CSingleItemPromotionContext.h"

#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Player.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/USER_PROPERTY_TYPE.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Goods/Barn/ShopData.h"
#include "Game/Goods/GiftBox/CGiftService.h"
#include "Game/Goods/Shop/CShopController.h"
#include "Game/Offers/Payment/QMSToraviService.h"
#include "Game/Offers/Promotion/CLuckyPackageContext.h"
#include "Game/Offers/Promotion/CPromotionController.h"
#include "Game/Session/GameState/ActionParameters.h"
#include "Game/Session/GameState/ServerSeconds.h"
#include "Library/Util/NearestInt.h"

#include <cstdio>

using Zentik::localized;

namespace
{
/// The pack as the shop sells it. Null for none.
ShopData* getPack(const StoreData& item)
{
    return controllers()->getShopController()->getShopDataForType(item.getId(), item.getKind().c_str());
}
}

// A cleared offer can't pass isValidPromotion, since a discount rate of 0 is out of range and the
// end time is past. What the base class keeps isn't touched.
void CSingleItemPromotionContext::clearPromotionContext()
{
    m_vipLevel = 0;
    m_promotionId = 0;
    m_itemStoreId = 0;
    m_endTime = 0;
    m_discountRate = 0;
    m_minLevel = 0;
    m_maxLevel = 0;
    m_coinsNum = 0;
    m_duration = 0;
}

// What is on offer

StoreData* CSingleItemPromotionContext::getPromotionStoreData()
{
    return GlobalData::instance()->getStoreData(m_itemStoreId);
}

std::string CSingleItemPromotionContext::getDesc()
{
    const StoreData* const item = getPromotionStoreData();
    if (!item)
        return "";
    // A money pack is described by its raised quantity and the currency's name, other items by
    // their own name. A money pack of a kind other than "rc" and "coins" gives an empty text.
    if (getPayType() != ItemPayMoney)
        return item->getName();
    const std::string kind = item->getKind();
    const std::string quantity = std::to_string(getNewCurrencyQuantity()) + " ";
    if (kind == "rc")
        return quantity + localized("GAME_PREMIUM_CURRENCY");
    return kind == "coins" ? quantity + localized("GAME_NORMAL_CURRENCY") : "";
}

bool CSingleItemPromotionContext::hasPromotionExpired()
{
    return getServerSeconds() >= m_endTime;
}

bool CSingleItemPromotionContext::isInLevelRangeForPromotion()
{
    const int level = player().getLevel();
    return m_minLevel <= level && level <= m_maxLevel;
}

bool CSingleItemPromotionContext::isValidPromotion()
{
    // A positive duration rules the offer out here, whatever its end time. The method is virtual,
    // so a subclass can judge by other rules, and the methods that call it follow along.
    return getPromotionStoreData() && !hasPromotionExpired() && isDiscountRateValid() && isInLevelRangeForPromotion() &&
           m_duration <= 0 && isValid();
}

// Prices

bool CSingleItemPromotionContext::canPayByCoinsInsteadOfRC()
{
    // Coins count only while the offer is valid. Once it is over, getPayType falls back from
    // ItemPayCoinsForRC to ItemPayRC.
    return isValidPromotion() && m_coinsNum > 0;
}

CSingleItemPromotionContext::ItemPayType CSingleItemPromotionContext::getPayType()
{
    const StoreData* const item = getPromotionStoreData();
    if (!item)
        return ItemPayNone;
    // Asked before the usual price, so a currency pack is paid in money whatever price the shop
    // lists for it.
    if (item->getType() == "currency")
        return ItemPayMoney;
    const auto [price, currency] = getUsualPrice();
    if (price > 0 && currency == kPropertyRc)
        return canPayByCoinsInsteadOfRC() ? ItemPayCoinsForRC : ItemPayRC;
    return price > 0 && currency == kPropertyCoins ? ItemPayCoins : ItemPayNone;
}

int CSingleItemPromotionContext::getDiscounted(int price) const
{
    // Multiplied in 64 bits, so a high price can't overflow before the division. That division is
    // between integers and drops the fraction: 99 at 50 % off is 4950 / 100, which gives 49.
    return nearestInt(int64_t{price} * (100 - m_discountRate) / 100);
}

void CSingleItemPromotionContext::lower(int& price, USER_PROPERTY_TYPE& currency)
{
    // Settled before either value changes. The coin price takes the place of the usual one
    // altogether, and the discount rate isn't applied to it.
    const bool isForCoins = currency == kPropertyRc && canPayByCoinsInsteadOfRC();
    price = isForCoins ? getCoinsToPay(m_coinsNum) : getDiscounted(price);
    if (isForCoins)
        currency = kPropertyCoins;
}

PayMethod CSingleItemPromotionContext::getUsualPrice() const
{
    return controllers()->getShopController()->getUsualPrice(m_itemStoreId);
}

PayMethod CSingleItemPromotionContext::getPrice()
{
    PayMethod price = getUsualPrice();
    // Changes the two fields of the local copy in place, so the usual price can still be asked for
    // as the old one.
    lower(price.price, price.currency);
    return price;
}

int CSingleItemPromotionContext::getDisplayDiscountRate()
{
    // Packs give more for the same money: 25 % more is as good as 20 % off.
    if (getPayType() != ItemPayMoney)
        return m_discountRate;
    // The cast cuts off the fraction: 50 % more comes to 100 - 66.67 and is shown as 33.
    return static_cast<int>(100 - 100 / static_cast<float>(m_discountRate + 100) * 100);
}

std::string CSingleItemPromotionContext::getNewPrice()
{
    const StoreData* const item = getPromotionStoreData();
    if (!item)
        return "";
    if (getPayType() != ItemPayMoney)
        return std::to_string(getPrice().price);
    // A money pack's own price is already the new one, so no discount is taken from it.
    const ShopData* const pack = getPack(*item);
    return pack ? pack->getCurrencyPrice() : "";
}

std::string CSingleItemPromotionContext::getOldPrice()
{
    const StoreData* const item = getPromotionStoreData();
    if (!item)
        return "";
    if (getPayType() != ItemPayMoney)
        return std::to_string(getUsualPrice().price);
    const ShopData* const pack = getPack(*item);
    if (!pack)
        return "";
    char amount[64];
    // The player pays the pack's present price, so the old one is worked out upwards from it: 4.99
    // at a rate of 20 is 5.988 and shows as 5.99.
    std::snprintf(amount, sizeof amount, "%0.2f", pack->getCurrency() * static_cast<float>(m_discountRate + 100) / 100);
    const std::string symbol = pack->getCurrencySymbol();
    return symbol.empty() ? amount : symbol + " " + amount;
}

int CSingleItemPromotionContext::getNewCurrencyQuantity()
{
    const StoreData* const item = getPromotionStoreData();
    return item ? nearestInt(int64_t{item->getQuantity()} * (m_discountRate + 100) / 100.0 + 0.5) : 0;
}

// Buying

bool CSingleItemPromotionContext::buyPromotionItem(int* paid)
{
    StoreData* const item = getPromotionStoreData();
    // The panel may still show an offer that is over.
    if (!item || !isValid() || hasPromotionExpired())
        return false;
    const bool isLuckyPackage = dynamic_cast<CLuckyPackageContext*>(this);
    if (getPayType() == ItemPayMoney)
    {
        // When the service answers true, the purchase ends here and no further order is started.
        if (QMSToraviService::getInstance()->tellOfOpenOrder(item->getId()))
            return false;
        // The order of a lucky package carries the promotion id in its text, for example
        // "luckypackage-7".
        if (isLuckyPackage)
            GameUtil::buyMultipleProduct(item, ("luckypackage-" + std::to_string(m_promotionId)).c_str());
        else
            GameUtil::buyProduct(item);
        // True says that the order was handed on, not that it has been paid. On this path paid
        // isn't written and setPurchased isn't called.
        return true;
    }

    const PayMethod price = getPrice();
    // Written before the payment is tried, so the caller knows the price even when the player
    // can't pay.
    if (paid)
        *paid = price.price;
    // Nothing is marked as bought, recorded or given until the payment has succeeded.
    if (!pay(price))
        return false;
    setPurchased();

    const auto parameters = engine::Ref<engine::Dictionary>::adopt(new engine::Dictionary);
    parameters->setObject(engine::String::create(std::to_string(m_promotionId)), "package_id");
    saveFarmAction("purchase_singleItemDiscount", parameters);
    // The item comes as a single gift, which is why the tip that follows speaks of the gift box.
    CGiftService::instance()->addGift(m_itemStoreId, 1, false, "buy_single_promotion_item");
    controllers()->getPromotionController()->tipGetPackage(localized("single_promotion_checkgiftbox"));
    return true;
}
