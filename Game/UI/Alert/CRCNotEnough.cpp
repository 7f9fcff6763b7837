/*
 * Shows the dialogue for missing premium currency and leads on to a place to buy it. create()
 * builds it through init(), which loads the layout and then fills in its captions by tag. Button
 * presses arrive in onMenuPressed(), which either closes the panel or goes to buyRc(). The panel
 * listens for user sign-in and touches only between onEnter() and onExit(), and a sign-in event
 * closes it.
 */
#include "Game/UI/Alert/CRCNotEnough.h"

#include "Engine/Input/Touches.h"
#include "Engine/Menu/Menu.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Scene/Director.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/CLayoutManager.h"
#include "Framework/UI/MaskLayer.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Common/Scripting/CQMLuaService.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Text/ButtonCaptions.h"
#include "Game/UI/Text/Captions.h"
#include "Game/UI/Widget/MenuItemLabelImage.h"

using engine::Node;
using Zentik::localized;

namespace
{
// These numbers are the node tags looked up in the loaded layout, so they have to match it. Title
// and text of a section are children of that section: 52 and 53 are searched for below 50, not
// below the panel.
enum Tag
{
    TagMenu = 10,
    TagClose = 11,
    TagBuy = 12,
    TagTitle = 21,
    TagDescription = 22,
    TagSocialButton = 23,
    TagMore = 40,
    TagMoreTitle = 42,
    TagMoreText = 43,
    TagSocial = 50,
    TagSocialTitle = 52,
    TagSocialText = 53
};
}

CRCNotEnough* CRCNotEnough::create(int amount)
{
    auto* const panel = new CRCNotEnough(amount);
    // The outcome of init() goes along with the pointer, so the helper can tell a failed panel
    // from a usable one.
    return engine::autoreleased(panel, panel->init());
}

CRCNotEnough::CRCNotEnough(int amount) : m_amount(amount) {}

CRCNotEnough::~CRCNotEnough()
{
    getApp()->getTextureManager()->unloadTextureSheet("neighbourAddDock");
}

bool CRCNotEnough::init()
{
    if (!CBaseLayer::init())
        return false;
    MaskLayer* const mask = MaskLayer::node();
    // The close button of the mask is off, which leaves closing to the panel's own buttons and the
    // sign-in event.
    mask->setIsCloseButtonEnabled(false);
    addChild(mask);
    getApp()->getTextureManager()->loadTextureSheet("neighbourAddDock.plist");
    Node* const layout =
        getApp()->getLayoutManager()->loadCCBLayout("RCNotEnough.ccb", {this, &CRCNotEnough::onMenuPressed});
    if (!layout)
        return false;
    const engine::Size window = engine::Director::instance()->getWindowSize();
    // Centres the layout: a window of 960 by 640 puts it at 480, 320.
    layout->setPosition(window.width / 2, window.height / 2);
    addChild(layout);
    // Has to come before initLabels(), which finds its nodes through getPanel().
    setPanel(layout);
    initLabels();
    return true;
}

void CRCNotEnough::initLabels()
{
    initHeader();
    initMenus();
}

void CRCNotEnough::initHeader()
{
    CFontManager* const fonts = CFontManager::shareFontManager();
    addCaption(getPanel()->childByTag(TagTitle), localized("ALERT_RC_TITLE"), fonts->getItemNameFont(15),
               engine::HorizontalAlignment::Left);
    // Layouts put the middle of the description at its area's corner.
    if (engine::Label* const text = addCaption(getPanel()->childByTag(TagDescription), localized("ALERT_RC_DESC"),
                                               fonts->getBodyTextFont(true), engine::HorizontalAlignment::Left))
        text->setPosition(0, 0);
}

void CRCNotEnough::initMenus()
{
    CFontManager* const fonts = CFontManager::shareFontManager();
    // Looks up the section first and the area inside it second; a layout without the section is
    // skipped quietly.
    const auto fill = [this](int section, int area, const char* key, const CFontManager::fontConfig& font)
    {
        if (const Node* const parent = getPanel()->childByTag(section))
            addCaption(parent->childByTag(area), localized(key), font);
    };
    fill(TagSocial, TagSocialTitle, "ALERT_RC_FACEBOOK_TITLE", fonts->getItemNameFont(13));
    fill(TagSocial, TagSocialText, "ALERT_RC_FACEBOOK_DESC", fonts->getBodyTextFont(false));
    fill(TagMore, TagMoreTitle, "ALERT_RC_MORERC_TITLE", fonts->getItemNameFont(13));
    fill(TagMore, TagMoreText, "ALERT_RC_MORERC_DESC", fonts->getBodyTextFont(false));
    const CFontManager::fontConfig font = fonts->getButtonFont(13);
    addCaption(getPanel()->childByTag(TagSocialButton), localized("ALERT_RC_FACEBOOK"), font);

    const Node* const menu = getPanel()->childByTag(TagMenu);
    // A missing menu, a missing button and a button of another type all end up as null here, since
    // dynamic_cast passes null through.
    auto* const buy = dynamic_cast<engine::MenuItemSprite*>(menu ? menu->childByTag(TagBuy) : nullptr);
    if (!buy)
        return;
    menuItemAddFontAndSelected("ALERT_RC_BUY_RC", font.fontFile, font.size, buy, true, true);
    buy->setVisible(true);
}

// The button is only built and placed; adding it to a menu is left to the caller. The frame is
// fetched twice because the two button states each take a sprite of their own.
engine::MenuItem* CRCNotEnough::addTextButton(const char* text, const char* frameName, const engine::Point& position)
{
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getButtonFont(13);
    Zentik::CTextureManager* const textures = getApp()->getTextureManager();
    MenuItemLabelImage* const button = MenuItemLabelImage::create(
        text, font.fontFile, static_cast<float>(font.size), textures->spriteWithFrameNameSafe(frameName),
        textures->spriteWithFrameNameSafe(frameName), {this, &CRCNotEnough::onMenuPressed});
    button->setPosition(position);
    return button;
}

void CRCNotEnough::onMenuPressed(engine::Object* sender)
{
    playClick();
    const auto* const item = dynamic_cast<const Node*>(sender);
    // A sender that is not a node gets -1, which matches none of the tags, so only the click is
    // heard.
    const int tag = item ? item->getTag() : -1;
    if (tag == TagClose)
        removeFromParent();
    else if (tag == TagBuy || tag == TagMore)
        buyRc();
}

void CRCNotEnough::buyRc()
{
    // Keeps the panel alive until the end of the method: removeFromParent() may drop the last
    // other reference, and m_amount is still read afterwards.
    const engine::Ref<CRCNotEnough> self(this);
    removeFromParent();
    // With Lua enabled the missing amount is passed on to the panel that opens; the shop tab is
    // opened without it.
    if (getApp()->getLuaService()->getEnabled())
        GameScene::sharedInstance()->showRcInequacyPanel(m_amount);
    else
        GameScene::sharedInstance()->showRcTabInShop();
}

// Closes the panel whether or not the sign-in was granted, as the flag is ignored.
void CRCNotEnough::onUserAuth(bool)
{
    removeFromParent();
}

void CRCNotEnough::onEnter()
{
    getApp()->getEventCenter()->sigUserAuth.connect(this, &CRCNotEnough::onUserAuth);
    CBaseLayer::onEnter();
    startTouches(this, true);
}

void CRCNotEnough::onExit()
{
    // Undoes what onEnter() set up, so that neither the signal nor a touch reaches a panel that
    // has left the scene.
    getApp()->getEventCenter()->sigUserAuth.disconnect(this);
    stopTouches(this);
    CBaseLayer::onExit();
}

bool CRCNotEnough::ccTouchBegan(engine::Touch*, engine::Event*)
{
    // Claims each touch offered to the panel. As the end handler is empty, a tap beside the
    // buttons does not close it.
    return true;
}

void CRCNotEnough::ccTouchEnded(engine::Touch*, engine::Event*) {}
