/*
 * Decides when the two log-in panels may stand on the farm, and hands them their texts and the
 * call that starts a log-in. The signal sigShowLoginReminder leads to showReminder(), which opens
 * either ConnectSNSLayer or the reminder; the reminder's tips button leads to showTips().
 * GameScene knows a panel by its name, so opening and closing must use the same constant. The
 * class has no fields: the log-in status and the open panels are asked for anew on each call.
 */
#include "Game/Players/SocialNetwork/LogIn/CFacebookLoginReminderController.h"

#include "Framework/Localization/Localized.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Players/SocialNetwork/CSNSManager.h"
#include "Game/Players/SocialNetwork/ConnectSNSLayer.h"
#include "Game/Players/SocialNetwork/LogIn/CFacebookLoginReminderLayer.h"
#include "Game/Players/SocialNetwork/LogIn/CFacebookLoginTipsLayer.h"
#include "Game/Session/Application/CAccountManager.h"
#include "Game/Session/Application/GameApplication.h"

namespace
{
constexpr const char* reminderName = "CFacebookLoginReminderLayer";
constexpr const char* tipsName = "CFacebookLoginTipsLayer";

bool isLoggedIn()
{
    // A status other than 1 counts as not logged in, so the panels may still open.
    constexpr int loggedIn = 1;
    return controllers()->getSNSManager()->getLoginStatus() == loggedIn;
}

// Does nothing if the player is logged in, there is no farm, or a layer of that name already
// stands there, so repeated calls don't stack panels.
template <class Panel> void showPanel(const char* name)
{
    if (isLoggedIn() || !GameScene::hasInstance())
        return;
    GameScene* const farm = GameScene::sharedInstance();
    if (farm->hasLayer(name))
        return;
    // The name is registered only once the panel exists; a failed create() leaves no entry behind.
    if (Panel* const panel = Panel::create())
        farm->addChild(panel, BIGGER_ZORDER, farm->registerLayer(name));
}

void closePanel(const char* name)
{
    // Without this check a close that comes after the farm has gone would still ask for the scene.
    if (GameScene::hasInstance())
        GameScene::sharedInstance()->closePanel(name);
}
}

CFacebookLoginReminderController::CFacebookLoginReminderController()
{
    getApp()->getEventCenter()->sigShowLoginReminder.connect(this, &CFacebookLoginReminderController::showReminder);
}

CFacebookLoginReminderController::~CFacebookLoginReminderController() = default;

void CFacebookLoginReminderController::showReminder()
{
    // This branch skips the checks in showPanel(): neither the log-in status nor the farm is
    // looked at here.
    if (controllers()->getAccountManager()->getEnabled())
        ConnectSNSLayer::show(CSNSManager::CURRENT_SNS_PLATFORM, "");
    else
        showPanel<CFacebookLoginReminderLayer>(reminderName);
}

void CFacebookLoginReminderController::closeReminder()
{
    closePanel(reminderName);
}

void CFacebookLoginReminderController::showTips()
{
    showPanel<CFacebookLoginTipsLayer>(tipsName);
}

void CFacebookLoginReminderController::closeTips()
{
    closePanel(tipsName);
}

void CFacebookLoginReminderController::connect()
{
    if (!isLoggedIn())
        controllers()->getSNSManager()->login(false);
}

std::string CFacebookLoginReminderController::getReminderTitleText() const
{
    return Zentik::localized("feedreward_connect_title");
}

std::string CFacebookLoginReminderController::getReminderDescriptionText() const
{
    return Zentik::localized("feedreward_connect_content");
}

std::string CFacebookLoginReminderController::getConnectButtonText() const
{
    // If this comes back empty, LoginPromptLayer hides the button.
    return Zentik::localized("Connect");
}

std::string CFacebookLoginReminderController::getTipsTitleText() const
{
    return Zentik::localized("facebook_connect_tips_title");
}

std::string CFacebookLoginReminderController::getTips1Text() const
{
    return Zentik::localized("facebook_connect_tips_1");
}

std::string CFacebookLoginReminderController::getTips2Text() const
{
    return Zentik::localized("facebook_connect_tips_2");
}

std::string CFacebookLoginReminderController::getTips3Text() const
{
    return Zentik::localized("facebook_connect_tips_3");
}

std::string CFacebookLoginReminderController::getTips4Text() const
{
    return Zentik::localized("facebook_connect_tips_4");
}

std::string CFacebookLoginReminderController::getTips5Text() const
{
    return Zentik::localized("facebook_connect_tips_5");
}
