#pragma once

#include "Engine/Base/Object.h"
#include "Engine/Base/Signal.h"
#include "Game/Goods/Shop/TokenStore/CMysteryStoreData.h"
#include "Game/Session/Downloads/CResourceDownloadManager.h"

#include <cstdint>
#include <map>
#include <memory>
#include <optional>
#include <string>
#include <vector>

/// Owns the token store: offers, refresh timers, trades and placing. The kinds are "general", "vip", "green", "yellow",
/// "blue", "purple", "red", "festival" and "cruisers".
class CMysteryStoreController : public engine::Object, public engine::has_slots, public CResourceZipDownloaderDelegate
{
public:
    /// Remembers which token store kinds have unseen new offers.
    class MysteryFreshStatus
    {
    public:
        void setFreshStatus(const std::string& kind, bool fresh);
        bool getFreshStatus(const std::string& kind) const;
        bool isFreshInMystery() const;

    private:
        std::map<std::string, bool> m_status;
    };

    static CMysteryStoreController* getInstance();
    static void purgeInstance();

    bool getUnseenRefresh() const { return m_hasUnseenRefresh; }
    void setUnseenRefresh(bool unseen) { m_hasUnseenRefresh = unseen; }
    bool getEnable() const { return m_isEnabled; }
    void setEnable(bool enabled) { m_isEnabled = enabled; }
    bool getCruisersStoreUnlocked() const { return m_isCruisersStoreUnlocked; }
    void setCruisersStoreUnlocked(bool unlocked) { m_isCruisersStoreUnlocked = unlocked; }

    void clearData();
    void clearMysteryStoreData() { clearData(); }

    // One kind. Where nothing else is said, an unknown kind is ignored, and answers 0, null or false.

    /// Takes the data over.
    void setMysteryStoreData(const std::string& kind, CMysteryStoreData* data);
    CMysteryStoreData* getMysteryStoreDatabyType(const std::string& kind);
    // These make an unknown kind.
    void setShopKindEnable(const std::string& kind, bool enabled);
    void setMysteryConfig(const std::string& kind, int tradeId, const CMysteryStoreConfig& config);
    void addTradeIdToShow(const std::string& kind, int tradeId);
    void recordTradeHasDoneToday(const std::string& kind, int tradeId);
    void setRefreshConfigbyKind(const std::string& kind, const RefreshConfig& config);
    void setKindUnlockLevel(const std::string& kind, int level);

    bool isShopKindEnabled(const std::string& kind);
    CMysteryStoreConfig* getMysteryConfig(const std::string& kind, int tradeId);
    void refreshShownIDs(const std::string& kind, const std::vector<int>& tradeIds);
    void setHasTradedToday(const std::string& kind, int tradeId);
    /// In the first kind that has the offer.
    void setHasTradedToday(int tradeId);
    void clearTradeHistory(const std::string& kind);
    /// Server time, seconds.
    int64_t getDeadlinebyKind(const std::string& kind);
    void setDeadlinebyKind(const std::string& kind, int64_t time);
    RefreshConfig* getRefreshConfigbyKind(const std::string& kind);
    int getFreeRefreshTimesByKind(const std::string& kind);
    void addFreeRefreshTimesByKind(const std::string& kind, int times);
    /// -1 for an unknown kind.
    int getKindUnlockLevel(const std::string& kind);

    // All kinds

    /// Who offers the item, and its price. Empty for nobody.
    std::string getItemCost(int itemId, int& tradeId, int& tokenId, int& cost);
    bool getHasTradeToday(int itemId);
    /// -1 for none. The kind may be null.
    int getTradeIdOfItemShowedInMysteryStore(int itemId, std::string* kind);
    bool containItems();
    void buyItem(int) {}
    /// How often the player has traded an item, ever.
    int getItemTradeCount(int itemId) const;
    void setItemTradeCount(int itemId, int count);
    void addItemTradeCount(int itemId, int count);

    // When they open

    int getUnlockLevel();
    bool isMysteryLocked();
    bool isKindUnlocked(const std::string& kind);
    /// What opens the kind, for the player.
    std::string getLockText(const std::string& kind);
    bool isRedStoreUnlocked();
    /// The level of a close friend that opens the red store.
    int getRedStoreUnlockByCFLevel() const { return m_redStoreLevel; }
    void setRedStoreUnlockByCFLevel(int level) { m_redStoreLevel = level; }

    MysteryFreshStatus& getFreshStatus() { return m_freshStatus; }
    bool isFreshInMysteryShop();
    /// Where the window opens.
    int getShopClassesIndex();
    void setShopClassesIndex(int classIndex);
    int getShopTabNum();
    void setShopTabNum(int tab);

    // New offers

    void scheduleUpdate();
    void scheduleUpdateGeneral();
    void updateMysteryYellowGreen(float = 0);
    void updateMysteryGeneral(float = 0);
    void onVipLevelUp(int newLevel, int oldLevel);
    void updateRefreshTimesDisplay();
    /// The window's animation waits for the reply, or the reply for it.
    void refreshAnimationDone();
    /// New offers of "general" are taken off the free ones, or paid.
    void payForRefresh(bool free);
    /// They didn't come: whatever was paid for them comes back.
    void onRefreshFailed();
    void refreshMysteryGeneral();
    void requestCruisersMysteryStore();
    void requestUpgradeOneMysStore(const std::string& kind);
    void onRequestUpgradeOneDone(bool success);

    void requestAdRefreshMysteryStore(const std::string& kind);
    void requestGetAdTimeMysteryStore();
    void setAdsBtnRefreshTime(const std::string& kind, int time);
    bool canRefreshAds(const std::string& kind);
    void setAdsBtnOpenState(const std::string& kind, bool open);
    bool isAdsBtnOpen(const std::string& kind);
    static void refreshAdsBtn();

    // Trades

    /// Tells the server. An object on the map comes with its tile, side and id. The caller pays, unless this answers
    /// false: then the trade was done before.
    bool requestMysteryStoreTradeItem(int tradeId, int eventItemId, const std::string& kind, int x, int y, int flip,
                                      int objectId);
    /// Takes the price, which may be tokens, coins or premium currency.
    static void pay(int tokenId, int cost);
    /// Whether the item goes to the map at once.
    static bool shouldPlaceToMap(int itemId);
    void setPlacingMysteryItem(int itemId, int tradeId, const std::string& kind);
    bool isPlacingMysteryItem() const { return m_placingTradeId > 0 && !m_placingKind.empty(); }
    void cancelPlaceMysterItem();
    void onPlaceMysteryItem(int itemId, bool confirmed, int x, int y, int flip, int objectId);
    CResourceDownloadManager* getDownloadManager();
    void zipDownloadSuccess(CResourceDownloadManager* downloader) override;
    void zipDownloadFailure(CResourceDownloadManager* downloader) override;

private:
    CMysteryStoreController();
    ~CMysteryStoreController() override;
    /// Made when it isn't there. Null for an empty name.
    CMysteryStoreData* makeKind(const std::string& kind);
    /// Whoever spends tokens only tells of it.
    void onTokenSpent(int tokenId, int change);
    void onRefreshArrived();

    static inline CMysteryStoreController* s_instance = nullptr;

    bool m_hasUnseenRefresh = false;
    bool m_isEnabled = false;
    bool m_isCruisersStoreUnlocked = false;
    std::map<std::string, std::unique_ptr<CMysteryStoreData>> m_kinds;
    std::map<int, int> m_itemTradeCounts;
    bool m_isRefreshAnimationDone = false;
    bool m_hasRefreshArrived = false;
    std::optional<RefreshCost> m_refreshPayment; ///< until the new offers are there; 0 of nothing for a free refresh
    MysteryFreshStatus m_freshStatus;
    int m_redStoreLevel = 1;
    int m_placingItemId = 0;
    int m_placingTradeId = -1;
    std::string m_placingKind;
    engine::Ref<CResourceDownloadManager> m_downloadManager;
    std::map<std::string, int> m_adsRefreshTimes; ///< by kind: server time, seconds
    std::map<std::string, bool> m_areAdsOpen;     ///< by kind
};
