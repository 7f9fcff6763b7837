/*
 * Builds the gift box window from its layout, switches its tabs and sends button presses to the
 * right place. The chosen tab and the search state live in the shared gifts() service, so a
 * handler changes the service first, then calls setMenuTab for the look of the tabs and
 * reloadGiftTable for the list. init has to succeed before the other methods run, since they use
 * the tabs and the list view without checking them. onEnter and onExit tie the search field to the
 * window and release it again.
 */
#include "Game/Goods/GiftBox/CGiftBoxFreeGiftLayer.h"

#include "Engine/Menu/Menu.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/UI/CLayoutManager.h"
#include "Framework/UI/MaskLayer.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Goods/GiftBox/CGiftBoxLayerImp.h"
#include "Game/Goods/GiftBox/CGiftService.h"
#include "Game/Goods/GiftBox/GiftBoxTipsLayerData.h"
#include "Game/Guides/CGuideService.h"
#include "Game/Guides/ShowMe/CTaskGuideLayer.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/HUD/HUDTag.h"
#include "Game/Houses/BeautyShop/BeautyShopController.h"
#include "Game/Houses/Kitchen/KitchenController.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Fx/FX.h"
#include "Game/UI/Text/ButtonCaptions.h"
#include "Game/UI/Text/CFontManager.h"
#include "Game/UI/Text/Captions.h"
#include "Game/UI/Text/CursorTextField.h"
#include "Game/UI/Tip/CScrollTipsLayer.h"
#include "Game/UI/Widget/MenuItemLabelImage.h"
#include "engine-additions/CustomColumnTableView.h"

using engine::MenuItemSprite;
using engine::Node;
using engine::Sprite;

namespace
{
// Negative, so it cannot be mistaken for an item id; the id >= 0 tests in init pass it by.
constexpr int openNewGifts = -100;

/// In the layout.
enum Tag
{
    TagList = 3,
    TagTypeDescription = 4,
    TagMenu = 10
};

/// In its menu, and what the window adds to it.
enum Button
{
    ButtonClose = 0,
    ButtonTradeAll = 1,
    // A tab's index is its tag less this one, and chooseTab uses that index as a GIFT_TYPE: tag 13
    // is tab 2. Up to ButtonLastTab there are six tags, one for each entry of m_tabs.
    ButtonFirstTab = 11,
    ButtonLastTab = 16,
    ButtonTips = 17,
    ButtonSendGift = 19
};

constexpr engine::Color3B captionColor{175, 241, 255};
constexpr engine::Color3B chosenCaptionColor{38, 103, 139};
}

CGiftBoxFreeGiftLayer* CGiftBoxFreeGiftLayer::createBox(int id, AreaBase* target)
{
    auto* const window = new CGiftBoxFreeGiftLayer;
    return engine::autoreleased(window, window->init(id, target));
}

CGiftBoxFreeGiftLayer* CGiftBoxFreeGiftLayer::create()
{
    return createBox(-1, nullptr);
}

engine::Scene* CGiftBoxFreeGiftLayer::scene(int id, AreaBase*)
{
    engine::Scene* const scene = engine::Scene::create();
    CGiftBoxFreeGiftLayer* const window = create();
    // The caller gets a scene in either case, an empty one if the window could not be made.
    if (!window)
        return scene;
    scene->addChild(window);
    if (id >= 0)
    {
        gifts().moveToFirstById(std::to_string(id));
        window->getGiftBoxView()->setSelectItem(std::to_string(id));
    }
    return scene;
}

CGiftBoxFreeGiftLayer::CGiftBoxFreeGiftLayer() : CBaseLayer("CGiftBoxLayer")
{
    for (const char* const sheet : {"shopUI.plist", "Tree_Wharehouse.plist", "general.plist"})
        loadTextureSheet(sheet);
    // The flag belongs to the shared service and outlives the window, so a search from an earlier
    // visit must not carry over into this one.
    gifts().setSearching(false);
}

CGiftBoxFreeGiftLayer::~CGiftBoxFreeGiftLayer()
{
    // The view was given a pointer to this window. Left to the member's own destruction, it would
    // go only after the textures below are unloaded.
    m_imp.reset();
    unloadTexture("shopUI");
    unloadTexture("Tree_Wharehouse");
}

bool CGiftBoxFreeGiftLayer::init(int id, AreaBase* target)
{
    if (!CBaseLayer::init())
        return false;
    addMask();
    getMask()->setIsCloseButtonEnabled(false);
    loadTextureSheet("giftBox_bk.plist");
    // The window is passed along to resolve names: the layout's buttons get onMenuPressed through
    // onResolveCCBCCMenuItemSelector.
    Node* const panel = getApp()->getLayoutManager()->loadCCBILayout("GiftBox.ccbi", this, nullptr, true);
    if (!panel)
        return false;
    panel->setPosition(getContentSize().width / 2, getContentSize().height / 2);
    addChild(panel);
    // Must come before the layout's nodes are looked up, because getLayerMenu and the getters like
    // it return null without a panel.
    setPanel(panel);

    auto* const menu = dynamic_cast<engine::Menu*>(getLayerMenu());
    for (size_t i = 0; menu && i < m_tabs.size(); ++i)
        m_tabs[i] = dynamic_cast<MenuItemSprite*>(menu->childByTag(ButtonFirstTab + static_cast<int>(i)));
    // Also catches a missing menu, as the loop above then leaves all tabs null. That is why menu
    // can be used further down without a check.
    for (const auto& tab : m_tabs)
        if (!tab)
            return false;
    // The first call makes m_imp, which the rest of the class uses directly.
    if (!getGiftBoxView()->init())
        return false;
    initSearch();
    addTabCaptions();

    // The type is set before initNewGiftTip, which decides by it whether the badge is visible.
    if (id >= 0)
        gifts().setCurrentGiftType(GIFT_TYPE_ALL);
    initNewGiftTip();
    setMenuTab();
    menu->setZOrder(1);

    // With -1 neither branch runs and the tab stays as the service has it. For the new gifts the
    // type changes only after the badge was made, and the second setMenuTab hides that badge.
    if (id == openNewGifts)
    {
        gifts().setCurrentGiftType(GIFT_TYPE_NEW);
        setMenuTab();
        m_imp->reloadGiftTable(true);
    }
    else if (id >= 0)
    {
        const std::string gift = std::to_string(id);
        // The gift is moved and selected before the reload, so that the table is filled in the new
        // order. The highlight follows in onEnter.
        gifts().moveToFirstById(gift);
        m_imp->setSelectItem(gift);
        m_imp->setTargetAreaBase(target);
        m_imp->reloadGiftTable(true);
    }

    if (auto* const hud = dynamic_cast<HUDLayer*>(GameScene::sharedInstance()->getHUDLayer()))
        setAppearPos(hud->getBtnPosition(HUDTag::giftBox));
    // Zero is what clears the guide's item, so an id of 0 must not count as a match.
    if (id > 0 && id == CTaskGuideLayer::getCurrentGuideItemID())
        CTaskGuideLayer::setCurrentGuideItemID(0);
    return true;
}

void CGiftBoxFreeGiftLayer::addTabCaptions()
{
    constexpr const char* captions[] = {"giftbox_tab_all", "giftbox_tab_new"};
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getTabTitleFont(11);
    const float stretch = m_tabs[0]->getScaleX();
    for (size_t i = 0; i < m_captions.size(); ++i)
    {
        m_captions[i] =
            menuItemAddFontAndSelected(captions[i], font.fontFile, font.size, m_tabs[i].get(), false, false);
        // The tab is stretched sideways and its children with it, so the caption gets the inverse:
        // a stretch of 1.25 gives 0.8.
        m_captions[i]->setScaleX(1 / stretch);
        markCaption(static_cast<int>(i), false);
    }

    constexpr const char* icons[] = {"panelui_barn.png", "panelui_box.png", "store_Trees.png", "store_Special.png"};
    const float height = 0.7f * m_tabs[0]->getContentSize().height;
    for (size_t i = 0; i < std::size(icons); ++i)
    {
        // Icons begin where the captions end: icon 0 goes on tab 2 and icon 3 on tab 5.
        MenuItemSprite* const tab = m_tabs[i + m_captions.size()].get();
        Sprite* const icon = getApp()->getTextureManager()->spriteWithFrameNameSafe(icons[i]);
        // The icon takes 70% of the tab's height. On a tab 100 high, an icon of 140 gets the scale
        // 0.5; if the tab is stretched by 1.25, its horizontal scale becomes 0.4.
        const float scale = height / icon->getContentSize().height;
        icon->setScaleX(scale / tab->getScaleX());
        icon->setScaleY(scale);
        icon->setPosition(tab->getContentSize().width / 2, tab->getContentSize().height / 2);
        tab->addChild(icon);
    }
}

// The layout's nodes

Node* CGiftBoxFreeGiftLayer::getLayerMenu()
{
    return getPanel() ? getPanel()->childByTag(TagMenu) : nullptr;
}

Node* CGiftBoxFreeGiftLayer::getGiftListViewNode()
{
    return getPanel() ? getPanel()->childByTag(TagList) : nullptr;
}

Node* CGiftBoxFreeGiftLayer::getGiftTypeDescNode()
{
    return getPanel() ? getPanel()->childByTag(TagTypeDescription) : nullptr;
}

Node* CGiftBoxFreeGiftLayer::getCloseMenuItem()
{
    Node* const menu = getLayerMenu();
    return menu ? menu->childByTag(ButtonClose) : nullptr;
}

CGiftBoxLayerImp* CGiftBoxFreeGiftLayer::getGiftBoxView()
{
    if (!m_imp)
        m_imp = std::make_unique<CGiftBoxLayerImp>(this);
    return m_imp.get();
}

void CGiftBoxFreeGiftLayer::setTradeAllMenu(MenuItemLabelImage* item)
{
    m_tradeAllMenu = item;
}

engine::MenuHandler CGiftBoxFreeGiftLayer::getMenuHandler()
{
    return {this, &CGiftBoxFreeGiftLayer::onMenuPressed};
}

engine::MenuHandler CGiftBoxFreeGiftLayer::onResolveCCBCCMenuItemSelector(engine::Object*, const char* name)
{
    // Any other name in the layout gets an empty handler.
    return std::string_view(name) == "menuCallback" ? getMenuHandler() : engine::MenuHandler();
}

engine::ControlHandler CGiftBoxFreeGiftLayer::onResolveCCBCCControlSelector(engine::Object*, const char*)
{
    return {};
}

// Tabs

void CGiftBoxFreeGiftLayer::onMenuPressed(engine::Object* sender)
{
    // Presses that arrive while the window is already closing are dropped.
    if (willBeClosed() || !sender)
        return;
    playClick();
    const int tag = static_cast<Node*>(sender)->getTag();
    if (tag >= ButtonFirstTab && tag <= ButtonLastTab)
        return chooseTab(tag - ButtonFirstTab);
    switch (tag)
    {
    case ButtonClose:
        // Read in onExit, which calls doCloseReturn only if this was set.
        m_callsCloseReturn = true;
        return onMenuItemClose(sender);
    case ButtonTradeAll:
        gifts().tradeAll();
        return m_imp->reloadGiftTable(false);
    case ButtonTips:
        if (CScrollTipsLayer* const tips = createGiftBoxTipsLayer())
            addChild(tips);
        return;
    case ButtonSendGift:
        return GameScene::sharedInstance()->showSendGiftLayer(0);
    default:
        return;
    }
}

void CGiftBoxFreeGiftLayer::chooseTab(int tab)
{
    // A search covers the tab of all gifts, so a move to another tab ends it, while a press on
    // that tab keeps it.
    if (tab != GIFT_TYPE_ALL)
        cancelSearch();
    // Only the look of the button is set again; the list is not reloaded and keeps its scroll
    // position.
    if (tab == gifts().getCurrentGiftType())
        return m_tabs[tab]->selected();

    if (CustomColumnTableView* const table = m_imp->getGiftListView())
        table->stopScrolling();
    // Asks for the tab being left, so it must stand before setCurrentGiftType. New gifts are
    // cleared on leaving their tab, not on opening it.
    if (gifts().getCurrentGiftType() == GIFT_TYPE_NEW)
        gifts().clearNewGift(true);
    gifts().setCurrentGiftType(static_cast<GIFT_TYPE>(tab));
    if (!gifts().getIsSearching() || tab != GIFT_TYPE_ALL)
        closeHistoryMenu();
    setMenuTab();
    m_imp->reloadGiftTable(true);
}

// Unlike chooseTab, this reloads even if the tab is already chosen and leaves the search as it is.
// The search code relies on that, because the contents change there while the tab may not.
void CGiftBoxFreeGiftLayer::showAllGift()
{
    if (willBeClosed())
        return;
    playClick();
    gifts().setCurrentGiftType(GIFT_TYPE_ALL);
    setMenuTab();
    m_imp->reloadGiftTable(true);
}

void CGiftBoxFreeGiftLayer::setMenuTab()
{
    m_imp->updateGiftTypeLabel();
    selectMenuTab();
}

void CGiftBoxFreeGiftLayer::selectMenuTab()
{
    const int chosen = gifts().getCurrentGiftType();
    for (int tab = 0; tab < static_cast<int>(m_tabs.size()); ++tab)
    {
        if (tab == chosen)
            m_tabs[tab]->selected();
        else
            m_tabs[tab]->unselected();
        markCaption(tab, tab == chosen);
    }
    // Nothing here shows the badge again on leaving the tab; initNewGiftTip does that when it is
    // called.
    if (m_newGiftBadge && chosen == GIFT_TYPE_NEW)
        m_newGiftBadge->setVisible(false);
}

void CGiftBoxFreeGiftLayer::markCaption(int tab, bool isChosen)
{
    // Tabs 2 to 5 carry icons instead of captions and are passed over, so selectMenuTab can call
    // this for every tab.
    if (tab < static_cast<int>(m_captions.size()) && m_captions[tab])
        setLetterColor(*m_captions[tab], isChosen ? chosenCaptionColor : captionColor);
}

void CGiftBoxFreeGiftLayer::initNewGiftTip()
{
    constexpr int badgeTag = 30;
    const int count = static_cast<int>(gifts().getGiftIdListByType(GIFT_TYPE_NEW).size());
    MenuItemSprite* const tab = m_tabs[GIFT_TYPE_NEW].get();
    // The badge is made once, at the first call that finds new gifts. Later calls reuse it and
    // change only its number and visibility.
    if (!m_newGiftBadge && count > 0)
    {
        Sprite* const badge = FX::createMsgNumTip(count);
        badge->setPosition(0.88f * tab->getContentSize().width, 0.88f * tab->getContentSize().height);
        badge->setScaleX(1 / tab->getScaleX());
        tab->addChild(badge, 0, badgeTag);
        m_newGiftBadge = badge;
    }
    if (!m_newGiftBadge)
        return;
    // With three new gifts, the badge shows 3 on any tab but their own; with none, an existing
    // badge is hidden.
    m_newGiftBadge->setVisible(count > 0 && gifts().getCurrentGiftType() != GIFT_TYPE_NEW);
    if (m_newGiftBadge->isVisible())
        FX::setMsgNumTip(m_newGiftBadge.get(), count);
}

// Coming and going

void CGiftBoxFreeGiftLayer::onEnter()
{
    if (CGuideService::sharedInstance()->isInGuideMode())
        m_imp->setupForGuide();
    GameScene::sharedInstance()->removeLoading();
    willShow();
    CBaseLayer::onEnter();
    m_imp->hilightSelectedItem();
    // Set here and taken back in onExit, so the field calls the window only while it is on stage.
    if (m_searchField)
        m_searchField->setDelegate(this);
}

void CGiftBoxFreeGiftLayer::onExit()
{
    if (m_searchField)
        m_searchField->setDelegate(nullptr);
    FX::releaseGlowResource("outerglow2");
    CBaseLayer::onExit();
    if (m_callsCloseReturn)
        gifts().doCloseReturn();
}

void CGiftBoxFreeGiftLayer::close()
{
    GameScene::sharedInstance()->closeGiftBoxLayer();
}

bool CGiftBoxFreeGiftLayer::respondToBackBtn()
{
    // Does not set m_callsCloseReturn, and neither does closeAfterWait, so closing in these ways
    // does not by itself lead to doCloseReturn.
    onMenuItemClose(nullptr);
    return true;
}

void CGiftBoxFreeGiftLayer::waitClose()
{
    scheduleOnce({this, &CGiftBoxFreeGiftLayer::closeAfterWait}, 0.1f);
}

void CGiftBoxFreeGiftLayer::closeAfterWait(float)
{
    onMenuItemClose(nullptr);
}

void CGiftBoxFreeGiftLayer::resetReopenKitchenOrBeautyShop()
{
    controllers()->getKitchenController()->setKitchenReopen(false);
    BeautyShopController* const beautyShop = controllers()->getBeautyShopController();
    beautyShop->setBeautyShopReopen(0);
    beautyShop->setSelectedBeautyId(0);
}
