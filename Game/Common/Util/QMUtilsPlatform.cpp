#include "Game/Common/Util/QMUtils.h"

#include "Engine/Platform/NotBuiltYet.h"

const std::string& QMUtils::getProxyServer()
{
    NOT_BUILT_YET;
    static std::string none{};
    return none;
}

std::string QMUtils::getDNSServersForCURL()
{
    NOT_BUILT_YET;
    return {};
}

std::string QMUtils::getDeviceGAID()
{
    NOT_BUILT_YET;
    return {};
}

void QMUtils::getDeviceModel(std::string&)
{
    NOT_BUILT_YET;
}

void QMUtils::getDeviceVersion(std::string&)
{
    NOT_BUILT_YET;
}

void QMUtils::getIMEI(std::string&)
{
    NOT_BUILT_YET;
}

void QMUtils::getIMSI(std::string&)
{
    NOT_BUILT_YET;
}

std::string QMUtils::getIPByHostName(const std::string&)
{
    NOT_BUILT_YET;
    return {};
}

std::string QMUtils::hAndroidsha256(const std::string&, const std::string&)
{
    NOT_BUILT_YET;
    return {};
}

bool QMUtils::isDeviceKindle()
{
    NOT_BUILT_YET;
    return false;
}

bool QMUtils::isReachableViaWiFi()
{
    NOT_BUILT_YET;
    return false;
}

int QMUtils::getTotalRAM()
{
    NOT_BUILT_YET;
    return 0;
}

int QMUtils::getTotalAppHeapMemorySize()
{
    NOT_BUILT_YET;
    return 0;
}

int QMUtils::getTotalSystemAvailableMemorySize()
{
    NOT_BUILT_YET;
    return 0;
}

float QMUtils::getUsedMemory()
{
    NOT_BUILT_YET;
    return 0;
}

float QMUtils::getTimeDifference(int)
{
    NOT_BUILT_YET;
    return 0;
}

bool QMUtils::openAppURL(const std::string&, const std::string&)
{
    NOT_BUILT_YET;
    return false;
}

void QMUtils::exitGame()
{
    NOT_BUILT_YET;
}

void QMUtils::maintainAlert()
{
    NOT_BUILT_YET;
}

void QMUtils::killApp()
{
    NOT_BUILT_YET;
}

void QMUtils::nativeCrashed()
{
    NOT_BUILT_YET;
}

void QMUtils::saveCrash()
{
    NOT_BUILT_YET;
}

void QMUtils::uploadInstallEvent(const std::string&)
{
    NOT_BUILT_YET;
}

void QMUtils::uploadUpdateEvent(const std::string&)
{
    NOT_BUILT_YET;
}

void QMUtils::uploadPurchaseEvent(double, const std::string&)
{
    NOT_BUILT_YET;
}

void QMUtils::showLikeUsAlert()
{
    NOT_BUILT_YET;
}

void QMUtils::showUpdateAlert()
{
    NOT_BUILT_YET;
}

void QMUtils::saveImageToPhotoLibrary(engine::Image*)
{
    NOT_BUILT_YET;
}

void QMUtils::submitAchievement(const std::string&, float)
{
    NOT_BUILT_YET;
}

std::string QMUtils::getScreenPostfixForAd()
{
    NOT_BUILT_YET;
    return {};
}

bool QMUtils::isPVRSupportedDevice()
{
    NOT_BUILT_YET;
    return false;
}

void QMUtils::buyProduct(StoreData*)
{
    NOT_BUILT_YET;
}

void QMUtils::buyMultipleProduct(StoreData*, const std::string&)
{
    NOT_BUILT_YET;
}

void QMUtils::loadStore()
{
    NOT_BUILT_YET;
}
