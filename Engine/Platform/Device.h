#pragma once

#include <string>

namespace engine
{
enum class Platform
{
    Android = 3,
    IPhone = 4,
    IPad = 5
};

/// Android, unless a test of the screen rules says otherwise.
Platform getTargetPlatform();
void setTargetPlatform(Platform platform);

/// The player's language from the locale: "en", "zh", "ar" and so on; "tw" for traditional Chinese.
std::string getCurrentLanguage();
}
