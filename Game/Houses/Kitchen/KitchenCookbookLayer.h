/*
 * Lets the player leaf through cookbooks, switch to favourites, search by word and open a recipe
 * in the owning window. The mode in m_isInFavourites and the search key held by the controller
 * decide which list is loaded, and m_cells holds the tiles then in the grid. The layer is its own
 * delegate for scrolling, slider, text field and word list, so their callbacks can act on that
 * shared state directly. disableUIAndSchedule is called when a panel starts to move and the layer
 * frees itself again once it rests.
 */
#pragma once

#include "Engine/Base/Signal.h"
#include "Engine/Layout/LayoutBinding.h"
#include "Engine/Scene/Layer.h"
#include "Engine/Scroll/ScrollView.h"
#include "Engine/Text/TextField.h"
#include "Game/Goods/GiftBox/CGiftSlider.h"
#include "Game/Houses/Kitchen/CCookbookSearchHistoryData.h"
#include "Game/UI/Menu/CDropdownMenu.h"

#include <string>
#include <vector>

namespace engine
{
class Event;
class Label;
class Menu;
class MenuItemSprite;
class Node;
class Object;
class Touch;
}
class CPageScrollView;
class CursorTextField;
class KitchenCookbookCell;
class KitchenLayer;

/// Pages of cookbooks with favourites and keyword search.
class KitchenCookbookLayer : public engine::Layer,
                             public engine::ScrollViewDelegate,
                             public engine::has_slots,
                             public engine::SelectorResolver,
                             public engine::TextFieldDelegate,
                             public CGiftSliderDelegate,
                             public CDropdownMenuDelegate
{
public:
    // The cookbook id decides which page opens first. If favourites are asked for but there are
    // none, all cookbooks are shown.
    static KitchenCookbookLayer* create(KitchenLayer* window, int cookbookId, bool favourites);

    KitchenCookbookLayer();
    ~KitchenCookbookLayer() override;

    using engine::Layer::init;
    virtual bool init(KitchenLayer* window, int cookbookId, bool favourites);
    void onEnter() override;
    void onExit() override;
    void visit() override;
    // Claims a touch only when it begins on the slider's knob; the other three then drive the
    // slider.
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void ccTouchCancelled(engine::Touch* touch, engine::Event* event) override;
    void scrollViewDidScroll(engine::ScrollView* view) override;
    engine::MenuHandler onResolveCCBCCMenuItemSelector(engine::Object* target, const char* name) override;
    engine::ControlHandler onResolveCCBCCControlSelector(engine::Object* target, const char* name) override;

    // The pages

    void loadCookbook();
    void loadFavoriteCookbook();
    /// What a search found.
    void loadCookbook(const std::vector<int>& ids);
    /// The player comes back from a recipe.
    void reloadCookbookIfNeeded();
    /// The tile's time is over.
    void deleteTLCookbookAndRearrange(KitchenCookbookCell* cell);
    /// -1 while there are none.
    int getCookBookPage();
    // Counts from 0, unlike the slider and the number on screen.
    void setCookBookPage(int page);
    /// The present page for 0.
    void showPageIndex(int page);
    void onSliderValueChanged() override;
    void onSlideEnd() override;
    void onSwitchPage(engine::Object* sender);
    void onOpenFavorite(engine::Object* sender);
    void onCloseFavorite(engine::Object* sender);
    void onCookbookSelected(engine::Object* sender);

    // While panels move

    void disableUIAndSchedule();
    void disableAllBtn();
    void enableAllBtn();
    void enableCookbookScissor();
    void enableMenu(bool enabled);

    // The hand that points at the favourites

    void setShowFavorGuide(bool show) { m_showsFavorGuide = show; }
    void addGuideHandOnLikeBtn();
    void removeGuideHand();

    // Search

    void doSearchAndLoadResults(const std::string& key);
    // Empties both the field and the stored key but leaves the grid alone, so the caller has to
    // load one.
    void clearSearch();
    // Empties the field only; the stored key still names the last search.
    void clearCookBookSearchString();
    void onSearchButton(engine::Object* sender);
    void onRecentKeywordButton(engine::Object* sender);
    void onSelectDropdownMenuItem(engine::Node* item) override;
    bool onTextFieldAttachWithIME(engine::TextField* field) override;
    bool onTextFieldDetachWithIME(engine::TextField* field) override;
    bool onTextFieldInsertText(engine::TextField* field, const char* text, int length) override;
    bool onTextFieldDeleteBackward(engine::TextField* field, const char* deleted, int length) override;

protected:
    void onFavoriteChanged(int cookbookId, bool liked);
    void onLevelChanged(int level);

private:
    using Cells = std::vector<engine::Ref<KitchenCookbookCell>>;

    engine::MenuItemSprite* getButton(int tag) const;
    void showButton(int tag, bool shown);
    void initPageView();
    void initSlider();
    void initSearch();

    // The grid

    Cells makeAllCells();
    Cells makeLowCells(const std::vector<int>& ids);
    /// Low tiles have three rows on a page, the others two.
    void showCells(const Cells& cells, bool areLow);
    void showPageOfSelected(int fallback);
    void loadGridOfMode();
    void showNoMatch(bool shown);
    void prepareCells(int page);
    void updateSlider();
    void updateFavoriteButtons();
    void switchMode(bool favourites);
    void enableWhenRested(float);

    // The search field

    void updateSearchButtons();
    void fitSearchText();
    void onClearButton(engine::Object* sender);
    void closeHistoryMenu();

    // This and the weak pointers below don't keep their targets alive. The nodes belong to the
    // tree under the layer, and the window is not the layer's to own.
    engine::Weak<KitchenLayer> m_window;
    engine::Weak<engine::Node> m_root;
    engine::Weak<engine::Menu> m_menu;
    engine::Weak<CPageScrollView> m_pages;
    engine::Weak<engine::Label> m_pageLabel;
    engine::Weak<engine::Label> m_pageCountLabel;
    engine::Weak<engine::Label> m_noMatchLabel;
    // A strong reference, because the slider is not added to the layer as a child.
    engine::Ref<CGiftSlider> m_slider;
    engine::Weak<CursorTextField> m_searchField;
    engine::Weak<CDropdownMenu> m_historyMenu;
    // Its address is handed to the history menu, so it must not move or go away while that menu is
    // in use.
    CCookbookSearchHistoryData m_historyData;
    // Holds the tiles while favourites or hits fill the grid, so what lazyInit has built for them
    // isn't lost.
    Cells m_allCells; ///< of all cookbooks, made once
    Cells m_cells;    ///< in the grid now
    // Its page is preferred when a grid is loaded. 0 stands for no selection.
    int m_selectedId = 0;
    bool m_isInFavourites = false;
    // Set by the favourites signal, cleared when a recipe is opened or a search runs.
    bool m_haveFavouritesChanged = false;
    // Set before a panel moves and cleared when it has come to rest.
    bool m_isBlocked = false;
    bool m_clipsToFrame = false; ///< while it moves
    // Spares scrolling the walk over the tiles once none is left to build; showCells resets it.
    bool m_areAllPrepared = false;
    // A wish for the guiding hand, which appears only after the panel has come to rest.
    bool m_showsFavorGuide = false;
};
