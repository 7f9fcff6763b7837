/*
 * Lays out a support board and, half a second later, opens a web page over it. The forum,
 * questions and service buttons take that page down and open an address through the application
 * instead. The web view belongs to the application and is no child of this layer, so the close
 * button, the back button and the destructor all have to close it explicitly.
 */
#include "Game/Settings/CSettingSupportLayer.h"

#include "Engine/Base/Array.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Scene/Director.h"
#include "Engine/Scene/View.h"
#include "Framework/Device/IWebViewUtility.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/CLayoutManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Settings/SupportTitle.h"
#include "Game/UI/Panel/FindNode.h"
#include "Game/UI/Text/ButtonCaptions.h"
#include "Game/UI/Text/CFontManager.h"
#include "Library/Platform/IApplication.h"
#include "Library/Util/CEncoding.h"

using engine::Node;
using engine::Size;

namespace
{
enum Button
{
    Close = 0,
    Forum = 1,
    Questions = 2,
    Service = 3
};

// A tag here both finds the button in the layout's menu and picks the address in onMenuPressed, so
// the values must agree with the layout's tags.
constexpr std::pair<Button, const char*> captions[] = {
    {Forum, "setting_support_forum"}, {Questions, "setting_support_faq"}, {Service, "setting_support_service"}};
constexpr int contentTag = 10;
constexpr int menuTag = 1; ///< in the content

/// A page of the support site, which is told who asks.
std::string getSupportPage(const char* page)
{
    std::string model;
    std::string system;
    QMUtils::getDeviceModel(model);
    QMUtils::getDeviceVersion(system);
    const PlayerData* const player = GlobalData::instance()->getPlayerData();
    // The order counts: the first key brings the question mark that opens the query, and the
    // others bring the ampersand that joins them.
    const std::pair<const char*, std::string> facts[] = {
        {"?lang=", getApp()->getLocalizationManager()->getCurrentLanguage()},
        {"&farmid=", player->getDisplayId()},
        {"&uname=", player->getName()},
        {"&snsid=", player->getUid()},
        {"&device=", "2"},
        {"&device_model=", model},
        {"&system_version=", system},
        {"&app_version=", getApp()->getAppContext()->getAppVersion()}};
    std::string address = std::string(SUPPORT_SITE) + page;
    // Only the values are encoded. An ampersand in a player's name would otherwise begin a new
    // field and cut the name short.
    for (const auto& [name, value] : facts)
        address += name + Zentik::urlEncode(value);
    return address;
}
}

CSettingSupportLayer* CSettingSupportLayer::create(bool social)
{
    auto* const layer = new CSettingSupportLayer(social);
    return engine::autoreleased(layer, layer->init());
}

CSettingSupportLayer::~CSettingSupportLayer()
{
    // Covers a layer that is removed without a call to close(), which would leave the page on the
    // screen.
    closeWebView();
}

bool CSettingSupportLayer::init()
{
    if (!CBaseLayer::init())
        return false;
    const Size window = engine::Director::instance()->getWindowSize();
    setContentSize(window);
    addMask();
    Node* const root =
        getApp()->getLayoutManager()->loadCCBLayout("Support.ccb", {this, &CSettingSupportLayer::onMenuPressed});
    // The board is taken as the layout's first child, and is kept because showWebView measures it
    // later.
    m_board = root ? dynamic_cast<Node*>(root->getChildren()->first()) : nullptr;
    if (!m_board)
        return false;
    root->setPosition(window.width / 2, window.height / 2);
    addChild(root);
    addSupportTitle(*m_board, getTitle());
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getButtonFont(13);
    for (const auto& [tag, caption] : captions)
        menuItemAddFontAndSelected(caption, font.fontFile, font.size,
                                   dynamic_cast<engine::MenuItemSprite*>(findNode(root, {contentTag, menuTag, tag})),
                                   true, true);
    scheduleOnce({this, &CSettingSupportLayer::showWebView}, 0.5f);
    return true;
}

std::string CSettingSupportLayer::getTitle()
{
    return Zentik::localized(m_isSocial ? "title_weibo_menu" : "setting_support_title");
}

/// The page lies over the board, in pixels of the surface.
void CSettingSupportLayer::showWebView(float)
{
    Zentik::IWebViewUtility* const webView = getApp()->getWebViewUtility();
    if (!webView || !m_board)
        return;
    const engine::View& view = *engine::Director::instance()->getView();
    const Size& frame = view.getFrameSize();
    const Size& board = m_board->getContentSize();
    // The scale turns the board's units into pixels: a board 400 wide at scale 2 gives 0.93 * 400
    // * 2 = 744.
    const Size size(0.93f * board.width * view.getScaleX(), 0.85f * board.height * view.getScaleY());
    // Centred across, but not quite down: a page 500 high starts 240 before the middle of the
    // frame and ends 260 after it.
    webView->openURL(
        SUPPORT_PAGE,
        {frame.width / 2 - size.width / 2, frame.height / 2 - 0.48f * size.height, size.width, size.height}, true);
}

void CSettingSupportLayer::closeWebView()
{
    if (Zentik::IWebViewUtility* const webView = getApp()->getWebViewUtility())
        webView->close();
}

void CSettingSupportLayer::onMenuPressed(engine::Object* sender)
{
    const auto* const button = dynamic_cast<const Node*>(sender);
    if (!button)
        return;
    const int tag = button->getTag();
    if (tag == Close)
        return close();
    // A press within the first half second must also stop the pending showWebView, or the page
    // would open after closeWebView had already run.
    unscheduleAll();
    closeWebView();
    Zentik::IApplication* const app = getApp()->getApplication();
    // The forum's address is itself a localized text, so it can differ by language. The other two
    // pages get the language in their query.
    if (tag == Forum)
        app->openURL(Zentik::localized("forumlead_settingpanel_differentlanguage"));
    else if (tag == Questions)
        app->openURL(getSupportPage("FAQ").c_str());
    else if (tag == Service)
        app->openURL(getSupportPage("SM").c_str());
}

void CSettingSupportLayer::close()
{
    closeWebView();
    GameScene::sharedInstance()->closeSettingSupportLayer();
}

bool CSettingSupportLayer::respondToBackBtn()
{
    close();
    return true;
}
