#pragma once

#include "Game/Goods/Shop/TokenStore/CMysteryStoreConfig.h"

#include <cstdint>
#include <map>
#include <optional>
#include <string>
#include <vector>

/// Price of one paid refresh of the token store.
struct RefreshCost
{
    int id = 0; ///< an item, or a currency below 0
    int num = 0;
};

/// Refresh rules and counters of one token store kind.
struct RefreshConfig
{
    std::vector<RefreshCost> costs; ///< of the first, second ... paid refresh of a day
    int freeTimes = 0;              ///< granted
    int refreshedFreeTimes = 0;     ///< used
    int refreshedCostTimes = 0;     ///< paid
    int recoverIncrement = 0;       ///< free ones that come back in each interval
    int recoverInterval = 0;        ///< seconds
    int lastRecoverTime = -1;       ///< server time, seconds
    int64_t endTime = -1;           ///< of the offers, or the next recovery; server time, seconds

    /// What the next paid refresh costs the player. Nothing when there is none today.
    std::optional<RefreshCost> getNextCost() const;
    void clear() { *this = RefreshConfig(); }
};

/// One token store kind: its offers and today's trades. An offer is known by its trade id.
class CMysteryStoreData
{
public:
    /// The id of a currency by its key, below 0; else the key's number.
    static int mapStrToID(const char* key);
    /// What the player pays where the server asks for so much of this currency.
    static int getAmountToPay(int currencyId, int listed);

    explicit CMysteryStoreData(const std::string& kind = "") : m_kind(kind) {}

    /// An offer that is there already stays as it is.
    void addMysteryStoreConfig(int tradeId, const CMysteryStoreConfig& config);
    /// Null when there is none.
    CMysteryStoreConfig* getMysteryStoreConfigByTradeId(int tradeId);
    bool containsTradeId(int tradeId) const { return m_configs.count(tradeId) != 0; }
    void clear();

    // What the server shows today. Some of it the player doesn't see.

    void addTradeIdToShow(int tradeId);
    void refreshShownIDs(const std::vector<int>& tradeIds);
    bool checkItemShow(int tradeId);
    bool isTradeShow(int tradeId);
    int getMysteryStoreSize();
    bool hasMysteryStoreSize();
    /// Counts what the player sees. -1 when there is none.
    int getTradeIdByIdx(int index);
    int getTradeIdOfItem(int itemId);

    void recordTradeHasDoneToday(int tradeId) { m_doneToday.push_back(tradeId); }
    bool isTradeDoneToday(int tradeId) const;
    void clearTradeHistory() { m_doneToday.clear(); }

    RefreshConfig* getRefreshConfig() { return &m_refreshConfig; }
    void setRefreshConfig(const RefreshConfig& config) { m_refreshConfig = config; }
    int getFreeRefreshTimes() const { return m_refreshConfig.freeTimes; }
    void addFreeRefreshTimes(int times) { m_refreshConfig.freeTimes += times; }
    // Never below 0
    void addRefreshedFreeTimes(int times);
    void addRefreshedCostTimes(int times);
    int64_t getEndTime() const { return m_refreshConfig.endTime; }
    void setEndTime(int64_t time) { m_refreshConfig.endTime = time; }

    const std::string& getKind() const { return m_kind; }
    void setKind(const std::string& kind) { m_kind = kind; }
    bool isEnabled() const { return m_isEnabled; }
    void setEnable(bool enabled) { m_isEnabled = enabled; }
    /// -1 while it is unknown.
    int getUnlockLvl() const { return m_unlockLevel; }
    void setUnlockLvl(int level) { m_unlockLevel = level; }
    /// Leaves out what the player can't have more of.
    bool isFilterItem() const { return m_isFilterItem; }
    void setFilterItem(bool filter) { m_isFilterItem = filter; }

private:
    std::map<int, CMysteryStoreConfig> m_configs;
    std::vector<int> m_shownIds;
    std::vector<int> m_doneToday;
    std::string m_kind;
    RefreshConfig m_refreshConfig;
    int m_unlockLevel = -1;
    bool m_isEnabled = true;
    bool m_isFilterItem = false;
};
