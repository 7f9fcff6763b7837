/*
 * Shows a panel with two buttons whose icons, captions and actions come from a delegate. show puts
 * the panel on a parent layer or, without one, into the node queue, and it leaves by the same way.
 * Closing takes two steps: onMenuItemClose starts the "close" animation, and
 * completedAnimationSequenceNamed removes the panel when that has ended.
 */
#include "Game/Photos/CSharePanel.h"

#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Render/Sprite.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/UI/MaskLayer.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Photos/CSharePanelDelegate.h"
#include "Game/Players/SocialNetwork/CSNSManager.h"
#include "Game/Session/Application/CAccountManager.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Panel/CNodeQueueManager.h"
#include "Game/UI/Panel/PanelLayout.h"
#include "Game/UI/Text/CFontManager.h"
#include "Game/UI/Text/Captions.h"

#include <string_view>

using engine::Node;
using engine::Size;

namespace
{
constexpr int panelOrder = 10;

// Tags of nodes inside fbshare.ccbi, so they have to match that layout.
enum Part : int
{
    PartBody = 1,
    PartMenu = 9,
    PartFirstCaption = 20,
    PartSecondCaption = 21
};

// Tags as well, used to find the buttons under PartMenu and to tell them apart in menuCallback.
enum Button : int
{
    ButtonClose = 10,
    ButtonFirst = 30,
    ButtonSecond = 31
};
}

void CSharePanel::show(ISharePanelDelegate* delegate, engine::Layer* parent, const char* parentName)
{
    // A delegate passed in is shared with its caller, while the default one is adopted, so that
    // its first reference is not counted twice.
    const engine::Ref<ISharePanelDelegate> shared =
        delegate ? engine::Ref<ISharePanelDelegate>(delegate)
                 : engine::Ref<ISharePanelDelegate>::adopt(new CSharePanelDelegate);
    // This Ref holds the panel until the parent or the queue takes it. If init fails, the panel
    // goes on return, and its destructor still calls onCleanup.
    const auto panel = engine::Ref<CSharePanel>::adopt(new CSharePanel(shared, parent, parentName));
    if (!panel->init())
        return;
    if (parent)
        parent->addChild(panel, panelOrder);
    else
        controllers()->getNodeQueueManager()->pushNodeToQueue(panel, panelOrder, 0, false, true);
}

CSharePanel::CSharePanel(ISharePanelDelegate* delegate, engine::Layer* parent, const char* parentName)
    : m_delegate(delegate), m_parentLayer(parent), m_parentName(parentName ? parentName : "")
{
    // The delegate knows its panel before init asks it for icons and captions.
    delegate->setOwner(this);
}

CSharePanel::~CSharePanel()
{
    m_delegate->onCleanup();
}

bool CSharePanel::init()
{
    if (!CBaseLayer::init())
        return false;
    // Added before the layout, so that it lies beneath it.
    addChild(MaskLayer::create());
    Node* const root = addPanelLayout(*this, "fbshare.ccbi", m_animations);
    Node* const body = root ? root->childByTag(PartBody) : nullptr;
    // A panel without a body is not shown. onEnter and the closing rely on m_animations, which the
    // layout call is given.
    if (!body)
        return false;

    Node* const menu = body->childByTag(PartMenu);
    // Gives null for a missing menu, a missing tag or a node of another type, so a gap in the
    // layout costs only that button.
    const auto getButton = [menu](int tag)
    { return menu ? dynamic_cast<engine::MenuItemSprite*>(menu->childByTag(tag)) : nullptr; };
    for (const int tag : {ButtonClose, ButtonFirst, ButtonSecond})
        if (engine::MenuItemSprite* const button = getButton(tag))
            button->setTarget({this, &CSharePanel::menuCallback});
    if (Node* const first = getButton(ButtonFirst))
    {
        // Both icons are measured by the first button, so that they are laid out alike.
        addIcon(first, m_delegate->getFirstIcon(), first->getContentSize());
        addIcon(getButton(ButtonSecond), m_delegate->getSecondIcon(), first->getContentSize());
    }

    constexpr engine::Color3B brown{153, 51, 0};
    const Zentik::CGraphicsContext& graphics = *getApp()->getGraphicsContext();
    const char* const font = CFontManager::shareFontManager()->getBodyTextFont(false).fontFile;
    const Node* const firstCaption = body->childByTag(PartFirstCaption);
    const Size box = firstCaption ? firstCaption->getContentSize() : Size();
    // The caption nodes in the layout only mark places. The texts are added to the body at their
    // positions, both in a box the size of the first one.
    for (const auto& [tag, text] : {std::pair(PartFirstCaption, m_delegate->getFirstTips()),
                                    std::pair(PartSecondCaption, m_delegate->getSecondTips())})
        if (const Node* const place = body->childByTag(tag))
            addCaption(body, text, {font, static_cast<int>(graphics.adjustedFontSize(13)), brown},
                       place->getPosition() + engine::Point(graphics.adjustedX(3), 0), box);
    return true;
}

void CSharePanel::addIcon(Node* button, engine::Sprite* icon, const Size& room)
{
    if (!button || !icon)
        return;
    icon->setPosition(room.width / 2, room.height / 2);
    // The icon gets three quarters of the button's width: for a button of 120 and an icon of 60
    // the scale is 1.5. Its height follows and is not limited.
    icon->setScale(0.75f * room.width / icon->getContentSize().width);
    button->addChild(icon);
}

void CSharePanel::onEnter()
{
    CBaseLayer::onEnter();
    // Set before "open" runs, so that the panel is told of the end of each sequence.
    m_animations->setDelegate(this);
    m_animations->runAnimationsForSequenceNamed("open");
    getApp()->getEventCenter()->sigUserAuth.connect(this, &CSharePanel::onSNSLogin);
}

void CSharePanel::onExit()
{
    // The animations must not report to a panel that has left the scene.
    m_animations->setDelegate(nullptr);
    getApp()->getEventCenter()->sigUserAuth.disconnect(this);
    CBaseLayer::onExit();
}

void CSharePanel::menuCallback(engine::Object* sender)
{
    // A sender that is null or no node gets -1, which matches no button.
    const auto* const button = dynamic_cast<Node*>(sender);
    switch (button ? button->getTag() : -1)
    {
    case ButtonClose:
        return onMenuItemClose(sender);
    case ButtonFirst:
        return m_delegate->onFirstBtnClicked();
    case ButtonSecond:
        return m_delegate->onSecondBtnClicked();
    default:
        return;
    }
}

void CSharePanel::onMenuItemClose(engine::Object*)
{
    // A second tap, or the back button during the closing, must not start the animation again.
    if (willBeClosed())
        return;
    setWillClosed();
    m_animations->runAnimationsForSequenceNamed("close");
}

bool CSharePanel::respondToBackBtn()
{
    // The press counts as handled even when the panel is already closing.
    onMenuItemClose(nullptr);
    return true;
}

void CSharePanel::completedAnimationSequenceNamed(const char* name)
{
    // The end of "open" arrives here too and must not remove the panel.
    if (std::string_view(name) != "close")
        return;
    // The same choice as in show. Nothing may follow it, since the removal can destroy the panel.
    if (m_parentLayer)
        removeFromParent();
    else
        controllers()->getNodeQueueManager()->popNodeFromQueue(true);
}

void CSharePanel::onSNSLogin(bool success)
{
    // A login that failed changes nothing, and the panel stays as it is.
    if (success)
        controllers()->getAccountManager()->loadFarm(snsPlatformNames[CSNSManager::CURRENT_SNS_PLATFORM]);
}
