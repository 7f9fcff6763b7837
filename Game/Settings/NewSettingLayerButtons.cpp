#include "Game/Settings/NewSettingLayer.h"

#include "Engine/Files/UserDefaults.h"
#include "Engine/Menu/MenuItemImage.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Scene/Director.h"
#include "Engine/Text/Label.h"
#include "Framework/Audio/CAudioService.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/MaskLayer.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/ConfigData.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/ServerStoredData.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Daily/GiftCodes/GiftPackageController.h"
#include "Game/Farm/Map/Ground/SnowAccLayer.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/Offers/Payment/PublisherChannel.h"
#include "Game/Offers/Payment/QMSToraviService.h"
#include "Game/Players/SocialNetwork/CSNSManager.h"
#include "Game/Players/SocialNetwork/ConnectSNSLayer.h"
#include "Game/Progress/Stories/CTaskService.h"
#include "Game/Session/Application/CAccountManager.h"
#include "Game/Session/Application/CSessionManager.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/Loading/GameLoginLayer.h"
#include "Game/Settings/CSettingLangLayer.h"
#include "Game/Settings/SettingFonts.h"
#include "Game/UI/Fx/Ambient/FxSnowLayer.h"
#include "Game/UI/Text/ButtonCaptions.h"
#include "Game/UI/Text/Captions.h"
#include "Library/Platform/IApplication.h"

#include <algorithm>

using engine::Label;
using engine::MenuItemSprite;
using engine::Node;
using Zentik::localized;

namespace
{
constexpr int snowDotTag = 20180319;

enum Button
{
    FirstTab = 1,
    LastTab = 3,
    Close = 4,
    Account = 20,
    Language = 21,
    Help = 22,
    GiftCode = 23,
    Transfer = 24,
    SmallTextures = 25,
    Quit = 26,
    Privacy = 30,
    Terms = 31,
    GameCenter = 40,
    CleanCache = 100,
    ScreenShot = 101,
    Sound = 102,
    Music = 103,
    Snow = 104,
    GooglePlayLogin = 130,
    GooglePlayAchievements = 131
};

int getChannel()
{
    return QMSToraviService::getInstance()->getChannelId();
}

Label* write(MenuItemSprite* button, const char* key, int size = 16, bool looksPressed = true)
{
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getButtonFont(size);
    return menuItemAddFontAndSelected(key, font.fontFile, font.size, button, looksPressed, looksPressed);
}

/// The selected picture says that it is off.
void showState(MenuItemSprite* toggle, bool on)
{
    if (toggle)
        on ? toggle->unselected() : toggle->selected();
}

void hide(Node* node)
{
    if (node)
        node->setVisible(false);
}

void openPage(const char* key)
{
    const std::string page = localized(key);
    if (!page.empty())
        getApp()->getApplication()->openURL(page.c_str());
}

float getShownHeight(const Label& label)
{
    return label.getContentSize().height * label.getScaleY();
}
}

MenuItemSprite* NewSettingLayer::getButton(const char* name) const
{
    return m_nodes.get<MenuItemSprite>(name);
}

void NewSettingLayer::moveX(const char* name, float x)
{
    if (Node* const node = m_nodes.get(name))
        node->setPosition(x, node->getPosition().y);
}

void NewSettingLayer::initSettingButtons()
{
    constexpr std::pair<const char*, const char*> tabs[] = {
        {"tab1", "setting_title"}, {"tab2", "community_title"}, {"tab3", "chat_switch_title"}};
    for (const auto& [name, key] : tabs)
        if (Label* const label = write(getButton(name), key, 16, false))
        {
            setLetterColor(*label, {137, 34, 17});
            label->setAnchorPoint({0.5f, 0.7f});
            // The tabs themselves are mirrored.
            label->setScaleX(-label->getScaleX());
        }

    initAccountButton();
    menuItemSelected(getButton("cleanBtn"));
    if (MenuItemSprite* const transfer = getButton("btnChange"))
    {
        menuItemSelected(transfer);
        transfer->setVisible(CLuaHelper::askBool("common/ui/AccountTransferLayer.lua", "NeedShowTransferIcon"));
    }
    const Zentik::CAudioService& audio = *getApp()->getAudioService();
    showState(getButton("musicBtn"), audio.getIsAudioBackgroundEnabled());
    showState(getButton("soundBtn"), audio.getIsAudioEffectEnabled());
    initSnowButton();

    if (MenuItemSprite* const screenShot = getButton("screenShotBtn"))
    {
        menuItemSelected(screenShot);
        screenShot->setVisible(GlobalData::instance()->getConfigData()->getIsCaptureScreenEnabled());
    }
    hide(m_nodes.get("gcImg"));
    menuItemSelected(getButton("btnLite"));
    hide(getButton("btnRobot"));
}

void NewSettingLayer::initAccountButton()
{
    MenuItemSprite* const account = getButton("btnFb");
    MenuItemSprite* const gift = getButton("btnGift");
    const float accountX = account ? account->getPosition().x : 0;
    const float giftX = gift ? gift->getPosition().x : 0;
    const float middle = (giftX + accountX) / 2;
    if (getChannel() == ChannelChina)
    {
        moveX("btnHelp", middle);
        if (account)
        {
            Zentik::CTextureManager& textures = *getApp()->getTextureManager();
            account->setNormalImage(textures.spriteWithFrameNameSafe("button_green1.png"));
            account->setSelectedImage(textures.spriteWithFrameNameSafe("button_green1.png"));
            account->setDisabledImage(textures.spriteWithFrameNameSafe("button_green1.png"));
            if (Label* const label = write(account, "", 14))
                label->setString("用户中心");
        }
    }
    else
    {
        hide(account);
        moveX("btnGift", middle);
        moveX("btnHelp", middle);
    }
    write(getButton("btnHelp"), "setting_feedback");
    write(getButton("btnLa"), "setting_language");
    hide(getButton("btnLa"));

    if (controllers()->getGiftPackageController()->isEnabled())
    {
        write(gift, "button_giftpackage_setting");
        return;
    }
    hide(gift);
    if (account && account->isVisible())
        moveX("btnFb", middle);
}

void NewSettingLayer::initSnowButton()
{
    MenuItemSprite* const snow = getButton("snowBtn");
    const Node* const clean = getButton("cleanBtn");
    if (!snow)
        return;
    if (!GlobalData::instance()->getConfigData()->getIsSnowEnable())
    {
        snow->setVisible(false);
        if (!clean)
            return;
        const float first = clean->getPosition().x;
        const float step = (snow->getPosition().x - first) / 3;
        moveX("screenShotBtn", first + step);
        moveX("musicBtn", first + 2 * step);
        moveX("soundBtn", first + 3 * step);
        return;
    }
    ServerStoredData* const stored = ServerStoredData::instance();
    showState(snow, !stored->getBoolAndCheckLocal("snow_disable"));
    if (stored->getBoolForKey("snow_switch_seen", false))
        return;
    engine::Sprite* const dot = getApp()->getTextureManager()->spriteWithFrameNameSafe("red_small.png");
    dot->setPosition(0.85f * snow->getContentSize().width, 0.85f * snow->getContentSize().height);
    snow->addChild(dot, BIGGER_ZORDER, snowDotTag);
}

void NewSettingLayer::initPrivacyButtons()
{
    MenuItemSprite* const buttons[] = {getButton("privacyBtn"), getButton("termsBtn")};
    constexpr const char* keys[] = {"setting_privacy_button", "setting_tos_button"};
    for (const char* const key :
         {"setting_privacy_button", "setting_privacy_link", "setting_tos_button", "setting_tos_link"})
        if (!*localized(key))
        {
            hide(buttons[0]);
            hide(buttons[1]);
            return;
        }

    Label* labels[2] = {};
    bool isScaled[2] = {};
    for (int i = 0; i < 2; ++i)
    {
        labels[i] = write(buttons[i], keys[i], 14);
        if (!labels[i])
            return;
        setLetterColor(*labels[i], {153, 51, 0});
        const float height = buttons[i]->getContentSize().height;
        isScaled[i] = labels[i]->getContentSize().height >= height;
        if (isScaled[i])
            labels[i]->setScale(0.85f * height / labels[i]->getContentSize().height);
        if (auto* const picture = dynamic_cast<engine::ColorNode*>(buttons[i]->getNormalImage()))
            picture->setOpacity(178);
    }
    // Both texts are equally high.
    if (isScaled[0] == isScaled[1])
        return;
    const Label& scaled = *labels[isScaled[0] ? 0 : 1];
    Label& other = *labels[isScaled[0] ? 1 : 0];
    if (getShownHeight(other) > getShownHeight(scaled))
        other.setScale(getShownHeight(scaled) / other.getContentSize().height);
}

void NewSettingLayer::initLoginInfo()
{
    Node* const info = m_nodes.get("loginInfoNode");
    if (getChannel() != ChannelTencent)
    {
        hide(info);
        hide(getButton("btnQuit"));
        return;
    }
    const int type = QMSToraviService::getInstance()->getLoginType();
    const std::string service = type == LoginWeChat ? "weixin" : type == LoginQQ ? "qq" : "";
    addCaption(info, localized((service + "_loginInfo").c_str()),
               withSize(CFontManager::shareFontManager()->getBodyTextFont(false), 13));
    write(getButton("btnQuit"), "quit_login", 14);
}

// Pressed buttons

void NewSettingLayer::onMenuPressed(engine::Object* sender)
{
    auto* const button = dynamic_cast<MenuItemSprite*>(sender);
    if (!button || willBeClosed())
        return;
    playClick();
    const engine::Ref<NewSettingLayer> kept(this);
    GameScene* const farm = GameScene::sharedInstance();
    Zentik::CAudioService* const audio = getApp()->getAudioService();
    const int tag = button->getTag();
    if (tag >= FirstTab && tag <= LastTab)
        return onSwitchTab(tag);
    switch (tag)
    {
    case Close:
        setWillClosed();
        m_animations->runAnimationsForSequenceNamed("close");
        if (getMask())
            getMask()->willClose();
        break;
    case Account:
        onAccountButton();
        break;
    case Language:
        if (CSettingLangLayer* const languages = CSettingLangLayer::create())
        {
            languages->setOwner(this);
            addChild(languages, 1);
        }
        break;
    case Help:
        farm->closeSettingLayer();
        farm->showSettingSupportLayer(false);
        break;
    case GiftCode:
        farm->closeSettingLayer();
        farm->showGiftPackageLayer();
        break;
    case Transfer:
        CLuaHelper::executeGlobalFunction("common/ui/AccountTransferLayer.lua", "OnTransferButtonClicked");
        break;
    case SmallTextures:
        farm->showSwitch16BitsAlert(!farm->isIn16BitsMode());
        break;
    case Quit:
        leavePublisher();
        break;
    case Privacy:
        showPrivacy();
        break;
    case Terms:
        openPage("setting_tos_link");
        break;
    case GameCenter:
        showGameCenter();
        break;
    case CleanCache:
        ask("clear_cache_msg_close", "clear_cache", AsksToClean);
        break;
    case ScreenShot:
        farm->closeSettingLayer();
        farm->showScreenShotLayer();
        break;
    case Sound:
        audio->turningEffect(true);
        showState(button, audio->getIsAudioEffectEnabled());
        break;
    case Music:
        GameUtil::playBackGroundSoundIfEnable(currentScene());
        audio->turningBackground(true);
        showState(button, audio->getIsAudioBackgroundEnabled());
        break;
    case Snow:
        toggleSnow();
        break;
    case GooglePlayLogin:
        QMUtils::loginGooglePlay();
        break;
    case GooglePlayAchievements:
        QMUtils::showGooglePlayAchievements();
        break;
    default:
        break;
    }
}

void NewSettingLayer::toggleSnow()
{
    ServerStoredData* const stored = ServerStoredData::instance();
    const bool isOn = stored->getBoolAndCheckLocal("snow_disable");
    stored->setBoolForKey("snow_disable", !isOn);
    engine::UserDefaults::instance()->flush();
    // It snows at home only, which may be hidden.
    if (FxSnowLayer* const snow = GameScene::sharedFirstInstance()->getSnowLayer())
    {
        snow->setSnowEnable(isOn);
        SnowAccLayer::sharedInstance()->setEnabled(isOn);
    }
    if (MenuItemSprite* const button = getButton("snowBtn"))
    {
        showState(button, isOn);
        button->removeChildByTag(snowDotTag);
    }
    stored->setBoolForKey("snow_switch_seen", true);
    if (HUDLayer* const hud = hudOnScreen())
        hud->updateVisitRewardUnReadPot();
}

void NewSettingLayer::showPrivacy()
{
    const int channel = getChannel();
    if (channel == ChannelVivo || channel == ChannelOppo)
        CLuaHelper::executeGlobalFunction("common/misc/oppoPrivacy.lua", "OppoPrivacyLayer_show", {true});
    else
        openPage("setting_privacy_link");
}

void NewSettingLayer::leavePublisher()
{
    QMSToraviService* const publisher = QMSToraviService::getInstance();
    if (!publisher->isLoggedIn())
        return;
    publisher->logout();
    getApp()->getSessionManager()->endSession();
    CTaskService::instance()->setIsReloading(true);
    engine::Director::instance()->replaceScene(GameLoginLayer::scene(true));
}

void NewSettingLayer::showGameCenter()
{
    const std::string& id = GlobalData::instance()->gamecenterID;
    if (!controllers()->getAccountManager()->getEnabled() || id.empty())
        QMUtils::showAchievements();
    else if (id == "-")
        getApp()->getEventCenter()->sigGameCenterLoginFinished.connect(this,
                                                                       &NewSettingLayer::onGameCenterLoginFinished);
    else
        onGameCenterLoginFinished();
}

void NewSettingLayer::onGameCenterLoginFinished()
{
    getApp()->getEventCenter()->sigGameCenterLoginFinished.disconnect(this);
    const std::string& id = GlobalData::instance()->gamecenterID;
    if (id != controllers()->getSNSManager()->getBoundPlatformID(kSNSPlatformGameCenter))
        ConnectSNSLayer::show(kSNSPlatformGameCenter, id.c_str());
    else
        QMUtils::showAchievements();
}
