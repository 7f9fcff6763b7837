/*
 * Turns the server's section on special deals into the shop's deal context and lists. parse
 * empties the context, reads the settings (limits, prices, refresh costs), then the player's data
 * (end times, offers, numbers bought), and at last starts the timer, which needs the end time just
 * read. parseData can be called alone; it then neither clears old deals nor starts the timer. A
 * part that is no dictionary is logged and skipped, with whatever follows it in the same method if
 * that depends on an early return.
 */
#include "Game/Goods/Shop/GetInitData_SpecialDeal.h"

#include "Framework/Serialize/DataRange.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Goods/Shop/CShopController.h"
#include "Game/Session/Application/GameApplication.h"
#include "Library/Debugging/Logging.h"

#include <cstdlib>
#include <string>

using Zentik::DataMembers;
using Zentik::IDataObject;

namespace
{
SpecialDealContext& deals()
{
    return *controllers()->getShopController()->getSpecialDealContext();
}

/// False for what is no dictionary, which the log names.
bool isDictionary(IDataObject* section, const char* name)
{
    if (section && section->isDictionary())
        return true;
    getApp()->getDefaultLogger()->writeFormatLog(Zentik::LogError, LogCategory::Store, "%s invalid dict", name);
    return false;
}

/// Hands on the first member, a currency with its amount. False when there is none.
template <class Receiver> bool readPrice(IDataObject* price, Receiver&& receive)
{
    // Returns in its first pass, so further currencies of the same price are ignored.
    for (const auto [currency, amount] : DataMembers(price))
    {
        receive(currency, amount->tryGetInt32());
        return true;
    }
    return false;
}

std::unique_ptr<SpecialDealItem> readItem(IDataObject* data)
{
    auto item = std::make_unique<SpecialDealItem>();
    item->setBuyItemLimit(data->tryGetInt32("max", 0));
    IDataObject* const prices = data->getObject("price");
    const auto addPrice = [&](const char* currency, int amount) { item->addPrice(currency, amount); };
    int number = 1;
    // Prices are numbered from "1", and the first number without a price ends the loop. With "1",
    // "2" and "4" only two are read.
    while (readPrice(Zentik::getMember(prices, std::to_string(number).c_str()), addPrice))
        ++number;
    return item;
}
}

void GetInitData_SpecialDeal::parse(IDataObject* section)
{
    // Cleared before the check, so a broken section leaves no deals of an earlier one behind. No
    // timer is started then either.
    deals().clear();
    if (!isDictionary(section, "parseSpecialData:"))
        return;
    parseSetting(section->getObject("setting"));
    parseData(section->getObject("data"));
    controllers()->getShopController()->scheduleUpdateSpecialDeal();
}

void GetInitData_SpecialDeal::parseSetting(IDataObject* setting)
{
    if (!isDictionary(setting, "parseSpecialDeal: special_deal:setting is"))
        return;
    IDataObject* const items = setting->getObject("setting");
    // Leaving here also skips the refresh costs below, and without costs manualRefreshSpecialDeal
    // refuses to pay.
    if (!isDictionary(items, "parseSpecialDeal: special_deal:setting:setting is"))
        return;
    for (const auto [key, item] : DataMembers(items))
    {
        const int id = std::atoi(key);
        // The deal's limits are kept only for items the store knows. A key that is no number
        // becomes 0 and is looked up as such.
        if (GlobalData::instance()->getStoreData(id))
            deals().addSpecialDealItem(id, readItem(item));
        else
            getApp()->getDefaultLogger()->writeFormatLog(Zentik::LogError, LogCategory::Store,
                                                         "parseSpecialDeal: item %d not find in store", id);
    }

    IDataObject* const refreshes = setting->getObject("daily_refresh");
    if (!isDictionary(refreshes, "parseSpecialDeal: special_deal:setting:daily_refresh is"))
        return;
    // The key is the number of the refresh, the value its price. The number is captured by value
    // for the call that stores the cost.
    for (const auto [key, price] : DataMembers(refreshes))
        readPrice(price, [n = std::atoi(key)](const char* currency, int amount)
                  { deals().addRefreshCosts(n, currency, amount); });
}

void GetInitData_SpecialDeal::parseData(IDataObject* data)
{
    if (!isDictionary(data, "parseSpecialDeal: special_deal:data is"))
        return;
    // A missing end time becomes 0, which lies in the past, so the timer treats the daily deals as
    // over and asks for new ones.
    deals().setDailyEndTime(data->tryGetInt32("daily_deadline", 0));
    deals().setWeeklyEndTime(data->tryGetInt32("weekly_deadline", 0));
    deals().setDailyRefreshTimes(data->tryGetInt32("daily_refresh", 0));

    CShopController* const shop = controllers()->getShopController();
    IDataObject* const daily = data->getObject("daily_list");
    if (isDictionary(daily, "parseSpecialDeal: special_deal:data:daily_list is"))
        for (const auto [key, bought] : DataMembers(daily))
            shop->addDailySpecialDealItem(std::atoi(key), bought->tryGetInt32());
    IDataObject* const weekly = data->getObject("weekly_list");
    if (isDictionary(weekly, "parseSpecialDeal: special_deal:data:weekly_list is"))
        for (const auto [key, bought] : DataMembers(weekly))
            shop->addWeeklySpecialDealItem(std::atoi(key), bought->tryGetInt32());
}
