#include "Library/Platform/CApplication.h"

#include "Engine/Base/Values.h"
#include "Engine/Files/Files.h"
#include "Library/Platform/JNIEnvPtr.h"
#include "Library/Platform/NativeInterpreter.h"

using namespace engine;

namespace Zentik
{
namespace
{
constexpr const char* invitations = "com/zentik/meadowrun/QMSGoogleAppInvite";
constexpr const char* usuallyAllowed = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789-._~&=!'()*";

/// Asks until there is an answer.
const char* askOnce(std::string& answer, const char* method)
{
    if (answer.empty())
        answer = java::call(nativeUtils, method, std::string());
    return answer.c_str();
}
}

const char* CApplication::getAppName()
{
    return askOnce(m_appName, "getAppName");
}

const char* CApplication::getMajorVersion()
{
    return askOnce(m_majorVersion, "getMajorVersionString");
}

const char* CApplication::getVersion()
{
    return askOnce(m_version, "getVersionString");
}

const char* CApplication::getAppPath()
{
    return "";
}

const char* CApplication::getCachePath()
{
    m_cachePath = Files::getWritablePath();
    return m_cachePath.c_str();
}

void CApplication::shutdown()
{
    NativeInterpreter::callStaticVoidMethod(nativeUtils, "killApp");
}

bool CApplication::sendEmail(const char* subject, const char* body, const char* address)
{
    return java::call(nativeUtils, "sendEmail", false, subject, body, address);
}

bool CApplication::sendSMS(const char* text)
{
    return java::call(nativeUtils, "sendSMS", false, text);
}

void CApplication::copyTextToClipBoard(const char* text)
{
    java::call(nativeUtils, "copyToClipBoard", false, text);
}

void CApplication::getTextFromClipBoard(std::string& text)
{
    text = java::call(nativeUtils, "getClipBoardText", std::string());
}

bool CApplication::openURL(const char* url)
{
    return java::call(nativeUtils, "openURL", false, url);
}

bool CApplication::invite(const char* title, const char* message, const char* link)
{
    return java::run(invitations, "invite", title, message, link);
}

const char* CApplication::urlEncoding(const char* text, const char* allowed)
{
    if (!text)
        return nullptr;
    const std::string encoded =
        java::call(nativeUtils, "urlEncoding", std::string(), text, allowed ? allowed : usuallyAllowed);
    return encoded.empty() ? nullptr : String::create(encoded)->c_str();
}
}
