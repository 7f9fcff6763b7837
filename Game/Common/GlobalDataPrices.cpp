#include "Game/Common/GlobalData.h"

#include "Engine/Base/Values.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/StoreData.h"
#include "Game/Common/USER_PROPERTY_TYPE.h"
#include "Game/Goods/Shop/CShopController.h"
#include "Game/Offers/Promotion/CPromotionController.h"
#include "Game/Offers/Promotion/CSingleItemPromotionContext.h"

using engine::String;
using Zentik::localized;

namespace
{
struct Price
{
    int amount = 0;
    USER_PROPERTY_TYPE currency = kPropertyInvaild;
    CSingleItemPromotionContext* offer = nullptr; ///< what changed the price
};

/// The offer for this item, null when there is none.
CSingleItemPromotionContext* offerFor(const StoreData& item)
{
    CSingleItemPromotionContext* const offer = controllers()->getPromotionController()->getSingleItemPromotionContext();
    return offer->isValidPromotion() && offer->isSingleItemPromotion(item.getId()) ? offer : nullptr;
}

/// Each purchase may raise the next price, so whoever pays afterwards asks for the one before.
Price priceOf(const StoreData& item, float factor, bool isBought)
{
    Price price;
    controllers()->getShopController()->getItemPrice(item.getId(), price.amount, price.currency, isBought);
    price.amount = static_cast<int>(static_cast<float>(price.amount) * factor);

    price.offer = offerFor(item);
    if (price.offer)
        price.offer->lower(price.amount, price.currency);
    return price;
}
}

bool GlobalData::canPerformPurchaseAction(int rc) const
{
    return m_playerData->getMoney() >= rc;
}

bool GlobalData::canPerformPurchaseAction(StoreData* item, int& price, USER_PROPERTY_TYPE& type, float factor) const
{
    if (!item || item->getType() == "currency" || item->getPropertyByName("discount_id"))
        return true;
    const Price now = priceOf(*item, factor, false);
    if (now.amount < 1)
        return true;
    price = now.amount;
    type = now.currency;
    switch (type)
    {
    case kPropertyCoins:
        return m_playerData->getGold() >= price;
    case kPropertyRc:
        return m_playerData->getMoney() >= price;
    case kPropertyTradeCurrency:
        return m_playerData->getTradeCurrency() >= price;
    default:
        return true;
    }
}

const char* GlobalData::performAndGetStringForPurchaseAction(StoreData* item, float factor)
{
    if (!item)
        return nullptr;
    const Price price = priceOf(*item, factor, true);
    const char* currency = nullptr;
    bool isPaid = true;
    switch (price.currency)
    {
    case kPropertyCoins:
        currency = "Coins";
        isPaid = deductGold(price.amount);
        break;
    case kPropertyRc:
        currency = "RC";
        isPaid = deductMoney(price.amount, true);
        break;
    case kPropertyTradeCurrency:
        currency = "TC";
        isPaid = tryDeductTradeCurrency(price.amount);
        break;
    default:
        break;
    }
    if (!isPaid)
        return nullptr;

    if (price.offer)
        price.offer->setPurchased();
    std::string text;
    if (const int experience = item->getExp(); experience > 0)
    {
        addExperience(experience);
        text = "+" + std::to_string(experience) + " XP,";
    }
    if (price.currency == kPropertyCoins && price.amount == 0)
        return nullptr;
    if (currency)
        text += "-" + std::to_string(price.amount) + " " + currency + "  ";
    return String::create(text)->c_str();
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
    if (!item)
        return "";
    if (item->getTcPrice() > 0)
        return localized("hud_tc");
    return localized(item->getRpPrice() >= 1 ? "GAME_PREMIUM_CURRENCY" : "GAME_NORMAL_CURRENCY");
}

int GlobalData::getCurrentCurrencyPrice(StoreData* item) const
{
    if (!item)
        return 0;
    if (item->getTcPrice() > 0)
        return item->getTcPrice();
    return item->getRpPrice() >= 1 ? item->getRpPrice() : item->getPrice();
}

bool GlobalData::getCurrentCurrencyIsCoins(StoreData* item) const
{
    if (!item)
        return false;
    int price = 0;
    USER_PROPERTY_TYPE currency = kPropertyInvaild;
    controllers()->getShopController()->getItemPrice(item->getId(), price, currency, false);
    return currency == kPropertyCoins;
}
