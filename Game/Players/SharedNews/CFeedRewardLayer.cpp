/*
 * Builds the panel that asks the player to share and passes its buttons on to the controller. The
 * constructor fetches the texts, init() puts them into the nodes of the layout, and
 * setFeedRewardConfig() then swaps in the description of one feed and makes it the one that
 * share() works on. While on stage, the panel is registered with the controller, which is how the
 * server's answer reaches it: a reward makes the picture fly, and both a reward and a refusal
 * close the panel.
 */
#include "Game/Players/SharedNews/CFeedRewardLayer.h"

#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Text/Label.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/Players/SharedNews/CFeedRewardController.h"
#include "Game/Players/SocialNetwork/CSNSManager.h"
#include "Game/Session/Application/CQMLocalizationManager.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Fx/FX.h"
#include "Game/UI/Text/ButtonCaptions.h"
#include "Game/UI/Text/Captions.h"

#include <string_view>

using engine::MenuItemSprite;
using engine::Node;

namespace
{
// Marks the caption, so that initDescription() can find and replace it.
constexpr int descriptionTag = 11;
}

// The texts are set here and used in init(), which leaves a derived class its own constructor to
// replace them.
CFeedRewardLayer::CFeedRewardLayer()
    : PromptLayer("FeedReward.ccbi", {"Title", "Description", "ConfirmButton", "CloseButton", "RewardImage", "Menu"}),
      m_title(controller()->getSenderTitleText()), m_description(controller()->getSenderDescriptionText()),
      m_confirmText(controller()->getSenderConfirmButtonText())
{
}

CFeedRewardLayer::~CFeedRewardLayer()
{
    unloadTexture("feedreward");
}

CFeedRewardController* CFeedRewardLayer::controller()
{
    return controllers()->getFeedRewardController();
}

bool CFeedRewardLayer::init()
{
    if (!PromptLayer::init())
        return false;
    initTitle();
    initDescription();
    initConfirmLabel();
    return true;
}

void CFeedRewardLayer::initTitle()
{
    Node* const area = getMember("Title");
    if (!area || m_title.empty())
        return;
    CFontManager& fonts = *CFontManager::shareFontManager();
    const engine::Size size = area->getContentSize();
    Node* const title = FX::createTitleStrokeFx(area, m_title.c_str(), fonts.getPanelTitleFont(28, false),
                                                fonts.getPanelTitleFont(36, true));
    // Centred and above the middle: in an area of 200 by 100 the title stands at (100, 70).
    title->setPosition(0.5f * size.width, 0.7f * size.height);
    area->addChild(title);
}

void CFeedRewardLayer::initDescription()
{
    Node* const area = getMember("Description");
    if (!area || m_description.empty())
        return;
    // This runs in init() and again for the feed that is set later; without the removal the two
    // captions would lie on top of each other.
    area->removeChildByTag(descriptionTag);
    addCaption(area, m_description, CFontManager::shareFontManager()->getBodyTextFont(true))->setTag(descriptionTag);
}

void CFeedRewardLayer::initConfirmLabel()
{
    auto* const confirm = getMember<MenuItemSprite>("ConfirmButton");
    if (!confirm)
        return;
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getButtonFont(13);
    // A button without a caption is hidden rather than shown blank.
    if (m_confirmText.empty())
        confirm->setVisible(false);
    else
        menuItemAddFontAndSelected(m_confirmText.c_str(), font.fontFile, font.size, confirm, true, false);
}

void CFeedRewardLayer::setFeedRewardConfig(const CFeedRewardConfig* config, const char* parameter)
{
    if (!config)
        return;
    // A null parameter becomes an empty string, since std::string can't be built from null.
    controller()->setCurrentFeed(*config, parameter ? parameter : "");
    const std::string text = Zentik::localized(config->getShareDesc().c_str());
    // The text was looked up to see whether it has a place for the parameter. If so, it is fetched
    // again by its key and filled in: "Level %@" with "7" becomes "Level 7".
    m_description = text.find("%@") == std::string::npos
                        ? Zentik::localized(text.c_str())
                        : getApp()->getLocalizationManager()->getStringWithString(config->getShareDesc().c_str(),
                                                                                  parameter ? parameter : "");
    initDescription();
}

// On stage

void CFeedRewardLayer::onEnter()
{
    // Registered just while on stage, so the controller's bare pointer doesn't outlive the panel.
    // A derived panel registers the same way.
    controller()->setLayerInstance(this);
    PromptLayer::onEnter();
    getApp()->getEventCenter()->sigLayerShown(this, true);
}

void CFeedRewardLayer::onExit()
{
    controller()->setLayerInstance(nullptr);
    PromptLayer::onExit();
    getApp()->getEventCenter()->sigLayerShown(this, false);
}

engine::MenuHandler CFeedRewardLayer::onResolveCCBCCMenuItemSelector(engine::Object* target, const char* name)
{
    // The layout names its handlers as text. Names not known here are left to the base class.
    if (target == this && std::string_view(name) == "onMenuConfirm")
        return {this, &CFeedRewardLayer::onMenuItemShare};
    return PromptLayer::onResolveCCBCCMenuItemSelector(target, name);
}

void CFeedRewardLayer::onMenuItemShare(engine::Object*)
{
    playClick();
    // Without a login there is nothing to share with yet; the panel stays, so the player can try
    // again.
    if (controllers()->getSNSManager()->showLoginReminderIfNeed())
        return;
    // Keeps the panel alive to the end of the method: an answer can close it inside share(), and
    // getMember() is still called after that.
    const engine::Ref<CFeedRewardLayer> self(this); // The answer may come at once.
    const bool isShared = controller()->share();
    // Once a share has begun, a second tap must not start another. If it couldn't begin, the
    // button stays usable.
    if (auto* const confirm = isShared ? getMember<MenuItemSprite>("ConfirmButton") : nullptr)
        confirm->setEnabled(false);
}

void CFeedRewardLayer::onMenuItemClose(engine::Object*)
{
    playClick();
    close();
}

bool CFeedRewardLayer::respondToBackBtn()
{
    close();
    return true;
}

void CFeedRewardLayer::rewardFlyToGiftBox()
{
    GameScene* const farm = GameScene::sharedInstance();
    // The flight is for show, as the controller has credited the gift already. Without a farm or
    // its HUD it is left out, and the panel closes all the same.
    if (HUDLayer* const hud = farm ? farm->getHUDLayer2() : nullptr)
        GameUtil::flyOverHud(getMember("RewardImage"), hud->getGiftBoxPosition());
    close();
}

void CFeedRewardLayer::leave()
{
    controller()->closeShareDialog();
}
