#pragma once

#include "Engine/Base/Object.h"
#include "Engine/Base/Signal.h"
#include "Game/Farm/Scene/SceneType.h"
#include "Game/Goods/Shop/CLimitedShopItemContext.h"
#include "Game/Goods/Shop/SpecialDealContext.h"

#include <map>
#include <set>
#include <string>
#include <vector>

class CDynamicPriceContext;
class ShopData;
class SpecialDealUI;
class StoreData;
struct DynamicPrice;

namespace engine
{
class Array;
class Dictionary;
}

/// The shop class and tab last shown on a map.
struct ShopTab
{
    int classIndex = 0;
    int tabIndex = 0;
};

/// The shop's catalogue lists, its one price rule and new-item tips.
class CShopController : public engine::Object, public engine::has_slots
{
public:
    CShopController();
    ~CShopController() override;

    virtual SceneType getOwnerScene() { return m_ownerScene; }
    virtual void setOwnerScene(SceneType scene) { m_ownerScene = scene; }

    // The lists: ShopData by a key, like "seeds", "Fruit Tree", "rc" or "daily special deals"

    /// All items of the catalogue, for all controllers.
    std::vector<engine::Ref<StoreData>>& getStoreList();
    /// Sorts the catalogue into the lists.
    void fillShopData(SceneType scene);
    engine::Dictionary* getShopDict();
    /// Whether the first comes before the other in the catalogue.
    static bool compareStoreData(StoreData* item, StoreData* other);
    /// Adds the decorations that are sold as purchase packs.
    void updateShopDict(bool force);
    bool isForceUpdated() const { return m_isForceUpdated; }
    int getDiscountDecoNum() const;

    // Null when it isn't there
    ShopData* getShopData(int itemId);
    ShopData* getShopDataForRC(int itemId);
    ShopData* getShopDataForType(int itemId, const char* key);
    /// The tab where the shop looks for the item.
    std::string getKindForID(int itemId);

    // Prices and counts

    /// What the item costs the player now, for all who show, ask or take it. With fewer, what it cost so many ago;
    /// with a deal, what it costs there.
    PayMethod getItemPrice(int itemId, int fewer = 0, SpecialDealType deal = SpecialDealNone);
    /// The same without the offer of the day, which lowers the price of a single item.
    PayMethod getUsualPrice(int itemId, int fewer = 0, SpecialDealType deal = SpecialDealNone);
    /// What so many cost that are bought at once: offers hold for the first of them. Without a currency when the player
    /// can't, since they have several.
    PayMethod getPriceOfPieces(int itemId, int pieces);
    /// What each of them costs when they stand on the farm already, so that one raises the price of the next.
    std::vector<PayMethod> getPricesOfPlaced(int itemId, int pieces);
    /// Takes the price, and counts the purchase where the item was on offer. False when the player can't pay: then
    /// nothing changes.
    bool payForItem(int itemId, const PayMethod& price, int pieces = 1);
    /// How many the player has, or has bought of a special deal.
    int getItemCount(int itemId);
    /// It can be bought, and its time isn't over.
    bool willItemShowInShop(StoreData* item);
    bool isShopItemForScene(int itemId, SceneType scene);
    /// Reads the packs' local prices. The symbol goes to all of them, unless it is empty.
    void setIAPCurrencyAndPrice(const std::string& symbol);
    void onPurchasedDiySuccessfully(int packId, const std::string& product);

    void setShopTab(int classIndex, int tabIndex);
    void getShopTab(ShopTab& tab);

    SpecialDealContext* getSpecialDealContext() { return &m_specialDealContext; }
    CLimitedShopItemContext* getLimitedShopItemContext() { return &m_limitedItems; }
    static CDynamicPriceContext* getDynamicPriceContext();

    // Special deals

    SpecialDealType getSpecialDealType(StoreData* item);
    void addDailySpecialDealItem(int itemId, int bought);
    void addWeeklySpecialDealItem(int itemId, int bought);
    /// It holds a portrait that the player has, or will have when he opens his gifts.
    static bool isForOwnedAvatar(int itemId);
    void scheduleUpdateSpecialDeal();
    void unscheduleUpdateSpecialDeal();
    void updateSpecialDeal(float = 0);
    /// False during the pause that follows a failed request.
    bool autoRefreshSpecialDeal();
    /// The player pays for it. False when he can't.
    bool manualRefreshSpecialDeal();
    void onRefreshSpecialDealDown(bool success, int count);
    /// The open shop window, or null.
    void setSpecialDealUI(SpecialDealUI* window) { m_specialDealUI = window; }

    // Items for a limited time, and prices that rise

    bool isItemNotExpired(StoreData* item);
    int getRemainingDays(LimitConfig* config);
    /// Takes the items whose time is over out of the lists.
    void updateShopDataForLimitation();
    void removeItemFromShopData(StoreData* item);
    /// Null for what no list holds.
    engine::Array* getShopCategoryArray(const std::string& type, const std::string& kind);
    /// Null when the item has one price only.
    const DynamicPrice* getDynamicPrice(int itemId, int fewer);
    bool isDynamicPriceNeedRC(int itemId);

    // What a level unlocks

    void countUnlockedShopData();
    std::map<int, std::vector<engine::Ref<StoreData>>>& getLevel2UnlockItemMap() { return m_unlockedItems; }
    /// From now on the shop marks them. -1 for none.
    int getUnlockItemsNum(int level);
    bool isShowUnlockItemTip() const { return m_showsUnlockTip; }
    void removeUnlockItemsTip();
    /// Adds the marked items by the number of their type. Once.
    void countUnlockItemsByType(std::map<int, int>& counts);
    /// -1 for an unknown type.
    static int typeNameToIndex(const std::string& type);
    engine::Array* getUnlockItemsAtResortLevel(int level);

    bool checkShopTabAvailable(const std::string& className);
    bool canShowStoveBookTab();
    bool checkIfSpecialClassShow();
    /// Whether an upgrader's base waits to be fetched free of charge.
    bool checkHasMachineUpgraderBaseNotBought();
    bool isThereNotOwnedAnimalUpgraderBase() const { return m_hasAnimalUpgraderBase; }
    bool isThereNotOwnedMachineUpgraderBase() const { return m_hasMachineUpgraderBase; }
    /// Drops the expansions that the farm already has.
    void updateExpandData();

private:
    PayMethod getPriceWithoutOffers(int itemId, int fewer, SpecialDealType deal);

    /// The pack through which a decoration is bought, and the one that has its local price.
    struct DiscountPrice
    {
        ShopData* makeRecord(StoreData* item) const;

        ShopData* pack;
        ShopData* priced;
    };
    /// By decoration.
    std::map<int, DiscountPrice> findDiscountPrices();
    void updateResortUnlockMap();
    void addSpecialDeal(const char* list, int itemId, SpecialDealType type);
    /// The lists of the day, and of the week, are new.
    void tellSpecialDealUI(bool weekly);

    SceneType m_ownerScene = SceneTypeDefault;
    engine::Ref<engine::Dictionary> m_shopDict;
    engine::Ref<engine::Array> m_discountGroup;
    std::vector<std::set<int>> m_discountDecoIds; ///< those that are in the lists already
    bool m_isForceUpdated = false;
    std::map<int, ShopTab> m_shopTabs; ///< by map
    SpecialDealContext m_specialDealContext;
    SpecialDealUI* m_specialDealUI = nullptr;
    PayMethod m_paidForDeals;     ///< given back when none come
    int m_failedDealRequests = 0; ///< in a row
    int m_nextDealRequest = 0;    ///< not before this server time
    CLimitedShopItemContext m_limitedItems;

    std::map<int, std::vector<engine::Ref<StoreData>>> m_unlockedItems;       ///< by level
    std::map<int, std::vector<engine::Ref<StoreData>>> m_resortUnlockedItems; ///< by resort level
    int m_unlockTipLevel = 0;
    bool m_showsUnlockTip = false;
    bool m_hasAnimalUpgraderBase = false;
    bool m_hasMachineUpgraderBase = false;
};
