/*
 * Stands between the game and the platform's service: calls go out through getSNSService, and the
 * answers come back through the on... callbacks, which update the player, send requests to the
 * server and raise signals. A log-in runs from login through onAuth to onGotUserData, where the
 * user is stored in m_currentSNSUser and synced to the server. m_preLogin decides there whether
 * the user's id and picture become the player's. Sharing follows the same pattern, with a
 * connecting layer that is shown at the start and closed by the callback.
 */
#include "Game/Players/SocialNetwork/CSNSManager.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Values.h"
#include "Framework/Engine/CFrameworkObjectFactory.h"
#include "Framework/SocialNetwork/ISNSService.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/ConfigData.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Players/SharedNews/CFeedRewardController.h"
#include "Game/Players/SocialNetwork/BatchAddNeighbors.h"
#include "Game/Players/SocialNetwork/SetAccessToken.h"
#include "Game/Players/SocialNetwork/SetPlatformId.h"
#include "Game/Players/SocialNetwork/SetUserEmail.h"
#include "Game/Players/SocialNetwork/SetUserPic.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/Downloads/CQMResourceManager.h"
#include "Game/Session/GameState/ActionParameters.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Game/UI/Alert/QMAlertWindow.h"
#include "Game/UI/Panel/CNodeQueueManager.h"
#include "Library/Debugging/Logging.h"

#include <algorithm>
#include <iterator>

using engine::Array;
using engine::Ref;
using Zentik::localized;

namespace
{
constexpr const char* writingPermission = "publish_actions";
/// What sharing answers while the platform still talks to the player.
constexpr int isGoingOn = 3;
constexpr int avatarPriority = 3;

PlayerData& getPlayer()
{
    return *GlobalData::instance()->getPlayerData();
}

/// Without it, the game would load anew when the player returns from the platform's own screens.
void stayLoaded(bool stays)
{
    // The setter has the opposite sense: staying loaded means no light load on resume.
    getApp()->setPerformResumeLightLoad(!stays);
}

// Puts a new array in place instead of emptying the old one, so whoever still holds the former
// list keeps it unchanged. No users give an empty array, not null.
void fill(Ref<Array>& players, const std::vector<Zentik::SNSUser>& users)
{
    players = Ref<Array>::adopt(new Array);
    for (const Zentik::SNSUser& user : users)
    {
        const auto player = Ref<PlayerData>::adopt(new PlayerData);
        player->setPlatformId(user.id);
        player->setName(user.name);
        player->setPic(user.pictureURL.c_str());
        players->addObject(player);
    }
}

// Keeps just the ids, as the engine strings that BatchAddNeighbors looks for; it skips other
// objects.
Array* toArray(const std::vector<Zentik::SNSUser>& users)
{
    Array* const ids = Array::create();
    for (const Zentik::SNSUser& user : users)
        ids->addObject(engine::String::create(user.id));
    return ids;
}
}

CSNSManager::CSNSManager() = default;

CSNSManager::~CSNSManager()
{
    // A tried session left open would pass for a real one with a later manager, whose m_preLogin
    // starts out false.
    exitCheck();
}

Zentik::ISNSService* CSNSManager::getSNSService() const
{
    return getApp()->getSNSService();
}

void CSNSManager::init()
{
    // Raises the flag and tests its old value in one step, so a second call ends here.
    if (std::exchange(m_isInitialised, true))
        return;
    // The service gets its permissions before it starts. Ones that were set earlier must not be
    // replaced by the empty default.
    if (!m_hasSetDefaultPermissions)
        setDefaultPermissions("");
    getSNSService()->init();
    // With a session already open no log-in is needed, so the user data is requested here, as
    // onAuth does after a log-in.
    if (getLoginStatus() == LoginStatusLoggedIn)
        getSNSService()->getUserData();
}

void CSNSManager::setDefaultPermissions(const std::string& permissions)
{
    getApp()->getDefaultLogger()->writeFormatLog(
        Zentik::LogInfo, LogCategory::SNS, "FB, CSNSManager::setDefaultPermissions called, defaultPermissions: %s",
        permissions.c_str());
    m_hasSetDefaultPermissions = true;
    getSNSService()->setDefaultPermissions(permissions.c_str());
}

// Log-in

int CSNSManager::getLoginStatus()
{
    if (getSNSService()->getIsLoggedIn())
        return LoginStatusLoggedIn;
    // Without a session, the player's stored platform id tells the two cases apart: an empty one
    // gives Unknown (-1), any other LoggedOut (0).
    return getPlayer().getPlatformId().empty() ? LoginStatusUnknown : LoginStatusLoggedOut;
}

void CSNSManager::login(bool preLogin)
{
    // One log-in at a time: the flag is raised below and lowered in onAuth, and calls in between
    // do nothing.
    if (m_isLoginInProgress)
        return;
    if (!getSNSService()->isSNSSDKAvailable())
    {
        // The service's tip serves as a text key; when it is empty, a fixed key takes its place.
        const std::string tip = getSNSService()->getSDKUnavailableTip();
        QMAlertWindow::Show(0, localized(tip.empty() ? "facebook_unsupport_dialog" : tip.c_str()), nullptr,
                            localized("OK"));
        // Ending through onAuth gives the listeners of sigUserAuth their answer, although no
        // log-in was begun.
        return onAuth(false);
    }
    // Both flags must be set before the service is called. If it answered during the call, onAuth
    // would lower m_isLoginInProgress first, and raising it afterwards would block later log-ins.
    m_preLogin = preLogin;
    m_isLoginInProgress = true;
    stayLoaded(true);
    controllers()->getNodeQueueManager()->showSNSConnectingLayer();
    getSNSService()->login();
}

void CSNSManager::logout()
{
    m_preLogin = false;
    getSNSService()->logout();
}

void CSNSManager::exitCheck()
{
    if (m_preLogin)
        logout();
}

// Runs onGotUserData a second time with the user stored by the tried log-in. As m_preLogin is
// cleared first, the platform id and avatar are now taken over. The user is passed by value, so
// storing it again there works on a copy.
void CSNSManager::loginFromPreloginState()
{
    if (!m_preLogin || m_isLoginInProgress || !getSNSService()->getIsLoggedIn())
        return;
    m_preLogin = false;
    onGotUserData(m_currentSNSUser);
}

void CSNSManager::onAuth(bool success)
{
    m_isLoginInProgress = false;
    // Success isn't announced yet: sigUserAuth(true) waits for onGotUserData, so that its
    // listeners find the user in place. A failure has nothing to wait for.
    if (success)
        getSNSService()->getUserData();
    else
        getApp()->getEventCenter()->sigUserAuth(false);
}

void CSNSManager::onGotUserData(Zentik::SNSUser user)
{
    m_currentSNSUser = std::move(user);
    if (!m_preLogin)
    {
        // Done before the signal below, so that its listeners already see the new platform id.
        getPlayer().setPlatformId(m_currentSNSUser.id);
        getApp()->getResourceManager()->loadImageForAvatar(m_currentSNSUser.pictureURL.c_str(),
                                                           getPlayer().getUid().c_str(), avatarPriority);
    }
    getApp()->getEventCenter()->sigUserAuth(true);
    syncSNSDataToServer();
}

void CSNSManager::onGameLoadFinished()
{
    // The user data may have come before the player had a uid, and the sync then returned without
    // sending. This call makes up for it.
    syncSNSDataToServer();
    if (getLoginStatus() == LoginStatusLoggedIn)
        getSNSService()->getGameFriends();
}

void CSNSManager::syncSNSDataToServer()
{
    if (getPlayer().getUid().empty())
        return;
    // Each value travels in its own request, and empty ones are left out: a user with an id and a
    // picture but no e-mail gives two requests.
    std::vector<CWebService*> requests;
    if (!m_currentSNSUser.pictureURL.empty())
        requests.push_back(new SetUserPic(m_currentSNSUser.pictureURL));
    if (!m_currentSNSUser.email.empty())
        requests.push_back(new SetUserEmail(m_currentSNSUser.email));
    if (!m_currentSNSUser.id.empty())
        requests.push_back(new SetPlatformId(m_currentSNSUser.id));
    QMGameStateController::instance()->syncWebService(requests);
    // Lets sendBIEvent report once more after each sync, since the user may have changed.
    m_isBIEventSent = false;
}

bool CSNSManager::showLoginReminderIfNeed()
{
    if (getSNSService()->getIsLoggedIn())
        return false;
    getApp()->getEventCenter()->sigShowLoginReminder();
    return true;
}

// Friends

void CSNSManager::onGotGameFriends(const std::vector<Zentik::SNSUser>& friends)
{
    fill(GlobalData::instance()->gameFriends, friends);
    // The server is asked only when there is someone to add and the player has a uid. The local
    // list and the signal don't depend on that.
    if (!friends.empty() && !getPlayer().getUid().empty())
        QMGameStateController::instance()->syncWebService(new BatchAddNeighbors(toArray(friends)));
    getApp()->getEventCenter()->sigGotGameFriends();
}

void CSNSManager::getNoGameFriends()
{
    getSNSService()->getNoGameFriends();
}

void CSNSManager::onGotNoGameFriends(const std::vector<Zentik::SNSUser>& friends)
{
    fill(GlobalData::instance()->nonGameFriends, friends);
    getApp()->getEventCenter()->sigGotNoGameFriends();
}

void CSNSManager::inviteFriends()
{
    const ConfigData& config = *GlobalData::instance()->getConfigData();
    getSNSService()->invite(config.getInviteLink().c_str(), config.getInviteImgUrl().c_str());
}

void CSNSManager::sendRequest(const std::string& message, const std::string& recipient)
{
    sendRequest(message, std::vector<std::string>{recipient});
}

void CSNSManager::sendRequest(const std::string& message, const std::vector<std::string>& recipients)
{
    getSNSService()->sendRequest(recipients, message);
}

void CSNSManager::sendRequest(const std::string& message, Array* recipients)
{
    // Null gives an empty list, and objects that aren't engine strings are dropped.
    std::vector<std::string> ids;
    if (recipients)
        for (engine::Object* const entry : *recipients)
            if (const auto* const id = dynamic_cast<engine::String*>(entry))
                ids.push_back(id->text());
    stayLoaded(true);
    sendRequest(message, ids);
}

void CSNSManager::onSentRequest(bool, std::vector<std::string> friends)
{
    getApp()->getEventCenter()->sigSentRequest(friends);
}

void CSNSManager::checkIsInGroup(const std::string& group)
{
    getSNSService()->checkIsInGroup(group);
}

void CSNSManager::onCheckedIsInGroup(bool isIn)
{
    getApp()->getEventCenter()->sigCheckedIsInGroup(isIn);
}

// Sharing

int CSNSManager::share(const std::string& title, const std::string& text, const std::string& link,
                       const std::string& picture, const std::string& extra)
{
    const int result = getSNSService()->share(title, text, link, picture, extra);
    // Only this result opens the connecting layer, because a callback is still to come that closes
    // it: onShared or onSharedCancelled.
    if (result == isGoingOn)
    {
        controllers()->getNodeQueueManager()->showSNSConnectingLayer();
        stayLoaded(true);
    }
    return result;
}

int CSNSManager::shareImage(const std::string& message, const std::string& link, engine::Image* image)
{
    const int result = getSNSService()->shareImage(message, link, image);
    // Unlike in share, any result but 0 keeps the game loaded, so 1 does too, though it shows no
    // connecting layer. onSharedImage lifts this again.
    if (result != 0)
        stayLoaded(true);
    if (result == isGoingOn)
        controllers()->getNodeQueueManager()->showSNSConnectingLayer();
    return result;
}

int CSNSManager::shareOpenGraph(const std::string& action, const std::map<std::string, std::string>& properties)
{
    const int result = getSNSService()->shareOpenGraph(action, properties);
    if (result == isGoingOn)
        stayLoaded(true);
    return result;
}

void CSNSManager::shareImgWithMsger(engine::Image* image)
{
    getSNSService()->shareImgWithMsger(image);
    stayLoaded(true);
}

int CSNSManager::getShareImageMethod() const
{
    return getSNSService()->getShareImageMethod();
}

void CSNSManager::onShared(bool success)
{
    // Undoes what share set up: the layer goes first, so listeners of the signal don't run beneath
    // it, and the light load is allowed again at the end.
    controllers()->getNodeQueueManager()->closeFacebookConnectingLayer();
    getApp()->getEventCenter()->sigShared(success);
    stayLoaded(false);
}

void CSNSManager::onSharedToOther(bool)
{
    stayLoaded(false);
}

void CSNSManager::onSharedImage(bool success)
{
    controllers()->getNodeQueueManager()->closeFacebookConnectingLayer();
    stayLoaded(false);
    getApp()->getEventCenter()->sigSharedImage(success);
}

void CSNSManager::onSharedCancelled()
{
    controllers()->getNodeQueueManager()->closeFacebookConnectingLayer();
    // No signal goes out from here for a cancelled share; the reward controller is told directly
    // instead.
    controllers()->getFeedRewardController()->forgetShare();
}

// The permission to write on the player's wall

bool CSNSManager::hasPermission(const std::string& permission) const
{
    return getSNSService()->hasPermission(permission);
}

// Returns true as soon as the question is up. The permission itself is requested later, in
// onMessageBoxClosed, and the outcome arrives in onAskedExtraPermission.
bool CSNSManager::showAskExtraPermissionAlertIfNeed(bool firstAsk)
{
    if (hasPermission(writingPermission))
        return false;
    const auto box = Ref<Zentik::IMessageBox>::adopt(getApp()->getFrameworkFactory()->createMessageBox());
    box->show(nullptr, localized(firstAsk ? "share_permission_preask" : "share_permission_reask"), localized("cancel"),
              localized("OK"), nullptr, 0, nullptr, this);
    return true;
}

void CSNSManager::onMessageBoxClosed(char button, int tag, void*)
{
    // Button 1 is OK, the second caption given to the box. Cancelling asks the platform for
    // nothing.
    if (button != 1 || tag != 0)
        return;
    stayLoaded(true);
    getSNSService()->askExtraPermission(writingPermission);
}

void CSNSManager::onAskedExtraPermission(bool granted, const std::string& permission)
{
    constexpr int overThePanels = 20;
    GameScene* const scene = GameScene::sharedInstance();
    // The alert hangs on the farm scene, so without a scene the outcome isn't shown. Answers about
    // other permissions are ignored.
    if (permission != writingPermission || !scene)
        return;
    QMAlertWindow* const alert = QMAlertWindow::create(
        localized(granted ? "share_permission_success" : "share_permission_failed"), this, localized("OK"));
    alert->setTag(1);
    scene->addChild(alert, overThePanels);
}

// To which platforms the account is bound

kSNSPlatform CSNSManager::getPlatformEnum(const std::string& name)
{
    // The index in snsPlatformNames is the enum's value, so both must keep the same order: "tango"
    // is found at index 2, which is kSNSPlatformTango. The spelling must match exactly; an unknown
    // name gives kSNSPlatformNull, just as "null" does.
    const auto* const found = std::find(std::begin(snsPlatformNames), std::end(snsPlatformNames), name);
    return found == std::end(snsPlatformNames) ? kSNSPlatformNull
                                               : static_cast<kSNSPlatform>(found - std::begin(snsPlatformNames));
}

void CSNSManager::setPlatFormBindInfo(const std::string& platform, const std::string& id)
{
    // Unknown names would all end up under number 0, so they are dropped. An empty id is stored
    // but counts as not bound.
    if (const kSNSPlatform number = getPlatformEnum(platform); number != kSNSPlatformNull)
        m_platformBindings[number] = id;
}

bool CSNSManager::isPlatformBound(kSNSPlatform platform)
{
    // Looking up a platform that has no entry adds an empty one. Whoever walks the map must
    // therefore test the ids, as isBoundAnyPlatform does, and not rely on its size.
    return !m_platformBindings[platform].empty();
}

bool CSNSManager::isPlatformBound(const std::string& platform)
{
    return isPlatformBound(getPlatformEnum(platform));
}

bool CSNSManager::isBoundAnyPlatform() const
{
    return std::any_of(m_platformBindings.begin(), m_platformBindings.end(),
                       [](const auto& binding) { return !binding.second.empty(); });
}

std::string CSNSManager::getBoundPlatformID(kSNSPlatform platform)
{
    // Unlike the lookup in isPlatformBound, this leaves the map as it is; a platform without an
    // entry gives an empty text.
    const auto found = m_platformBindings.find(platform);
    return found == m_platformBindings.end() ? "" : found->second;
}

// The platform's event log

void CSNSManager::logTaskFinished(int storyId)
{
    // The names don't follow the last digit throughout: 90005 is beginner_quest_4, and 90004 has
    // no entry. Stories that aren't listed aren't logged.
    static const std::map<int, const char*> names = {
        {90001, "beginner_quest_1"}, {90002, "beginner_quest_2"}, {90003, "beginner_quest_3"},
        {90005, "beginner_quest_4"}, {99000, "tutorial_step_1"},  {99001, "tutorial_step_2"},
        {99002, "tutorial_step_3"},
    };
    if (const auto found = names.find(storyId); found != names.end())
        getSNSService()->logTaskFinished(found->second, storyId, getPlayer().getLevel());
}

void CSNSManager::logPurchaseEvent(const std::string& name, float amount, bool success)
{
    // A success is logged with its amount but without the name; anything else becomes a plain
    // event under the name, without the amount.
    if (success)
        getSNSService()->logPurchaseSuccess(amount, getPlayer().getLevel());
    else
        getSNSService()->logEvent(name.c_str(), getPlayer().getLevel());
}

void CSNSManager::sendBIEvent()
{
    const std::string token = getSNSService()->getAccessToken();
    // One report per sync. Without a token the flag stays down, so a later call can still send it.
    if (m_isBIEventSent || token.empty())
        return;
    QMGameStateController::instance()->syncWebService(new SetAccessToken(token));
    // A null name skips the event only; the token has already gone to the server.
    if (const char* const name = getSNSService()->getBIEventName())
        QMGameStateController::instance()->addBIEvent(
            name, actionParameters({{"access_token", token}, {"platform_id", m_currentSNSUser.id}}));
    m_isBIEventSent = true;
}
