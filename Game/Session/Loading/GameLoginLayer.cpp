/*
 * Shows the log-in buttons that fit the sales channel and takes the player from there into the
 * game. Over the loading scene the buttons stay hidden until the splash is gone and the account
 * service is ready; then the panel either logs a known player in by itself or shows the buttons. A
 * standalone panel shows them at once. Both ways end in onUserAuth, which enters the game and
 * removes the panel, or gives the buttons back. The consent to the agreements is kept by the
 * account service, and the tick box only mirrors it. The menu is found by its tag, so it can be
 * rebuilt.
 */
#include "Game/Session/Loading/GameLoginLayer.h"

#include "Engine/Input/Touches.h"
#include "Engine/Render/NineSliceSprite.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Farm/Scene/GameSceneConstants.h"
#include "Game/Offers/Payment/PublisherChannel.h"
#include "Game/Offers/Payment/QMSToraviService.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/Loading/LoadingPictures.h"
#include "Game/UI/Alert/QMAlertWindow.h"
#include "Game/UI/Panel/ContainsTouch.h"
#include "Game/UI/Text/CFontManager.h"
#include "Game/UI/Text/Captions.h"
#include "Game/UI/Widget/MenuItemLabelImage.h"

using engine::Label;
using engine::Size;

namespace
{
constexpr int sceneTag = 9901;
constexpr int menuTag = 1000;
constexpr int versionTag = 20200217;
// The same number as menuTag does no harm: the menu is a child of the panel, the alert a child of
// the running scene.
constexpr int agreementAlertTag = 1000;

QMSToraviService* account()
{
    return QMSToraviService::getInstance();
}

Zentik::CTextureManager* textures()
{
    return getApp()->getTextureManager();
}

Size designSize()
{
    return engine::Director::instance()->getView()->getDesignResolution();
}
}

engine::Scene* GameLoginLayer::scene(bool standalone)
{
    engine::Scene* const scene = engine::Scene::create();
    scene->setTag(sceneTag);
    GameLoginLayer* const panel = create();
    // Set after create(), so init() can't depend on it. The first to read it is onEnter().
    panel->m_isStandalone = standalone;
    scene->addChild(panel);
    return scene;
}

GameLoginLayer* GameLoginLayer::create()
{
    auto* const panel = new GameLoginLayer;
    return engine::autoreleased(panel, panel->init());
}

GameLoginLayer::GameLoginLayer() = default;

GameLoginLayer::~GameLoginLayer()
{
    getApp()->setOnLoginLayer(false);
    // The next long pause is the player's own.
    getApp()->setPerformResumeLightLoad(true);
}

bool GameLoginLayer::init()
{
    constexpr float seconds = 0.1f;
    if (!Layer::init())
        return false;
    // Called once directly, so that the flags hold from the start and not only from the first
    // tick.
    refreshLightloadingFlag(0);
    schedule({this, &GameLoginLayer::refreshLightloadingFlag}, seconds);
    getApp()->getEventCenter()->sigUserAuth.connect(this, &GameLoginLayer::onUserAuth);
    getApp()->getEventCenter()->sigAppResume.connect(this, &GameLoginLayer::onAppResume);
    getApp()->getEventCenter()->sigResponsePrivacy.connect(this, &GameLoginLayer::onResponsePrivacy);
    return true;
}

/// Coming back from the log-in screens of the publisher must not reload the farm. Another such panel may go after this
/// one has come, and takes both flags back.
void GameLoginLayer::refreshLightloadingFlag(float)
{
    getApp()->setOnLoginLayer(true);
    getApp()->setPerformResumeLightLoad(false);
}

void GameLoginLayer::onEnter()
{
    startTouches(this, false);
    Layer::onEnter();
    addNodes();
    // A standalone panel has no splash to wait for and no check of the service: its buttons stay
    // visible as addNodes() made them.
    if (m_isStandalone)
        return;
    showButtons(false);
    if (m_splash)
        m_splash->show();
    else
        onSplashDismiss();
}

void GameLoginLayer::onExit()
{
    stopTouches(this);
    // The check may still be waiting for the service when the panel leaves the stage.
    unschedule({this, &GameLoginLayer::onCheckInitStatus});
    Layer::onExit();
}

void GameLoginLayer::addNodes()
{
    // The sheets come first, because the buttons and the agreement line below take their frames by
    // name.
    for (const char* const sheet : {"general.plist", "loadingbar.plist", "RealName.plist", "HUDpanelui.plist"})
        textures()->loadTextureSheet(sheet);
    if (m_isStandalone)
    {
        CLuaHelper::Values side;
        const bool isAnswered =
            CLuaHelper::executeGlobalFunction("common/util.lua", "util_getLogoPos", side, 1) && side.size() == 1;
        addLoadingBackground(this);
        // If the script fails, or answers with anything but one value "right", the logo stands at
        // the left.
        addGameLogo(this, 0.05f, 0.97f, isAnswered && CLuaHelper::getStringValue(side[0]) == "right");
    }
    showLoginButtons();
    addVersionLabel();
}

void GameLoginLayer::addVersionLabel()
{
    addAppVersion(this, versionTag);
}

// The buttons

void GameLoginLayer::showLoginButtons()
{
    const int channel = account()->getChannelId();
    const Size design = designSize();
    // This size only places the menu. The file buttons below are spread by the design width on
    // every channel that has them.
    const Size size = channel == ChannelChina ? engine::Director::instance()->getWindowSize() : design;
    engine::Menu* const menu = engine::Menu::create();
    menu->setAnchorPoint({0, 0.5f});
    menu->setPosition(size.width / 2, size.height * 0.18f);
    // Takes away the menu of an earlier call, so that a second call replaces it and the tag stays
    // unique.
    removeChildByTag(menuTag);
    addChild(menu, 100, menuTag);

    const auto addFile = [&](int loginType, const char* file, float x) {
        addButton(menu, loginType, textures()->spriteWithFileNameSafe(file), textures()->spriteWithFileNameSafe(file),
                  x);
    };
    const auto addFrame = [&](int loginType, const char* frame, float widths)
    {
        engine::Sprite* const normal = textures()->spriteWithFrameNameSafe(frame);
        // The distance is counted in widths of the button. With two buttons 200 wide, -0.614 and
        // 0.614 give -122.8 and 122.8, which leaves a gap of 45.6 between them.
        const float x = normal->getContentSize().width * widths;
        addButton(menu, loginType, normal, textures()->spriteWithFrameNameSafe(frame), x);
    };
    switch (channel)
    {
    case ChannelTencent:
        // Positions are relative to the middle of the menu. In a design 1000 wide the two buttons
        // stand 200 to the left and 200 to the right of it.
        addFile(LoginQQ, "play_button_qq.png", -0.2f * design.width);
        addFile(LoginWeChat, "play_button_wx.png", 0.2f * design.width);
        break;
    case ChannelChina:
        addFrame(LoginPublisher, "RealName_logon.png", -0.614f);
        addFrame(LoginWeChat, "RealName_wechat.png", 0.614f);
        addAgreement(menu);
        break;
    case ChannelPublisher:
        addFile(LoginPublisher, "play_button.png", 0);
        break;
    // Any other channel gets one button in the middle, and the channel's own log-in.
    default:
        addFile(LoginChannel, "play_button.png", 0);
        break;
    }
}

void GameLoginLayer::addButton(engine::Menu* menu, int loginType, engine::Sprite* normal, engine::Sprite* pressed,
                               float x)
{
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getButtonFont(13);
    MenuItemLabelImage* const button = MenuItemLabelImage::create(
        "", font.fontFile, static_cast<float>(font.size), normal, pressed, {this, &GameLoginLayer::onMenuPressed});
    // The log-in type becomes the button's tag, from which onMenuPressed() reads it back. Normal
    // and pressed need a sprite each, since a node can have only one parent.
    button->setPosition(x, 0);
    menu->addChild(button, 0, loginType);
}

/// A box to tick, and beside it a line with links to the two agreements.
void GameLoginLayer::addAgreement(engine::Menu* menu)
{
    // The box is a child of the menu, which handles its touches, while the line of text belongs to
    // the panel. That is why its position has to be converted further down.
    m_agreementBox = engine::MenuItemSprite::create(textures()->spriteWithFrameNameSafe("panel_selectwh.png"),
                                                    textures()->spriteWithFrameNameSafe("storeMarkBG2-select.png"),
                                                    nullptr, {this, &GameLoginLayer::onAgreePrivacy});
    menu->addChild(m_agreementBox);

    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getBodyTextFont(false);
    m_agreementLine = engine::Node::create();
    Size line;
    const auto add = [&](const char* text, bool isLink)
    {
        Label* const label = Label::create(text, font.fontFile, static_cast<float>(font.size));
        const Size size = label->getContentSize();
        // The first piece of text sets the height of the whole line.
        if (!line.height)
            line.height = size.height;
        if (isLink)
        {
            label->setColor({0, 0, 255});
            label->enableStroke({255, 255, 255}, 2); // it lies on the meadow
        }
        else
            label->enableStroke({0, 0, 0}, 0);
        label->setAnchorPoint({0, 0.5f});
        // Each piece starts where the last one ended: after pieces 90 and 60 wide, the third
        // begins at 150.
        label->setPosition(line.width, line.height / 2);
        line.width += size.width;
        m_agreementLine->addChild(label);
        return label;
    };
    add("我已详细阅读并同意", false);
    m_userAgreementLink = add("用户服务协议", true);
    add("和", false);
    m_privacyLink = add("隐私政策", true);

    const Size window = engine::Director::instance()->getWindowSize();
    const float boxWidth = m_agreementBox->getContentSize().width;
    m_agreementLine->setContentSize(line);
    // The strip reaches one box width further to the left than the text, so that it lies behind
    // the box as well. Level -1 keeps it under the labels.
    m_agreementLine->addChild(makeStrip(engine::Rect(-boxWidth, 0, line.width + boxWidth, line.height)), -1);
    m_agreementLine->setAnchorPoint({0.5f, 0.5f});
    // Centres box and text together. With a window of 1000, a text of 300 and a box of 40, the
    // text is centred at 520 and covers 370 to 670; the box takes 330 to 370, so the whole lies
    // around 500.
    m_agreementLine->setPosition((window.width + boxWidth) / 2, window.height * 0.1f);
    addChild(m_agreementLine, 10);
    // Half a box width left of the text and at half its height, taken through world space into the
    // menu's coordinates. The line must have its place and its parent before this.
    m_agreementBox->setPosition(
        menu->convertToNodeSpace(m_agreementLine->convertToWorldSpace({-boxWidth / 2, line.height / 2})));
    m_agreementBox->setScale(0.7f);
    // Shows a consent that was given earlier; the box was made without a tick.
    onResponsePrivacy();
}

void GameLoginLayer::showButtons(bool visible)
{
    engine::Node* const menu = childByTag(menuTag);
    // If there is no menu yet, it is built instead, and the flag isn't applied to it.
    if (!menu)
        return showLoginButtons();
    // The agreement box is among these children, so it comes and goes with the buttons. Its line
    // of text is not, and is switched separately.
    for (engine::Object* const button : *menu->getChildren())
        static_cast<engine::Node*>(button)->setVisible(visible);
    if (m_agreementLine)
        m_agreementLine->setVisible(visible);
}

void GameLoginLayer::setButtonsEnable(bool enabled)
{
    engine::Node* const menu = childByTag(menuTag);
    if (!menu)
        return showLoginButtons();
    // The agreement box can always be ticked, even while a log-in is under way. On channels
    // without one the pointer is null and leaves no button out.
    for (engine::Object* const child : *menu->getChildren())
        if (auto* const button = dynamic_cast<engine::MenuItem*>(child); button && button != m_agreementBox)
            button->setEnabled(enabled);
}

void GameLoginLayer::onMenuPressed(engine::Object* sender)
{
    playClick();
    // Comes before the buttons are disabled, so the player can tick the box and press again.
    if (account()->getChannelId() == ChannelChina && !account()->isPrivacyAgreed())
        return showAlert("进入游戏前，请您先阅读并同意《用户服务协议》和《隐私政策》。如果您不同意，将无法进入游戏。",
                         nullptr, nullptr, agreementAlertTag);

    // Stops a second press while the first is being answered. onUserAuth() enables the buttons
    // after a refusal, onAppResume() when the player comes back.
    setButtonsEnable(false);
    const auto* const button = dynamic_cast<engine::Node*>(sender);
    const int loginType = button ? button->getTag() : 0;
    if ((loginType < LoginQQ || loginType > LoginChannel) && loginType != LoginOther)
        return;
    // login() takes no type, so the choice has to be stored before it.
    account()->setLoginType(loginType);
    account()->login();
    // The publisher's screen may come up before the next tick, so the flags are renewed right
    // away.
    refreshLightloadingFlag(0);
}

void GameLoginLayer::onAgreePrivacy(engine::Object*)
{
    account()->setPrivacyAgreed(!account()->isPrivacyAgreed(), false);
    onResponsePrivacy();
}

void GameLoginLayer::onResponsePrivacy()
{
    // The signal also arrives on channels that have no box.
    if (!m_agreementBox)
        return;
    const char* const frame = account()->isPrivacyAgreed() ? "storeMarkBG2-select.png" : "panel_selectwh.png";
    m_agreementBox->setNormalImage(textures()->spriteWithFrameNameSafe(frame));
}

void GameLoginLayer::showAlert(const char* message, const char* button, const char* otherButton, int tag)
{
    engine::Scene* const scene = engine::Director::instance()->getRunningScene();
    if (!scene)
        return;
    // Without a caption the first button says "OK". The panel is the delegate, but its handler is
    // empty, so the alert only informs.
    QMAlertWindow* const window = QMAlertWindow::create(message, this, button ? button : "OK", otherButton);
    scene->addChild(window, BIGGER_ZORDER, tag);
}

// The log-in

void GameLoginLayer::onSplashReady(SplashAble* splash)
{
    if (splash)
        addChild(splash, BIGGER_ZORDER);
}

void GameLoginLayer::onSplashDismiss()
{
    // Without an interval the check runs at every frame until the service is ready.
    schedule({this, &GameLoginLayer::onCheckInitStatus});
}

void GameLoginLayer::onCheckInitStatus(float)
{
    if (!account()->isInitSucceed())
        return;
    account()->loadProducts();
    // Ends the check in the same call that found the service ready, so the products are loaded and
    // the choice below is made once.
    unschedule({this, &GameLoginLayer::onCheckInitStatus});

    const int channel = account()->getChannelId();
    const bool hasPrivacyLayer = channel == ChannelTencent || channel == ChannelVivo;
    // Without consent there is no automatic log-in on these channels, not even for a player who is
    // already known. The buttons are shown under the script's privacy layer.
    if (hasPrivacyLayer && !account()->isPrivacyAgreed())
    {
        showButtons(true);
        CLuaHelper::executeGlobalFunction("common/misc/oppoPrivacy.lua", "OppoPrivacyLayer_show", {false});
        return;
    }
    // This channel offers two log-ins, and the stored general type names neither of them, so the
    // player has to pick one.
    const bool mustChoose = channel == ChannelTencent && account()->getLoginType() == LoginChannel;
    if (!account()->isLoggedIn() || mustChoose)
        return showButtons(true);
    // A known player goes on without a press, and the buttons stay hidden. The answer comes to
    // onUserAuth().
    account()->login();
    refreshLightloadingFlag(0);
}

/// The publisher's window may end without an answer.
void GameLoginLayer::onAppResume()
{
    setButtonsEnable(true);
}

void GameLoginLayer::onUserAuth(bool authorised)
{
    if (!authorised)
    {
        // Both are needed: an automatic log-in left the buttons hidden, a pressed button left them
        // disabled.
        showButtons(true);
        setButtonsEnable(true);
        return;
    }
    // Removal gives up the parent's reference, which may be the last. This one keeps the panel
    // alive until the method ends.
    const engine::Ref<GameLoginLayer> self(this);
    account()->enterGame(m_isStandalone);
    removeFromParent();
}

// The links

bool GameLoginLayer::ccTouchBegan(engine::Touch*, engine::Event*)
{
    // The touch is claimed wherever it begins, to receive its moves and its end. A single move
    // marks it as a drag, and then no link opens.
    m_hasTouchMoved = false;
    return true;
}

void GameLoginLayer::ccTouchMoved(engine::Touch*, engine::Event*)
{
    m_hasTouchMoved = true;
}

void GameLoginLayer::ccTouchEnded(engine::Touch* touch, engine::Event*)
{
    if (m_hasTouchMoved || !m_agreementLine)
        return;
    // Both links are made together with the line, so the test of the line above covers them too.
    if (containsTouchLocation(touch, m_privacyLink))
        account()->showPrivacyWindow();
    else if (containsTouchLocation(touch, m_userAgreementLink))
        account()->showUserServiceWindow();
}
