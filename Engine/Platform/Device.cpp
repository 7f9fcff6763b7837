#include "Engine/Platform/Device.h"

#include <atomic>
#include <cstdlib>

namespace engine
{
namespace
{
std::atomic<Platform> platform = Platform::Android;

/// As C programs choose the language of messages: the first of these that says anything.
std::string localeName()
{
    for (const char* variable : {"LC_ALL", "LC_MESSAGES", "LANG"})
    {
        const char* const value = std::getenv(variable);
        if (value && *value)
            return value;
    }
    return "";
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
    const std::string language = locale.substr(0, locale.find_first_of("_.@-"));
    if (language.empty() || language == "C" || language == "POSIX")
        return "en";
    const bool isTraditional = locale.starts_with("zh_TW") || locale.starts_with("zh_HK");
    return isTraditional ? "tw" : language;
}
}
