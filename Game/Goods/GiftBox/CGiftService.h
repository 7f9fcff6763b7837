#pragma once

#include "Engine/Base/Geometry.h"
#include "Engine/Base/Object.h"
#include "Engine/Script/ScriptHandler.h"
#include "Game/Session/Downloads/CResourceDownloadManager.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"

#include <map>
#include <string>
#include <vector>

namespace engine
{
class Array;
class Node;
class TableView;
}

class AreaBase;
class GiftData;
class QMAlertWindow;
class StoreData;

/// The lists of the gift box. -1 is none.
enum GIFT_TYPE : int
{
    GIFT_TYPE_NONE = -1,
    GIFT_TYPE_ALL = 0,
    GIFT_TYPE_NEW = 1,
    GIFT_TYPE_BARN_STORED = 2,
    GIFT_TYPE_USABLE = 3,
    GIFT_TYPE_MAP_OBJECT = 4,
    GIFT_TYPE_OTHERS = 5
};

/// The player's gift box: how many of each gift there are, the lists that its window shows, and what using a gift does.
/// A gift is named by its item id, as a text or a number. A reason goes into the gift log; an empty one writes nothing.
class CGiftService : public engine::Object, public CResourceZipDownloaderDelegate, public QMAlertWindowDelegate
{
public:
    CGiftService();
    ~CGiftService() override;
    /// Made on first use.
    static CGiftService* instance();
    static void destroy();

    void zipDownloadSuccess(CResourceDownloadManager* manager) override;
    void zipDownloadFailure(CResourceDownloadManager* manager) override;
    void clickedButtonAtIndex(int index, QMAlertWindow* window) override;

    // The catalogue's record of a gift, or null

    StoreData* getGift(const std::string& id);
    /// By position in the current list.
    StoreData* getGift(int position);

    int getGiftType(const std::string& id);
    /// The farm on which a gift is used.
    int getGiftUseScene(StoreData* gift);
    int getGiftUseScene(const std::string& id);

    // Lists. The current one is that of the current tab, or what a search found.

    /// Sorts the gifts anew.
    bool init();
    void initGiftType();
    GIFT_TYPE getCurrentGiftType() const { return m_currentGiftType; }
    void setCurrentGiftType(GIFT_TYPE type) { m_currentGiftType = type; }
    std::vector<std::string>& getGiftIdListByType(GIFT_TYPE type);
    const std::vector<std::string>& getGiftIdList();
    int getGiftCount();
    int getGiftCount(GIFT_TYPE type);
    /// Empty outside the list.
    std::string getStrIdByIndx(int position);
    /// -1 when it isn't there.
    int getIndexById(const std::string& id);
    void moveToFirstById(const std::string& id);
    int moveToPositionById(const std::string& id, int position);

    // Counts

    const std::map<std::string, int>& getGiftMap(bool newGifts) const { return newGifts ? m_newGifts : m_gifts; }
    void clearGift() { m_gifts.clear(); }
    int getGiftItemCountById(const std::string& id, bool newGifts);
    int getGiftItemCountById(int id, bool newGifts);
    int getGiftItemCount(int position);
    /// Among the new gifts only these count.
    int getShownCount(const std::string& id);
    /// Different gifts of a kind, whatever their counts.
    int getGiftItemCountByKind(const std::string& kind);
    /// 0 for none.
    int getFirstGiftItemIdByTypeAndKind(const std::string& type, const std::string& kind);
    /// 0 for none.
    int getTokenGiftId(int ticketId);
    /// Appends the gifts whose property has a value.
    void getItemIdByValue(std::vector<int>& ids, const std::string& key, const std::string& value);
    bool hasAnyTradeItem();
    bool isGiftItemUsable(const std::string& id);
    bool isGiftTypeHasUsableItem(GIFT_TYPE type);

    // Adding and taking

    /// A listed gift shows at once, else after the next sorting.
    void addGift(const std::string& id, int count, bool listed = false, const std::string& reason = "");
    void addGift(int id, int count, bool listed = false, const std::string& reason = "");
    /// What is left.
    int deductGift(const std::string& id, int count, const std::string& reason = "");
    int deductGift(int id, int count, const std::string& reason = "");
    /// True when none is left.
    bool reduceGift(const std::string& id, int count, const std::string& reason);
    bool reduceGift(int position, int count, const std::string& reason);
    void clearNewGift(bool alsoList);
    /// The gift whose changes are logged as errors.
    void setLoggingItem(const char* id);

    // Search

    void doSearch(const std::string& text);
    void addSearchRecord(const std::string& word);
    void setSearching(bool searching) { m_isSearching = searching; }
    bool getIsSearching() const { return m_isSearching; }
    std::vector<std::string> getSearchGiftIdList() const { return m_searchResults; }
    /// Drops what is no longer there.
    void updateSearchResult();
    std::vector<std::string> getRecentSearchWords();
    bool isInRecentList(const std::string& word);
    int getRecentSeachWorldCount();

    // For the window

    engine::Point getContentOffset(engine::TableView* table);
    void setContentOffset(const engine::Point& offset);
    /// A script function that runs once when the window's close button is pressed.
    void setCloseReturnHandler(int handler);
    void doCloseReturn();

    // Free and special gifts

    engine::Array* getFreeGiftList() const { return m_freeGifts.get(); }
    GiftData* getFreeGiftData(const std::string& giftId);
    /// Those that the player may send now, in a new array that the caller releases.
    engine::Array* getFreeGiftListValid();
    /// Also gives the level and the experience that friends need and get.
    bool isFreeSpecialGift(int itemId, int& first, int& second);
    bool isSpecialGift(int itemId, int& first, int& second);

    // Using gifts in place. True when none is left.

    /// The panel hears of refusals and may be null.
    bool useGift(StoreData* gift, int count, engine::Node* panel);
    bool useGift(const std::string& id, int count, engine::Node* panel);
    bool useGiftByTask(const std::string& id, int count);
    bool tradeGift(int position, int count, bool send);
    bool tradeGift(const std::string& id, int count, bool send);
    void tradeAll();
    void useAllUsableItems(GIFT_TYPE type);
    void onUseTicket(engine::Node* panel, int ticketId);
    /// A scene of 0 or less isn't sent.
    void requestUseGiftToBarn(const std::string& id, int count, int scene = -1);
    void requestUseGiftToBarn(int id, int count, int scene = -1);
    void requestTradeGift(const std::map<std::string, int>& gifts);

    // Mystical gifts

    bool isMysticalGift(int position);
    /// Catalogue records that scripts put there.
    engine::Array* getMysticalGiftList() const { return m_mysticalGifts.get(); }
    /// How many entries of that list bring something.
    int getCountMysticalWillOpen() const;
    void onMysticalGiftOpened();
    void mergeMysticalGifts();

    // Placing gifts on the map, and using them on what stands there

    void useToGrand(int position);
    void useToGrand(const std::string& id);
    void useToGrandById(int itemId);
    void useLuckyBox(StoreData* box);
    CResourceDownloadManager* getDownloadManager();
    void useToMayByType(int itemId, int mapState);
    /// The player put the gift on a tile, or else tapped an object.
    void onGiftUsedToMap(int x, int y, bool toGrand, int flip, AreaBase* area, int oid);
    void forceUseToGrandById(AreaBase* area);
    void onUseCombineChildToBaseConfirmed(int position, int baseItemId);
    bool useGiftToMachine(const std::string& id, AreaBase* area, engine::Node* panel);
    bool useGiftToFriendTree(const std::string& id, AreaBase* area, engine::Node* panel);
    void requestUseGiftToGrand(int oid, int x, int y, int flip, AreaBase* area);
    void requestUseGiftSprinkler(int oid);
    void requestAddOnGift(int oid);
    void requestUseGiftToMachine(int id, int x, int y, int targetItemId, int targetOid, int count);

    /// Whether a gift pays for what the player places on the farm.
    bool isUsingGiftToGrand() const;
    /// What still hovers costs its price.
    void cancelUsingGiftToGrand();
    void clearUsingGiftToGrandStatus();

private:
    static int change(std::map<std::string, int>& counts, const std::string& id, int difference);
    bool useGoods(StoreData& gift, int count, engine::Node* panel);
    void moveAllToBarn();
    void downloadUsingGift();
    void removeLoadingScreen();
    bool offerBases(int itemId);
    void bookPlacedGift(int itemId);
    void combineWithOneOf(const std::vector<AreaBase*>& bases, int giftId);
    bool offerMissingBase(int baseItemId);
    void placeCombineGiftAlone();
    void log(const std::string& id, const char* format, int count, int before, const std::string& reason);

    std::vector<std::string> m_lists[6]; ///< by GIFT_TYPE
    engine::Ref<engine::Array> m_mysticalGifts;
    std::map<std::string, int> m_gifts; ///< only what is there
    std::map<std::string, int> m_newGifts;
    engine::Ref<engine::Array> m_freeGifts;
    engine::Ref<StoreData> m_usingGift;
    engine::Ref<CResourceDownloadManager> m_downloadManager;
    engine::Weak<engine::Node> m_loadingScreen; ///< while the using gift is downloaded
    int m_offeredBase = 0; ///< of the last alert: the gift, what the warehouse holds, or what the shop sells
    GIFT_TYPE m_currentGiftType = GIFT_TYPE_NONE;
    bool m_isSearching = false;
    std::vector<std::string> m_searchResults;
    std::map<int, engine::Point> m_contentOffsets; ///< by GIFT_TYPE
    engine::ScriptHandler m_closeReturnHandler;
    std::string m_loggingItem = "200325";
};
