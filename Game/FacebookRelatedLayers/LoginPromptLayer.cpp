/*
 * Runs a login panel from loading to leaving. init() loads the layout, centres it and fills in the
 * title, texts and button, with the title and texts supplied by the derived class. onEnter() plays
 * "open". Both buttons lead to close(), which plays "close" and calls leave() when that sequence
 * ends.
 */
#include "Game/FacebookRelatedLayers/LoginPromptLayer.h"

#include "Engine/Menu/Menu.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Scene/Director.h"
#include "Engine/Text/Label.h"
#include "Framework/UI/CLayoutManager.h"
#include "Game/Application/GameApplication.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/FacebookRelatedLayers/CFacebookLoginReminderController.h"
#include "Game/UI/Text/Captions.h"

#include <string_view>

using engine::MenuItemSprite;
using engine::Node;

LoginPromptLayer::LoginPromptLayer(const char* layout, const LayoutMembers& members)
    : m_layout(layout), m_nodes(members)
{
}

CFacebookLoginReminderController* LoginPromptLayer::controller()
{
    return controllers()->getFBLoginReminderController();
}

bool LoginPromptLayer::init()
{
    if (!CBaseLayer::init())
        return false;
    addMask();
    engine::AnimationManager* animations = nullptr;
    // The loader is given this panel as owner, and the onAssign and onResolve methods below accept
    // just that target. It also hands back the animation manager through the pointer.
    Node* const root = getApp()->getLayoutManager()->loadCCBILayout(m_layout, this, &animations, true);
    if (!root)
        return false;
    m_animations = animations;
    const engine::Size window = engine::Director::instance()->getWindowSize();
    // The position counts for the middle of the root only if its anchor is respected. In a window
    // of 480 by 320 the middle lands on (240, 160).
    root->setIgnoreAnchor(false);
    root->setAnchorPoint({0.5f, 0.5f});
    root->setPosition(window.width / 2, window.height / 2);
    addChild(root);
    setOutClickCloseEnabled(true);
    // These three look up nodes by name, so the layout has to be loaded before them.
    initTitle();
    initTexts();
    initMenu();
    // Runs once, a tenth of a second later, and not as part of init().
    scheduleOnce({this, &LoginPromptLayer::setMenuPriority}, 0.1f);
    return true;
}

bool LoginPromptLayer::onAssignCCBMemberVariable(engine::Object* target, const char* name, Node* node)
{
    return target == this && m_nodes.assign(name, node);
}

engine::MenuHandler LoginPromptLayer::onResolveCCBCCMenuItemSelector(engine::Object* target, const char* name)
{
    // The name must not be null, since the view reads it up to its terminator.
    const std::string_view selector = name;
    if (target == this && selector == "onMenuConnect")
        return {this, &LoginPromptLayer::onMenuItemConnect};
    if (target == this && selector == "onMenuClose")
        return {this, &LoginPromptLayer::onMenuItemClose};
    return {};
}

void LoginPromptLayer::initTitle()
{
    constexpr float height = 0.7f;
    Node* const area = getNode("Title");
    const std::string title = getTitle();
    if (!area || title.empty())
        return;
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getDialogTitleFont();
    const engine::Size size = area->getContentSize();
    // An area of 200 by 50 gets its title at (100, 35), with 200 as the width for the text.
    nodeAddLabel(area, title.c_str(), font.fontFile, font.size, {0.5f * size.width, height * size.height}, size.width,
                 font.color, MenuBtnStrokeNone);
}

void LoginPromptLayer::initMenu()
{
    auto* const connect = m_nodes.get<MenuItemSprite>("ConnectButton");
    if (!connect)
        return;
    const std::string text = controller()->getConnectButtonText();
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getButtonFont(13);
    // Without a text the button is hidden, and the panel can still be closed.
    if (text.empty())
        connect->setVisible(false);
    else
        menuItemAddFontAndSelected(text.c_str(), font.fontFile, font.size, connect, true, false, false, MenuBtnStroke4);
}

void LoginPromptLayer::setMenuPriority(float)
{
    constexpr int priority = -238;
    const Node* const connect = getNode("ConnectButton");
    // The priority belongs to the menu that holds the button, not to the button. Without a button,
    // or with a parent of another type, nothing is changed.
    if (auto* const menu = connect ? dynamic_cast<engine::Menu*>(connect->getParent()) : nullptr)
        menu->setTouchPriority(priority);
}

void LoginPromptLayer::onMenuItemConnect(engine::Object*)
{
    // The controller is told first, since close() may take the panel away at once when there are
    // no animations.
    controller()->connect();
    close();
}

// On stage

void LoginPromptLayer::onEnter()
{
    CBaseLayer::onEnter();
    if (!m_animations)
        return;
    // The delegate has to be set for close() to work, because leave() waits for the report that
    // "close" has ended.
    m_animations->setDelegate(this);
    m_animations->runAnimationsForSequenceNamed("open");
}

void LoginPromptLayer::onExit()
{
    if (m_animations)
        m_animations->setDelegate(nullptr);
    CBaseLayer::onExit();
}

void LoginPromptLayer::onMenuItemClose(engine::Object*)
{
    close();
}

void LoginPromptLayer::close()
{
    // With animations, leave() follows later from completedAnimationSequenceNamed(). Without them
    // no such report would come, so it is called directly.
    if (m_animations)
        m_animations->runAnimationsForSequenceNamed("close");
    else
        leave();
}

void LoginPromptLayer::completedAnimationSequenceNamed(const char* name)
{
    // The end of "open" also arrives here and needs no action.
    if (std::string_view(name) == "close")
        leave();
}
