/*
 * Decides whether gift codes are offered on this device and sends the entered ones. The lists
 * behind isEnabled are refilled by clearing them and adding platforms and languages one by one.
 */
#include "Game/Daily/GiftCodes/GiftPackageController.h"

#include "Framework/Localization/CLocalizationManager.h"
#include "Game/Daily/GiftCodes/RequestGiftPackage.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/QMGameStateController.h"

#include <algorithm>

bool GiftPackageController::isEnabled()
{
    const std::string& language = getApp()->getLocalizationManager()->getCurrentLanguage();
    // Both lists must match, so an empty one turns the feature off. Languages compare exactly,
    // including case.
    return std::ranges::find(m_enabledPlatforms, engine::getTargetPlatform()) != m_enabledPlatforms.end() &&
           std::ranges::find(m_enabledLanguages, language) != m_enabledLanguages.end();
}

// Doesn't ask isEnabled; that is left to the caller.
void GiftPackageController::sendRequest(const std::string& code)
{
    QMGameStateController::instance()->syncWebService(new RequestGiftPackage(code));
}

void GiftPackageController::clearEnableInfo()
{
    m_enabledPlatforms.clear();
    m_enabledLanguages.clear();
}

void GiftPackageController::addEnabledPlatform(engine::Platform platform)
{
    m_enabledPlatforms.push_back(platform);
}

void GiftPackageController::addEnabledLanguages(const std::string& language)
{
    m_enabledLanguages.push_back(language);
}
