#include "Game/Settings/NewSettingLayer.h"

#include "Engine/Scene/Director.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Offers/Payment/PublisherChannel.h"
#include "Game/Offers/Payment/QMSToraviService.h"
#include "Game/Players/SocialNetwork/CSNSManager.h"
#include "Game/Session/Application/CAccountManager.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/Loading/GameLoginLayer.h"
#include "Game/Settings/AccountLogin.h"

namespace
{
CAccountManager& accounts()
{
    return *controllers()->getAccountManager();
}
}

void NewSettingLayer::onAccountButton()
{
    QMSToraviService* const publisher = QMSToraviService::getInstance();
    if (publisher->getChannelId() == ChannelChina)
    {
        if (publisher->isLoggedIn())
            publisher->showUserCenter();
        else
            engine::Director::instance()->replaceScene(GameLoginLayer::scene(true));
        return;
    }

    const std::string alias = accounts().getChannelAlias();
    const bool isGuest = alias.empty() || CAccountManager::isTrialAccount(alias);
    if (!isGuest)
        return confirmLogout();
    if (accounts().getSupportedAccountCount() >= 2)
        return showPlatformPanel();

    if (accounts().isGameCenter(0))
    {
        if (!isInGameCenter())
            return showGameCenterHint(nullptr);
        close();
        accounts().loadFarm("gamecenter");
    }
    else if (accounts().isGooglePlay(0))
    {
        getApp()->getEventCenter()->sigUserAuth.connect(this, &NewSettingLayer::onUserAuth);
        if (QMUtils::isGooglePlayConnected())
            QMUtils::getGooglePlayUser();
        else
            QMUtils::loginGooglePlay();
    }
    else if (controllers()->getSNSManager()->getLoginStatus() == 1)
        loadFirstAccount();
    else
        loginSNS();
}

void NewSettingLayer::loadFirstAccount()
{
    const std::vector<std::string>& kinds = accounts().getSupportedAccounts();
    if (kinds.empty())
        return;
    const std::string kind = kinds.front();
    accounts().loadFarm(kind);
    close();
}

void NewSettingLayer::confirmLogout()
{
    ask("account_logout_confirm", "OK", AsksToLogOut);
}

void NewSettingLayer::logout()
{
    const engine::Ref<NewSettingLayer> kept(this);
    const std::string alias = accounts().getChannelAlias();
    CSNSManager* const network = controllers()->getSNSManager();
    if (alias == "googleplay")
        QMUtils::logoutGooglePlay();
    else if (alias != "gamecenter" && network->getLoginStatus() == 1)
        network->logout();
    accounts().startTrial(true);
    close();
}

void NewSettingLayer::loginSNS()
{
    loginToSocialNetwork();
    getApp()->getEventCenter()->sigUserAuth.connect(this, &NewSettingLayer::onUserAuth);
}

void NewSettingLayer::onUserAuth(bool succeeded)
{
    const engine::Ref<NewSettingLayer> kept(this);
    getApp()->getEventCenter()->sigUserAuth.disconnect(this);
    if (succeeded && controllers()->getSNSManager()->getLoginStatus() == 1)
        loadFirstAccount();
}
