/*
 * Decides which account the player is on and restarts the load when that changes. Each change
 * follows one order: beginChange, then the alias, the path on the account server and the
 * credentials, and last the reload, which has to find all of them set. A change either starts a
 * whole new load or sends the running one back to its account step. Expired tokens and the results
 * of logins come in here too and end in the same paths. The alias and the last login time are also
 * kept in the user defaults, so they survive a restart.
 */
#include "Game/Session/Application/CAccountManager.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Engine/Files/Files.h"
#include "Engine/Files/PropertyList.h"
#include "Engine/Files/UserDefaults.h"
#include "Engine/Layout/LayoutReader.h"
#include "Engine/Scene/Director.h"
#include "Framework/Serialize/CJSONWriter.h"
#include "Framework/Serialize/IDataObject.h"
#include "Framework/SocialNetwork/ISNSService.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Offers/Payment/QMSToraviService.h"
#include "Game/Players/SocialNetwork/CSNSManager.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/LoadStep/GameLoadStepGetAccountData.h"
#include "Game/Session/GameState/Loader/QMGameLoader.h"
#include "Game/Session/Loading/GameLoginLayer.h"
#include "Game/Settings/NewSettingLayer.h"

#include <algorithm>

namespace
{
// Names under which values already lie on players' devices. With another name the stored alias or
// time wouldn't be found again.
constexpr const char* aliasKey = "account_cache_key_alias";
constexpr const char* lastLoginKey = "account_last_login";

// The path tells the account server what is wanted: startTrial, loadFarm and reauthorize each
// choose one of the three.
constexpr const char* trial = "v1/trial";
constexpr const char* bindAndLoad = "v1/bind_load";
constexpr const char* thirdPartyLogin = "v1/third_party_login";

constexpr std::pair<const char*, const char*> buttonPictures[] = {
    {"gamecenter", "setting_button_gc.png"},       {"facebook", "setting_button_fb.png"},
    {"tango", "setting_button_tango.png"},         {"weixin", "setting_button_wechat01.png"},
    {"googleplay", "setting_button_google01.png"}, {"huawei", "setting_button_huawei.png"}};

// Picks the account kinds of one edition out of the property list. Anything but an array gives an
// empty list, and entries that aren't strings are skipped. For the edition "qms.beta.iOS",
// "gamecenter" is left out: "gamecenter", "facebook" becomes just "facebook".
std::vector<std::string> readKinds(const std::string& edition, const engine::Object* list)
{
    std::vector<std::string> kinds;
    const auto* const words = dynamic_cast<const engine::Array*>(list);
    if (!words)
        return kinds;
    for (const engine::Object* const word : *words)
    {
        const auto* const kind = dynamic_cast<const engine::String*>(word);
        if (kind && !(edition == "qms.beta.iOS" && kind->text() == "gamecenter"))
            kinds.push_back(kind->text());
    }
    return kinds;
}
}

CAccountManager::CAccountManager() : m_accountServerAddr(PASSPORT_URL) {}

CAccountManager::~CAccountManager() = default;

// First step of each change of account. Once disconnected, a late login result can't begin a
// second change in the middle of this one.
void CAccountManager::beginChange()
{
    getApp()->getEventCenter()->sigUserAuth.disconnect(this);
    GlobalData::instance()->clearTempStoreData();
}

void CAccountManager::startTrial(bool endRunningLoad)
{
    beginChange();
    // Ended before the alias changes, so the old load doesn't go on under the new account. With
    // endRunningLoad false the load is kept, and reloadGameByNewAccount sends it back to the
    // account step.
    if (endRunningLoad && getApp()->getGameLoader())
        getApp()->forceEndLoad();
    setChannelAlias("android");
    m_accountAPI = trial;
    m_isForceReload = true;
    m_isUsing3rdPartyAccount = false;
    reloadGameByNewAccount(endRunningLoad);
}

// Binds the account and begins the farm from nothing, unlike reauthorize, which keeps a running
// load and repeats it from the account on.
void CAccountManager::loadFarm(const std::string& alias)
{
    beginChange();
    engine::LayoutReader::cleanCache();
    useAccount(alias, bindAndLoad);
    reloadGameByNewAccount(true);
}

void CAccountManager::reauthorize(const std::string& alias)
{
    beginChange();
    useAccount(alias, thirdPartyLogin);
    reloadGameByNewAccount(false);
}

/// The next request to the account server proves who the player is there.
void CAccountManager::useAccount(const std::string& alias, const char* path)
{
    setChannelAlias(alias);
    // addChannelParam appends without looking for the same name. Without the reset, the old
    // account's token would go out along with the new one.
    resetChannelParams();
    m_accountAPI = path;
    setupChannelParams(alias);
    m_isForceReload = true;
    m_isUsing3rdPartyAccount = true;
}

void CAccountManager::reloadGameByNewAccount(bool full)
{
    // The counted reference keeps the loader alive through this method, even when forceEndLoad
    // makes the application drop it.
    const engine::Ref<QMGameLoader> loader = getApp()->getGameLoader();
    // Without a running load there is nothing to go on with, so that case starts from the
    // beginning as well.
    if (full || !loader)
    {
        // The farm of the old account must not come into the new one.
        if (loader)
            getApp()->forceEndLoad();
        return getApp()->startNormalLoadWithNewAccount();
    }

    // The running load goes on from the account.
    GameScene::sharedFirstInstance()->setAccountChanged(true);
    const int current = loader->getStepIndex();
    // Negative when the load has no account step.
    int index = loader->getStepIndex(LOADSTEP_GetAccountData);
    // The load is at the account step already, so that step is begun again.
    if (index == current && index >= 0)
        return loader->restartCurrentStep();
    if (index < 0)
    {
        // Puts the missing step where the load stands: at step 4 it goes in at 4, and gotoStep(4)
        // runs it next. A load that hasn't begun may report -1, which becomes 0.
        index = std::max(current, 0);
        loader->insertStep(new GameLoadStepGetAccountData, index);
    }
    loader->gotoStep(index);
}

// Ends the running load, then takes one of three ways: back to the login screen for a player of
// the publisher, a message when renewing is hopeless, or a new try with the same kind of account.
// With refused set, the new try is skipped.
void CAccountManager::onTokenExpired(bool refused)
{
    if (getApp()->getGameLoader())
        getApp()->forceEndLoad();

    QMSToraviService* const publisher = QMSToraviService::getInstance();
    // Taken before the logout, so the choice below rests on the account whose token expired.
    const std::string alias = getChannelAlias();
    const bool isAtPublisher = publisher->isLoggedIn();
    // The publisher may have logged the player out long before.
    if (isAtPublisher || alias == publisherAlias)
    {
        if (isAtPublisher)
            publisher->logout();
        engine::Director::instance()->replaceScene(GameLoginLayer::scene(true));
        return;
    }
    // The player must not be left with a load that never ends, nor with one that begins for ever.
    const bool isHopeless = refused || m_hasRenewedToken;
    // One renewal is allowed. The first expiry sets the flag and tries again; a second one finds
    // it set, shows the failure and clears it, so a later expiry may renew once more.
    m_hasRenewedToken = !isHopeless;
    if (isHopeless)
        showAuthorizeFailed(alias);
    else if (alias.empty() || isTrialAccount(alias))
        startTrial(true);
    else
        reauthorize(alias);
}

void CAccountManager::onUserAuth(bool success)
{
    const std::string alias = getChannelAlias();
    if (success)
        reauthorize(alias);
    else
        showAuthorizeFailed(alias);
}

void CAccountManager::guideFacebookLogin()
{
    GameScene* const scene = GameScene::sharedInstance();
    scene->showSettingLayer();
    // With one kind or none the player has nothing to choose, so the settings stay on their first
    // page.
    if (getSupportedAccountCount() <= 1)
        return;
    if (auto* const settings = scene->findPanel<NewSettingLayer>("NewSettingLayer"))
        settings->showPlatformPanel();
}

void CAccountManager::parseConfig(Zentik::IDataObject* data)
{
    if (!data || !data->isDictionary())
        return;
    // Without an "enable" entry the setting keeps its value.
    if (Zentik::IDataObject* const enabled = data->getObject("enable"))
        m_isEnabled = enabled->tryGetBool("android");
}

// Reads the list of kinds per edition at the first call and returns the one for the running
// edition.
const std::vector<std::string>& CAccountManager::getSupportedAccounts()
{
    if (!m_hasReadAccounts)
    {
        // Set before the file is read, so a missing file isn't looked for at each call; every
        // edition then has an empty list.
        m_hasReadAccounts = true;
        const std::string path = engine::Files::fullPath("account_config.plist");
        if (const engine::Dictionary* const editions = engine::readPropertyList(path))
            for (const auto& [edition, kinds] : *editions)
                m_supportedAccounts[edition] = readKinds(edition, kinds);
    }
    // The index operator adds an empty list for an edition the file doesn't name, so the reference
    // is valid in that case too.
    return m_supportedAccounts[getApp()->getAppContext()->getAppCategory()];
}

bool CAccountManager::isKind(int index, const char* kind)
{
    const std::vector<std::string>& kinds = getSupportedAccounts();
    // The range is tested first, so -1 or an index equal to the count gives false and the list
    // isn't read out of bounds.
    return index >= 0 && index < getSupportedAccountCount() && kinds[static_cast<size_t>(index)] == kind;
}

bool CAccountManager::isFacebookSupported()
{
    const std::vector<std::string>& kinds = getSupportedAccounts();
    return std::find(kinds.begin(), kinds.end(), "facebook") != kinds.end();
}

std::string CAccountManager::getAccountBtnImg(const std::string& kind)
{
    // A kind without a picture in the table gives an empty string, which the caller has to expect.
    for (const auto& [known, picture] : buttonPictures)
        if (kind == known)
            return picture;
    return {};
}

bool CAccountManager::isTrialAccount(const std::string& alias)
{
    return alias == "farm_udid" || alias == "android";
}

std::string CAccountManager::getChannelAlias()
{
    // Read from the user defaults when first needed. While no alias is set, each call looks there
    // again.
    if (m_channelAlias.empty())
        m_channelAlias = engine::UserDefaults::instance()->getString(aliasKey);
    // That network is gone.
    if (m_channelAlias == "tango")
        setChannelAlias("");
    return m_channelAlias;
}

void CAccountManager::setChannelAlias(const std::string& alias)
{
    // An unchanged alias saves the write to the user defaults.
    if (alias == m_channelAlias)
        return;
    m_channelAlias = alias;
    engine::UserDefaults::instance()->setString(aliasKey, alias);
}

void CAccountManager::resetChannelParams()
{
    m_channelParams.clear();
}

void CAccountManager::addChannelParam(const std::string& name, const std::string& value)
{
    m_channelParams.emplace_back(name, value);
}

std::string CAccountManager::getChannelParams() const
{
    return Zentik::CJSONWriter::textsToJSON(m_channelParams);
}

// Appends what the account server needs to check the player, so resetChannelParams has to come
// first. The publisher's account sends five values; every other kind sends a token and a scope id.
void CAccountManager::setupChannelParams(const std::string& alias)
{
    if (alias == publisherAlias)
    {
        const QMSUser& user = QMSToraviService::getInstance()->getUser();
        addChannelParam("token", user.sessionKey);
        addChannelParam("scope_id", user.zkid);
        addChannelParam("original_channel", user.channelId);
        addChannelParam("original_channel_scope_id", user.channelUid);
        addChannelParam("original_channel_token", user.channelToken);
        return;
    }
    std::string token;
    std::string scopeId;
    // Game Center and Google Play offer one id here, which serves as both token and scope id.
    if (alias == "gamecenter")
        token = scopeId = GlobalData::instance()->gamecenterID;
    else if (alias == "googleplay")
        token = scopeId = m_googlePlayUser.id;
    else if (alias == "huawei")
    {
        // The Huawei login comes through the publisher's service, so its channel values are taken
        // and not the publisher's own session.
        const QMSUser& user = QMSToraviService::getInstance()->getUser();
        token = user.channelToken;
        scopeId = user.channelUid;
    }
    else
    {
        // Every other alias, such as "facebook", takes its token from the social network service
        // and its id from that network's current user.
        token = getApp()->getSNSService()->getAccessToken();
        scopeId = controllers()->getSNSManager()->getCurrentSNSUser().id;
    }
    addChannelParam("token", token);
    addChannelParam("scope_id", scopeId);
}

int CAccountManager::getLastLoginTime()
{
    // Zero stands for not known yet and falls back on the stored time.
    return m_lastLoginTime ? m_lastLoginTime : engine::UserDefaults::instance()->getInt(lastLoginKey);
}

void CAccountManager::setLastLoginTime(int seconds)
{
    // Member and store are set together, so the getter gives the same time now and after a
    // restart.
    m_lastLoginTime = seconds;
    engine::UserDefaults::instance()->setInt(lastLoginKey, seconds);
}
