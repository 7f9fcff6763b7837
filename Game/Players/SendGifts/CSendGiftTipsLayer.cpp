/*
 * Shows a panel of four swipeable pages that explain free gifts. The constructor loads the texture
 * sheets, then init builds mask, layout, icons, pages, title and buttons in that order, since the
 * later steps use the nodes that loading the layout assigns. Scrolling shows the continue button
 * on the last page. Closing runs through onMenuClose, which plays the "finish" animation, and the
 * end of that animation closes the layer for good.
 */
#include "Game/Players/SendGifts/CSendGiftTipsLayer.h"

#include "Engine/Input/Touches.h"
#include "Engine/Menu/Menu.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/MaskLayer.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Players/SendGifts/CSendGiftTipsCell.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Panel/LayoutMembers.h"
#include "Game/UI/Panel/PanelLayout.h"
#include "Game/UI/Scroll/CPageScrollView.h"
#include "Game/UI/Text/ButtonCaptions.h"
#include "Game/UI/Text/CFontManager.h"
#include "Game/UI/Text/Captions.h"

#include <string_view>
#include <utility>

using engine::Size;
using Zentik::localized;

namespace
{
// One text key for each page, in page order; getTipsStr checks its index against this table, not
// against m_pageCount.
constexpr const char* tips[] = {"tips_freegift_send", "tips_freegift_ask", "tips_freegift_reset",
                                "tips_freegift_moreneighbor"};
}

// Building

CSendGiftTipsLayer::CSendGiftTipsLayer() : CBaseLayer("CSendGiftTipsLayer")
{
    for (const char* const sheet : {"order.plist", "menu.plist", "packagePromotion.plist", "neighbourAddDock.plist"})
        loadTextureSheet(sheet);
}

CSendGiftTipsLayer::~CSendGiftTipsLayer()
{
    // The children go before the sheets, so that no sprite of this layer still uses a texture
    // being unloaded.
    removeAllChildren();
    // "notice" is on this list but not on the constructor's, because loadPanel loads it.
    for (const char* const sheet : {"order", "menu", "packagePromotion", "neighbourAddDock", "notice"})
        unloadTextureSheet(sheet);
}

CSendGiftTipsLayer* CSendGiftTipsLayer::create()
{
    return engine::make<CSendGiftTipsLayer>();
}

bool CSendGiftTipsLayer::init()
{
    // The chain stops at the first step that fails. loadPanel must come before initScrollView,
    // which needs m_pageViewLayer, and initTipIcons before it too, because the cells read m_icons.
    if (!CBaseLayer::init() || !addMask() || !loadPanel() || !initTipIcons() || !initScrollView() || !initTitle() ||
        !initMenu())
        return false;
    setOutClickCloseEnabled(true);
    return true;
}

bool CSendGiftTipsLayer::addMask()
{
    MaskLayer* const mask = MaskLayer::node();
    mask->setIsCloseButtonEnabled(true);
    // The depth of -1 puts the mask behind the panel.
    addChild(mask, -1);
    setMask(mask);
    return true;
}

bool CSendGiftTipsLayer::loadPanel()
{
    loadTextureSheet("notice.plist");
    // Loading the layout calls back into onAssignCCBMemberVariable and the two resolvers, so the
    // members are filled once this returns.
    setPanel(addPanelLayout(*this, "community.ccbi", m_animationManager));
    return getPanel();
}

// Takes the named nodes of the layout into members. False tells the loader that the name or the
// target isn't this layer's. A node the layout lacks leaves its member null, hence the checks in
// the other methods.
bool CSendGiftTipsLayer::onAssignCCBMemberVariable(engine::Object* target, const char* name, engine::Node* node)
{
    const std::string_view member = name;
    if (target != this)
        return false;
    if (member == "Title")
        takeMember(m_title, node, name);
    else if (member == "PageViewLayer")
        takeMember(m_pageViewLayer, node, name);
    else if (member == "PanelMenu")
        takeMember(m_panelMenu, node, name);
    else if (member == "ContinueBtn")
        takeMember(m_continueBtn, node, name);
    else if (member == "JumpBtn")
        takeMember(m_jumpBtn, node, name);
    else if (member == "CloseBtn")
        takeMember(m_closeBtn, node, name);
    else
        return false;
    return true;
}

engine::MenuHandler CSendGiftTipsLayer::onResolveCCBCCMenuItemSelector(engine::Object*, const char* name)
{
    const std::string_view selector = name;
    // Both buttons close the panel; continuing has no further step.
    if (selector == "onMenuClose" || selector == "onMenuContinue")
        return {this, &CSendGiftTipsLayer::onMenuClose};
    return {};
}

engine::ControlHandler CSendGiftTipsLayer::onResolveCCBCCControlSelector(engine::Object*, const char*)
{
    return {};
}

/// Two for each page.
bool CSendGiftTipsLayer::initTipIcons()
{
    // Page p takes the entries 2p and 2p + 1, so page 3 takes the last two, 6 and 7. A larger
    // m_pageCount would need more entries here.
    m_icons = {
        "menu_freeg.png",    "menu_neighbor.png",  "menu_gift.png", "neighbours_npc.png", "special_panel_countdown.png",
        "menu_neighbor.png", "neighbours_npc.png", "menu_gift.png"};
    return true;
}

bool CSendGiftTipsLayer::addPageView()
{
    if (!m_pageViewLayer)
        return false;
    const Size& size = m_pageViewLayer->getContentSize();
    m_pageView = CPageScrollView::create(size, engine::Node::create());
    m_pageView->setPageWidth(size.width);
    m_pageView->setDirection(engine::ScrollDirection::Horizontal);
    m_pageView->setDelegate(this);
    m_pageView->setAnchorPoint({0, 0});
    m_pageView->setPosition(0, 0);
    // The layout's layer owns the page view from here on; m_pageView is only a plain pointer to
    // it.
    m_pageViewLayer->addChild(m_pageView);
    return true;
}

void CSendGiftTipsLayer::showPages()
{
    const Size& size = m_pageViewLayer->getContentSize();
    m_pageView->setPageNum(m_pageCount);
    // The content is as wide as all pages together: four pages of 300 make 1200.
    m_pageView->setContentSize({static_cast<float>(m_pageCount) * size.width, size.height});
    m_pageView->showIndicator(true);
    m_pageView->displayIndicators(m_pageViewLayer, {0, getApp()->getGraphicsContext()->adjustedScale(-15)});
    m_pageView->setCurrPage(0, false);
}

bool CSendGiftTipsLayer::initScrollView()
{
    if (!addPageView())
        return false;
    constexpr int oneSprite = 1;
    constexpr int threeSprites = 3;
    const Size& size = m_pageViewLayer->getContentSize();
    for (int page = 0; page < m_pageCount; ++page)
    {
        const auto first = static_cast<size_t>(2 * page);
        // Only the last page gets the kind with three pictures.
        auto* const cell = CSendGiftTipsCell::create(this, page, size, m_icons[first], m_icons[first + 1],
                                                     page == m_pageCount - 1 ? threeSprites : oneSprite);
        if (!cell)
            return false;
        // Pages stand side by side, so page 2 starts at twice the width.
        cell->setPosition(static_cast<float>(page) * size.width, 0);
        m_pageView->getContainer()->addChild(cell);
    }
    showPages();
    return true;
}

std::string CSendGiftTipsLayer::getTitleStr()
{
    return localized("tips_freegift_title");
}

std::string CSendGiftTipsLayer::getTipsStr(int page)
{
    // Pages 0 to 3 have a text; -1 or 4 gives an empty string instead of reading outside the
    // table.
    return page >= 0 && page < static_cast<int>(std::size(tips)) ? localized(tips[page]) : "";
}

bool CSendGiftTipsLayer::initTitle()
{
    return addTitle(getTitleStr(), 0.5f);
}

bool CSendGiftTipsLayer::addTitle(const std::string& text, float height)
{
    // A missing title node or an empty text leaves the panel without a title but doesn't make init
    // fail.
    if (!m_title || text.empty())
        return true;
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getDialogTitleFont();
    const Size& size = m_title->getContentSize();
    // Centred across the box; a height of 0.5 in a box 40 high puts the caption at 20.
    addCaption(m_title, text, {font.fontFile, font.size, {155, 75, 15}}, {size.width / 2, size.height * height},
               size.width);
    return true;
}

bool CSendGiftTipsLayer::initMenu()
{
    if (m_jumpBtn)
        m_jumpBtn->setVisible(false);
    if (m_continueBtn)
    {
        const CFontManager::fontConfig font = CFontManager::shareFontManager()->getButtonFont(13);
        menuItemAddFontAndSelected("button_freegift_close", font.fontFile, font.size,
                                   dynamic_cast<engine::MenuItemSprite*>(m_continueBtn.get()), true, true);
        // With the jump button hidden, the continue button moves midway between the two: 100 and
        // 300 give 200.
        if (m_jumpBtn)
            m_continueBtn->setPositionX((m_continueBtn->getPositionX() + m_jumpBtn->getPositionX()) / 2);
        m_continueBtn->setPositionY(m_continueBtn->getPositionY() - 0.4f * m_continueBtn->getContentSize().height);
        // Hidden until scrollViewDidScroll finds the last page.
        m_continueBtn->setVisible(false);
    }
    if (m_closeBtn)
        m_closeBtn->setVisible(true);
    return true;
}

void CSendGiftTipsLayer::scrollViewDidScroll(engine::ScrollView*)
{
    // The scroll view may report before both members are set, hence the check.
    if (m_continueBtn && m_pageView)
        m_continueBtn->setVisible(m_pageView->getCurrPage() == m_pageCount - 1);
}

void CSendGiftTipsLayer::scrollViewDidZoom(engine::ScrollView*) {}

// On stage

void CSendGiftTipsLayer::onEnter()
{
    CBaseLayer::onEnter();
    startTouches(this, true);
    if (GameScene::hasInstance())
        GameScene::sharedInstance()->removeLoading();
    if (!m_animationManager)
        return;
    // Needed before any animation ends, since completedAnimationSequenceNamed does the real
    // closing.
    m_animationManager->setDelegate(this);
    m_animationManager->runAnimationsForSequenceNamed("start");
}

void CSendGiftTipsLayer::onExit()
{
    // The manager must not call back into a layer that has left the stage.
    if (m_animationManager)
        m_animationManager->setDelegate(nullptr);
    stopTouches(this);
    CBaseLayer::onExit();
}

void CSendGiftTipsLayer::onMenuClose(engine::Object*)
{
    // Only the first call goes on, so repeated taps neither click again nor restart the animation.
    if (std::exchange(m_isClosing, true))
        return;
    playClick();
    if (m_animationManager)
        m_animationManager->runAnimationsForSequenceNamed("finish");
    else
        CBaseLayer::close();
}

void CSendGiftTipsLayer::close()
{
    // The base class's close is called by name elsewhere in this class; calling this override
    // there would end at the m_isClosing check and leave the panel open.
    onMenuClose(nullptr);
}

bool CSendGiftTipsLayer::respondToBackBtn()
{
    onMenuClose(nullptr);
    return true;
}

void CSendGiftTipsLayer::completedAnimationSequenceNamed(const char* name)
{
    // The "start" sequence reports its end here too and must not close the panel.
    if (std::string_view(name) == "finish")
        CBaseLayer::close();
}
