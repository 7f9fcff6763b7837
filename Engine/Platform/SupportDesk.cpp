/*
 * Answers each request for support with little more than a log line. The show functions share
 * openSession, which calls the began listener at once and posts the call of the ended one to the
 * Director. Both listeners are plain globals without a lock, and a new registration replaces the
 * two together.
 */
#include "Engine/Platform/SupportDesk.h"

#include "Engine/Platform/Log.h"
#include "Engine/Scene/Director.h"

namespace engine
{
namespace
{
constexpr const char* tag = "SupportDesk";
SupportDesk::SessionListener sessionBegan = nullptr;
SupportDesk::SessionListener sessionEnded = nullptr;

/// Ends in the next frame: callers register for the end after they have opened the session.
void openSession(const char* what)
{
    logLine(LogLevel::Info, tag, "%s", what);
    if (sessionBegan)
        sessionBegan();
    Director::instance()->post(
        []
        {
            // Looked up when the posted function runs, so a listener registered in the meantime is
            // called.
            if (sessionEnded)
                sessionEnded();
        });
}
}

void SupportDesk::setUserIdentifier(const std::string& id)
{
    logLine(LogLevel::Info, tag, "the player is %s", id.c_str());
}

void SupportDesk::showFAQs()
{
    openSession("help pages");
}

void SupportDesk::showFAQs(Dictionary*)
{
    openSession("help pages");
}

void SupportDesk::showConversation(Dictionary*)
{
    openSession("conversation");
}

void SupportDesk::registerSessionDelegates(SessionListener began, SessionListener ended)
{
    sessionBegan = began;
    sessionEnded = ended;
}

void SupportDesk::getNotificationCount(bool, void (*answer)(int count))
{
    // The answer comes before this function returns.
    if (answer)
        answer(0);
}

void SupportDesk::setSDKLanguage(const std::string& language)
{
    logLine(LogLevel::Info, tag, "language %s", language.c_str());
}

}
