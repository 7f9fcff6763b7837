#pragma once

#include "Engine/Base/Signal.h"
#include "Engine/Layout/AnimationManager.h"
#include "Engine/Layout/LayoutBinding.h"
#include "Engine/Scroll/TableView.h"
#include "Game/Goods/Shop/PayMethod.h"
#include "Game/Goods/Shop/ShopConfigImp.h"
#include "Game/Goods/Shop/SpecialDealUI.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"
#include "Game/UI/Panel/CBaseLayer.h"

#include <array>
#include <initializer_list>
#include <map>
#include <memory>
#include <string>
#include <vector>

class AreaBase;
class ShopCell;
class ShopData;
class ShopListLayer;
class ShopListViewDataSource;
class ShopTypeCell;
class QMTableViewDataSource;

namespace engine
{
class Array;
class Label;
class MenuItemSprite;
class Sprite;
}

/// Which currency display of the shop window is meant.
enum ShopResType : int
{
    ShopResNone = 0,
    ShopResRC = 1,
    ShopResCoins = 2,
    ShopResGreenToken = 3,
    ShopResYellowToken = 4,
    ShopResBlueToken = 5,
    ShopResPurpleToken = 6,
    ShopResRedToken = 7,
    ShopResFestivalToken = 8,
    ShopResCruisersToken = 9
};

/// The shop window: classes, tabs, item list, counters and offers. The token store builds on it.
class ShopLayer : public CBaseLayer,
                  public engine::TableViewDataSource,
                  public engine::TableViewDelegate,
                  public engine::has_slots,
                  public QMAlertWindowDelegate,
                  public engine::SelectorResolver,
                  public engine::AnimationDelegate,
                  public SpecialDealUI
{
public:
    /// Opens on an item, or on a class and tab. The arrow points at the item. With a kind only items of that kind are
    /// listed; with class types only these classes. Whole kind and full height change nothing.
    static ShopLayer* create(int itemId, int classIndex, int tab, bool arrow, bool wholeKind, bool fullHeight,
                             const char* kind, bool tokenStoreGuide, engine::Array* classTypes,
                             const char* comeForType);

    ShopLayer();
    ~ShopLayer() override;

    using CBaseLayer::init;
    bool init(int itemId, int classIndex, int tab, bool arrow, bool wholeKind, bool fullHeight, const char* kind,
              bool tokenStoreGuide, engine::Array* classTypes, const char* comeForType);
    void onEnter() override;
    void onExit() override;
    void close() override;
    bool respondToBackBtn() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void ccTouchCancelled(engine::Touch* touch, engine::Event* event) override;

    virtual ShopType getShopType();
    virtual void updateClassesCount();
    /// What the player has come for, as the opener said.
    virtual const std::string& getComeForType() { return m_comeForType; }
    virtual void setComeForType(const std::string& type) { m_comeForType = type; }
    int getShowID() const { return m_showId; }
    int getClassIndex() const { return m_classIndex; }
    engine::Node* getMainNode() const { return m_mainNode.get(); }
    /// The layout's cell, which the cells copy.
    engine::Node* getShopCell() const { return m_cellTemplate.get(); }
    /// The cells made for the present class.
    engine::Array* getShopCells() const { return m_shopCells.get(); }
    ShopListLayer* getShopListLayer() const;
    engine::Node* getItemListContainer();
    void setNodeVisible(engine::Node* node, bool visible);

    virtual void menuCallback(engine::Object* sender);
    void clickedButtonAtIndex(int index, QMAlertWindow* window) override;
    engine::MenuHandler onResolveCCBCCMenuItemSelector(engine::Object* target, const char* name) override;
    engine::ControlHandler onResolveCCBCCControlSelector(engine::Object*, const char*) override { return {}; }
    void completedAnimationSequenceNamed(const char* name) override;

    /// Shows the item again, after its offer has changed.
    void updateCellById(int itemId);
    void flyCellToGiftbox(int itemId);
    /// Buys one piece that the object needs.
    void onBuyMaterial(int itemId, AreaBase* object);
    /// The shop was opened to buy exactly this.
    bool isBuyingDesiredObj(int itemId) const;
    /// Whether the player may have more of it. Else it is sold out.
    static bool canBuyContinue(ShopData* item);
    void SetIsBuyFromShop(bool bought) { m_isBoughtFromShop = bought; }
    /// While a purchase is under way, the class stays.
    bool isBuyingItem() const { return m_isBuyingItem; }
    void setBuyingItem(bool buying) { m_isBuyingItem = buying; }
    bool isTypeListScrolling() const { return m_isTypeListScrolling; }
    virtual void updateDiscountInfo();
    virtual void setShopListTouchEnabled(bool enabled);
    void setClassListTouchEnabled(bool enabled);
    /// Leads to the other of the two shops.
    virtual void switchShop();
    void showToMysGuide(float scale);

    void goldChanged(int coins);
    void moneyChanged(int amount);
    void onActivityUpdate();
    void levelChanged(int level);
    void showUnlockedItems(float);
    void onBuyMysticalGift(int itemId);

    // Classes and tabs

    virtual void switchClasses(int classIndex, int tab);
    void switchClassesAndScrollClassList(int row, int tab);
    void showPremiumCurrency();
    void switchTab(int classIndex, int tab);
    void switchType(int classIndex);
    virtual void refreshView();
    void resetIndicator();
    void onScrollViewDidScroll();
    /// Points at a cell.
    void showArrow(ShopCell* cell);
    void setEmptyTip(const std::string& text);
    /// The cell under the touch shows its tip.
    virtual void checkToTurnCell(engine::Touch* touch);

    void scrollViewDidScroll(engine::ScrollView* view) override;
    void scrollViewTouchEnd(const engine::Point&) override {}
    void scrollViewAnimatedScrollEnd(engine::ScrollView* view) override;
    void tableViewDidEndMoving(engine::TableView* table) override;
    void tableCellTouched(engine::TableView* table, engine::TableViewCell* cell) override;
    engine::Size cellSizeForTable(engine::TableView* table) override;
    engine::Size tableCellSizeForIndex(engine::TableView* table, unsigned index) override;
    engine::TableViewCell* tableCellAtIndex(engine::TableView* table, unsigned index) override;
    unsigned numberOfCellsInTableView(engine::TableView* table) override;
    void tableViewTouchBegan(const engine::Point& point) override;
    void tableViewTouchEnd(const engine::Point& point) override;

    // Special deals and limited offers

    void refreshSpecialDeal(SpecialDealType type) override;
    bool initSpecialDealCountingDownLable();
    void updateSpecialDealCountingDown(float = 0);
    void setSpecialDealCountingDown(engine::Label* label, int seconds, bool weekly);
    void showSpecialDealEmptyTips(bool show);
    /// A sheep tells why there is nothing to buy. An empty text takes it away.
    void showSheep(const std::string& text);
    void updateLimitStoreCountingDown(float = 0);
    void checkSpecialDealHasKind(const char* kind, int& classIndex, int& tab);

protected:
    static constexpr int refreshDealsTag = 20160729; ///< of the alert
    static constexpr int aboveCells = 100;

    /// Places whose shops look different.
    enum Variant
    {
        OnHomeFarm = 1,
        OnLand,
        OnWater,
        TokenStore
    };
    /// The layout's parts.
    enum Tag
    {
        // Below the main node
        TagMenu = 12,       ///< tabs and the way to the other shop
        TagRenewDeals = 27, ///< a menu, and its button for other special deals
        TagOfferTime = 31,  ///< until the limited offers end
        TagFilter = 34,
        TagEmptyTip = 36,
        TagTitles = 200, ///< by Variant
        TagClasses = 300,
        TagItems = 400,
        TagRoof = 500, ///< those of the variants follow

        // In the menu
        TagToTokenStore = 22,
        TagToShop = 23,
        TagTokenHelp = 41,

        // With the classes
        TagClassList = 14,
        TagSelectedClass = 301, ///< a template, as the next
        TagNormalClass = 310,

        // With the items
        TagTokenCountdown = 7, ///< until there are new offers for tokens
        TagItemList = 16,
        TagItemTemplate = 401,
        TagRefreshPanel = 402, ///< for new offers of "general"
        TagVideoPanel = 403,   ///< for new offers after a video

        // On the roof
        TagPremium = 9,
        TagCoins = 10,
        TagShopSign = 505, ///< leads to the shop; it has a caption
        TagTokenSign = 506,
        TagSignCaption = 14,
        TagCollectableHelp = 507
    };
    /// Null when the layout lacks it.
    engine::Node* findPart(std::initializer_list<int> tags) const;
    void showPart(std::initializer_list<int> tags, bool shown);
    void showRoof(int variant, bool shown);

    // Steps of init()

    void chooseClass(int requested, int tab);
    void showVariant();

    virtual bool initPanel();
    virtual void initCellSize();
    virtual void initTabBtnArr();
    virtual void initTabLabelArr();
    virtual void initDispResource();
    /// A display with icon, plate and text.
    void initDispNode(engine::Node* node, const char* icon, const char* background, const char* text);
    /// The text of such a display, null when it doesn't show.
    virtual engine::Label* getDispLabel(ShopResType type);
    virtual void initRefreshPanel();
    virtual void initSwitchShopArea();
    virtual std::string getSwichText() { return "Go to Mystery Shop"; }
    virtual void initRoof();
    /// Remembers class and tab for the next opening.
    virtual void serilizeIndexAndNum();

    virtual void initClassesNames();
    virtual bool initTypeView();
    virtual bool initItemListView();
    virtual void initCheckBox();
    virtual void getTabNumAndKeyAtIndex(int classIndex, const char*& key1, const char*& key2, const char*& key3,
                                        int& count);
    virtual bool isTypeCellLocked(int) { return false; }
    virtual void addUnlockItemsTip();
    void showNewItems(ShopTypeCell& cell, const std::string& className);
    void resetTab(int tab);
    void markNews(engine::Node* button, int index);
    void showFilter(const std::string& className);
    engine::MenuItemSprite* getFilterBox() const;
    void setFilterText(const char* key);
    void tickFilter(bool on);
    static bool isFilterOn(const std::string& className);
    void toggleFilter();
    void askToRefreshDeals();
    void payForRefresh();
    void removeArrow();
    void setTabButton(int button, const char* key, bool visible);
    // Rows count from the first class; some classes may have none.
    int getClassesIndexByIndex(int row);
    int getRowOfClass(int classIndex);
    /// The first class and tab that list the item. False when none does.
    bool findShelf(int itemId, int& classIndex, int& tab);
    float getClassOffsetParam(int row);

    virtual void retrieveData(int classIndex, int tab);
    virtual void setItemViewList();
    /// What the source has, from the top.
    void showList(QMTableViewDataSource& source, const engine::Size& area);
    void fitCells(float viewHeight);
    void showPlaces(unsigned taken, const engine::Size& area);
    engine::Array* getShopDataByType(const char* kind);
    std::string getShownClass();
    /// Lists the class anew if it is shown.
    void updateClass(const char* name);
    void filterData(const char* kind);
    static bool hasBought(ShopData* item);
    static bool isUnlocked(ShopData* item);
    /// Whether the first comes before the other.
    static bool sortShopData(ShopData* item, ShopData* other);
    void resortFlagsByLanguages();
    engine::Size getListViewSize();
    void calculateStartPosHeightOfItemView();
    void addIndicator();
    void updateListOffset();

    // How it was opened
    int m_showId = 0;       ///< the item to show; once
    int m_desiredId = 0;    ///< the same, until the arrow goes
    std::string m_showKind; ///< the only kind to list; once
    bool m_showsArrow = false;
    bool m_isTokenStoreGuide = false;
    std::vector<std::string> m_classTypes; ///< empty for the normal shop
    std::string m_comeForType;

    int m_classIndex = 0;
    int m_tab = 0;
    int m_classCount = 0;
    int m_tabCount = 0;
    std::vector<std::string> m_classNames;                     ///< with two gaps at each end
    std::map<unsigned, engine::Ref<ShopTypeCell>> m_typeCells; ///< by row
    std::map<int, int> m_newItems;                             ///< counts by the number of their type
    int m_selectedRow = 1;
    bool m_isTypeListScrolling = false;
    bool m_isBuyingItem = false;
    bool m_isBoughtFromShop = false;
    bool m_hasLimitedOffer = false;

    engine::Weak<engine::Node> m_mainNode;
    engine::Ref<engine::AnimationManager> m_animationManager;
    engine::Weak<engine::Node> m_normalTypeTemplate;
    engine::Weak<engine::Node> m_selectedTypeTemplate;
    engine::Weak<engine::Node> m_cellTemplate;
    engine::Size m_typeCellSize;
    engine::Size m_cellSize;
    int m_displayMode = 1; ///< which currencies show
    engine::Weak<engine::TableView> m_typeView;
    engine::Weak<ShopListLayer> m_itemView;
    engine::Weak<engine::Node> m_places; ///< empty ones, behind the list
    std::unique_ptr<ShopListViewDataSource> m_dataSource;
    engine::Ref<engine::Array> m_items; ///< ShopData in the list
    engine::Ref<engine::Array> m_shopCells;
    float m_contentHeight = 0;
    int m_columns = 4;
    std::array<engine::Weak<engine::MenuItemSprite>, 5> m_tabButtons; ///< three, and two for classes with two tabs
    engine::Weak<engine::Sprite> m_arrow;
    engine::Weak<engine::Label> m_dailyCountdown;
    engine::Weak<engine::Label> m_weeklyCountdown;
    bool m_hasAskedForDeals = false;
    PayMethod m_offeredRefresh; ///< what the question about other deals names

    engine::Weak<engine::Sprite> m_indicator; ///< shows and moves the place in the list
    float m_indicatorTop = 0;
    float m_indicatorBottom = 0;
    bool m_isDragging = false;
};
