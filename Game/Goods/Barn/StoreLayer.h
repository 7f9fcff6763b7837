#pragma once

#include "Engine/Base/Signal.h"
#include "Engine/Layout/AnimationManager.h"
#include "Engine/Layout/LayoutBinding.h"
#include "Engine/Scroll/TableView.h"
#include "Engine/Text/TextField.h"
#include "Game/Common/BackKey/CPanel.h"
#include "Game/Goods/Barn/CStoreLayerHistoryData.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"
#include "Game/UI/Menu/CDropdownMenu.h"

#include <cstdint>
#include <map>
#include <string>

class BarnController;
class CursorTextField;
class MList;
class ProduceData;
class StoreCell;
class StoreListLayer;
enum SceneType : int;

namespace engine
{
class Label;
class MenuItemSprite;
}

/// The barn window: tabs, search, sorting and selling of goods.
class StoreLayer : public Zentik::CPanel,
                   public engine::SelectorResolver,
                   public engine::MemberAssigner,
                   public engine::AnimationDelegate,
                   public engine::has_slots,
                   public QMAlertWindowDelegate,
                   public engine::TableViewDataSource,
                   public engine::TableViewDelegate,
                   public engine::TextFieldDelegate,
                   public CDropdownMenuDelegate
{
public:
    /// An item comes to the front, and its sale panel opens with the count. Else the producer names the first tab, as
    /// in tabNames.
    static StoreLayer* create(int itemId, const char* producer, int count);

    StoreLayer();
    ~StoreLayer() override;

    bool init() override;
    void onEnter() override;
    void onExit() override;
    void close() override;
    bool respondToBackBtn() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void completedAnimationSequenceNamed(const char* name) override;
    engine::MenuHandler onResolveCCBCCMenuItemSelector(engine::Object* target, const char* name) override;
    engine::ControlHandler onResolveCCBCCControlSelector(engine::Object*, const char*) override { return {}; }
    bool onAssignCCBMemberVariable(engine::Object*, const char*, engine::Node*) override { return false; }

    // Tabs and views

    int getCurrentTab() const { return m_currentTab; }
    void setCurrentTab(int tab);
    int chooseTabByProducer();
    /// Also brings the present tab up to date.
    void switchTab(int tab);
    /// Fills the list anew, from its first row on.
    void reloadTab();
    void updateTabsStatus(int tab, int previousTab);
    void switchBarnView();
    void initTableViewCellSize();
    bool initMenu();
    void addBarnLabel();
    void setBarnSubLabelString(int tab);
    void updateMessageLabel();
    void setIsNeedResetOffset(bool need) { m_needResetOffset = need; }
    engine::Point calculateContentOffset(const engine::Point& offset);
    /// The goods of the tab, searched and sorted.
    void prepareStoreData();

    engine::Size cellSizeForTable(engine::TableView* table) override;
    engine::TableViewCell* tableCellAtIndex(engine::TableView* table, unsigned index) override;
    unsigned numberOfCellsInTableView(engine::TableView* table) override;
    void tableCellTouched(engine::TableView*, engine::TableViewCell*) override {}

    void onCloseButton(engine::Object* sender);
    void onTabButton(engine::Object* sender);
    void onSwitchView(engine::Object* sender);
    void onTouchTipsHelp(engine::Object* sender);
    void onTouchGotoLabBarn(engine::Object* sender);
    void showArrowGuideLayer();
    void openSellPanel(float);

    // What the player has chosen to sell, and the sale. Only the window knows it: cells and tiles draw it.

    /// Whether the goods of the next tab will be chosen, too.
    virtual bool getSelectAllChecked() { return m_selectAllChecked; }
    virtual void setSelectAllChecked(bool checked) { m_selectAllChecked = checked; }
    /// Chooses so many of the goods; 0 takes them out.
    void addSellProduct(ProduceData* goods, int count);
    void clearSell();
    int getSelectProductNumber(int itemId) const;
    /// Not more than the barn still holds.
    void updateSellProductArr(int itemId);
    int64_t getSellCoinsSum();
    /// Brings the list, the sell button and the box for all in line with the choice.
    void updateSelect(bool clearFirst);
    /// The same for the button alone. Answers the coins.
    int64_t lightUpdateSelect();
    /// Chooses all that the list shows, or nothing, as the box says.
    void refreshSelectAllWhenSwitchTable();
    void onSelectAll(engine::Object* sender);
    void onMenuItemSellAll(engine::Object* sender);
    void clickedButtonAtIndex(int index, QMAlertWindow* window) override;
    void startSell();
    /// Sells these at once, whatever else is chosen.
    void sellItems(ProduceData* goods, int count);
    void showNotEnoughToSellAlert();
    void playCoinsFlyAnimation(int64_t coins);
    void playCoinsFlyAnimationDo(float = 0);
    void onStoreProductChanged(int itemId, SceneType scene);

    // Search and sorting

    bool initTextField();
    bool onTextFieldAttachWithIME(engine::TextField* field) override;
    bool onTextFieldDetachWithIME(engine::TextField* field) override;
    bool onTextFieldInsertText(engine::TextField* field, const char* text, int length) override;
    bool onTextFieldDeleteBackward(engine::TextField* field, const char* deleted, int length) override;
    void doSearchAndLoadResults(const char* text);
    void updateSearchBtnsVisible();
    void onTouchClearSearch(engine::Object* sender);
    void onTouchSearch(engine::Object* sender);
    /// False while there are no recent words.
    bool initDropdowMenuData();
    void onSelectDropdownMenuItem(engine::Node* item) override;
    void closeHistoryMenu();
    /// A BarnViewSort.
    void setSortMethod(int method);
    void setSortImage(int method);
    void onSortButton(engine::Object* sender);
    void onStartMenuButton(engine::Object* sender);
    engine::Point getStartMenuPosition();

    // Products of a timed offer, whose rules are a script's

    void initLimitedList();
    void updateLeftTime(float = 0);

protected:
    static constexpr const char* tabNames[] = {"All",     "Farming", "Trees", "Animals", "Gears",
                                               "Kitchen", "Special", "Fish",  "Crafting"};
    static constexpr int limitedTab = 9;

    enum Tag
    {
        TagTitle = 27,
        TagCoins = 9,
        TagMenu = 16,
        TagMessage = 19,
        TagMessageGround = 20,
        TagTable = 21,
        TagTabName = 28,
        TagMiniBar = 300, ///< of the view with small tiles
        TagMiniBarGoods = 3001,
        TagSearch = 306,
        TagSearchHint = 307,
        TagClassicBar = 400,
        TagSelectAllText = 4001,
        TagBarnSwitch = 505, ///< between the barn and that of the lab
        TagLimitedTime = 2019,
        TagTabIcons = 2020,
        TagLimitedList = 2121,
        TagLimitedInfo = 2222
    };
    /// In the menu.
    enum Button
    {
        ButtonHelp = 2,
        ButtonSell = 26,
        ButtonFirstTab = 101,
        ButtonLimitedTab = 110,
        ButtonClassicView = 201,
        ButtonSearchHistory = 202,
        ButtonSortDirection = 203,
        ButtonSortMethod = 204,
        ButtonSelectAll = 205,
        ButtonMiniView = 206,
        ButtonClearSearch = 310,
        ButtonLabBarn = 311
    };
    /// On the window itself.
    enum Overlay
    {
        OverlayLeaveAlert = 1111,
        OverlayNotEnough = 3333,
        OverlayGuide = 5008,
        OverlayConfirmation = 23443
    };

    static BarnController& barn();
    /// Null where the layout lacks it.
    engine::Node* child(int tag) const;
    engine::MenuItemSprite* button(int tag) const;
    void showIf(int tag, bool shown);
    void showButtonIf(int tag, bool shown);
    void markButton(int tag, bool selected);
    /// While the guide points at something, all else waits.
    bool isGuiding() const { return childByTag(OverlayGuide); }
    /// Null for what isn't in sight.
    StoreCell* cellOf(const ProduceData* goods) const;

    int m_pendingItemId = 0; ///< comes to the front; 0 once the list has shown
    int m_pendingCount = 0;
    std::string m_producer;
    std::string m_searchText;
    int m_currentTab = -1;
    int m_columns = 3;
    engine::Size m_cellSize;
    engine::Weak<engine::Node> m_panelRoot;
    engine::Weak<StoreListLayer> m_table;
    engine::Ref<engine::Array> m_products; ///< what the list shows, in its order
    engine::Weak<StoreCell> m_saleCell;    ///< its sale panel is about to open
    bool m_needResetOffset = false;        ///< a row may have gone

    /// Counts by item.
    using GoodsToSell = std::map<int, int>;

    GoodsToSell m_chosen;
    bool m_selectAllChecked = false; ///< the player has ticked the box for all
    int m_coinFlightsLeft = 0;
    engine::Point m_touchPoint;

    bool m_hasNoMatch = false; ///< the last search found nothing
    engine::Weak<CursorTextField> m_searchField;
    CStoreLayerHistoryData m_historyData;
    engine::Ref<CDropdownMenu> m_historyMenu;

    void initBarnSwitch();
    void addSelectAllText();
    void showViewButtons();
    void hideControlsOfGoods(bool hidden);
    StoreCell* makeCell(engine::TableViewCell* old);
    bool matchesSearch(const ProduceData& goods, const std::string& word) const;
    bool hasGoodsToSell() const;
    bool isAllShownChosen() const;
    void fitSearchText();
    void showCoins(const char* caption, int64_t coins);
    void setSellCaption(const std::string& caption);
    void showSellButton(bool shown, bool enabled);
    void confirmSale();
    static int64_t getCoinsFor(const GoodsToSell& goods);
    void sell(const GoodsToSell& goods);
    void flyCoins();

    engine::Weak<engine::Label> m_sellCaption;
    engine::Weak<QMAlertWindow> m_leaveAlert; ///< stands on the scene
    int m_appliedView = -1;                   ///< the BarnViewType that the window is laid out for; none yet
    bool m_hasLabBarn = false;
    unsigned m_shownControls = 0; ///< as bits: what a tab without goods hides
    bool m_areControlsHidden = false;
    bool m_isSelling = false; ///< the window is brought up to date at the end
    bool m_isLimitedReady = false;
    engine::Ref<MList> m_limitedList;
    engine::Ref<engine::AnimationManager> m_animationManager;
};
