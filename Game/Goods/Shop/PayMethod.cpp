/*
 * Adjusts, checks, takes and words prices. Coins, gems and tickets have their own counters on the
 * player; any other currency is looked up among the reward kinds and paid from a token count.
 * payOrTell is the whole path of a purchase: checkFunds tests and shows the shortage, then pay
 * deducts.
 */
#include "Game/Goods/Shop/PayMethod.h"

#include "Framework/Localization/Localized.h"
#include "Game/Common/Player.h"
#include "Game/Common/RewardKind.h"
#include "Game/Farm/Scene/GameScene.h"

namespace
{
/// The token that this counter shows, or 0.
int findTokenOf(USER_PROPERTY_TYPE currency)
{
    // Kinds without a token are passed over, as their 0 would look like a finding.
    for (const RewardKind& kind : getRewardKinds())
        if (kind.token && kind.counter == currency)
            return kind.token;
    return 0;
}
}

PayMethod getPriceToPay(const PayMethod& listed)
{
    return listed;
}

// Gives the bare amount its currency for the way through getPriceToPay, so that a rule written
// there reaches callers that know only a number.
int getCoinsToPay(int listed)
{
    return getPriceToPay({kPropertyCoins, listed}).price;
}

int getGemsToPay(int listed)
{
    return getPriceToPay({kPropertyRc, listed}).price;
}

int getTicketsToPay(int listed)
{
    return getPriceToPay({kPropertyTradeCurrency, listed}).price;
}

bool canPay(const PayMethod& price)
{
    switch (price.currency)
    {
    case kPropertyCoins:
        return player().getGold() >= price.price;
    case kPropertyRc:
        return player().getMoney() >= price.price;
    case kPropertyTradeCurrency:
        return player().getTradeCurrency() >= price.price;
    default:
        const int token = findTokenOf(price.currency);
        // A currency without a token passes at any price, and pay then takes nothing for it and
        // returns true.
        return !token || GlobalData::instance()->getTokenData(token) >= price.price;
    }
}

bool checkFunds(const PayMethod& price)
{
    if (canPay(price))
        return true;
    GameScene::sharedInstance()->showShortage(price.price, price.currency);
    return false;
}

bool pay(const PayMethod& price)
{
    GlobalData& session = *GlobalData::instance();
    switch (price.currency)
    {
    case kPropertyCoins:
        return session.deductGold(price.price);
    case kPropertyRc:
        return session.deductMoney(price.price, true);
    case kPropertyTradeCurrency:
        return session.tryDeductTradeCurrency(price.price);
    default:
        // The tokens are tested before they are changed: with 3 of them and a price of 5 this
        // returns false and the count stays, with 8 it is changed by -5.
        if (!canPay(price))
            return false;
        if (const int token = findTokenOf(price.currency))
            session.changeTokenData(token, -price.price);
        return true;
    }
}

bool payOrTell(const PayMethod& price)
{
    // When checkFunds fails, pay isn't called, so the player sees the shortage and loses nothing.
    return checkFunds(price) && pay(price);
}

const char* getCurrencyName(USER_PROPERTY_TYPE currency)
{
    return Zentik::localized(currency == kPropertyTradeCurrency ? "hud_tc"
                             : currency == kPropertyRc          ? "GAME_PREMIUM_CURRENCY"
                                                                : "GAME_NORMAL_CURRENCY");
}

std::string getPriceText(const PayMethod& price)
{
    return std::to_string(price.price) + " " + getCurrencyName(price.currency);
}

std::string getSpentText(const PayMethod& price)
{
    // {kPropertyCoins, 5} gives "-5 Coins"; a currency not named here is written as RC.
    const char* const currency = price.currency == kPropertyCoins           ? "Coins"
                                 : price.currency == kPropertyTradeCurrency ? "TC"
                                 : price.currency == kPropertyOp            ? "OP"
                                                                            : "RC";
    return "-" + std::to_string(price.price) + " " + currency;
}
