/*
 * Shows the account alerts and turns the player's answers into the next step of connecting an
 * account. Each alert carries a tag, and clickedButtonAtIndex picks the step from that tag and the
 * alias in use. connectAccount branches on the alias: a guest starts a trial, "gamecenter" only
 * checks the stored id and answers with another alert, and the rest log in and wait for
 * sigUserAuth, which calls onUserAuth.
 */
#include "Game/Session/Application/CAccountManager.h"

#include "Engine/Scene/Director.h"
#include "Engine/Scene/Scene.h"
#include "Framework/Localization/FilledText.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Offers/Payment/QMSToraviService.h"
#include "Game/Players/SocialNetwork/CSNSManager.h"
#include "Game/Players/SocialNetwork/ConnectSNSLayer.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Alert/QMAlertWindow.h"

using Zentik::localized;

namespace
{
/// The alerts, by tag. Others show the first one.
enum Alert
{
    AlertConnect = 1,
    AlertGameCenterMissing = 2,
    AlertGameCenterReady = 3,
    AlertAuthorizeFailed = 4,
    AlertNewFarm = 5
};
}

void CAccountManager::onProcessMultiBind()
{
    const std::string kind = localized(getChannelAlias().c_str());
    const char* const message = Zentik::getFilledText("account_creat_new_farm", {kind, kind});
    QMAlertWindow::Show(AlertNewFarm, message, this, "OK", "cancel");
}

void CAccountManager::showAuthorizeFailed(const std::string& alias)
{
    // Stops listening while the alert is up, so a late log-in result can't reach onUserAuth. A
    // retry connects again through awaitUserAuth.
    getApp()->getEventCenter()->sigUserAuth.disconnect(this);
    const char* const message =
        getApp()->getLocalizationManager()->getStringWithString("account_authorize_fail", localized(alias.c_str()));
    QMAlertWindow::Show(AlertAuthorizeFailed, message, this, "OK", nullptr, "cancel");
}

void CAccountManager::clickedButtonAtIndex(int index, QMAlertWindow* window)
{
    // Without a window the tag is 0, which matches no alert, so neither OK nor cancel does
    // anything.
    const int alert = window ? window->getTag() : 0;
    // Any other button is a refusal. It makes the player a guest only after a failed authorization
    // or the question about a new farm; the other alerts just close.
    if (index != AlertButtonOk && index != AlertButtonLeft)
    {
        if (alert == AlertAuthorizeFailed || alert == AlertNewFarm)
            startTrial(false);
        return;
    }

    const std::string alias = getChannelAlias();
    switch (alert)
    {
    case AlertConnect:
        return connectAccount();
    case AlertGameCenterMissing:
        return showAuthorizeFailed(alias);
    case AlertGameCenterReady:
    case AlertNewFarm:
        return reauthorize(alias);
    case AlertAuthorizeFailed:
        if (alias == "gamecenter")
            return testGameCenter();
        // While there is a game loader, only the listening is taken up again; without one the
        // whole log-in starts anew.
        return getApp()->getGameLoader() ? awaitUserAuth() : connectAccount();
    default:
        return;
    }
}

void CAccountManager::awaitUserAuth()
{
    getApp()->getEventCenter()->sigUserAuth.connect(this, &CAccountManager::onUserAuth);
}

void CAccountManager::testGameCenter()
{
    const std::string& id = GlobalData::instance()->gamecenterID;
    // A stored "-" counts as no id, just like an empty string.
    if (id.empty() || id == "-")
        QMAlertWindow::Show(AlertGameCenterMissing, localized("account_gc_not_login"), this, "OK");
    else
        QMAlertWindow::Show(AlertGameCenterReady, localized("test_success_login_gamecenter_account_connect"), this,
                            "OK");
}

void CAccountManager::connectAccount()
{
    const std::string alias = getChannelAlias();
    if (alias.empty() || isTrialAccount(alias))
        return startTrial(false);
    if (alias == "gamecenter")
        return testGameCenter();

    if (alias == "googleplay")
    {
        awaitUserAuth();
        if (QMUtils::isGooglePlayConnected())
            QMUtils::getGooglePlayUser();
        else
            QMUtils::loginGooglePlay();
    }
    else if (alias == "huawei")
    {
        // Must come before the check below: a player who is already logged in gets the signal
        // emitted within this very call, and a later connection would miss it.
        awaitUserAuth();
        QMSToraviService* const publisher = QMSToraviService::getInstance();
        if (publisher->isLoggedIn())
            getApp()->getEventCenter()->sigUserAuth(true);
        else
            publisher->login();
    }
    else
    {
        connectSocialNetwork();
        awaitUserAuth();
    }
}

void CAccountManager::connectSocialNetwork()
{
    constexpr int loggedIn = 1;
    constexpr int overTheLoad = 10;
    CSNSManager* const network = controllers()->getSNSManager();
    if (network->getLoginStatus() == loggedIn)
        network->logout();
    network->init();

    const engine::Ref<ConnectSNSLayer> panel = ConnectSNSLayer::show(CSNSManager::CURRENT_SNS_PLATFORM, nullptr);
    engine::Scene* const scene = engine::Director::instance()->getRunningScene();
    if (!panel || !scene)
        return;
    // Moves the panel from where show() put it into the running scene. The Ref above keeps it
    // alive while it has no parent.
    panel->removeFromParent(false);
    scene->addChild(panel, overTheLoad);
    panel->hideCloseButton();
    panel->setWillHideConnectingCloseBtn(true);
}
