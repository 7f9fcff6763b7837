/*
 * Collects the parameters of a link and acts on them later, when doAction is called. An inbox
 * request and a reward are handled independently, and each removes its own parameters, so a second
 * doAction doesn't repeat them. Panels reach the screen through the node queue.
 */
#include "Game/Session/Application/CDeepLinkHandler.h"

#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Players/Inbox/MessageLayer.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Game/Session/WebService/Delegate/GetFBDeepLinkReward.h"
#include "Game/UI/Panel/CNodeQueueManager.h"
#include "Library/Util/Lasting.h"

#include <string>

using engine::String;

CDeepLinkHandler* CDeepLinkHandler::getInstance()
{
    static Zentik::Lasting<CDeepLinkHandler> one;
    return one.get();
}

CDeepLinkHandler::CDeepLinkHandler() : m_parameters(engine::Dictionary::create()) {}

CDeepLinkHandler::~CDeepLinkHandler() = default;

void CDeepLinkHandler::setActionParams(const char* key, const char* value)
{
    if (key && value)
        m_parameters->setObject(String::create(value), key);
}

void CDeepLinkHandler::reset()
{
    m_parameters->removeAll();
}

void CDeepLinkHandler::doAction()
{
    openPanel();
    claimReward();
}

void CDeepLinkHandler::openPanel()
{
    const auto* const panel = dynamic_cast<String*>(m_parameters->objectForKey("go_panel"));
    // A missing parameter and a panel other than "msg_box" both end here, and the parameters stay
    // as they are.
    if (!panel || panel->text() != "msg_box")
        return;
    constexpr int tag = 98321;
    const auto* const tab = dynamic_cast<String*>(m_parameters->objectForKey("tab_idx"));
    showInbox(tab ? tab->toInt() : -1, tag);
    // Removed even if showInbox found no farm and showed nothing, so the request isn't tried
    // again.
    for (const char* const key : {"go_panel", "msg_box", "tab_idx"})
        m_parameters->removeObjectForKey(key);
}

void CDeepLinkHandler::claimReward()
{
    const auto* const reward = dynamic_cast<String*>(m_parameters->objectForKey("fb_reward"));
    if (!reward)
        return;
    // A link may end in a path.
    const std::string& text = reward->text();
    // Skips one leading slash: "/abc" gives "abc". A lone "/" is kept, as its size is 1.
    const bool isPath = text.size() > 1 && text.front() == '/';
    QMGameStateController::instance()->syncWebService(new GetFBDeepLinkReward(text.c_str() + (isPath ? 1 : 0)));
    // Comes last because the text passed above points into this parameter's string.
    m_parameters->removeObjectForKey("fb_reward");
}

void CDeepLinkHandler::showPanel(engine::Node* panel, int tag)
{
    constexpr int zOrder = 10;
    constexpr int priority = 1000;
    panel->setTag(tag);
    panel->setAutoBatchEnabled(true);
    controllers()->getNodeQueueManager()->pushNodeToQueue(panel, zOrder, priority, false, true);
}

void CDeepLinkHandler::showInbox(int tab, int tag)
{
    MessageLayer* const inbox = GameScene::hasInstance() ? MessageLayer::create(tab) : nullptr;
    if (!inbox)
        return;
    inbox->setShowInQueue(true);
    showPanel(inbox, tag);
}
