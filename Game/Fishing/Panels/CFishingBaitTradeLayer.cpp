/*
 * Offers goods for bait as pages of cells, with a favourites filter, a search, sorting by bait
 * value, a page slider and a running bait count. init() begins a trade with the trader, and
 * confirmTrade() ends it once, from close() or from the destructor. Filter, search and new goods
 * all lead to createFishBaitTradeCell(), which rebuilds the cells from the trader's list and then
 * resets pages, slider and label. Pages and slider drive each other, so each side is muted while
 * the other writes to it. Nodes of the loaded layout are found by their tags, starting from
 * m_main.
 */
#include "Game/Fishing/Panels/CFishingBaitTradeLayer.h"

#include "Engine/Base/Array.h"
#include "Engine/Input/Touch.h"
#include "Engine/Input/Touches.h"
#include "Engine/Menu/Menu.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Render/Sprite.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/CLayoutManager.h"
#include "Framework/UI/MaskLayer.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/GameSceneConstants.h"
#include "Game/Fishing/CFishingGuideLayer.h"
#include "Game/Fishing/Fishing.h"
#include "Game/Fishing/Items/CFishFloat.h"
#include "Game/Fishing/Items/CFishhook.h"
#include "Game/Fishing/Items/CFishingState.h"
#include "Game/Fishing/Items/FishingItemIds.h"
#include "Game/Fishing/Panels/CFishingBaitNumberSelect.h"
#include "Game/Fishing/Panels/CFishingBaitTradeCell.h"
#include "Game/Fishing/Scene/CFishingScene.h"
#include "Game/Fishing/Scene/FishingFiles.h"
#include "Game/Goods/Barn/ProduceData.h"
#include "Game/HUD/HUDCommon.h"
#include "Game/Offers/Vip/VipManager.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Alert/QMAlertWindow.h"
#include "Game/UI/Menu/CSearchHistoryItem.h"
#include "Game/UI/Panel/ContainsTouch.h"
#include "Game/UI/Panel/FindNode.h"
#include "Game/UI/Scroll/CPageScrollView.h"
#include "Game/UI/Text/ButtonCaptions.h"
#include "Game/UI/Text/Captions.h"
#include "Game/UI/Text/CursorTextField.h"
#include "engine-additions/NodeClone.h"

#include <algorithm>
#include <string_view>
#include <utility>

using engine::MenuItemSprite;
using engine::Node;
using engine::Size;
using Zentik::localized;

namespace
{
constexpr int rootTag = 100;
constexpr int maskTag = 20160329;
constexpr int barrelTipTag = 20161008;
// The tag also tells whether the number panel is open: while a child carries it, no second one
// opens, the slider's knob takes no touch and new goods don't rebuild the list.
constexpr int numberSelectTag = 85545;
constexpr int numberSelectOrder = 100000;
constexpr const char* barrelPrivilege = "fishing_bait_increase";

// Three columns make two rows of the six cells. getCellSize() and placeCell() are written for
// exactly two rows, so neither number can change alone.
constexpr int columns = 3;
constexpr int cellsOnPage = 6;

enum ShowType : int
{
    ShowAll = 1,
    ShowFavourites = 2
};

/// Below the root's first node.
enum Part : int
{
    // Searched from the root; the other parts are searched from the node found here.
    PartMain = 1,
    PartTitle = 11,
    PartBait = 14,
    PartTrack = 16,
    PartMenu = 17, ///< in the frame
    PartPage = 18,
    PartNumberPanel = 19,
    PartList = 20,
    PartKnob = 23,
    PartFrame = 30,
    PartCell = 101,
    PartSortPanel = 180, ///< in the frame, too
    PartSearch = 202,
    PartNoProduct = 1001
};
enum SearchPart : int
{
    SearchMenu = 15,
    SearchField = 306,
    SearchHint = 307
};
// menuCallback() tells the buttons apart by these tags, except for the two search buttons, which
// have handlers of their own.
enum Button : int
{
    ButtonClose = 170,
    ButtonSort = 171,
    ButtonShowType = 181,
    ButtonAll = 182,
    ButtonFavourites = 183,
    ButtonSearch = 205,
    ButtonClearSearch = 310,
    ButtonKitchen = 1002
};
/// From the frame to the sort panel's buttons.
constexpr int sortBox = 1800;
// Leads to the buttons. The holders of their captions bear the same tags but lie directly below
// sortBox.
constexpr int sortMenu = 18000;

CFontManager& fonts()
{
    return *CFontManager::shareFontManager();
}

// The font is a local copy, so setting the colour doesn't touch the font manager's own
// configuration.
CFontManager::fontConfig getNumberFont(const engine::Color3B& color)
{
    CFontManager::fontConfig font = fonts().getStatNumberFont(13);
    font.color = color;
    return font;
}

/// Bait's own goods first, then the sea worm, then all others.
int getRank(const CBaitTradeItem& item)
{
    const ProduceData& product = *item.getProductData();
    // The producer is asked first, so a product of bait ranks 0 even if it is also the preferred
    // one.
    if (product.getProducerId() == FishingItemIds::bait)
        return 0;
    return product.getId() == FishingItemIds::preferredBaitProduct ? 1 : 2;
}

/// The lesson offers one product, whatever the barn has.
CBaitTradeItem* makeTutorialItem()
{
    const int bait = fishingContext().getBaitTradeFor(FishingItemIds::tutorialBaitProduct);
    StoreData* const item = GlobalData::instance()->getStoreData(FishingItemIds::tutorialBaitProduct);
    // A product that brings no bait, or that has no store data, leaves the lesson's list empty.
    if (bait <= 0 || !item)
        return nullptr;
    auto* const product = engine::autoreleased(new ProduceData(item));
    product->setNum(1);
    // The offer is autoreleased, so it outlasts the present frame only through the reference that
    // its cell holds.
    auto* const offer = engine::autoreleased(new CBaitTradeItem(product));
    offer->setTradeFor(bait);
    return offer;
}
}

// Room for bait

bool CFishingBaitTradeLayer::canBarrelGrow()
{
    constexpr int presentLevel = -1;
    // Turns false once the privilege has reached its highest value; addTitle() then leaves out the
    // tip button.
    return !VipManager::instance()->isReachTheMaxVipValue(barrelPrivilege, presentLevel);
}

void CFishingBaitTradeLayer::showHowBarrelGrows()
{
    VipManager::instance()->showVipPanel(barrelPrivilege);
}

void CFishingBaitTradeLayer::showBarrelTip(engine::Object*)
{
    playClick();
    QMAlertWindow* const alert =
        QMAlertWindow::create(localized("fish_bait_limit_tips"), this, localized("OK"), localized("cancel"));
    // The alert hangs on the game scene and not on this panel; its tag is how
    // clickedButtonAtIndex() knows it again.
    GameScene::sharedInstance()->addChild(alert, BIGGER_ZORDER, barrelTipTag);
}

void CFishingBaitTradeLayer::clickedButtonAtIndex(int index, QMAlertWindow* window)
{
    if (index == AlertButtonOk && window->getTag() == barrelTipTag)
        showHowBarrelGrows();
}

// Building

CFishingBaitTradeLayer* CFishingBaitTradeLayer::create()
{
    return engine::make<CFishingBaitTradeLayer>();
}

CFishingBaitTradeLayer::CFishingBaitTradeLayer() = default;

CFishingBaitTradeLayer::~CFishingBaitTradeLayer()
{
    // The manager holds a plain way back to the panel, which would dangle if the manager lived
    // longer.
    if (m_animations)
        m_animations->setDelegate(nullptr);
    // Ends the trade of a panel that was taken away without close(). After close() this does
    // nothing.
    confirmTrade();
}

void CFishingBaitTradeLayer::confirmTrade()
{
    // The flag is cleared before the call, so close() and the destructor together end the trade
    // only once.
    if (std::exchange(m_isTrading, false))
        fishing().getTrader()->endTrade();
}

bool CFishingBaitTradeLayer::init()
{
    // A layout that fails to load leaves here before a trade has begun, so there is none to end.
    if (!CBaseLayer::init() || !loadLayout())
        return false;
    // Must come before the cells are made, because they are built from the trader's item list.
    fishing().getTrader()->beginTrade();
    m_isTrading = true;
    fishing().initRecentSearchKeywords();
    addTitle();
    addLackOfProducts();
    addListButtons();
    // Creates m_pages, the slider and the page label, which createFishBaitTradeCell() fills below.
    // The order of these calls matters.
    addPages();
    setUpSortPanel();
    createFishBaitTradeCell(false);
    addBaitLabel();
    addSearch();
    return true;
}

bool CFishingBaitTradeLayer::loadLayout()
{
    engine::AnimationManager* animations = nullptr;
    Node* const root =
        getApp()->getLayoutManager()->loadCCBILayout(fishingFile("Fish_Exchange.ccbi"), this, &animations, true);
    m_main = findNode(root, {PartMain});
    // addPages() reads the list's size without a test, and cells and number panel are copied from
    // the other two parts. A layout that lacks one of them is refused here, before anything is
    // added to the panel.
    if (!m_main || !getPart({PartNumberPanel}) || !getPart({PartCell}) || !getPart({PartList}))
        return false;
    MaskLayer* const mask = MaskLayer::create();
    addChild(mask, -1, maskTag);
    setMask(mask);
    root->setPosition(getContentSize().width / 2, getContentSize().height / 2);
    addChild(root, 0, rootTag);
    setPanel(root);
    m_animations = animations;
    if (m_animations)
        m_animations->setDelegate(this);
    // Both parts serve as models: copyBaitPanelNodes() clones this one and the cells copy the
    // other, so the originals stay hidden.
    getPart({PartNumberPanel})->setVisible(false);
    getPart({PartCell})->setVisible(false);
    return true;
}

Node* CFishingBaitTradeLayer::getPart(std::initializer_list<int> tags) const
{
    // Goes down from m_main by one tag for each level: {PartFrame, PartMenu, ButtonClose} means
    // 30, then 17, then 170.
    return findNode(m_main.get(), tags);
}

MenuItemSprite* CFishingBaitTradeLayer::setUpButton(std::initializer_list<int> tags)
{
    // The cast yields null for a missing part as well as for a node of another class, so callers
    // get either a wired button or nothing.
    auto* const button = dynamic_cast<MenuItemSprite*>(getPart(tags));
    if (button)
        button->setTarget({this, &CFishingBaitTradeLayer::menuCallback});
    return button;
}

void CFishingBaitTradeLayer::addTitle()
{
    Node* const holder = getPart({PartTitle});
    if (!holder)
        return;
    CFontManager::fontConfig font = fonts().getItemDescriptionFont();
    font.size = static_cast<int>(hud::adjusted(16));
    addCaption(holder, localized("Fishing_trade_title"), font);
    if (!canBarrelGrow())
        return;
    // Makes a new sprite at each call, because a node can have only one parent and the menu item
    // needs two pictures.
    const auto picture = [] { return getApp()->getTextureManager()->spriteWithFrameNameSafe("message_tips.png"); };
    engine::Menu* const menu = engine::Menu::create();
    menu->setPosition(0.9f * holder->getContentSize().width, 0.5f * holder->getContentSize().height);
    menu->addChild(
        MenuItemSprite::create(picture(), picture(), nullptr, {this, &CFishingBaitTradeLayer::showBarrelTip}));
    holder->addChild(menu);
}

void CFishingBaitTradeLayer::addLackOfProducts()
{
    // Stays hidden until createFishBaitTradeCell() finds that the trader has no goods at all.
    hud::show(getPart({PartNoProduct}), false);
    if (Node* const holder = getPart({PartNoProduct, 1}))
    {
        const Size& size = holder->getContentSize();
        const CFontManager::fontConfig font = fonts().getBodyTextFont(false);
        addCaption(holder, localized("fish_tips_lack_product"), font, {0.535f * size.width, 0.52f * size.height},
                   Size(0.85f * size.width, 0.9f * size.height));
    }
    if (MenuItemSprite* const kitchen = setUpButton({PartNoProduct, 2, ButtonKitchen}))
    {
        const CFontManager::fontConfig font = fonts().getButtonFont(13);
        menuItemAddFontAndSelected("kitchen_make", font.fontFile, font.size, kitchen, true, true);
    }
}

void CFishingBaitTradeLayer::addListButtons()
{
    constexpr float scale = 0.55f;
    setUpButton({PartFrame, PartMenu, ButtonClose});
    const MenuItemSprite* const sort = setUpButton({PartFrame, PartMenu, ButtonSort});
    Node* const menu = getPart({PartFrame, PartMenu});
    if (!menu || !sort)
        return;
    // This button isn't part of the layout. It takes its place from the sort button, moved left by
    // that button's width: with the sort button at x = 200 and 40 wide, it goes to x = 160.
    MenuItemSprite* const button =
        MenuItemSprite::create(getApp()->getTextureManager()->spriteWithFrameNameSafe("panelui_barn.png"), nullptr,
                               nullptr, {this, &CFishingBaitTradeLayer::menuCallback});
    button->setScale(scale);
    button->setPosition(sort->getPosition() - engine::Point(sort->getContentSize().width, 0));
    menu->addChild(button, 0, ButtonShowType);
    m_showTypeButton = button;
}

void CFishingBaitTradeLayer::addPages()
{
    Node* const area = getPart({PartList});
    const Size& size = area->getContentSize();
    CPageScrollView* const pages = CPageScrollView::create(size, nullptr);
    pages->setDirection(engine::ScrollDirection::Horizontal);
    pages->setPageWidth(size.width);
    pages->setDelegate(this);
    area->addChild(pages);
    m_pages = pages;
    // The slider counts from 1 but the pages from 0; updateSliderPosition() and
    // onSliderValueChanged() convert between the two.
    m_slider = CGiftSlider::create(1, 1, dynamic_cast<engine::Sprite*>(getPart({PartTrack})),
                                   dynamic_cast<engine::Sprite*>(getPart({PartKnob})), nullptr, nullptr, nullptr);
    if (m_slider)
        m_slider->setDelegate(this);
    m_pageLabel = addCaption(getPart({PartPage}), "0/0", getNumberFont({137, 34, 17}));
}

void CFishingBaitTradeLayer::setUpSortPanel()
{
    // The panel starts closed and opens through toggleSortPanel().
    closeSortPanel();
    for (const auto& [tag, text] : {std::pair(ButtonAll, "bs_all"), std::pair(ButtonFavourites, "bs_favorite")})
    {
        setUpButton({PartFrame, PartSortPanel, sortBox, sortMenu, tag});
        addCaption(getPart({PartFrame, PartSortPanel, sortBox, tag}), localized(text), fonts().getBodyTextFont(false));
    }
    updateShowTypeButton();
}

// The list

Size CFishingBaitTradeLayer::getCellSize() const
{
    const Size view = m_pages->getViewSize();
    // Takes a margin off the page, then splits it into 3 columns and 2 rows. If the margins came
    // to 6 and 3, a view of 306 by 203 would give cells of 100 by 100.
    return {(view.width - hud::adjusted(6)) / columns, (view.height - hud::adjusted(3)) / 2};
}

void CFishingBaitTradeLayer::placeCell(CFishingBaitTradeCell* cell, size_t index)
{
    const Size view = m_pages->getViewSize();
    const Size size = getCellSize();
    // Index 10 lands on page 10 / 6 = 1, in column 10 % 3 = 1 and, as 10 % 6 = 4 is not below 3,
    // in the bottom row. Taking the column straight from the index works because a page holds a
    // whole number of rows. The position is meant for the cell's centre.
    const auto page = static_cast<float>(index / cellsOnPage);
    const auto column = static_cast<float>(index % columns);
    const bool isInTopRow = index % cellsOnPage < columns;
    cell->setPosition((column + 0.5f) * (size.width + hud::adjusted(2)) + page * view.width,
                      isInTopRow ? view.height - size.height / 2 : size.height / 2);
}

bool CFishingBaitTradeLayer::isChosen(const CBaitTradeItem& item, bool searching) const
{
    const ProduceData& product = *item.getProductData();
    // This test comes before the search, so a search in the favourites view finds favourites only.
    if (m_showType == ShowFavourites && !fishing().isFavoriteFishBait(product.getId()))
        return false;
    // With no key, a plain list takes every item that got this far, while a search takes none.
    if (m_searchKey.empty())
        return !searching;
    // The name goes through the same preparation as the key did, so the two can be compared. The
    // key may stand anywhere in the name.
    return GameUtil::preprocessKeyWord(product.getName()).find(m_searchKey) != std::string::npos;
}

std::vector<CBaitTradeItem*> CFishingBaitTradeLayer::getChosenItems(bool searching)
{
    std::vector<CBaitTradeItem*> items;
    // The lesson passes by the trader's list, the filter and the search, and ends with one item or
    // none.
    if (CFishingGuideLayer::isInFishGuide())
    {
        if (CBaitTradeItem* const item = makeTutorialItem())
            items.push_back(item);
        return items;
    }
    // The cast is unchecked, so the trader's list must hold nothing but CBaitTradeItem objects.
    for (engine::Object* const member : *fishing().getTrader()->getTradeItemList())
        if (auto* const item = static_cast<CBaitTradeItem*>(member); isChosen(*item, searching))
            items.push_back(item);
    // The sort is stable, so goods of the same rank keep the trader's order.
    std::stable_sort(items.begin(), items.end(),
                     [](const CBaitTradeItem* left, const CBaitTradeItem* right)
                     { return getRank(*left) < getRank(*right); });
    return items;
}

void CFishingBaitTradeLayer::createFishBaitTradeCell(bool searching)
{
    // Asks for goods in general, not for the chosen ones. A filter or search without a hit
    // therefore shows an empty list, but not the notice that goods are lacking.
    const bool hasProducts =
        fishing().getTrader()->getTradeItemList()->count() > 0 || CFishingGuideLayer::isInFishGuide();
    hud::show(getPart({PartNoProduct}), !hasProducts);
    m_pages->removeAllChildren();
    const std::vector<CBaitTradeItem*> items = getChosenItems(searching);
    for (size_t i = 0; i < items.size(); ++i)
    {
        CFishingBaitTradeCell* const cell =
            CFishingBaitTradeCell::create(items[i], getCellSize(), m_pages.get(), getPart({PartCell}));
        // A cell that can't be made is left out, and its place stays empty because places are
        // counted by item.
        if (!cell)
            continue;
        cell->setParentLayer(this);
        cell->setIsFavourite(fishing().isFavoriteFishBait(items[i]->getProductData()->getId()));
        placeCell(cell, i);
        m_pages->addChild(cell);
    }
    // A rebuild while a key is set reports the key again, even when only the filter has changed.
    if (!m_searchKey.empty())
        fishing().addToRecentSearchList(m_searchKey);

    // Rounds up: 7 items give (7 + 5) / 6 = 2 pages, 6 give 1 and none gives 0. The content below
    // still keeps the width of one page when there are none.
    const int pageCount = (static_cast<int>(items.size()) + cellsOnPage - 1) / cellsOnPage;
    const Size view = m_pages->getViewSize();
    m_pages->setContentSize({view.width * static_cast<float>(std::max(1, pageCount)), view.height});
    // The page count and the current page have to be set before the slider and the label, which
    // both read them.
    m_pages->setPageNum(pageCount);
    m_pages->setCurrPage(0, false);
    updateSliderPosition();
    updatePageLabel();
}

std::vector<CFishingBaitTradeCell*> CFishingBaitTradeLayer::getCells() const
{
    // The cells come in the order of the container's children. changeSortOrder() moves cells
    // without reordering the children, so this need not be the order on screen.
    std::vector<CFishingBaitTradeCell*> cells;
    for (engine::Object* const child : *m_pages->getContainer()->getChildren())
        if (auto* const cell = dynamic_cast<CFishingBaitTradeCell*>(child))
            cells.push_back(cell);
    return cells;
}

void CFishingBaitTradeLayer::changeSortOrder()
{
    m_isSortedDown = !m_isSortedDown;
    std::vector<CFishingBaitTradeCell*> cells = getCells();
    // The cells are moved, not rebuilt, so they keep their state. When m_isSortedDown has just
    // become true, bait values of 5, 20 and 10 are placed as 20, 10, 5; the next press gives 5,
    // 10, 20. Equal values keep their order among the children.
    std::stable_sort(cells.begin(), cells.end(),
                     [this](const CFishingBaitTradeCell* left, const CFishingBaitTradeCell* right)
                     {
                         const int first = left->getTradeItem()->getTradeFor();
                         const int second = right->getTradeItem()->getTradeFor();
                         return m_isSortedDown ? first > second : first < second;
                     });
    for (size_t i = 0; i < cells.size(); ++i)
        placeCell(cells[i], i);
    if (auto* const button = dynamic_cast<engine::MenuItem*>(getPart({PartFrame, PartMenu, ButtonSort})))
        m_isSortedDown ? button->selected() : button->unselected();
}

void CFishingBaitTradeLayer::setShowType(int type)
{
    if (type != m_showType)
    {
        m_showType = type;
        // Passing false doesn't drop a search: a key that is set goes on filtering, and the
        // argument counts only while the key is empty.
        createFishBaitTradeCell(false);
    }
    // Runs even if the type is the same, so that the look of both buttons is set anew after the
    // press.
    updateShowTypeButton();
}

void CFishingBaitTradeLayer::updateShowTypeButton()
{
    if (m_showTypeButton)
        m_showTypeButton->setNormalImage(getApp()->getTextureManager()->spriteWithFrameNameSafe(
            m_showType == ShowFavourites ? "kitchenbutton_like0.png" : "panelui_barn.png"));
    for (const auto& [tag, type] : {std::pair(ButtonAll, ShowAll), std::pair(ButtonFavourites, ShowFavourites)})
        if (auto* const button =
                dynamic_cast<engine::MenuItem*>(getPart({PartFrame, PartSortPanel, sortBox, sortMenu, tag})))
            type == m_showType ? button->selected() : button->unselected();
}

void CFishingBaitTradeLayer::changeFavorite()
{
    // Only notes the change; onExit() saves the marks once, however many were changed.
    m_isFavoriteChanged = true;
    // A product that lost its mark has to leave the favourites view, and its cell goes with the
    // rebuild. In the full list the cells can stay.
    if (m_showType == ShowFavourites)
        createFishBaitTradeCell(false);
}

void CFishingBaitTradeLayer::disableAllCell()
{
    for (CFishingBaitTradeCell* const cell : getCells())
        cell->disableCell();
}

void CFishingBaitTradeLayer::enableAllCell()
{
    for (CFishingBaitTradeCell* const cell : getCells())
        cell->enableCell();
}

void CFishingBaitTradeLayer::toggleSortPanel()
{
    if (Node* const panel = getPart({PartFrame, PartSortPanel}))
        panel->setVisible(!panel->isVisible());
}

void CFishingBaitTradeLayer::closeSortPanel()
{
    hud::show(getPart({PartFrame, PartSortPanel}), false);
}

CFishingBaitTradeCell* CFishingBaitTradeLayer::getGuideTradeCell()
{
    const std::vector<CFishingBaitTradeCell*> cells = getCells();
    // A list built during the lesson has one cell at most, so the first is the one the guide
    // needs.
    return cells.empty() ? nullptr : cells.front();
}

Node* CFishingBaitTradeLayer::getGuideCloseButton() const
{
    return getPart({PartFrame, PartMenu, ButtonClose});
}

Node* CFishingBaitTradeLayer::getGuideOkButton() const
{
    // Null while the number panel is closed, since the button belongs to that panel.
    const auto* const choice = dynamic_cast<CFishingBaitNumberSelect*>(childByTag(numberSelectTag));
    return choice ? choice->getOkButton() : nullptr;
}

// Pages

void CFishingBaitTradeLayer::updatePageLabel()
{
    // Pages are counted from 0 but shown from 1: the first of three reads "1/3", and an empty list
    // reads "0/0".
    const int pages = m_pages->getPageNum();
    if (m_pageLabel)
        m_pageLabel->setString(std::to_string(pages > 0 ? m_pages->getCurrPage() + 1 : 0) + "/" +
                               std::to_string(pages));
}

void CFishingBaitTradeLayer::updateSliderPosition()
{
    if (!m_slider)
        return;
    // Without the delegate, the new value can't come back through onSliderValueChanged() and turn
    // the page.
    m_slider->setDelegate(nullptr);
    // With a single page the knob rests at the left end, to which it also comes back.
    m_slider->setMax(std::max(2, m_pages->getPageNum()));
    // Page 2 becomes value 3. A page below 0 counts as the first, so the value doesn't drop under
    // 1.
    m_slider->setValue(std::max(0, m_pages->getCurrPage()) + 1);
    m_slider->setDelegate(this);
}

void CFishingBaitTradeLayer::scrollViewDidScroll(engine::ScrollView*)
{
    // addPages() sets the delegate before it stores m_pages, so a call in between would find
    // nothing here.
    if (!m_pages)
        return;
    updatePageLabel();
    updateSliderPosition();
}

/// A favourite's button whose press was dropped looks like that of any other.
void CFishingBaitTradeLayer::scrollViewTouchEnd(const engine::Point&)
{
    for (CFishingBaitTradeCell* const cell : getCells())
        cell->setIsFavourite(fishing().isFavoriteFishBait(cell->getTradeItem()->getProductData()->getId()));
}

void CFishingBaitTradeLayer::onSliderValueChanged()
{
    const int page = m_slider->getValue() - 1;
    // While the knob moves within the range of one page, there is nothing to turn.
    if (page == m_pages->getCurrPage())
        return;
    // The knob follows the finger, not the page.
    m_pages->setDelegate(nullptr);
    m_pages->setCurrPage(page, false);
    m_pages->setDelegate(this);
    // scrollViewDidScroll() doesn't run while the delegate is away, so the label has to be updated
    // by hand.
    updatePageLabel();
}

void CFishingBaitTradeLayer::onSlideEnd()
{
    // Lets the knob, which has followed the finger so far, settle at the place of the current
    // page.
    updateSliderPosition();
}

// The barrel's level

void CFishingBaitTradeLayer::addBaitLabel()
{
    m_baitLabel = addCaption(getPart({PartBait}), "0/0", getNumberFont({6, 85, 0}));
    // The level is the bait in the barrel plus that of the present trade. Both numbers start
    // equal, so the label shows it at once instead of counting up.
    m_shownBait = m_targetBait = fishing().getTrader()->getTradedBaitCount() + fishingContext().getCurrBaitCount();
    updateBaitLabel(0);
}

void CFishingBaitTradeLayer::updateBaitMadeCount()
{
    constexpr int steps = 10;
    if (!m_baitLabel)
        return;
    m_targetBait = fishing().getTrader()->getTradedBaitCount() + fishingContext().getCurrBaitCount();
    const int way = m_targetBait - m_shownBait;
    if (way == 0)
        return;
    // Aims at about ten steps: with 57 to go the step is 5, and the twelfth call reaches the
    // target, cut back from 60. Fewer than ten go up one by one. A negative way also gets a step
    // of 1; the shown number is then already past the target, so updateBaitLabel() drops to it in
    // a single call.
    m_baitStep = way < steps ? 1 : way / steps;
    schedule({this, &CFishingBaitTradeLayer::updateBaitLabel});
}

void CFishingBaitTradeLayer::updateBaitLabel(float)
{
    m_shownBait += m_baitStep;
    // Goods that are taken back take their bait at once.
    if (m_shownBait >= m_targetBait)
    {
        m_shownBait = m_targetBait;
        unschedule({this, &CFishingBaitTradeLayer::updateBaitLabel});
    }
    if (m_baitLabel)
        m_baitLabel->setString(std::to_string(m_shownBait) + "/" + std::to_string(fishingContext().getMaxBaitCount()));
}

// How many of a product

void CFishingBaitTradeLayer::showBaitSelectPanel(int productId, int barnCount, int tradeFor, int tradedCount,
                                                 CFishingBaitTradeCell* cell)
{
    // One number panel at a time: a request from another cell does nothing until the open one is
    // gone.
    if (childByTag(numberSelectTag))
        return;
    Node* const panel = CFishingBaitNumberSelect::create(this, productId, barnCount, tradeFor, tradedCount, cell);
    if (!panel)
        return;
    panel->setPosition(getContentSize().width / 2, getContentSize().height / 2);
    addChild(panel, numberSelectOrder, numberSelectTag);
}

void CFishingBaitTradeLayer::removeBaitSelectPanel()
{
    removeChildByTag(numberSelectTag);
}

Node* CFishingBaitTradeLayer::copyBaitPanelNodes()
{
    return NodeClone::cloneNodes(getPart({PartNumberPanel}));
}

// Search

void CFishingBaitTradeLayer::addSearch()
{
    Node* const box = getPart({PartSearch, SearchField});
    if (!box)
        return;
    m_searchField = CursorTextField::addSearchField(box, fonts().getBodyTextFont(true));
    if (auto* const search = dynamic_cast<MenuItemSprite*>(getPart({PartSearch, SearchMenu, ButtonSearch})))
        search->setTarget({this, &CFishingBaitTradeLayer::onTouchSearch});
    if (auto* const clear = dynamic_cast<MenuItemSprite*>(getPart({PartSearch, SearchMenu, ButtonClearSearch})))
        clear->setTarget({this, &CFishingBaitTradeLayer::onTouchClearSearch});
    updateSearchBtnsVisible(false);
}

void CFishingBaitTradeLayer::doSearchAndLoadResults(const std::string& text)
{
    const std::string key = GameUtil::preprocessKeyWord(text);
    // Choosing a word from the history searches and then closes the keyboard, which leads here
    // again with the same text; this test stops the second search. An empty key isn't stopped and
    // rebuilds the list.
    if (key == m_searchKey && !m_searchKey.empty())
        return;
    updateSearchBtnsVisible(true);
    m_searchKey = key;
    // The rebuild below adds the key to the recent searches, so the menu's present items are out
    // of date.
    if (m_historyMenu)
        m_historyMenu->setNeedRecreate(true);
    createFishBaitTradeCell(true);
}

void CFishingBaitTradeLayer::cancelSearch()
{
    updateSearchBtnsVisible(false);
    // Cleared before the rebuild, which would otherwise still filter by the old key.
    m_searchKey.clear();
    if (m_historyMenu)
        m_historyMenu->setNeedRecreate(true);
    createFishBaitTradeCell(false);
}

void CFishingBaitTradeLayer::updateSearchBtnsVisible(bool editing)
{
    const bool isEmpty = !m_searchField || m_searchField->getInput().empty();
    // While editing, the hint is hidden and the clear button shown whatever the field holds.
    // Otherwise the text decides: an empty field shows the hint and hides the button.
    hud::show(getPart({PartSearch, SearchHint}), !editing && isEmpty);
    hud::show(getPart({PartSearch, SearchMenu, ButtonClearSearch}), editing || !isEmpty);
}

void CFishingBaitTradeLayer::onTouchClearSearch(engine::Object*)
{
    playClick();
    // The text goes first, because cancelSearch() sets the hint and the clear button by what the
    // field holds.
    m_searchField->setText("");
    cancelSearch();
}

/// The words that the player searched for last.
void CFishingBaitTradeLayer::onTouchSearch(engine::Object*)
{
    playClick();
    const Node* const box = getPart({PartSearch, SearchField});
    if (!m_historyData.initForBox(box->getContentSize()))
        return;
    if (!m_historyMenu)
    {
        // Made at the first touch and kept; later touches only show or hide it. The menu is given
        // the address of m_historyData, a member of the panel, so it mustn't be used after the
        // panel is gone.
        CDropdownMenu* const menu = CDropdownMenu::create(&m_historyData, this);
        if (!menu)
            return;
        menu->setPosition(box->getPosition() + engine::Point(box->getContentSize().width / 2, 0));
        getPart({PartSearch})->addChild(menu, 1);
        m_historyMenu = menu;
    }
    m_historyMenu->showDropdownMenu(!m_historyMenu->getIsShowed());
}

void CFishingBaitTradeLayer::onSelectDropdownMenuItem(Node* item)
{
    const auto* const chosen = dynamic_cast<CSearchHistoryItem*>(item);
    if (!chosen || !m_searchField)
        return;
    // A copy, so the word stays good whatever the search does to the menu's items.
    const std::string word = chosen->getKeyword();
    m_searchField->setText(word);
    doSearchAndLoadResults(word);
    m_searchField->closeIME();
}

void CFishingBaitTradeLayer::closeHistoryMenu()
{
    if (m_historyMenu && m_historyMenu->getIsShowed())
        m_historyMenu->showDropdownMenu(false);
}

bool CFishingBaitTradeLayer::onTextFieldAttachWithIME(engine::TextField*)
{
    // False lets the field take the keyboard; true would refuse it.
    return false;
}

bool CFishingBaitTradeLayer::onTextFieldDetachWithIME(engine::TextField*)
{
    // The keyboard may also go because the panel is closing, when a search would rebuild a list
    // that is about to vanish.
    if (m_searchField && !willBeClosed())
        doSearchAndLoadResults(m_searchField->getInput());
    return false;
}

bool CFishingBaitTradeLayer::onTextFieldInsertText(engine::TextField* field, const char* text, int length)
{
    const bool isRefused = m_searchField && m_searchField->onTextFieldInsertText(field, text, length);
    m_searchField->fitText(m_searchField->getTouchSize().width, fonts().getBodyTextFont(true).size);
    updateSearchBtnsVisible(true);
    return isRefused;
}

bool CFishingBaitTradeLayer::onTextFieldDeleteBackward(engine::TextField* field, const char* deleted, int length)
{
    const bool isRefused = m_searchField && m_searchField->onTextFieldDeleteBackward(field, deleted, length);
    m_searchField->fitText(m_searchField->getTouchSize().width, fonts().getBodyTextFont(true).size);
    updateSearchBtnsVisible(false);
    return isRefused;
}

// Touches beside the buttons: the knob of the page slider

void CFishingBaitTradeLayer::onEnter()
{
    CBaseLayer::onEnter();
    startTouches(this, true);
    // What is connected here is undone by onExit() in reverse order, so a panel that is off stage
    // gets neither touches nor signals.
    getApp()->getEventCenter()->sigStoreProductChanged.connect(this, &CFishingBaitTradeLayer::onProductChanged);
    getApp()->getEventCenter()->sigVipLevelUp.connect(this, &CFishingBaitTradeLayer::onVipLevelUp);
    // The field takes its own events when it comes on stage.
    if (m_searchField)
        m_searchField->setDelegate(this);
}

void CFishingBaitTradeLayer::onExit()
{
    // A reload, which takes the panel away without closing it, brings the marks that the server knows.
    if (std::exchange(m_isFavoriteChanged, false))
        fishing().saveFavorite();
    getApp()->getEventCenter()->sigVipLevelUp.disconnect(this);
    getApp()->getEventCenter()->sigStoreProductChanged.disconnect(this);
    stopTouches(this);
    CBaseLayer::onExit();
}

bool CFishingBaitTradeLayer::ccTouchBegan(engine::Touch* touch, engine::Event*)
{
    // A touch beside the open sort panel closes it, while one inside leaves it to its buttons.
    if (!containsTouchLocation(touch, getPart({PartFrame, PartSortPanel, sortBox})))
        closeSortPanel();
    closeHistoryMenu();
    // Only a touch on the knob is claimed, and none while the number panel is open. As moves and
    // ends follow only a claimed touch, their handlers can use m_slider without a test.
    if (!m_slider || childByTag(numberSelectTag) || !containsTouchLocation(touch, getPart({PartKnob})))
        return false;
    m_slider->slideBegin(touch);
    return true;
}

void CFishingBaitTradeLayer::ccTouchMoved(engine::Touch* touch, engine::Event*)
{
    m_slider->slideMove(touch);
}

void CFishingBaitTradeLayer::ccTouchEnded(engine::Touch* touch, engine::Event*)
{
    m_slider->slideEnd(touch);
}

// Buttons

void CFishingBaitTradeLayer::menuCallback(engine::Object* sender)
{
    // Once closing has begun, presses count for nothing, so the panel can't start to close twice
    // or change its list during the animation.
    if (willBeClosed())
        return;
    playClick();
    const int tag = static_cast<Node*>(sender)->getTag();
    switch (tag)
    {
    case ButtonClose:
        return startClosing();
    case ButtonSort:
        return changeSortOrder();
    case ButtonShowType:
        return toggleSortPanel();
    case ButtonAll:
    case ButtonFavourites:
        setShowType(tag == ButtonAll ? ShowAll : ShowFavourites);
        // The choice was made in the open panel, so the toggle closes it.
        return toggleSortPanel();
    case ButtonKitchen:
        return CFishingScene::openKitchen(0);
    default:
        return;
    }
}

/// The kitchen, to which the panel leads, may have made goods that bring bait.
void CFishingBaitTradeLayer::onProductChanged(int item, SceneType)
{
    CFishingBaitTrader& trader = *fishing().getTrader();
    // A rebuild replaces the cells, and with them what the player has picked so far, so the list
    // is left alone once bait is traded or a number is being chosen.
    const bool isChoosing = trader.getTradedBaitCount() > 0 || childByTag(numberSelectTag);
    // The farm's machines go on filling the barn with other goods.
    const bool isOffered = fishingContext().getBaitTradeFor(item) > 0;
    if (!m_isTrading || !isOffered || isChoosing || CFishingGuideLayer::isInFishGuide())
        return;
    // The trade begins anew before the rebuild, which reads the trader's list. m_isTrading is true
    // already, so one endTrade() still closes it.
    trader.beginTrade();
    createFishBaitTradeCell(!m_searchKey.empty());
}

/// The barrel has grown, so that goods which didn't fit may do so now.
void CFishingBaitTradeLayer::onVipLevelUp(int, int)
{
    // Writes the label with the new maximum. If no count is running, the step added there is cut
    // back to the target at once, so the level itself stays.
    updateBaitLabel(0);
    enableAllCell();
}

// Closing

void CFishingBaitTradeLayer::startClosing()
{
    // Set before the animation starts, because buttons, back key and text field all ask for it
    // while the panel is still on screen.
    setWillClosed();
    getMask()->willClose();
    // With a "close" sequence the panel stays until completedAnimationSequenceNamed() reports its
    // end; without one it goes at once.
    if (m_animations && m_animations->hasSequence("close"))
        m_animations->runAnimationsForSequenceNamed("close");
    else
        close();
}

bool CFishingBaitTradeLayer::respondToBackBtn()
{
    // The back key first takes away the number panel, and only the next press closes the trade.
    // True is returned in each case, even when closing is already under way.
    if (childByTag(numberSelectTag))
        removeBaitSelectPanel();
    else if (!willBeClosed())
        startClosing();
    return true;
}

void CFishingBaitTradeLayer::completedAnimationSequenceNamed(const char* name)
{
    // The manager reports the end of other sequences here as well, and those must not close the
    // panel.
    if (std::string_view(name) != "close")
        return;
    // close() takes the panel from its parent, which may hold the last reference. This one keeps
    // the object alive for reopenBoost().
    const engine::Ref<Node> untilTheEnd = this;
    close();
    // Comes after close(), so the trade has ended and the bait is settled before the boost panel
    // opens.
    reopenBoost();
}

void CFishingBaitTradeLayer::close()
{
    // Ends the trade right away instead of leaving it to the destructor, which could run later if
    // something still holds the panel.
    confirmTrade();
    removeFromParent();
}

/// The player came for the bait that a boost lacked.
void CFishingBaitTradeLayer::reopenBoost()
{
    CFishingScene* const scene = CFishingScene::getInstance();
    const CFishingState* const cast = fishingContext().getFishingState();
    // Without a scene, a cast or a boost in progress there is nothing to go back to.
    if (!scene || !cast || !fishingContext().getIsFishBoosting())
        return;
    // Outside the net state the boost panel opens for the hook. In the net state it opens for the
    // float, but not while isNetFishing() holds.
    if (!fishing().isNetFishState())
        scene->showBoostSelectFishLayer(cast->getFishhook());
    else if (!fishing().isNetFishing())
        scene->showBoostSelectFishLayer(cast->getFishFloat());
}
