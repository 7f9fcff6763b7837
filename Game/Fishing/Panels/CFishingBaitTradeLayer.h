/*
 * Declares a panel that lists products tradable for bait in cells on pages, with a search, a
 * favourites view, sorting and a selector for the quantity. It takes on the delegate interfaces of
 * its scroll view, text field, drop-down menu, slider, alert window and animations, so their
 * events arrive in the public overrides, while private methods build and refresh the parts. The
 * search word, show type and sort direction live in the object and describe which items are
 * listed. The bait total is kept twice, as the number on show and as the one it runs to.
 */
#pragma once

#include "Engine/Base/Signal.h"
#include "Engine/Layout/AnimationManager.h"
#include "Engine/Scroll/ScrollView.h"
#include "Engine/Text/TextField.h"
#include "Game/Fishing/Panels/CFishingBaitTradeHistoryData.h"
#include "Game/Goods/GiftBox/CGiftSlider.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"
#include "Game/UI/Menu/CDropdownMenu.h"
#include "Game/UI/Panel/CBaseLayer.h"

#include <string>
#include <vector>

namespace engine
{
class MenuItemSprite;
}
// Names are enough here because these classes appear only behind pointers, references and Weak
// handles. Code that calls into them needs their own headers.
class CBaitTradeItem;
class CFishingBaitTradeCell;
class CPageScrollView;
class CursorTextField;
// The fixed underlying type makes this a complete declaration, so the enum can be passed by value
// without its list of values.
enum SceneType : int;

/// Panel in which products are found and traded for bait. The trade is done when the panel goes.
class CFishingBaitTradeLayer : public CBaseLayer,
                               public engine::ScrollViewDelegate,
                               public engine::AnimationDelegate,
                               public QMAlertWindowDelegate,
                               public engine::TextFieldDelegate,
                               public CDropdownMenuDelegate,
                               public CGiftSliderDelegate,
                               public engine::has_slots
{
public:
    static CFishingBaitTradeLayer* create();

    // Construction alone leaves the Ref and Weak members empty; building the panel is the business
    // of init().
    CFishingBaitTradeLayer();
    ~CFishingBaitTradeLayer() override;

    bool init() override;
    void onEnter() override;
    void onExit() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void close() override;
    bool respondToBackBtn() override;
    void scrollViewDidScroll(engine::ScrollView* view) override;
    void scrollViewTouchEnd(const engine::Point& point) override;
    bool onTextFieldAttachWithIME(engine::TextField* field) override;
    bool onTextFieldDetachWithIME(engine::TextField* field) override;
    bool onTextFieldInsertText(engine::TextField* field, const char* text, int length) override;
    bool onTextFieldDeleteBackward(engine::TextField* field, const char* deleted, int length) override;
    void onSelectDropdownMenuItem(engine::Node* item) override;
    void completedAnimationSequenceNamed(const char* name) override;
    void clickedButtonAtIndex(int index, QMAlertWindow* window) override;
    void onSliderValueChanged() override;
    void onSlideEnd() override;
    void menuCallback(engine::Object* sender);

    // The list

    /// While searching, an empty word finds nothing.
    void createFishBaitTradeCell(bool searching);
    void changeSortOrder();
    /// 1 all products, 2 favourites.
    void setShowType(int type);
    int getFishBaitTradeShowType() const { return m_showType; }
    void updateBaitMadeCount();
    void disableAllCell();
    void enableAllCell();
    void changeFavorite();
    void closeSortPanel();

    // How many of a product

    void showBaitSelectPanel(int productId, int barnCount, int tradeFor, int tradedCount, CFishingBaitTradeCell* cell);
    void removeBaitSelectPanel();
    engine::Node* copyBaitPanelNodes();

    // A higher VIP level makes room for more bait

    static bool canBarrelGrow();
    // Static like canBarrelGrow(), so both can be called while no such panel exists.
    static void showHowBarrelGrows();

    // For the tutorial

    CFishingBaitTradeCell* getGuideTradeCell();
    // Ignores its argument and returns null, so a tutorial step that asks for this button must
    // cope with having none.
    engine::Node* getGuideSelectBtn(int) { return nullptr; }
    engine::Node* getGuideCloseButton() const;
    /// Of the number selector. Null while it is closed.
    engine::Node* getGuideOkButton() const;

private:
    // Building

    bool loadLayout();
    void addTitle();
    void addLackOfProducts();
    void addListButtons();
    void addPages();
    void addBaitLabel();
    void addSearch();
    void setUpSortPanel();
    engine::MenuItemSprite* setUpButton(std::initializer_list<int> tags);

    // The list

    std::vector<CBaitTradeItem*> getChosenItems(bool searching);
    // Takes the same searching flag as getChosenItems() and createFishBaitTradeCell(), so the
    // caller decides between search and plain listing, not the item.
    bool isChosen(const CBaitTradeItem& item, bool searching) const;
    // The vector is a fresh copy but its pointers are raw and keep no cell alive, so don't hold on
    // to it once cells may be removed.
    std::vector<CFishingBaitTradeCell*> getCells() const;
    void placeCell(CFishingBaitTradeCell* cell, size_t index);
    engine::Size getCellSize() const;
    void updateShowTypeButton();
    void toggleSortPanel();
    void updateSliderPosition();
    void updatePageLabel();
    void updateBaitLabel(float);
    void onProductChanged(int item, SceneType scene);
    void onVipLevelUp(int newLevel, int oldLevel);

    // Search

    void doSearchAndLoadResults(const std::string& text);
    void cancelSearch();
    void updateSearchBtnsVisible(bool editing);
    void onTouchSearch(engine::Object* sender);
    void onTouchClearSearch(engine::Object* sender);
    void closeHistoryMenu();

    void showBarrelTip(engine::Object* sender);
    void startClosing();
    void confirmTrade();
    void reopenBoost();
    // The list doesn't own its elements, so the tags must not be kept beyond the call.
    engine::Node* getPart(std::initializer_list<int> tags) const;

    // Weak handles do not keep their nodes alive and can become null, unlike the Ref members
    // below, which hold a share in their object.
    engine::Weak<engine::Node> m_main; ///< parent of everything
    engine::Ref<engine::AnimationManager> m_animations;
    engine::Weak<CPageScrollView> m_pages;
    engine::Ref<CGiftSlider> m_slider; ///< chooses the page
    engine::Weak<engine::Label> m_baitLabel;
    engine::Weak<engine::Label> m_pageLabel;
    engine::Weak<engine::MenuItemSprite> m_showTypeButton;
    engine::Weak<CursorTextField> m_searchField;
    engine::Weak<CDropdownMenu> m_historyMenu;
    CFishingBaitTradeHistoryData m_historyData;
    std::string m_searchKey;
    // Starts with all products; see setShowType() for the values.
    int m_showType = 1;
    // With 10 on show, 40 as the target and a step of 5, the number needs six frames. The pace
    // follows frames, not seconds.
    int m_shownBait = 0; ///< runs to the next one
    int m_targetBait = 0;
    int m_baitStep = 0; ///< each frame
    bool m_isSortedDown = false;
    bool m_isFavoriteChanged = false;
    bool m_isTrading = false;
};
