#pragma once

#include "Engine/Base/Signal.h"
#include "Framework/Device/IMessageBox.h"
#include "Framework/SocialNetwork/ISNSDelegate.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"

#include <map>
#include <string>
#include <vector>

namespace engine
{
class Array;
class Image;
}

namespace Zentik
{
class ISNSService;
}

/// Social platforms. Servers and scripts know the numbers.
enum kSNSPlatform : int
{
    kSNSPlatformNull = 0,
    kSNSPlatformFacebook = 1,
    kSNSPlatformTango = 2,
    kSNSPlatformGameCenter = 3,
    kSNSPlatformGoogle = 4,
    kSNSPlatformWindows = 5,
    kSNSPlatformAmazon = 6,
    kSNSPlatformZentik = 7,
    kSNSPlatformQihoo = 8,
    kSNSPlatformXiaomi = 9,
    kSNSPlatformWandoujia = 10,
    kSNSPlatformQQ = 11,
    kSNSPlatformWeixin = 12
};

/// By number, as texts, files and servers name them.
inline constexpr const char* snsPlatformNames[] = {"null",      "facebook", "tango",  "gamecenter", "google",
                                                   "windows",   "amazon",   "zentik", "qihoo",      "xiaomi",
                                                   "wandoujia", "qq",       "weixin"};

/// The game's link to the social platform: log-in, friends, sharing and requests.
class CSNSManager : public Zentik::ISNSDelegate,
                    public QMAlertWindowDelegate,
                    public Zentik::IMessageBoxDelegate,
                    public engine::has_slots
{
public:
    static constexpr kSNSPlatform CURRENT_SNS_PLATFORM = kSNSPlatformWeixin;

    CSNSManager();
    ~CSNSManager() override;

    // What the platform answers

    void onAuth(bool success) override;
    void onGotUserData(Zentik::SNSUser user) override;
    void onGotGameFriends(const std::vector<Zentik::SNSUser>& friends) override;
    void onGotNoGameFriends(const std::vector<Zentik::SNSUser>& friends) override;
    void onShared(bool success) override;
    void onSharedToOther(bool success) override;
    void onSharedImage(bool success) override;
    void onSharedCancelled() override;
    void onAskedExtraPermission(bool granted, const std::string& permission) override;
    void onSentRequest(bool success, std::vector<std::string> friends) override;
    void onCheckedIsInGroup(bool isIn) override;

    virtual bool getIsLoginInProgress() const { return m_isLoginInProgress; }
    virtual void setIsLoginInProgress(bool on) { m_isLoginInProgress = on; }
    virtual bool getHasSetDefaultPermissions() const { return m_hasSetDefaultPermissions; }
    virtual void setHasSetDefaultPermissions(bool set) { m_hasSetDefaultPermissions = set; }
    virtual int getAskExtraPermissionInterval() const { return m_askExtraPermissionInterval; }
    virtual void setAskExtraPermissionInterval(int interval) { m_askExtraPermissionInterval = interval; }
    /// A log-in that is only tried: the player stays who they are.
    virtual bool getPreLogin() const { return m_preLogin; }
    virtual void setPreLogin(bool on) { m_preLogin = on; }
    void clickedButtonAtIndex(int, QMAlertWindow*) override {}
    void onMessageBoxClosed(char button, int tag, void* userData) override;

    // Log-in

    /// Once.
    void init();
    void setDefaultPermissions(const std::string& permissions);
    virtual Zentik::ISNSService* getSNSService() const;
    enum LoginStatus : int
    {
        LoginStatusUnknown = -1, ///< the player has never used the platform
        LoginStatusLoggedOut,
        LoginStatusLoggedIn
    };
    int getLoginStatus();
    void login(bool preLogin);
    void logout();
    /// Before a reload: ends a log-in that was only tried.
    void exitCheck();
    /// Makes a log-in that was tried a real one.
    void loginFromPreloginState();
    void onGameLoadFinished();
    void syncSNSDataToServer();
    const Zentik::SNSUser& getCurrentSNSUser() const { return m_currentSNSUser; }
    /// True when the player was reminded to log in.
    bool showLoginReminderIfNeed();

    // Friends

    void getNoGameFriends();
    void inviteFriends();
    void sendRequest(const std::string& message, const std::string& recipient);
    void sendRequest(const std::string& message, const std::vector<std::string>& recipients);
    /// Engine strings.
    void sendRequest(const std::string& message, engine::Array* recipients);
    void checkIsInGroup(const std::string& group);

    // Sharing. 0 when it can't begin, 1 when it is done; any other answer ends with a signal.

    int share(const std::string& title, const std::string& text, const std::string& link, const std::string& picture,
              const std::string& extra);
    int shareImage(const std::string& message, const std::string& link, engine::Image* image);
    int shareOpenGraph(const std::string& action, const std::map<std::string, std::string>& properties);
    void shareImgWithMsger(engine::Image* image);
    int getShareImageMethod() const;

    bool hasPermission(const std::string& permission) const;
    /// True when the player is asked.
    bool showAskExtraPermissionAlertIfNeed(bool firstAsk);
    void remindAskExtraPermissionAlertIfNeed() {}

    // To which platforms the account is bound

    static kSNSPlatform getPlatformEnum(const std::string& name);
    void setPlatFormBindInfo(const std::string& platform, const std::string& id);
    bool isPlatformBound(kSNSPlatform platform);
    bool isPlatformBound(const std::string& platform);
    bool isBoundAnyPlatform() const;
    std::string getBoundPlatformID(kSNSPlatform platform);
    std::map<kSNSPlatform, std::string>& getPlatFormBindMap() { return m_platformBindings; }

    // The platform's event log

    void logTaskFinished(int storyId);
    void logPurchaseEvent(const std::string& name, float amount, bool success);
    void sendBIEvent();

private:
    bool m_isLoginInProgress = false;
    bool m_hasSetDefaultPermissions = false;
    int m_askExtraPermissionInterval = 3;
    bool m_preLogin = false;
    Zentik::SNSUser m_currentSNSUser;
    bool m_isInitialised = false;
    bool m_isBIEventSent = false;
    std::map<kSNSPlatform, std::string> m_platformBindings;
};
