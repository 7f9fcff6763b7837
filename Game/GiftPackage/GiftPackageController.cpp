/*
 * The controller runs the NOT_BUILT_YET macro in these methods.
 */
#include "Game/GiftPackage/GiftPackageController.h"

#include "Engine/Platform/Device.h"
#include "Engine/Platform/NotBuiltYet.h"

// The answer is false whatever platforms and languages were added before.
bool GiftPackageController::isEnabled()
{
    NOT_BUILT_YET;
    return false;
}

void GiftPackageController::sendRequest(const std::string&)
{
    NOT_BUILT_YET;
}

void GiftPackageController::clearEnableInfo()
{
    NOT_BUILT_YET;
}

void GiftPackageController::addEnabledPlatform(engine::Platform)
{
    NOT_BUILT_YET;
}

void GiftPackageController::addEnabledLanguages(const std::string&)
{
    NOT_BUILT_YET;
}
