/*
 * Panel that hands out the gift for updating, built on the level preview panel. Pictures and
 * reward data come from the shared gift controller, which also remembers that the gift was
 * claimed. A press on the main button records the claim, pays the reward, removes the HUD button
 * and closes the panel.
 */
#include "Game/Settings/AppUpdate/CUpdateGiftLayer.h"

#include "Engine/Menu/MenuItemSprite.h"
#include "Framework/Context/CAppContext.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/RewardKind.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/HUD/HUDTag.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/ActionParameters.h"
#include "Game/Settings/AppUpdate/CUpdateGiftController.h"
#include "Game/UI/Panel/FindNode.h"
#include "Game/UI/Text/ButtonCaptions.h"
#include "Game/UI/Text/CFontManager.h"

using Zentik::localized;

namespace
{
constexpr int mainButton = 1;

CUpdateGiftController& gift()
{
    return *controllers()->getUpdatingGiftController();
}
}

CUpdateGiftLayer* CUpdateGiftLayer::create()
{
    return engine::make<CUpdateGiftLayer>();
}

// What it shows

bool CUpdateGiftLayer::initConfig()
{
    return true;
}

std::string CUpdateGiftLayer::getTitleString()
{
    return localized("update_gift_title");
}

std::string CUpdateGiftLayer::getTipString()
{
    return localized("update_gift_des");
}

std::string CUpdateGiftLayer::getDescString()
{
    return {};
}

void CUpdateGiftLayer::initContent()
{
    addRewardPicture(gift().getCurrentPreviewContentImg());
}

void CUpdateGiftLayer::initBtn()
{
    // The path leads through the child with tag 1 to the button inside it; a layout without that
    // button is left as it is.
    if (auto* const button = dynamic_cast<engine::MenuItemSprite*>(findNode(getPanel(), {1, mainButton})))
    {
        const CFontManager::fontConfig font = CFontManager::shareFontManager()->getButtonFont(13);
        menuItemAddFontAndSelected("update_gift_button", font.fontFile, font.size, button, true, false);
    }
}

// Taking it

void CUpdateGiftLayer::menuCall(engine::Object* sender)
{
    const auto* const item = dynamic_cast<engine::Node*>(sender);
    // Ignores presses while the panel is closing or already off the scene, so one claim can't run
    // twice.
    if (!item || willBeClosed() || !getParent())
        return;
    playClick();
    if (item->getTag() == mainButton && !gift().isGetReward())
        requestReward();
    HUDLayer* const hud = hudOnScreen();
    // Read after requestReward, so the press that claims the gift also removes the HUD button. A
    // sender with tag 0 merely closes the panel.
    if (item->getTag() != 0 && gift().isGetReward() && hud)
        hud->removeLevelPreviewBtn(HUDTag::updatingReward);
    closePanel();
}

void CUpdateGiftLayer::requestReward()
{
    const std::string& version = getApp()->getAppContext()->getAppMajorVersion();
    saveFarmAction("updating_gift_reward", {{"version_num", version}});
    receiveGift();
    // Marked as claimed even when there was no HUD to pay into, because the farm action has been
    // saved by then.
    gift().setGetReward(true);
}

/// Without a HUD it comes when the farm loads again.
void CUpdateGiftLayer::receiveGift()
{
    HUDLayer* const hud = hudOnScreen();
    if (!hud)
        return;
    const std::string& type = gift().getGiftType();
    payReward(type, gift().getRewardNumber(), "receive_version_update_gift");
    // Kinds such as "coins" convert to 0 and are just paid; an item id such as "1234" is above 0
    // and also flies to the gift box.
    if (std::atoi(type.c_str()) > 0)
    {
        // Set before the flight starts, as getFlyPosition returns this value.
        m_flyPosition = hud->getGiftBoxPosition();
        rewardFlyToGiftBox();
    }
}

bool CUpdateGiftLayer::checkFlyToGiftBox()
{
    return true;
}

engine::Point CUpdateGiftLayer::getFlyPosition()
{
    return m_flyPosition;
}

// Leaving

bool CUpdateGiftLayer::respondToBackBtn()
{
    closePanel();
    return true;
}

void CUpdateGiftLayer::closePanel()
{
    if (!willBeClosed())
        willClose();
}

void CUpdateGiftLayer::close()
{
    // Removal goes through the GameScene, not through the panel itself.
    GameScene::sharedInstance()->closeUpdatingRewardLayer();
}
