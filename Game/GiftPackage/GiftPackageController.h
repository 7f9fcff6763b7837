/*
 * Joins the check for whether gift codes are on, the sending of a code and the rewards that
 * follow. The reward state lives in a GiftPackageContext that is part of the controller, so both
 * have the same lifetime.
 */
#pragma once

#include "Game/GiftPackage/GiftPackageContext.h"

#include <string>
#include <vector>

/// Says whether gift codes are offered, and sends them.
class GiftPackageController
{
public:
    bool isEnabled();
    void sendRequest(const std::string& code);
    void addUserReward() { m_context.addUserReward(); }
    // Points into the controller itself: the caller must not delete it or keep it longer than the
    // controller.
    GiftPackageContext* getContext() { return &m_context; }

    void clearEnableInfo();
    void addEnabledPlatform(engine::TargetPlatform platform);
    void addEnabledLanguages(const std::string& language);

private:
    GiftPackageContext m_context;
    std::vector<std::string> m_enabledLanguages;
    std::vector<engine::TargetPlatform> m_enabledPlatforms;
};
