#pragma once

#include <string>

namespace engine
{

class Dictionary;

/// Help pages and talks with the makers' support. There is none on this platform: each call is logged, a session ends
/// as soon as it begins, and there are never new messages.
class SupportDesk
{
public:
    using SessionListener = void (*)();

    static void setUserIdentifier(const std::string& id);
    static void showFAQs();
    static void showFAQs(Dictionary* configuration);
    static void showConversation(Dictionary* configuration);

    /// Either may be null.
    static void registerSessionDelegates(SessionListener began, SessionListener ended);
    static void getNotificationCount(bool askServer, void (*answer)(int count));
    static void setSDKLanguage(const std::string& language);
};

}
