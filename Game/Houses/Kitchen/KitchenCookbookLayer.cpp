/*
 * Fills a paged grid with cookbook tiles, either the full list or low tiles for favourites and
 * search hits, and keeps the page number, slider and favourites buttons in step with it. A load
 * goes through showCells, which places the tiles, and then showPageOfSelected, which picks the
 * page. The tiles themselves are built page by page in prepareCells as they come near view. While
 * a panel moves, m_isBlocked makes the button handlers ignore taps and m_clipsToFrame makes visit
 * cut the drawing to the window, until enableWhenRested clears both.
 */
#include "Game/Houses/Kitchen/KitchenCookbookLayer.h"

#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"
#include "Engine/Input/Touch.h"
#include "Engine/Input/Touches.h"
#include "Engine/Menu/Menu.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Render/GL.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/CLayoutManager.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Houses/Kitchen/KitchenConfig.h"
#include "Game/Houses/Kitchen/KitchenController.h"
#include "Game/Houses/Kitchen/KitchenCookbookFavorCell.h"
#include "Game/Houses/Kitchen/KitchenCookbookNormalCell.h"
#include "Game/Houses/Kitchen/KitchenLayer.h"
#include "Game/Houses/Kitchen/KitchenPanels.h"
#include "Game/Houses/Kitchen/KitchenUtil.h"
#include "Game/Objects/Machines/LimitedProducts.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Scroll/CPageScrollView.h"
#include "Game/UI/Text/ButtonCaptions.h"
#include "Game/UI/Text/CFontManager.h"
#include "Game/UI/Text/Captions.h"
#include "Game/UI/Text/CursorTextField.h"
#include "Library/Debugging/Logging.h"

#include <algorithm>
#include <cmath>
#include <string_view>

using engine::Label;
using engine::MenuItemSprite;
using engine::Node;
using engine::Point;
using engine::Size;
using engine::Sprite;

namespace
{
/// Children of the layout.
enum Part : int
{
    PartPageNumber = 0,
    PartGrid = 1,
    PartMenu = 2,
    PartKnob = 4,
    PartTrack = 6
};

// Tags inside m_menu, looked up with getButton. The search code has further tags for the same
// menu, so a new value must differ from those too.
enum Button : int
{
    ButtonPrevious = 21,
    ButtonNext = 22,
    ButtonOpenFavourites = 23,
    ButtonCloseFavourites = 24
};

constexpr int columns = 3;
constexpr int guideHandTag = 132;

template <class... A> void note(const char* format, A... arguments)
{
    getApp()->getDefaultLogger()->writeFormatLog(Zentik::LogInfo, LogCategory::Kitchen, format, arguments...);
}
}

KitchenCookbookLayer* KitchenCookbookLayer::create(KitchenLayer* window, int cookbookId, bool favourites)
{
    return engine::make<KitchenCookbookLayer>(window, cookbookId, favourites);
}

// The sheets are loaded here and not in init, so they are present before the layout is read, and
// the destructor's unload has its match even when init fails.
KitchenCookbookLayer::KitchenCookbookLayer()
{
    for (const char* const sheet : {"UnlockSF.plist", "neighbour.plist"})
        getApp()->getTextureManager()->loadTextureSheet(sheet);
}

KitchenCookbookLayer::~KitchenCookbookLayer()
{
    for (const char* const sheet : {"UnlockSF", "neighbour"})
        getApp()->getTextureManager()->unloadTextureSheet(sheet);
}

// Fails when the layout can't be loaded or lacks the grid or the menu, so later code uses both
// without checking. The order of the calls at the end matters: loading a grid needs m_pages, and
// the slider can take its range only after the pages have been counted.
bool KitchenCookbookLayer::init(KitchenLayer* window, int cookbookId, bool favourites)
{
    constexpr int rootTag = 1000;
    if (!Layer::init())
        return false;
    m_window = window;
    m_selectedId = cookbookId;
    m_isInFavourites = favourites;
    Node* const root = getApp()->getLayoutManager()->loadCCBILayout("Kitchen_Cookbook.ccbi", this, nullptr, true);
    if (!root || !root->childByTag(PartGrid) || !root->childByTag(PartMenu))
        return false;
    // From here on the layer's node tree holds the layout; m_root and m_menu are weak pointers
    // into it.
    addChild(root, -1, rootTag);
    m_root = root;
    m_menu = dynamic_cast<engine::Menu*>(root->childByTag(PartMenu));
    if (!m_menu)
        return false;
    m_menu->setZOrder(2);
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getButtonFont(13);
    for (const int tag : {ButtonPrevious, ButtonNext, ButtonOpenFavourites, ButtonCloseFavourites})
        menuItemAddFontAndSelected("", font.fontFile, font.size, getButton(tag), true, false);

    initPageView();
    initSearch();
    initSlider();
    loadGridOfMode();
    updateSlider();
    updateFavoriteButtons();
    return true;
}

// The container of the scroll view is itself a menu, so tiles can be tapped as menu items, and
// enableMenu relies on finding a menu there. A page is exactly as wide as the visible area, so
// page N starts at N times that width.
void KitchenCookbookLayer::initPageView()
{
    Node* const area = m_root->childByTag(PartGrid);
    const Size& size = area->getContentSize();
    CPageScrollView* const pages = CPageScrollView::create(size, engine::Menu::create());
    pages->setDirection(engine::ScrollDirection::Horizontal);
    pages->setPageWidth(size.width);
    pages->setDelegate(this);
    area->addChild(pages);
    m_pages = pages;
}

// Gives null when the tag is missing or belongs to a node of another class.
engine::MenuItemSprite* KitchenCookbookLayer::getButton(int tag) const
{
    return dynamic_cast<MenuItemSprite*>(m_menu->childByTag(tag));
}

void KitchenCookbookLayer::showButton(int tag, bool shown)
{
    if (Node* const button = getButton(tag))
        button->setVisible(shown);
}

// Signals, touches and the text field's delegate are hooked up only while the layer is on stage.
// onExit undoes these steps, so a step added here needs its counterpart there.
void KitchenCookbookLayer::onEnter()
{
    Layer::onEnter();
    CQMEventCenter* const events = getApp()->getEventCenter();
    events->sigLevelChanged.connect(this, &KitchenCookbookLayer::onLevelChanged);
    events->sigFavoriteCookbookChanged.connect(this, &KitchenCookbookLayer::onFavoriteChanged);
    startTouches(this, true);
    if (m_searchField)
        m_searchField->setDelegate(this);
}

void KitchenCookbookLayer::onExit()
{
    CQMEventCenter* const events = getApp()->getEventCenter();
    events->sigLevelChanged.disconnect(this);
    events->sigFavoriteCookbookChanged.disconnect(this);
    stopTouches(this);
    if (m_searchField)
        m_searchField->setDelegate(nullptr);
    Layer::onExit();
}

// Clips the layer to the window while a panel moves. The left edge is the window's rim or the
// pages' own edge, whichever lies further right. With a frame at 100, a scaled rim of 8, scale 1
// and pages 300 wide starting at 60, the strip runs from 108 to 360. Once the pages have slid out
// to the left, right - left is negative and the width is held at 0. Push and pop must stay paired
// around the drawing.
void KitchenCookbookLayer::visit()
{
    if (!m_clipsToFrame || !m_window || !m_pages)
        return Layer::visit();
    constexpr float rim = 8;
    const Point frame = m_window->getPanelLeftBoundPos();
    const float scale = m_window->getPanelScale();
    const float pagesLeft = m_pages->convertToWorldSpace({0, 0}).x;
    const float left = std::max(frame.x + kitchen::scaled(rim) * scale, pagesLeft);
    const float right = pagesLeft + scale * m_pages->getViewSize().width;
    engine::gl::pushScissor({left, frame.y, std::max(0.f, right - left), scale * m_window->getPanelSize().height});
    Layer::visit();
    engine::gl::popScissor();
}

// Pairs the handler names written in the layout with methods. Names are compared exactly and an
// unknown one gets an empty handler, so renaming a callback in the layout needs the same change
// here.
engine::MenuHandler KitchenCookbookLayer::onResolveCCBCCMenuItemSelector(engine::Object*, const char* name)
{
    static constexpr struct
    {
        std::string_view name;
        void (KitchenCookbookLayer::*handler)(engine::Object*);
    } handlers[] = {{"onSwitchPage", &KitchenCookbookLayer::onSwitchPage},
                    {"onOpenFavorite", &KitchenCookbookLayer::onOpenFavorite},
                    {"onCloseFavorite", &KitchenCookbookLayer::onCloseFavorite},
                    {"onSearchButton", &KitchenCookbookLayer::onSearchButton},
                    {"onRecentKeywordButton", &KitchenCookbookLayer::onRecentKeywordButton}};
    for (const auto& [known, handler] : handlers)
        if (known == name)
            return {this, handler};
    return {};
}

engine::ControlHandler KitchenCookbookLayer::onResolveCCBCCControlSelector(engine::Object*, const char*)
{
    return {};
}

// The grid

KitchenCookbookLayer::Cells KitchenCookbookLayer::makeAllCells()
{
    // Active limited dishes go first, each put before those found earlier, while the rest keep the
    // configuration's order. With X, A, Y, B configured and A and B limited, the result is B, A,
    // X, Y.
    Cells limited;
    Cells others;
    for (const Cookbook* const cookbook : kitchen::config().getCookbooks())
    {
        const int id = cookbook->getId();
        // A negative position keeps a cookbook out of the full grid; position 0 is still accepted.
        if (!GlobalData::instance()->getStoreData(id) || cookbook->getPos() < 0)
            continue;
        const bool isActive = LimitedProducts::isActiveLimitedItem(id);
        if (LimitedProducts::isLimitedItem(id) && !isActive)
            continue;
        KitchenCookbookCell* const cell =
            KitchenCookbookNormalCell::create(*cookbook, {this, &KitchenCookbookLayer::onCookbookSelected});
        if (isActive)
            limited.insert(limited.begin(), engine::Ref<KitchenCookbookCell>(cell));
        else
            others.emplace_back(cell);
    }
    limited.insert(limited.end(), others.begin(), others.end());
    return limited;
}

// Makes new tiles on every call, unlike the full list kept in m_allCells, and skips unknown ids. A
// product for which no remaining time is given counts as 0 seconds and so passes the test.
KitchenCookbookLayer::Cells KitchenCookbookLayer::makeLowCells(const std::vector<int>& ids)
{
    Cells cells;
    for (const int id : ids)
    {
        const Cookbook* const cookbook = kitchen::config().getCookbookById(id);
        // The time of a limited dish may have ended since the kitchen was opened.
        if (cookbook &&
            KitchenUtil::getSecondsLeft(GlobalData::instance()->getStoreData(cookbook->getProduct())).value_or(0) >= 0)
            cells.emplace_back(
                KitchenCookbookFavorCell::create(*cookbook, {this, &KitchenCookbookLayer::onCookbookSelected}));
    }
    return cells;
}

// Replaces the whole grid. The list passed in must not be m_cells, which is emptied before the new
// tiles are placed. No page is chosen and no tile content is built here, so showPageOfSelected has
// to follow.
void KitchenCookbookLayer::showCells(const Cells& cells, bool areLow)
{
    constexpr float lowHeight = 0.66f;
    constexpr float firstPlacedPos = 1;
    const int rows = areLow ? 3 : 2;
    const int cellsOnPage = rows * columns;
    const Size view = m_pages->getViewSize();
    Size size = KitchenCookbookCell::getBgPanelSize();
    if (areLow)
        size.height *= lowHeight;

    showNoMatch(false);
    m_pages->clear();
    m_cells.clear();
    const int level = GlobalData::instance()->getPlayerData()->getLevel();
    int pageCount = 0;
    for (int i = 0; i < static_cast<int>(cells.size()); ++i)
    {
        KitchenCookbookCell* const cell = cells[i].get();
        // Places run row by row within a page. Low tile i = 13 with 9 to a page gives page 1 and
        // 13 % 9 = 4, hence column 1 and row 1, the middle of the second page.
        const int page = i / cellsOnPage;
        const int column = i % cellsOnPage % columns;
        const int row = i % cellsOnPage / columns;
        if (areLow && cell->getCookbook()->getPos() < firstPlacedPos)
            continue;
        // Low tiles stand closer together.
        const float shift = areLow ? kitchen::scaled(10) * static_cast<float>(1 - column) : 0;
        // The y axis points upwards, so row 0 gets the highest corner. For low tiles in a view 600
        // wide and 300 high, column 1 and row 0 of page 1 start at x = (1/3 + 1) * 600 = 800 and y
        // = 300 * 2 / 3 = 200. The shift is 0 for the middle column and moves the outer two
        // inwards.
        const Point corner((static_cast<float>(column) / columns + static_cast<float>(page)) * view.width + shift,
                           view.height * static_cast<float>(rows - 1 - row) / static_cast<float>(rows));
        cell->setPosition(corner + Point(size.width / 2, size.height / 2));
        cell->setPageIndex(page);
        cell->setDisplayIndex(i + 1);
        cell->setPageView(m_pages.get());
        cell->setCookbookLayer(this);
        cell->setEnabled(level >= cell->getCookbook()->getUnlockLevel());
        // It may have been out of sight while the player's level or goods changed.
        cell->addOrRemoveMask();
        cell->updateNum();
        // The tag carries the cookbook id, which onCookbookSelected reads back from the tapped
        // tile.
        m_pages->addChild(cell, 0, cell->getCookbookId());
        m_cells.push_back(cells[i]);
        pageCount = page + 1;
    }
    // If no tile was placed, width and page number are both 0; updateSlider and ccTouchBegan allow
    // for that.
    m_pages->setContentSize({static_cast<float>(pageCount) * view.width, view.height});
    m_pages->setPageNum(pageCount);
    // The new tiles may still have to be built, so scrolling must check them again.
    m_areAllPrepared = false;
}

// The page of the selected cookbook wins. Otherwise the fallback is used if the new grid has such
// a page, else page 0: with 3 pages a fallback of 2 stays 2, but 3 becomes 0. The tiles are
// prepared last because that needs the page just chosen.
void KitchenCookbookLayer::showPageOfSelected(int fallback)
{
    int page = fallback < m_pages->getPageNum() ? std::max(0, fallback) : 0;
    for (const auto& cell : m_cells)
        if (cell->getCookbookId() == m_selectedId)
            page = cell->getPageIndex();
    m_pages->setCurrPage(page, false);
    showPageIndex(0);
    prepareCells(m_pages->getCurrPage());
}

// The full list is made on first use and reused afterwards. The controller's mode and search key
// are reset because this grid shows neither favourites nor hits.
void KitchenCookbookLayer::loadCookbook()
{
    if (m_allCells.empty())
        m_allCells = makeAllCells();
    // Read before showCells clears the pages, so the player stays on the same page number if the
    // new grid still has it.
    const int page = m_pages->getCurrPage();
    showCells(m_allCells, false);
    showPageOfSelected(page);
    kitchen::controller().setInFavoriteBooks(false);
    kitchen::controller().setCurrSearchKey("");
}

// Without favourites this leaves the mode and shows the full grid, so m_isInFavourites can be
// false after the call.
void KitchenCookbookLayer::loadFavoriteCookbook()
{
    if (!kitchen::config().hasFavoriteCookbook())
    {
        m_isInFavourites = false;
        loadCookbook();
        return updateFavoriteButtons();
    }
    const int page = m_pages->getCurrPage();
    showCells(makeLowCells(kitchen::config().getFavoriteCookbooks()), true);
    showPageOfSelected(page);
    kitchen::controller().setInFavoriteBooks(true);
    kitchen::controller().setCurrSearchKey("");
}

void KitchenCookbookLayer::loadCookbook(const std::vector<int>& ids)
{
    const Cells cells = makeLowCells(ids);
    showCells(cells, true);
    // Has to come after showCells, which hides the label at each load.
    showNoMatch(cells.empty());
    showPageOfSelected(0);
}

void KitchenCookbookLayer::loadGridOfMode()
{
    if (m_isInFavourites)
        loadFavoriteCookbook();
    else
        loadCookbook();
}

// The label is made the first time it is needed. It hangs on the grid area and not in the scroll
// view, so clearing the pages doesn't remove it.
void KitchenCookbookLayer::showNoMatch(bool shown)
{
    if (!m_noMatchLabel && shown)
    {
        Node* const area = m_root->childByTag(PartGrid);
        const Size& size = area->getContentSize();
        CFontManager::fontConfig font = CFontManager::shareFontManager()->getBodyTextFont(false);
        font.color = {255, 255, 255};
        Label* const label = makeCaption(Zentik::localized("no_item_found_kitchen_search"), font,
                                         {0.8f * size.width, 0.6f * size.height});
        label->setPosition(size.width / 2, size.height / 2);
        area->addChild(label);
        m_noMatchLabel = label;
    }
    if (m_noMatchLabel)
        m_noMatchLabel->setVisible(shown);
}

// Builds the tiles of one page and leaves the others until they are scrolled near. The flag stays
// true only if the tiles on other pages are built already, which lets scrollViewDidScroll return
// early. It is set before the loop because a tile that takes itself out reloads the grid during
// lazyInit. The loop walks a copy that keeps the old tiles alive, and can only turn the flag back
// to false.
void KitchenCookbookLayer::prepareCells(int page)
{
    if (m_areAllPrepared)
        return;
    m_areAllPrepared = true;
    // A tile whose time is over takes itself out.
    for (const auto& cell : Cells(m_cells))
        if (cell->getPageIndex() == page)
            cell->lazyInit();
        else if (!cell->isInited())
            m_areAllPrepared = false;
}

void KitchenCookbookLayer::scrollViewDidScroll(engine::ScrollView*)
{
    // The scroll view gets its delegate before m_pages is assigned, so a callback may come while
    // the pointer is still null.
    if (m_areAllPrepared || !m_pages)
        return;
    constexpr float noticeable = 10;
    const int page = m_pages->getCurrPage();
    // How far the content is from its resting place, where the offset is minus the page times the
    // width. On page 2 with a width of 600, an offset of -1180 gives 20: the content has moved
    // right and page 1 is coming into view.
    const float way = m_pages->getContentOffset().x + static_cast<float>(page) * m_pages->getViewSize().width;
    prepareCells(page);
    // At either end the neighbour may be a page that doesn't exist, such as -1; it matches no
    // tile, so none is built.
    if (std::abs(way) > kitchen::scaled(noticeable))
        prepareCells(way > 0 ? page - 1 : page + 1);
}

void KitchenCookbookLayer::deleteTLCookbookAndRearrange(KitchenCookbookCell* cell)
{
    // The layer keeps itself alive to the end, because the call comes from one of its tiles while
    // the grid is being rebuilt.
    const engine::Ref<KitchenCookbookLayer> self(this);
    // Copied first, since the tile may be released once the lists let go of it.
    const int id = cell->getCookbookId();
    // Needed because loadCookbook reuses this list and would bring the tile back.
    std::erase_if(m_allCells,
                  [id](const engine::Ref<KitchenCookbookCell>& each) { return each->getCookbookId() == id; });
    // The local favourites are changed before the reload below, which reads them.
    kitchen::config().removeFavoriteCookbook(id);
    kitchen::controller().requestLikeCookbook(id, false);
    loadGridOfMode();
    updateSlider();
}

// Handles the tiles in the grid only; the others get their mask and enabled state in showCells
// when they are next placed.
void KitchenCookbookLayer::onLevelChanged(int)
{
    for (const auto& cell : m_cells)
        if (cell->addOrRemoveMask())
            cell->setEnabled(true);
}

void KitchenCookbookLayer::onCookbookSelected(engine::Object* sender)
{
    const auto* const cell = dynamic_cast<KitchenCookbookCell*>(sender);
    if (m_isBlocked || !cell || !m_window)
        return;
    note("KitchenCookbookLayer::onCookbookSelected: cookbook_id=%d", cell->getTag());
    removeGuideHand();
    // A drag that ends on a tile doesn't count as a tap.
    if (m_pages->isTouchMove())
        return;
    playClick();
    closeHistoryMenu();
    // Input is blocked and clipping starts before the window begins to show the recipe.
    disableAllBtn();
    enableCookbookScissor();
    m_selectedId = cell->getTag();
    // Cleared so that on return it tells only of likes changed while the recipe was open.
    m_haveFavouritesChanged = false;
    m_window->showCookingLayer(m_selectedId, true);
}

// The full grid doesn't depend on likes, so only favourites mode is looked at. If the last
// favourite is gone, all cookbooks are shown; otherwise the list is rebuilt only after a change,
// by repeating the search if a word was active.
void KitchenCookbookLayer::reloadCookbookIfNeeded()
{
    if (!m_isInFavourites)
        return;
    // Copied, because the stored key is cleared below before the word is searched again.
    const std::string word = kitchen::controller().getCurrSearchKey();
    if (!kitchen::config().hasFavoriteCookbook())
    {
        clearSearch();
        m_isInFavourites = false;
        loadCookbook();
    }
    else if (m_haveFavouritesChanged && !word.empty())
    {
        kitchen::controller().setCurrSearchKey("");
        doSearchAndLoadResults(word);
    }
    else if (m_haveFavouritesChanged)
        loadFavoriteCookbook();
    updateSlider();
}

// Pages

int KitchenCookbookLayer::getCookBookPage()
{
    return m_pages ? m_pages->getCurrPage() : -1;
}

void KitchenCookbookLayer::setCookBookPage(int page)
{
    m_pages->setCurrPage(page, false);
    prepareCells(m_pages->getCurrPage());
    showPageIndex(0);
    updateSlider();
}

void KitchenCookbookLayer::onSwitchPage(engine::Object* sender)
{
    const auto* const button = dynamic_cast<Node*>(sender);
    if (m_isBlocked || !button)
        return;
    note("KitchenCookbookLayer::onSwitchPage: menu_item_tag=%d", button->getTag());
    playClick();
    if (button->getTag() == ButtonNext)
        m_pages->nextPage();
    else if (button->getTag() == ButtonPrevious)
        m_pages->prePage();
    updateSlider();
    prepareCells(m_pages->getCurrPage());
    removeGuideHand();
}

void KitchenCookbookLayer::showPageIndex(int page)
{
    Node* const holder = m_root->childByTag(PartPageNumber);
    if (!holder || !m_pages)
        return;
    CFontManager* const fonts = CFontManager::shareFontManager();
    // Makes a label on its first use and afterwards only changes its text.
    const auto show =
        [holder](engine::Weak<Label>& label, const std::string& text, const CFontManager::fontConfig& font)
    {
        if (!label)
        {
            Label* const fresh = Label::create("", font.fontFile, static_cast<float>(font.size));
            setLetterColor(*fresh, font.color);
            fresh->setAnchorPoint({0, 0});
            holder->addChild(fresh);
            label = fresh;
        }
        label->setString(text);
    };
    CFontManager::fontConfig numberFont = fonts->getButtonFont(22);
    numberFont.color = {153, 51, 0};
    // The view counts pages from 0, the screen and the slider from 1, which leaves 0 free to mean
    // the present page.
    show(m_pageLabel, std::to_string(page > 0 ? page : m_pages->getCurrPage() + 1), numberFont);
    show(m_pageCountLabel, "/" + std::to_string(m_pages->getPageNum()), fonts->getButtonFont(13));

    const Size number = m_pageLabel->getContentSize();
    const float width = number.width + m_pageCountLabel->getContentSize().width;
    // Both labels are centred as one block. In a holder 100 wide, a number of 20 and a total of 14
    // start at (100 - 34) / 2 = 33, so the total follows at 53.
    const Point corner((holder->getContentSize().width - width) / 2,
                       (holder->getContentSize().height - number.height) / 2);
    m_pageLabel->setPosition(corner);
    constexpr float belowLetters = 0.21f; ///< part of a line's height
    // The smaller total is raised a little from the number's lower edge: heights of 30 and 20 give
    // 0.21 * 10 = 2.1.
    m_pageCountLabel->setPosition(
        corner + Point(number.width, belowLetters * (number.height - m_pageCountLabel->getContentSize().height)));
}

// Starts with the range 1 to 1, as no page is loaded yet; updateSlider sets the real one.
void KitchenCookbookLayer::initSlider()
{
    m_slider = CGiftSlider::create(1, 1, dynamic_cast<Sprite*>(m_root->childByTag(PartTrack)),
                                   dynamic_cast<Sprite*>(m_root->childByTag(PartKnob)), nullptr, nullptr, nullptr);
    if (m_slider)
        m_slider->setDelegate(this);
}

void KitchenCookbookLayer::updateSlider()
{
    if (!m_slider)
        return;
    // An empty grid has 0 pages, but the value below is then still at least 1, so the maximum
    // never drops under 1.
    m_slider->setMax(std::max(1, m_pages->getPageNum()));
    m_slider->setValue(m_pages->getCurrPage() + 1);
}

// While the knob is dragged only the number changes; the page itself moves in onSlideEnd.
void KitchenCookbookLayer::onSliderValueChanged()
{
    if (m_slider)
        showPageIndex(m_slider->getValue());
}

void KitchenCookbookLayer::onSlideEnd()
{
    // The slider counts from 1, so a value of 3 opens page 2.
    setCookBookPage(m_slider->getValue() - 1);
}

// Favourites

void KitchenCookbookLayer::updateFavoriteButtons()
{
    // At most one of the two buttons is visible, and neither while there are no favourites or the
    // drawing is clipped to the window.
    const bool canSwitch = kitchen::config().hasFavoriteCookbook() && !m_clipsToFrame;
    showButton(ButtonOpenFavourites, canSwitch && !m_isInFavourites);
    showButton(ButtonCloseFavourites, canSwitch && m_isInFavourites);
}

void KitchenCookbookLayer::onOpenFavorite(engine::Object*)
{
    switchMode(true);
}

void KitchenCookbookLayer::onCloseFavorite(engine::Object*)
{
    switchMode(false);
}

// The mode is set before the load because loadGridOfMode reads it, and the buttons follow the load
// because that may fall back to the full grid. Selection and page are reset first, or the new grid
// would open at the old page number.
void KitchenCookbookLayer::switchMode(bool favourites)
{
    if (m_isBlocked)
        return;
    m_isInFavourites = favourites;
    m_selectedId = 0;
    m_pages->setCurrPage(0, false);
    clearSearch();
    loadGridOfMode();
    updateSlider();
    playClick();
    updateFavoriteButtons();
    if (favourites)
        removeGuideHand();
}

// Only notes the change. The grid stays as it is until reloadCookbookIfNeeded or the next search
// looks at the flag.
void KitchenCookbookLayer::onFavoriteChanged(int, bool)
{
    m_haveFavouritesChanged = true;
}

void KitchenCookbookLayer::addGuideHandOnLikeBtn()
{
    Node* const button = getButton(ButtonOpenFavourites);
    if (!button || m_isInFavourites || m_root->childByTag(guideHandTag))
        return;
    Sprite* const hand = getApp()->getTextureManager()->spriteWithFrameNameSafe("noviceguide_hand.png");
    const Size& size = hand->getContentSize();
    // Puts the upper left corner of the hand on the button's position. For a button at (100, 200)
    // and a hand of 40 by 60, the centre goes to (120, 170).
    hand->setPosition(button->getPosition() + Point(size.width / 2, -size.height / 2));
    // One round takes 0.5 + 0.2 + 0.3 = 1 second.
    hand->runAction(engine::RepeatForever::create(engine::Sequence::create(
        {engine::Delay::create(0.5f), engine::ScaleTo::create(0.2f, 0.8f), engine::ScaleTo::create(0.3f, 1)})));
    m_root->addChild(hand, 10, guideHandTag);
}

void KitchenCookbookLayer::removeGuideHand()
{
    m_root->removeChildByTag(guideHandTag);
}

// While panels move

void KitchenCookbookLayer::disableAllBtn()
{
    // The menu items themselves stay enabled. The button handlers test this flag, so a new one has
    // to test it too.
    m_isBlocked = true;
}

void KitchenCookbookLayer::enableAllBtn()
{
    m_isBlocked = false;
}

// visit takes over the clipping, so the scroll view's own is switched off meanwhile. The flag is
// set first because updateFavoriteButtons reads it to hide its buttons.
void KitchenCookbookLayer::enableCookbookScissor()
{
    m_clipsToFrame = true;
    m_pages->setClippingToBounds(false);
    updateFavoriteButtons();
}

// Covers both menus, the layout's buttons and the tiles in the pages.
void KitchenCookbookLayer::enableMenu(bool enabled)
{
    m_menu->setEnabled(enabled);
    if (auto* const cells = dynamic_cast<engine::Menu*>(m_pages->getContainer()))
        cells->setEnabled(enabled);
}

// Prepares for a panel move. The end of the move is found by polling: enableWhenRested runs on the
// scheduler and removes itself when it is done.
void KitchenCookbookLayer::disableUIAndSchedule()
{
    disableAllBtn();
    enableCookbookScissor();
    for (const auto& cell : m_cells)
        cell->updateNum();
    schedule({this, &KitchenCookbookLayer::enableWhenRested});
}

void KitchenCookbookLayer::enableWhenRested(float)
{
    // The move is an action on this layer, so the layer counts as resting once no action with that
    // tag is left.
    if (actionByTag(panelMoveTag))
        return;
    unschedule({this, &KitchenCookbookLayer::enableWhenRested});
    enableAllBtn();
    // Must be cleared before updateFavoriteButtons, which keeps both buttons hidden while it is
    // set.
    m_clipsToFrame = false;
    m_pages->setClippingToBounds(true);
    updateSlider();
    updateFavoriteButtons();
    // The exchange clears the wish, so one request shows the hand at most once.
    if (std::exchange(m_showsFavorGuide, false))
        addGuideHandOnLikeBtn();
}
