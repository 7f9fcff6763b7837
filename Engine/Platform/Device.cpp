/*
 * Keeps the target platform in an atomic and derives a short language code from a locale name,
 * taken from the environment variables or else from Java.
 */
#include "Engine/Platform/Device.h"

#include "Engine/Platform/Java.h"

#include <atomic>
#include <cstdlib>

namespace engine
{
namespace
{
std::atomic<Platform> platform = Platform::Android;

/// Empty without a Java side.
std::string localeOfJava()
{
    if (!java::getEnvironment())
        return "";
    // Holds the local references made below, so it must live until the text is copied out.
    java::StaticCall getDefault("java/util/Locale", "getDefault", "()Ljava/util/Locale;");
    jvalue locale{};
    if (!getDefault || !getDefault.run(nullptr, locale) || !locale.l)
        return "";
    JNIEnv* const environment = getDefault.environment();
    const jmethodID toString =
        environment->GetMethodID(environment->GetObjectClass(locale.l), "toString", "()Ljava/lang/String;");
    return java::text(environment, static_cast<jstring>(environment->CallObjectMethod(locale.l, toString)));
}

/// As C programs choose the language of messages: the first of these that says anything. On a phone none does.
std::string localeName()
{
    for (const char* variable : {"LC_ALL", "LC_MESSAGES", "LANG"})
    {
        const char* const value = std::getenv(variable);
        if (value && *value)
            return value;
    }
    return localeOfJava();
}
}

Platform getTargetPlatform()
{
    return platform;
}

void setTargetPlatform(Platform target)
{
    platform = target;
}

std::string getCurrentLanguage()
{
    const std::string locale = localeName();
    // "pt_BR.UTF-8" gives "pt"; a name without a separator stays whole.
    const std::string language = locale.substr(0, locale.find_first_of("_.@-"));
    if (language.empty() || language == "C" || language == "POSIX")
        return "en";
    // Tests the whole name, because the cut above dropped the region: "zh_TW" gives "tw", but
    // "zh_CN" gives "zh".
    const bool isTraditional = locale.starts_with("zh_TW") || locale.starts_with("zh_HK");
    return isTraditional ? "tw" : language;
}
}
