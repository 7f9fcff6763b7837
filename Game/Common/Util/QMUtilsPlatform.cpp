#include "Game/Common/Util/QMUtils.h"

#include "Engine/Files/Files.h"
#include "Engine/Render/Image.h"
#include "Engine/Scene/Configuration.h"
#include "Framework/Engine/CEngine.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/ConfigData.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/StoreData.h"
#include "Game/Goods/Shop/CShopController.h"
#include "Game/Offers/Payment/QMSToraviService.h"
#include "Game/Session/Application/CustomAppController.h"
#include "Game/Session/Application/GameApplication.h"
#include "Library/Debugging/Logging.h"
#include "Library/Files/IFileManager.h"
#include "Library/Platform/JNIEnvPtr.h"

#include <cstdio>

namespace
{
/// Asks the Java side. Without an answer the result is empty, 0 or false.
template <class R, class... A> R ask(const char* method, const A&... arguments)
{
    return engine::java::call(Zentik::nativeUtils, method, R{}, arguments...);
}

template <class... A> void tell(const char* method, const A&... arguments)
{
    engine::java::run(Zentik::nativeUtils, method, arguments...);
}

void log(Zentik::LogSeverity severity, const char* line)
{
    Zentik::getEngine()->getDefaultLogger()->writeLog(severity, LogCategory::Utils, line);
}
}

const std::string& QMUtils::getProxyServer()
{
    static std::string proxy;
    proxy = engine::java::call(Zentik::nativeUtils, "getProxyServer", proxy);
    return proxy;
}

std::string QMUtils::getDNSServersForCURL()
{
    return ask<std::string>("getDNSServersForCURL");
}

std::string QMUtils::getDeviceGAID()
{
    return ask<std::string>("getDeviceGAID");
}

void QMUtils::getDeviceModel(std::string& out)
{
    out = ask<std::string>("getDeviceModel");
}

void QMUtils::getDeviceVersion(std::string& out)
{
    out = ask<std::string>("getDeviceOS");
}

void QMUtils::getIMEI(std::string& out)
{
    out = ask<std::string>("getIMEI");
}

void QMUtils::getIMSI(std::string& out)
{
    out = ask<std::string>("getIMSI");
}

std::string QMUtils::getIPByHostName(const std::string& host)
{
    return ask<std::string>("getIPByHostName", host);
}

std::string QMUtils::hAndroidsha256(const std::string& key, const std::string& text)
{
    constexpr unsigned char lastSign = '*';
    auto digest = ask<std::string>("GenerateSha256", key, text);
    if (!digest.empty() && static_cast<unsigned char>(digest.back()) <= lastSign)
        digest.pop_back();
    return digest;
}

bool QMUtils::isDeviceKindle()
{
    return ask<bool>("isDeviceKindle");
}

bool QMUtils::isReachableViaWiFi()
{
    return ask<bool>("isConnectedByWifi");
}

bool QMUtils::isDeviceNearlyFull()
{
    constexpr int64_t megabyte = 1 << 20;
    // A full device has 0 bytes left, which is also the answer when there is no Java side.
    return engine::java::getEnvironment() && getApp()->getFileManager()->getFreeDiskSpace() / megabyte <
                                                 GlobalData::instance()->getConfigData()->getMinFreeDiskSpaceInMB();
}

int QMUtils::getTotalRAM()
{
    return ask<int>("getTotalRAM");
}

int QMUtils::getTotalAppHeapMemorySize()
{
    return ask<int>("getTotalAppHeapMemorySize");
}

int QMUtils::getTotalSystemAvailableMemorySize()
{
    return ask<int>("getTotalSystemAvailableMemorySize");
}

float QMUtils::getUsedMemory()
{
    return ask<float>("getUsedMemory");
}

float QMUtils::getTimeDifference(int timestamp)
{
    return ask<float>("getTimeDifference", timestamp);
}

bool QMUtils::openAppURL(const std::string& url, const std::string&)
{
    return ask<bool>("openURL", url);
}

void QMUtils::exitGame()
{
    log(Zentik::LogInfo, "HTTP:: in env IF");
    tell("exitGame");
}

void QMUtils::maintainAlert()
{
    exitGame();
}

void QMUtils::killApp()
{
    tell("killApp");
}

void QMUtils::nativeCrashed()
{
    log(Zentik::LogFatal, "The library has crashed");
    tell("nativeCrashed");
}

void QMUtils::saveCrash()
{
    log(Zentik::LogFatal, "A crash is saved");
    tell("saveCrash");
}

void QMUtils::uploadInstallEvent(const std::string& text)
{
    log(Zentik::LogInfo, "Reporting an installation");
    tell("uploadInstallEvent", text);
}

void QMUtils::uploadUpdateEvent(const std::string& text)
{
    log(Zentik::LogInfo, "Reporting an update");
    tell("uploadUpdateEvent", text);
}

void QMUtils::uploadPurchaseEvent(double amount, const std::string& currency)
{
    log(Zentik::LogInfo, "Reporting a purchase");
    tell("uploadPurchaseEvent", amount, currency);
}

void QMUtils::showLikeUsAlert()
{
    using Zentik::localized;
    tell("likeUsAlert", localized("like_us_on_facebook_title"), localized("like_us_message"),
         localized("fanpagelead_menupanel_differentlanguage"), localized("OK"), localized("cancel"));
}

void QMUtils::showUpdateAlert()
{
    CustomAppController::sharedInstance()->showUpdateAlert();
}

void QMUtils::saveImageToPhotoLibrary(engine::Image* image)
{
    if (!image)
        return;
    const std::string path = engine::Files::getWritablePath() + "qmScreenShot.png";
    std::remove(path.c_str());
    // The panel that asked waits for an answer, and Java gives none when it hasn't taken the picture.
    if (!image->saveToFile(path, true) || !engine::java::run(Zentik::nativeUtils, "saveImageToPhotoLibrary", path))
        getApp()->getEventCenter()->sigImageSaved(false);
}

void QMUtils::submitAchievement(const std::string& id, float progress)
{
    ask<bool>("submitAchievement", id, progress);
}

std::string QMUtils::getScreenPostfixForAd()
{
    const float scale = Zentik::getEngine()->getGraphicsContext()->getRefScale();
    if (scale == 1)
        return {};
    return scale < 1 ? "_ld" : "_hd";
}

bool QMUtils::isPVRSupportedDevice()
{
    const bool supports = engine::Configuration::instance()->supportsPVRTC();
    log(Zentik::LogInfo, supports ? "PVRTC textures are supported" : "PVRTC textures aren't supported");
    return supports;
}

void QMUtils::buyProduct(StoreData* item)
{
    buyMultipleProduct(item, "");
}

void QMUtils::buyMultipleProduct(StoreData* item, const std::string& payload)
{
    if (item)
        QMSToraviService::getInstance()->doPurchase(item->getId(), payload);
}

void QMUtils::loadStore()
{
    CShopController* const shop = controllers()->getShopController();
    shop->setIAPCurrencyAndPrice("RMB");
    if (!getApp()->getIsFirstLoadingFinished())
        shop->updateShopDict(true);
}
