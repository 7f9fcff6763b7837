#pragma once

#include <string>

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

/// The publisher's account-and-payment service.
class QMSToraviService
{
public:
    static QMSToraviService* getInstance();
    virtual ~QMSToraviService() = default;

    virtual void initialize();
    /// The channel that the game was got from, 0 for none.
    virtual int getChannelId();
    virtual std::string getChannelName();

    virtual void login();
    virtual void logout();
    virtual bool isLoggedIn();
    const QMSUser& getUser() const { return m_user; }
    /// Asks the player for a name where the law wants one.
    void tryShowRealNameAuth();

    /// The text goes with the order.
    virtual void doPurchase(int itemId, const std::string& extra);

private:
    QMSUser m_user;
};
