/*
 * Helpers for Game Center and social network login. The id in GlobalData decides whether the
 * player counts as signed in, and loginToSocialNetwork drops a live session before it begins a new
 * one.
 */
#include "Game/Settings/AccountLogin.h"

#include "Framework/Localization/Localized.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Players/SocialNetwork/CSNSManager.h"
#include "Game/Players/SocialNetwork/ConnectSNSLayer.h"
#include "Game/Session/Application/CAccountManager.h"
#include "Game/UI/Alert/QMAlertWindow.h"

using Zentik::localized;

bool isInGameCenter()
{
    const std::string& id = GlobalData::instance()->gamecenterID;
    // An id of "-" counts as none, just like an empty one.
    return !id.empty() && id != "-";
}

void showGameCenterHint(QMAlertWindowDelegate* delegate)
{
    QMAlertWindow::Show(0, localized("account_gc_not_login"), delegate, localized("OK"));
}

void loginToSocialNetwork()
{
    CSNSManager* const network = controllers()->getSNSManager();
    if (network->getLoginStatus() == 1)
        network->logout();
    // Enabled accounts go through the connect panel; otherwise the network logs in directly.
    if (controllers()->getAccountManager()->getEnabled())
        ConnectSNSLayer::show(CSNSManager::CURRENT_SNS_PLATFORM, nullptr);
    else
        network->login(false);
}
