#include "Game/Goods/Shop/PayMethod.h"

#include "Game/Common/Player.h"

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
        return true;
    }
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
        return true;
    }
}

std::string getSpentText(const PayMethod& price)
{
    const char* const currency = price.currency == kPropertyCoins           ? "Coins"
                                 : price.currency == kPropertyTradeCurrency ? "TC"
                                                                            : "RC";
    return "-" + std::to_string(price.price) + " " + currency;
}
