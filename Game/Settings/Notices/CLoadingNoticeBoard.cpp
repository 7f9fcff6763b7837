/*
 * Shows the announcement held by the notice centre as a panel, with a web page laid over it.
 * init() loads the layout, which fills the members, then adds the texts, the buttons and the check
 * box that depend on them. Entering the stage runs the "start" sequence, and the web view opens
 * only when that sequence ends. Continue, jump and the back button all end in close(), which shuts
 * the web view and removes the board. The check box is read once, in onExit(), and a refusal goes
 * back to the centre.
 */
#include "Game/Settings/Notices/CLoadingNoticeBoard.h"

#include "Engine/Menu/Menu.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Menu/MenuItemToggle.h"
#include "Engine/Scene/Director.h"
#include "Engine/Scene/View.h"
#include "Engine/Text/Label.h"
#include "Framework/Device/IWebViewUtility.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/UI/MaskLayer.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Settings/Notices/CNoticeCenter.h"
#include "Game/UI/Panel/LayoutMembers.h"
#include "Game/UI/Panel/PanelLayout.h"
#include "Game/UI/Text/ButtonCaptions.h"
#include "Game/UI/Text/CFontManager.h"
#include "Game/UI/Text/Captions.h"
#include "Game/UI/Widget/Pieces.h"
#include "Library/Platform/IApplication.h"

#include <string_view>

using engine::Point;
using engine::Size;

namespace
{
CNoticeCenter* center()
{
    return controllers()->getNoticeCenter();
}

void closeWebView()
{
    if (Zentik::IWebViewUtility* const webView = getApp()->getWebViewUtility())
        webView->close();
}

void setCaption(engine::MenuItemSprite* button, const std::string& text)
{
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getButtonFont(13);
    menuItemAddFontAndSelected(text.c_str(), font.fontFile, font.size, button, true, false);
}

void moveDown(engine::Node* button)
{
    // Half of the button's own height: one 60 high at y 100 goes to y 70.
    button->setPositionY(button->getPositionY() - button->getContentSize().height / 2);
}
}

CLoadingNoticeBoard* CLoadingNoticeBoard::create()
{
    return engine::make<CLoadingNoticeBoard>();
}

CLoadingNoticeBoard::CLoadingNoticeBoard()
{
    // From here on getUI() is not null, which keeps the centre from creating a second board while
    // this one lives.
    center()->setUI(this);
}

CLoadingNoticeBoard::~CLoadingNoticeBoard()
{
    // The centre does not own the board, so its pointer has to be cleared before the board is
    // gone.
    center()->setUI(nullptr);
}

bool CLoadingNoticeBoard::init()
{
    if (!CBaseLayer::init())
        return false;
    addChild(MaskLayer::node());

    // Has to come before the steps below, since the members they use are filled through
    // onAssignCCBMemberVariable().
    if (!addPanelLayout(*this, "community.ccbi", m_animations))
        return false;
    if (m_page)
        addPagePicture(*m_page);
    addTitle();
    addButtons();
    // Needs m_menu, which addButtons() finds, so it comes after it.
    addCheckBox();
    return true;
}

void CLoadingNoticeBoard::addTitle()
{
    const std::string& title = center()->getLoadingNoticeTitle();
    if (!m_title || title.empty())
        return;
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getDialogTitleFont();
    const Size& size = m_title->getContentSize();
    addCaption(m_title.get(), title, {font.fontFile, font.size, {155, 75, 15}}, {size.width / 2, size.height / 2},
               size.width);
}

void CLoadingNoticeBoard::addButtons()
{
    const std::string& jumpText = center()->getLoadingNoticeJumpButtonText();
    if (m_jumpButton)
    {
        // Without a text there is no jump button to offer. It is hidden rather than removed,
        // because its position is still needed to centre the continue button.
        if (jumpText.empty())
            m_jumpButton->setVisible(false);
        else
            setCaption(m_jumpButton.get(), jumpText);
        moveDown(m_jumpButton.get());
        m_menu = dynamic_cast<engine::Menu*>(m_jumpButton->getParent());
    }
    if (!m_continueButton)
        return;
    setCaption(m_continueButton.get(), center()->getLoadingNoticeButtonText());
    // With the jump button hidden, the continue button takes the middle between the two places: at
    // x 400 and 200 it moves to 300.
    if (m_jumpButton && !m_jumpButton->isVisible())
        m_continueButton->setPositionX((m_continueButton->getPositionX() + m_jumpButton->getPositionX()) / 2);
    moveDown(m_continueButton.get());
    // Replaces the menu found through the jump button. It is null when the parent is not a menu,
    // and then addCheckBox() adds nothing.
    m_menu = dynamic_cast<engine::Menu*>(m_continueButton->getParent());
}

/// Below the page's left corner.
void CLoadingNoticeBoard::addCheckBox()
{
    engine::Node* const panel = m_page ? m_page->getParent() : nullptr;
    if (!m_continueButton || !m_menu || !panel)
        return;
    // The pictures of the toggle are looked up by name below, so their sheets are loaded first.
    for (const char* const sheet : {"HUDpanelui.plist", "notice.plist"})
        getApp()->getTextureManager()->loadTextureSheet(sheet);
    const Size& page = m_page->getContentSize();
    // In the coordinates of the page's parent. A centred page of 400 x 300 at (300, 250) with a
    // button 60 high gives (100, 70): the left edge, and half a button below the bottom edge at
    // 100.
    const Point place =
        m_page->getPosition() - Point(page.width / 2, (page.height + m_continueButton->getContentSize().height) / 2);
    // The toggle belongs to the menu and the label to the panel, so the same place is converted
    // through world space for the toggle.
    m_notToday = GameUtil::addMenuToggleButton(m_menu.get(), {}, false, "storeMarkBG2-select.png", "panel_selectwh.png",
                                               0, m_menu->convertToNodeSpace(panel->convertToWorldSpace(place)));
    m_notToday->setAnchorPoint(m_continueButton->getAnchorPoint());

    constexpr float gap = 2;
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getScrollWheelTabFont(false);
    engine::Label* const text =
        engine::Label::create(center()->getNotNoticeMeToday(), font.fontFile, static_cast<float>(font.size));
    text->setColor({156, 75, 0});
    text->setAnchorPoint({0, 0.5f});
    text->setPosition(place + Point(m_notToday->getContentSize().width / 2 + gap, 0));
    panel->addChild(text);
}

// On stage

void CLoadingNoticeBoard::onEnter()
{
    CBaseLayer::onEnter();
    m_animations->setDelegate(this);
    m_animations->runAnimationsForSequenceNamed("start");
}

void CLoadingNoticeBoard::onExit()
{
    // Also done in close(); here it covers a board that leaves the stage in another way.
    closeWebView();
    // Index 0 of the toggle is the state that counts as a refusal. Without a check box nothing is
    // recorded.
    if (m_notToday && m_notToday->getSelectedIndex() == 0)
        center()->setNotDisplayForToday();
    m_animations->setDelegate(nullptr);
    CBaseLayer::onExit();
}

/// The page lies over the game, in the middle of the surface and in its pixels.
void CLoadingNoticeBoard::addWebView()
{
    constexpr float widening = 1.193f;
    Zentik::IWebViewUtility* const webView = getApp()->getWebViewUtility();
    if (!m_page || !webView)
        return;
    const engine::Director* const director = engine::Director::instance();
    // The frame size divided by the content scale: 1280 x 720 at a scale of 2 gives 640 x 360.
    const Size surface = director->getView()->getFrameSize() * (1 / director->getContentScaleFactor());
    const Size window = director->getWindowSize();
    const Size& page = m_page->getContentSize();
    // Scales the page from window units to the surface, and widens only the width. With a surface
    // of 640 x 360, a window of 960 x 540 and a page of 480 x 270, the width is 480 * 640 / 960 *
    // 1.193 = 381.76 and the height 180, so the view starts at (129.12, 90).
    const Size size(page.width * surface.width / window.width * widening, page.height * surface.height / window.height);
    webView->openURL(center()->getLoadingNoticeURL().c_str(),
                     {(surface.width - size.width) / 2, (surface.height - size.height) / 2, size.width, size.height},
                     false);
}

void CLoadingNoticeBoard::completedAnimationSequenceNamed(const char* name)
{
    const std::string_view sequence = name;
    // Opening the page waits for the end of "start", because the web view is no part of the scene
    // and would not move with the panel.
    if (sequence == "finish")
        close();
    else if (sequence == "start")
        addWebView();
}

void CLoadingNoticeBoard::close()
{
    closeWebView();
    removeFromParent();
}

bool CLoadingNoticeBoard::respondToBackBtn()
{
    // Back counts as continue. The handler ignores its sender, so null will do.
    onMenuContinue(nullptr);
    return true;
}

void CLoadingNoticeBoard::onMenuContinue(engine::Object*)
{
    close();
}

void CLoadingNoticeBoard::onMenuJump(engine::Object*)
{
    // Taken before close(), after which the board may be released; nothing below that call uses
    // its members.
    const std::string address = center()->getLoadingNoticeJumpURL();
    close();
    getApp()->getApplication()->openURL(address.c_str());
}

// Its layout

bool CLoadingNoticeBoard::onAssignCCBMemberVariable(engine::Object*, const char* name, engine::Node* node)
{
    // The names come from the layout file and have to match it. Other names answer false and leave
    // the members as they are.
    const std::string_view member = name;
    if (member == "Title")
        takeMember(m_title, node, name);
    else if (member == "WebView")
        takeMember(m_page, node, name);
    else if (member == "ContinueBtn")
        takeMember(m_continueButton, node, name);
    else if (member == "JumpBtn")
        takeMember(m_jumpButton, node, name);
    else
        return false;
    return true;
}

engine::MenuHandler CLoadingNoticeBoard::onResolveCCBCCMenuItemSelector(engine::Object*, const char* name)
{
    const std::string_view selector = name;
    if (selector == "onMenuContinue")
        return {this, &CLoadingNoticeBoard::onMenuContinue};
    if (selector == "onMenuJump")
        return {this, &CLoadingNoticeBoard::onMenuJump};
    if (selector == "onMenuNotDisplayForToday")
        return {this, &CLoadingNoticeBoard::onMenuNotDisplayForToday};
    return {};
}
