/*
 * Shows the server's tools page in a web view placed over the console's board. init() builds the
 * address first, then opens the page at once or half a second later, depending on the design's
 * width. The web view belongs to the application and isn't a child of this layer, so onExit() has
 * to close it.
 */
#include "Game/Common/Console/CToolsLayer.h"

#include "Engine/Platform/Log.h"
#include "Engine/Scene/Director.h"
#include "Engine/Scene/View.h"
#include "Framework/Device/IWebViewUtility.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Game/Common/Console/CConsoleController.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/WebService/CWebContext.h"
#include "Library/Util/CEncoding.h"

namespace
{
constexpr int tagClose = 0;
constexpr int tagReload = 1;
constexpr float phoneWidth = 568; ///< of a design that the page fits at once

std::string getToolsUrl()
{
    const CConsoleController* const account = CConsoleController::instance();
    // The service address must end with a slash, as "tools/" is joined on directly. Encoding each
    // value keeps a character such as & from splitting the query.
    return getApp()->getWebContext()->getServiceURL() + "tools/?uname=" + Zentik::urlEncode(account->getUserName()) +
           "&pass=" + Zentik::urlEncode(account->getPassword()) +
           "&farmid=" + Zentik::urlEncode(GlobalData::instance()->getPlayerData()->getDisplayId());
}
}

CToolsLayer* CToolsLayer::create()
{
    return engine::make<CToolsLayer>();
}

bool CToolsLayer::init()
{
    if (!initBoard({this, &CToolsLayer::onMenuPressed}))
        return false;
    addTitle(getApp()->getWebContext()->getServiceURL().c_str(), 16);
    addButton("Reload...", 0.5f, 0.03f, tagReload);
    m_url = getToolsUrl();

    // Only a width of exactly 568 takes the fixed frame below; all others wait for addWebView().
    if (engine::Director::instance()->getView()->getDesignResolution().width != phoneWidth)
    {
        scheduleOnce({this, &CToolsLayer::addWebView}, 0.5f);
        return true;
    }
    const Zentik::CGraphicsContext& graphics = *getApp()->getGraphicsContext();
    open({graphics.adjustedX(56), graphics.adjustedY(32), graphics.adjustedX(368), graphics.adjustedY(268)});
    return true;
}

// Works the frame out from the middle of the view, with offsets scaled to its pixels. With a board
// 480 wide and a scale of 2, the page becomes 0.93 * 480 * 2 = 892.8 wide.
void CToolsLayer::addWebView(float)
{
    const engine::View& view = *engine::Director::instance()->getView();
    const Zentik::CGraphicsContext& graphics = *getApp()->getGraphicsContext();
    const engine::Size& frame = view.getFrameSize();
    open({frame.width / 2 - graphics.adjustedX(223) * view.getScaleX(),
          frame.height / 2 - graphics.adjustedY(132) * view.getScaleY(),
          0.93f * getBoardSize().width * view.getScaleX(), 0.84f * getBoardSize().height * view.getScaleY()});
}

/// The address holds a password, so it goes nowhere but over a safe connection.
void CToolsLayer::open(const engine::Rect& frame)
{
    Zentik::IWebViewUtility* const webView = getApp()->getWebViewUtility();
    if (!webView || !m_url.starts_with("https://"))
        return engine::logLine(engine::LogLevel::Error, "Console", "The tools page needs %s",
                               webView ? "a server with https" : "a web view");
    webView->openURL(m_url.c_str(), frame, true);
}

void CToolsLayer::onExit()
{
    if (Zentik::IWebViewUtility* const webView = getApp()->getWebViewUtility())
        webView->close();
    CBaseLayer::onExit();
}

void CToolsLayer::onMenuPressed(engine::Object* sender)
{
    const auto* const item = dynamic_cast<engine::Node*>(sender);
    if (!item)
        return;
    if (item->getTag() == tagClose)
        return close();
    if (item->getTag() != tagReload)
        return;
    // Removing the parent takes the console away together with this layer; the reference keeps the
    // layer alive until the handler returns.
    const engine::Ref<engine::Node> self(this);
    if (getParent())
        getParent()->removeFromParent();
    getApp()->startLightLoad(false);
}
