/*
 * Shows a waiting panel with a loading animation, and takes it away when the log-in ends or the
 * player presses a button. init() builds it from a layout over a mask, finds its parts by tag, and
 * then listens to sigUserAuth. The close button can be hidden and shown from outside while the
 * panel stands.
 */
#include "Game/Players/SocialNetwork/LogIn/FacebookConnectingLayer.h"

#include "Engine/Menu/Menu.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Scene/Director.h"
#include "Engine/Text/Label.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/CLayoutManager.h"
#include "Framework/UI/MaskLayer.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Fx/FX.h"
#include "Game/UI/Text/ButtonCaptions.h"
#include "Game/UI/Text/Captions.h"

using engine::Label;
using engine::Node;
using engine::Size;

namespace
{
// Tags of the nodes directly under the layout's root; they must agree with facebookConnecting.ccb.
enum Part : int
{
    PartTitle = 1,
    PartLoading = 2,
    PartMenu = 10
};

// Tags inside the menu, so getButton() searches there and not under the root.
enum Button : int
{
    ButtonOk = 11,
    ButtonClose = 12
};
}

FacebookConnectingLayer* FacebookConnectingLayer::create()
{
    return engine::make<FacebookConnectingLayer>();
}

FacebookConnectingLayer::FacebookConnectingLayer() = default;

FacebookConnectingLayer::~FacebookConnectingLayer()
{
    unloadTexture("panel_black6");
}

bool FacebookConnectingLayer::init()
{
    if (!CBaseLayer::init())
        return false;
    loadTextureSheet("HUDpanelui.plist");
    MaskLayer* const mask = MaskLayer::node();
    addChild(mask);
    setMask(mask);
    Node* const root = getApp()->getLayoutManager()->loadCCBLayout("facebookConnecting.ccb",
                                                                   {this, &FacebookConnectingLayer::onMenuPressed});
    // Without the layout init() fails, and create() gives no panel. The parts below are optional:
    // if one is missing, just its text or animation is left out.
    if (!root)
        return false;
    const Size window = engine::Director::instance()->getWindowSize();
    root->setPosition(window.width / 2, window.height / 2);
    addChild(root, 1);
    setPanel(root);

    CFontManager& fonts = *CFontManager::shareFontManager();
    if (Node* const title = root->childByTag(PartTitle))
    {
        const CFontManager::fontConfig font = fonts.getShortParagraphTitleFont();
        Label* const label = Label::create(Zentik::localized("connecting_facebook_connecting"), font.fontFile,
                                           static_cast<float>(font.size));
        label->setColor(font.color);
        title->addChild(label);
    }
    if (Node* const loading = root->childByTag(PartLoading))
    {
        // Both offsets grow with the area: at a height of 200 the animation gets 40 and the
        // message sits at -40.
        const Size size = loading->getContentSize();
        FX::addLoadingAnimation(loading, 0, 0.2f * size.height, 1, 0);
        Label* const message =
            makeCaption(Zentik::localized("connecting_facebook_connecting_msg"), fonts.getBodyTextFont(false), size);
        message->setPosition(0, -0.2f * size.height);
        loading->addChild(message);
    }
    // The cast gives null if the tag is missing or belongs to another kind of node; getButton()
    // then returns null and the buttons are left alone.
    m_menu = dynamic_cast<engine::Menu*>(root->childByTag(PartMenu));
    if (auto* const ok = dynamic_cast<engine::MenuItemSprite*>(getButton(ButtonOk)))
    {
        const CFontManager::fontConfig font = fonts.getButtonFont(13);
        menuItemAddFontAndSelected(Zentik::localized("OK"), font.fontFile, font.size, ok, true, false);
    }
    // Connected last, after each step that can fail, so a panel whose init() fails never listens.
    getApp()->getEventCenter()->sigUserAuth.connect(this, &FacebookConnectingLayer::updateContent);
    return true;
}

Node* FacebookConnectingLayer::getButton(int tag) const
{
    return m_menu ? m_menu->childByTag(tag) : nullptr;
}

void FacebookConnectingLayer::onEnter()
{
    willShow();
    CBaseLayer::onEnter();
}

// Success and failure close the panel alike; the result isn't shown here.
void FacebookConnectingLayer::updateContent(bool)
{
    close();
}

// The sender isn't looked at, so each button wired to this handler does the same. It closes the
// panel but doesn't stop the log-in.
void FacebookConnectingLayer::onMenuPressed(engine::Object*)
{
    playClick();
    close();
}

void FacebookConnectingLayer::hideCloseButton()
{
    if (Node* const button = getButton(ButtonClose))
        button->setVisible(false);
}

void FacebookConnectingLayer::showCloseButton()
{
    if (Node* const button = getButton(ButtonClose))
        button->setVisible(true);
}
