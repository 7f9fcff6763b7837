/*
 * Holds the offers of one kind and decides which of them the player sees. Offers are stored by
 * trade id, and the shown ids are a list without repeats in which each id has a stored offer.
 * Visibility is worked out anew at each question, so it follows the player's progress. The price
 * of the next paid refresh also comes from here, picked by the number already paid.
 */
#include "Game/Goods/Shop/TokenStore/CMysteryStoreData.h"

#include "Game/Common/GlobalData.h"
#include "Game/Common/RewardKind.h"
#include "Game/Common/StoreData.h"
#include "Game/Goods/Shop/PayMethod.h"
#include "Game/Objects/OuterMap/CGarden.h"
#include "Game/Objects/OuterMap/CruisersUtil.h"

#include <algorithm>
#include <cstdlib>
#include <strings.h>

int CMysteryStoreData::mapStrToID(const char* key)
{
    constexpr std::pair<const char*, int> currencies[] = {
        {"rc", -1}, {"coins", -2}, {"op", -3}, {"gas", -4}, {"tc", -5}};
    if (!key)
        return 0;
    for (const auto& [currency, id] : currencies)
        if (strcasecmp(key, currency) == 0)
            return id;
    // Keys match in any case, so "RC" gives -1. Others are read as numbers: "35" gives 35, and
    // text without a leading number gives 0, as null does.
    return std::atoi(key);
}

int CMysteryStoreData::getAmountToPay(int currencyId, int listed)
{
    constexpr std::pair<int, USER_PROPERTY_TYPE> currencies[] = {
        {-1, kPropertyRc}, {-2, kPropertyCoins}, {-5, kPropertyTradeCurrency}};
    const RewardKind* const token = findToken(currencyId);
    USER_PROPERTY_TYPE counter = token ? token->counter : kPropertyInvaild;
    // The listed currencies override a token's counter. An id with neither keeps kPropertyInvaild.
    for (const auto& [id, currency] : currencies)
        if (id == currencyId)
            counter = currency;
    return getPriceToPay({counter, listed}).price;
}

std::optional<RefreshCost> RefreshConfig::getNextCost() const
{
    // The number already paid is the index of the next price: with two prices, 0 paid picks the
    // first, and 2 paid answers nothing.
    const auto next = static_cast<size_t>(refreshedCostTimes);
    if (next >= costs.size())
        return {};
    return RefreshCost{costs[next].id, CMysteryStoreData::getAmountToPay(costs[next].id, costs[next].num)};
}

// The offers

void CMysteryStoreData::addMysteryStoreConfig(int tradeId, const CMysteryStoreConfig& config)
{
    m_configs.try_emplace(tradeId, config);
}

CMysteryStoreConfig* CMysteryStoreData::getMysteryStoreConfigByTradeId(int tradeId)
{
    const auto found = m_configs.find(tradeId);
    return found == m_configs.end() ? nullptr : &found->second;
}

void CMysteryStoreData::clear()
{
    // Kind, unlock level, enabled state and filter setting stay as they are.
    m_configs.clear();
    m_shownIds.clear();
    m_doneToday.clear();
    m_refreshConfig.clear();
}

// Those on show

void CMysteryStoreData::addTradeIdToShow(int tradeId)
{
    // Ids without an offer are dropped, so offers must be added before their ids.
    if (containsTradeId(tradeId) && !std::ranges::count(m_shownIds, tradeId))
        m_shownIds.push_back(tradeId);
}

void CMysteryStoreData::refreshShownIDs(const std::vector<int>& tradeIds)
{
    m_shownIds.clear();
    // Today's trades go with the old list, so an offer that comes back can be traded again.
    m_doneToday.clear();
    for (const int id : tradeIds)
        addTradeIdToShow(id);
}

bool CMysteryStoreData::checkItemShow(int tradeId)
{
    const CMysteryStoreConfig* const offer = getMysteryStoreConfigByTradeId(tradeId);
    GlobalData* const session = GlobalData::instance();
    StoreData* const item = offer ? session->getStoreData(offer->getItemToBuy()) : nullptr;
    // Holds whether or not the filter is on.
    if (item && item->getType() == "flower" && !CGarden::sharedInstance()->isGardenUnlocked())
        return false;
    // A trade done today stays in view, even if it brought the player to the maximum.
    if (!m_isFilterItem || !item || isTradeDoneToday(tradeId))
        return true;
    return !session->isStoreItemNumReachMax(item->getId(), offer->getQuantityToBuy() - 1) &&
           !(item->getType() == "cruise" &&
             CruisersUtil::isCruiserComponentUnlocked(item->getIntValue("slot"), item->getId()));
}

bool CMysteryStoreData::isTradeShow(int tradeId)
{
    // The list is asked first, because checkItemShow answers true for an unknown id.
    return std::ranges::count(m_shownIds, tradeId) && checkItemShow(tradeId);
}

int CMysteryStoreData::getMysteryStoreSize()
{
    return static_cast<int>(std::ranges::count_if(m_shownIds, [this](int id) { return checkItemShow(id); }));
}

bool CMysteryStoreData::hasMysteryStoreSize()
{
    return std::ranges::any_of(m_shownIds, [this](int id) { return checkItemShow(id); });
}

int CMysteryStoreData::getTradeIdByIdx(int index)
{
    for (const int id : m_shownIds)
        if (checkItemShow(id) && index-- == 0)
            return id;
    return -1;
}

int CMysteryStoreData::getTradeIdOfItem(int itemId)
{
    const auto found =
        std::ranges::find_if(m_shownIds, [=, this](int id) { return m_configs[id].getItemToBuy() == itemId; });
    return found == m_shownIds.end() ? -1 : *found;
}

bool CMysteryStoreData::isTradeDoneToday(int tradeId) const
{
    return std::ranges::count(m_doneToday, tradeId);
}

// Refreshing them

void CMysteryStoreData::addRefreshedFreeTimes(int times)
{
    m_refreshConfig.refreshedFreeTimes = std::max(0, m_refreshConfig.refreshedFreeTimes + times);
}

void CMysteryStoreData::addRefreshedCostTimes(int times)
{
    // A failed refresh passes -1, which brings its price back: from 2 to 1, the second price is
    // next again.
    m_refreshConfig.refreshedCostTimes = std::max(0, m_refreshConfig.refreshedCostTimes + times);
}
