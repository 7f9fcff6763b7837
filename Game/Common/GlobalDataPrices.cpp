#include "Game/Common/GlobalData.h"

#include "Engine/Base/Values.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/StoreData.h"
#include "Game/Common/USER_PROPERTY_TYPE.h"
#include "Game/Goods/Shop/CShopController.h"

using engine::String;
using Zentik::localized;

namespace
{
/// For a part of the price, or for several at once.
PayMethod priceOf(const StoreData& item, float factor, bool isBought)
{
    PayMethod price = controllers()->getShopController()->getItemPrice(item.getId(), isBought);
    price.price = static_cast<int>(static_cast<float>(price.price) * factor);
    return price;
}

/// What becomes an object is paid when it stands there, and may have raised the next one's price.
bool isCountedBeforeItIsPaid(const StoreData& item)
{
    return item.getType() != "materials" && item.getType() != "animals";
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
    const PayMethod now = priceOf(*item, factor, false);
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
    const PayMethod price = priceOf(*item, factor, isCountedBeforeItIsPaid(*item));
    if (!controllers()->getShopController()->payForItem(item->getId(), price))
        return nullptr;

    std::string text;
    if (const int experience = item->getExp(); experience > 0)
    {
        addExperience(experience);
        text = "+" + std::to_string(experience) + " XP,";
    }
    if (price.currency == kPropertyCoins && price.price == 0)
        return nullptr;
    return String::create(text + getSpentText(price) + "  ")->c_str();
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
    switch (controllers()->getShopController()->getItemPrice(item->getId()).currency)
    {
    case kPropertyTradeCurrency:
        return localized("hud_tc");
    case kPropertyRc:
        return localized("GAME_PREMIUM_CURRENCY");
    default:
        return localized("GAME_NORMAL_CURRENCY");
    }
}

int GlobalData::getCurrentCurrencyPrice(StoreData* item) const
{
    return item ? controllers()->getShopController()->getItemPrice(item->getId()).price : 0;
}

bool GlobalData::getCurrentCurrencyIsCoins(StoreData* item) const
{
    return item && controllers()->getShopController()->getItemPrice(item->getId()).currency == kPropertyCoins;
}
