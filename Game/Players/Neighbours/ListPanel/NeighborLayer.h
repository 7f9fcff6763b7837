/*
 * Declares a layer that is its own delegate for its table, text field, drop-down menu, alert
 * windows and animations, so their callbacks land in one object. Nodes placed in the layout are
 * held weakly, while the rule buttons, the animation manager and the search history menu are kept
 * by reference and the data source is owned outright. Sorting has a fixed order: the rule texts
 * are loaded, the rows are built from them, a touch then marks one node and its release acts on
 * that node. A search changes the mode and cell count of the data source before the table is
 * reloaded.
 */
#pragma once

#include "Engine/Base/Signal.h"
#include "Engine/Layout/AnimationManager.h"
#include "Engine/Script/ScriptHandler.h"
#include "Engine/Scroll/TableView.h"
#include "Engine/Text/TextField.h"
#include "Game/Players/Neighbours/ListPanel/CNeighborSearchHistoryData.h"
#include "Game/Players/Neighbours/NeighborsSortingRules.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"
#include "Game/UI/Menu/CDropdownMenu.h"
#include "Game/UI/Panel/CBaseLayer.h"

#include <map>
#include <memory>
#include <string>
#include <vector>

namespace engine
{
class Array;
class Label;
class MenuItemSprite;
class NineSliceSprite;
class Scene;
class Sprite;
}

class CNeighborsTableDataSource;
class NeighborCellBase;
class CursorTextField;
class CustomColumnTableView;

/// The panel that lists the player's neighbours and close friends.
class NeighborLayer : public CBaseLayer,
                      public engine::AnimationDelegate,
                      public engine::has_slots,
                      public engine::TableViewDelegate,
                      public engine::TextFieldDelegate,
                      public QMAlertWindowDelegate,
                      public CDropdownMenuDelegate
{
public:
    static NeighborLayer* create();
    static engine::Scene* scene();
    /// Scripts let the player choose a close friend for a gift, which asks for some familiarity.
    static NeighborLayer* createForSpecialGift(int familiarity, int sendGiftHandler, int closeHandler);
    NeighborLayer();
    // The data source is only forward-declared here, and unique_ptr needs the complete type to
    // delete it. The destructor must therefore be defined in a source file that includes
    // CNeighborsTableDataSource.h, not inline in this header.
    ~NeighborLayer() override;
    bool init() override;
    bool initForSpecialGift();

    /// The cells show their remove buttons.
    virtual bool getIsRemoveMode() const { return m_isRemoveMode; }
    virtual void setIsRemoveMode(bool on) { m_isRemoveMode = on; }
    virtual bool getIsTouchEnded() const { return m_isTouchEnded; }
    virtual void setIsTouchEnded(bool ended) { m_isTouchEnded = ended; }
    virtual bool getIsShowAddNeighborDock() const { return m_isShowAddNeighborDock; }
    virtual void setIsShowAddNeighborDock(bool show) { m_isShowAddNeighborDock = show; }
    /// The neighbour whose farm is shown is no neighbour any more.
    virtual bool getRemovedVisitingNeighbor() const { return m_removedVisitingNeighbor; }
    virtual void setRemovedVisitingNeighbor(bool removed) { m_removedVisitingNeighbor = removed; }

    void tableViewTouchBegan(const engine::Point& point) override;
    void tableViewTouchEnd(const engine::Point& point) override;
    void tableCellShown(engine::TableViewCell* cell) override;
    // The delegate interface asks for this callback, but a touch on a whole cell has no effect in
    // this layer.
    void tableCellTouched(engine::TableView*, engine::TableViewCell*) override {}
    void clickedButtonAtIndex(int index, QMAlertWindow* window) override;
    void completedAnimationSequenceNamed(const char* name) override;
    void onEnter() override;
    void onExit() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void ccTouchCancelled(engine::Touch* touch, engine::Event* event) override;
    void onMenuItemClose(engine::Object* sender) override;
    void close() override;
    bool respondToBackBtn() override;

    void fillUp();
    void reloadNeighborList(bool keepOffset, bool scrollToTop);
    void scrollNeighborListToTop(bool animated);
    int getCurrentNeighborCellIdx() const;
    /// In the world; zero when the cell that adds neighbours isn't there.
    engine::Point getAddNeighborCellPos() const;
    engine::Size cellSizeForTable() const;
    void gameStateParseFinished();
    void showLoadingAnimation();
    void removeMaskLayer();
    void showGuideTips();

    // Choosing a close friend for a gift

    bool isSelectFriendLayer() const { return m_isSelectFriendLayer; }
    void setIsSelectFriendLayer(bool on) { m_isSelectFriendLayer = on; }
    int getFamiliarityRequeset() const { return m_familiarity; }
    void setFamiliarityRequeset(int level) { m_familiarity = level; }
    void hideToolsUnuseful();
    engine::Node* getGiftPanel() const;
    void registerGiftClickCmd(int handler);
    void registerScrpitHandlerForSendGift(int handler);
    /// Tells the script whom the player chose. False without a script function.
    bool excuteScriptHandler(const char* uid);

    /// A neighbour was marked for cleaning, or no longer.
    void refreshSweep(bool reload);
    void setSweepMode(bool on);

    bool onTextFieldAttachWithIME(engine::TextField* field) override;
    bool onTextFieldDetachWithIME(engine::TextField* field) override;
    bool onTextFieldInsertText(engine::TextField* field, const char* text, int length) override;
    bool onTextFieldDeleteBackward(engine::TextField* field, const char* deleted, int length) override;
    void onSelectDropdownMenuItem(engine::Node* item) override;

protected:
    void setNeighborViewTab(bool closeFriends);
    void onChangeMiyouTab(bool closeFriends);
    void refreshNeighborList(double serverTime);
    void fetchedNeighborList();
    void onLoginedFacebook(bool success);
    void updateFacebookConnect();
    static bool isFirstTimeOpenTheLayer();
    void onMenuPressed(engine::Object* sender);

    // Sorting

    void loadSortingRuleDesc();
    // Call loadSortingRuleDesc first, because the captions are read from m_sortingRuleTexts while
    // the rows are built. Returns false when the content has no nine-slice sprite tagged
    // PartSortingRule; m_ruleButtons then stays null.
    bool initSortingBtnPanel();
    engine::NineSliceSprite* createSortingBtnsBackground(engine::NineSliceSprite* button,
                                                         const std::vector<NeighborsSortingRules>& rules);
    // The array keeps the order of the given rules. That order is also the index from which each
    // row gets its place and its delay when the list unfolds.
    engine::Array* createSortingRuleBtns(engine::Node* parent, const std::vector<NeighborsSortingRules>& rules,
                                         const engine::Size& size);
    void addSortingRuleIconAndDesc(engine::Node* button, NeighborsSortingRules rule);
    /// Null for a rule without an icon.
    static engine::Sprite* createSortingRuleIcon(NeighborsSortingRules rule);
    // Needs m_touchedNode to be set, since the rule is read from the tag of that node. It clears
    // m_touchedNode at the end, so a second call needs a new touch.
    void selectSortingBtn();
    void onTouchSortingBtn(engine::Node* button);
    // Harmless without a touched node: it clears the pointer first and returns early when nothing
    // was marked.
    void restoreTouchedSortingBtn();
    void cancelSelectSortingBtn();
    void onButtonTriangleClicked();
    void showSortingRulesBtnsBackground(bool show);
    void showSortingRulesBtns(bool show);
    void onSortingBtnPressed(engine::Node* button);
    // Expects the row of this rule to be the touched node, because the button that shows the
    // present rule is redrawn from there and not from the argument.
    void sortNeighbors(NeighborsSortingRules rule);
    void onArrowClicked();
    void updateArrowMenu();
    /// Presses what lies there. False when that is nothing of the sorting.
    bool touchSorting(const engine::Point& place);
    void releaseSorting();
    // The point is in world coordinates. Null nodes, hidden nodes and nodes without a parent count
    // as not touched.
    static bool isTouchInNode(engine::Node* node, const engine::Point& point);

    // Search

    bool initTextField();
    // Flips between open and closed. Closing also drops the search results and shows the full list
    // again.
    void toggleSearchBar();
    void clearSearch();
    void updateClearButton();
    /// The flag goes on to the controller.
    void doSearchAndLoadResults(const std::string& text, bool flag);
    bool initDropdowMenuData();
    void onMenuItemTrianggle();

    void initSweep();
    void initSweepButtons();
    void chooseForSweeping();
    void toggleSweepMode();
    void setSweepButtonState();
    void showSweepTips();

private:
    bool loadLayout();
    bool initTabs();
    bool initTable();
    bool initMainMenu();
    /// Null when the layout has none.
    engine::MenuItemSprite* getTab(int tag) const;
    engine::MenuItemSprite* getMainButton(int tag) const;
    unsigned countCells() const;
    /// Those that are shown.
    std::vector<NeighborCellBase*> getCells() const;
    void checkLongPress(float);
    void refreshByHand();
    void showCurrentNeighbor();
    void reloadTable();
    void updateLimitLabel();
    void leaveRemovedNeighbor();

    bool m_isRemoveMode = false;
    bool m_isTouchEnded = true;
    bool m_isShowAddNeighborDock = false;
    bool m_removedVisitingNeighbor = false;
    bool m_isSelectFriendLayer = false;
    int m_familiarity = 0;
    double m_lastManualRefresh = 0; ///< server time, seconds
    bool m_isClosing = false;
    bool m_isSearchOpen = false;
    // Starts true to match the rows and their background, which are built hidden. Only
    // onButtonTriangleClicked should flip it, as it moves both in step with the flag.
    bool m_isSortingFolded = true;
    bool m_reloadsSettingsSheet = false;
    // Taken from the neighbour list in initSortingBtnPanel and updated after a rule has been
    // pressed and applied.
    NeighborsSortingRules m_savedSortingRule;
    // Knows whether search results or the full list are shown, and how many cells there are. Both
    // must be right before the table is reloaded.
    std::unique_ptr<CNeighborsTableDataSource> m_source;
    engine::Weak<CustomColumnTableView> m_table;
    engine::Weak<engine::Node> m_content;
    engine::Weak<engine::Node> m_searchBar;
    engine::Ref<engine::AnimationManager> m_animations;
    engine::ScriptHandler m_sendGiftHandler;
    engine::ScriptHandler m_giftClickHandler;
    engine::ScriptHandler m_closeHandler;
    // The drop-down menu is created with the address of this member. It is filled again at each
    // press of the history button, before the menu is created or toggled.
    CNeighborSearchHistoryData m_searchHistoryData;
    engine::Ref<CDropdownMenu> m_searchHistory; ///< made when it is first asked for
    engine::Weak<CursorTextField> m_searchField;
    // Filled once per call of loadSortingRuleDesc. Lookups use operator[], so a rule without a
    // text gets an empty entry instead of an error.
    std::map<NeighborsSortingRules, std::string> m_sortingRuleTexts;
    engine::Weak<engine::NineSliceSprite> m_sortingButton;     ///< shows the present rule
    engine::Weak<engine::NineSliceSprite> m_sortingBackground; ///< behind the unfolded rules
    engine::Ref<engine::Array> m_ruleButtons;                  ///< their tags are the rules
    // The row of the rule shown on the sorting button. Releasing a touch on this row just folds
    // the list, without sorting again.
    engine::Weak<engine::Node> m_selectedRule;
    engine::Weak<engine::Node> m_touchedNode; ///< of the sorting, while the finger is on it
    engine::Weak<engine::Label> m_sweepCaption;
};
