/*
 * Runs the barn window, which lists the goods of one tab in a table of large or small tiles and
 * lets the player choose what to sell. init loads the layout and builds the table, while onEnter
 * picks the view and the tab and fills the list. A change of tab or view ends in switchTab, which
 * has m_products refilled; the table callbacks read that array, so a cell index and an array index
 * mean the same goods. Closing takes two steps: willClose begins it, and close() runs once the
 * animation named close has ended.
 */
#include "Game/Goods/Barn/StoreLayer.h"

#include "Engine/Base/Array.h"
#include "Engine/Input/Touch.h"
#include "Engine/Input/Touches.h"
#include "Engine/Menu/Menu.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Text/Label.h"
#include "Framework/Audio/CAudioService.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/CLayoutManager.h"
#include "Framework/UI/MaskLayer.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/ServerStoredData.h"
#include "Game/Common/USER_PROPERTY_TYPE.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Goods/Barn/BarnController.h"
#include "Game/Goods/Barn/ProduceData.h"
#include "Game/Goods/Barn/StoreCellMini.h"
#include "Game/Goods/Barn/StoreListLayer.h"
#include "Game/Goods/GiftBox/CGiftBoxFreeGiftLayer.h"
#include "Game/Goods/LabBarn/LabBarnController.h"
#include "Game/Guides/Pointers/CArrowGuideLayer.h"
#include "Game/Guides/ShowMe/CTaskGuideLayer.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/HUD/InfoBar/CInfoBar.h"
#include "Game/Objects/Machines/LimitedProducts.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Alert/QMAlertWindow.h"
#include "Game/UI/Panel/ContainsTouch.h"
#include "Game/UI/Panel/SlideWindow.h"
#include "Game/UI/Text/ButtonCaptions.h"
#include "Game/UI/Text/CFontManager.h"
#include "Game/UI/Text/Captions.h"
#include "Game/UI/Text/CursorTextField.h"

#include <algorithm>
#include <iterator>
#include <string_view>

using engine::Label;
using engine::MenuItemSprite;
using engine::Node;
using engine::Point;
using engine::Size;
using engine::Sprite;

namespace
{
constexpr int panelRootTag = 1;
constexpr int tabCount = 10;
constexpr int barnButton = 5; ///< of the HUD
constexpr engine::Color3B titleColor{175, 241, 255};
constexpr const char* guideShownFlag = "barn_view2_totorial_showed";

Zentik::CGraphicsContext& graphics()
{
    return *getApp()->getGraphicsContext();
}

void tint(Node* node, const engine::Color3B& color)
{
    if (!node)
        return;
    if (auto* const colored = dynamic_cast<engine::ColorProtocol*>(node))
        colored->setColor(color);
    for (engine::Object* const child : *node->getChildren())
        tint(static_cast<Node*>(child), color);
}

Sprite* copyPicture(Node* picture)
{
    // A new sprite on the same frame leaves the original in its place in the button, so one
    // picture can serve for several looks. Anything that is not a sprite, null included, gives
    // null.
    const auto* const sprite = dynamic_cast<Sprite*>(picture);
    return sprite ? Sprite::create(sprite->getDisplayFrame()) : nullptr;
}
}

StoreLayer* StoreLayer::create(int itemId, const char* producer, int count)
{
    // The sale of a given item is opened from its cell in the large view, so the view is set
    // before the window is made, as init takes the number of columns from it.
    if (itemId > 0)
        barn().setBarnViewType(BarnViewClassic);
    StoreLayer* const window = engine::make<StoreLayer>();
    if (!window)
        return nullptr;
    // init does not look at these three; onEnter is the first to need them, to choose the tab and
    // open the sale. A null producer must not reach the string.
    window->m_pendingItemId = itemId;
    window->m_producer = producer ? producer : "";
    window->m_pendingCount = count;
    CTaskGuideLayer::dismiss();
    return window;
}

StoreLayer::StoreLayer() : m_products(engine::Array::create()) {}

StoreLayer::~StoreLayer()
{
    unloadTexture("storeUI");
}

// The parts

BarnController& StoreLayer::barn()
{
    return *controllers()->getBarnController();
}

engine::Node* StoreLayer::child(int tag) const
{
    return m_panelRoot ? m_panelRoot->childByTag(tag) : nullptr;
}

engine::MenuItemSprite* StoreLayer::button(int tag) const
{
    // Buttons sit one level deeper than the other parts, inside the menu. A missing menu, a
    // missing item or one of another type gives null, which the helpers below take as nothing to
    // do.
    const Node* const menu = child(TagMenu);
    return menu ? dynamic_cast<MenuItemSprite*>(menu->childByTag(tag)) : nullptr;
}

void StoreLayer::showIf(int tag, bool shown)
{
    if (Node* const node = child(tag))
        node->setVisible(shown);
}

void StoreLayer::showButtonIf(int tag, bool shown)
{
    if (Node* const item = button(tag))
        item->setVisible(shown);
}

void StoreLayer::markButton(int tag, bool selected)
{
    MenuItemSprite* const item = button(tag);
    if (!item)
        return;
    if (selected)
        item->selected();
    else
        item->unselected();
}

StoreCell* StoreLayer::cellOf(const ProduceData* goods) const
{
    // The index in m_products is also the index in the table. Goods that the present tab does not
    // list have a negative index and so give null.
    const int index = m_products->indexOf(goods);
    return m_table && index >= 0 ? dynamic_cast<StoreCell*>(m_table->cellAtIndex(static_cast<unsigned>(index)))
                                 : nullptr;
}

bool StoreLayer::init()
{
    if (!CPanel::init())
        return false;
    addMask();
    getMask()->setIsCloseButtonEnabled(false);
    // Sets m_columns, which the table below is created with.
    initTableViewCellSize();

    getApp()->getAudioService()->playEffect("panel_open.mp3");
    loadTextureSheet("storeUI.plist");
    engine::AnimationManager* animations = nullptr;
    Node* const panel = getApp()->getLayoutManager()->loadCCBILayout("storeUI_0.ccbi", this, &animations, true);
    if (!panel || !animations)
        return false;
    m_animationManager = animations;
    const Size& window = getContentSize();
    panel->setPosition(window.width / 2, window.height / 2);
    addChild(panel);
    setPanel(panel);
    m_panelRoot = panel->childByTag(panelRootTag);

    Node* const coins = child(TagCoins);
    if (!coins)
        return false;
    if (CInfoBar* const counter = CInfoBar::create(kPropertyCoins, 1))
    {
        counter->hideAddBtn();
        counter->setPosition(0, coins->getContentSize().height / 2);
        coins->addChild(counter);
    }

    // Goes before initMenu, which shows or hides the button to the other barn by the m_hasLabBarn
    // set here.
    initBarnSwitch();
    m_isLimitedReady = LimitedProducts::isReady();
    if (m_isLimitedReady)
        initLimitedList();
    if (!initMenu() || !initTextField())
        return false;

    Node* const holder = child(TagTable);
    if (!holder)
        return false;
    barn().initRecentSearchKeywords();
    barn().setSellingProductId(0);
    StoreListLayer* const table = StoreListLayer::create(this, holder->getContentSize(), m_columns);
    table->setStoreLayer(this);
    table->setPosition(graphics().adjustedX(5), 0);
    table->setDirection(engine::ScrollDirection::Vertical);
    table->setFillOrder(engine::FillOrder::TopDown);
    table->setupIndicators(true, {255, 251, 229, 200});
    table->setTableDelegate(this);
    holder->addChild(table);
    m_table = table;

    addBarnLabel();
    updateSearchBtnsVisible();
    if (auto* const hud = dynamic_cast<HUDLayer*>(GameScene::sharedInstance()->getHUDLayer()))
        setAppearPos(hud->getBtnPosition(barnButton));
    return true;
}

void StoreLayer::initBarnSwitch()
{
    m_hasLabBarn = LabBarnController::instance()->isUnlocked() && isOnHomeFarm();
    Node* const group = child(TagBarnSwitch);
    if (!group)
        return;
    enum
    {
        Menu = 1,
        Title = 2,
        DarkMenu = 3,
        Decoration = 4
    };
    for (const int tag : {DarkMenu, Decoration})
        if (Node* const part = group->childByTag(tag))
        {
            tint(part, {150, 150, 150});
            part->setVisible(isOnHomeFarm());
        }
    for (const int tag : {Menu, DarkMenu})
    {
        Node* const menu = group->childByTag(tag);
        if (auto* const item = menu ? dynamic_cast<engine::MenuItem*>(menu->childByTag(1)) : nullptr)
            item->setTarget({this, &StoreLayer::onTouchGotoLabBarn});
    }
    if (Node* const title = group->childByTag(Title))
    {
        const Size& size = title->getContentSize();
        const CFontManager::fontConfig font = CFontManager::shareFontManager()->getTabTitleFont(13);
        addCaption(title, Zentik::localized("ALERT_COINS_BARN_TITLE"), font, Point(size.width / 2, size.height / 2),
                   size.width);
    }
}

bool StoreLayer::initMenu()
{
    // The classic bar is required here because addSelectAllText looks into it without a check of
    // its own.
    if (!child(TagMenu) || !child(TagClassicBar))
        return false;
    CFontManager* const fonts = CFontManager::shareFontManager();
    if (MenuItemSprite* const all = button(ButtonFirstTab))
    {
        const CFontManager::fontConfig font = fonts->getTabTitleFont(13);
        const Size& size = all->getContentSize();
        Label* const label = addCaption(all, Zentik::localized("barn_tab1"), font,
                                        Point(size.width / 2, 0.4f * size.height), size.width);
        // Undoes the width scale that the label inherits from its button: at 0.8 the label gets
        // 1.25, and together they make 1.
        label->setScale(1 / all->getScaleX());
        label->setZOrder(1); // in front of the pictures that the tab gets later
    }
    for (const int tag : {ButtonHelp, ButtonClearSearch, ButtonSearchHistory})
        menuItemSelected(button(tag));

    if (MenuItemSprite* const sell = button(ButtonSell))
    {
        if (Sprite* const pressed = copyPicture(sell->getNormalImage()))
        {
            pressed->setColor({150, 150, 150});
            sell->setSelectedImage(pressed);
        }
        if (Sprite* const grey = copyPicture(sell->getNormalImage()))
        {
            grey->setGrayMode(true);
            grey->setOpacity(150);
            sell->setDisabledImage(grey);
        }
        const CFontManager::fontConfig font = fonts->getButtonFont(13);
        m_sellCaption = menuItemAddFontAndSelected("sellall_button", font.fontFile, font.size, sell, false, false);
    }
    showButtonIf(ButtonLabBarn, m_hasLabBarn);
    addSelectAllText();
    setSortMethod(barn().getBarnViewSortMethod());
    showViewButtons();
    markButton(ButtonSortDirection, !barn().isBarnSortAscending());
    return true;
}

void StoreLayer::addSelectAllText()
{
    Node* const holder = child(TagClassicBar)->childByTag(TagSelectAllText);
    if (!holder)
        return;
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getCheckBoxTextFont();
    Label* const label =
        Label::create(Zentik::localized("selectall_text"), font.fontFile, graphics().adjustedFontSize(13));
    label->setColor(font.color);
    label->setAnchorPoint({0, 0.5f});
    label->setPosition(0, 0.6f * holder->getContentSize().height);
    holder->addChild(label);
}

void StoreLayer::showViewButtons()
{
    const bool isMini = barn().getBarnViewType() != BarnViewClassic;
    showButtonIf(ButtonClassicView, true);
    showButtonIf(ButtonMiniView, true);
    markButton(ButtonClassicView, !isMini);
    markButton(ButtonMiniView, isMini);
}

void StoreLayer::addBarnLabel()
{
    CFontManager::fontConfig font = CFontManager::shareFontManager()->getTabTitleFont(13);
    font.color = titleColor;
    addCaption(child(TagTitle), std::string(Zentik::localized("barn_title")) + "/", font,
               engine::HorizontalAlignment::Right);
}

void StoreLayer::setBarnSubLabelString(int tab)
{
    Node* const holder = child(TagTabName);
    if (!holder)
        return;
    // Without this, the names of visited tabs would pile up in the holder. The text keys count
    // from 1, so tab 0 is barn_tab1.
    holder->removeAllChildren();
    CFontManager::fontConfig font = CFontManager::shareFontManager()->getBodyTextFont(false);
    font.color = titleColor;
    addCaption(holder, Zentik::localized(("barn_tab" + std::to_string(tab + 1)).c_str()), font,
               engine::HorizontalAlignment::Left);
}

// Coming and going

void StoreLayer::onEnter()
{
    CPanel::onEnter();
    setPreTouchOrder(1);
    startTouches(this, false);

    // The producer counts once: it is read before the clear, and a later onEnter no longer sees
    // it. The view is applied before the tab is filled, because it decides the columns and the
    // cell size.
    const int tab = chooseTabByProducer();
    m_producer.clear();
    switchBarnView();
    switchTab(tab);

    getApp()->getEventCenter()->sigStoreProductChanged.connect(this, &StoreLayer::onStoreProductChanged);
    GameScene::sharedInstance()->removeLoading();
    if (m_searchField)
        m_searchField->setDelegate(this);
    m_animationManager->setDelegate(this);
    m_animationManager->runAnimationsForSequenceNamed("idle");

    m_isLimitedReady = LimitedProducts::isReady();
    const bool hasLimitedTab = m_isLimitedReady || LimitedProducts::isInBarnTipPeriod();
    showButtonIf(ButtonLimitedTab, hasLimitedTab);
    const Node* const icons = child(TagTabIcons);
    if (Node* const icon = icons ? icons->childByTag(limitedTab) : nullptr)
        icon->setVisible(hasLimitedTab);
    updateLeftTime();
    schedule({this, &StoreLayer::updateLeftTime}, 0.5f);
    willShow();
}

void StoreLayer::onExit()
{
    // Takes back what onEnter set up, so that no delegate, timer, touch or signal calls a window
    // that is off the stage. An open question about leaving goes as well.
    if (m_searchField)
        m_searchField->setDelegate(nullptr);
    m_animationManager->setDelegate(nullptr);
    unschedule({this, &StoreLayer::updateLeftTime});
    stopTouches(this);
    getApp()->getEventCenter()->sigStoreProductChanged.disconnect(this);
    if (m_leaveAlert)
        m_leaveAlert->removeFromParent();
    removeChildByTag(OverlayConfirmation);
    CPanel::onExit();
}

void StoreLayer::close()
{
    // Holds a reference for the length of the call, so that closeStoreLayer can let go of the
    // window without destroying it before doCloseReturn has run.
    const engine::Ref<StoreLayer> self(this);
    GameScene::sharedInstance()->closeStoreLayer(true);
    barn().doCloseReturn();
}

bool StoreLayer::respondToBackBtn()
{
    onCloseButton(nullptr);
    return true;
}

void StoreLayer::completedAnimationSequenceNamed(const char* name)
{
    // The end of another animation, such as the idle one started by onEnter, must not close the
    // window. The null check comes first because a string_view cannot be built from null.
    if (name && std::string_view(name) == "close")
        close();
}

bool StoreLayer::ccTouchBegan(engine::Touch* touch, engine::Event*)
{
    m_touchPoint = touch->getLocation();
    return true;
}

void StoreLayer::ccTouchEnded(engine::Touch* touch, engine::Event*)
{
    Node* const history = button(ButtonSearchHistory);
    if (history && history->isVisible() && !containsTouchLocation(touch, history))
        closeHistoryMenu();
}

engine::MenuHandler StoreLayer::onResolveCCBCCMenuItemSelector(engine::Object*, const char* name)
{
    static constexpr struct
    {
        std::string_view name;
        void (StoreLayer::*handler)(engine::Object*);
    } handlers[] = {{"onTouchClose", &StoreLayer::onCloseButton},
                    {"onTouchTab", &StoreLayer::onTabButton},
                    {"onTouchSelectAll", &StoreLayer::onSelectAll},
                    {"onTouchSwitchView", &StoreLayer::onSwitchView},
                    {"onTouchOK", &StoreLayer::onMenuItemSellAll},
                    {"onStartMenuButton", &StoreLayer::onStartMenuButton},
                    {"onSortButton", &StoreLayer::onSortButton},
                    {"onTouchSearch", &StoreLayer::onTouchSearch},
                    {"onClearSearch", &StoreLayer::onTouchClearSearch},
                    {"onTouchHelpTips", &StoreLayer::onTouchTipsHelp},
                    {"onTouchGotoLabBarn", &StoreLayer::onTouchGotoLabBarn}};
    // The layout names its handlers by text. A name missing from the table yields an empty
    // handler, so a new button in the layout needs its line above.
    const auto* const found = std::ranges::find(handlers, std::string_view(name), [](const auto& h) { return h.name; });
    return found == std::end(handlers) ? engine::MenuHandler() : engine::MenuHandler(this, found->handler);
}

// Tabs

void StoreLayer::setCurrentTab(int tab)
{
    m_currentTab = tab;
    barn().setCurrentTab(tab);
}

int StoreLayer::chooseTabByProducer()
{
    if (m_pendingItemId)
        return BarnCategoryAll;
    // The position in tabNames is the tab number: a producer equal to the entry at index 2 opens
    // tab 2. Without a match, the tab last given to the controller by setCurrentTab is used.
    const auto* const found = std::ranges::find(tabNames, m_producer);
    return found == std::end(tabNames) ? barn().getCurrentTab() : static_cast<int>(found - tabNames);
}

void StoreLayer::reloadTab()
{
    if (m_currentTab < 0 || m_currentTab >= tabCount)
        return;
    const int tab = m_currentTab;
    // With -1, switchTab takes the same tab for a new one, so the goods are fetched again and the
    // list starts at its top. It also keeps updateTabsStatus from restoring a previous tab.
    m_currentTab = -1;
    switchTab(tab);
}

void StoreLayer::switchTab(int tab)
{
    const bool isReady = LimitedProducts::isReady();
    const bool isAnnouncing = LimitedProducts::isInBarnTipPeriod();
    if (tab == limitedTab && !isReady && !isAnnouncing)
        tab = BarnCategoryAll;

    const Node* const icons = child(TagTabIcons);
    // Tab 0 has a caption instead of an icon, so the count starts at 1. Child 0 of an icon is the
    // plain look and child 1 the chosen one: on tab 3, icon 3 shows child 1 and icon 4 shows child
    // 0.
    for (int i = 1; icons && i < tabCount; ++i)
        if (const Node* const icon = icons->childByTag(i))
            for (const int isChosen : {0, 1})
                if (Node* const look = icon->childByTag(isChosen))
                    look->setVisible(isChosen == (i == tab));

    const bool isNewTab = tab != m_currentTab;
    if (isNewTab)
    {
        // Needs the old number, so it must run before setCurrentTab overwrites it.
        updateTabsStatus(tab, m_currentTab);
        setCurrentTab(tab);
        setBarnSubLabelString(tab);
        m_products->removeAll();
        prepareStoreData();
        if (m_selectAllChecked)
            refreshSelectAllWhenSwitchTable();
    }
    const bool canSearch = tab == BarnCategoryAll;
    showIf(TagSearch, canSearch);
    showButtonIf(ButtonSearchHistory, canSearch);
    updateSearchBtnsVisible();
    updateMessageLabel();

    if (m_table)
    {
        // Read before the reload, which may move the list. A new tab opens at the smallest offset,
        // the top of a list filled from the top down; the same tab keeps its place as far as
        // calculateContentOffset allows.
        const Point offset = m_table->getContentOffset();
        m_table->setColumns(m_columns);
        m_table->reloadData();
        m_table->setContentOffset(isNewTab ? Point(0, m_table->getMinContainerOffset().y)
                                           : calculateContentOffset(offset));
    }
    // Stays set through the reload above, so that tableCellAtIndex can match it against the goods.
    // Once it is 0, cells made later, as by scrolling, open no sale panel.
    m_pendingItemId = 0;
    updateSelect(false);

    hideControlsOfGoods(tab == limitedTab);
    showIf(TagLimitedTime, tab == limitedTab && isReady);
    showIf(TagLimitedList, tab == limitedTab && (isReady || isAnnouncing));
    showIf(TagLimitedInfo, tab == limitedTab);
    if (tab == limitedTab && isAnnouncing)
        LimitedProducts::addBarnTip(child(TagLimitedList));
}

/// The tab for limited products has neither sorting nor views nor a selection.
void StoreLayer::hideControlsOfGoods(bool hidden)
{
    // A second hide in a row would find the controls already hidden and record that, losing the
    // state to bring back.
    if (hidden == m_areControlsHidden)
        return;
    m_areControlsHidden = hidden;
    static constexpr int tags[] = {ButtonMiniView,  ButtonClassicView, ButtonSortDirection, ButtonSortMethod,
                                   ButtonSelectAll, TagMiniBar,        TagClassicBar};
    unsigned bit = 1;
    // Each control found takes the next bit, in the order of the list. With all seven present, the
    // small view records 1 + 2 + 4 + 8 + 32 = 47: both view buttons, both sort buttons and the
    // mini bar. An absent control uses no bit, so the same controls must exist when they are shown
    // again.
    for (const int tag : tags)
    {
        Node* const control = button(tag) ? button(tag) : child(tag);
        if (!control)
            continue;
        if (!hidden)
            control->setVisible(m_shownControls & bit);
        else
        {
            m_shownControls = control->isVisible() ? m_shownControls | bit : m_shownControls & ~bit;
            control->setVisible(false);
        }
        bit <<= 1;
    }
}

void StoreLayer::updateTabsStatus(int tab, int previousTab)
{
    // The disabled picture holds a tab's plain look and the selected picture its chosen look. The
    // normal picture is replaced by a copy of one of them, so the look does not depend on the
    // selected state alone.
    if (MenuItemSprite* const previous = previousTab >= 0 ? button(ButtonFirstTab + previousTab) : nullptr)
    {
        previous->setNormalImage(copyPicture(previous->getDisabledImage()));
        previous->unselected();
    }
    if (MenuItemSprite* const current = button(ButtonFirstTab + tab))
    {
        current->setNormalImage(copyPicture(current->getSelectedImage()));
        current->selected();
    }
}

void StoreLayer::updateMessageLabel()
{
    auto* const label = dynamic_cast<Label*>(child(TagMessage));
    const bool isEmpty = !m_products->count();
    const bool hasMessage = label && isEmpty && m_currentTab != limitedTab;
    showIf(TagMessage, hasMessage);
    showIf(TagMessageGround, hasMessage);
    if (m_currentTab == limitedTab)
        return;
    if (hasMessage)
    {
        const CFontManager::fontConfig font = CFontManager::shareFontManager()->getBodyTextFont(false);
        label->setFontName(font.fontFile);
        label->setFontSize(static_cast<float>(font.size));
        label->setString(m_hasNoMatch ? Zentik::localized("BARN_CURRENT_FIND_NOTHING")
                                      : GameUtil::getWrapedUTF8String(Zentik::localized("barn_there_is_no"), 0, 40));
    }
    // Counts for one message only, so that an empty list shown after a failed search gets the
    // usual text again.
    m_hasNoMatch = false;
    const Node* const bar = child(TagMiniBar);
    if (Node* const part = bar ? bar->childByTag(TagMiniBarGoods) : nullptr)
        part->setVisible(!isEmpty);
}

void StoreLayer::onTabButton(engine::Object* sender)
{
    if (isGuiding() || (m_historyMenu && m_historyMenu->getIsShowed()))
        return;
    // Tab buttons are tagged in a row from ButtonFirstTab, so ButtonFirstTab + 3 is tab 3. Tags
    // outside the ten tabs are ignored.
    const int tab = static_cast<Node*>(sender)->getTag() - ButtonFirstTab;
    if (tab < 0 || tab >= tabCount)
        return;
    playClick();
    if (tab != m_currentTab)
        switchTab(tab);
    else
        markButton(ButtonFirstTab + tab, true); // The press has taken its mark away.
}

// Views

void StoreLayer::initTableViewCellSize()
{
    const bool isMini = barn().getBarnViewType() == BarnViewMini;
    m_columns = isMini ? 6 : 3;
    m_cellSize = Size(graphics().adjustedScale(154), graphics().adjustedScale(101));
    // Small cells are measured as shares of the large one: 154 by 101 becomes 75 by 62 before
    // adjustment. Six of them take 450 across, against 462 for three large ones.
    if (isMini)
        m_cellSize = Size(m_cellSize.width * 75 / 154, m_cellSize.height * 62 / 101);
}

void StoreLayer::switchBarnView()
{
    const Node* const holder = child(TagTable);
    if (!holder || !m_table)
        return;
    const BarnViewType view = barn().getBarnViewType();
    if (view == m_appliedView)
        return;
    m_appliedView = view;
    const bool isMini = view == BarnViewMini;
    const Size& size = holder->getContentSize();
    showIf(TagClassicBar, !isMini);
    showIf(TagMiniBar, isMini);
    // The small view leaves 2/101 of the height free below the list and as much above it: with a
    // holder 303 high, the list is 291 high and starts at 6.
    m_table->setViewSize(isMini ? Size(size.width, size.height * 97 / 101) : size);
    m_table->setPositionY(isMini ? size.height * 2 / 101 : 0);
    // The cross on a chosen tile reaches over its edge.
    m_table->setCellsOffset(isMini ? Point(graphics().adjustedX(8), graphics().adjustedY(10)) : Point());
    showButtonIf(ButtonSortDirection, isMini);
    showButtonIf(ButtonSortMethod, isMini);
    showButtonIf(ButtonSelectAll, !isMini);
    if (isMini)
        m_selectAllChecked = false; // Small tiles have no box that would tell.
    initTableViewCellSize();
    // Must follow initTableViewCellSize, since the reload hands m_columns to the table and the
    // table asks for m_cellSize.
    reloadTab();
}

void StoreLayer::onSwitchView(engine::Object* sender)
{
    const int tag = sender ? static_cast<Node*>(sender)->getTag() : ButtonMiniView;
    if (!isGuiding())
    {
        ServerStoredData* const flags = ServerStoredData::instance();
        // The arrow appears at the first change to the small view and not again. Opening the help
        // sets the same flag, so a player who has already read it gets no arrow.
        if (tag == ButtonMiniView && barn().getBarnViewType() != BarnViewMini &&
            !flags->getBoolForKey(guideShownFlag, false))
        {
            showArrowGuideLayer();
            flags->setBoolForKey(guideShownFlag, true);
        }
        barn().setBarnViewType(tag == ButtonMiniView ? BarnViewMini : BarnViewClassic);
        switchBarnView();
    }
    // Runs during a guide too, when the view stays as it is, so that the marks on the two buttons
    // match the view again after the press.
    showViewButtons();
}

void StoreLayer::showArrowGuideLayer()
{
    MenuItemSprite* const help = button(ButtonHelp);
    CArrowGuideLayer* const guide = help ? CArrowGuideLayer::create(help) : nullptr;
    if (!guide)
        return;
    guide->setArrowRotation(90);
    addChild(guide, 0, OverlayGuide);
}

void StoreLayer::onTouchTipsHelp(engine::Object*)
{
    playClick();
    showSlides("Guide_StoreBARN.ccbi", {Zentik::localized("totorial_barn1_title")});
    ServerStoredData::instance()->setBoolForKey(guideShownFlag, true);
    removeChildByTag(OverlayGuide);
}

void StoreLayer::onTouchGotoLabBarn(engine::Object*)
{
    if (!isOnHomeFarm())
        return;
    willClose();
    barn().setCloseReturnHandler(0);
    CGiftBoxFreeGiftLayer::resetReopenKitchenOrBeautyShop();
    LabBarnController::instance()->setOpenFromMap(false);
    GameScene::sharedInstance()->showLabBarnLayer();
}

// The list

engine::Size StoreLayer::cellSizeForTable(engine::TableView*)
{
    return m_cellSize;
}

unsigned StoreLayer::numberOfCellsInTableView(engine::TableView*)
{
    return static_cast<unsigned>(m_products->count());
}

engine::TableViewCell* StoreLayer::tableCellAtIndex(engine::TableView* table, unsigned index)
{
    const auto goods = dynamic_cast<ProduceData*>(m_products->objectAtIndex(static_cast<int>(index)));
    if (!goods)
        return nullptr;

    StoreCell* const cell = makeCell(table->dequeueCell());
    if (!cell)
        return nullptr;
    // The goods must be set first, because the calls after this one work from them. A cell from
    // the queue still holds its former goods until then.
    cell->setStoreData(goods);
    cell->checkSellBtnDisplay();
    cell->startDownloadCall();
    cell->updateSelect();

    // By the time the timer fires, switchTab has set m_pendingItemId to 0, so the cell itself is
    // remembered. m_pendingCount stays until openSellPanel has used it.
    if (m_pendingItemId > 0 && m_pendingItemId == goods->getId())
    {
        m_saleCell = cell;
        scheduleOnce({this, &StoreLayer::openSellPanel}, 0.5f);
    }
    return cell;
}

/// The old one, if it is of the present view.
StoreCell* StoreLayer::makeCell(engine::TableViewCell* old)
{
    const bool isClassic = barn().getBarnViewType() == BarnViewClassic;
    // After a change of view the table may still hand out cells of the other kind; those are
    // refused and a fresh one is made. A null cell leads to a new one as well.
    if (auto* const cell = dynamic_cast<StoreCell*>(old); cell && cell->isClassicalStoreCell() == isClassic)
        return cell;
    return isClassic ? StoreCell::create(this) : StoreCellMini::create(this);
}

void StoreLayer::openSellPanel(float)
{
    if (m_saleCell)
        m_saleCell->openSellItemLayer(m_pendingCount, true);
    m_saleCell = nullptr;
    m_pendingCount = 0;
}

engine::Point StoreLayer::calculateContentOffset(const engine::Point& offset)
{
    // When the count after a removal divides evenly by the columns, the last row has gone. With 3
    // columns, going from 19 goods to 18 drops row 7, so the offset grows by one cell height.
    Point place(0, offset.y);
    // The rows that stay must not move when the last one goes.
    if (m_needResetOffset && m_products->count() % m_columns == 0)
        place.y += m_cellSize.height;
    m_needResetOffset = false;
    // A list shorter than the view can have its smallest offset above its largest. std::clamp
    // needs its bounds in order, so the upper one is raised to the lower, and such a list stays at
    // its top.
    const float lowest = m_table->getMinContainerOffset().y;
    place.y = std::clamp(place.y, lowest, std::max(lowest, m_table->getMaxContainerOffset().y));
    return place;
}

// Leaving

void StoreLayer::onCloseButton(engine::Object*)
{
    // A question that is already open blocks a second one. The back button comes through here too,
    // so neither way drops a choice unasked.
    if (isGuiding() || willBeClosed() || m_leaveAlert)
        return;
    if (m_chosen.empty())
        return willClose();
    const bool isMini = barn().getBarnViewType() == BarnViewMini;
    m_leaveAlert = QMAlertWindow::Show(OverlayLeaveAlert, Zentik::localized("barn_cancel_sell"), this, "yes_button",
                                       "no_button", isMini ? "no_button" : "BARN_GOTO_NEWVIEW");
}
