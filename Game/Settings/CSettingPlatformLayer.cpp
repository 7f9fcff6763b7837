/*
 * Builds a window with up to two account buttons and carries a press through to loading that
 * account's farm. A press stores the chosen kind, then loads at once if the service is already
 * logged in, or else disables the buttons and starts a log-in. The result comes back through the
 * user-auth signal or an alert's button, which loads the stored kind or enables the buttons again.
 * The signal is connected in onEnter and dropped in onExit.
 */
#include "Game/Settings/CSettingPlatformLayer.h"

#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/CLayoutManager.h"
#include "Framework/UI/CUIContext.h"
#include "Framework/UI/MaskLayer.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Offers/Payment/QMSToraviService.h"
#include "Game/Players/SocialNetwork/CSNSManager.h"
#include "Game/Session/Application/CAccountManager.h"
#include "Game/Settings/AccountLogin.h"
#include "Game/Settings/SettingFonts.h"
#include "Game/UI/Alert/QMAlertWindow.h"
#include "Game/UI/Text/ButtonCaptions.h"

using engine::MenuItemSprite;
using engine::Node;
using Zentik::localized;

namespace
{
constexpr int panelTag = 1;
constexpr int menuTag = 2;
constexpr int closeTag = 3;
constexpr float captionSize = 14;

CAccountManager& accounts()
{
    return *controllers()->getAccountManager();
}

CFontManager::fontConfig getCaptionFont()
{
    return withSize(CFontManager::shareFontManager()->getButtonFont(static_cast<int>(captionSize)), captionSize);
}
}

CSettingPlatformLayer* CSettingPlatformLayer::create()
{
    return engine::make<CSettingPlatformLayer>();
}

bool CSettingPlatformLayer::init()
{
    if (!CBaseLayer::init())
        return false;
    addChild(MaskLayer::create(), -1);
    loadTextureSheet("setting.plist");
    Node* const root = getApp()->getLayoutManager()->loadCCBILayout("Settings4.ccbi", this, nullptr, true);
    // Without the layout or its panel, init gives up before anything of the layout is added.
    Node* const panel = root ? root->childByTag(panelTag) : nullptr;
    if (!panel)
        return false;
    root->setPosition(getContentSize().width / 2, getContentSize().height / 2);
    addChild(root);

    const Node* const menu = panel->childByTag(menuTag);
    if (!menu)
        return true;
    if (auto* const close = dynamic_cast<MenuItemSprite*>(menu->childByTag(closeTag)))
        close->setTarget({this, &CSettingPlatformLayer::onMenuPressed});
    // A button's tag is its kind plus one: kind 0 has tag 1 and kind 1 has tag 2. A third kind
    // would land on tag 3, which is the close button's, and m_buttons has room for two.
    for (int kind = 0; kind < 2 && kind < accounts().getSupportedAccountCount(); ++kind)
        setUpButton(dynamic_cast<MenuItemSprite*>(menu->childByTag(kind + 1)), kind);
    return true;
}

void CSettingPlatformLayer::setUpButton(MenuItemSprite* button, int kind)
{
    if (!button)
        return;
    m_buttons[kind] = button;
    button->setTarget({this, &CSettingPlatformLayer::onMenuPressed});
    const std::string picture =
        CAccountManager::getAccountBtnImg(accounts().getSupportedAccounts()[static_cast<size_t>(kind)]);
    Zentik::CTextureManager& textures = *getApp()->getTextureManager();
    button->setNormalImage(textures.spriteWithFrameNameSafe(picture.c_str()));
    button->setSelectedImage(textures.spriteWithFrameNameSafe(picture.c_str()));
    // The disabled picture needs a sprite of its own, because gray mode is set on the sprite
    // itself and would gray the normal picture if they shared one.
    engine::Sprite* const disabled = textures.spriteWithFrameNameSafe(picture.c_str());
    disabled->setGrayMode(true);
    button->setDisabledImage(disabled);
    const CFontManager::fontConfig font = getCaptionFont();
    adjustFont(menuItemAddFontAndSelected("account_login", font.fontFile, font.size, button, true, true), button);
}

void CSettingPlatformLayer::adjustFont(engine::Label* label, engine::MenuItem* button)
{
    if (!label || !button)
        return;
    const engine::Size& size = button->getContentSize();
    const CFontManager::fontConfig font = getCaptionFont();
    // The caption may fill 80% of the button's width: on a button 200 wide, the text is fitted to
    // 160, starting from size 14.
    label->setFontSize(static_cast<float>(getApp()->getUIContext()->autofitString(
        label->getString().c_str(), 0.8f * size.width, font.fontFile, font.size)));
    label->setPosition(0.57f * size.width, 0.5f * size.height);
}

void CSettingPlatformLayer::onEnter()
{
    willShow();
    CBaseLayer::onEnter();
    getApp()->getEventCenter()->sigUserAuth.connect(this, &CSettingPlatformLayer::onUserAuth);
}

void CSettingPlatformLayer::onExit()
{
    CBaseLayer::onExit();
    getApp()->getEventCenter()->sigUserAuth.disconnect(this);
}

void CSettingPlatformLayer::enableButtons(bool enabled)
{
    for (const engine::Weak<MenuItemSprite>& button : m_buttons)
        if (button)
            button->setEnabled(enabled);
}

void CSettingPlatformLayer::onMenuPressed(engine::Object* sender)
{
    const auto* const button = dynamic_cast<const Node*>(sender);
    if (!button)
        return;
    playClick();
    if (button->getTag() == closeTag)
        return willClose();

    // Undoes the offset from init: tag 2 gives kind 1.
    const int kind = button->getTag() - 1;
    if (accounts().isGameCenter(kind))
    {
        enableButtons(false);
        m_chosenKind = kind;
        // A player who is already in Game Center gets an alert first. Its button leads to
        // clickedButtonAtIndex, which loads the kind stored just above.
        if (isInGameCenter())
            QMAlertWindow::Show(0, localized("test_success_login_gamecenter_account_connect"), this, localized("OK"));
        else
            showGameCenterHint(this);
        return;
    }

    // Stored before a log-in starts, because the signal tells onUserAuth only whether it
    // succeeded, not for which account.
    m_chosenKind = kind;
    if (accounts().isGooglePlay(kind))
    {
        if (QMUtils::isGooglePlayConnected())
            return loadAccount(kind);
        enableButtons(false);
        QMUtils::loginGooglePlay();
    }
    else if (accounts().isHuawei(kind))
    {
        QMSToraviService* const publisher = QMSToraviService::getInstance();
        // Both the service and its user must be logged in to skip the log-in.
        if (publisher->isLoggedIn() && publisher->getUser().isLoggedIn)
            return loadAccount(kind);
        enableButtons(false);
        publisher->login();
    }
    else
    {
        enableButtons(false);
        if (controllers()->getSNSManager()->getLoginStatus() == 1)
            loadAccount(kind);
        else
            loginSNS();
    }
}

void CSettingPlatformLayer::clickedButtonAtIndex(int, QMAlertWindow*)
{
    // The Game Center state is asked anew and the index of the pressed button is ignored. If the
    // player still isn't in, the buttons that onMenuPressed disabled come back.
    if (isInGameCenter())
        loadAccount(m_chosenKind);
    else
        enableButtons(true);
}

void CSettingPlatformLayer::loginSNS()
{
    loginToSocialNetwork();
}

void CSettingPlatformLayer::onUserAuth(bool succeeded)
{
    if (succeeded)
        loadAccount(m_chosenKind);
    else
        enableButtons(true);
}

// With two supported accounts, only kinds 0 and 1 pass. The starting value of m_chosenKind, -1, is
// turned away.
void CSettingPlatformLayer::loadAccount(int kind)
{
    // A log-in that began elsewhere may end here, too.
    if (kind < 0 || kind >= accounts().getSupportedAccountCount())
        return;
    // Holds the layer until the method returns, since willClose still needs it if loading the farm
    // drops the last other reference.
    const engine::Ref<CSettingPlatformLayer> kept(this);
    // A copy, so the name stays valid even if the list of accounts changes during the load.
    const std::string alias = accounts().getSupportedAccounts()[static_cast<size_t>(kind)];
    accounts().loadFarm(alias);
    willClose();
}
