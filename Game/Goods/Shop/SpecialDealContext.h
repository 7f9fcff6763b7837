#pragma once

#include "Game/Goods/Shop/PayMethod.h"

#include <map>
#include <memory>
#include <optional>
#include <vector>

class AreaBase;

/// Whether an item is a daily deal, a weekly deal or none.
enum SpecialDealType : int
{
    SpecialDealNone = 0,
    SpecialDealDaily = 1,
    SpecialDealWeekly = 2
};

/// Price ladder and buy limit of one special deal.
class SpecialDealItem
{
public:
    /// The next price, in "rc", "coins" or "tc". Any other currency adds none.
    void addPrice(const char* currency, int amount);
    /// Of the nth purchase, from 1. The last price holds for all that follow. False behind the limit.
    bool getPrice(int n, USER_PROPERTY_TYPE& currency, int& price) const;
    /// 0 for no limit.
    int getBuyItemLimit() const { return m_limit; }
    void setBuyItemLimit(int limit) { m_limit = limit; }

private:
    int m_limit = 0;
    std::vector<PayMethod> m_prices;
};

/// The daily and weekly special deals, their histories and refresh costs. A history has an entry for each item that is
/// offered: how many the player bought in the period.
class SpecialDealContext
{
public:
    SpecialDealContext();
    virtual ~SpecialDealContext();

    // Server time, seconds
    virtual int getDailyEndTime() { return m_dailyEndTime; }
    virtual void setDailyEndTime(int time) { m_dailyEndTime = time; }
    virtual int getWeeklyEndTime() { return m_weeklyEndTime; }
    virtual void setWeeklyEndTime(int time) { m_weeklyEndTime = time; }
    /// How often the player has renewed the daily deals today.
    virtual int getDailyRefreshTimes() { return m_dailyRefreshTimes; }
    virtual void setDailyRefreshTimes(int times) { m_dailyRefreshTimes = times; }

    int getDailyHistory(int itemId) const;
    void setDailyHistory(int itemId, int count);
    int addDailyHistory(int itemId, int count);
    int getWeeklyHistory(int itemId) const;
    void setWeeklyHistory(int itemId, int count);
    int addWeeklyHistory(int itemId, int count);
    bool isItemDailySDItem(int itemId) const;
    bool isItemWeeklySDItem(int itemId) const;
    bool isItemSpecialDealItem(int itemId) const;

    void addSpecialDealItem(int itemId, std::unique_ptr<SpecialDealItem> item);
    /// Null when there is none.
    SpecialDealItem* getSpecialDealItem(int itemId) const;
    /// 0 for no limit.
    int getBuyLimitTimes(int itemId) const;
    bool isBoughtLimitReached(int itemId, bool daily) const;

    /// What the nth renewal of a day costs, from 1.
    void addRefreshCosts(int n, const char* currency, int amount);
    /// Nothing when the deals can't be renewed any more.
    std::optional<PayMethod> getCurrentRefreshCosts() const;
    bool isDailyRefreshLimitReached() const;

    /// Of the next purchase.
    void getPayment(int itemId, SpecialDealType type, USER_PROPERTY_TYPE& currency, int& price) const;
    PayMethod getPayment(int itemId, SpecialDealType type) const;

    // The deal that the player is buying right now: the shop asks its price

    void recordSnapShot(int itemId, SpecialDealType type);
    void resetSnapShot();
    /// 0 for none.
    int getBuyingSpecialDealItemId() const { return m_snapShot.itemId; }
    SpecialDealType getBuyingSpecialDealType() const { return m_snapShot.type; }
    /// What the player was told. It holds also when the purchase is booked before it is paid.
    const PayMethod& getBuyingPayment() const { return m_snapShot.payment; }

    /// Books one purchase. The object is what was placed on the map, or null.
    void requestBuySpecialDealItem(int itemId, bool daily, AreaBase* object);
    /// Books the deal that the player is buying, if it is this item and nobody has yet: a seed, or an animal.
    void bookIfBuying(int itemId);

    /// With lists the shop shows no deals any more either.
    void clearData(bool lists);
    void clear();

private:
    struct SDSnapShot
    {
        int itemId = 0;
        SpecialDealType type = SpecialDealNone;
        PayMethod payment;
        bool isBooked = false;
    };

    int m_dailyEndTime = 0;
    int m_weeklyEndTime = 0;
    int m_dailyRefreshTimes = 0;
    std::map<int, int> m_dailyHistory;
    std::map<int, int> m_weeklyHistory;
    std::map<int, PayMethod> m_refreshCosts;
    std::map<int, std::unique_ptr<SpecialDealItem>> m_items;
    SDSnapShot m_snapShot;
};
