/*
 * Sets out the calls that each social network has to provide, and keeps the little state they
 * share: the default permissions and the delegate. Requests such as login and getUserData return
 * nothing, so their results can only come through the delegate, which should therefore be set
 * before them. Methods with a body here are defaults that a network may leave as they are.
 */
#pragma once

#include <map>
#include <string>
#include <vector>

namespace engine
{
// A declaration is enough, since only pointers to images pass through here; code that uses the
// image needs its full header.
class Image;
}

namespace Zentik
{
class ISNSDelegate;

/// A social network: log-in, friends, sharing, permissions and event logging. Its delegate is told the results.
class ISNSService
{
public:
    virtual ~ISNSService() = default;

    virtual void setKey(const std::string& key) = 0;
    virtual void init() = 0;
    virtual void login() = 0;
    virtual void logout() = 0;
    virtual bool getIsLoggedIn() = 0;
    virtual void getUserData() = 0;
    virtual void getGameFriends() = 0;
    virtual void getNoGameFriends() = 0;
    virtual void invite(const char* link, const char* imageURL) = 0;
    virtual bool shareImgWithMsger(engine::Image* image) = 0;
    /// 0 when it can't begin, 1 when it is done; any other answer ends with a call of the delegate, as those below.
    virtual int share(const std::string& title, const std::string& text, const std::string& link,
                      const std::string& picture, const std::string& extra) = 0;
    virtual int shareImage(const std::string& message, const std::string& link, engine::Image* image) = 0;
    virtual int getShareImageMethod() = 0;
    virtual int shareOpenGraph(const std::string& action, const std::map<std::string, std::string>& properties) = 0;
    virtual void sendRequest(const std::vector<std::string>& friends, const std::string& message) = 0;
    virtual bool hasPermission(const std::string& permission) = 0;
    virtual void askExtraPermission(const std::string& permission) = 0;
    virtual std::string getAccessToken() = 0;
    // Null unless a network overrides it, so test it before using it as a text.
    virtual const char* getBIEventName() { return nullptr; }
    virtual void logTaskFinished(const char* name, int taskId, int level) = 0;
    virtual void logPurchaseSuccess(float amount, int level) = 0;
    virtual void logEvent(const char* name, int level) = 0;
    virtual void checkIsInGroup(const std::string& group) = 0;
    virtual void setDefaultPermissions(const char* permissions);
    // A service that can be without its SDK has to override this, as CDummySNSService does.
    virtual bool isSNSSDKAvailable() { return true; }
    /// Null keeps the present one.
    virtual void setDelegate(ISNSDelegate* delegate);
    virtual ISNSDelegate* getDelegate() { return m_delegate; }
    virtual void onSharingResult(bool /*success*/) {}
    virtual std::string getSDKUnavailableTip() { return {}; }
    virtual void onSharingCancelled() {}

    // Not virtual: it gives a copy of what the setter of this class stored. An override of that
    // setter which doesn't call it leaves this text unchanged.
    std::string getDefaultPermissions() const { return m_defaultPermissions; }

private:
    std::string m_defaultPermissions;
    // Not owned. As setDelegate ignores null, the pointer can be exchanged but not cleared, so the
    // delegate must live as long as the service may call it.
    ISNSDelegate* m_delegate = nullptr;
};
}
