/*
 * Builds and runs the panel that offers to connect the game with one platform. The text is picked
 * in show, which puts the panel on the farm scene, while init loads the layout and leads its
 * buttons to onMenuPressed. The connect button starts a log-in in CSNSManager, whose outcome comes
 * back as sigUserAuth and closes the panel on success. The panel listens only between onEnter and
 * onExit. m_platform selects the captions and the icon, and decides whether there is a log-in at
 * all.
 */
#include "Game/Players/SocialNetwork/ConnectSNSLayer.h"

#include "Engine/Input/Touches.h"
#include "Engine/Menu/Menu.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Scene/Director.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/CLayoutManager.h"
#include "Framework/UI/MaskLayer.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Panel/CNodeQueueManager.h"
#include "Game/UI/Panel/SlideWindow.h"
#include "Game/UI/Text/ButtonCaptions.h"
#include "Game/UI/Text/Captions.h"

#include <iterator>

using engine::MenuItem;
using engine::Node;

namespace
{
// Node tags that init looks up in the layout. Without the frame or the menu the panel isn't built.
enum Part : int
{
    PartFrame = 0,
    PartText = 12,
    PartMenu = 100
};

// Tags of the menu's items, on which onMenuPressed branches.
enum Button : int
{
    ButtonClose = 0,
    ButtonInfo = 1,
    ButtonConnect = 10
};

/// What a slide window has that hid the panel below it.
constexpr int hidingSlideTag = 111;

/// By platform. The first has its own way to say who it is.
constexpr const char* icons[] = {"",
                                 nullptr,
                                 "setting_icon_tango.png",
                                 "setting_icon_gc.png",
                                 "setting_icon_googleplus.png",
                                 "setting_icon_wp.png",
                                 "setting_icon_amazon.png",
                                 "",
                                 "",
                                 "",
                                 "",
                                 "",
                                 "setting_icon_wechat.png"};
// Both arrays are indexed by the platform's number, so a platform added to one needs an entry in
// the other.
static_assert(std::size(icons) == std::size(snsPlatformNames));

/// "button_" and "_account" around the platform's name.
std::string nameFor(const char* before, kSNSPlatform platform, const char* after)
{
    // With "button_connect_", kSNSPlatformTango and "_account_connect" this gives
    // "button_connect_tango_account_connect". The number isn't checked here and must lie within
    // the array.
    return std::string(before) + snsPlatformNames[platform] + after;
}
}

ConnectSNSLayer* ConnectSNSLayer::show(kSNSPlatform platform, const char* extra)
{
    GameScene* const scene = GameScene::sharedInstance();
    // From here on the number serves as an index into the names and icons, so only 0 to 12 may
    // pass.
    if (!scene || platform < 0 || platform >= static_cast<int>(std::size(snsPlatformNames)))
        return nullptr;
    // The "1rc" text is left for a player who has a platform id while this platform isn't bound
    // yet; all others get the first text.
    const bool isNew = GlobalData::instance()->getPlayerData()->getPlatformId().empty() ||
                       controllers()->getSNSManager()->isPlatformBound(platform);
    const std::string key = nameFor(isNew ? "text_conncet_" : "text_connect_1rc_", platform, "_account_connect");
    ConnectSNSLayer* const panel = create(platform, Zentik::localized(key.c_str()), extra);
    if (panel)
        scene->addChild(panel, BIGGER_ZORDER);
    return panel;
}

ConnectSNSLayer* ConnectSNSLayer::create(kSNSPlatform platform, const std::string& text, const char* extra)
{
    return engine::make<ConnectSNSLayer>(platform, text, extra);
}

ConnectSNSLayer::ConnectSNSLayer()
{
    loadTextureSheet("setting.plist");
}

ConnectSNSLayer::~ConnectSNSLayer()
{
    // Balances the load in the constructor, whether or not init succeeded.
    unloadTexture("setting");
}

bool ConnectSNSLayer::init(kSNSPlatform platform, const std::string& text, const char*)
{
    if (!CBaseLayer::init())
        return false;
    m_platform = platform;
    MaskLayer* const mask = MaskLayer::node();
    addChild(mask);
    setMask(mask);

    Node* const root = getApp()->getLayoutManager()->loadCCBILayout("Settings1.ccbi", this);
    // A missing layout, frame or menu ends up as a null m_menu, so one test covers all three.
    // getButton relies on it, as it uses m_menu unchecked.
    Node* const frame = root ? root->childByTag(PartFrame) : nullptr;
    m_menu = frame ? dynamic_cast<engine::Menu*>(frame->childByTag(PartMenu)) : nullptr;
    if (!m_menu)
        return false;
    const engine::Size window = engine::Director::instance()->getWindowSize();
    // The anchor has to count for the position, or the middle of the layout wouldn't land on the
    // middle of the window. A window of 960 by 640 puts it at 480, 320.
    root->setIgnoreAnchor(false);
    root->setAnchorPoint({0.5f, 0.5f});
    root->setPosition(window.width / 2, window.height / 2);
    addChild(root);
    setPanel(root);

    addCaption(frame->childByTag(PartText), text, CFontManager::shareFontManager()->getBodyTextFont(false),
               engine::HorizontalAlignment::Left);
    for (const int tag : {ButtonClose, ButtonInfo, ButtonConnect})
        if (MenuItem* const button = getButton(tag))
            button->setTarget({this, &ConnectSNSLayer::onMenuPressed});
    if (MenuItem* const info = getButton(ButtonInfo))
        info->setVisible(false);
    initConnectButton();
    return true;
}

void ConnectSNSLayer::initConnectButton()
{
    auto* const connect = dynamic_cast<engine::MenuItemSprite*>(getButton(ButtonConnect));
    if (!connect)
        return;
    const engine::Size size = connect->getContentSize();
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getButtonFont(13);
    const std::string key = nameFor("button_connect_", m_platform, "_account_connect");
    engine::Label* const label =
        menuItemAddFontAndSelected(key.c_str(), font.fontFile, font.size, connect, true, false);
    // Only x changes: on a button 200 wide the label goes to 110, which leaves room for the icon
    // on the left.
    if (label)
        label->setPosition(0.55f * size.width, label->getPosition().y);
    // Only a null entry, Facebook's, stops here; an empty name still goes to the texture manager.
    if (!icons[m_platform])
        return;
    engine::Sprite* const icon = getApp()->getTextureManager()->spriteWithFrameNameSafe(icons[m_platform]);
    // The margin is 2% of the button's width plus half the icon's unscaled width: a button of 200
    // and an icon of 40 give 4 + 20 = 24.
    icon->setPosition(0.02f * size.width + icon->getContentSize().width / 2, 0.55f * size.height);
    icon->setScale(0.85f);
    connect->addChild(icon);
}

MenuItem* ConnectSNSLayer::getButton(int tag) const
{
    return dynamic_cast<MenuItem*>(m_menu->childByTag(tag));
}

void ConnectSNSLayer::hideCloseButton()
{
    if (MenuItem* const button = getButton(ButtonClose))
        button->setVisible(false);
}

bool ConnectSNSLayer::needLogin() const
{
    // For Game Center, login does nothing and onEnter connects no signals.
    return m_platform != kSNSPlatformGameCenter;
}

// On stage

void ConnectSNSLayer::onEnter()
{
    CBaseLayer::onEnter();
    if (needLogin())
    {
        getApp()->getEventCenter()->sigUserAuth.connect(this, &ConnectSNSLayer::onLogin);
        getApp()->getEventCenter()->sigLightLayerClosed.connect(this, &ConnectSNSLayer::onSlideClosed);
    }
    // Touches are taken from a scheduled call, not in the midst of entering the stage.
    scheduleOnce({this, &ConnectSNSLayer::takeTouches}, 0);
}

void ConnectSNSLayer::takeTouches(float)
{
    startTouches(this, true);
}

bool ConnectSNSLayer::ccTouchBegan(engine::Touch*, engine::Event*)
{
    return true;
}

void ConnectSNSLayer::onExit()
{
    stopTouches(this);
    // Undoes the connections of onEnter, so a log-in that ends while the panel is off stage
    // doesn't reach onLogin.
    getApp()->getEventCenter()->sigUserAuth.disconnect(this);
    getApp()->getEventCenter()->sigLightLayerClosed.disconnect(this);
    CBaseLayer::onExit();
}

void ConnectSNSLayer::onSlideClosed(Node* slide)
{
    // Other slides may close too; they leave the panel's visibility alone.
    if (slide && slide->getTag() == hidingSlideTag)
        setVisible(true);
}

// What the player does

void ConnectSNSLayer::onMenuPressed(engine::Object* sender)
{
    playClick();
    const auto* const button = dynamic_cast<MenuItem*>(sender);
    // A sender that isn't a menu item counts as the close button, and so does a tag without a case
    // of its own.
    switch (button ? button->getTag() : ButtonClose)
    {
    case ButtonConnect:
        login();
        // The connecting layer is put up during login, so its close button can be hidden only
        // afterwards.
        if (needLogin() && m_willHideConnectingCloseBtn)
            controllers()->getNodeQueueManager()->hideFacebookConnectingLayerCloseButton();
        break;
    case ButtonInfo:
        showIntroduction();
        break;
    default:
        onMenuItemClose(sender);
    }
}

void ConnectSNSLayer::showIntroduction()
{
    const std::string title = Zentik::localized(nameFor("title_tips_", m_platform, "_bind").c_str());
    showSlides(nameFor("panelUI_", m_platform, "_Introduce.ccbi").c_str(), {title.c_str(), title.c_str()});
}

void ConnectSNSLayer::login()
{
    if (needLogin())
        controllers()->getSNSManager()->login(false);
}

void ConnectSNSLayer::onLogin(bool success)
{
    // After a failure the panel stays, and the player can try again. It also means that the false
    // sent by onMenuItemClose doesn't close the panel twice.
    if (success)
        close();
}

void ConnectSNSLayer::onMenuItemClose(engine::Object*)
{
    close();
    // Whoever waits for a log-in needn't wait any longer.
    getApp()->getEventCenter()->sigUserAuth(false);
}

bool ConnectSNSLayer::respondToBackBtn()
{
    // Takes the same way as the close button, so listeners waiting for a log-in get their answer
    // here too, even when hideCloseButton has hidden that button.
    onMenuItemClose(nullptr);
    return true;
}
