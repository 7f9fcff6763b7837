#pragma once

#include "Engine/Base/Object.h"
#include "Game/Offers/Payment/QMSPurchaseOrder.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"
#include "Library/Net/HTTP/IWebRequestDelegate.h"

#include <cstdint>
#include <map>
#include <memory>
#include <mutex>
#include <queue>
#include <string>
#include <vector>

namespace Zentik
{
class CWebRequestBase;
}
namespace engine
{
class Dictionary;
}

class CRumService;
class QMAlertWindow;

/// An answer of the publisher's account-and-payment service.
struct QMSToraviSDKResponse
{
    int32_t code = 0;
    bool success = false;
    std::string data;
};

/// The publisher account that is signed in.
struct QMSUser
{
    std::string channelId;
    std::string channelName;
    std::string channelToken;
    std::string channelUid;
    std::string zkid;
    std::string sessionKey;
    bool isLoggedIn = false;
};

/// The publisher's account-and-payment service: the player signs in and pays through it, and it enforces the rules for
/// guests and minors. It answers on threads of its own; the answers are handled on the main thread, once a frame.
class QMSToraviService : public engine::Object, public Zentik::IWebRequestDelegate, public QMAlertWindowDelegate
{
public:
    QMSToraviService();
    ~QMSToraviService() override;
    static QMSToraviService* getInstance();

    virtual void initialize();
    /// Lets the publisher get ready. It answers whether it is.
    virtual void prepare(float) {}
    /// The channel that the game was got from, 0 for none.
    virtual int getChannelId() = 0;
    virtual std::string getChannelName() { return {}; }
    /// The account that has signed in, as JSON.
    virtual std::string getUserInfo() { return {}; }
    virtual void showPrivacyWindow() {}
    virtual void showUserServiceWindow() {}
    virtual void showUserCenter() {}
    virtual void showGuestLimitedWindow() {}
    virtual void showRealNameAuthWindow() {}
    virtual void onMinorOnlineRestrictionsCloseGame() {}
    virtual void onTrialTimeOutShowLogin() {}
    virtual void loadProducts() {}
    virtual void logUserInfoUpdateSdk(const std::string& /*snsid*/, const std::string& /*name*/, int /*vipLevel*/,
                                      int /*level*/, bool /*hasPurchased*/)
    {
    }
    virtual void logUserLogin(const std::string& /*snsid*/) {}
    virtual void login() {}
    virtual void logout() {}
    virtual bool isLoggedIn() { return false; }
    virtual void setLoginType(int type);
    virtual int getLoginType() const { return m_loginType; }
    /// The text says what the purchase is for beside the item, and may be empty.
    virtual void doPurchase(int /*itemId*/, const std::string& /*extra*/) {}
    void onWebRequestSuccessed(Zentik::CWebRequestBase* request) override;
    void onWebRequestFailed(Zentik::CWebRequestBase* request) override;
    void clickedButtonAtIndex(int index, QMAlertWindow* window) override;

    void startService();
    void stopService();
    /// Tells the application from which shop the game comes.
    void setupProductInfo();
    /// Each call gives the next.
    int getOrderSeq() { return ++m_orderSeq; }
    bool isInitSucceed() const { return m_isInitialized; }
    const QMSUser& getUser() const { return m_user; }
    bool isPrivacyAgreed() const { return m_isPrivacyAgreed; }
    void setPrivacyAgreed(bool agreed, bool store);
    /// 1 is agreed, 2 refused.
    void privacyResponse(int type);
    bool isRealNameIdentified();
    void setRealNameSucceed();
    /// Asks the player for a name where the law wants one.
    void tryShowRealNameAuth();
    void checkAndShowMinorOnlineRestrictionAlert();
    void logUserInfoUpdate();
    /// Hands the signed-in account to the game, and loads the farm anew if asked to.
    void enterGame(bool reload);
    /// Without a second button when that is null.
    void showAlert(const char* text, const char* button, const char* secondButton, int tag);

    // Answers

    /// From any thread.
    void addResponse(int code, bool success, const std::string& data);
    bool hasReponse();
    bool getResponse(int& code, bool& success, std::string& data);
    void onUpdateService(float);

    void parseChineseUser(const std::string& json);
    void parseUser(const std::string& json);
    void parseHuaweiUser(const std::string& json);

    // Orders. After they are paid, they are found by the publisher's own id.

    void addOrder(const QMSPurchaseOrder& order);
    bool getOrder(const std::string& sdkOrderId, QMSPurchaseOrder& order);
    void removeOrder(const std::string& sdkOrderId);
    void updateOrder(const std::string& orderId, const std::string& sdkOrderId);
    void updateOrder(const std::string& sdkOrderId, int status);
    /// Plans the next check. False when there are no more.
    bool verifyOrder(const std::string& sdkOrderId);
    void updateOrderVerification();
    void onTransactionFinished(bool success, const std::string& sdkOrderId);
    void showPurchaseFailedTips(const std::string& code);
    /// Tells the player when a paid order of the item still waits for the game server. False when none does.
    bool tellOfOpenOrder(int itemId);
    /// Goes on with an order that an earlier start left unfinished.
    void checkIssueOrder();
    /// The player has paid: the game server is asked whether that counts.
    void onOrderPaid(const std::string& sdkOrderId);
    /// An earlier start left an order behind, paid or not. False for what is no order.
    bool takeOverOrder(const std::string& json, bool isPaid);
    std::string makeOrderId();

    // Monitoring

    CRumService* getRum();
    static void traceHttp(const char* name, const char* url, const char* statusCode, int latencyMs, int requestBytes,
                          int responseBytes);
    static void rumLogEvent(const char* name, engine::Dictionary* parameters);

protected:
    /// Tells the player and all who wait for the log-in. Without a reason the text is a general one.
    void onLoginFailed(const std::string& reason);

    bool m_isLoggingIn = false;
    bool m_isPurchasing = false;
    std::string m_guid; ///< the device's
    std::string m_currentOrderId;

private:
    /// False when the other answers must wait for the next frame.
    bool handle(const QMSToraviSDKResponse& response);
    bool handleOrder(const QMSToraviSDKResponse& response);
    bool handleIdentity(const QMSToraviSDKResponse& response);
    /// Takes over the account that the publisher names. False for what is no account.
    bool readUser(const std::string& json);
    /// There are two ways to log in. After the second one, only the Chinese edition reads the account anew.
    bool onLoggedIn(bool firstWay);
    /// Whether the player is there. Until then, what the publisher tells waits.
    static bool isOnFarm();
    void onLoggedOut();
    bool onGuestLimit();
    bool onRealNameRequired();
    void showQueuedAlert(const char* text, int tag);
    /// Null when there is none.
    QMSPurchaseOrder* findOrder(const std::string& sdkOrderId);
    /// The publisher has answered.
    void endPurchase();
    /// It is being checked or was delivered: the publisher tells of a payment more than once.
    bool isKnown(const std::string& sdkOrderId);
    /// Plans the next check. After the last one the purchase has failed.
    void checkOrFail(const std::string& sdkOrderId);
    /// Pays out what the server has confirmed. During a load that waits.
    void finishConfirmedOrders();
    void tellPlayer(const QMSPurchaseOrder& order, const char* text);
    /// Gives the player what was paid for. False when nobody knows what it is.
    bool deliver(const QMSPurchaseOrder& order);

    std::queue<QMSToraviSDKResponse> m_responses;
    std::mutex m_responseMutex;
    bool m_isInitialized = false;
    bool m_isPrivacyAgreed = false;
    std::unique_ptr<CRumService> m_rum;
    int32_t m_orderSeq = 0;
    std::map<std::string, QMSPurchaseOrder> m_orders; ///< by the game's own id
    QMSUser m_user;
    int m_loginType = 4;
    bool m_isGuestLimitPending = false;
    bool m_isRealNamePending = false;
    std::string m_minorRestriction;              ///< a number of the publisher's
    std::vector<QMSPurchaseOrder> m_issueOrders; ///< left over; handled when the farm has opened
};
