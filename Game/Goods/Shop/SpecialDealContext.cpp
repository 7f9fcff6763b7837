/*
 * Keeps the state of the special deals: end times, price ladders, buy limits, purchase counts and
 * the costs of renewing the daily deals. A purchase starts with recordSnapShot, which fixes item
 * and price, and is booked by requestBuySpecialDealItem or bookIfBuying, which raise the count and
 * save the action. The counts decide both the next price and whether the limit is reached, so a
 * purchase must be booked exactly once; the isBooked mark in the snapshot serves that.
 */
#include "Game/Goods/Shop/SpecialDealContext.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/ConfigData.h"
#include "Game/Common/GlobalData.h"
#include "Game/Goods/Shop/CShopController.h"
#include "Game/Objects/AreaBase.h"
#include "Game/Objects/AreaData.h"
#include "Game/Session/GameState/ActionParameters.h"
#include "Game/Session/GameState/QMGameStateController.h"

#include <algorithm>

namespace
{
constexpr int priceOfTheUnpriced = 999; ///< premium currency

int countIn(const std::map<int, int>& history, int itemId)
{
    // Searched with find because operator[] would insert the item, and an entry alone already
    // marks it as being on offer.
    const auto found = history.find(itemId);
    return found == history.end() ? 0 : found->second;
}
}

void SpecialDealItem::addPrice(const char* currency, int amount)
{
    const USER_PROPERTY_TYPE type = getUserPropertyTypeByKey(currency);
    // An unknown currency is dropped without leaving a gap, so the next price added takes its
    // step.
    if (type != kPropertyInvaild)
        m_prices.emplace_back(type, amount);
}

bool SpecialDealItem::getPrice(int n, USER_PROPERTY_TYPE& currency, int& price) const
{
    if (n < 1 || m_prices.empty() || (m_limit >= 1 && n > m_limit))
        return false;
    // With prices 10, 20, 30 and a limit of 5, the 2nd purchase costs 20, the 5th costs 30 as the
    // last price is repeated, and the 6th is refused above. On refusal the outputs stay untouched.
    const PayMethod& payment = m_prices[std::min(static_cast<size_t>(n), m_prices.size()) - 1];
    currency = payment.currency;
    price = payment.price;
    return true;
}

SpecialDealContext::SpecialDealContext() = default;
SpecialDealContext::~SpecialDealContext() = default;

// What the player bought

int SpecialDealContext::getDailyHistory(int itemId) const
{
    return countIn(m_dailyHistory, itemId);
}

void SpecialDealContext::setDailyHistory(int itemId, int count)
{
    // A count of 0 creates an entry too, and that is what makes isItemDailySDItem true.
    m_dailyHistory[itemId] = count;
}

int SpecialDealContext::addDailyHistory(int itemId, int count)
{
    // An item without an entry starts from 0 and gets one. The new total is returned.
    return m_dailyHistory[itemId] += count;
}

int SpecialDealContext::getWeeklyHistory(int itemId) const
{
    return countIn(m_weeklyHistory, itemId);
}

void SpecialDealContext::setWeeklyHistory(int itemId, int count)
{
    m_weeklyHistory[itemId] = count;
}

int SpecialDealContext::addWeeklyHistory(int itemId, int count)
{
    return m_weeklyHistory[itemId] += count;
}

bool SpecialDealContext::isItemDailySDItem(int itemId) const
{
    return m_dailyHistory.contains(itemId);
}

bool SpecialDealContext::isItemWeeklySDItem(int itemId) const
{
    return m_weeklyHistory.contains(itemId);
}

bool SpecialDealContext::isItemSpecialDealItem(int itemId) const
{
    return isItemDailySDItem(itemId) || isItemWeeklySDItem(itemId);
}

// Prices and limits

void SpecialDealContext::addSpecialDealItem(int itemId, std::unique_ptr<SpecialDealItem> item)
{
    // A second item under the same id replaces and destroys the first, so pointers from
    // getSpecialDealItem end there.
    m_items[itemId] = std::move(item);
}

SpecialDealItem* SpecialDealContext::getSpecialDealItem(int itemId) const
{
    const auto found = m_items.find(itemId);
    return found == m_items.end() ? nullptr : found->second.get();
}

int SpecialDealContext::getBuyLimitTimes(int itemId) const
{
    const SpecialDealItem* const item = getSpecialDealItem(itemId);
    return item ? item->getBuyItemLimit() : 0;
}

bool SpecialDealContext::isBoughtLimitReached(int itemId, bool daily) const
{
    const int limit = getBuyLimitTimes(itemId);
    // With a limit of 3 the third purchase is still allowed, as only 2 are counted before it.
    // Unknown items have limit 0 and never reach it.
    return limit > 0 && (daily ? getDailyHistory(itemId) : getWeeklyHistory(itemId)) >= limit;
}

void SpecialDealContext::addRefreshCosts(int n, const char* currency, int amount)
{
    // The first cost entered for a number stays. Another call with the same number changes
    // nothing.
    m_refreshCosts.try_emplace(n, getUserPropertyTypeByKey(currency), amount);
}

std::optional<PayMethod> SpecialDealContext::getCurrentRefreshCosts() const
{
    // The counter holds renewals already made, so after 2 of them the cost of the 3rd is looked
    // up.
    const auto found = m_refreshCosts.find(m_dailyRefreshTimes + 1);
    if (isDailyRefreshLimitReached() || found == m_refreshCosts.end())
        return {};
    return getPriceToPay(found->second);
}

bool SpecialDealContext::isDailyRefreshLimitReached() const
{
    // The number of listed costs is the daily limit. With none listed 0 >= 0 holds, so no renewal
    // is possible.
    return m_dailyRefreshTimes >= static_cast<int>(m_refreshCosts.size());
}

PayMethod SpecialDealContext::getPayment(int itemId, SpecialDealType type) const
{
    if (type == SpecialDealNone)
        return {};
    PayMethod listed;
    // The ladder is asked for the purchase after those already counted, in the history that fits
    // the type.
    const int bought = type == SpecialDealDaily ? getDailyHistory(itemId) : getWeeklyHistory(itemId);
    const SpecialDealItem* const item = getSpecialDealItem(itemId);
    if (item && item->getPrice(bought + 1, listed.currency, listed.price))
        return getPriceToPay(listed);
    GlobalData* const session = GlobalData::instance();
    if (const StoreData* const record = session->getStoreData(itemId))
    {
        const int gems = record->getRpPrice() ? record->getRpPrice() : priceOfTheUnpriced;
        listed = {kPropertyTradeCurrency, gems * session->getConfigData()->getRcToTcCount()};
    }
    return getPriceToPay(listed);
}

void SpecialDealContext::getPayment(int itemId, SpecialDealType type, USER_PROPERTY_TYPE& currency, int& price) const
{
    const PayMethod payment = getPayment(itemId, type);
    currency = payment.currency;
    price = payment.price;
}

// Buying

void SpecialDealContext::recordSnapShot(int itemId, SpecialDealType type)
{
    // The price is worked out now, before booking raises the count, since getPayment would name
    // the next step afterwards.
    m_snapShot = type == SpecialDealNone ? SDSnapShot{} : SDSnapShot{itemId, type, getPayment(itemId, type), false};
}

void SpecialDealContext::resetSnapShot()
{
    m_snapShot = {};
}

void SpecialDealContext::bookIfBuying(int itemId)
{
    // Skips another item, and a purchase that requestBuySpecialDealItem has already booked.
    if (m_snapShot.itemId != itemId || m_snapShot.isBooked)
        return;
    requestBuySpecialDealItem(itemId, m_snapShot.type == SpecialDealDaily, nullptr);
    // Ends the purchase, so a second call for the same item books nothing.
    resetSnapShot();
}

void SpecialDealContext::requestBuySpecialDealItem(int itemId, bool daily, AreaBase* object)
{
    m_snapShot.isBooked = true;
    // The action carries the new total, not the single step: the third purchase sends 3.
    const int count = daily ? addDailyHistory(itemId, 1) : addWeeklyHistory(itemId, 1);
    engine::Dictionary* const parameters = actionParameters(
        {{"itemid", std::to_string(itemId)}, {"tab", daily ? "daily" : "weekly"}, {"count", std::to_string(count)}});
    AreaData* const record = object ? object->m_areaData.get() : nullptr;
    // Id, position and flip are sent only for an object on the map. Without one the action is
    // saved with a null record.
    if (record)
        for (const auto& [key, value] : {std::pair("oid", record->getObjectId()),
                                         {"x", record->getPosX()},
                                         {"y", record->getPosY()},
                                         {"f", record->getFlipped()}})
            parameters->setObject(engine::String::create(std::to_string(value)), key);
    QMGameStateController::instance()->saveAction(record, "genericAction", "specialTrade", parameters, itemId, 1, true);
}

void SpecialDealContext::clearData(bool lists)
{
    m_dailyEndTime = 0;
    m_weeklyEndTime = 0;
    m_dailyRefreshTimes = 0;
    m_dailyHistory.clear();
    m_weeklyHistory.clear();
    const engine::Dictionary* const shop = controllers()->getShopController()->getShopDict();
    // The lists are emptied in place, so whoever shares these arrays sees them empty too. Without
    // the flag the dictionary isn't touched, and a missing list is skipped.
    for (const char* const key : {"daily special deals", "weekly special deals"})
        if (auto* const list = lists ? dynamic_cast<engine::Array*>(shop->objectForKey(key)) : nullptr)
            list->removeAll();
}

void SpecialDealContext::clear()
{
    // The shop's lists stay. Unlike clearData alone, this also drops the running purchase, the
    // price ladders and the renewal costs.
    clearData(false);
    resetSnapShot();
    m_items.clear();
    m_refreshCosts.clear();
}
