#pragma once

#include "Engine/Base/Signal.h"
#include "Framework/SocialNetwork/ISNSDelegate.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"

#include <map>
#include <string>
#include <utility>
#include <vector>

namespace Zentik
{
class IDataObject;
}

/// The account that the farm belongs to: a guest's, or one of another service. Changes from one to another.
class CAccountManager : public QMAlertWindowDelegate, public engine::has_slots
{
public:
    /// The alias of the publisher's own accounts.
    static constexpr const char* publisherAlias = "zentik";

    CAccountManager();
    ~CAccountManager() override;
    void clear() {}

    // Changes of the account. Each ends with a new load.

    /// Plays as a guest of this device.
    void startTrial(bool endRunningLoad);
    /// Loads the farm that is bound to an account of another service.
    void loadFarm(const std::string& alias);
    /// Proves anew who the player is.
    void reauthorize(const std::string& alias);
    /// Logs the player in again for a new token. An alert asks first when the account server has refused the old one,
    /// or when the token that this load has just got is no better.
    void onTokenExpired(bool refused);
    /// The farm is there, so the player's token is good.
    void onFarmLoaded() { m_hasRenewedToken = false; }
    /// The account has several farms: the player decides.
    void onProcessMultiBind();
    void onUserAuth(bool success);
    void showAuthorizeFailed(const std::string& alias);
    void reloadGameByNewAccount(bool full);
    void guideFacebookLogin();
    void clickedButtonAtIndex(int index, QMAlertWindow* window) override;

    // The kinds of accounts

    /// Whether accounts of other services are offered.
    bool getEnabled() const { return m_isEnabled; }
    void parseConfig(Zentik::IDataObject* data);
    const std::vector<std::string>& getSupportedAccounts();
    int getSupportedAccountCount() { return static_cast<int>(getSupportedAccounts().size()); }
    bool isGameCenter(int index) { return isKind(index, "gamecenter"); }
    bool isGooglePlay(int index) { return isKind(index, "googleplay"); }
    bool isHuawei(int index) { return isKind(index, "huawei"); }
    bool isFacebookSupported();
    /// Empty for an unknown kind.
    static std::string getAccountBtnImg(const std::string& kind);
    static bool isTrialAccount(const std::string& alias);

    // What the next request to the account server says

    std::string getAccountServerUrl() const { return m_accountServerAddr + m_accountAPI; }
    void setAccountServerAddr(const std::string& address) { m_accountServerAddr = address; }
    void setAccountAPI(const std::string& path) { m_accountAPI = path; }
    /// The kind of the account in use, such as "facebook"; outlives the program.
    std::string getChannelAlias();
    void setChannelAlias(const std::string& alias);
    void resetChannelParams();
    void addChannelParam(const std::string& name, const std::string& value);
    /// As JSON.
    std::string getChannelParams() const;
    void setupChannelParams(const std::string& alias);

    bool isUsing3rdPartyAccount() const { return m_isUsing3rdPartyAccount; }
    void setUsing3rdPartyAccount(bool is) { m_isUsing3rdPartyAccount = is; }
    /// The next load asks the account server even though there is a token.
    bool isForceReload() const { return m_isForceReload; }
    void setForceReload(bool force) { m_isForceReload = force; }
    /// Server time, seconds; outlives the program.
    int getLastLoginTime();
    void setLastLoginTime(int seconds);
    /// How long a token is good.
    int getExpireDays() const { return m_expireDays; }
    void setExpireDays(int days) { m_expireDays = days; }
    bool shouldProcessExpiredToken() const { return m_processExpiredToken; }
    void setProcessExpiredToken(bool process) { m_processExpiredToken = process; }
    /// The next normal load begins with the log-in panel.
    bool willShowLoginLayer() const { return m_showLoginLayer; }
    void setShowLoginLayer(bool show) { m_showLoginLayer = show; }
    Zentik::SNSUser getGooglePlayUser() const { return m_googlePlayUser; }
    void setGooglePlayUser(const Zentik::SNSUser& user) { m_googlePlayUser = user; }

private:
    void connectAccount();
    void connectSocialNetwork();
    void testGameCenter();
    void awaitUserAuth();
    void beginChange();
    void useAccount(const std::string& alias, const char* path);
    bool isKind(int index, const char* kind);

    bool m_isEnabled = true;
    std::string m_channelAlias;
    std::vector<std::pair<std::string, std::string>> m_channelParams;
    bool m_isUsing3rdPartyAccount = false;
    std::map<std::string, std::vector<std::string>> m_supportedAccounts; ///< by edition
    bool m_hasReadAccounts = false;
    bool m_isForceReload = false;
    std::string m_accountServerAddr;
    std::string m_accountAPI = "v1/trial";
    int m_lastLoginTime = 0;
    int m_expireDays = 21;
    Zentik::SNSUser m_googlePlayUser;
    bool m_processExpiredToken = true;
    bool m_hasRenewedToken = false; ///< since the farm was loaded last
    bool m_showLoginLayer = true;
};
