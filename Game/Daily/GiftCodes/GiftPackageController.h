/*
 * Keeps the platforms and languages that decide whether gift codes are offered, and sends a typed
 * code. Its context is filled by RequestGiftPackage and read afterwards by the keypad and the
 * reward panel.
 */
#pragma once

#include "Engine/Platform/Device.h"
#include "Game/Daily/GiftCodes/GiftPackageContext.h"

#include <string>
#include <vector>

/// Says whether gift codes are offered, and sends them.
class GiftPackageController
{
public:
    bool isEnabled();
    void sendRequest(const std::string& code);
    void addUserReward() { m_context.addUserReward(); }
    GiftPackageContext* getContext() { return &m_context; }

    void clearEnableInfo();
    void addEnabledPlatform(engine::Platform platform);
    void addEnabledLanguages(const std::string& language);

private:
    GiftPackageContext m_context;
    std::vector<std::string> m_enabledLanguages;
    std::vector<engine::Platform> m_enabledPlatforms;
};
